/*
 * Checks pictures, sprites and page room, mostly by comparing a result with one worked out in a
 * plainer way. Pictures are painted in memory, encoded as PNG and read back either by
 * Texture.Decode, which fills an existing texture, or by PackedPixels.Read and Texture.Loaded,
 * which go through the packed form; both must give back the same colours. Damaged or oversized
 * files must end in false or null, not in an exception. Random values come from fixed seeds, so a
 * failure repeats.
 */
using System.Buffers.Binary;

namespace Tarnwel.Engine.Tests;

/// <summary>Pictures and sprites as the simulation sees them, without a graphics card.</summary>
public class TextureTests
{
    [Fact]
    public async Task APictureSurvivesItsFile()
    {
        var texture = new Texture(3, 2);
        // Red, green and alpha differ from pixel to pixel, so a swapped row or channel shows. The
        // last pixel (i = 5) still has an alpha of 5, so none is fully clear.
        for (int i = 0; i < 6; i++) texture.Pixels[i] = new((byte)(40 * i), (byte)i, 200, (byte)(255 - i * 50));
        // Starts at another size, since Decode has to take the size from the file.
        var read = new Texture(9, 9);
        Assert.True(read.Decode(await Task.Run(texture.ToPng)));
        Assert.Equal((3, 2), (read.Width, read.Height));
        Assert.Equal(texture.Pixels.ToArray(), read.Pixels.ToArray());

        // A refused file must leave the size and pixels of the earlier read in place. The second
        // file is sound, but holds six pixels where five are allowed.
        Assert.False(read.Decode([1, 2, 3]));
        Assert.False(read.Decode(texture.ToPng(), most: 5));
        Assert.Equal((3, 2), (read.Width, read.Height));
        Assert.Equal(texture[2, 1], read[2, 1]);
    }

    /// <summary>Unless the file is checked first, the decoder looks for the missing rest of its head forever.</summary>
    [Fact]
    public void AJpegIsReadUnlessItsHeadWasCutOff()
    {
        const int W = 40, H = 30;
        var file = new MemoryStream();
        var colors = StbImageWriteSharp.ColorComponents.RedGreenBlueAlpha;
        new StbImageWriteSharp.ImageWriter().WriteJpg(new byte[W * H * 4], W, H, colors, file, 90);
        byte[] jpeg = file.ToArray();
        // The limit is inclusive: the picture has exactly 40 × 30 = 1200 pixels.
        Assert.True(new Texture(1, 1).Decode(jpeg, most: W * H));
        Assert.False(new Texture(1, 1).Decode(jpeg[..18]));
        Assert.False(new Texture(1, 1).Decode(jpeg[..18], most: W * H));
    }

