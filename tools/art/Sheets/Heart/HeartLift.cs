using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// How gardeners get into the tree's dome: a lift folds out of the plinth's front and rises to the deck, and a door is cut into
/// the glass.
/// </summary>
static class HeartLift
{
    /// <summary>Frames in which the lift folds out and rises, and in which the door is cut into the glass.</summary>
    const int OutFrames = 10, UpFrames = 28, CutFrames = 14;

    /// <summary>Pixels by which the lift rises; the game lifts the gardener on it by as many (TreeCore.LIFT_RISE).</summary>
    const int Rise = 27;

    /// <summary>Pixels below the ground at which the game hangs the lift's sheets (TreeCore.LIFT_DROP).</summary>
    const int Sunk = 8;

    public static readonly Sheet
        Folds = new("plinth_lift_out", 36, 50, OutFrames, foot: (18, 0), (c, frame) => Paint(c, frame / (OutFrames - 1f), up: 0)),
        Rises = new("plinth_lift_up", 36, 50, UpFrames, foot: (18, 0),
            (c, frame) => Paint(c, unfolded: 1, Noise.Ease(frame / (UpFrames - 1f)) * Rise)),
        Portal = new("dome_portal", 34, 44, CutFrames, foot: (17, 0),
            (c, frame) => Door(c, frame / (CutFrames - 1f)), outlined: false);

    /// <param name="unfolded">How far the lift has folded out sideways, 0 to 1.</param>
    /// <param name="up">Pixels by which it has risen.</param>
    static void Paint(Canvas c, float unfolded, float up)
    {
        float half = 3 + 11 * unfolded, low = Sunk + 1, top = Sunk + 2 + up;
        if (up > 1)
            for (int i = 0; i < 2; i++)
            {
                // Scissors: two crossed pairs of bars that straighten as it rises.
                float from = low + up * i / 2, to = low + up * (i + 1) / 2, reach = 10 - up * .16f;
                c.Paint(Capsule(V(-reach, from), V(reach, to), 1.2f), Ramp.Steel.Darker(1), Relief.Soft);
                c.Paint(Capsule(V(reach, from), V(-reach, to), 1.2f), Ramp.Steel, Relief.Soft);
            }
        c.Paint(Box(-half, low - 1, half * 2, 3), Ramp.SteelDark, Relief.Strong);
        c.Paint(Box(-half, top, half * 2, 3), Ramp.SteelLight, Relief.Strong);
        c.HazardStripes((int)-half + 1, (int)top, (int)half * 2 - 2, 1);
        if (unfolded >= 1) foreach (int x in (int[])[-13, 12]) c.Dot(x, top + 1, Ramp.Green, Tone.Lit);
    }

    /// <summary>A cutter goes round the arch; then the pane in it fades away, and two short steel feet hold the arch.</summary>
    /// <param name="done">How much of this is over, 0 to 1.</param>
    static void Door(Canvas c, float done)
    {
        const int half = 13, high = 38;
        float cut = Math.Min(1, done / .6f), open = Math.Clamp((done - .6f) / .4f, 0, 1);
        for (int y = 0; y < high; y++)
            for (int x = -half; x < half; x++)
            {
                float r = V((x + .5f) / half, Math.Max(0, y - high + half) / (float)half).Length();
                if (r >= 1) continue;
                // The cutter's way round the arch: 0 at its left foot, 0.5 at the top, 1 at its right foot.
                float way = x < 0 ? y / 2f / high : 1 - y / 2f / high;
                bool rim = r > .87f, cutter = way > cut - .06f && cut < 1;
                if (rim && way <= cut) c.Dot(x, y, cutter ? Ramp.Energy : Ramp.Cyan, cutter ? Tone.High : 2 + (x + y & 1));
                else if (!rim && Noise.Hash(x, y, seed: 106) > open) c.Dot(x, y, Ramp.Pane, Tone.Edge);
            }
        if (cut < 1) return;
        c.Paint(Box(-half - 2, 0, 3, 5), Ramp.Steel, Relief.Strong);
        c.Paint(Box(half - 1, 0, 3, 5), Ramp.Steel, Relief.Strong);
    }
}
