/*
 * Checks where nodes land and how large they get, from anchors in windows of several shapes to
 * groups that arrange their children. Each test puts a small tree on the stage of a HeadlessHost
 * and reads sizes and positions, often without a step, since reading is enough to get the arranged
 * values. Unless an anchor says otherwise, positions run from the centre of the parent to that of
 * the child, with y pointing up.
 */
using System.Numerics;

namespace Kiln.Tests;

public sealed class LayoutTests
{
    [Theory]
    [InlineData(720, 1280, 720, 1280)]
    [InlineData(1920, 1080, 2275.6f, 1280)]
    [InlineData(540, 1200, 720, 1600)]
    public void AnchorsHoldOnToTheirSideInEveryWindow(int width, int height, float canvasWidth, float canvasHeight)
    {
        using HeadlessHost host = new(width, height);
        // The canvas keeps the shape of the window and holds at least 720 by 1280: 1920 by 1080 is
        // scaled by 1280 / 1080, which makes it 2275.6 wide. World places count from the middle,
        // so corner is the upper right one.
        Vector2 canvas = host.Stage.Size, corner = canvas / 2 / Node.UnitsPerWorld;
        Assert.Equal(canvasWidth, canvas.X, 0.1f);
        Assert.Equal(canvasHeight, canvas.Y, 0.1f);

        Node back = new() { Anchor = Anchor.TopLeft, Position = new Vector2(128, -128) };
        Node hint = new() { Anchor = Anchor.BottomRight, Position = new Vector2(-128, 128) };
        Node word = new() { Position = new Vector2(0, 128) };
        // Stretched along the top with 24 free on each side, it is as wide as the canvas less 48,
        // and the offsets -100 and 0 make it 100 high.
        Node header = new() { Anchor = new Anchor(new Vector2(0, 1), Vector2.One), LowerLeftOffset = new Vector2(24, -100), UpperRightOffset = new Vector2(-24, 0) };
        host.Stage.Add(back, hint, word, header);
        // One world unit is 128 canvas units, so 128 inwards from a corner is 1 in the world.
        Close(new Vector2(1 - corner.X, corner.Y - 1), back.WorldPosition);
        Close(new Vector2(corner.X - 1, 1 - corner.Y), hint.WorldPosition);
        Close(new Vector2(0, 1), word.WorldPosition);
        Close(new Vector2(canvas.X - 48, 100), header.Size);
    }

    [Fact]
    public void ANodeAddedInPlaceStaysWhereItWasOnTheScreen()
    {
        using HeadlessHost host = new();
        Node turned = new() { Position = new Vector2(100, 50), Rotation = 30, Scale = new Vector2(2) };
        Node moved = new() { Position = new Vector2(10, 0), Size = new Vector2(10) };
        host.Stage.Add(turned, moved);
        Vector2 before = moved.WorldPosition;
        // The new parent is turned by 30 and twice as large, so the child's own values must change
        // to keep its place and rotation in the world.
        turned.AddInPlace(moved);
        Close(before, moved.WorldPosition);
        Assert.Equal(0, moved.WorldRotation, 0.001f);
    }

    [Fact]
    public void WhoeverReadsAPlaceInAGroupGetsTheArrangedOne()
    {
        using HeadlessHost host = new();
        Node first = new() { Size = new Vector2(50) }, second = new() { Size = new Vector2(50) }, background = new() { Anchor = Anchor.Fill };
        Row row = new() { Spacing = 10, Children = { background, first, second } };
        host.Stage.Add(row);
        // 50 + 10 + 50 = 110, and the first centre lies at -55 + 25 = -30. The background fills
        // the row without taking a place in it.
        Assert.Equal((110, -30, 110), (row.Size.X, first.Position.X, background.Size.X));
        first.PreferredSize = new Vector2(100, 50);
        Assert.Equal((100, 160), (first.Size.X, row.Size.X));

        first.Alpha = 0;
        // Lets the change of alpha pass first, so that the count below rises through the new size
        // alone.
        host.Step();
        int drawn = host.DrawnFrames;
        first.PreferredSize = new Vector2(0, 50);
        host.Step();
        Assert.Equal((drawn + 1, 60), (host.DrawnFrames, row.Size.X)); // it cannot be seen, but it moves its neighbour
        first.Active = false;
        // An inactive child gives up its spacing as well as its width.
        Assert.Equal(50, row.Size.X);
    }

