using Kiln;
using SkiaSharp;

namespace Norvale.Looks;

/// <summary>Darkens everything below a dialog and keeps the pointer from it.</summary>
public class Scrim : TouchArea
{
    public Scrim() => Anchor = Anchor.Fill;

    public event Action? Clicked;

    public SKColor Color { get; init; } = Theme.Scrim;

    protected override bool IsBackdrop => true;

    protected override void OnClick() => Clicked?.Invoke();

    protected override void Draw(Pen pen) => pen.Canvas.DrawRect(Bounds.Rect, pen.Fill(Color));
}
