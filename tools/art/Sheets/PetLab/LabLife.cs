using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;

namespace Tarnwel.Art;

/// <summary>The green water of the pet lab, and what lives in it.</summary>
static class LabLife
{
    /// <summary>Water that is lighter towards its top. Rays slant through it.</summary>
    /// <param name="low">Height of the water's foot.</param>
    /// <param name="deep">Pixels from there to the lightest water.</param>
    public static void Water(Piece p, Form form, float low, float deep) =>
        SetTones(p, form, GreenGlow, (q, n) => Dither.Step((int)q.X, (int)q.Y,
            .5f + n.Z * n.Z * .7f + (q.Y - low) / deep + (Noise.At((q.X + q.Y * .45f) * .09f) > .62f ? .45f : 0), steps: 2));

    public static void Weed(Piece p, Form within, Vector2 root, float tall, int seed) =>
        SetTones(p, Box(root.X - 6, root.Y, 12, tall).Only(q =>
            MathF.Abs(q.X - root.X - 2.5f * MathF.Sin(q.Y * .22f + seed)) < 2.6f * (1.2f - (q.Y - root.Y) / tall)).And(within),
            GreenGlow, (_, _) => (seed & 1) * .5f + .5f);

    public static void Bubbles(Piece p, Vector2 at, int count)
    {
        for (int i = 0; i < count; i++)
        {
            float r = 1.2f + Noise.Hash(i, (int)at.X) * 1.2f;
            SetTones(p, Ring(at + V(i % 2 * 3, i * 7), r + .5f, r - .7f), GreenGlow, (_, _) => 3.5f);
        }
    }

    /// <param name="face">1 if the fish looks right, −1 if it looks left.</param>
    public static void Fish(Piece p, Vector2 at, int face) => SetTones(p,
        Ball(at, 3.4f, 1.9f).Or(Slab(at - V(2 * face, 0), at + V(-6 * face, 2.5f), at + V(-6 * face, -2.5f))), Gold,
        (q, n) => (q - at - V(1.5f * face, .5f)).Length() < .8f ? 0 : 2.2f + n.Y);

    /// <summary>A jellyfish with its tentacles below it. r: radius of its bell.</summary>
    public static void Jellyfish(Piece p, Vector2 at, float r)
    {
        for (float x = 1.5f - r; x < r - 1; x += 2.5f)
            for (int y = 0; y < r * 2.6f - MathF.Abs(x); y++)
                p.Dot(at.X + x + MathF.Sin(y * .5f + x), at.Y - y, Cream, 1.5f - y * .04f);
        SetTones(p, Ball(at, r).Only(q => q.Y > at.Y - 1), Cream, (_, n) => 1.6f + n.Y + n.Z * .8f);
        SetTones(p, Ball(at + V(0, r * .3f), r * .4f, r * .25f), Gold, (_, _) => 2.5f);
    }

    /// <summary>An axolotl: a wide head with feathery gills, short paws and a finned tail.</summary>
    /// <param name="beat">Where the tail is in its stroke, from 0, the highest, to 1.</param>
    /// <param name="face">1 if it looks right, −1 if it looks left.</param>
    public static void Axolotl(Piece p, Vector2 at, float size, float beat, int face = 1)
    {
        Vector2 At(float x, float y) => at + V(x * face, y) * size;
        // A limb from (x, y), bent towards (bx, by), to its tip at (tx, ty).
        Form Limb(float x, float y, float bx, float by, float tx, float ty, float thick, float thin) =>
            Horn(At(x, y), At(bx, by), At(tx, ty), Math.Max(.8f, thick * size), Math.Max(.6f, thin * size));
        void Part(Form form, Ramp ramp, float tone)
        {
            // A dark edge below and at the left.
            SetTones(p, form.Moved(0, -1).Or(form.Moved(-1, 0)), GreenGlow, (_, _) => 1);
            SetTones(p, form, ramp, (_, n) => tone + n.Y * 1.2f + n.Z * .6f);
        }
        // The tail's fin, the far paws, the body with the tail, the near paws.
        Part(Limb(4, 0, -26, -14, -42, 10 - beat * 14, 9, 5), GreenGlow, tone: 2.6f);
        foreach (int x in (int[])[-6, 15]) Part(Limb(x, -4, x + 5, -11, x + 8, -12, 2.4f, 2), Cream, Tone.Shadow);
        Part(Limb(14, 0, -24, -14, -41, 9 - beat * 14, 10, .8f), Cream, tone: 1.8f);
        foreach (int x in (int[])[-11, 7]) Part(Limb(x, -7, x - 1, -13, x - 6, -15, 2.8f, 2), Cream, tone: 1.8f);
        // Gills.
        foreach (int side in (int[])[-1, 1])
            foreach (var (x, y) in ((int, int)[])[(23, 4), (21, 13), (14, 19)])
                Part(Limb(20 + side * 8, 5, 20 + side * x * .85f, y - 4, 20 + side * x, y, 1.4f, 2.6f), Gold, tone: 1.9f);
        // Head, eyes and smile.
        Part(Pod(At(20, 3), 14.5f * size, 10.5f * size, boxy: 2.3f), Cream, tone: 2.4f);
        foreach (int x in (int[])[14, 29])
            SetTones(p, Ball(At(x, 3), Math.Max(.8f, 2.3f * size)), GreenGlow, (_, n) => n.Y > .3f && n.X < 0 ? 4 : 0);
        if (size > .6f) p.Wire(At(18, -1), At(25, -1), GreenGlow, Tone.Shadow, sag: 1.6f);
    }
}
