/*
 * Writes pictures and tables into a temporary folder, points Assets at it with Look, and checks
 * what the loads return and what gets logged. The test runner makes a new instance for each test,
 * so each has its own folder and its own list of messages. Assets and Log are shared by the whole
 * process, which is why a test calls Look before its first load and Dispose takes the log handler
 * off again.
 */
namespace Tarnwel.Engine.Tests;

/// <summary>Named things from small folders made for each test, without a graphics card.</summary>
public sealed class AssetsTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("assets").FullName;
    readonly List<string> logged = [];

    public AssetsTests() => Log.Written += Note;

    public void Dispose()
    {
        // The event outlives this instance and would otherwise go on adding messages to its list.
        Log.Written -= Note;
        Directory.Delete(folder, true);
    }

    void Note(string message, string stack, LogLevel level) => logged.Add(message);

    void WriteFile(string name, byte[] bytes)
    {
        string path = Path.Combine(folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllBytes(path, bytes);
    }

    void WriteText(string name, string text) => WriteFile(name, System.Text.Encoding.UTF8.GetBytes(text));

    /// <summary>Each texel tells its own place: red the column, green the row from below. Blue is the mark.</summary>
    void WritePicture(string name, int width, int height, byte mark = 0)
    {
        var texture = new Texture(width, height);
        for (int i = 0; i < width * height; i++) texture.Pixels[i] = new((byte)(i % width), (byte)(i / width), mark);
        WriteFile(name, texture.ToPng());
    }

    /// <summary>
    /// The order decides who wins: a picture in "own" hides the one of the same name in "made".
    /// Either folder may be absent, as some tests fill only one.
    /// </summary>
    void Look() => Assets.LookIn(Path.Combine(folder, "own"), Path.Combine(folder, "made"));

    [Fact]
    public void ASheetComesInFramesFromItsTopRow()
    {
        // The table promises five frames, but the picture has room for two in each of its two rows.
        WritePicture("made/Sprites/hero.png", 20, 16);
        WriteText("made/Sprites/sheets.txt", "# name frames width height pivotX pivotY\nhero 5 8 8 -2 3\nodd seven\n");
        Look();

        var frames = Assets.LoadAll<Sprite>("Sprites/hero");
        Assert.Equal(["hero_0", "hero_1", "hero_2", "hero_3"], frames.Select(f => f.Name));
        // Rows count from below, so the top row of the 16 pixel high picture starts at y = 8. Of
        // the 20 columns, the last 4 are too few for a third frame.
        Assert.Equal([new(0, 8, 8, 8), new(8, 8, 8, 8), new(0, 0, 8, 8), new(8, 0, 8, 8)], frames.Select(f => f.Rect));
        // The bounds start at minus the pivot: (-2, 3) gives (2, -3).
        Assert.Equal(new Rect(2, -3, 8, 8), frames[0].Bounds);
        // Asking by folder or by file gives the same objects, not equal copies.
        Assert.Same(frames[2], Assets.LoadAll<Sprite>("Sprites")[2]);
        Assert.Same(frames[0], Assets.Load<Sprite>("Sprites/hero"));
        Assert.Equal(new Color32(8, 15, 0), frames[1].Texture.Read(new(8, 15, 1, 1))[0]);
        // Only the malformed table line is logged; the missing fifth frame is not.
        Assert.Contains("odd seven", Assert.Single(logged));
    }

    [Fact]
    public void AnOwnPictureWinsOverTheMadeOne()
    {
        WritePicture("made/Sprites/crate.png", 4, 4, mark: 1);
        WritePicture("made/Sprites/tree.png", 6, 4, mark: 1);
        WritePicture("made/Sprites/tree._Snow.png", 6, 4, mark: 3);
        WritePicture("own/Sprites/crate.png", 4, 4, mark: 2);
        Look();

        // The crate comes once although both folders have it, and tree._Snow is no sprite of its
        // own but an extra texture of the tree.
        Assert.Equal(["crate_0", "tree_0"], Assets.LoadAll<Sprite>("Sprites").Select(s => s.Name));
        Assert.Equal(2, Assets.Load<Texture>("Sprites/crate")[0, 0].B);
        var tree = Assets.Load<Sprite>("Sprites/tree");
        // Without a line in a table the pivot is the middle of the lower edge: 6 wide starts at
        // -3.
        Assert.Equal(new Rect(-3, 0, 6, 4), tree.Bounds);
        // A sprite cut from another one keeps its extra textures.
        Assert.Equal(3, new Sprite(tree, new(0, 0, 6, 1), Vector2.Zero).ExtraTexture("_Snow")[0, 0].B);
    }

    [Fact]
    public void WhatIsMissingIsNullAndWhatIsDamagedIsAlsoLogged()
    {
        WritePicture("own/Sprites/torn.png", 30, 30);
        WriteFile("own/Sprites/torn.png", File.ReadAllBytes(Path.Combine(folder, "own/Sprites/torn.png"))[..60]);
        WriteText("own/Sprites/text.png", "no picture at all");
        WritePicture("own/Sprites/whole.png", 2, 2);
        Look();

        Assert.Null(Assets.Load<Sprite>("Sprites/none"));
        Assert.Empty(Assets.LoadAll<Sprite>("Sprites/none"));
        Assert.Null(Assets.Load<byte[]>("Sprites/whole"));
        Assert.Null(Wait(Assets.LoadLater<Texture>("Sprites/none")));
        // Damaged files are logged when a load reaches them, and so far only other names were
        // asked for.
        Assert.Empty(logged);

        // Damaged pictures are left out, and the sound one beside them still loads.
        Assert.Equal("whole_0", Assert.Single(Assets.LoadAll<Sprite>("Sprites")).Name);
        Assert.Null(Wait(Assets.LoadLater<Sprite>("Sprites/torn")));
        Assert.All(logged, e => Assert.Matches("torn|text", e));
        Assert.Contains(logged, e => e.Contains("torn"));
        Assert.Contains(logged, e => e.Contains("text"));
    }

    [Fact]
    public void ALaterLoadGivesTheSameThingAsADirectOne()
    {
        WritePicture("own/Sprites/crate.png", 4, 4);
        WriteText("own/words.txt", "слова");
        Look();

        var later = Assets.LoadLater<Sprite>("Sprites/crate");
        // The direct load doesn't wait for the later one, yet both must end with one and the same
        // sprite.
        var direct = Assets.Load<Sprite>("Sprites/crate");
        Assert.Same(direct, Wait(later));
        Assert.Equal("слова", Wait(Assets.LoadLater<string>("words")));

        // Unloading the texture must also drop the sprite made from it, or the next load would
        // return one whose texture is gone.
        Assets.Unload(direct.Texture);
        Assert.NotSame(direct, Assets.Load<Sprite>("Sprites/crate"));
        Assert.True(Assets.Load<Sprite>("Sprites/crate").Texture.Lives());
    }

    static T Wait<T>(Loading<T> loading) where T : class
    {
        // A load that never ends fails the test after a minute instead of hanging the run.
        Assert.True(SpinWait.SpinUntil(() => loading.Done, 60_000));
        return loading.Result;
    }
}
