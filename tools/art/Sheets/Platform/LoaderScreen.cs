using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Shapes;

namespace Tarnwel.Art;

/// <summary>
/// The screen beside the shaft: its plates part, it lights up, types, ticks the job off, goes dark and shuts. The game sounds
/// each step at its frame.
/// </summary>
static class LoaderScreen
{
    /// <summary>The frames in which each step begins, and the number of all frames.</summary>
    const int On = ShuttleLoader.ON, SnowThins = 15, Typing = ShuttleLoader.OPEN, Done = ShuttleLoader.DONE, Off = ShuttleLoader.OFF,
        Shut = ShuttleLoader.SHUT, Frames = ShuttleLoader.ALL;

    public static readonly Sheet Sheet = new("shuttle_loader", 40, 20, Frames, foot: (20, 0), (c, frame) =>
    {
        var p = new Piece(-20, 0, 40, 20);
        p.Mark(Box(-20, 0, 40, 20), BlueSteel.Darker(1.5f));
        if (frame is >= On and < Shut) Glow(p, frame);
        if (frame is >= Typing and < Done) Progress(p, (frame - Typing) / (Done - Typing - 1f));
        if (frame is >= Done and < Off) p.Mark(Poly(-7, 10, -5, 12, -2, 9, 5, 17, 7, 15, -2, 4), Ramp.Green.Brighter(1));
        Plates(p, default, Math.Min(Math.Min(frame / (On - 1f), (Frames - 1 - frame) / (Frames - 1f - Shut)), 1));
        p.Put(c, relief: 0);
    }, outlined: false);

    /// <summary>Two plates. To open, one slides up into the hull and the other down.</summary>
    public static void Plates(Piece p, Vector2 foot, float open)
    {
        int high = (int)MathF.Round(10 * (1 - open));
        if (high == 0) return;
        p.Add(Box(foot.X - 20, foot.Y, 40, high), Ramp.Teal, relief: 0);
        p.Add(Box(foot.X - 20, foot.Y + 20 - high, 40, high), Ramp.Teal.Brighter(.5f), relief: 0);
        foreach (int y in (int[])[high - Math.Min(high, 2), 20 - high])
            p.HazardStripes(Box(foot.X - 20, foot.Y + y, 40, Math.Min(high, 2)), every: 6);
    }

    /// <summary>The picture opens from a line, snows, and shrinks to a line again.</summary>
    static void Glow(Piece p, int frame)
    {
        if (frame == On || frame >= Off)
        {
            int half = frame == On ? 18 : 18 - 5 * (frame - Off);
            p.Mark(Box(-half, 9, 2 * half, 1), Ramp.Energy.Brighter(2));
            return;
        }
        foreach (var (x, y) in Piece.Cells(Box(-19, 1, 38, 18)))
        {
            bool snow = Noise.Hash(x, y, frame) > .55f + Math.Max(0, frame - SnowThins) * .08f;
            if (frame < Typing && snow) p.Dot(x, y, Ramp.Energy, 2 + (int)(3 * Noise.Hash(y, x, frame)));
            else p.Dot(x, y, PlatformRamps.Brine, y % 2);
        }
    }

    /// <summary>Eleven glyphs, sixteen dots, and a bar.</summary>
    static void Progress(Piece p, float share)
    {
        // How many of "count" signs are there by now; rounding must not keep the last one back.
        int Typed(float from, float to, int count) => (int)(Math.Clamp((share - from) / (to - from), 0, 1) * count + .0001f);
        for (int i = 0; i < Typed(0, .34f, count: 11); i++)
            foreach (var (x, y) in Piece.Cells(Box(-18 + 3 * i, 13, 2, 4)))
                if (Noise.Hash(x, y, seed: 5) > .3f) p.Dot(x, y, Ramp.Energy, Tone.High);
        for (int i = 0; i < Typed(.34f, .66f, count: 16); i++) p.Dot(-18 + 2 * i, 10, Ramp.Energy, Tone.Lit);
        if (share <= .66f) return;
        p.Mark(Box(-18, 3, 36, 5), Ramp.Energy.Darker(1));
        p.Mark(Box(-17, 4, Math.Max(1, Typed(.66f, 1, count: 34)), 3), Ramp.Green.Brighter(1));
    }
}
