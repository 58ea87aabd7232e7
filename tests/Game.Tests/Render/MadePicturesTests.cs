/*
 * Compares the painted files with the sprites and textures that the game loads. The ink table must
 * agree with bounds that Measure takes afresh from each frame's pixels, and the packed sheets must
 * decode to the same pixels as the loaded ones.
 */
namespace Game.Tests;

/// <summary>What tools/art wrote fits together, as the game reads it. "./test" paints before it runs.</summary>
public class MadePicturesTests
{
    [Fact]
    public void TheInkTableHoldsTheOpaqueBoundsOfEveryFrame()
    {
        Assert.True(Assets.Load<byte[]>("ink_table") is { }, "No pictures are painted yet: run ./test, or dotnet run --project tools/art.");
        using var table = new BinaryReader(new MemoryStream(Assets.Load<byte[]>("ink_table")));
        var inks = new Dictionary<string, (int, int, int, int)>();
        // The reads run from left to right: name, first and last row, first and last column. Add
        // throws if a name comes twice.
        for (int count = table.ReadInt32(); count > 0; count--)
            inks.Add(table.ReadString(), (table.ReadInt16(), table.ReadInt16(), table.ReadInt16(), table.ReadInt16()));

        var frames = Assets.LoadAll<Sprite>("Sprites");
        Assert.Equal(frames.Select(f => f.Name).Order(StringComparer.Ordinal), inks.Keys.Order(StringComparer.Ordinal));
        Assert.All(frames, frame => Assert.Equal(Measure(frame), inks[frame.Name]));
    }

    static (int, int, int, int) Measure(Sprite frame)
    {
        var (x, y, width, height) = ((int)frame.Rect.X, (int)frame.Rect.Y, (int)frame.Rect.W, (int)frame.Rect.H);
        // Pixels come row by row, so in a frame 6 wide index 14 is row 2, column 2. Alpha 9 is ink
        // and 8 is not; a frame without ink gives −1 four times.
        var ink = frame.Texture.Read(new RectInt(x, y, width, height)).Index().Where(t => t.Item.A > 8).Select(t => (Row: t.Index / width, Column: t.Index % width)).ToArray();
        return ink.Length == 0 ? (-1, -1, -1, -1) : (ink.Min(i => i.Row), ink.Max(i => i.Row), ink.Min(i => i.Column), ink.Max(i => i.Column));
    }

    [Fact]
    public void ThePackedFileHoldsEveryPicture()
    {
        using var pak = new BinaryReader(File.OpenRead(Path.Combine(Folders.Streaming, "sheets.pak")));
        // ToArray reads all headers at once, which leaves the stream at the first image; the loop
        // below then takes the images in the same order.
        var images = Enumerable.Range(0, pak.ReadInt32()).Select(_ => (Name: pak.ReadString(), Width: pak.ReadInt32(), Height: pak.ReadInt32(), Length: pak.ReadInt32())).ToArray();
        Assert.Equal(Assets.LoadAll<Texture>("Sprites").Select(t => t.Name), images.Select(i => i.Name));
        foreach (var (name, width, height, length) in images)
        {
            var packed = new Texture(2, 2);
            Assert.True(packed.Decode(pak.ReadBytes(length)), name);
            Assert.Equal((width, height), (packed.Width, packed.Height));
            Assert.True(packed.Pixels.SequenceEqual(Assets.Load<Texture>("Sprites/" + name).Pixels), name);
            packed.DiscardNow();
        }
    }
}
