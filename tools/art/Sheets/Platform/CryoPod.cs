using static Tarnwel.Art.FlightRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.PlatformRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A pod that keeps a spare body. The game plays its waking at 20 frames per second, and lets steam and water out of it from
/// 5.6 seconds on (CryoWake.FPS and STEAM_AT).
/// </summary>
static class CryoPod
{
    /// <summary>Frames of the waking.</summary>
    const int WakeFrames = 132;

    /// <summary>Frames of the pod as the game keeps it: asleep, while its lid opens, and at last empty.</summary>
    const int PodFrames = 17;

    /// <summary>Height at which the sleeper stands in the pod.</summary>
    const int SleeperY = 5;

    const float Fps = 20;

    /// <summary>Seconds after which the lid begins to rise.</summary>
    const float LidAt = 5.62f;

    /// <summary>Seconds after which the sleeper is awake.</summary>
    const float AwakeAt = 5.1f;

    static readonly Form Glass = Chamfer(-6, 3, 12, 21, cut: 2).Flat();

    // The first frame is the sleeper's. The others show the time from AwakeAt on, ten per second, in which the lid opens.
    public static readonly Sheet Pod = new("cryo_pod", 18, 32, PodFrames, foot: (9, 0), (c, frame) =>
        Paint(c, frame == 0 ? 0 : 5 + frame / 10f, frame < PodFrames - 1));

    public static readonly Sheet Waking = new("cryo_wake", 18, 32, WakeFrames, foot: (9, 0), (c, frame) =>
        Paint(c, frame / Fps, frame < WakeFrames - 1));

    /// <summary>The frost melts, the heart starts, the brine sinks, and the glass rolls up.</summary>
    /// <param name="time">Seconds since the waking began.</param>
    static void Paint(Canvas c, float time, bool occupied)
    {
        // Heights of the brine's surface and of the glass's lower edge.
        float level = 24 - 16 * Progress(time, 3.2f, 5.4f) - 5 * Progress(time, 5.9f, 6.3f),
            lid = 3 + 21 * Progress(time, LidAt, 6.3f);
        var p = new Piece(-9, 0, 18, 32);
        p.Add(Chamfer(-7, 0, 14, 29, cut: 3, cutBelow: 1), Enamel.Brighter(1), relief: 0);
        p.Recess(Glass, Padding, deep: 1, () => p.Ribs(Glass, every: 4, lying: true));
        p.Put(c);

        var body = c.Layer();
        var asleep = Posture.Stands with { NearHand = V(-3, 4), FarHand = V(2.4f, 4) };
        if (occupied) SpareBody.Paint(body, asleep.Moved(V(-.4f, SleeperY)), awake: time > AwakeAt);
        foreach (var (x, y) in Piece.Cells(Glass))
        {
            var flesh = body.Cell(x + 9, y, out int tone);
            if (y < level) c.Dot(x, y, Brine, InBrine(x, y, level, time, flesh, tone));
            else if (flesh != null) c.Dot(x, y, flesh, tone);
            if (Frosted(x, y, time)) c.Dot(x, y, Brine, Tone.Lit);

            // A reflection on the glass, and the glass's lower rim as it rises.
            if (y >= lid && x == -5 && y % 7 < 5) c.Dot(x, y, Brine, Tone.Lit);
            if (y == (int)lid && time > LidAt) c.Dot(x, y, BlueSteel, Tone.Lit);
        }
        Signal(c, time, occupied);
    }

    /// <summary>Tone of a pixel below the water's surface. flesh: the colour of the body there, or null beside it.</summary>
    static int InBrine(int x, int y, float level, float time, Ramp? flesh, int tone)
    {
        bool bubble = time > 1.6f && Noise.Hash(x, y - (int)(time * 12), seed: 3) > .95f,
            beat = time is > 2 and < 5 && time % .7f < .1f;
        if (bubble || level < 23 && y + 1 >= level) return Tone.High;
        if (flesh == null) return beat ? Tone.Base : Tone.Shadow;
        if (flesh == Hair || flesh == Shorts || tone <= Tone.Shadow) return Tone.Base;
        return flesh == Ramp.Ivory ? Tone.High : Tone.Lit;
    }

    static bool Frosted(int x, int y, float time)
    {
        float rim = Math.Max(MathF.Abs(x + .5f) / 6, MathF.Abs(y - 13) / 10.5f);
        return rim + .35f * Noise.Hash(x, y, seed: 8) > 1.2f + .2f * Progress(time, from: .6f, to: 2.6f);
    }

    static void Signal(Canvas c, float time, bool occupied)
    {
        var (ramp, lit) = !occupied ? (Ramp.Alarm, false)
            : time <= 0 ? (Ramp.Cyan, true)
            : time < AwakeAt ? (Ramp.Amber, time % .5f < .25f)
            : (Ramp.Green, true);
        c.ToneRows(V(-2, 25), ramp, lit ? ["3443", "3443"] : ["1221", "1221"]);
    }
}
