using static Tarnwel.Art.SkyRamps;

namespace Tarnwel.Art;

/// <summary>
/// Birds high in the sky: little more than two wings. The game shows frame number "glide" while a bird glides: its wings are
/// held out there. SkyBirds.KINDS repeats that number.
/// </summary>
static class FarBirds
{
    public static readonly Sheet[] All =
    [
        Bird("sky_bird_a",    frames: 10, glide: 3,  wing: 6.5f, Crow),
        Bird("sky_bird_b",    frames: 16, glide: 14, wing: 8,    Gull),
        Bird("sky_bird_c",    frames: 8,  glide: 3,  wing: 7.5f, Kite),
        Bird("sky_birdlet_d", frames: 6,  glide: 2,  wing: 3.4f, Crow),
        Bird("sky_birdlet_e", frames: 8,  glide: 2,  wing: 2.8f, Kite),
        Bird("sky_birdlet_f", frames: 6,  glide: 2,  wing: 3.8f, Gull),
    ];

    /// <param name="wing">Length of a wing in pixels.</param>
    static Sheet Bird(string name, int frames, int glide, float wing, Ramp ramp)
    {
        int half = (int)wing + 3;
        return new(name, 2 * half, 2 * half, frames, foot: (half, 0),
            (c, frame) => Fly(c, new(.5f, half + .5f), (frame - glide) * MathF.Tau / frames, wing, ramp), outlined: false);
    }

    /// <summary>Paints a bird. The tip of its wing goes a little ahead of the arm, so that the wing bends.</summary>
    /// <param name="beat">Radians since the last time that the wings were held out.</param>
    static void Fly(Canvas c, Vector2 at, float beat, float wing, Ramp ramp)
    {
        bool large = wing > 5;
        float arm = .4f - .75f * MathF.Sin(beat), hand = .1f - .95f * MathF.Sin(beat + .3f);
        at.Y += large ? MathF.Round(.7f * MathF.Sin(beat)) : 0;
        // The right wing looks a little shorter.
        foreach (float side in (float[])[.8f, -1])
        {
            var wrist = at + new Vector2(side * MathF.Cos(arm), MathF.Sin(arm)) * wing * .5f;
            var tip = wrist + new Vector2(side * MathF.Cos(hand), MathF.Sin(hand)) * wing * .55f;
            if (large) c.Line(at - Vector2.UnitY, wrist - Vector2.UnitY, ramp, Tone.Base);
            c.Line(wrist, tip, ramp, large ? Tone.Shadow : Tone.Base);
            c.Line(at, wrist, ramp, large ? Tone.Lit : Tone.Shadow);
        }
        c.Dot(at.X, at.Y - 1, ramp, Tone.Shadow);
        if (!large) return;
        c.Line(at + new Vector2(-3, -2), at + new Vector2(1, -1), ramp, Tone.Base);
        c.Line(at + new Vector2(1, -1), at + new Vector2(3, -1), ramp, Tone.High);
    }
}
