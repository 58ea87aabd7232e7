using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What the things of the world before have in common: rust, sand at the foot, broken glass, lattices, loose cables.
/// </summary>
static class Relic
{
    /// <summary>Thin things: a lattice with an outline would be a wall.</summary>
    public static readonly Ramp Wire = IslandsRamps.Rope;

    /// <summary>Only paint comes off; glass, tyres and stone stay as they are.</summary>
    static readonly Ramp[] Paintwork =
        [Ramp.Ivory, Ramp.Teal, Ramp.Cloth, Ramp.Valve, Ramp.Hazard, Ramp.Light, Ramp.Steel, Ramp.Olive, WinterRamps.Signal];

    /// <summary>The picture of a prop. Its size stands in the game's table, too.</summary>
    public static Sheet Still(string name, int wide, int high, Action<Canvas> paint) =>
        new("prop_" + name, wide + 4, high + 4, 1, (wide / 2 + 2, 2), (c, _) => paint(c));

    /// <summary>Its moving part, painted at its place on the prop; the frame needs to hold no more than that.</summary>
    public static Sheet Live(string name, int left, int low, int wide, int high, Action<Canvas, int> paint, int frames = 8) =>
        new($"prop_{name}_live", wide, high, frames, (-left, -low), paint);

    /// <summary>An empty piece as large as the prop, with room below the ground for what lies askew.</summary>
    public static Piece Bench(Canvas c, int seed) => new(-c.Width / 2 - 8, -16, c.Width + 16, c.Height + 24, seed);

    /// <summary>Years in the open: these paints flake off to rust, water leaves streaks, dust settles.</summary>
    public static void Age(Piece p, params Ramp[] paints)
    {
        p.Chip(.46f, RelicRamps.Rusty, paints);
        p.Streak(.42f, RelicRamps.Rusty, 13);
        p.Dust(.25f, Ramp.Dust, 9);
    }

    /// <summary>Puts a thing down that somebody still looks after: it is only a little worn.</summary>
    public static void PutInUse(Canvas c, Piece p)
    {
        p.Chip(.33f, RelicRamps.Rusty, RelicRamps.Yellow, RelicRamps.Blue, RelicRamps.White, RelicRamps.Khaki);
        p.Streak(.3f, RelicRamps.Rusty, 9);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust);
    }

    public static void Tyre(Piece p, float x, float y, float r, Ramp hub)
    {
        p.Add(Ring(V(x, y), r, r * .4f), Ramp.Hose, 1, 2, 0);
        p.Add(Ball(V(x, y), r * .56f), hub, 0, 1, 0);
        p.Boss(V(x, y), r * .2f + .6f);
    }

    /// <summary>What the wind has laid against a thing.</summary>
    public static void Sand(Canvas c, float left, float crest, float right, float height, Ramp? ramp = null) =>
        c.Paint(DesertForms.Drift(left, crest, right, height), ramp ?? Ramp.Dust, 0, Join.None);

    /// <summary>Turns patches of the paint into rust that has run down.</summary>
    public static void Rust(Canvas c, int seed, float share = .38f) => c.Become((x, y, ramp) =>
        Array.IndexOf(Paintwork, ramp) >= 0 && Noise.At(x * .13f + 40, y * .06f, seed) * .75f + Noise.Hash(x, y / 4,
            seed) * .25f < share ? Ramp.Copper : ramp);

    public static void Wheel(Canvas c, float x, float y, float r)
    {
        c.Paint(Ball(V(x, y), r), Ramp.Hose, 1, Join.Deep);
        c.Paint(Ball(V(x, y), r * .52f), Ramp.Steel, -1, Join.None);
        c.Dot(x, y, Ramp.Hose, 1);
    }

    /// <summary>Legs that lean together, braced crosswise.</summary>
    public static void Tower(Canvas c, float x, float low, float high, float foot, float top, int fields, Ramp? ramp = null)
    {
        Vector2 At(int side, float t) => V(x + side * float.Lerp(foot, top, t), float.Lerp(low, high, t));
        for (int i = 0; i < fields; i++)
        {
            float a = i / (float)fields, b = (i + 1f) / fields;
            c.Line(At(-1, a), At(1, b), Wire, 2);
            c.Line(At(1, a), At(-1, b), Wire, 2);
            c.Line(At(-1, b), At(1, b), Wire, 3);
        }
        foreach (int side in (int[])[-1, 1])
            c.Paint(Capsule(At(side, 0), At(side, 1), 1.5f, 1.1f), ramp ?? Ramp.Steel, -1, Join.None);
    }

    /// <summary>A lattice beam.</summary>
    public static void Beam(Canvas c, Vector2 a, Vector2 b, float wide, Ramp? ramp = null)
    {
        var along = Vector2.Normalize(b - a);
        var side = V(-along.Y, along.X) * wide / 2;
        int n = Math.Max(1, (int)((b - a).Length() / wide));
        for (int i = 0; i < n; i++)
        {
            Vector2 p = Vector2.Lerp(a, b, i / (float)n), q = Vector2.Lerp(a, b, (i + 1f) / n);
            c.Line(i % 2 == 0 ? p + side : p - side, i % 2 == 0 ? q - side : q + side, Wire, 3);
        }
        foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(a + side * s, b + side * s, 1.1f), ramp ?? Ramp.Steel, -1, Join.None);
    }

    /// <summary>A cable that hangs from a to b.</summary>
    public static void Cable(Canvas c, Vector2 a, Vector2 b, float sag) => c.Line(a, b, Wire, 1, sag);

    /// <summary>A drum that lies on its side: round from top to bottom.</summary>
    public static Form Roll(float left, float low, float w, float h) => Box(left, low, w, h) with
    {
        At = p => p.X > left && p.X < left + w && MathF.Abs((p.Y - low) / h * 2 - 1) is var d && d <= 1
            ? Vector3.Normalize(new(0, (p.Y - low) / h * 2 - 1, MathF.Sqrt(1 - d * d) + .01f)) : null,
    };

    /// <summary>Loose stones at the foot.</summary>
    public static void Stones(Canvas c, float left, float right, float size, int seed, int count = 5)
    {
        for (int i = 0; i < count; i++)
        {
            float s = size * (.5f + .6f * Noise.Hash(i, 1, seed));
            Cave.Boulder(c, V(float.Lerp(left + s * 1.3f, right - s * 1.3f, (i + Noise.Hash(i, 2, seed)) / count), s * .45f),
                s * 1.3f, s, i + seed);
        }
    }

    /// <summary>Dry grass.</summary>
    public static void Tufts(Canvas c, int seed, params float[] at)
    {
        foreach (float x in at)
            for (int i = -2; i <= 2; i++)
                c.Line(V(x + i, 0), V(x + i * 2.2f, 4 + Noise.Hash(i, (int)x, seed) * 5), IslandsRamps.Reed, 1 + (i & 1));
    }
}
