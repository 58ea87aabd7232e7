namespace Tarnwel;

// Shows everything that the sign can show, one after the other. This is for the launch key "--netsign".
public sealed partial class NetSign
{
    // Lasts: seconds. Side: where the partner came from, −1 left, 1 right. Level: the signal, 0 to FULL. Back: whether it has
    // just come back to full. The row with Mode.Off, a full signal and no Back shows the friend's pause.
    static readonly (float Lasts, Mode Mode, int Side, int Level, bool Back)[] DEMO =
    [
        (6,             Mode.Waiting,   0, 3, false),
        (MARK_LIFE,     Mode.Joined,   -1, 3, false),
        (3,             Mode.Waiting,   0, 3, false),
        (MARK_LIFE,     Mode.Joined,    1, 3, false),
        (3,             Mode.Waiting,   0, 3, false),
        (MARK_LIFE,     Mode.Gone,      0, 3, false),
        (4,             Mode.Off,       0, 2, false),
        (4,             Mode.Off,       0, 1, false),
        (4,             Mode.Off,       0, 0, false),
        (MARK_LIFE,     Mode.Off,       0, 3, true),
        (4,             Mode.Off,       0, 3, false),
        (BROKEN_LIFE,   Mode.Broken,    0, 3, false),
        (MISMATCH_LIFE, Mode.Mismatch,  0, 3, false),
    ];

    static readonly float DEMO_LASTS = DEMO.Sum(static row => row.Lasts);

    /// <summary>Returns what the sign shows now in the demo, and sets "side" and "levelSince" to match.</summary>
    Moment DemoMoment()
    {
        float t = (float)(Now % DEMO_LASTS);
        int i = 0;
        for (; i < DEMO.Length - 1 && t >= DEMO[i].Lasts; i++) t -= DEMO[i].Lasts;
        var row = DEMO[i];
        (side, levelSince) = (row.Side, Now - t);
        return new(row.Mode, t, row.Level, row.Back ? t : -1, Paused: row is { Mode: Mode.Off, Level: FULL, Back: false });
    }
}
