using static Tarnwel.Art.HoverChassis;

namespace Tarnwel.Art;

/// <summary>
/// The fire below hovering chassis: a white core in a blue mantle that licks at the ground with yellow tips. At work, when the
/// chassis stands on its feet, it burns low. The game draws it 2 pixels below the chassis.
/// </summary>
static class HoverFlames
{
    const int Frames = 8, Below = 2;

    public static readonly Sheet[] Sheets =
    [
        .. Flames("chassis_worker_hover", JetMouth, wide: 2.3f, full: 6, low: 3, -JetsAt, JetsAt),
        .. Flames("chassis_jet", JetMouth, wide: 2.7f, full: 7, low: 4, -JetsAt, JetsAt),
        .. Flames("chassis_garden_hover", CushionMouth, wide: 1.8f, full: 3, low: 2, -9, 0, 9),
        .. Flames("chassis_worker_hover_new", NewHovers.JetMouth, wide: 2.9f, full: 7, low: 4,
            -NewHovers.JetsAt, NewHovers.JetsAt),
        .. Flames("chassis_garden_hover_new", NewHovers.BloomMouth, wide: 3.6f, full: 6, low: 4, 0),
    ];

    /// <param name="mouth">Pixels from the ground to the nozzles.</param>
    /// <param name="full">Length of the flames in pixels.</param>
    /// <param name="low">Their length at work.</param>
    static Sheet[] Flames(string chassis, int mouth, float wide, int full, int low, params int[] nozzles) =>
    [
        Fire(chassis + "_flame", mouth, wide, full, nozzles),
        Fire(chassis + "_flame_work", mouth, wide * .85f, low, nozzles),
    ];

    static Sheet Fire(string name, int mouth, float wide, int length, int[] nozzles) =>
        new(name, 44, 12, Frames, foot: (22, 0), (c, frame) =>
        {
            // Neighbours don't breathe in step.
            for (int i = 0; i < nozzles.Length; i++) Flame(c, nozzles[i], mouth + Below, wide, length, frame + i * 3);
        });

    static void Flame(Canvas c, int x, int mouth, float wide, int length, int beat)
    {
        float reach = length + Timing.Wave(beat, Frames) * .8f + Timing.Wave(beat * 3, Frames) * .5f;
        for (int row = 0; row < reach; row++)
        {
            float t = row / reach, half = wide * MathF.Sqrt(1 - t), lean = Timing.Wave(beat * 2 - row, Frames) * t;
            for (int column = -4; column < 4; column++)
            {
                float off = MathF.Abs(column + .5f - lean) / half;
                if (off > 1) continue;
                float heat = (1 - t * .9f) * (1.25f - off);
                bool tip = t > .6f;
                c.Dot(x + column, mouth - 1 - row, tip ? Ramp.Amber : Ramp.Energy,
                    heat > .75f ? Tone.High : heat > .5f ? Tone.Lit : heat > .15f ? Tone.Base : Tone.Shadow);
            }
        }
    }
}
