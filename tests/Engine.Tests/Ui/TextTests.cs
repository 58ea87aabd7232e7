/*
 * Checks the layout of text by itself, without a canvas or widgets. The tests vary one set of
 * plain settings and either lay a text out, to look at its characters, lines and corners, or call
 * the static Width and Height. Several tests hold the two against each other, because a box given
 * the measured width must not break lines that fit. The font test changes an environment variable
 * of the whole process and puts it back at the end.
 */
namespace Tarnwel.Engine.Tests;

public sealed class TextTests
{
    /// <summary>
    /// The box hangs below zero: its top is at 0 and its bottom at -100, so the expected line tops
    /// are negative.
    /// </summary>
    static readonly TextSettings PLAIN = new(Font: null, Size: 14, Box: new(0, -100, 200, 100));

    static TextLayout Lay(string text, TextSettings settings)
    {
        var layout = new TextLayout();
        layout.Lay(text, settings);
        return layout;
    }

    [Theory]
    [InlineData("Привет, <b>мир</b>", "Привет, мир", false)]
    [InlineData("<color=#ff0000>к<color=#00ff0080>з</color>к</color>", "кзк", true)]
    [InlineData("<size=14>то же</size>", "то же", true)]
    [InlineData("a < b > c", "a < b > c", true)]
    [InlineData("<color=red>x</color", "<color=red>x</color", true)]
    public void TagsAreNoCharacters(string rich, string shown, bool sameWidth)
    {
        // Tags that are understood vanish from the characters. A lone < or a tag without its end
        // stays as text.
        Assert.Equal(shown.Length, Lay(rich, PLAIN).Characters.Count);
        float plain = TextLayout.Width(shown, PLAIN with { Rich = false });
        // Bold letters differ in width, whereas a colour, or the size 14 that is already set,
        // changes nothing.
        Assert.Equal(sameWidth, plain == TextLayout.Width(rich, PLAIN));
        Assert.Equal(rich.Length, Lay(rich, PLAIN with { Rich = false }).Characters.Count);
    }

    [Fact]
    public void ATextFitsIntoTheWidthThatItPrefers()
    {
        foreach (float scale in (float[])[1, 1.25f, 1.5f, 3])
            foreach (string text in (string[])["слово", "два слова", "три разных слова", "строка\nещё одна строка "])
            {
                TextSettings settings = PLAIN with { Scale = scale };
                float width = TextLayout.Width(text, settings);
                int lines = text.Count(c => c == '\n') + 1;
                // The box has no height, yet all lines are laid out, so height does not limit
                // them. A width rounded down at some scale would break a line here.
                Assert.Equal(lines, Lay(text, settings with { Box = new(0, 0, width, 0) }).Lines.Count);
                // Even the single word must break, as 60 % of its own width cannot hold it.
                Assert.True(Lay(text, settings with { Box = new(0, 0, width * 0.6f, 0) }).Lines.Count > lines);
            }
    }

    [Fact]
    public void AFontOfTheSystemThatCannotBeReadIsPassedOver()
    {
        const string VARIABLE = "HOME";
        string before = Environment.GetEnvironmentVariable(VARIABLE);
        string home = Directory.CreateTempSubdirectory().FullName, fonts = Directory.CreateDirectory(home + "/.fonts").FullName;
        // The link points to nothing, so the font is listed in the folder but cannot be opened.
        File.CreateSymbolicLink(fonts + "/Lost.ttf", home + "/nothing");
        File.WriteAllText(fonts + "/Empty.ttf", "");
        File.Copy(OwnFont.Path, fonts + "/Whole.ttf");
        // A broken bold face beside it must not keep the regular one from being used.
        File.WriteAllText(fonts + "/WholeBold.ttf", "");
        byte[] file = File.ReadAllBytes(OwnFont.Path);
        File.WriteAllBytes(fonts + "/Half.ttf", file[..20_000]);
        // This overwrites the array in place, so it has to follow the writing of Half.ttf. The
        // first 1500 bytes survive, and everything behind them is zero.
        file.AsSpan(1500).Clear();
        File.WriteAllBytes(fonts + "/Zeros.ttf", file);
        Environment.SetEnvironmentVariable(VARIABLE, home);
        try
        {
            // None of the four can be read, so the search ends at the standard font. With a
            // readable name further on in the list, that one is taken.
            Assert.Same(Font.Standard, Font.OfSystem("Lost", "Empty", "Half", "Zeros"));
            Assert.Equal("Whole", Font.OfSystem("Lost", "Whole").Name);
        }
        finally
        {
            // If the variable was not set before, the value is null, which removes it again.
            Environment.SetEnvironmentVariable(VARIABLE, before);
            Directory.Delete(home, recursive: true);
        }
    }

    [Fact]
    public void LinesBreakAtSpacesAndTooLongWordsAnywhere()
    {
        TextSettings narrow = PLAIN with { Box = new(0, 0, TextLayout.Width("дерево и", PLAIN), 0) };
        // Both spaces at 8 and 9 stay with the first line, so the second begins at "камни", index
        // 10, and the third at "вода", index 16.
        Assert.Equal([0, 10, 16], Lay("дерево и  камни вода", narrow).Lines.Select(l => l.First));
        TextLayout chopped = Lay("нагромождение", PLAIN with { Box = new(0, 0, TextLayout.Width("нагр", PLAIN), 0) });
        Assert.True(chopped.Lines.Count >= 3);
        // Four letters fit the width, so the second line starts with the fifth.
        Assert.Equal(4, chopped.Lines[1].First);
    }

    [Fact]
    public void AlignmentPutsLinesAndInkWhereItSays()
    {
        float width = TextLayout.Width("Н", PLAIN), height = TextLayout.Height("Н", PLAIN);
        for (var align = TextAlign.TopLeft; align <= TextAlign.BottomRight; align++)
        {
            TextLayout at = Lay("Н", PLAIN with { Align = align });
            // The alignments run row by row, three to a row. The remainder picks the column and
            // the quotient the row: 0 leaves no space before the text, 1 half of what is free, 2
            // all of it. The tolerance allows for rounding to whole pixels.
            Assert.Equal((200 - width) * ((int)align % 3) / 2, at.Characters[0].X, 0.51f);
            Assert.Equal(-(100 - height) * ((int)align / 3) / 2, at.Lines[0].Top, 0.51f);
        }
        TextLayout byInk = Lay("Н", PLAIN with { Align = TextAlign.Center, AlignByGlyphs = true });
        // Here the middle of the drawn glyphs, not of the line, must meet the middle of the box at
        // -50.
        Assert.Equal(-50, (byInk.Corners.Max(c => c.Y) + byInk.Corners.Min(c => c.Y)) / 2, 0.51f);
    }

    [Fact]
    public void LettersThatAFontLacksComeFromAnother()
    {
        foreach (char c in "Щъ·—…«»‹›%×∠✓←→↔↕↺◀▶▾") Assert.True(TextLayout.Width(c.ToString(), PLAIN) > 0, c.ToString());
    }

    [Fact]
    public void MeasuringAllocatesNothing()
    {
        string plain = "Строка 7: на складе 37 единиц руды";
        string rich = "<b>Строка</b> <color=#ffffff>7</color>: на складе\n37 единиц";
        // One run beforehand lets whatever is created on first use be created outside the count.
        Measure();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Measure();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        void Measure()
        {
            TextLayout.Width(plain, PLAIN);
            TextLayout.Width(rich, PLAIN);
            TextLayout.Height(rich, PLAIN);
        }
    }
}