    /// <summary>A head may claim more pixels than an array can hold, in a file long enough for them.</summary>
    [Fact]
    public void APictureTooLargeForMemoryCountsAsDamaged()
    {
        // The zeros behind the tiny PNG only make the file long, so its length alone doesn't give
        // the false size away.
        byte[] file = new byte[3_000_000];
        new Texture(1, 1).ToPng().CopyTo(file, 0);
        // The width and the height in a PNG's head.
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), 30_000);
        // 30,000 × 20,000 pixels of four bytes are 2.4 billion bytes, more than the 2,147,483,647
        // an int can count.
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), 20_000);
        Assert.False(new Texture(1, 1).Decode(file));
    }

    /// <summary>Encoders keep a row as it is (0) or as differences of four kinds (1 to 4); at −1 they choose for each row.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(-1)]
    public void APictureSurvivesEveryWayOfPackingItsRows(int filter)
    {
        var random = new Random(filter);
        var pixels = new Color32[37 * 11];
        // The left 20 columns change smoothly and the right 17 are noise, so each row has a part
        // that differences shrink and one that they don't.
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = i % 37 < 20
                ? new((byte)(i * 3), (byte)(i / 37 * 20), 7, (byte)(i % 5 * 60))
                : new((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256));
        // The setting is static, so later encodings would see it too. It goes back to −1 before
        // the first check, where a failure would leave the method.
        StbImageWriteSharp.StbImageWrite.stbi_write_force_png_filter = filter;
        byte[] png = Texture.EncodePng(pixels, 37, 11);
        StbImageWriteSharp.StbImageWrite.stbi_write_force_png_filter = -1;

        var loaded = Texture.Loaded("", PackedPixels.Read(png)!);
        Assert.Equal((37, 11), (loaded.Width, loaded.Height));
        Assert.Equal(pixels, loaded.Read(new(0, 0, 37, 11)));
        // The closing chunk of a PNG takes 12 bytes, so cutting 40 also takes the last 28 of the
        // chunk before it.
        Assert.Null(PackedPixels.Read(png[..^40]));
        Assert.False(new Texture(1, 1).Decode(png[..60]));
    }

    /// <summary>
    /// Sheets are kept packed: one byte a pixel up to 256 colours, and two beyond. Code that reads one or paints on it finds the
    /// pixels of the file.
    /// </summary>
    [Theory]
    [InlineData(40)]
    [InlineData(3000)]
    public void APackedPictureIsReadLikeAnyOther(int colors)
    {
        const int W = 90, H = 70;
        var dice = new Random(colors);
        var picture = new Texture(W, H);
        // One cell in three of a 9 by 7 grid stays empty, which gives clear areas to find. With 40
        // reds and four alphas there are at most 161 colours, counting the empty one, so one byte
        // is enough; 3000 also varies green and goes far beyond 256.
        for (int x = 0; x < W; x++)
            for (int y = 0; y < H; y++)
                if ((x / 9 + y / 7) % 3 > 0)
                    picture[x, y] = new((byte)dice.Next(colors), (byte)(dice.Next(colors) / 256), 9, (byte)(x % 4 * 85));
        var loaded = Texture.Loaded("", PackedPixels.Read(picture.ToPng())!);
        for (int i = 0; i < 200; i++)
        {
            int x = dice.Next(W), y = dice.Next(H);
            // The size is between 1 and what is left up to the edge, so a part is never empty and
            // never leaves the picture.
            RectInt part = new(x, y, dice.Next(W - x) + 1, dice.Next(H - y) + 1);
            Assert.Equal(picture.Read(part), loaded.Read(part));
            Assert.Equal(picture.IsSolid(part), loaded.IsSolid(part));
            Assert.Equal(Ink(picture.Read(part)!, part.W), loaded.InkIn(part));
            Assert.Equal(picture[x, y], loaded[x, y]);
        }
        // Painting one pixel of the packed picture must change that pixel and keep the others.
        picture[5, 6] = loaded[5, 6] = new(1, 2, 3);
        Assert.Equal(picture.Pixels.ToArray(), loaded.Pixels.ToArray());
    }

    /// <summary>Finds the box around all painted pixels, one by one.</summary>
    static RectInt? Ink(Color32[] pixels, int width)
    {
        // A pixel counts as painted if any channel is set, even where its alpha is 0. The indices
        // rise, so the first and last give the lowest and highest row.
        int[] found = [.. Enumerable.Range(0, pixels.Length).Where(i => pixels[i] != default)];
        if (found.Length == 0) return default(RectInt);
        // With a width of 4 and painted pixels 5 and 10, left and bottom are 1, and the box is 2
        // wide and 2 high.
        int left = found.Min(i => i % width), bottom = found[0] / width;
        return new(left, bottom, found.Max(i => i % width) - left + 1, found[^1] / width - bottom + 1);
    }

    /// <summary>The pack spares a start from unpacking the picture files, yet an artist may redraw one at any time.</summary>
    [Fact]
    public void APackGivesAPictureAsLongAsItsFileIsTheSame()
    {
        string folder = Directory.CreateTempSubdirectory("pack").FullName;
        string file = Path.Combine(folder, "leaf.png"), pack = Path.Combine(folder, "pixels.pack");
        var few = Texture.Painted("few", 9, 5, (x, y) => new((byte)x, (byte)y, 0, (byte)(x > 3 ? 255 : 0)));
        var many = Texture.Painted("many", 40, 30, (x, y) => new((byte)x, (byte)y, 1));
        File.WriteAllBytes(file, many.ToPng());
        // The third entry is no picture. It must neither stop the pack from being written nor be
        // found in it later.
        PixelPack.Write(pack, [("few", few.ToPng()), ("many", many.ToPng()), ("none", [1, 2, 3])]);

        var open = PixelPack.Open(pack)!;
        Assert.Equal(many.Pixels.ToArray(), Texture.Loaded("", open.Find("many", file)!).Pixels.ToArray());
        // The file holds the bytes of "many", so the entry "few" doesn't match it although it is
        // sound.
        Assert.Null(open.Find("few", file));
        Assert.Null(open.Find("none", file));
        many[0, 0] = new(9, 9, 9);
        File.WriteAllBytes(file, many.ToPng());
        Assert.Null(open.Find("many", file));

        File.WriteAllBytes(file, many.ToPng());
        string cut = Path.Combine(folder, "cut.pack");
        PixelPack.Write(cut, [("few", few.ToPng()), ("many", many.ToPng())]);
        // The stream must be closed before the pack is opened again. The cut reaches only the last
        // entry: "many" is lost, while "few" is still found.
        using (var end = File.OpenWrite(cut)) end.SetLength(end.Length - 10);
        Assert.Null(PixelPack.Open(cut)!.Find("many", file));
        File.WriteAllBytes(file, few.ToPng());
        Assert.NotNull(PixelPack.Open(cut)!.Find("few", file));
        File.WriteAllBytes(Path.Combine(folder, "odd.pack"), new byte[20]);
        Assert.Null(PixelPack.Open(Path.Combine(folder, "odd.pack")));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void PixelsCanBeReadAfterTheirCopyWasGivenUp()
    {
        var texture = new Texture(2, 2) { [1, 0] = new(9, 8, 7) };
        texture.Apply(dropCopy: true);
        Assert.False(texture.Readable);
        Assert.Equal([new(9, 8, 7)], texture.Read(new(1, 0, 1, 1)));
        // This part ends at column 3 of a picture 2 wide, and a part that sticks out gives null,
        // not a smaller piece.
        Assert.Null(texture.Read(new(1, 0, 2, 1)));
        Assert.Null(new Texture(2, 2, PixelKind.Byte).Read(new(0, 0, 2, 2)));
    }

    [Fact]
    public void ASpriteRefusesWrongShapes()
    {
        var sprite = new Sprite(new Texture(6, 4), new(1, 0, 4, 4), new(0.5f, 0), 2);
        Vector2[] corners = [new(0, 0), new(4, 0), new(4, 4)];
        sprite.SetShape(corners, [0, 1, 2]);
        Assert.Throws<ArgumentException>(() => sprite.SetShape(corners, [0, 1, 3]));
        Assert.Throws<ArgumentException>(() => sprite.SetShape(corners, [0, 1]));
        // A corner at 5 lies outside the sprite's width of 4, even though the texture is 6 wide.
        // The two calls before it fail on an index past the three corners and on a count that
        // makes no whole triangle.
        Assert.Throws<ArgumentException>(() => sprite.SetShape([new(0, 0), new(5, 0), new(4, 4)], [0, 1, 2]));
    }

    [Fact]
    public void RoomOnAPageIsNeverGivenTwiceAndComesBack()
    {
        const int SIZE = 64;
        var dice = new Random(5);
        var shelves = new Shelves(SIZE);
        var taken = new List<RectInt>();
        for (int i = 0; i < 4000; i++)
        {
            int w = dice.Next(1, 20), h = dice.Next(1, 20);
            // When the dice say so, or when no room is left, a random piece is given back instead,
            // so the page keeps filling and emptying in mixed order.
            if (dice.Next(2) == 0 && shelves.TryTake(w, h, out int x, out int y))
            {
                var r = new RectInt(x, y, w, h);
                Assert.True(x >= 0 && y >= 0 && r.Right <= SIZE && r.Top <= SIZE);
                Assert.DoesNotContain(taken, t => ((Rect)t).Overlaps(r));
                taken.Add(r);
            }
            else if (taken.Count > 0)
            {
                int k = dice.Next(taken.Count);
                shelves.GiveBack(taken[k].X, taken[k].Y, taken[k].W);
                taken.RemoveAt(k);
            }
        }
        // Only if the freed pieces join up again does one piece of the full 64 by 64 fit.
        foreach (var t in taken) shelves.GiveBack(t.X, t.Y, t.W);
        Assert.True(shelves.TryTake(SIZE, SIZE, out _, out _), "the empty page is whole again");
    }
}
