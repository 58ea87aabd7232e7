using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

// The blowpipe on its trestle, and the last bubble.
static partial class GlassRuin
{
    static Piece Blowpipe()
    {
        var p = Blank(340, 750, seed: 14);
        Trestle(p);
        Globe(p);
        // The pipe, and a handwheel below it.
        p.AddSmooth(Rod(V(420, 190), V(514, 190), 4), Brass, relief: 2);
        foreach (int x in (int[])[446, 506]) p.Add(Rod(V(x, 190), V(x + 6, 190), 7), Brass.Brighter(.5f), relief: 2);
        p.Add(Ring(V(478, 172), 15, 11).Or(Box(464, 171, 28, 3)).Or(Box(477, 158, 3, 28)), BlackTile.Brighter(1), relief: 2);
        Bellows(p);
        return p;
    }

    static void Trestle(Piece p)
    {
        foreach (int y in (int[])[0, 56, 108])
            foreach (int side in (int[])[-1, 1])
                p.Add(Rod(V(478 + side * (40 - y * .2f), y), V(478 - side * (29 - y * .2f), y + 52), 1.6f), Rust.Darker(.5f));
        foreach (int side in (int[])[-1, 1]) p.Add(Rod(V(478 + side * 42, 0), V(478 + side * 6, 172), 3.5f), Rust, relief: 2);
        foreach (int y in (int[])[54, 108]) p.Add(Box(436 + y * .15f, y, 84 - y * .3f, 4), Rust.Brighter(.5f), relief: 3);
        // The post behind the bellows.
        p.Add(Box(392, 80, 7, 90), Rust);
        p.Ladder(500, 0, tall: 110, Ramp.Bark);
        p.Railing(V(452, 112), V(504, 112), Ramp.Bark);
        // A brick pier with three arches, on the other side.
        p.Masonry(p.Add(Poly(574, 0, 582, 40, 702, 40, 710, 0), Brick.Darker(.5f), relief: 3), new(TileWide: 12, TileHigh: 5));
        foreach (int x in (int[])[608, 642, 676]) p.Recess(RoundArch(x, 0, half: 10, tall: 28), Gloom.Darker(.5f), deep: 3);
        p.Masonry(p.Add(Chamfer(574, 40, 136, 8, cut: 0, cutBelow: 4), Stone, relief: 4), new(TileWide: 20, TileHigh: 40));
    }

    static void Bellows(Piece p)
    {
        var nose = V(438, 190);
        SetTones(p, Ball(nose, 72).Only(q => MathF.Abs(Bearing(nose - q)) < .42f && (q - nose).Length() < 66 + 6 * Fold(q)), RedPaint,
            (q, _) => MathF.Sin(Bearing(nose - q) * 37) > 0 ? 2.5f : 1);
        foreach (float a in (float[])[2.72f, 3.56f])
        {
            p.Add(Capsule(OnCircle(nose, 8, a), OnCircle(nose, 70, a), 3, 5.5f).Or(Rod(nose, OnCircle(nose, 90, a), 2)),
                Ramp.Bark.Brighter(.5f), relief: 2);
            for (int r = 22; r < 72; r += 9) p.Dot(OnCircle(nose, r, a).X, OnCircle(nose, r, a).Y, Brass, Tone.High);
        }
        p.Add(Capsule(nose - V(6, 0), nose + V(6, 0), 10, 6), Brass, relief: 2);
        // The zigzag of the folded leather: from 0 in the valley between two folds to 1 on a fold.
        float Fold(Vector2 q) => MathF.Abs((Bearing(nose - q) * 5.9f + 9) % 1 - .5f) * 2;
    }

    static void Cradle(Piece p)
    {
        p.Panel(p.Add(Poly(598, 48, 616, 78, 668, 78, 686, 48), BlackTile.Brighter(.5f), relief: 2, bevel: 2),
            new(TileWide: 22, TileHigh: 15));
        p.Add(Ring(Bubble, 98, 84).Only(q => q.Y < 112), Brass.Darker(.5f), relief: 3);
        for (float a = -2.5f; a < -.6f; a += .31f) p.PivotPin(OnCircle(Bubble, 93, a), a is < -2.4f or > -.7f ? 7 : 2.6f);
    }

