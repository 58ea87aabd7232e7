using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The dunes that have swallowed a temple. Its obelisks still stand on both sides of a hollow, where the oracle will rise; behind
/// them lie a colonnade and the pyramids.
/// </summary>
static class OracleDuneSheets
{
    const int Wide = 1280, High = 170, MidWide = 1200, FarWide = 1100;
    static readonly Ramp Worn = Basalt.Stained(DesertRamps.Clay), Hazy = new(0xB08C80, 0xC4A08C, 0xDCBC9C, 0xF0D8B4);

    public static readonly Sheet
        Ridge = new("oracle_dunes", Wide, High, frames: 1, foot: (Wide / 2, 0), (c, _) =>
        {
            Drift(c, new(Height: 70, Waves: 2, FarEdge: 110, Rise: .16f, Ripples: 0, Seed: 23), DesertRamps.Sand, Hollow);
            Temple().Put(c);
            Drift(c, new(Height: 30, Waves: 3, FarEdge: 80, Rise: .12f, Ripples: 5, Seed: 31), DesertRamps.Sand, Hollow);
        }, outlined: false),
        Middle = new("oracle_dunes_mid", MidWide, High, frames: 1, foot: (MidWide / 2, 0), (c, _) =>
        {
            Colonnade().Put(c);
            Drift(c, new(Height: 84, Waves: 2, FarEdge: 150, Rise: .2f, Ripples: 0, Seed: 57), DesertRamps.Sand.Stained(Hazy),
                _ => 1);
        }, outlined: false),
        // The silhouette of Middle, which the game tints like the fog.
        Mask = new("oracle_dunes_mid_fog", MidWide, High, frames: 1, foot: (MidWide / 2, 0), (c, _) => c.PaintMaskOf(Middle[0]),
            outlined: false),
        Distant = new("oracle_dunes_far", FarWide, 240, frames: 1, foot: (FarWide / 2, 0), (c, _) =>
        {
            Pyramids().Put(c, relief: 0);
            Drift(c, new(Height: 70, Waves: 2, FarEdge: 200, Rise: .26f, Ripples: 0, Seed: 71), Hazy, _ => 1);
        }, outlined: false);

    /// <summary>The share of their height that the dunes have at x: half of it in the middle, where the hollow is.</summary>
    static float Hollow(float x) => .5f + .5f * Noise.Ease(Math.Clamp((MathF.Abs(x) - 90) / 200, 0, 1));

    /// <summary>Dunes that sink into the ground towards both ends, and wherever their share is less than 1.</summary>
    static void Drift(Canvas c, Dunes dunes, Ramp ramp, Func<float, float> share)
    {
        // Pixels over which the dunes sink at each end.
        const float End = 230;
        var whole = new Canvas(c.Width, c.Height, footX: 0, footY: 0);
        dunes.Paint(whole, ramp);
        for (int column = 0; column < c.Width; column++)
        {
            int x = column - c.Width / 2;
            float kept = share(x) * Noise.Ease(Math.Min(1, (c.Width / 2 - MathF.Abs(x)) / End));
            for (int y = 0; y + .5f < c.Height * kept; y++)
                if (whole.Cell(column, (int)((y + .5f) / kept), out int tone) is { } sand) c.Dot(x, y, sand, tone);
        }
    }

