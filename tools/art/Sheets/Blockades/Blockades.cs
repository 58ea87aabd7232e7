using static Tarnwel.Art.Form;
using static Tarnwel.Art.Junk;
using static Tarnwel.Art.ScrapHeap;

namespace Tarnwel.Art;

/// <summary>
/// The two heaps that close the training pen. Each is steep towards the base, where a striped barrier and a warning lamp say
/// that the way is shut, and has one great remnant of an old war machine on top. Note marks the pixels at which the game lets
/// the lamp blink and hangs a wire from a hook.
/// </summary>
static class Blockades
{
    static readonly Ramp Earth = Ramp.Soil.Stained(Ramp.Rock);

    public static readonly Sheet[] All = [.. Sheets("blockade_l", Left), .. Sheets("blockade_r", Right)];

    /// <summary>Radians by which a thing is turned that lies on a slope of 1 in 2, and of 1 in 4.</summary>
    const float Steep = .4636f, Gentle = .245f;

    static void Left(ScrapHeap h)
    {
        h.Scrap(Girder(length: 56), -16, 44, turn: Steep);
        h.Scrap(LampPost(side: 1), 42, 58);
        h.Soil(Tangle(seed: 1, -30, 10, -30, 54, -18, 68, 20, 74, 47, 66, 56, 40, 56, 4));
        h.Scrap(Gear(radius: 13), 41, 57, turn: 0, Fall.Rolls);
        h.Soil(Drift(seed: 1, Earth, -64, 0, -50, 24, -34, 52, -18, 68, -6, 70, 14, 50, 34, 30, 56, 20, 63, 0));
        h.Scrap(GiantHead(), 8, 75, turn: -.12f, Fall.Crumbles);
        h.Soil(Drift(seed: 2, Ramp.Dust.Darker(.5f), -60, 0, -40, 34, -24, 58, -12, 68, 0, 61, 10, 48, 18, 20, 24, 0));
        h.Scrap(Culvert(), 24, 39);
        h.Scrap(Container(Faded(Ramp.Red), "47"), -19, 29, turn: Gentle);
        h.Soil(Drift(seed: 3, Ramp.Dust, -65, 0, -54, 18, -45, 31, -36, 25, -22, 15, -6, 20, 10, 33, 24, 25, 40, 12, 62,
            0));
        h.Scrap(Barrel(Faded(Ramp.Teal)), -4, 9, turn: -MathF.PI / 4);
        h.Scrap(Tyre(radius: 10), -35, 8, fall: Fall.Rolls);
        h.Scrap(Barrier(), 42, 23, turn: -Gentle);
        h.Scrap(SmallHead(Trade.Soldier), 18, 7, fall: Fall.Crumbles);
        h.Soil(Drift(seed: 4, Ramp.Dust.Brighter(.5f), -65, 0, -46, 10, -26, 3, -11, 10, 4, 3, 18, 2, 34, 6, 52, 13, 65, 0));
        h.Note(Mark.Lamp, 55, 95);
        h.Note(Mark.Hook, -45, 89);
    }

    static void Right(ScrapHeap h)
    {
        h.Scrap(LampPost(side: -1), -42, 54);
        h.Scrap(Pipes(), 30, 52);
        h.Soil(Tangle(seed: 2, -56, 4, -57, 40, -47, 64, -20, 72, 14, 66, 36, 46, 52, 10));
        h.Scrap(GiantHand(), -8, 62);
        h.Soil(Drift(seed: 5, Earth, -63, 0, -56, 18, -38, 30, -22, 52, -8, 62, 4, 68, 16, 64, 32, 48, 50, 22, 64, 0));
        h.Scrap(SmallHead(Trade.Worker), -32, 66, turn: .25f, Fall.Crumbles);
        h.Scrap(Tyre(radius: 12), -37, 45, fall: Fall.Rolls);
        h.Scrap(Van(), 13, 34, turn: -Gentle);
        h.Soil(Drift(seed: 6, Ramp.Dust.Darker(.5f), 4, 0, 16, 14, 30, 24, 41, 33, 52, 20, 64, 0));
        h.Soil(Drift(seed: 7, Ramp.Dust, -62, 0, -46, 14, -32, 30, -21, 42, -10, 32, 4, 20, 22, 12, 46, 8, 65, 0));
        h.Scrap(Barrel(Faded(Ramp.Red)), -7, 10, turn: Steep);
        h.Scrap(Barrier(), -42, 23, turn: Gentle);
        h.Scrap(Gear(radius: 9), 41, 7, turn: 0, Fall.Rolls);
        h.Scrap(Slab(), 17, 6);
        h.Soil(Drift(seed: 8, Ramp.Dust.Brighter(.5f), -65, 0, -52, 13, -32, 5, -14, 9, 4, 3, 20, 2, 32, 7, 48, 3, 65, 0));
        h.Note(Mark.Lamp, -56, 91);
        h.Note(Mark.Hook, 42, 82);
    }

