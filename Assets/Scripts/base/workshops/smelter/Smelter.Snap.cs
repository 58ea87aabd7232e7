namespace Tarnwel;

// Turns a robot into one picture, which can be carried about and melted pixel by pixel.
public sealed partial class Smelter
{
    /// <summary>Width of a robot's picture in pixels, and the most rows that it can have.</summary>
    const int SNAP = 64;

    /// <returns>The robot's picture; null if nothing of it shows.</returns>
    static (Color32[] Px, int H)? Snap(Robot who, SpriteRenderer[] shown)
    {
        var px = new Color32[SNAP * SNAP];
        var parts = shown.Where(layer => layer.Object.Name is "chassis" or "body" or "head");
        foreach (var layer in parts.OrderBy(layer => layer.Order))
            Stamp(px, layer.Sprite, layer.Object.Position - who.Pos, layer.FlipX);
        int rows = RowsOf(px);
        return rows > 0 ? (px[..(rows * SNAP)], rows) : null;
    }

    /// <summary>The picture of a plain miner, for a robot that has no picture of its own.</summary>
    static (Color32[] Px, int H) StandIn()
    {
        var (chassis, body) = (RobotParts.DefaultChassis, RobotParts.BodyFor(Robot.Role.Miner));
        float neck = UnitFit.OldFit(RobotParts.DEFAULT_HEAD, "head", chassis.Sheet, body.Sheet, new(0, body.Mount)).Y;
        var px = new Color32[SNAP * SNAP];
        Stamp(px, FirstFrame(chassis.Sheet), Vector2.Zero, flip: false);
        Stamp(px, FirstFrame(body.Sheet), new(0, chassis.Mount), flip: false);
        Stamp(px, FirstFrame("head_worker_miner"), new(0, chassis.Mount + neck), flip: false);
        int lowest = Math.Max(Array.FindIndex(px, IsSolid), 0) / SNAP, rows = Math.Max(RowsOf(px) - lowest, 1);
        return (px[(lowest * SNAP)..((lowest + rows) * SNAP)], rows);
    }

    /// <summary>Number of rows up to the highest one that isn't empty.</summary>
    static int RowsOf(Color32[] px) => (Array.FindLastIndex(px, IsSolid) + SNAP) / SNAP;

    /// <param name="at">Where the sprite's pivot goes, from the middle of the picture's lower edge.</param>
    static void Stamp(Color32[] px, Sprite sprite, Vector2 at, bool flip)
    {
        if (Tex.Pixels(sprite, out int w, out _) is not { } source) return;
        var pivot = sprite.PivotPixels;
        int left = Maths.RoundInt(at.X + SNAP / 2 - (flip ? w - pivot.X : pivot.X)), bottom = Maths.RoundInt(at.Y - pivot.Y);
        for (int i = 0; i < source.Length; i++)
        {
            int x = left + (flip ? w - 1 - i % w : i % w), y = bottom + i / w;
            if (IsSolid(source[i]) && x is >= 0 and < SNAP && y is >= 0 and < SNAP) px[x + y * SNAP] = source[i];
        }
    }
}
