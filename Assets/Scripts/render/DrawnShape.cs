using System.Runtime.CompilerServices;

namespace Tarnwel;

/// <summary>Which pixels of a sprite are solid, so that snow and pollen settle on the outline as drawn.</summary>
public sealed class DrawnShape
{
    /// <summary>Minimum opacity of a solid pixel, of 255.</summary>
    const int ALPHA = 128;

    /// <summary>Rows at the bottom that count as feet.</summary>
    const int FOOT = 3;

    /// <summary>Shapes by sprite. An entry vanishes with its sprite: a giant's sheets are loaded again for each world.</summary>
    [Lasting(Because.CACHE)] static readonly ConditionalWeakTable<Sprite, DrawnShape> cache = [];

    public readonly int W, H;

    /// <summary>For each pixel, row by row from the bottom, whether it is solid.</summary>
    public readonly bool[] Solid;

    /// <summary>For each column, whether it has any solid pixels, and whether it has some among the feet.</summary>
    public readonly bool[] Any, Footed;

    /// <summary>The outermost columns with feet, or with any solid pixels if there are no feet.</summary>
    public readonly int FootL, FootR;

    DrawnShape(byte[] alpha, int w, int h)
    {
        (W, H) = (w, h);
        (Solid, Any, Footed) = (new bool[W * H], new bool[W], new bool[W]);
        for (int y = 0; y < H; y++)
            for (int x = 0; x < W; x++)
            {
                if (alpha[x + y * W] < ALPHA) continue;
                Solid[x + y * W] = Any[x] = true;
                Footed[x] |= y < FOOT;
            }
        bool[] outermost = Array.IndexOf(Footed, true) < 0 ? Any : Footed;
        (FootL, FootR) = (Array.IndexOf(outermost, true), Array.LastIndexOf(outermost, true));
    }

    /// <summary>The shape of a sprite's solid pixels; null if it has none.</summary>
    public static DrawnShape Of(Sprite sprite) => sprite.Lives() ? cache.GetValue(sprite, Read) : null;

    static DrawnShape Read(Sprite sprite)
    {
        if (Tex.ReadAlpha(sprite, out int w, out int h) is not { } alpha) return null;
        var shape = new DrawnShape(alpha, w, h);
        return shape.FootL < 0 ? null : shape;
    }

    /// <summary>The pixel of the shown sprite under a point of the world; may lie outside it.</summary>
    public static (int X, int Y) Pixel(SpriteRenderer shown, Vector2 point)
    {
        var local = shown.Object.ToLocal(point) * new Vector2(shown.FlipX ? -1 : 1, shown.FlipY ? -1 : 1);
        var at = local * shown.Sprite.PixelsPerUnit + shown.Sprite.PivotPixels;
        return (Maths.FloorInt(at.X), Maths.FloorInt(at.Y));
    }

    public bool SolidAt(SpriteRenderer shown, Vector2 point)
    {
        var (x, y) = Pixel(shown, point);
        return x >= 0 && x < W && y >= 0 && y < H && Solid[x + y * W];
    }

    /// <summary>Whether anything is drawn above or below this place.</summary>
    /// <param name="footed">Whether some of that lies in the rows that count as feet.</param>
    public bool Column(SpriteRenderer shown, float x, out bool footed)
    {
        int column = Pixel(shown, new(x, shown.Object.Position.Y)).X;
        bool within = column >= 0 && column < W;
        footed = within && Footed[column];
        return within && Any[column];
    }

    /// <summary>The x of a column's middle in the world.</summary>
    public static float WorldX(SpriteRenderer shown, int column)
    {
        float x = (column + 0.5f - shown.Sprite.PivotPixels.X) / shown.Sprite.PixelsPerUnit;
        return shown.Object.ToWorld(new(shown.FlipX ? -x : x, 0)).X;
    }
}
