/*
 * Gives a tab filter its size, label and two faces, an inset plate normally and a flat one while
 * it is on. Selection and subscription come from BaseFilterComponent, which receives the TabType.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using QuenMark.Utils;

namespace Norvale.Dialogs;

/// <summary>Opens a tab of the developers' panel.</summary>
public sealed class DebugFilter : BaseFilterComponent<TabType>
{
    private static readonly Art Closed = Plates.Inset;
    private static readonly Art Open = Plates.Flat(Theme.Sun, Theme.InsetRadius);

    public DebugFilter(TabType tab, string text) : base(tab)
    {
        (Size, Face, OnFace) = (new Vector2(250, 64), Closed, Open);
        Add(new Label(Texts.Small, text) { Anchor = Anchor.Fill, Margins = new Insets(10, 0) });
    }
}
