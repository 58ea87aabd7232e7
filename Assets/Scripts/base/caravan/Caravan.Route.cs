namespace Tarnwel;

// Where the camels are at a moment of a trip. All walk the same distance, always to the left: each fades out in the left oasis,
// appears in the right one, and walks home from there.
public sealed partial class Caravan
{
    /// <summary>Seconds to reach the cruising pace, and to stop from it.</summary>
    const float RAMP = 2.5f;

    /// <summary>Seconds in which a camel fades into an oasis, or out of one.</summary>
    const float FADE = 2;

    /// <summary>Steps in which TimeAt closes in on its result.</summary>
    const int HALVINGS = 40;

    /// <summary>Value of <see cref="Clock"/> in the last frame; NaN before the first one.</summary>
    float lastClock = float.NaN;

    /// <summary>Seconds of a trip that starts now. The one under way keeps the length that it started with, tripLen.</summary>
    public static float Cycle => World.SolLength;

    /// <summary>Pixels of a trip.</summary>
    public float Path => Math.Max(1, SlotX(0) - OasisL) + Math.Max(1, OasisR - SlotX(0));

    /// <summary>Pixels per second at the cruising pace.</summary>
    public float Speed => Path / Math.Max(1, tripLen - RAMP);

    /// <summary>Returns the pixels that every camel has walked after this number of seconds of the trip.</summary>
    public float Walked(float elapsed)
    {
        elapsed = Math.Clamp(elapsed, 0, tripLen);
        float ramp = Math.Min(tripLen / 2, RAMP), rest = tripLen - elapsed;
        if (ramp <= 0) return 0;
        if (elapsed <= ramp) return Speed * elapsed * elapsed / (2 * ramp);
        return rest <= ramp ? Path - Speed * rest * rest / (2 * ramp) : Speed * (elapsed - ramp / 2);
    }

    /// <summary>Returns the seconds of the trip after which this number of pixels is walked.</summary>
    public float TimeAt(float walked)
    {
        float lo = 0, hi = tripLen;
        for (int i = 0; i < HALVINGS; i++)
        {
            float mid = (lo + hi) / 2;
            if (Walked(mid) < walked) lo = mid;
            else hi = mid;
        }
        return (lo + hi) / 2;
    }

    /// <summary>Returns the pixels that camel i walks to the left oasis.</summary>
    public float ToOasis(int i) => SlotX(i) - OasisL;

    /// <summary>Returns world x of camel i when this number of pixels of the trip is walked.</summary>
    public float CamelX(int i, float walked) => walked < ToOasis(i) ? SlotX(i) - walked : OasisR - (walked - ToOasis(i));

    /// <summary>
    /// Returns the opacity of camel i when this number of pixels is walked: it fades at the oases. A camel that joins there is
    /// not seen before.
    /// </summary>
    public float CamelAlpha(int i, float walked) =>
        walked < ToOasis(i) && i >= joinFrom ? 0 : Ease.Smooth(Math.Abs(walked - ToOasis(i)) / Math.Max(1, FADE * Speed));

    /// <summary>Seconds since dawn.</summary>
    public static float Clock(World w) => w.IsNight ? World.DayLength + w.CycleT : w.CycleT;

    /// <summary>
    /// Returns the seconds that the day clock has moved since the last call; there must be one in each frame. A leap by more than
    /// half a sol counts as none.
    /// </summary>
    float ClockStep(World w)
    {
        float step = Clock(w) - lastClock;
        lastClock = Clock(w);
        if (step < 0) step += Cycle;
        return step >= 0 && step <= Cycle / 2 ? step : 0;
    }
}
