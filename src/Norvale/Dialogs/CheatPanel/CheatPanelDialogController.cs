/*
 * Hosts the tabs of the developers' panel. Each showing creates new panels, subscribes the filters
 * and builds the rows of the selected tab from pooled elements. Choosing a filter or calling
 * ShowActivePanel gives the current elements back before others are taken. Panels may register an
 * action for closing, and CloseDialog then ends the game instead of merely closing the dialog. The
 * static methods save or delete the configuration file of a settings object.
 */
using System.Numerics;
using Kiln;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;
using Norvale.Looks;
using Norvale.RemoteConfig;
using Norvale.Services.Json;
using Norvale.Services.Pools;
using Norvale.Services.UIConstructor;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Where testers look into the running game and change it.</summary>
public sealed class CheatPanelDialogController : CardDialogController
{
    /// <summary>
    /// The filters live as long as the dialog, so the selected tab is still selected when it is
    /// shown again; the panels are replaced each time.
    /// </summary>
    private readonly List<DebugFilter> _panelsFilters;

    private readonly Column _content = new() { Spacing = 16, Padding = new Insets(0, 0, 4, 24) };
    private readonly ScrollView _scrollView;
    /// <summary>
    /// Elements borrowed from UIElementsPool for the open tab. They have to go back through
    /// ReleaseUIElements.
    /// </summary>
    private readonly List<UIElementRoot> _uiElementRoots = [];
    private List<CheatPanelBase> _panels = [];
    private AdditionalActionOnClose _actionOnClose;

    public CheatPanelDialogController()
    {
        // One filter starts switched on, because ShowActivePanel relies on finding a selected one.
        ToggleGroup tabs = new();
        _panelsFilters =
        [
            new DebugFilter(TabType.MainSettings, "Настройки") { Group = tabs, IsOn = true },
            new DebugFilter(TabType.GameSettings, "Игра") { Group = tabs },
            new DebugFilter(TabType.GameResources, "Ресурсы") { Group = tabs },
            new DebugFilter(TabType.Segmentation, "Сегментация") { Group = tabs },
        ];
        Grid filters = new() { Columns = 2, CellSize = _panelsFilters[0].Size, Spacing = 16 };
        filters.Add([.. _panelsFilters]);
        _scrollView = new ScrollView { Size = new Vector2(DebugRows.Width, 760), Content = _content, FadeLength = 60 };
        ScrollBar bar = Bars.Scroll(_scrollView);
        bar.Position = new Vector2(18, 0);
        Card = new DialogCard("Панель")
        {
            CloseButton = Buttons.Close(),
            Children = { filters, new Node { Size = _scrollView.Size, Children = { _scrollView, bar } } },
        };
    }

    /// <summary>The larger one wins.</summary>
    public enum AdditionalActionOnClose
    {
        /// <summary>
        /// The numbers are ranks: SetActionOnClose compares them, so a new action needs a value
        /// that fits its weight.
        /// </summary>
        None = 0,
        ReloadGame = 1,
        Quit = 2,
    }

    public override object GetKey() => DialogType.CheatPanel;

    /// <summary>These settings, as they are now, become their saved configuration.</summary>
    public static void SaveRemoteSettings(BaseRemoteConfigSettings settings)
    {
        // Settings that have no remote configuration entry are passed over, since there is no key
        // to save them under.
        if (settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            var serializer = JsonSerializer.Create(JsonTools.GetJsonSerializerSetting());
            // Writes enum values by name instead of by number.
            serializer.Converters.Add(new StringEnumConverter());
            RemoteConfigUtils.SaveFile(setting.KeyRemoteConfig, JObject.FromObject(settings, serializer).ToString());
        }
    }

    /// <summary>The saved configuration of these settings is forgotten.</summary>
    public static void DeleteRemoteSettings(BaseRemoteConfigSettings settings)
    {
        if (settings.GetRemoteConfigSetting(out RemoteConfigSetting? setting))
        {
            RemoteConfigUtils.DeleteFile(setting.KeyRemoteConfig);
        }
    }

    public override void ShowDialog(Action<BaseDialogController>? onShowComplete)
    {
        // New panels drop the selections of the last showing, and SegmentationCheatPanel reads its
        // data again, which it does only when created.
        _panels =
        [
            new MainSettingsCheatPanel(this),
            new GameSettingsCheatPanel(this),
            new GameResourcesCheatPanel(this),
            new SegmentationCheatPanel(this),
        ];
        _actionOnClose = AdditionalActionOnClose.None;
        // Paired with Unsubscribe in CloseDialog, so that showing the dialog again does not leave
        // two subscriptions.
        _panelsFilters.ForEach(filter => filter.Subscribe(OpenPanel));
        // Needs the panels created above, and fills the list before the dialog appears.
        ShowActivePanel();
        base.ShowDialog(onShowComplete);
    }

    /// <summary>Rebuilds the open tab.</summary>
    public void ShowActivePanel() => ShowPanel(_panelsFilters.Find(static filter => filter.IsSelected)!.GetFilterType());

    public void ShowPanel(TabType tabType)
    {
        // The old elements go back first, so a tab type without a panel leaves the list empty.
        ReleaseUIElements();
        if (_panels.Find(panel => panel.GetPanelType() == tabType) is { } panel)
        {
            _uiElementRoots.AddRange(UIElementsPool.Instance.GetPoolItems(panel.ConstructConfig(), _content));
        }
    }

    public override void CloseDialog(bool withAnimation)
    {
        ReleaseUIElements();
        _panels = [];
        _panelsFilters.ForEach(static filter => filter.Unsubscribe());
        // Any action other than None skips the usual closing and ends the program.
        if (_actionOnClose == AdditionalActionOnClose.None)
        {
            base.CloseDialog(withAnimation);
        }
        else
        {
            ExitGame();
        }
    }

    /// <summary>
    /// Requests can only raise the action: ReloadGame after Quit gives Max(2, 1) = 2, so Quit
    /// stays.
    /// </summary>
    public void SetActionOnClose(AdditionalActionOnClose action) => _actionOnClose = (AdditionalActionOnClose)Math.Max((int)_actionOnClose, (int)action);

    public void ExitGame()
    {
        Active = false;
        ApplicationHelper.Quit();
    }

    /// <summary>Shows whether failures are reported.</summary>
    public static void TestNonFatal() => throw new InvalidOperationException("[Norvale,CheatPanel] Test non-fatal");

    /// <summary>
    /// Only a change of tab returns to the top. A rebuild through ShowActivePanel leaves the scroll
    /// offset alone, so the tester keeps their place.
    /// </summary>
    private void OpenPanel(TabType tabType)
    {
        ShowPanel(tabType);
        _scrollView.Offset = 0;
    }

    private void ReleaseUIElements()
    {
        _uiElementRoots.ForEach(UIElementsPool.Instance.ReleasePoolItem);
        // Without this, the next release would hand the same elements to the pool a second time.
        _uiElementRoots.Clear();
    }
}
