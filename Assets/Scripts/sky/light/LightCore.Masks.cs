using System.Runtime.InteropServices;

namespace Tarnwel;

// A lamp's mask is its own sheet's picture, cut down to runs of the lamp's pixels. It costs no texture.
public static partial class LightCore
{
    /// <summary>Degrees by which a lamp's pixels may differ from its hue.</summary>
    const float HUE_NEAR = 28;

    [Lasting(Because.ASSET)] static readonly Dictionary<(string Sheet, int Lamp), Sprite[]> maskCache = [];

    /// <summary>Pixels around the lamp whose mask is being made, and corners of that mask.</summary>
    [Lasting(Because.SCRATCH)] static Color32[] lampPixels = [];
    [Lasting(Because.SCRATCH)] static readonly List<Vector2> corners = [];

    /// <summary>Triangles of as many rectangles as a mask has ever had; any mask uses the first of them.</summary>
    [Lasting(Because.SCRATCH)] static ushort[] triangles = [];

    /// <summary>Number of masks made so far, for the log.</summary>
    [Lasting(Because.ASSET)] static int masksBuilt;

    /// <summary>True once a sheet couldn't be read back from the graphics card. No more masks are made then.</summary>
    [Lasting(Because.ASSET)] static bool readFailed;

    /// <summary>Whether masks can be made from the sheets. Without a window nobody would see them.</summary>
    static bool CanRead => !App.Batch && !readFailed;

    /// <summary>The lamp's lit pixels as a picture for each frame; null where it has none.</summary>
    /// <param name="index">Number of the lamp among those of its sheet.</param>
    static Sprite[] Masks(string sheet, int index, Sprite[] frames, Lamp lamp)
    {
        // Sheets of giants are unloaded with their world, and loaded anew for the next one.
        if (maskCache.TryGetValue((sheet, index), out var masks) && Array.TrueForAll(masks, static m => m == null || m.Texture.Lives()))
            return masks;
        masks = maskCache[(sheet, index)] = new Sprite[frames.Length];
        try
        {
            for (int i = lamp.From; CanRead && i < frames.Length && i <= lamp.To; i++)
                masks[i] = Mask(frames[i], lamp, $"{sheet}_lamp{index}_{i}");
        }
        catch (InvalidOperationException e)
        {
            Log.Warn($"свет: лист {sheet} не снять с видеокарты — {e.Message}");
            readFailed = true;
        }
        return masks;
    }

    internal static Sprite Mask(Sprite frame, Lamp lamp, string name)
    {
        var box = BoxIn(frame, lamp);
        var part = box with { X = (int)frame.Rect.X + box.X, Y = (int)frame.Rect.Y + box.Y };
        if (lamp.Pick == Pick.None || box.W * box.H == 0 || !ReadLamp(frame.Texture, part)) return null;
        FindQuads(lampPixels.AsSpan(0, box.W * box.H), box.W, lamp);
        if (corners.Count == 0) return null;

        var pivot = (frame.PivotPixels - new Vector2(box.X, box.Y)) / new Vector2(box.W, box.H);
        var mask = new Sprite(frame.Texture, part, pivot, frame.PixelsPerUnit) { Name = name };
        int count = corners.Count / 4 * QUAD.Length;
        if (triangles.Length < count)
            triangles = [.. Enumerable.Range(0, count).Select(i => (ushort)(i / QUAD.Length * 4 + QUAD[i % QUAD.Length]))];
        mask.SetShape(CollectionsMarshal.AsSpan(corners), triangles.AsSpan(0, count));
        masksBuilt++;
        return mask;
    }

    static readonly int[] QUAD = [0, 1, 2, 0, 2, 3];

    /// <summary>Reads a part of a sheet into lampPixels; returns false if it can't be read.</summary>
    static bool ReadLamp(Texture sheet, RectInt part)
    {
        if (lampPixels.Length < part.W * part.H) lampPixels = new Color32[part.W * part.H];
        if (sheet.TryRead(part, lampPixels)) return true;
        if (sheet.Read(part) is not { } pixels) return false;
        pixels.CopyTo(lampPixels, 0);
        return true;
    }

    /// <summary>Finds four corners for each run of the lamp's pixels, as many as a sprite can have.</summary>
    static void FindQuads(ReadOnlySpan<Color32> pixels, int width, Lamp lamp)
    {
        corners.Clear();
        float hue = Maths.ToHsv(lamp.Col).H;
        for (int y = 0; y < pixels.Length / width; y++)
            for (int x = 0; x < width && corners.Count + 4 <= ushort.MaxValue; x++)
            {
                int from = x;
                while (x < width && Keeps(pixels[y * width + x], lamp.Pick, hue)) x++;
                if (x > from) corners.AddRange(new(from, y), new(x, y), new(x, y + 1), new(from, y + 1));
            }
    }

    /// <summary>
    /// Whether a pixel belongs to a lamp. One of the lamp's hue does if it is strong and bright enough, or nearly white.
    /// </summary>
    /// <param name="hue">The lamp's hue, from 0 to 1 around the colour wheel.</param>
    public static bool Keeps(Color32 pixel, Pick pick, float hue)
    {
        if (pixel.A < 128) return false;
        if (pick == Pick.All) return true;
        var (h, s, v) = Maths.ToHsv(pixel);
        float off = Math.Abs(h - hue);
        return Math.Min(off, 1 - off) * 360 <= HUE_NEAR && (s >= 0.3f && v >= 0.4f || v >= 0.93f && s >= 0.05f);
    }

    /// <summary>The lamp's rectangle within a frame, counted from the frame's lower left corner.</summary>
    static RectInt BoxIn(Sprite frame, Lamp lamp)
    {
        var box = Clip(lamp.Px, (int)frame.Rect.W, (int)frame.Rect.H);
        return box with { Y = (int)frame.Rect.H - box.Y - box.H };
    }

    public static RectInt Clip(RectInt r, int w, int h)
    {
        int x = Math.Clamp(r.X, 0, w), y = Math.Clamp(r.Y, 0, h);
        return new(x, y, Math.Clamp(r.Right, x, w) - x, Math.Clamp(r.Top, y, h) - y);
    }
}
