/*
 * Checks how labels and text styles measure, break, shrink and draw text. Most checks compare
 * sizes with each other, for example a label's width with what Measure gives for its widest line,
 * so they do not hang on the exact widths of the letters. Where the picture counts, the test steps
 * the host to have it drawn and then looks at the ink or at one pixel. Labels stand in the middle
 * of the stage, at 360, 640, unless they are placed otherwise.
 */
using System.Numerics;
using SkiaSharp;

namespace Kiln.Tests;

public sealed class TextTests
{
    [Fact]
    public void LongTextShrinksALittleAndThenBreaks()
    {
        using HeadlessHost host = new();
        Label title = new(Styles.Title, "Leave this puzzle?");
        host.Stage.Add(title);
        (float width, float height) = (title.Size.X, title.Size.Y);
        title.MaxWidth = width * 0.9f;
        // A tenth too wide is made up for by shrinking, within what the style allows, and the text
        // stays on one line.
        Assert.True(title.LineCount == 1 && title.Size.X <= width * 0.9f && title.Size.Y > height * 0.85f);
        title.MaxWidth = width * 0.7f;
        // For three tenths it would have to shrink too far, so it breaks instead.
        Assert.True(title.LineCount == 2 && title.Size.Y > 2 * height);
        title.Size = new Vector2(width * 0.7f, height * 1.4f);
        Assert.Equal(1, title.LineCount); // its box is too low for two
        title.Size = new Vector2(40, height);
        title.Text = "Unbreakable";
        host.Step(); // there is no way to fit: it must not search for ever
    }

