using Kiln;
using Norvale.Looks;

namespace Norvale.Screens;

/// <summary>Behind a dialog that fills the screen: the soft scenery, darkened, without the screen that lies below.</summary>
public sealed class SceneryCover : Node
{
    private readonly Picture _scenery = new() { Anchor = Anchor.Fill };

    public SceneryCover()
    {
        Anchor = Anchor.Fill;
        Add(_scenery, new Scrim());
    }

    protected override void OnEnabled() => _scenery.Art = GlobalChapterBackgroundView.Instance.BluredScenery;
}
