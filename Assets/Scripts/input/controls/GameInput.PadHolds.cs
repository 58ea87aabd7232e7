namespace Tarnwel;

// Developers have no free buttons on the pad, so Start and Select do something else when held.
public static partial class GameInput
{
    const float PAD_HOLD = 1;

    /// <summary>Since when the button is down; −1 when it isn't.</summary>
    [Lasting(Because.INPUT)] static double startDownAt = -1, selectDownAt = -1;

    /// <summary>This press has had its effect.</summary>
    [Lasting(Because.INPUT)] static bool startDone, selectDone;

    /// <summary>A short press of Select ended in this frame.</summary>
    [Lasting(Because.INPUT)] static bool selectTap;
    [Lasting(Because.INPUT)] static int holdFrame = -1;

    /// <summary>Held for a second, once for each press.</summary>
    public static bool StartHeldLong()
    {
        ReadHolds();
        return HeldLong(startDownAt, ref startDone);
    }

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