    static Piece Temple()
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: 5);
        foreach (var (x, tall, lean) in ((int, int, float)[])
            [(-236, 138, .05f), (244, 126, -.11f), (-468, 84, -.3f), (452, 70, .4f)])
            Obelisk(p, x, tall, lean);
        Hand(p, V(-352, 44));
        // A broken column.
        p.Masonry(p.AddSmooth(Drum(330, 0, 24, 66), Worn.Brighter(.5f), relief: 3), new(TileWide: 99, TileHigh: 15));
        p.Break(Bite(V(352, 68), 16, 14, seed: 3), Worn);
        p.Chip(amount: .4f, Worn, Lapis, Brass);
        p.Dust(amount: .5f, DesertRamps.Sand);
        return p;
    }

    /// <param name="lean">Radians by which it leans to the left.</param>
    static void Obelisk(Piece p, int x, int tall, float lean)
    {
        Form Set(Form form) => form.Turned(default, lean).Moved(x, 0);
        p.Add(Set(Poly(-12, -9, -8, tall - 16, 3, tall - 16, 4, -9)), Worn.Brighter(.5f), relief: 2);
        p.Add(Set(Poly(4, -9, 3, tall - 16, 8, tall - 16, 12, -9)), Worn.Darker(.5f), relief: 0);
        p.Add(Set(Poly(-8, tall - 16, 0, tall, 3, tall - 16)), Brass.Brighter(1));
        p.Add(Set(Poly(3, tall - 16, 0, tall, 8, tall - 16)), Brass.Darker(.5f), relief: 0);
        p.Coat(Set(Box(-12, tall - 25, 24, 5)), Lapis);
        // Carved signs, five pixels wide and high and three apart, with the left half mirrored on the right.
        for (int i = 0; i < 5 * (tall - 44); i++)
            if (i / 5 % 8 < 5 && Noise.Hash(Math.Abs(i % 5 - 2), i / 5, x) > .45f)
                p.Brighten(Set(Box(i % 5 - 5, 12 + i / 5, 1, 1)), -1.5f);
    }

    /// <summary>The stone hand of an older idol, which sticks out of the sand.</summary>
    static void Hand(Piece p, Vector2 palm)
    {
        p.AddSmooth(Capsule(palm - V(8, 50), palm, 12, 10), Worn.Brighter(.5f), relief: 2);
        p.Add(Rod(palm - V(3.5f, 22), palm - V(2.5f, 15), 13), Brass, relief: 2);
        p.AddSmooth(Pod(palm + V(1, 3), 14, 14, boxy: 3), Worn.Brighter(.5f), relief: 2);
        foreach (var (k, reach) in ((int, int)[])[(-3, 34), (-1, 42), (1, 40), (3, 23)])
            p.AddSmooth(Horn(palm + V(k * 3.4f + 1, 10), palm + V(k * 5, reach * .7f), palm + V(k * 5 + 4, reach), 3.8f, 2.8f),
                Worn.Brighter(.5f));
        p.AddSmooth(Horn(palm + V(-9, -3), palm + V(-22, 2), palm + V(-24, 15), 5, 3), Worn.Brighter(.5f));
    }

    static Piece Colonnade()
    {
        var p = new Piece(-MidWide / 2, 0, MidWide, High, seed: 6);
        foreach (int first in (int[])[-380, 210])
        {
            for (int k = 0; k < 5; k++)
            {
                int x = first + k * 38, tall = k < 3 ? 132 : 150 - k * 16;
                p.Masonry(p.AddSmooth(Drum(x - 8, 0, 16, tall), Hazy, relief: 2), new(TileWide: 99, TileHigh: 16));
                if (k < 3) p.Add(Poly(x - 8, 122, x - 13, 132, x + 13, 132, x + 8, 122), Hazy.Brighter(.5f), relief: 2);
            }
            p.Masonry(p.Add(Box(first - 18, 132, 104, 12), Hazy.Brighter(.5f), relief: 3), new(TileWide: 38, TileHigh: 20));
            p.Break(Bite(V(first + 86, 146), 16, 12, seed: first));
        }
        return p;
    }

    static Piece Pyramids()
    {
        var p = new Piece(-FarWide / 2, 0, FarWide, 240);
        // Each has a lit and a dark side, and joints 7 pixels apart, but for its smooth tip.
        foreach (var (x, tall) in ((int, int)[])[(290, 150), (-210, 224), (130, 186)])
            SetTones(p, Poly(x - tall * 1.05f, 0, x, tall, x + tall * 1.05f, 0), Hazy, (q, _) =>
                (q.X - x < (tall - q.Y) * .22f ? 3.5f : 1.5f) - ((int)q.Y % 7 == 0 && q.Y < tall - 24 ? .5f : 0));
        return p;
    }
}