    /// <summary>The dark heart of a heap inside an outline: crushed plates and bars, criss-cross.</summary>
    static Piece Tangle(int seed, params float[] outline)
    {
        var p = new Piece(-Wide / 2, 0, Wide, High, seed: seed);
        var heart = p.Mark(Shapes.Poly(outline), Ramp.Deep);
        Ramp[] metals = [HeartRamps.Rust, HeartRamps.Unlit, HeartRamps.Rust, Ramp.Olive.Stained(HeartRamps.Rust)];
        for (int i = 0; i < 260; i++)
        {
            var at = heart.Min + (heart.Max - heart.Min) * V(Noise.Roll(i, 1, seed), Noise.Roll(i, 2, seed));
            if (heart.NormalAt(at) == null) continue;
            float half = 4 + 3 * Noise.Roll(i, 3, seed), thick = i % 3 == 0 ? 6 : 2.5f;
            var plate = Box(at.X - half, at.Y - thick / 2, 2 * half, thick).Turned(at, Noise.Roll(i, 4, seed) * MathF.PI);
            p.Add(plate, metals[i % metals.Length].Brighter(.5f));
        }
        return p;
    }

    /// <summary>A bank of sand below a line through x, y, x, y …, with gullies that run down it and stones in it.</summary>
    static Piece Drift(int seed, Toned ramp, params float[] line)
    {
        Vector2[] knots = [.. line.Chunk(2).Select(p => V(p[0], p[1]))];
        var crest = knots.MaxBy(p => p.Y);
        float Level(float x)
        {
            int i = Array.FindIndex(knots, p => p.X > x);
            return i <= 0 ? 0 : float.Lerp(knots[i - 1].Y, knots[i].Y, (x - knots[i - 1].X) / (knots[i].X - knots[i - 1].X));
        }
        float Top(float x) => (Level(x - 2) + Level(x) + Level(x + 2)) / 3 * (.95f + .1f * Noise.At(x * .2f, 0, seed));
        float Relief(Vector2 q)
        {
            // fan: direction from a point 26 pixels above the crest, from which the gullies spread.
            float below = Top(q.X) - q.Y, fan = (q.X - crest.X) / (crest.Y + 26 - q.Y);
            return 2.2f * MathF.Sqrt(Math.Max(below, 0) + 2) + 5 * Noise.At(fan * 3 + 9, q.Y * .05f, seed)
                + 1.1f * Noise.At(q.X * .16f, q.Y * .42f, seed + 1);
        }

        var p = new Piece(-Wide / 2, 0, Wide, High, seed: seed);
        var bank = new Form(V(knots[0].X, 0), V(knots[^1].X, crest.Y + 6), q => q.Y > 0 && q.Y < Top(q.X) ? Vector3.UnitZ : null);
        p.Mark(bank.Carved(Relief), ramp);
        for (int i = 0; i < crest.Y * .7f; i++)
        {
            float x = float.Lerp(knots[0].X + 6, knots[^1].X - 6, Noise.Roll(i, 1, seed));
            float size = 1 + 2.2f * MathF.Pow(Noise.Roll(i, 2, seed), 3), y = (Top(x) - 3) * Noise.Roll(i, 3, seed);
            var stone = i % 5 == 0 ? HeartRamps.Rust : i % 5 == 1 ? Ramp.Steel : Ramp.Rock;
            p.AddSmooth(Pod(V(x, y), size * 1.4f, size, boxy: 2.6f), stone.Brighter(.5f), relief: size > 1.4f ? 1 : 0);
        }
        return p;
    }
}
