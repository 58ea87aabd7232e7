namespace Tarnwel;

// A bullet hits what can be seen of a creature, not a box around it.
public partial class Bullet
{
    /// <summary>Opacity below which a picture lets bullets through.</summary>
    const float SOLID = 0.1f;

    /// <summary>
    /// Degrees by which a picture may be turned so that its visible pixels are measured; beyond that its whole box counts.
    /// </summary>
    const float UPRIGHT = 0.5f;

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> looks = [];

    /// <summary>
    /// Returns the share of the way from a to b at which a bullet enters the creature's body; −1 if it doesn't. Only pictures in
    /// World.LitMaterial count. A creature without any is a square, twice as high as the point at which guns aim.
    /// </summary>
    static float Enter(Enemy e, Vector2 a, Vector2 b)
    {
        e.Object.GetAll(looks);
        float first = -1;
        bool seen = false;
        foreach (var look in looks)
        {
            if (!look.Enabled || !look.Sprite.Lives() || look.Color.A < SOLID || look.Material != World.LitMaterial) continue;
            seen = true;
            if (Cross(Body(look), a, b) is >= 0 and var share && (first < 0 || share < first)) first = share;
        }
        looks.Clear();
        return seen ? first : Cross(new(e.X - e.AimHeight, e.Pos.Y, 2 * e.AimHeight, 2 * e.AimHeight), a, b);
    }

    static Rect Body(SpriteRenderer look) =>
        Math.Abs(Maths.DeltaAngle(look.Object.Angle, 0)) > UPRIGHT ? look.Bounds : Tex.InkRect(look) ?? look.Bounds;

    /// <summary>Returns the share of the way from a to b at which it enters a box; −1 if it doesn't.</summary>
    static float Cross(Rect box, Vector2 a, Vector2 b)
    {
        float from = 0, to = 1;
        var way = b - a;
        bool inside = Clip(-way.X, a.X - box.X, ref from, ref to) && Clip(way.X, box.Right - a.X, ref from, ref to) &&
            Clip(-way.Y, a.Y - box.Y, ref from, ref to) && Clip(way.Y, box.Top - a.Y, ref from, ref to);
        return inside ? from : -1;
    }

    /// <summary>Cuts the shares from–to by one side of the box; returns false if nothing is left.</summary>
    /// <param name="p">Pixels by which the whole way leads out through that side; below 0 it leads in.</param>
    /// <param name="q">Pixels by which the way begins inside that side; below 0 it begins outside.</param>
    static bool Clip(float p, float q, ref float from, ref float to)
    {
        if (Math.Abs(p) < 0.000001f) return q >= 0;
        float t = q / p;
        if (p < 0) from = Math.Max(from, t);
        else to = Math.Min(to, t);
        return from <= to;
    }
}
