/*
 * Draws the reeds, buoy, old anchor and mooring posts, each as a sheet whose function paints one
 * frame from points measured from the foot, with y upwards. Later shapes cover earlier ones, so
 * the order of calls matters. Reeds and buoy move by whole turns in 16 frames, which lets the last
 * frame lead back into the first. The anchor's drawing is shared with the stranded hull.
 */
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What grows on the shore, and what seafarers have left there.</summary>
[NotInGame]
static class IslandsShore
{
    public static readonly Sheet
        Reeds = new("reeds", 64, 60, frames: 16, foot: (32, 3), (c, frame) =>
        {
            for (int i = 0; i < 17; i++)
            {
                // Rolls depend on the reed's index and not on the frame, so a reed keeps its place
                // and height while it moves.
                float root = (Noise.Roll(i, 1, seed: 170) - .5f) * 34, high = 20 + Noise.Roll(i, 2, seed: 170) * 30;
                // The phase falls with root, so the wave travels right: a reed at 17 lags the
                // middle by about 1 radian, or 2.6 frames.
                float sway = 3 + 2.5f * MathF.Sin(frame * MathF.Tau / 16 - root * .06f) + (Noise.Roll(i, 3, seed: 170) - .5f) * 6;
                // The square keeps the root still and bends the tip most: halfway up, only a
                // quarter of the sway applies.
                Vector2 At(float t) => V(root + sway * t * t, high * t);
                // Fifty steps give a reed of 50 pixels one dot per row; a taller one would show
                // gaps.
                for (float t = 0; t < 1; t += .02f)
                    c.Dot(At(t).X, At(t).Y, IslandsRamps.Reed, t < .35f ? Tone.Shadow : i % 3 + 1);
                if (i % 2 == 0) c.Paint(Capsule(At(.86f), At(1), 1.3f), Ramp.Bark, Relief.None);
            }
        }),
        Buoy = new("buoy", 34, 50, frames: 16, foot: (17, 6), (c, frame) =>
        {
            // Rounding moves the buoy by whole pixels: up 1 in frames 14 to 2, down 1 in 6 to 10.
            float lean = .16f * Timing.Wave(frame, period: 16), rise = MathF.Round(MathF.Cos(frame * MathF.Tau / 16));
            Vector2 Lean(float x, float y) => V(x + y * lean, y - x * lean + rise);
            c.Paint(Capsule(Lean(0, 3), Lean(0, 9), 8.5f), Ramp.Red, Relief.Strong);
            c.Paint(Slab(Lean(-9, 5), Lean(-9, 8), Lean(9, 8), Lean(9, 5)), Ramp.Ivory, Relief.None);
            foreach (int side in (int[])[-1, 1])
                c.Paint(Capsule(Lean(side * 5, 15), Lean(side * 2, 32), 1), Ramp.SteelDark.Brighter(1));
            c.Line(Lean(-4, 22), Lean(4, 22), Ramp.Steel, Tone.Lit);
            c.Paint(Slab(Lean(-4, 31), Lean(-4, 34), Lean(4, 34), Lean(4, 31)), Ramp.Steel, Relief.Strong);
            if (frame % 8 < 3) c.Light(Lean(0, 37), radius: 2.6f, Ramp.Amber, lightScale: .7f);
            else c.Paint(Ball(Lean(0, 37), 2.6f), Ramp.Copper);
        }),
        OldAnchor = new("old_anchor", 62, 52, frames: 1, foot: (30, 3), (c, _) =>
        {
            Anchor(c, V(0, 20), size: 24, lean: -.5f, Ramp.Copper);
            // The rope starts at the ring's middle, which size 24 and lean -.5 put near (-12, 42);
            // change them together.
            c.Line(V(-12, 42), V(26, 3), IslandsRamps.Rope, Tone.High, sag: 6);
            c.Line(V(-12, 41), V(26, 2), IslandsRamps.Rope, Tone.Lit, sag: 6);
            c.Paint(Ball(V(0, 0), 22, 4).And(Box(-24, 0, 50, 8)), IslandsRamps.Sand, Relief.Strong);
        }),
        Mooring = new("mooring_posts", 72, 40, frames: 1, foot: (36, 3), (c, _) =>
        {
            int[] high = [30, 22, 26];
            for (int i = 0; i < 3; i++)
            {
                float x = -28 + i * 24;
                c.Paint(Drum(x, 0, 7, high[i]), Ramp.Bark, Relief.Strong);
                c.Paint(Drum(x, 0, 7, 7), IslandsRamps.Turf, Relief.None);
                c.Paint(Box(x - 1, high[i] - 7, 9, 3), Ramp.Dust);
                // Runs from the previous post's right side to this one's left edge, at the height
                // of their bands.
                if (i > 0) c.Line(V(x - 18, high[i - 1] - 6), V(x, high[i] - 6), IslandsRamps.Rope, Tone.High, sag: 5);
            }
        });

    /// <summary>An anchor: shaft, stock, ring and two flukes.</summary>
    /// <param name="at">Middle of the shaft.</param>
    /// <param name="size">About half the anchor's height in pixels.</param>
    /// <param name="lean">Radians by which it leans to the right.</param>
    public static void Anchor(Canvas c, Vector2 at, float size, float lean, Toned ramp)
    {
        var (sin, cos) = MathF.SinCos(lean);
        // x and y are those of an upright anchor with a size of 20.
        Vector2 Lean(float x, float y) => at + V(x * cos + y * sin, y * cos - x * sin) * size / 20;
        c.Paint(Ring(Lean(0, 21), size * .2f, size * .1f), ramp);
        c.Paint(Capsule(Lean(0, -16), Lean(0, 17), size * .1f), ramp, Relief.Strong);
        c.Paint(Capsule(Lean(-9, 11), Lean(9, 11), size * .07f), ramp, Relief.Strong);
        foreach (int side in (int[])[-1, 1])
        {
            c.Paint(Capsule(Lean(0, -16), Lean(side * 11, -9), size * .1f), ramp);
            // The tip's radius stays 1 at any size, so an anchor of size 24 tapers from 2.4, one
            // of size 10 not at all.
            c.Paint(Capsule(Lean(side * 11, -9), Lean(side * 14, 0), size * .1f, 1), ramp);
            c.Paint(Slab(Lean(side * 15, 5), Lean(side * 8, -3), Lean(side * 16, -5)), ramp);
        }
    }
}
