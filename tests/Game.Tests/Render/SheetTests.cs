using Tarnwel;

namespace Game.Tests.Render;

/// <summary>Sheets from a small folder made for each test. The game keeps what it has found, so no name comes twice.</summary>
public sealed class SheetTests : IDisposable
{
    static int made;

    readonly string folder = Directory.CreateTempSubdirectory("sheets").FullName, name = $"sheet{++made}_";

    /// <summary>Messages in the log: the errors, and all others.</summary>
    readonly List<string> errors = [], rest = [];

    public SheetTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Sprites"));
        Log.Written += Hear;
        App.Begin(["-batchmode"]);
    }

    public void Dispose()
    {
        App.End();
        Log.Written -= Hear;
        Assets.LookIn(Path.Combine(Folders.Data, "Resources"), Path.Combine(Folders.Data, "Made"));
        Directory.Delete(folder, recursive: true);
    }

    void Hear(string message, string stack, LogLevel level) => (level == LogLevel.Error ? errors : rest).Add(message);

    /// <summary>
    /// A sheet of frames in a row, each with its pivot in the lower left corner. X is solid, x just visible, and a comma too faint
    /// to be seen.
    /// </summary>
    void Paint(string sheet, int frames, params string[] rows)
    {
        var picture = new Texture(rows[0].Length, rows.Length);
        for (int y = 0; y < rows.Length; y++)
            for (int x = 0; x < rows[0].Length; x++)
                picture[x, rows.Length - 1 - y] = new(255, 0, 0, rows[y][x] switch { 'X' => 255, 'x' => 9, ',' => 8, _ => 0 });
        File.WriteAllBytes(Path.Combine(folder, "Sprites", name + sheet + ".png"), picture.ToPng());
        File.AppendAllText(Path.Combine(folder, "Sprites", "sheets.txt"),
            $"{name}{sheet} {frames} {rows[0].Length / frames} {rows.Length} 0 0\n");
    }

    /// <summary>
    /// A tape is an animation that is too long for one sheet, and goes on in those with 2, 3 and so on in their names.
    /// </summary>
    [Fact]
    public void ATapeRunsInTheOrderOfItsNumbersUntilASheetIsMissing()
    {
        Paint("tape", 12, new string('X', 12));
        Paint("tape2", 2, "XX");
        Paint("tape4", 2, "XX");
        Assets.LookIn(folder);

        Assert.Equal([.. Enumerable.Range(0, 12), 0, 1], Tex.Tape(name + "tape").Select(Tex.FrameOf));
        Assert.Null(Tex.Tape(name + "none"));
        Assert.Equal([10, 0, 0, 0, -1],
            [Tex.FrameIndex("a_10"), Tex.FrameIndex("a"), Tex.FrameIndex("a_b"), Tex.FrameIndex("_"), Tex.FrameOf(null)]);
        Assert.Empty(errors);
    }

    [Fact]
    public void AMissingSheetIsComplainedAboutOnceHoweverOftenItIsWanted()
    {
        Assets.LookIn(folder);
        for (int frame = 0; frame < 3; frame++)
        {
            Assert.Null(Tex.Maybe(name));
            Assert.Empty(Tex.Frames(name));
            Assert.Null(Tex.One(name));
        }
        Assert.Equal(["Нет спрайта Sprites/" + name], errors);
    }

    [Fact]
    public void InkIsWhatTheEyeSees()
    {
        Paint("ink", 3,
            "......" + "......" + "......",
            "..x..." + "......" + "......",
            ".,XX.." + ".,,,.." + "......",
            "......" + "......" + ".....X");
        Assets.LookIn(folder);
        var frames = Tex.Frames(name + "ink");

        // The box around the ink, then its first and last row, then its first and last column, from the frame's lower left.
        Assert.Equal([new(2, 1, 2, 2), default, new(5, 0, 1, 1)], frames.Select(Tex.InkOf));
        Assert.Equal([(1, 2), Tex.NoInk, (0, 0)], frames.Select(Tex.Ink));
        Assert.Equal([(2, 3), Tex.NoInk, (5, 5)], frames.Select(Tex.InkX));
        Assert.Equal((Tex.NoInk, Tex.NoInk, default), (Tex.Ink(null), Tex.InkX(null), Tex.InkOf(null)));

        var shown = new SceneObject { Position = new(100, 50), Scale = new(2, 2) }.Add<SpriteRenderer>();
        shown.Sprite = frames[0];
        Assert.Equal(new Rect(104, 52, 4, 4), Tex.InkRect(shown));
        shown.FlipX = true;
        Assert.Equal(new Rect(92, 52, 4, 4), Tex.InkRect(shown));
        shown.Sprite = frames[1];
        Assert.Equal(shown.Bounds, Tex.InkRect(shown));
        Assert.Equal(50, Tex.InkBottom([null, shown]));
        shown.Enabled = false;
        Assert.Null(Tex.InkRect(shown));
        Assert.Equal(float.NaN, Tex.InkBottom([shown]));
    }

    [Fact]
    public void SnowFindsTheSolidPixelsAndTheFeet()
    {
        Paint("shape", 2,
            "X.XX." + ".....",
            ".XXx." + "..X..",
            "....." + ".....",
            ".XX.." + ".....",
            "....." + ".....");
        Assets.LookIn(folder);
        var frames = Tex.Frames(name + "shape");
        var shape = DrawnShape.Of(frames[0]);
        Assert.Equal((1, 2), (shape.FootL, shape.FootR));
        // Its only pixel lies above the three rows that count as feet.
        var bird = DrawnShape.Of(frames[1]);
        Assert.Equal((2, 2, false), (bird.FootL, bird.FootR, bird.Footed[2]));

        var r = new SceneObject { Position = new(10, 20) }.Add<SpriteRenderer>();
        r.Sprite = frames[0];
        Assert.True(shape.SolidAt(r, new(10.5f, 24.5f)));
        Assert.False(shape.SolidAt(r, new(13.5f, 23.5f)));
        Assert.False(shape.SolidAt(r, new(11.5f, 19.5f)));
        Assert.True(shape.Column(r, 13.5f, out bool footed));
        Assert.False(footed);
        Assert.False(shape.Column(r, 9.5f, out _));
        Assert.Equal(10.5f, DrawnShape.WorldX(r, 0));
        r.FlipX = true;
        Assert.Equal(9.5f, DrawnShape.WorldX(r, 0));
        Assert.True(shape.SolidAt(r, new(9.5f, 24.5f)));
    }

    [Fact]
    public void ASheetPackGivesWhatItHoldsAndADamagedOneNothing()
    {
        Paint("packed", 1, "X.x");
        byte[] png = File.ReadAllBytes(Path.Combine(folder, "Sprites", name + "packed.png"));
        string path = Path.Combine(folder, "sheets.pak");
        using (var to = new BinaryWriter(File.Create(path)))
        {
            to.Write(2);
            foreach (string image in (string[])["first", "second"])
            {
                to.Write(image);
                foreach (int widthHeightAndBytes in (int[])[3, 1, png.Length]) to.Write(widthHeightAndBytes);
            }
            to.Write(new byte[png.Length]);
            to.Write(png);
        }

        var pack = SheetPack.Open(path);
        Assert.Equal([255, 0, 9], pack.Pixels(new Texture(3, 1) { Name = "second" }).Select(p => (int)p.A));
        Assert.Null(pack.Pixels(new Texture(3, 1) { Name = "first" }));
        Assert.Null(pack.Pixels(new Texture(4, 1) { Name = "second" }));
        Assert.Null(pack.Pixels(new Texture(3, 1) { Name = "third" }));

        File.WriteAllBytes(path, File.ReadAllBytes(path)[..^1]);
        Assert.Null(SheetPack.Open(path));
        Assert.Contains(rest, m => m.StartsWith("Листы: пак листов не читается — "));
    }

    [Fact]
    public void AFileIsCopiedOutOfThePackageOncePerBuild()
    {
        string own = Folders.Persistent, source = Path.Combine(folder, "packed");
        Folders.Persistent = Path.Combine(folder, "phone");
        File.WriteAllText(source, "old");
        string copy = StreamFile.CopyOut("file", source, build: "1");
        File.WriteAllText(source, "new");
        Assert.Equal("old", File.ReadAllText(StreamFile.CopyOut("file", source, build: "1")));
        Assert.Equal("new", File.ReadAllText(StreamFile.CopyOut("file", source, build: "2")));
        File.Delete(source);
        Assert.Equal(copy, StreamFile.CopyOut("file", source, build: "2"));
        Assert.Null(StreamFile.CopyOut("file", source, build: "3"));
        Folders.Persistent = own;
    }

    /// <summary>
    /// The painting tool and the game must cut and measure alike: a game without the pictures goes by the table, and would play
    /// in another world.
    /// </summary>
    [Fact]
    public void TheTableOfInkAgreesWithThePictures()
    {
        var table = InkTable.Read(Assets.Load<byte[]>("ink_table"));
        var all = Assets.LoadAll<Sprite>("Sprites");
        Assert.NotEmpty(all);
        Assert.Equal(all.Length, table.Count);
        Assert.All(all, s => Assert.Equal(Tex.Measure(s), table[s.Name]));
    }
}
