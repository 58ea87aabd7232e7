namespace Tarnwel;

/// <summary>
/// A robot flattened into one picture that stands on the middle of its lower edge, to be taken apart pixel by pixel.
/// </summary>
public sealed class RobotPicture
{
    public const int SNAP = 64;

    public readonly Sprite Sprite;

    /// <summary>The robot itself isn't seen any more afterwards.</summary>
    public RobotPicture(Robot robot)
    {
        var pixels = new Color32[SNAP * SNAP];
        var layers = robot.Object.GetAll<SpriteRenderer>();
        foreach (var layer in layers.Where(IsPart).OrderBy(static layer => layer.Order)) Copy(layer, robot.Pos, pixels);
        foreach (var layer in layers) layer.Enabled = false;
        Sprite = Sprite.Painted("robot", SNAP, SNAP, new(0.5f, 0), pixels);
        OwnedAssets.Hold(robot.Object, Sprite, Sprite.Texture);
    }

    public Span<Color32> Pixels => Sprite.Texture.Pixels;

    static bool IsPart(SpriteRenderer layer) =>
        layer.Enabled && layer.Sprite.Lives() && layer.Object.Name is "chassis" or "body" or "head";

    static void Copy(SpriteRenderer layer, Vector2 foot, Color32[] into)
    {
        if (Tex.Pixels(layer.Sprite, out int w, out int h) is not { } from) return;
        var pivot = layer.Sprite.PivotPixels;
        if (layer.FlipX) pivot.X = w - pivot.X;
        var corner = Maths.Round(layer.Object.Position - foot - pivot);
        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
            {
                int column = (int)corner.X + SNAP / 2 + (layer.FlipX ? w - 1 - x : x), row = (int)corner.Y + y;
                if (column is >= 0 and < SNAP && row is >= 0 and < SNAP && PartPicture.Inked(from[x + y * w]))
                    into[column + row * SNAP] = from[x + y * w];
            }
    }
}
