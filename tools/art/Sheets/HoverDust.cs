using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// Dust that a hovering machine blows aside, to the right: puffs that roll away along the ground and thin out. Above each large
/// one flies a grain.
/// </summary>
static class HoverDust
{
    const int Frames = 8, Puffs = 4;

    public static readonly Sheet[] Sheets =
    [
        Blown("hover_dust", Ramp.DustCloud), Blown("hover_dust_desert", DesertRamps.Grain),
        Blown("hover_dust_snow", WinterRamps.Steam),
    ];

    static Sheet Blown(string name, Ramp ramp) => new(name, 26, 14, Frames, foot: (13, 1), (c, frame) =>
    {
        for (int i = 0; i < Puffs; i++)
        {
            // In one loop each puff gets to where the next one was.
            float t = (frame / (float)Frames + i) / Puffs, size = 3 * MathF.Sin(MathF.PI * MathF.Pow(t, .6f)) + .3f;
            c.Paint(Ball(V(-12 + 22 * Noise.Ease(t), size * .7f + 6 * t * t), size, size * .8f), ramp, Relief.None);
            if (size > 1.5f) c.Dot(-10 + 22 * Noise.Ease(t), size * 1.6f + 6 * t * t + 1, ramp, Tone.Lit);
        }
    });
}