    [Fact]
    public void AFlowGoesOnInANewLineWhereItsWidthEnds()
    {
        using HeadlessHost host = new();
        Flow flow = new() { Spacing = 10, LineSpacing = 5, MaxWidth = 170 };
        for (int i = 0; i < 5; i++)
        {
            flow.Add(new Node { Size = new Vector2(50, 20) });
        }
        host.Stage.Add(flow);
        // Three children and two gaps make 3 * 50 + 2 * 10 = 170, which just fits, and two lines
        // make 20 + 5 + 20 = 45.
        Assert.Equal(new Vector2(170, 45), flow.Size);
        flow.Size = new Vector2(110, 200);
        flow.Alignment = new Vector2(0, 1);
        // At 110 only two fit in a line. Filled from the top left, child 2 opens the second line
        // at x = -55 + 25 = -30 and y = 100 - 25 - 10 = 65, and child 4 the third at 100 - 50 - 10
        // = 40.
        Assert.Equal((new Vector2(-30, 65), 40), (flow.Children[2].Position, flow.Children[4].Position.Y));

        // Mirrored with its children, it fills from the bottom up, and each child stands upright.
        flow.Scale = new Vector2(1, -1);
        flow.Children[0].Scale = new Vector2(1, -1);
        Assert.True(flow.Children[0].WorldPosition.Y < flow.Children[4].WorldPosition.Y);
        Assert.Equal(Vector2.One, flow.Children[0].WorldScale);
    }

    [Fact]
    public void AGroupThatIsStretchedMeasuresAgainWhenTheWindowChanges()
    {
        using HeadlessHost host = new();
        Flow flow = new() { Anchor = new Anchor(new Vector2(0, 1), Vector2.One), Size = new Vector2(0, Node.Free), Children = { Card(), Card(), Card() } };
        host.Stage.Add(flow);
        // Two cards of 300 fit into the width of 720, so the third needs a second line. The wide
        // window gives a canvas of about 2276, where one line holds them all.
        Assert.Equal(200, flow.Size.Y);
        host.Resize(new Vector2(1280, 720));
        Assert.Equal(100, flow.Size.Y);

        static Node Card() => new() { Size = new Vector2(300, 100) };
    }

    [Fact]
    public void AGridGivesEachChildItsCell()
    {
        using HeadlessHost host = new();
        Grid grid = new() { Columns = 2, CellSize = new Vector2(70), Spacing = 6, Children = { new Node(), new Node(), new Node() } };
        host.Stage.Add(grid);
        // Two cells and a gap make 146 each way. The third child opens the second row, at x = -73
        // + 35 = -38 and y = 73 - 76 - 35 = -38.
        Assert.Equal((new Vector2(146), new Vector2(-38), 70), (grid.Size, grid.Children[2].Position, grid.Children[2].Size.X));
    }

    [Theory]
    [InlineData(PictureFit.Inside, 400, 200)]
    [InlineData(PictureFit.Cover, 800, 400)]
    public void AnAspectBoxKeepsTheShapeOfItsChildren(PictureFit fit, float width, float height)
    {
        using HeadlessHost host = new();
        AspectBox box = new() { Size = new Vector2(400), Ratio = 2, Fit = fit, Children = { new Node() } };
        host.Stage.Add(box);
        // With a ratio of 2, a square of 400 has room for 400 by 200, while covering it takes 800
        // by 400, centred and reaching over both sides.
        Assert.Equal((new Vector2(width, height), Vector2.Zero), (box.Children[0].Size, box.Children[0].Position));
    }

    [Fact]
    public void TextStaysInsideTheGroupsAroundIt()
    {
        using HeadlessHost host = new();
        Label body = new(Styles.Body, "Two short texts say how the game works and what it stores. Please read them once.");
        Column page = new() { Size = new Vector2(400, Node.Free), Padding = new Insets(20, 10), Children = { new Column { Children = { body } } } };
        host.Stage.Add(page);
        // The padding of 20 left and right leaves 400 - 40 = 360, a limit that must pass through
        // the inner column to the text.
        Assert.True(body is { LineCount: > 2, Size.X: <= 360 });
        Assert.Equal(body.Size.Y + 20, page.Size.Y, 0.01f);

        Label title = new(Styles.Title, "Vorherige Sicherung wiederherstellen");
        Row row = new() { Size = new Vector2(400, 100), Children = { new Node { Size = new Vector2(100) }, title } };
        host.Stage.Add(row);
        Assert.Equal(100, row.Children[0].Size.X);
        // The square keeps its 100, so the title gets at most 300, and a shorter text later takes
        // just its own width.
        Assert.InRange(title.Size.X, 200, 300);
        title.Text = "Kurz";
        Assert.Equal(Styles.Title.Measure("Kurz"), title.Size.X, 0.01f);
    }

    private static void Close(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{expected} expected, {actual} found");
}
