using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// What all props, the relics of an older world, have in common: rust, sand at the foot, broken glass, lattices, loose cables.
/// </summary>
static class Relic
{
    /// <summary>The colour of thin things. It has no outline, which would close a lattice to a wall.</summary>
    public static readonly Ramp Wire = IslandsRamps.Rope;

    /// <summary>
    /// The picture of a prop, "wide" by "high" pixels with a margin of two more on each side. Its size is in the game's PropKitData,
    /// too.
    /// </summary>
    public static Sheet Still(string name, int wide, int high, Action<Canvas> paint) =>
        new("prop_" + name, wide + 4, high + 4, frames: 1, foot: (wide / 2 + 2, 2), (c, _) => paint(c));

    /// <summary>
    /// A moving part of a prop, in frames just large enough for it. "left" and "low" are the frame's lower left corner as seen from
    /// the prop's foot, unless PropKitData puts this sheet elsewhere.
    /// </summary>
    public static Sheet Live(string name, int left, int low, int wide, int high, Action<Canvas, int> paint, int frames = 8) =>
        new($"prop_{name}_live", wide, high, frames, foot: (-left, -low), paint);

    /// <summary>An empty piece as large as the prop, with room below the ground for what lies askew.</summary>
    public static Piece Blank(Canvas c, int seed) => new(-c.Width / 2 - 8, -16, c.Width + 16, c.Height + 24, seed);

    /// <summary>Years in the open: these paints flake off to rust, water leaves streaks, dust settles.</summary>
    public static void Age(Piece p, params Ramp[] paints)
    {
        p.Chip(amount: .46f, RelicRamps.Rusty, paints);
        p.Streak(amount: .42f, RelicRamps.Rusty, length: 13);
        p.Dust(amount: .25f, Ramp.Dust, splash: 9);
    }

    /// <summary>Puts a thing down that somebody still looks after: it is only a little worn.</summary>
    public static void PutWellKept(Canvas c, Piece p)
    {
        p.Chip(amount: .33f, RelicRamps.Rusty, RelicRamps.Yellow, RelicRamps.Blue, RelicRamps.White, RelicRamps.Khaki);
        p.Streak(amount: .3f, RelicRamps.Rusty, length: 9);
        p.Put(c);
        Piece.Bury(c, Ramp.Dust);
    }

    public static void Tyre(Piece p, float x, float y, float r, Ramp hub)
    {
        p.AddSmooth(Ring(V(x, y), r, r * .4f), Ramp.Rubber.Brighter(1), relief: 2);
        p.AddSmooth(Ball(V(x, y), r * .56f), hub);
        p.PivotPin(V(x, y), r * .2f + .6f);
    }

    /// <summary>A cable that hangs from a to b.</summary>
    public static void Cable(Canvas c, Vector2 a, Vector2 b, float sag) => c.Line(a, b, Wire, Tone.Shadow, sag: sag);

    /// <summary>A drum that lies on its side: round from top to bottom.</summary>
    public static Form Roll(float left, float low, float w, float h) => Box(left, low, w, h) with
    {
        NormalAt = p =>
        {
            // −1 at the lower edge, 1 at the upper one.
            float up = (p.Y - low) / h * 2 - 1;
            if (p.X <= left || p.X >= left + w || MathF.Abs(up) > 1) return null;
            return Vector3.Normalize(new(0, up, MathF.Sqrt(1 - up * up) + .01f));
        },
    };

    /// <summary>Loose stones on the ground.</summary>
    /// <param name="size">Usual height of a stone in pixels.</param>
    public static void Stones(Canvas c, float left, float right, float size, int seed, int count = 5)
    {
        for (int i = 0; i < count; i++)
        {
            float high = size * (.5f + .6f * Noise.Roll(i, 1, seed)), half = high * 1.3f;
            float x = float.Lerp(left + half, right - half, (i + Noise.Roll(i, 2, seed)) / count);
            Cave.Boulder(c, V(x, high * .45f), half, high, i + seed);
        }
    }

    /// <summary>A tuft of dry grass at each x.</summary>
    public static void TuftsAt(Canvas c, int seed, params float[] at)
    {
        foreach (float x in at)
            for (int i = -2; i <= 2; i++)
                c.Line(V(x + i, 0), V(x + i * 2.2f, 4 + Noise.Hash(i, (int)x, seed) * 5), IslandsRamps.Reed, 1 + (i & 1));
    }
}
