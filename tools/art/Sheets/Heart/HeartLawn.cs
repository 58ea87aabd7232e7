using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The lawn that grows on the plinth's deck once there is oxygen, as high in each column as the game's table says, and its two
/// guests, a ladybird and a bee.
/// </summary>
static class HeartLawn
{
    const int Wide = TreeLawnData.W, High = 24;

    /// <summary>Frames in which the lawn grows, and frames of a breath of wind that runs through it.</summary>
    const int GrowFrames = 32, SwayFrames = 16;

    public static readonly Sheet
        Grow = new("tree_lawn_grow", Wide, High, GrowFrames, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, grown: frame / (GrowFrames - 1f), wind: null), outlined: false),
        Sway = new("tree_lawn", Wide, High, SwayFrames, foot: (Wide / 2, 0),
            (c, frame) => Paint(c, grown: 1, wind: MathF.Tau * frame / SwayFrames), outlined: false),
        Bug = new("tree_lawn_bug", 9, 8, frames: 4, foot: (4, 1), (c, frame) =>
        {
            c.Paint(Pod(V(0, 2.5f), 2.6f, 2, boxy: 2), Ramp.Red, Relief.None);
            c.Dot(-1, 3, Ramp.Rubber, Tone.Outline);
            c.Dot(1, 2, Ramp.Rubber, Tone.Outline);
            c.Dot(2, 2, Ramp.Rubber, Tone.Shadow);
            c.Dot(frame % 2 - 1, 0, Ramp.Rubber, Tone.Shadow);
            if (frame < 2) return;   // it climbs in the first two frames, and flies in the others
            c.Line(V(0, 4), V(-3, frame == 2 ? 6 : 4), Ramp.Shine, Tone.High);
            c.Line(V(1, 4), V(3, frame == 2 ? 6 : 4), Ramp.Shine, Tone.High);
        }, outlined: false, midPixel: true),
        Bee = new("tree_lawn_bee", 9, 9, frames: 4, foot: (4, 3), (c, frame) =>
        {
            for (int x = -2; x <= 2; x++)
                for (int y = 0; y < 3; y++)
                    if (Math.Abs(x) < 2 || y == 1)
                        c.Dot(x, y, x % 2 == 0 ? Ramp.Hazard : Ramp.Rubber, x % 2 == 0 ? Tone.Lit : Tone.Shadow);
            int up = frame % 4 is 0 or 3 ? 5 : 3;
            c.Line(V(0, 3), V(-2, up), Ramp.Shine, Tone.High);
            c.Line(V(1, 3), V(2, up), Ramp.Shine, Tone.High);
        }, outlined: false, midPixel: true);

    /// <summary>The lawn, which spreads from the trunk. A breath of wind runs through it.</summary>
    /// <param name="grown">From 0 to 1; flowers open at 1.</param>
    /// <param name="wind">How far the breath of wind has come, in radians; null for none.</param>
    static void Paint(Canvas c, float grown, float? wind)
    {
        for (int column = 0; column < Wide; column++)
        {
            float off = MathF.Abs(column - Wide / 2f) / (Wide / 2f), up = Noise.Ease(Math.Clamp(grown * 1.7f - off * .7f, 0, 1));
            int top = (int)MathF.Round(TreeLawnData.TOP[column] * up);
            float gust = wind is { } way ? MathF.Sin(way - column * .09f) : 0;
            Blade(c, column, top, gust);
            bool flowers = grown >= 1 && top > 9 && Noise.Roll(column, 0, seed: 123) > .62f;
            if (flowers)
                c.Dot(column - Wide / 2 + MathF.Round(gust * .9f), top, column % 2 == 0 ? Ramp.Ivory : Ramp.Hazard, Tone.High);
        }
    }

    /// <summary>High blades swing farthest, with their tips.</summary>
    static void Blade(Canvas c, int column, int top, float gust)
    {
        for (int y = 0; y < top; y++)
        {
            float share = (y + 1f) / Math.Max(top, 1), lean = gust * share * share * Math.Min(top, 12) * .12f;
            int tone = share > .85f && top > 3 ? 4 : share > .55f ? 3 : share > .25f ? 2 : 1;
            c.Dot(column - Wide / 2 + MathF.Round(lean), y, Ramp.Leaf, Math.Max(1, tone - column % 3 / 2));
        }
    }
}
