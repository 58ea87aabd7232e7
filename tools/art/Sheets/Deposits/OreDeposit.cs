using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// A deposit of iron: 24 pixels of rock above the ground, and 59 of its vein below, which the game draws over the ground. It is
/// dug open, gives one chunk, fills again from below, and its rock rises anew.
/// </summary>
static class OreDeposit
{
    const int Wide = 54, Above = 24, Below = 59, Digs = 8, Fills = 10, Rises = 8, Glints = 8;

    public static readonly Sheet[] Sheets = [.. Look("", 3), .. Look("_b", 8)];

    /// <summary>What the drone carries to the factory, 21 high.</summary>
    public static readonly Sheet Chunk = new("ore_chunk", 28, 23, 1, (14, 0), (c, _) => Lump(c, V(0, 0)));

    static IEnumerable<Sheet> Look(string suffix, int seed)
    {
        Sheet Make(string name, int frames, Action<Canvas, int> paint) =>
            new($"ore_node_{name}{suffix}", Wide, Above + Below, frames, (Wide / 2, 0), (c, frame) =>
            {
                // The game wants the frame's lower edge; it is painted about the ground.
                var at = new Canvas(Wide, Above + Below, Wide / 2, Below);
                paint(at, frame);
                c.Overlay(at);
            });
        yield return Make("raw", Glints, (c, i) =>
        {
            Vein(c, seed, 1);
            Dome(c, seed, 0);
            Glint(c, seed, i);
        });
        yield return Make("dig", Digs, (c, i) => Dug(c, seed, (i + .5f) / Digs));
        yield return Make("open", 1, (c, _) => Dug(c, seed, 1));
        yield return Make("empty", Fills, (c, i) =>
        {
            Vein(c, seed, i / (Fills - 1f));
            Shell(c, seed, .5f * i / Fills);
        });
        yield return Make("grow", Rises, (c, i) =>
        {
            float k = (i + 1f) / Rises;
            Vein(c, seed, 1);
            Shell(c, seed, .5f + k * .5f);
            Dome(c, seed, (1 - k) * (Above + 2));
        });
    }

    /// <summary>The ore narrows on its crooked way down; so much of it is there, from the deepest up.</summary>
    static void Vein(Canvas c, int seed, float full)
    {
        float Middle(float deep) => (Noise.At(deep * 3.4f, 0, seed) - .5f) * 30 * deep;
        float Half(float y, int side) => 19 * MathF.Pow(Math.Max(1 + y / Below, 0), 1.25f) + 1 + (Noise.At(y * .22f, side, seed) - .45f) * 9;
        var vein = new Form(V(-Wide / 2, -Below), V(Wide / 2, 0), p =>
        {
            float off = p.X - Middle(-p.Y / Below);
            if (p.Y > 0 || p.Y < 2 - Below || Math.Abs(off) > Half(p.Y, off < 0 ? 1 : 2)) return null;
            return Facet(p, 9, seed);
        });
        int line = (int)(-Below * (1 - full));
        c.Paint(vein.Flat(), Ramp.Deep, -1, Join.Deep);
        c.Paint(vein.And(Box(-40, -Below, 80, Below + line)), Ramp.Soil, 0, Join.Soft);
        for (int i = 0; i < 64; i++)
        {
            float y = -2 - MathF.Pow(Noise.Hash(i, 1, seed), 1.3f) * (Below - 6), half = Half(y, i % 2 + 1) - 2;
            if (y < line && half > 0) Fleck(c, V(Middle(-y / Below) + (i % 2 == 0 ? 1 : -1) * half * Noise.Hash(i, 2, seed), y), i % 3 == 0);
        }
    }

    /// <summary>Broken stone: each piece of it is a plane that looks its own way.</summary>
    static Vector3 Facet(Vector2 p, float size, int seed)
    {
        int cx = (int)MathF.Floor(p.X / size), cy = (int)MathF.Floor(p.Y / size);
        float least = float.MaxValue, turn = 0;
        for (int y = cy - 1; y <= cy + 1; y++)
            for (int x = cx - 1; x <= cx + 1; x++)
            {
                var middle = V(x + Noise.Hash(x, y, seed + 11), y + Noise.Hash(x, y, seed + 12)) * size;
                if (Vector2.DistanceSquared(p, middle) is var d && d < least) (least, turn) = (d, Noise.Hash(x, y, seed + 13) * MathF.Tau);
            }
        return Vector3.Normalize(new(MathF.Cos(turn) * .75f, MathF.Sin(turn) * .75f + .1f, .65f));
    }

