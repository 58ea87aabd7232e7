using static Tarnwel.Art.Form;
using static Tarnwel.IronPileData;

namespace Tarnwel.Art;

/// <summary>
/// Heaps of iron ore, and the drifts with scrap in them that the wind brings. Their outline is the game's table, column by
/// column; the stones in it settle as it sinks. The game puts chunks of ore behind the heap. Of the table's names, MID is the
/// column at x = 0, DIG and SLUMP are the frames in which a heap is dug away and in which the rest falls in.
/// </summary>
static class IronHeap
{
    /// <summary>Width of the reef that takes the lode's place in winter.</summary>
    const int ReefWide = 110;

    /// <summary>Frames in which a shimmer runs up the lode's veins.</summary>
    const int PulseFrames = 12;

    static readonly Ramp
        Ore = new(0x443C36, 0x706254, 0x9E8A72, 0xCCB898), Sandy = new(0x54382C, 0x80563C, 0xB07E52, 0xDCAE78),
        Frozen = new(0x30384C, 0x505C74, 0x7C8AA2, 0xB4C2D6), Drift = new(0x46454A, 0x6C6A68, 0x98948A, 0xC8C2B0),
        Mossy = new(0x464C46, 0x747C72, 0xA6AC9A, 0xD8DCC2), Paved = new(0x4A4A54, 0x7A7A84, 0xAAACB2, 0xDCDEDA),
        Metal = new(0x323C54, 0x4E5A74, 0x92A2C4, 0xD4E0F4);

    /// <summary>The middle and the half width of each stone of the crest: there is one under each large bump of the table.</summary>
    static readonly (float X, float Half)[] Crest =
        [(-2.5f, 6.5f), (6.5f, 5.5f), (-10.5f, 6.5f), (14.5f, 5), (-19.5f, 6), (21.5f, 5.5f), (-28.5f, 6.5f), (29, 5.5f)];

    /// <summary>Places and half widths of the small stones along the foot.</summary>
    static readonly (float X, float Half)[] Pebbles =
        [(-37.5f, 3), (36.5f, 3), (-24, 3.5f), (-7, 3), (9, 3.5f), (17, 2.5f), (28, 3)];

    /// <summary>Winter's ground is frozen sea: there the lode is a rock that stands on its bed.</summary>
    static readonly Lazy<Piece> Reef = new(() =>
    {
        var p = new Piece(-ReefWide / 2, -OreVein.Deep, ReefWide, OreVein.Deep);
        OreVein.Reef(p, Bedrock.All.First(rock => rock.OnSeaBed), way: 1, ReefWide / 2);
        return p;
    });

    /// <summary>
    /// The stones that are drawn in front of somebody who wades through the heap. In the middle they are low, since they would hide
    /// a pilot on foot.
    /// </summary>
    static readonly (float X, float Y, float Half)[] Rim =
    [
        (-17, -3.2f, 6), (-2, -4.4f, 6.5f), (12.5f, -2.8f, 5.5f), (27, -2, 6), (-24.5f, -1, 4.5f),
        (-33, .5f, 5.5f), (-9.5f, -.2f, 3), (5.5f, -.4f, 2.8f), (19.5f, .2f, 3.8f), (33.5f, .6f, 3.8f),
    ];

    /// <summary>Rows of the picture for those stones; one more holds their outline.</summary>
    const int RimHigh = 9;

    public static readonly Sheet[] Sheets =
    [
        .. OfBiome("", Ore, Drift), .. OfBiome("_desert", Sandy, Drift.Stained(Sandy)),
        .. OfBiome("_winter", Frozen, Drift.Stained(Frozen), WinterRamps.Snow.On(Frozen)),
        .. OfBiome("_islands", Mossy, Drift.Stained(Mossy), IslandsRamps.Turf),
        .. OfBiome("_megapolis", Paved, Drift.Stained(Paved)),
        .. Bedrock.All.Where(rock => !rock.OnSeaBed).Select(Roots),
        new("iron_pile_roots_winter", ReefWide, ROOT_DEPTH, PulseFrames, foot: (ReefWide / 2, 0), (c, frame) =>
        {
            Reef.Value.Put(c, V(0, ROOT_DEPTH), relief: 0);
            ReefVeins(c, frame);
        }, outlined: false),
    ];

