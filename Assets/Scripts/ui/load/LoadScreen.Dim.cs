namespace Tarnwel;

// A bare veil that falls over a lost game, and lifts from the next one if the game has no window.
public sealed partial class LoadScreen
{
    /// <summary>Seconds in which the veil falls, and from then until the action is called.</summary>
    const float DIM_IN = 0.9f, DIM_HOLD = 0.15f;

    /// <summary>Seconds for which the next world stays dark, and in which the veil lifts from it.</summary>
    const float DARK_HOLD = 0.3f, DIM_OUT = 0.9f;

    /// <summary>Whether the next world begins in the dark.</summary>
    [Lasting(Because.HANDOVER)] static bool darkStart;

    /// <summary>Seconds since the veil began to fall, and to lift; −1 when it doesn't.</summary>
    float dimT = -1, undimT = -1;
    Action dimDone;

    /// <summary>Darkens the screen, then calls an action. While the veil falls, further calls do nothing.</summary>
    public void Dim(Action then)
    {
        if (dimT >= 0) return;
        Clear();
        (dimT, dimDone) = (0, then);
        ShowRide(shown: false);
        group.Alpha = 0;
        Object.Active = true;
    }

    void DimFrame(float dt)
    {
        dimT += dt;
        float rest = 1 - Maths.Clamp01(dimT / DIM_IN);
        group.Alpha = 1 - rest * rest * rest;
        if (dimT < DIM_IN + DIM_HOLD || dimDone == null) return;
        darkStart = true;
        Run(ref dimDone);
    }

    /// <summary>
    /// Lifts the veil from a world that begins in the dark. In a game with a window the loading screen takes over at once.
    /// </summary>
    void Lift()
    {
        darkStart = false;
        ShowRide(shown: false);
        (undimT, group.Alpha, group.CatchesPointer) = (0, 1, false);
        Object.Active = true;
    }

    void LiftFrame(float dt)
    {
        undimT += dt;
        group.Alpha = Maths.Smooth(1, 0, (undimT - DARK_HOLD) / DIM_OUT);
        if (undimT >= DARK_HOLD + DIM_OUT) Hide();
    }
}
