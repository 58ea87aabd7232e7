namespace Tarnwel;

// How the pilot in a walker's cabin looks around now and then.
public sealed partial class WholeBody
{
    /// <summary>Seconds for which the helmet stays in a frame that it only passes through.</summary>
    const float TURN = 0.06f;

    /// <summary>
    /// Minimum and maximum seconds between two looks. Before the first look, and the first after SnapIdle, half the minimum will
    /// do.
    /// </summary>
    const float LOOK_MIN = 15, LOOK_MAX = 40;

    /// <summary>Ways of looking around: frames of the helmet (0 looks ahead), and the seconds for which each is held.</summary>
    static readonly (int Frame, float Hold)[][] LOOKS =
    [
        [(1, TURN), (2, 1.4f), (1, TURN)],
        [(1, TURN), (2, 0.08f), (3, TURN), (4, 1.1f), (3, TURN), (2, 0.08f), (1, TURN)],
        [(1, TURN), (2, 0.9f), (3, TURN), (4, 0.8f), (3, TURN), (2, 0.1f), (1, TURN)],
    ];

    /// <summary>The clock's time at which the next look begins; −1 until that is chosen.</summary>
    float lookAt = -1;

    /// <summary>The clock's time at which the look that plays began.</summary>
    float lookSince;

    /// <summary>Index in LOOKS of the look that plays; −1 for none.</summary>
    int lookSeq = -1;

    /// <summary>Ends the present look, and plans the next one.</summary>
    void StopLookingAround(float clock)
    {
        lookSeq = -1;
        lookAt = clock + SharedRandom.Range(LOOK_MIN / 2, LOOK_MAX);
        ShowHelmet(0);
    }

    void LookAround(float clock)
    {
        if (pilot.Length == 0) return;
        if (lookAt < 0) lookAt = clock + SharedRandom.Range(LOOK_MIN / 2, LOOK_MAX);
        if (lookSeq < 0 && clock >= lookAt)
        {
            lookSeq = SharedRandom.Range(0, LOOKS.Length);
            lookSince = clock;
        }
        int frame = lookSeq < 0 ? 0 : LookFrame(clock - lookSince);
        if (frame < 0)
        {
            lookSeq = -1;
            lookAt = clock + SharedRandom.Range(LOOK_MIN, LOOK_MAX);
        }
        ShowHelmet(frame);
    }

    /// <summary>Returns the helmet's frame at this many seconds of the look; −1 once it is over.</summary>
    int LookFrame(float t)
    {
        foreach (var (frame, hold) in LOOKS[lookSeq])
        {
            t -= hold;
            if (t < 0) return frame;
        }
        return -1;
    }

    void ShowHelmet(int frame)
    {
        if (pilot.Length > 0) pilotR.Sprite = pilot[Math.Clamp(frame, 0, pilot.Length - 1)];
        PlacePilot();
    }
}
