using static Tarnwel.Art.Mass;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>
/// A feeler in a knot of flesh. Of all that grows by the caves, only this has sheets for its blow; the game draws the others'
/// strikes.
/// </summary>
static class Tendril
{
    const int Links = 10;

    /// <summary>
    /// How the tendril is bent, in radians to the right. Root: at its root. Curl: added evenly along it. Hook: added mostly near
    /// the tip. Link: pixels from one joint to the next.
    /// </summary>
    readonly record struct Bend(float Root, float Curl, float Hook, float Link = 11.6f);

    /// <summary>
    /// The blow: the tendril rears, holds, comes down and cracks in the seventh frame, where the game lands the hit. It begins
    /// with the first frame of the resting tendril and ends with the last, so that the game can go over without a jump.
    /// </summary>
    static readonly Bend[] Blow =
    [
        Resting(0),
        new(-.4f,   .3f,    1.5f),
        new(-.45f,  -.3f,   1.9f,   11),
        new(-.3f,   -1.3f,  3,      10.4f),
        new(.15f,   -1,     -.6f,   11.6f),
        new(.35f,   1.1f,   -1.3f,  11),
        new(.1f,    3.3f,   1.1f,   12),
        new(.15f,   3.3f,   1.9f,   11.6f),
        new(.05f,   3,      2.3f),
        new(-.05f,  2.5f,   2),
        new(-.15f,  2,      1.2f),
        new(-.3f,   1.4f,   .5f),
        new(-.45f,  .8f,    .2f),
        new(-.45f,  .5f,    .7f),
        new(-.4f,   .6f,    1.1f),
        Resting(7),
    ];

    public static readonly Sheet[] All =
    [
        Still("tendril", 74, 136, Knot),
        Live("tendril", left: -40, low: 0, wide: 84, high: 140, (c, f) => Feeler(c, Resting(f))),
        new("prop_tendril_strike", 180, 144, Blow.Length, foot: (84, 2), (c, f) =>
        {
            Knot(c);
            Feeler(c, Blow[f]);
        }),
    ];

    static Bend Resting(int frame) =>
        new(-.34f + Stir.Sway(frame) * .05f, .6f + Stir.Sway(frame, phase: -.15f) * .14f,
            1.3f + Stir.Sway(frame, phase: -.3f) * .5f);

    static void Knot(Canvas c)
    {
        Skin hide = CreatureRamps.Plum, flesh = CreatureRamps.Wine;
        c.Grow(Limb((X: -12, Y: 4, Radius: 5), (-24, 18, 4), (-22, 34, 2.6f), (-30, 44, 1)), flesh.Rings(step: 4).Far());
        c.Grow(Limb((12, 4, 5), (25, 20, 4), (22, 38, 2.6f), (30, 50, 1)), flesh.Rings(step: 4).Far());
        c.Grow(Egg(0, 2, 24, 16).Melt(Egg(-22, 0, 13, 8)).Melt(Egg(23, 0, 12, 9)).Above(0), hide.Veins(step: 8, CreatureRamps.Wine));
        foreach (var (x, y, r) in ((int, int, float)[])[(-21, 6, 3.6f), (19, 8, 4.2f), (27, 4, 2.6f)])
            c.Grow(Egg(x, y, r), ((Skin)CreatureRamps.Gum).Wet());
    }

    static void Feeler(Canvas c, Bend bend)
    {
        var knots = new (float X, float Y, float Radius)[Links + 1];
        var (at, way) = (new Vector2(0, 10), Vector2.UnitY);
        for (int i = 0; i <= Links; i++)
        {
            float t = i / (float)Links, angle = bend.Root + bend.Curl * t + bend.Hook * t * t * t;
            knots[i] = (at.X, at.Y, float.Lerp(9, 2.4f, t));
            way = new(MathF.Sin(angle), MathF.Cos(angle));
            if (i is > 1 and < Links) Barb(c, at, way, knots[i].Radius);
            if (i < Links) at += way * bend.Link;
        }
        c.Grow(Limb(knots), ((Skin)CreatureRamps.Wine).Plates(step: 7).Belly(((Skin)CreatureRamps.Gum).Rings(step: 4)).Wet());
        var sting = at + way * 8 + new Vector2(way.Y, -way.X) * 3;
        c.Grow(Limb((at.X, at.Y, 3.4f), (at.X + way.X * 5, at.Y + way.Y * 5, 2.2f), (sting.X, sting.Y, .6f)), CreatureRamps.Pale);
        c.Light(at, radius: 1.8f, Ramp.Maw, lightScale: .7f);
    }

    static void Barb(Canvas c, Vector2 at, Vector2 way, float girth)
    {
        var tip = at + new Vector2(way.Y, -way.X) * (girth + 5) - way * 3;
        c.Grow(Limb((at.X, at.Y, 3), (tip.X, tip.Y, .6f)), CreatureRamps.Pale);
    }
}
