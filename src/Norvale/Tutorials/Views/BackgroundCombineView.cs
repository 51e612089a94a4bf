using System.Numerics;
using Kiln;
using Norvale.Looks;
using Norvale.Screens;
using Norvale.Services.Ads;
using SkiaSharp;

namespace Norvale.Tutorials;

/// <summary>Darkens the game. The element that the tutorial explains may stand in front of it, fully lit.</summary>
public sealed class BackgroundCombineView : CombineView
{
    private const float RaysRadius = 150;

    private static readonly Art Rays = new RaysArt();

    private readonly Picture _rays = new(Rays) { Size = new Vector2(2 * RaysRadius) };
    private readonly Node _viewToTutorialContainer = new() { Anchor = Anchor.Fill };

    /// <summary>In the element's old place: the element itself fades with this view, and would seem to go away.</summary>
    private Reflection? _reflection;
    private Loan? _member;

    public BackgroundCombineView() : this(CombineType.Background, Theme.Scrim)
    {
    }

    private BackgroundCombineView(CombineType type, SKColor color)
    {
        (Anchor, CombineType) = (Anchor.Fill, type);
        Scrim scrim = new() { Color = color };
        scrim.Clicked += OnScrimClick;
        Add(scrim, _rays, _viewToTutorialContainer);
    }

    public override CombineType CombineType { get; }

    /// <summary>Invisible.</summary>
    public static BackgroundCombineView MakeBlockScreen() => new(CombineType.BlockScreen, SKColor.Empty);

    public override void ReInit(TutorialSetting setting, TutorialView parentView)
    {
        base.ReInit(setting, parentView);
        TutorialsController.Instance.FullScreenTutorialIsActive = true;
        SiblingIndex = 0;
        Node member = setting.Node;
        _rays.Active = setting.CurrentTypeParent == TypeParent.ViewToTutorial;
        if (_rays.Active)
        {
            _reflection = new Reflection(member);
            _member = new Loan(member, _viewToTutorialContainer);
            _member.Home.Add(_reflection);
            _reflection.SiblingIndex = _member.Index;
            if (ScreensRouter.Instance.CurrentScreen == AppScreenType.Game)
            {
                BannerSwitchDialogComponent.HideBanner();
            }
        }
    }

    public override void Place() => _rays.WorldPosition = TutorialSetting.Node.WorldCenter;

    /// <summary>With a button, a player who traces on in haste does not miss what is said.</summary>
    private void OnScrimClick()
    {
        if (ParentView.GetPart(CombineType.Button) is null)
        {
            OnClick();
        }
    }

    /// <summary>Whatever it covered is free again, and the element back in its place, also in a window of another size.</summary>
    public override void HideCallback()
    {
        TutorialsController.Instance.FullScreenTutorialIsActive = false;
        _reflection?.Destroy();
        _reflection = null;
        if (_member is null)
        {
            return;
        }
        _member.GiveBack();
        _member = null;
        if (ScreensRouter.Instance.IsNeedShowedBanner && !TutorialSetting.DontShowBannerWhenTutorialHide)
        {
            BannerSwitchDialogComponent.ShowBanner();
        }
    }
}
