/*
 * Switches the header's buttons on and off to suit what is on top. Setup subscribes to dialogs
 * opening and closing, and Release unsubscribes. Each event makes OnDialogChange choose a set of
 * flags, from the topmost dialog or else from the current screen, and UpdateElements applies it to
 * the nodes in the map. The elements are traits of buttons: each names its flag and handles the
 * clicks of its button.
 */
using Kiln;
using Norvale.Dialogs;
using QuenMark.Utils;

namespace Norvale.Screens;

/// <summary>A header that stands above the dialogs too: it shows the elements that the topmost dialog, or else the screen, names.</summary>
public sealed class HeaderView : BaseMonoSystem<HeaderView>
{
    private const HeaderElementType OnMainScreen = HeaderElementType.ButtonCoinsView | HeaderElementType.ButtonSettings;

    private readonly Dictionary<HeaderElementType, HeaderElementBase> _elementsMap = [];

    /// <summary>One of each type at most.</summary>
    public HeaderView(params ReadOnlySpan<HeaderElementBase> elements)
    {
        foreach (HeaderElementBase element in elements)
        {
            // Add throws on a second element of the same type, so a duplicate comes to light at
            // construction.
            _elementsMap.Add(element.GetElementType(), element);
            Add(element.Node);
        }
        // The buttons start hidden, until a dialog event or a direct call of UpdateElements names
        // some of them.
        UpdateElements(HeaderElementType.None);
    }

    public override Task Setup()
    {
        DialogsManager.Instance.OnDialogOpen += OnDialogChange;
        DialogsManager.Instance.OnDialogClose += OnDialogChange;
        return base.Setup();
    }

    public override void Release()
    {
        DialogsManager.Instance.OnDialogOpen -= OnDialogChange;
        DialogsManager.Instance.OnDialogClose -= OnDialogChange;
        base.Release();
    }

    public void UpdateElements(HeaderElementType elements)
    {
        foreach ((HeaderElementType type, HeaderElementBase element) in _elementsMap)
        {
            // Elements that are not named are switched off, so a new set replaces the old one:
            // going from OnMainScreen with ButtonDictionary to OnMainScreen alone hides just the
            // dictionary button.
            element.Node.Active = elements.HasFlag(type);
        }
    }

    private void OnDialogChange(BaseDialogController dialog)
    {
        // The dialog that changed is not asked. After one closes, another may still be open
        // beneath it, and that one decides.
        if (DialogsManager.Instance.GetCurrentActiveDialog() is { } top)
        {
            UpdateElements(top.HeaderElementsForActivation);
            return;
        }
        // Without a dialog the screen decides. On a screen other than these two the elements stay
        // as they were.
        if (ScreensRouter.Instance.CurrentScreen == AppScreenType.Main)
        {
            UpdateElements(OnMainScreen);
        }
        else if (ScreensRouter.Instance.CurrentScreen == AppScreenType.Game)
        {
            UpdateElements(OnMainScreen | HeaderElementType.ButtonDictionary);
        }
    }
}

/// <summary>Makes a button one of the header's.</summary>
public abstract class HeaderElementBase : Trait
{
    public abstract HeaderElementType GetElementType();

    protected abstract void OnClick();

    /// <summary>
    /// The node must be a button, or the cast throws when the element is created.
    /// </summary>
    protected override void OnCreated() => ((Button)Node).Clicked += OnClick;
}

/// <summary>Leaves the dialog, or the level.</summary>
public sealed class ButtonBackHeaderElement : HeaderElementBase
{
    public override HeaderElementType GetElementType() => HeaderElementType.ButtonBack;

    protected override void OnClick()
    {
        // A dialog goes before the level: while one is open, a click closes only that dialog, and
        // the level is left by a later click.
        if (DialogsManager.Instance.HasActiveDialog())
        {
            DialogsManager.Instance.CloseLastActiveDialog();
        }
        else if (ScreensRouter.Instance.CurrentScreen == AppScreenType.Game)
        {
            ScreensHelper.GetScreen<GameScreenController>(AppScreenType.Game)?.OnBack(force: false);
        }
    }
}

public sealed class ButtonDictionaryHeaderElement : HeaderElementBase
{
    public override HeaderElementType GetElementType() => HeaderElementType.ButtonDictionary;

    protected override void OnClick() => DialogsManager.Instance.ShowDictionaryDialog();
}

/// <param name="analyticParameterShopOpenSource">Where the shop was opened, in analytics.</param>
public sealed class ButtonCoinsViewHeaderElement(string analyticParameterShopOpenSource) : HeaderElementBase
{
    public override HeaderElementType GetElementType() => HeaderElementType.ButtonCoinsView;

    protected override void OnClick() => DialogsManager.Instance.ShowShopDialog(analyticParameterShopOpenSource);
}

/// <summary>Only takes its place: the settings button opens the settings itself.</summary>
public sealed class ButtonSettingsHeaderElement : HeaderElementBase
{
    public override HeaderElementType GetElementType() => HeaderElementType.ButtonSettings;

    protected override void OnClick()
    {
    }
}