    static Sheet[] OfBiome(string suffix, Ramp stone, Ramp dust, Ramp? cover = null) =>
    [
        Heap("iron_pile" + suffix, stone, wind: false, cover),
        FrontRim("iron_pile_rim" + suffix, stone, stone.Stained(Ramp.Copper), cover),
        Heap("wind_pile" + suffix, dust, wind: true, cover), FrontRim("wind_pile_rim" + suffix, dust, dust, cover),
    ];

    /// <summary>Height of the heap's surface at an x in a frame; 0 beside the heap.</summary>
    static int Top(int frame, float x) => x is >= -MID and < W - MID ? SURFACE[frame * W + (int)MathF.Floor(x) + MID] : 0;

    /// <param name="wind">Whether it is a drift that the wind brings: dust and scrap instead of ore.</param>
    /// <param name="cover">What settles on the stone, or grows over it.</param>
    static Sheet Heap(string name, Ramp stone, bool wind, Ramp? cover = null)
    {
        return new(name, W, H, DIG + SLUMP, foot: (MID, 0), Paint, outlined: false);

        void Paint(Canvas c, int frame)
        {
            var mound = new Form(V(-MID, 0), V(W - MID, H), p => p.Y >= 0 && p.Y < Top(frame, p.X) ? Vector3.UnitZ : null);
            c.Paint(mound, stone.Darker(1), Relief.None);
            for (int i = 0; i < Crest.Length; i++)
            {
                var (x, half) = Crest[i];
                Stone(c, mound, V(x, Top(frame, x) - half * .8f), half, stone, i);
            }
            if (wind) Blown(c, mound, frame, cover ?? stone);
            else Boulders(c, mound, frame, stone);
            foreach (var (x, half) in Pebbles) Stone(c, mound, V(x, 1.5f), half, stone, (int)x);
            if (cover is { } on) Cover(c, frame, on);
            Edge(c, frame, stone);
        }
    }

    /// <summary>
    /// What of the heap lies in front of the walker's feet: gravel with a stone here and there, never higher than the heap.
    /// </summary>
    /// <param name="other">The stuff of every third stone.</param>
    static Sheet FrontRim(string name, Ramp stone, Ramp other, Ramp? cover)
    {
        return new(name, W, RimHigh + 1, DIG + SLUMP, foot: (MID, 0), Paint);

        void Paint(Canvas c, int frame)
        {
            Form Below(Func<float, float> high) => new(V(-MID, 0), V(W - MID, RimHigh),
                p => p.Y >= 0 && p.Y < Math.Min(Top(frame, p.X) - 1, high(p.X)) ? Vector3.UnitZ : null);
            c.Paint(Below(x => 1 + 2.2f * Noise.At(x * .35f, 1, seed: 5)), stone.Darker(1), Relief.None);
            var within = Below(_ => RimHigh);
            for (int i = 0; i < Rim.Length; i++)
                Stone(c, within, V(Rim[i].X, Rim[i].Y), Rim[i].Half, i % 3 == 1 ? other : stone, seed: 40 + i);
            if (cover is not { } on) return;
            for (int x = LEFT; x <= RIGHT; x++)
            {
                int top = RimHigh;
                while (top > 0 && !c.Has(V(x, top - 1))) top--;
                // Turf grows only on what is higher than 3 pixels, snow also on lower stones.
                if (top > 3 || on != IslandsRamps.Turf && top > 1) c.Dot(x, top - 1, on, Tone.High);
            }
        }
    }

    /// <summary>
    /// Returns where a thing has sunk to in a frame. In the whole heap it lies at (x, y); the higher it lies, the more it sinks
    /// with the heap's surface.
    /// </summary>
    static Vector2 Settled(int frame, float x, float y) => V(x, MathF.Round(y - (Top(0, x) - Top(frame, x)) * (.35f + y / 30)));

