namespace Tarnwel;

/// <summary>
/// A robot flattened into one picture that stands on the middle of its lower edge, to be taken apart pixel by pixel.
/// </summary>
public sealed class RobotPicture
{
    /// <summary>Width and height of the picture in pixels.</summary>
    public const int SNAP = 64;

    public readonly Sprite Sprite;

    /// <summary>Takes the picture and hides the robot itself.</summary>
    public RobotPicture(Robot robot)
    {
        var picture = new Texture(SNAP, SNAP) { Name = "robot" };
        var layers = robot.Object.GetAll<SpriteRenderer>();
        foreach (var layer in layers.Where(IsPart).OrderBy(static layer => layer.Order)) Copy(layer, robot.Pos, picture.Pixels);
        foreach (var layer in layers) layer.Enabled = false;
        Sprite = Sprite.Whole(picture, new(0.5f, 0));
        OwnedAssets.Hold(robot.Object, Sprite, picture);
    }

    public Span<Color32> Pixels => Sprite.Texture.Pixels;

    static bool IsPart(SpriteRenderer layer) =>
        layer.Enabled && layer.Sprite.Lives() && layer.Object.Name is "chassis" or "body" or "head";

    static void Copy(SpriteRenderer layer, Vector2 foot, Span<Color32> into)
    {
        var (size, pivot) = (layer.Sprite.Rect.Size, layer.Sprite.PivotPixels);
        if (layer.FlipX) pivot.X = size.X - pivot.X;
        var corner = Maths.Round(layer.Object.Position - foot - pivot);
        for (int y = 0; y < size.Y; y++)
        {
            var from = Tex.Row(layer.Sprite, y);
            for (int x = 0; x < from.Length; x++)
            {
                int column = (int)corner.X + SNAP / 2 + (layer.FlipX ? from.Length - 1 - x : x), row = (int)corner.Y + y;
                if (column is >= 0 and < SNAP && row is >= 0 and < SNAP && PartPicture.Inked(from[x]))
                    into[column + row * SNAP] = from[x];
            }
        }
    }
}
