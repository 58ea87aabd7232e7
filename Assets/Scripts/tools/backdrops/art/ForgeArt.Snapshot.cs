/*
 * Flattens placed pieces into one PNG in the project's Build/edits folder. Snapshot goes through
 * the pieces twice: first to measure the box around them, then to paint them from back to front
 * with Stamp, which mixes half-clear pixels through Blend. Pictures come from First, so only a
 * sheet's first frame appears, with its filter, and sheets not yet in the cache are loaded on the
 * way.
 */
namespace Tarnwel;

public sealed partial class ForgeArt
{
    /// <summary>Maximum pixels of a picture. There are more only if a piece was moved far away by mistake.</summary>
    const long MOST_PIXELS = 100_000_000;

    /// <summary>
    /// Writes pieces into one PNG file, each at the x that xOf returns for it. Returns the file's path; null if that fails.
    /// </summary>
    public string Snapshot(IReadOnlyList<ForgeData.Item> items, string name, Func<ForgeData.Item, float> xOf)
    {
        if (GameConfig.Project == null || items.Count == 0) return null;
        // Both top and bottom start from 0, so the ground line is inside the picture even if all
        // pieces float above it.
        float left = float.MaxValue, right = float.MinValue, top = 0, bottom = Math.Min(0, items.Min(static it => it.y));
        foreach (var it in items)
        {
            if (First(it.sheet) is not { } frame) continue;
            (left, right) = (Math.Min(left, xOf(it) - frame.Rect.W / 2), Math.Max(right, xOf(it) + frame.Rect.W / 2));
            top = Math.Max(top, it.y + frame.Rect.H);
        }
        // If no piece has a picture, left is still above right. The product is a double because an
        // int could overflow; the limit also keeps the array index below within int.
        if (left >= right || ((double)right - left) * (top - bottom) > MOST_PIXELS) return null;
        int width = Maths.CeilInt(right - left), height = Maths.CeilInt(top - bottom);
        var picture = new Color32[width * height];
        // False sorts before true, so props cover the backdrop whatever their order; equal pieces
        // keep their list order.
        foreach (var it in items.OrderBy(static it => it.prop).ThenBy(static it => it.order))
        {
            if (First(it.sheet) is not { } frame) continue;
            // With left at 60, a piece 40 wide at x 100 starts in column 20.
            int atX = Maths.RoundInt(xOf(it) - frame.Rect.W / 2 - left), atY = Maths.RoundInt(it.y - bottom);
            Stamp(picture, width, height, frame, it.flip, atX, atY);
        }
        string path = Path.Combine(GameConfig.Project, "Build", "edits", $"forge_{Safe(name)}.png");
        try
        {
            SafeFile.Write(path, Texture.EncodePng(picture, width, height));
            return path;
        }
        catch (Exception error)
        {
            Log.Error($"Конструктор фонов: не записать {path}: {error.Message}");
            return null;
        }
    }

    static void Stamp(Color32[] picture, int width, int height, Sprite frame, bool flip, int atX, int atY)
    {
        var part = WholePixels(frame.Rect);
        for (int y = 0; y < part.H; y++)
            for (int x = 0; x < part.W; x++)
            {
                var over = frame.Texture[part.X + (flip ? part.W - 1 - x : x), part.Y + y];
                int toX = atX + x, toY = atY + y;
                if (over.A == 0 || toX < 0 || toY < 0 || toX >= width || toY >= height) continue;
                ref var under = ref picture[toX + toY * width];
                // Over a clear pixel the new one is copied whole, or the clear pixel's colour
                // would tint it.
                under = over.A == 255 || under.A == 0 ? over : Blend(under, over);
            }
    }

    public static Color32 Blend(Color32 under, Color32 over)
    {
        // Alpha 128 gives about 0.502, so 200 over 100 becomes 150.
        float a = over.A / 255f;
        return new(Mix(under.R, over.R), Mix(under.G, over.G), Mix(under.B, over.B), Math.Max(under.A, over.A));

        byte Mix(byte below, byte above) => (byte)(a * above + (1 - a) * below);
    }

    /// <summary>Turns a name into one that every file system takes.</summary>
    public static string Safe(string name)
    {
        // "Oak Hill 2" becomes "oak_hill_2"; letters outside ASCII become underscores too.
        static char Plain(char letter) => char.IsAsciiLetterOrDigit(letter) ? char.ToLowerInvariant(letter) : '_';
        return string.IsNullOrEmpty(name) ? "group" : string.Concat(name.Select(Plain));
    }
}
