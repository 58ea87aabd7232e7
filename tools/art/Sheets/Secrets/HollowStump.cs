using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.WoodRamps;

namespace Tarnwel.Art;

/// <summary>
/// The stump of the forest's oldest tree, with its trunk lying beside it. Both are hollow, and a castaway once lived in them.
/// All is painted from the middle of the doorway. The game's <see cref="SecretForestKit"/> knows how wide that is and how far one
/// can walk inside; the tentacle and its plank are sheets of their own.
/// </summary>
static partial class HollowStump
{
    static readonly Ramp Glowcap = Ramp.Lamp(0x14504C, 0x28A088, 0x78E8B8, 0xE0FFE0);

    static Form Doorway =>
        PointedArch(.5f, 0, half: 37, tall: 84).Only(q => MathF.Abs(q.X - .5f) < 32 + 5 * Noise.At(q.Y * .09f, MathF.Sign(q.X)));

    public static readonly Sheet Outside = new("secret_forest", 360, 216, frames: 1, foot: (130, 2), (c, _) =>
    {
        var brush = new TreeBrush(c, Rind, seed: 31);
        Trunk(c, brush);
        Stump(c, brush);
        Entrance(c, brush);
        brush.ShelfFungi((-50, 128, 13), (-54, 116, 9), (48, 150, 11), (150, 66, 12), (164, 56, 8));
        brush.HangingLichen((-76, 150, 26), (96, 96, 18), (124, 92, 24));
        foreach (int x in (int[])[-104, -58, 52, 110, 196]) TreeBrush.Tuft(c, V(x, 0));
        foreach (var (x, size) in ((int, float)[])[(-47, 5), (-55, 3), (46, 4), (128, 4), (136, 6)]) Mushroom(c, V(x, 0), size);
    });

    static void Trunk(Canvas c, TreeBrush brush)
    {
        // A branch that has grown on it, and the log itself.
        brush.Bough(brush.Shaded, seamless: 8, (X: 140, Y: 80, Radius: 9), (152, 116, 6), (146, 140, 4), (158, 166, 2));
        var log = Limb((20, 62, 54), (100, 48, 52), (176, 40, 46)).Above(-1);
        c.Grow(Cut(log, q => q.X < 186 + 22 * Noise.At(q.Y * .22f, 4)), brush.Bark(twist: .03f).With(Mossy));
    }

    static Dab Mossy(Spot s, Dab d) =>
        s.Facing.Y + Noise.At(s.Place.X / 11, s.Place.Y / 4, seed: 2) * .6f > 1.02f ? new(Lichen, d.Light - .05f, Swell: .8f) : d;

    /// <summary>What is left of a mass where a condition holds: a Gap above 0 lies outside of it.</summary>
    static Mass Cut(Mass mass, Func<Vector2, bool> keep) =>
        mass with { SpotAt = q => keep(q) ? mass.SpotAt(q) : mass.SpotAt(q) with { Gap = 9 } };

    /// <summary>The height at which the storm broke the tree. Splinters stand out of it every 11 pixels.</summary>
    static float Broken(float x, int seed) =>
        168 - x * .42f + 34 * Noise.At(MathF.Floor(x / 11) * .9f, seed) - MathF.Abs((x + 990) % 11 - 4) * 3;

    static void Stump(Canvas c, TreeBrush brush)
    {
        // The far side of the hollow, a branch, the near side and the roots.
        var stem = Limb((0, -30, 76), (0, 50, 62), (-2, 130, 53), (-4, 220, 52)).Above(-1);
        c.Grow(Cut(stem, q => q.Y < Broken(-q.X * .5f, seed: 8) + 4), ((Skin)Hollow).With((_, d) => d with { Light = .3f }));
        brush.Bough(brush.Bark(), seamless: 10, (-44, 128, 10), (-70, 146, 7), (-84, 170, 4), (-104, 182, 2));
        c.Grow(Cut(stem, q => q.Y < Broken(q.X, seed: 3)), brush.Bark(bare: 182, twist: .05f));
        var rootBark = brush.Bark(twist: .05f).With(Mossy);
        brush.BareLimb(rootBark, seamless: 22, (-50, 70, 13), (-64, 32, 13), (-88, 12, 8), (-112, 7, 4), (-126, 0, 1.5f));
        brush.BareLimb(rootBark, seamless: 22, (50, 66, 12), (64, 28, 12), (86, 9, 7), (116, 0, 2));
    }

    static void Entrance(Canvas c, TreeBrush brush)
    {
        // The dark doorway, with a glow from the depths.
        foreach (var (x, y) in Piece.Cells(Doorway))
        {
            float glow = 1 - (V(x - 8, y * 1.2f) / 44).Length() + Noise.At(x * .3f, y * .05f) * .3f;
            c.Dot(x, y, glow > .45f ? Depths : Hollow,
                glow > .85f ? Tone.Lit : glow > .65f ? Tone.Base : glow > .2f ? Tone.Shadow : Tone.Outline);
        }
        // A thick rim of bark on both sides.
        var lip = brush.Bark(twist: .1f).Lightened(.12f);
        brush.BareLimb(lip, seamless: 16, (4, 112, 3), (-10, 86, 6), (-32, 60, 7), (-40, 26, 7), (-48, -2, 9));
        brush.BareLimb(lip, seamless: 16, (-2, 108, 3), (14, 84, 6), (34, 58, 7), (41, 24, 7), (50, -2, 9));
        brush.HangingLichen((-12, 80, 14), (15, 78, 10));
        Mushroom(c, V(14, 0), 4);
        Mushroom(c, V(21, 0), 2.5f);

        // The castaway's rag marks the way home.
        c.Paint(Shapes.Poly(-74, 152, -67, 147, -70, 128, -74, 133, -79, 124), Ramp.RedCloth, Relief.Strong);
    }

    static readonly Ramp Depths = new(0x16222A, 0x183434, 0x1E5048, 0x287060);

    static void Mushroom(Canvas c, Vector2 foot, float size)
    {
        var head = foot + V((Noise.Hash((int)foot.X) - .5f) * size, size * 1.9f);
        c.Paint(Capsule(foot, head, size * .24f + .4f), MushroomGills.Darker(1));
        c.Paint(Ball(head, size * 1.15f, size * .85f).Only(q => q.Y > head.Y - 1), Glowcap, Relief.None);
        if (size < 4) return;
        c.Paint(Ball(head - V(0, 1), size * 1.1f, size * .22f).Flat().Only(q => q.Y < head.Y - 1), Glowcap.Darker(1),
            Relief.None);
        foreach (var spot in (Vector2[])[V(-.5f, .25f), V(.1f, .5f), V(.55f, .15f)])
            c.Dot(head.X + spot.X * size, head.Y + spot.Y * size, Glowcap, Tone.High);
    }
}
