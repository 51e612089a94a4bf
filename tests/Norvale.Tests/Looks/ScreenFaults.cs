/*
 * Finds faults of layout and legibility on a stage and returns them as sentences, an empty list
 * meaning none were found. Find renders the current state, gathers the labels and live buttons
 * that can be seen, and runs each through its checks: Look for a single text, Overlap for pairs,
 * Touch for buttons. Geometry comes from the nodes, contrast from the rendered pixels. Several
 * helpers ask Host.Current, so the host passed in has to be the current one.
 */
using System.Numerics;
using Kiln;
using Norvale.Looks;
using SkiaSharp;

namespace Norvale.Tests;

/// <summary>
/// Looks at the screen as a strict player would: text that leaves its face, lies on other text, is tiny or hard to read;
/// buttons that a finger cannot hit. Use it on any screen: <c>Assert.Empty(ScreenFaults.Find(host))</c>.
/// </summary>
internal static class ScreenFaults
{
    /// <summary>
    /// The scale is a share of the intended text size, the contrast a ratio of brightness, and the
    /// touch size a full width in units.
    /// </summary>
    private const float LeastTextScale = 0.7f, LeastContrast = 3, LeastTouch = 58;

    /// <param name="host">Shows the screen.</param>
    /// <param name="part">Looks only at this, such as a dialog that covers buttons of the screen below.</param>
    public static List<string> Find(HeadlessHost host, Node? part = null)
    {
        part ??= host.Stage;
        // The pixels must show the nodes as they are now. The step also moves the host's time on a
        // little, so running animations advance.
        host.Stage.Redraw();
        host.Step();
        using SKBitmap screen = new((int)host.Pixels.X, (int)host.Pixels.Y);
        host.Canvas.Surface!.ReadPixels(screen.Info, screen.GetPixels(), screen.RowBytes, 0, 0);
        List<Label> labels = [.. part.FindAll<Label>().Where(label => label.Text.Trim().Length > 0 && IsSeen(label))];
        List<string> faults = [];
        foreach (Label label in labels)
        {
            faults.AddRange(Look(label, host, screen).Select(fault => $"\"{label.Text}\" {fault}"));
        }
        for (int i = 0; i < labels.Count; i++)
        {
            // Compares each label with the later ones alone, so a pair is reported once and no
            // label is held against itself.
            faults.AddRange(labels.Skip(i + 1).Where(other => Overlap(labels[i], other)).Select(other => $"\"{labels[i].Text}\" lies on \"{other.Text}\""));
        }
        // Disabled buttons and those that take no input are left out, since nobody needs to hit
        // them.
        foreach (Button button in part.FindAll<Button>().Where(static button => button is { IsInteractable: true, TakesInput: not false } && IsSeen(button)))
        {
            faults.AddRange(Touch(button).Select(fault => $"{NameOf(button)} {fault}"));
        }
        return faults;
    }

    private static IEnumerable<string> Look(Label label, HeadlessHost host, SKBitmap screen)
    {
        Box text = label.WorldBounds;
        // A text outside the window gets that fault alone; its face is looked at only when the
        // window holds it.
        if (!Holds(host.Stage.WorldBounds, text))
        {
            yield return "leaves the window";
        }
        else if (FindFace(label) is { } face && !Holds(face.WorldBounds, text))
        {
            yield return $"leaves its {face.GetType().Name}";
        }
        if (label.TextScale < LeastTextScale)
        {
            yield return $"has shrunk to {label.TextScale:0%}";
        }
        if (MeasureContrast(label, host, screen) is < LeastContrast and var contrast)
        {
            yield return $"has a contrast of only {contrast:0.0}";
        }
    }

    private static IEnumerable<string> Touch(Button button)
    {
        Vector2 centre = button.WorldCenter, reach = new(LeastTouch / 2 / Node.UnitsPerWorld);
        // Probes 29 units to each side of the centre. Empty ground or a bare scroll view there
        // means that a finger would miss; another node counts as a hit here, as being covered is
        // the next check's matter.
        if (new[] { new Vector2(1, 0), new Vector2(-1, 0), new Vector2(0, 1), new Vector2(0, -1) }.Any(side => Host.Current.Stage.HitTest(centre + side * reach) is null or ScrollView))
        {
            yield return "is too small for a finger";
        }
        // Another button that takes the touch at the centre is a fault, unless it is a part of
        // this one.
        if (button.IsLive && Host.Current.Stage.HitTest(button.WorldCenter) is Button other && other != button && !IsInside(other, button))
        {
            yield return $"lies below {NameOf(other)}";
        }
    }

    /// <summary>Text that is covered, faded or scrolled away is nobody's trouble.</summary>
    public static bool IsSeen(Node node)
    {
        Vector2 centre = node.WorldCenter;
        // Each ancestor can hide the node: half faded, scaled to nothing, or clipping away the
        // node's centre. The node itself is included.
        for (Node? above = node; above is not null; above = above.Parent)
        {
            if (above.Alpha < 0.5f || above.Scale == Vector2.Zero || above.ClipsChildren && !above.Bounds.Contains(above.ToLocal(centre)))
            {
                return false;
            }
        }
        // A scrim dims what lies behind it, but a dialog in front of it stays visible.
        if (Host.Current.Stage.FindAll<Scrim>().Exists(scrim => scrim.Alpha >= 0.5f && IsBehind(node, scrim)))
        {
            return false;
        }
        // What takes a touch at the centre hides the node only if it is no button, does not
        // contain the node and lies in front of it. Text below a foreign button therefore still
        // counts as seen and gets checked.
        return Host.Current.Stage.HitTest(centre) is not { } front || front is Button || IsInside(node, front) || !IsBehind(node, front);
    }