    /// <summary>The bubble has sagged on its pipe into its cradle.</summary>
    static void Globe(Piece p)
    {
        Cradle(p);
        var neck = new Spindle(V(510, 190), tilt: -.18f, bow: 0, (At: 0, Radius: 7), (14, 9), (32, 19), (50, 41), (72, 63),
            (96, 78));
        var ball = Ball(Bubble, 90, 86);
        SetTones(p, Union(ball, neck.Body), Aqua, (_, n) => n.Z < .22f ? 2.5f + n.Y : 1.4f + Math.Abs(n.Y - .2f) * n.Z);
        SetTones(p, neck.Patch(0, 74).Only(Thread), Aqua, (_, n) => 3.2f + n.Y);
        Mirage(p, ball.Only(q => ball.NormalAt(q)!.Value.Z > .36f));
        Gleam(p, radius: 78, thick: 8, from: 1.75f, to: 2.6f);
        Gleam(p, radius: 77, thick: 3, from: -1.5f, to: -.1f);
        Twinkle(p, OnCircle(Bubble, 74, 2.2f), arm: 9);

        // A thread of glass winds around the neck, and grows thinner along it.
        bool Thread(Vector2 q)
        {
            var (u, v) = neck.OnSkin(q);
            return (MathF.Asin(v) * 1.3f + u * .05f + 9) % 1 < .3f - u / 250;
        }
    }

    /// <summary>The bubble is a lens: the desert hangs upside down in it, pyramids and all.</summary>
    static void Mirage(Piece p, Form lens)
    {
        // The point of the landscape that a pixel shows, from the bubble's middle. One unit is about the bubble's radius.
        Vector2 Seen(Vector2 q) =>
            (Bubble - q) / 88 / (.42f + lens.NormalAt(q)!.Value.Z * .58f) + V(0, lens.NormalAt(q)!.Value.Z * .3f - .1f);
        SetTones(
            p, lens, Aqua, (q, _) => Dither.Step((int)q.X, (int)q.Y, Math.Clamp(3.7f - Seen(q).Y * 2.1f, 1.4f, 3.7f), steps: 2));
        // Two pyramids, four rows of dunes, and the sun.
        foreach (var (x, tall) in ((float, float)[])[(-.2f, .3f), (.26f, .5f)])
        {
            bool Within(Vector2 s) => s.Y > -.2f && s.Y < tall - MathF.Abs(s.X - x) * 1.15f;
            SetTones(p, lens.Only(q => Within(Seen(q))), Stone, (q, _) =>
                (Seen(q).X - x > (Seen(q).Y - tall) * .2f ? 3.5f : 1.8f) - ((int)(Seen(q).Y * 88 + 40) % 5 == 0 ? .5f : 0));
        }
        for (int row = 0; row < 4; row++)
        {
            float Phase(Vector2 q) => Seen(q).X * (5.4f - row) + row * 2.2f;
            float Below(Vector2 q) => -row * (.13f + row * .05f) + (.04f + row * .03f) * MathF.Sin(Phase(q)) - Seen(q).Y;
            SetTones(p, lens.Only(q => Below(q) > 0), DesertRamps.Sand, (q, _) =>
                3 - row * .5f + (Below(q) < .02f ? 1 : MathF.Cos(Phase(q) + Below(q) * 9) > .2f ? -.5f : 0));
        }
        SetTones(p, Ball(Bubble + V(36, -36), 8, 7), Ramp.Amber, (_, n) => n.Z > .5f ? 4 : 3);
    }

    /// <summary>Paints a crescent of light on the bubble, between two angles: radians counter-clockwise from the right.</summary>
    /// <param name="radius">Distance of its outer edge from the bubble's middle.</param>
    /// <param name="thick">Its width halfway between the angles.</param>
    static void Gleam(Piece p, float radius, float thick, float from, float to) => SetTones(p, Ball(Bubble, radius).Only(q =>
        radius - (q - Bubble).Length() + .1f
            < thick * MathF.Sin(Math.Clamp((Bearing(q - Bubble) - from) / (to - from), 0, 1) * 3.14f)), Aqua, (_, _) => 4);
}
