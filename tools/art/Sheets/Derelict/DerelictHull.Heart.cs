using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The middle of the hull, which has burst open.
static partial class DerelictHull
{
    /// <summary>The ring in which the crew lived stands behind the heart like a broken halo.</summary>
    static Piece Wheel()
    {
        var p = Blank(-220, 220, seed: 1);
        // Number of the hull plate at a point, round the ring and outwards, and whether that is left: the ring has a ragged gap.
        (int, int) Cell(Vector2 q) => ((int)MathF.Floor(Bearing(q - Hub) / .13f), (int)((q - Hub).Length() - 128) / 11);
        bool Whole(Vector2 q) => Cell(q) is var (a, r) && (a < 3 - r % 2 * 2 + r / 2 || a > 7 + r * 2 % 3);
        Form Hoop(float outer, float inner) => Ring(Hub, outer, inner);
        // Spokes, and the bare girders that show in the gap.
        foreach (float a in (float[])[.12f, 2.38f, 3.1f]) p.Truss(OnCircle(Hub, 40, a), OnCircle(Hub, 130, a), deep: 10, ShipGrey);
        p.Truss(OnCircle(Hub, 40, .85f), OnCircle(Hub, 98, .85f), deep: 10, ShipGrey);
        foreach (int r in (int[])[131, 156])
            p.Add(Hoop(r + 2, r - 1).Only(q => MathF.Abs(Bearing(q - Hub) - .68f) > (r > 140 ? .2f : .11f)), Rust.Darker(.5f));
        foreach (float a in (float[])[.3f, .42f, .92f, 1.04f, 1.16f])
            p.Add(Rod(OnCircle(Hub, 130, a), OnCircle(Hub, 157, a), 1.5f), Rust);
        // The ring itself, with its windows and joints.
        p.Clad(p.Add(Hoop(160, 128).Only(Whole), ShipGrey, relief: 3), Cell, flat: .4f);
        p.Coat(Hoop(160, 153), RedPaint.Stained(ShipGrey), onlyOn: ShipGrey);
        for (float a = -.72f; a < 4; a += .065f)
            if (Whole(OnCircle(Hub, 143, a)))
                p.Mark(Rod(OnCircle(Hub, 140, a), OnCircle(Hub, 147, a), 2).Flat(), BlackTile.Darker(.5f));
        foreach (float a in (float[])[-.62f, .06f, 1.62f, 2.38f, 3.1f])
        {
            p.Add(Rod(OnCircle(Hub, 122, a), OnCircle(Hub, 163, a), 9).Flat(), ShipGrey, relief: 3, bevel: 2);
            p.Add(Rod(OnCircle(Hub, 132, a), OnCircle(Hub, 154, a), 3).Flat(), BlackTile, relief: 0);
        }
        p.Cable(OnCircle(Hub, 130, 1.1f), OnCircle(Hub, 130, .4f), sag: 30);
        p.Streak(amount: .5f, Rust, length: 18);
        p.DarkenFoot(90);
        return p;
    }

    static Piece Reactor()
    {
        // 30 and 45 degrees in radians.
        const float PLATE = .524f, SPOKE = .785f;
        var p = Blank(-380, 330, seed: 2);
        // Ribs of the far side, and what is left of the hold's wall in front of them.
        foreach (int x in (int[])[-300, -256, -212, 196, 240])
            p.Add(Horn(V(x, 40), V(x + (x < 0 ? -14 : 14), 130), V(x + (x < 0 ? 22 : -22), 172 - x % 5 * 4), 5, 2),
                BlackTile.Brighter(.5f));
        var wall = Box(-370, 0, 690, 110).Only(q => q.Y < 58 + 26 * Noise.At(MathF.Floor(q.X / 22) * .6f, 3) + q.X % 22 * .2f);
        p.Panel(p.Add(wall, Gloom.Brighter(.5f)), new(TileWide: 44, TileHigh: 26));
        p.Pipe(r: 5, Rust, V(-360, 66), V(-130, 54), V(-104, 150), V(-50, 166));
        p.Pipe(r: 5, Rust, V(40, 166), V(96, 150), V(120, 52), V(300, 60));
        p.Panel(p.Add(Poly(-84, 0, -50, 80, -38, 146, 30, 146, 42, 80, 76, 0), BlackTile, relief: 4, bevel: 2),
            new(TileWide: 30, TileHigh: 22));
        var shell = p.AddSmooth(Ball(Heart, 52), BlackTile.Brighter(1), relief: 5);
        p.Clad(shell, q => ((int)MathF.Floor(Bearing(q - Heart) / PLATE), (int)(q - Heart).Length() / 24), flat: .45f);
        // Three plugs in the shell, its window, and the bars in front of the fire.
        foreach (float a in (float[])[.5f, 1.57f, 2.64f])
        {
            p.Add(Rod(OnCircle(Heart, 44, a), OnCircle(Heart, 60, a), 8), Rust.Brighter(.5f), relief: 3);
            p.Add(Rod(OnCircle(Heart, 58, a), OnCircle(Heart, 64, a), 10), BlackTile.Brighter(1), relief: 2);
        }
        p.Add(Ring(Heart, 39, 31), Hull, relief: 3);
        p.HazardStripes(Ring(Heart, 38, 32).Only(q => q.Y < Heart.Y + 8), every: 12);
        SetTones(p, Ball(Heart, 31), Ember, (q, n) => n.Z * n.Z * 4.2f - Noise.At(q.X * .16f, q.Y * .16f) * 1.3f + .5f);
        for (int i = 0; i < 8; i++)
            p.Add(Rod(OnCircle(Heart, i is 1 or 2 or 6 ? 25 : 15, i * SPOKE), OnCircle(Heart, 32, i * SPOKE), 1.6f), Gloom,
                relief: 0);
        p.Add(Ring(Heart, 17, 14).Only(q => q.Y < Heart.Y + 9 && q.X < Heart.X + 15), Gloom, relief: 0);
        // What melts in the heart runs down its pedestal.
        SetTones(p, Box(-20, 0, 30, 150).Only(q =>
            MathF.Abs(q.X + 10 - 12 * Noise.At(q.Y * .06f)) < 1 + 2 * Noise.At(q.Y * .13f, 5)),
            Ember, (q, _) => 1 + q.Y / 78);
        p.DarkenFoot(64);
        return p;
    }