    /// <summary>A speck of metal in the stone.</summary>
    static void Fleck(Canvas c, Vector2 at, bool rusty)
    {
        var ramp = rusty ? Ramp.Copper : Ramp.Light;
        c.Dot(at.X, at.Y, ramp, 3);
        c.Dot(at.X + 1, at.Y, ramp, 2);
        c.Dot(at.X, at.Y - 1, ramp, 1);
    }

    /// <summary>The closed rock, so far sunk in the ground.</summary>
    static void Dome(Canvas c, int seed, float sunk)
    {
        var ground = Box(-40, 0, 80, 60);
        (float X, float Rx, float Ry)[] stones = [(-11, 10, 13), (12, 9, 11), (1, 12, 21), (-19, 5, 6), (20, 4.5f, 5)];
        for (int i = 0; i < stones.Length; i++)
        {
            var (x, rx, ry) = stones[i];
            x += (Noise.Hash(i, 5, seed) - .5f) * 5;
            ry += (Noise.Hash(i, 6, seed) - .5f) * 3;
            c.Paint(Pod(V(x, -sunk), rx, ry, 2.4f).And(ground), Ramp.Rock, 0, Join.Deep);
            for (int j = 0; j < 5; j++)
            {
                var at = V(x + (Noise.Hash(i, j, seed + 7) - .5f) * rx * 1.2f, ry * (.15f + .65f * Noise.Hash(i, j, seed + 8)) - sunk);
                if (at.Y > 1) Fleck(c, at, (i + j) % 3 == 0);
            }
        }
        for (int i = 0; i < 3; i++)
        {
            var at = V(-6 + i * 6, 17 - i * 4 - sunk);
            if (at.Y > 8) c.Seam(at, at + V(3 - i * 2, -6));
        }
    }

    static void Glint(Canvas c, int seed, int frame)
    {
        if (frame is < 2 or > 4) return;
        int x = (int)(Noise.Hash(1, 9, seed) * 8) - 4, y = 11;
        c.Dot(x, y, Ramp.Face, Ramp.High);
        if (frame != 3) return;
        foreach (var (dx, dy) in ((int, int)[])[(1, 0), (-1, 0), (0, 1), (0, -1)]) c.Dot(x + dx, y + dy, Ramp.Face, Ramp.Lit);
    }

    /// <summary>What is left standing around the hole.</summary>
    static void Shell(Canvas c, int seed, float healed)
    {
        c.Paint(Ball(V(0, 0), 15, 4).And(Box(-40, 0, 80, 40)).Flat(), Ramp.Deep, 0, Join.None);
        foreach (var (x, size) in ((float, float)[])[(-17, 7), (17, 6.5f), (-10, 4), (11, 3.5f), (-23, 3), (23, 2.5f)])
            Cave.Boulder(c, V(x + (Noise.Hash((int)x, 2, seed) - .5f) * 3, 0), size, size * (.9f + healed * .2f), seed + (int)x);
    }

    static void Dug(Canvas c, int seed, float k)
    {
        Vein(c, seed, 1);
        Shell(c, seed, 0);
        Lump(c, V(0, MathF.Round(k * 2)));
        if (k >= 1) return;
        var closed = c.Layer();
        Dome(closed, seed, 0);
        // It is eaten away from above, in pieces.
        closed.Become((x, y, ramp) => y / 24f + (Noise.Hash((x + 60) / 4, y / 4, seed) - .5f) * .5f > 1.3f - k * 1.25f ? null : ramp);
        c.Lay(closed);
    }

    /// <summary>A chunk as the drone carries it, on its own foot.</summary>
    public static void Lump(Canvas c, Vector2 foot)
    {
        Vector2[] corners = [V(-7, 0), V(-11, 5), V(-10, 12), V(-5, 18), V(2, 20), V(8, 16), V(11, 9), V(8, 1)];
        var lump = Slab([.. corners.Select(at => foot + at)]);
        c.Paint(lump with { At = p => lump.At(p) == null ? null : Vector3.Normalize(Facet(p - foot, 8, 6) + new Vector3((p - foot - V(0, 9)) / 16, .1f)) }, Ramp.Steel, 0, Join.Deep);
        c.Paint(Slab(foot + V(-9, 1), foot + V(-10, 6), foot + V(-5, 8), foot + V(-2, 3), foot + V(-4, 0)), Ramp.Copper, 0, Join.Soft);
        c.Paint(Slab(foot + V(3, 9), foot + V(5, 14), foot + V(9, 12), foot + V(9, 8)), Ramp.Copper, 0, Join.Soft);
        foreach (var (x, y, rusty) in ((float, float, bool)[])[(-5, 15, false), (1, 17, false), (4, 13, true), (-1, 9, false), (6, 8, true), (-4, 11, false)])
            Fleck(c, foot + V(x, y), rusty);
    }
}
