using static Tarnwel.Art.Form;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

/// <summary>
/// What the rift boss spits: the glob in flight, its burst, its puddle, and the drool that hangs from the eye after it. The game
/// repeats the numbers of frames and the heights (RiftSpit, RiftPuddle, RiftBoss.Eye).
/// </summary>
static class RiftGoo
{
    /// <summary>
    /// The glob in flight has a row of frames for each slope. In it the glob first grows, and then wobbles in a loop.
    /// </summary>
    const int Slopes = 11, GrowFrames = 8, LoopFrames = 4, RowFrames = GrowFrames + LoopFrames;

    public static readonly Sheet
        Spit = new("rift_spit", 48, 48, Slopes * RowFrames, foot: (24, 0), Glob, outlined: false),
        Burst = new("rift_spit_burst", 80, 80, frames: 16, foot: (40, 0), (c, frame) => Splash(c, frame / 15f), outlined: false),
        Puddle = new("rift_spit_puddle", 64, 14, frames: 16, foot: (32, 0), Spread, outlined: false),
        Drool = new("rift_drool", 12, 40, frames: 20, foot: (6, 0), (c, frame) => Drip(c, frame / 19f), outlined: false);

    /// <summary>Drops that run together, dark at the rim. The higher the heat, the brighter they are.</summary>
    static void Drops(Canvas c, float heat, params (Vector2 At, float R)[] drops)
    {
        float Thickness(Vector2 p) =>
            drops.Sum(d => MathF.Pow(Math.Max(0, 1 - (p - d.At).LengthSquared() / (d.R * d.R * 2.4f + .01f)), 2));
        for (int y = 0; y < c.Height; y++)
            for (int x = -c.Width / 2; x < c.Width / 2; x++)
            {
                var p = V(x + .5f, y + .5f);
                float thick = Thickness(p), lit = thick - Thickness(p + V(-1, 1.2f));
                if (thick < .34f) continue;
                Goo.Dot(c, x, y, (int)(heat - 3.6f + Math.Min(thick, 1.4f) * 2.6f + Math.Clamp(lit * 5, -1, 1.2f)));
            }
    }

    /// <summary>A glob that flies to the left, from a climb of 20° in the first row to a dive of 80° in the last.</summary>
    static void Glob(Canvas c, int frame)
    {
        int column = frame % RowFrames;
        float slope = (20 - frame / RowFrames * 10) * MathF.PI / 180, wobble = column * MathF.Tau / LoopFrames;
        float size = 1 - .72f * MathF.Pow(Math.Max(0, 1 - column / (float)GrowFrames), 2);
        Vector2 back = V(MathF.Cos(slope), -MathF.Sin(slope)), aside = V(-back.Y, back.X);
        (Vector2, float) Drop(float behind, float off, float r) => (V(0, 24) + (back * behind + aside * off) * size, r * size);
        Drops(c, heat: 7, Drop(-2, 0, 9.4f + MathF.Sin(wobble) * .6f), Drop(6, MathF.Cos(wobble) * 2.4f, 6),
            Drop(13, -MathF.Sin(wobble) * 2.6f, 3.8f), Drop(19, MathF.Cos(wobble) * -3, 2.2f),
            Drop(5 + MathF.Sin(wobble) * 3, 9, 2.4f), Drop(5 - MathF.Sin(wobble) * 3, -9, 2.2f));
    }

    /// <summary>A core that swells into a ragged ring, which tears into strings of falling drops.</summary>
    static void Splash(Canvas c, float time)
    {
        const int Strings = 22;
        float flown = 1 - MathF.Pow(1 - time, 4);
        List<(Vector2, float)> drops = [(V(0, 40), Math.Max(0, 14 + time * 30 - time * time * 420))];
        for (int i = 0; i < Strings; i++)
        {
            float turn = (i + Noise.Roll(i) * 1.6f) * MathF.Tau / Strings, fast = MathF.Pow(Noise.Roll(i, 1), 1.6f);
            var thrown = Toward(turn) * (8 + (9 + fast * 19) * flown);
            for (int k = 0; k < 1 + fast * 4; k++)
            {
                var at = V(0, 42 - time * time * (26 - fast * 20 + k * 3)) + thrown * (1 - k * .11f);
                float gone = MathF.Sqrt(time) * (.72f + Noise.Hash(i, k, seed: 2) * .4f + k * .08f);
                drops.Add((at, Math.Max(0, (5.6f - fast * 2.8f - k * .3f) * (1 - gone))));
            }
        }
        Drops(c, 8 - MathF.Sqrt(time) * 3, [.. drops]);
    }

    /// <summary>
    /// The puddle: six frames in which it spreads, four in which bubbles rise and pop, and six in which it dries.
    /// </summary>
    static void Spread(Canvas c, int frame)
    {
        float spread = Math.Min(1, (frame + 1.5f) / 6.5f), wet = Math.Min(1, (16 - frame) / 7f),
            half = 29 * spread * (.6f + .4f * wet);
        for (int x = -(int)half; x < half; x++)
        {
            float top = (9.5f - 5 * spread) * MathF.Sqrt(Math.Max(0, 1 - x * x / (half * half)))
                * (.6f + Noise.At(x * .16f + 9) * .6f) * wet;
            bool gleams = wet == 1 && Noise.At(x * .3f + 9, frame % 4 * .6f, seed: 1) > .6f;
            for (int y = 0; y < top - (1 - wet) * Noise.At(x * .3f + 9, 0, seed: 2); y++)
                Goo.Dot(c, x, y, (int)((y + 1 >= top ? gleams ? 7 : 5 : y == 0 ? 2 : 4) * (.55f + .45f * wet)));
        }
        if (frame is < 6 or > 9) return;
        string[][] bubble = [["3"], [".3.", "3.3"], [".33.", "3..3", "3..3"], ["3...3", ".....", "..3..", "....."]];
        foreach (var (x, ahead) in ((int, int)[])[(-13, 0), (3, 2), (14, 1)])
            c.ToneRows(V(x, 4), Goo.Around[6], bubble[(frame + ahead) % 4]);
    }

    /// <summary>A drop swells, sinks on a thread, and falls; the thread draws back.</summary>
    static void Drip(Canvas c, float time)
    {
        const float Snaps = .62f;
        float sunk = 3 + 20 * MathF.Pow(Math.Min(time, Snaps) / Snaps, 2), after = Math.Max(0, time - Snaps) / (1 - Snaps);
        for (int i = 0; i < sunk * (1 - after); i++) Goo.Dot(c, 0, 39 - i, i < 4 ? 5 : 4);
        Drops(c, heat: 6.4f, (V(.5f, 39), 3.4f * (1 - time)),
            (V(.5f, 39 - sunk - after * (10 + after * 22)), 1.8f + Math.Min(time, Snaps) * 1.6f));
    }
}
