namespace Tarnwel;

// Developers have no free buttons on the pad, so Start and Select do something else when held.
public static partial class GameInput
{
    /// <summary>Seconds for which a button is held to count as a long press.</summary>
    const float PAD_HOLD = 1;

    /// <summary>Real time in seconds since which the button is held; −1 when it isn't.</summary>
    [Lasting(Because.INPUT)] static double startDownAt = -1, selectDownAt = -1;

    /// <summary>Whether the present press has already been reported as a long one.</summary>
    [Lasting(Because.INPUT)] static bool startDone, selectDone;

    /// <summary>Whether a short press of Select ended in this frame.</summary>
    [Lasting(Because.INPUT)] static bool selectTap;

    /// <summary>The frame in which the buttons were last read.</summary>
    [Lasting(Because.INPUT)] static int holdFrame = -1;

    /// <summary>Whether Start has just been held for a second. True once for each press.</summary>
    public static bool StartHeldLong()
    {
        ReadHolds();
        return HeldLong(startDownAt, ref startDone);
    }

    /// <summary>Like StartHeldLong, for Select.</summary>
    public static bool SelectHeldLong()
    {
        ReadHolds();
        return HeldLong(selectDownAt, ref selectDone);
    }

    static bool HeldLong(double since, ref bool done)
    {
        if (ReleaseMode.On || since < 0 || done || Time.RealNow - since < PAD_HOLD) return false;
        return done = true;
    }

    static void ReadHolds()
    {
        if (holdFrame == Time.Frame) return;
        holdFrame = Time.Frame;
        selectTap = false;
        if (Gamepad.Current is not { } pad)
        {
            startDownAt = selectDownAt = -1;
            return;
        }
        double now = Time.RealNow;
        if (pad.Start.Down) (startDownAt, startDone) = (now, false);
        if (!pad.Start.Held) startDownAt = -1;
        if (pad.Select.Down) (selectDownAt, selectDone) = (now, false);
        if (pad.Select.Up) selectTap = selectDownAt >= 0 && !selectDone && now - selectDownAt < PAD_HOLD;
        if (!pad.Select.Held) selectDownAt = -1;
    }
}