    /// <summary>The ribs of the hold stand bare and lean towards the heart; the blast has broken off the nearest.</summary>
    static Piece Ribs()
    {
        var p = Blank(-400, 330, seed: 3);
        foreach (var (x, tall, standing) in ((int, int, float)[])[(-300, 222, 1), (-252, 214, 1), (-204, 198, .94f),
            (-158, 180, .62f), (-112, 170, .36f), (104, 170, .3f), (152, 180, .55f), (200, 190, 1), (246, 196, 1)])
            Rib(p, x, tall, standing);
        p.Coat(Box(-400, 0, 730, 90).Only(q => q.Y < 50 + 36 * Noise.At(q.X * .2f)), Rust.Darker(1));
        p.Cable(V(-330, 170), V(-248, 180), sag: 46, RedPaint);
        p.Cable(V(186, 174), V(290, 130), sag: 26, RedPaint);
        Age(p, wear: .42f);
        Chute(p);
        return p;
    }

    /// <summary>A bent girder: two flanges, a sunken web, and a fishplate at each joint.</summary>
    /// <param name="standing">Share of its length, from the foot up, that the blast has left.</param>
    static void Rib(Piece p, int x, int tall, float standing)
    {
        float side = Math.Sign(x);
        Vector2 root = V(x - side * 14, -6), bend = V(x + side * 52, tall * .62f), tip = V(x - side * 52, tall + 8);
        Vector2 On(float t) => Vector2.Lerp(Vector2.Lerp(root, bend, t), Vector2.Lerp(bend, tip, t), t);
        float end = standing * .94f;
        bool Kept(Vector2 q) =>
            Vector2.Dot(q - On(end), Vector2.Normalize(On(end + .02f) - On(end))) < 7 * Noise.At(q.X * .4f) - 4;
        p.Add(Horn(root, bend, tip, 10, 5.5f).Only(Kept).Flat(), Hull.Brighter(1), relief: 5, bevel: 2);
        p.Recess(Horn(root, bend, tip, 3.6f, 1.2f).Only(Kept).Flat(), Rust.Darker(.5f));
        for (float t = .2f + x % 3 * .03f; t < end - .1f; t += .25f)
        {
            p.Add(Rod(On(t), On(t + .03f), 10.5f - t * 4.5f).Flat(), Hull.Brighter(1), relief: 2);
            p.Rivets(On(t + .015f) - V(4, 0), On(t + .015f) + V(4, 0), every: 4);
        }
    }

    /// <summary>The parachute that did not save it hangs from the ribs in rags.</summary>
    static void Chute(Piece p)
    {
        Vector2 a = V(-262, 216), b = V(-206, 204);
        float Across(Vector2 q) => (q.X - a.X - (a.Y - q.Y) * .1f) / (b.X - a.X);
        float Down(Vector2 q) => float.Lerp(a.Y, b.Y, Across(q)) - 44 * Across(q) * (1 - Across(q)) - q.Y;
        var cloth = Box(a.X, 100, 80, 120).Only(q => Across(q) is > 0 and < 1 and var t && Down(q) > 0
            && Down(q) < 14 + 52 * Noise.At(t * 5, 2) + 16 * MathF.Abs(t * 7 % 1 - .5f));
        p.AddSmooth(cloth.Carved(q => 2.2f * MathF.Sin(Across(q) * 19 + Down(q) * .05f)), Hull.Brighter(.5f), relief: 5);
        p.Coat(cloth.Only(q => (int)(Across(q) * 5) % 2 == 0), Ramp.RedCloth);
        p.Break(Bite(V(-226, 176), 4, 7, seed: 1));
    }
}