    /// <summary>Large stones in two rows, the nearer ones lower; rust and bare metal tell what they hold.</summary>
    static void Boulders(Canvas c, Form mound, int frame, Ramp stone)
    {
        var rusty = stone.Stained(Ramp.Copper);
        (float X, float Y, float Half, Ramp Stuff)[] stones =
        [
            (3, 18, 7, rusty), (-8, 16, 7.5f, stone), (13, 13, 6, stone), (-18, 11, 6, rusty), (-1, 11, 5, Metal),
            (22, 8, 7, rusty), (-28, 5, 6.5f, stone), (7, 6, 8.5f, stone), (-12, 5, 8, stone),
            (-20, 3, 4, Metal), (15, 3, 4, Metal),
        ];
        for (int i = 0; i < stones.Length; i++)
            Stone(c, mound, Settled(frame, stones[i].X, stones[i].Y), stones[i].Half, stones[i].Stuff, seed: 20 + i);
    }

    /// <summary>Dust in long drifts, and the scrap that has caught it.</summary>
    static void Blown(Canvas c, Form mound, int frame, Ramp dust)
    {
        Drift(Settled(frame, -6, 4), half: 27, high: 18);
        var plate = Settled(frame, -9, 15);
        c.Paint(Box(plate.X - 8, plate.Y - 5, 16, 11).Turned(plate, .45f).And(mound), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(plate.X - 2, plate.Y - 5, 3, 11).Turned(plate, .45f).And(mound), Ramp.Red.Stained(dust), Relief.None);
        var pipe = Settled(frame, 10, 13);
        c.Paint(Capsule(pipe - V(6, 5), pipe + V(6, 4), 2.2f).And(mound), Ramp.Copper, Relief.Strong);
        c.Paint(Ring(Settled(frame, 23, 8), 6, 3).And(mound), Metal, Relief.Strong);
        Drift(Settled(frame, -14, 0), half: 23, high: 13);
        var pane = Settled(frame, -22, 6);
        c.Paint(Slab(pane + V(-3, -3), pane + V(-2, 5), pane + V(4, -2)).And(mound), Ramp.Glass.Stained(dust).Brighter(1),
            Relief.Strong);
        Drift(Settled(frame, 12, -2), half: 24, high: 11);
        Stone(c, mound, Settled(frame, 1, 5), half: 4, Metal, seed: 3);

        void Drift(Vector2 at, float half, float high) => c.Paint(Pod(at, half, high, boxy: 1.5f).And(mound), dust, Relief.Soft);
    }

    /// <summary>A broken stone: a flat face, and flanks that each look their own way.</summary>
    static void Stone(Canvas c, Form within, Vector2 at, float half, Ramp ramp, int seed)
    {
        const int Corners = 7;
        float turn = Noise.Roll(seed, 1) * MathF.Tau, step = MathF.Tau / Corners;
        Vector2 Way(float corner) => Toward(turn + corner * step);
        var squash = V(half, half * .85f);
        Vector2 Corner(int i) => at + Way(-i) * squash * (1 + .25f * Noise.Hash(seed, i, seed: 2));
        var shape = Slab([.. Enumerable.Range(0, Corners).Select(Corner)]);
        c.Paint((shape with { NormalAt = p => shape.NormalAt(p) == null ? null
            : Face((p - at) / squash - V(-.15f, .15f)) }).And(within),
            ramp, Relief.Strong);
        for (int i = 0; i < half - 4; i++)
        {
            var fleck = at + V(Noise.Hash(seed, i, seed: 5) - .5f, Noise.Hash(seed, i, seed: 6) - .5f) * half;
            if (within.NormalAt(fleck + V(1, 2)) == null || fleck.Y < 1) continue;
            c.Dot(fleck.X, fleck.Y, Metal, Tone.High);
            c.Dot(fleck.X + 1, fleck.Y, Metal, Tone.Base);
        }

        Vector3 Face(Vector2 off) => off.Length() < .5f ? Vector3.UnitZ
            : Vector3.Normalize(new(Way(MathF.Floor((MathF.Atan2(off.Y, off.X) - turn) / step) + .5f), .7f));
    }