    private static Node? FindFace(Label label)
    {
        Node? face = label.Parent;
        // Goes up to the nearest picture, button or group, the surface the text should stay on.
        // Null means there is none, and then the window is the only limit.
        while (face is not null and not (Picture or Button or Group))
        {
            face = face.Parent;
        }
        return face;
    }

    /// <summary>The colors that are there: the label's own against the commonest in its box.</summary>
    private static float MeasureContrast(Label label, HeadlessHost host, SKBitmap screen)
    {
        // In the label's own box, for it may be turned.
        Box box = label.Bounds;
        // The step makes samples lie two screen pixels apart, whatever the label's scale, which
        // saves work on large texts.
        float scale = Node.UnitsPerWorld * host.PixelScale, step = 2 / (host.PixelScale * label.WorldScale.X);
        Dictionary<SKColor, int> counts = [];
        for (float y = box.Min.Y; y < box.Max.Y; y += step)
        {
            for (float x = box.Min.X; x < box.Max.X; x += step)
            {
                Vector2 pixel = label.ToWorld(new Vector2(x, y)) * scale;
                (int column, int row) = ((int)(host.Pixels.X / 2 + pixel.X), (int)(host.Pixels.Y / 2 - pixel.Y));
                if (column >= 0 && row >= 0 && column < screen.Width && row < screen.Height)
                {
                    SKColor color = screen.GetPixel(column, row);
                    // Keeps the upper four bits of each channel, so that slight shades of a
                    // gradient are counted together: 0xF3 and 0xFA both become 0xF0.
                    SKColor coarse = new((byte)(color.Red & 0xF0), (byte)(color.Green & 0xF0), (byte)(color.Blue & 0xF0));
                    counts[coarse] = counts.GetValueOrDefault(coarse) + 1;
                }
            }
        }
        // Colors near the label's own are taken for its letters and left out; the commonest of the
        // others is the ground.
        SKColor ground = counts.Where(entry => Distance(entry.Key, label.Color) > 48).OrderByDescending(static entry => entry.Value).FirstOrDefault().Key;
        (float one, float other) = (Brightness(label.Color), Brightness(ground));
        // Black on white gives (1 + 0.05) / (0 + 0.05) = 21, equal colors give 1. The added 0.05
        // also keeps the divisor above zero.
        return (MathF.Max(one, other) + 0.05f) / (MathF.Min(one, other) + 0.05f);
    }

    private static float Distance(SKColor a, SKColor b) => Math.Abs(a.Red - b.Red) + Math.Abs(a.Green - b.Green) + Math.Abs(a.Blue - b.Blue);

    /// <summary>As the eye takes it, from 0 to 1.</summary>
    private static float Brightness(SKColor color)
    {
        return 0.2126f * Light(color.Red) + 0.7152f * Light(color.Green) + 0.0722f * Light(color.Blue);

        static float Light(byte channel) => channel / 255f <= 0.03928f ? channel / 255f / 12.92f : MathF.Pow((channel / 255f + 0.055f) / 1.055f, 2.4f);
    }

    private static bool Overlap(Label a, Label b)
    {
        Box one = a.WorldBounds, other = b.WorldBounds;
        // The size of the shared area; a negative part means that the boxes are apart in that
        // direction.
        Vector2 common = Vector2.Min(one.Max, other.Max) - Vector2.Max(one.Min, other.Min);
        // Boxes of text have air above and below the letters, so up to 8 units of shared height
        // pass, but only 2 of width.
        return common.X * Node.UnitsPerWorld > 2 && common.Y * Node.UnitsPerWorld > 8;
    }

    private static bool Holds(Box box, Box inner)
    {
        // Lets a text stand out by 1.5 units, so that rounding is not reported.
        const float Grace = 1.5f / Node.UnitsPerWorld;
        return inner.Min.X >= box.Min.X - Grace && inner.Max.X <= box.Max.X + Grace && inner.Min.Y >= box.Min.Y - Grace && inner.Max.Y <= box.Max.Y + Grace;
    }

    private static bool IsInside(Node node, Node outer)
    {
        // Starts at the node itself, so a node counts as inside itself.
        Node? above = node;
        while (above is not null && above != outer)
        {
            above = above.Parent;
        }
        return above is not null;
    }

    private static bool IsBehind(Node node, Node front)
    {
        (int layer, int frontLayer) = (LayerOf(node), LayerOf(front));
        List<Node> order = Host.Current.Stage.FindAll<Node>();
        // A higher layer lies in front. Within one layer the order of the tree decides: what
        // FindAll lists later covers what it lists earlier.
        return layer < frontLayer || layer == frontLayer && order.IndexOf(node) < order.IndexOf(front);
    }

    private static int LayerOf(Node node)
    {
        // A node without a layer takes that of its nearest ancestor that has one, and 0 if none
        // has.
        Node? above = node;
        while (above is { Layer: null })
        {
            above = above.Parent;
        }
        return above?.Layer ?? 0;
    }

    /// <summary>
    /// Falls back from the name to the text of the first label, then to the type, so a report can
    /// be traced to its button.
    /// </summary>
    private static string NameOf(Button button) =>
        button.Name ?? (button.FindAll<Label>().FirstOrDefault() is { } label ? $"the button \"{label.Text}\"" : $"a {button.GetType().Name}");
}
