using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// The roots under a cave: one round of sixteen pictures, cut into four sheets. While the cave is awake, drops of light climb in
/// them; while it sleeps, dull knots sink. The game fades one set into the other, so both sway alike.
/// </summary>
static class DenRoots
{
    /// <summary>
    /// Size of a sheet, and how much of it lies below the ground. The game hangs and cuts the roots by it (Cave.ROOT_DEPTH and
    /// ROOT_OVER).
    /// </summary>
    const int Wide = 120, Tall = 208, Deep = 180;

    /// <summary>Frames of a sheet, and of the whole round.</summary>
    const int Frames = 4, Round = 4 * Frames;

    /// <summary>Number of roots, and of the stretches from which each is drawn.</summary>
    const int Strands = 9, Steps = 10;

    public static readonly Sheet[] Sheets =
        [.. "abcd".SelectMany((letter, part) => new[]
        {
            Set($"{letter}", part, awake: true), Set($"{letter}_sleep", part, awake: false),
            Set($"{letter}_winter", part, awake: true, frozen: true),
            Set($"{letter}_sleep_winter", part, awake: false, frozen: true),
        })];

    static Sheet Set(string name, int part, bool awake, bool frozen = false) =>
        new($"root_cave_{name}", Wide, Tall, Frames, foot: (Wide / 2, Deep), (c, frame) =>
        {
            Paint(c, turn: (part * Frames + frame) / (float)Round, awake);
            if (frozen) c.Repaint(UnderSnow);
        }, outlined: false);

    /// <summary>
    /// Takes away the uppermost 11 to 14 pixels below the ground: snow hides the roots there. In the ice under it they are seen.
    /// </summary>
    static Ramp? UnderSnow(int x, int y, Ramp root) =>
        y >= 0 || y < -11 - Noise.Hash((x + Wide) / 4, 3, seed: 71) * 3 ? root : null;

    /// <param name="turn">Share of the round that is over, 0 to 1.</param>
    static void Paint(Canvas c, float turn, bool awake)
    {
        foreach (int i in Enumerable.Range(0, Strands).OrderByDescending(i => Math.Abs(i - Strands / 2)))
        {
            // How far the root leans to a side, from −4 to 4; the middle one is the longest.
            float way = i - Strands / 2, reach = way == 0 ? Deep - 6 : 60 + Noise.Roll(i, 0, seed: 71) * 92;
            float Thick(float t) => (way == 0 ? 5.5f : 3.8f - Math.Abs(way) * .3f) * (1 - t * .85f);
            float sway = MathF.Sin(turn * MathF.Tau + i) * 2;
            Vector2 Along(float t) =>
                V(way * (2.5f + 9.5f * t) + (MathF.Sin(t * 7 + i) * 4 + sway * t) * t, 8 - Math.Abs(way) * 1.5f - t * reach);
            c.Grow(Limb([.. Enumerable.Range(0, Steps + 1).Select(k => Knot(Along(k / (float)Steps), Thick(k / (float)Steps)))]),
                SkinOf(NightRamps.Root).Lightened(.1f).Rings(step: 7, twist: .8f, deep: 0));
            for (int drop = 0; drop < 3; drop++)
            {
                // 0 at the top of the root, 1 at its tip. Awake, a drop climbs the whole root in a round; asleep, it sinks by a
                // third, to where the next one began.
                float t = ((awake ? 1 - turn : turn / 3) + drop / 3f + Noise.Roll(i, 1, seed: 71)) % 1;
                var knot = Ball(Along(t), Math.Max(.8f, Thick(t) * .6f));
                if (awake) c.Paint(knot.Flat(), Ramp.Maw.Brighter(t < .3f ? 1 : 0), Relief.None);
                else c.Paint(knot, NightRamps.Gore, Relief.None);
            }
        }
    }
}