    /// <summary>What has settled on the heap: it lies thin on a flank and thick in a hollow.</summary>
    static void Cover(Canvas c, int frame, Ramp ramp)
    {
        for (int x = LEFT; x <= RIGHT; x++)
        {
            int top = Top(frame, x), slope = Math.Abs(Top(frame, x + 2) - Top(frame, x - 2));
            int thick = Math.Min(top / 3, Math.Max(1, 4 - slope + (int)(Noise.At(x * .3f, 0, seed: 8) * 3)));
            if (ramp == IslandsRamps.Turf) thick = Noise.At(x * .12f, 3, seed: 8) < .5f ? 0 : Math.Min(thick, 2);
            for (int y = 1; y <= thick; y++) c.Dot(x, top - 1 - y, ramp, y == thick ? Tone.Base : Tone.High);
        }
    }

    /// <summary>The heap's dark outline. It lies inside the table's heights, so that they stay true.</summary>
    static void Edge(Canvas c, int frame, Ramp stone)
    {
        for (int x = LEFT; x <= RIGHT; x++)
        {
            int top = Top(frame, x), from = Math.Min(top - 1, Math.Min(Top(frame, x - 1), Top(frame, x + 1)));
            for (int y = from; y < top; y++) c.Dot(x, y, stone, Tone.Outline);
        }
    }

    /// <summary>The lode under a heap that grows again. A shimmer runs up its veins.</summary>
    static Sheet Roots(Bedrock rock) =>
        new("iron_pile_roots" + rock.BiomeSuffix, W, ROOT_DEPTH, PulseFrames, foot: (MID, 0), (c, frame) =>
        {
            OreVein.Lode(c, rock, V(0, ROOT_DEPTH));
            foreach (var vein in Shimmers)
                for (int y = -50; y < -1; y++)
                {
                    int knot = Array.FindIndex(vein, at => at.Y > y);
                    if (knot < 1) continue;
                    var (from, to) = (vein[knot - 1], vein[knot]);
                    float x = float.Lerp(from.X, to.X, (y - from.Y) / (to.Y - from.Y));
                    // Frames until the shimmer has passed this height; PulseFrames * 9 keeps it above 0.
                    float pulse = (PulseFrames * 9 + y / 4f - frame) % PulseFrames;
                    if (pulse < 2) c.Dot(x, ROOT_DEPTH + y, Metal, pulse < 1 ? Tone.Edge : Tone.High);
                }
        }, outlined: false);

    /// <summary>The middles of the lode's two upright veins, from their depth up. They follow OreVein.Broad.</summary>
    static readonly Vector2[][] Shimmers =
    [
        [V(-2, -50), V(-3, -38), V(-3, -30), V(1, -21), V(-2, -13), V(0, 0)],
        [V(15, -37), V(17, -27), V(13, -16), V(6, -7), V(2, 0)],
    ];

    /// <summary>X of the reef's middle vein at a depth: 0 at the ground, 1 at the sheet's foot.</summary>
    static float ReefMiddle(float deep) => (Noise.At(deep * 3, 1, seed: 4) - .5f) * 22 * deep;

    /// <summary>Three veins with a shimmer on winter's reef. Other lodes have <see cref="Shimmers"/>.</summary>
    static void ReefVeins(Canvas c, int frame)
    {
        for (int vein = -1; vein <= 1; vein++)
            for (int y = 7 + 14 * Math.Abs(vein); y < ROOT_DEPTH; y++)
            {
                float deep = 1 - (float)y / ROOT_DEPTH;
                float pulse = (PulseFrames * 9 + y / 4f - frame + 4 * vein) % PulseFrames;
                float x = ReefMiddle(deep) + vein * 22 * (.65f - deep) + (Noise.At(y * .25f, vein + 1, seed: 2) - .5f) * 7;
                c.Dot(x, y, Metal, pulse < 1 ? Tone.Edge : pulse < 2.5f ? Tone.High : Tone.Lit);
            }
    }
}