    [Fact]
    public void AWordLongerThanALineGoesOnInTheNextOneWhereTheStyleAllowsIt()
    {
        using HeadlessHost host = new();
        // With ShrinksTo at 1 the text may not get smaller, which leaves breaking inside the word
        // as the way to fit.
        Label data = new(Styles.Body with { ShrinksTo = 1, BreaksAnywhere = true }, $"data: {new string('m', 100)} end") { MaxWidth = 200 };
        host.Stage.Add(data);
        // The width of the hundred letters divided by 200 is the least number of lines they fill,
        // and two are added for the words around them. The upper bound of 1.2 times this allows
        // for lines that are not quite full.
        float lines = 2 + Styles.Body.Measure(new string('m', 100)) / 200;
        Assert.True(data.TextScale == 1 && data.Size.X <= 200 && data.LineCount >= lines && data.LineCount < lines * 1.2f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void LinesAreAboutAsLongAsEachOther(float alignment)
    {
        using HeadlessHost host = new();
        Label body = new(Styles.Body, "one two three four") { Alignment = new Vector2(alignment, 0.5f) };
        host.Stage.Add(body);
        body.MaxWidth = body.Size.X * 0.9f;
        // Filling the first line as far as it goes would give "one two three" and "four". The even
        // break is "one two" and "three four", and the label is as wide as the wider of the two.
        Assert.Equal((2, Styles.Body.Measure("three four")), (body.LineCount, body.Size.X)); // "four" does not stand alone
    }

    [Fact]
    public void TheSmallestTextStaysReadableInASmallWindow()
    {
        using HeadlessHost host = new();
        Label caption = new(Styles.Small with { Size = 22 }, "Level 7");
        Row row = new() { Children = { caption } };
        host.Stage.Add(row);
        Assert.Equal(22, row.Size.Y);
        host.Resize(new Vector2(800, 600));
        // In a small window the label grows in stage units until it is 12 pixels high, and the row
        // around it has to follow.
        Assert.InRange(row.Size.Y * host.PixelScale, 12, 12.1f);
    }

    [Fact]
    public void TagsAreObeyedUnlessAPlayerTypedThem()
    {
        using HeadlessHost host = new();
        Label body = new(Styles.Body, "one two") { MaxWidth = 60 };
        host.Stage.Add(body);
        Assert.Equal(2, body.LineCount);
        body.Text = "<nobr>one two</nobr>";
        // Both words stay on one line although the same text broke at this MaxWidth just before.
        Assert.Equal(1, body.LineCount);
        body.Text = "one\n\ntwo";
        // LineCount leaves the empty line out, but the height holds room for three lines.
        Assert.True(body.LineCount == 2 && body.Size.Y > 3 * 28); // an empty line is kept
        body.MaxWidth = float.PositiveInfinity;
        body.Text = "AB";
        float plain = body.Size.X;
        body.Text = "A<size=200%>B</size>";
        // With letters of about equal width, A and a doubled B make 3 parts instead of 2, hence
        // about 1.5 times the width.
        Assert.InRange(body.Size.X, plain * 1.4f, plain * 1.6f);
        body.ReadsTags = false;
        // The tags now count as letters to be shown, which makes the text many times longer.
        Assert.True(body.Size.X > plain * 4);
    }

    [Fact]
    public void LettersStandAsTheirTypefaceWantsIt()
    {
        // A and V are drawn together by kerning, so the pair is narrower than its letters one by
        // one.
        Assert.True(Styles.Title.Measure("AV") < Styles.Title.Measure("A") + Styles.Title.Measure("V") - 1);
        TextStyle timer = Styles.Small with { HasEvenDigits = true };
        // In this typeface a 1 is narrower than a 0, as the check below shows; even digits keep a
        // running timer from jittering.
        Assert.Equal(timer.Measure("00:00"), timer.Measure("11:11"), 0.01f);
        Assert.True(Styles.Small.Measure("11:11") < Styles.Small.Measure("00:00"));
        // Spacing is a share of the type size and lies between letters: four letters have three
        // gaps, 3 * 0.2 * 44 = 26.4.
        Assert.Equal(0.2f * 44 * 3, (Styles.Title with { LetterSpacing = 0.2f }).Measure("TEAL") - Styles.Title.Measure("TEAL"), 0.1f);
    }

    [Theory]
    [InlineData("X", "X\u030C")]
    [InlineData("Q", "Q\u0304")]
    public void AccentsStandAboveCapitals(string plain, string accented)
    {
        using HeadlessHost host = new();
        Label label = new(Styles.Title, plain);
        host.Stage.Add(label);
        host.Step();
        int top = host.FindInk().Top;
        label.Text = accented;
        host.Step();
        // Rows count downwards, so an accent above the letter makes the top smaller: by at least
        // 5, or it would sit in the letter, and by at most 20, or it would float away.
        Assert.InRange(host.FindInk().Top, top - 20, top - 5);
    }

    [Fact]
    public void TabsAndLineEndsOfOtherSystemsAreSpaces()
    {
        Assert.Equal(Styles.Body.Measure("a b c"), Styles.Body.Measure("a\tb\rc"));
        using HeadlessHost host = new();
        Label label = new(Styles.Body, "one\r\ntwo\tthree");
        // A carriage return with a line feed makes one break, not two, and the tab counts as a
        // space in the wider second line.
        Assert.Equal((2, Styles.Body.Measure("two three")), (label.LineCount, label.Size.X));
    }

    /// <summary>The system's typefaces have what ours has not, unless it has none for that either.</summary>
    [Fact]
    public void LettersOfOtherScriptsAreNoBlocks()
    {
        Assert.Equal(Styles.Body.Measure("a\uFFFD"), Styles.Body.Measure("a\uD83D"), 0.01f); // the first half of a picture
        // U+FFFF is no character, so its width is that of the block drawn for what no typeface
        // has.
        float block = Styles.Body.Measure("\uFFFF"), hebrew = Styles.Body.Measure("\u05D5"), mixed = Styles.Body.Measure("a\u05D5b");
        Assert.SkipWhen(SKFontManager.Default.MatchCharacter('\u05D5') is null, "This system has no Hebrew letters.");
        Assert.True(hebrew < block);
        // A letter from another typeface adds its plain width, without kerning towards its
        // neighbours.
        Assert.Equal(Styles.Body.Measure("a") + hebrew + Styles.Body.Measure("b"), mixed, 0.01f);
    }

    [Fact]
    public void StylesThatLookAlikeAreEqualAlsoOnceDrawn()
    {
        using HeadlessHost host = new();
        TextStyle style = Styles.Title with { Gradient = new CornerColors(SKColors.Red, SKColors.Blue) };
        host.Stage.Add(new Label(style, "I"));
        host.Step();
        // Whatever drawing leaves behind in a style must not take part in the comparison, which
        // goes by the values.
        Assert.Equal(style, style with { Gradient = new CornerColors(SKColors.Red, SKColors.Blue) });
        style = style with { Size = 400, Gradient = style.Gradient! with { TopLeft = SKColors.Lime, TopRight = SKColors.Lime, BottomLeft = SKColors.Lime, BottomRight = SKColors.Lime } };
        host.Stage.Add(new Label(style, "I"));
        host.Step();
        Assert.Equal(SKColors.Lime, host.Pixel(360, 640));
    }

    [Fact]
    public void MarginsAndAlignmentPlaceTheText()
    {
        using HeadlessHost host = new();
        host.Stage.Add(new Label(Styles.Title, "I")
        {
            Size = new Vector2(400, 200),
            Alignment = new Vector2(0, 1),
            Margins = new Insets(100, 0, 60, 0),
        });
        host.Step();
        SKRectI ink = host.FindInk();
        Assert.InRange(ink.Left, 260, 266); // 360 - 200 + 100
        Assert.InRange(ink.Top, 599, 601); // 640 - 100 + 60
    }

    [Fact]
    public void EveryTextFollowsItsCurve()
    {
        using HeadlessHost host = new();
        Label label = new(Styles.Title, "IIIIIIIII") { Curve = x => x * x / 100 };
        host.Stage.Add(label);
        host.Step();
        SKRectI low = host.FindInk();
        label.Text += "IIIIII";
        host.Step();
        // The curve lifts a letter by the square of its distance from the middle, so the longer
        // text has to be laid along it anew.
        Assert.True(host.FindInk().Top < low.Top - 20); // the outer letters of a longer word stand higher
    }

    [Fact]
    public void TextThatRestsMakesNoGarbage()
    {
        using HeadlessHost host = new();
        Label counter = new(Styles.Small);
        host.Stage.Add(counter);
        // Two hundred different texts come first, so that anything made once or kept for reuse
        // exists before the measuring starts.
        for (int i = 0; i < 200; i++)
        {
            counter.Text = $"{i}";
            host.Step();
        }
        long before = GC.GetAllocatedBytesForCurrentThread();
        host.Step(600);
        // The count is for this thread, which runs the steps; 600 frames with an unchanged text
        // may not allocate a single byte.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
