/*
 * Raises the panel around the parachute anchor, and the cells that are not hintable, to other
 * layers while the tutorial shows. OnEnabled finds the crossword and the anchor, OnShow raises the
 * nodes and notes their old layers, and HideCallback puts those back.
 */
using Kiln;
using Norvale.Data;
using Norvale.Looks;
using Norvale.Modules.Vfx;
using Norvale.Screens;

namespace Norvale.Tutorials;

/// <summary>After the first parachutes: shows what they opened, and where they are counted.</summary>
public sealed class ParachuteTutorialLogic : TutorialSetting
{
    private readonly List<(Node Node, int? Layer)> _shown = [];
    private CrosswordController? _crossword;
    private CollectItemVfxAnchor? _anchor;

    public ParachuteTutorialLogic()
    {
        Combines = [CombineType.Background, CombineType.Button, CombineType.Message];
        OrientationsMessages = [Orientation.GameScreenBottom];
        ShowOnlyOnce = true;
    }

    public override TutorialType TutorialType => TutorialType.Parachute;

    public override void OnShow()
    {
        base.OnShow();
        if (_anchor?.Node.Parent is { } panel)
        {
            Bring(panel, Layers.SidePanels);
        }
        _crossword?.CharacterCellsList.FindAll(static cell => !cell.IsHintable).ForEach(cell => Bring(cell, Layers.ShownByTutorial));
    }

    public override void HideCallback()
    {
        _shown.ForEach(static shown => shown.Node.Layer = shown.Layer);
        _shown.Clear();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // These may follow the check-in, since the controller shows tutorials in its late frame.
        // If the crossword or the anchor is not found, OnShow skips that part.
        _crossword = (ScreensRouter.Instance.Screens.GetValueOrDefault(AppScreenType.Game) as GameScreenController)?.CrosswordController;
        _anchor = CollectItemsVfxManager.Instance.FindVfxAnchor(PlayerItem.Parachute);
    }

    private void Bring(Node node, int layer)
    {
        // The old layer has to be noted before it is overwritten. A null is kept too, and restored
        // as null.
        _shown.Add((node, node.Layer));
        node.Layer = layer;
    }
}
