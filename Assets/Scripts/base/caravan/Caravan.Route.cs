namespace Tarnwel;

// Where the camels are at a moment of a trip. All walk the same distance, always to the left.
public sealed partial class Caravan
{
    /// <summary>Seconds to reach the cruising pace, and to stop from it.</summary>
    const float RAMP = 2.5f;

    /// <summary>Seconds in which a camel fades into an oasis, or out of one.</summary>
    const float FADE = 2;

    /// <summary>Steps in which TimeAt closes in on its result.</summary>
    const int HALVINGS = 40;

    /// <summary>The day clock in the last frame.</summary>
    float lastClock = float.NaN;

    /// <summary>Seconds of a trip that starts now. The one under way keeps the length that it started with, tripLen.</summary>
    public static float Cycle => World.SolLength;

    /// <summary>Pixels of a trip.</summary>
    public float Path => Math.Max(1, SlotX(0) - OasisL) + Math.Max(1, OasisR - SlotX(0));

    /// <summary>Pixels per second at the cruising pace.</summary>
    public float Speed => Path / Math.Max(1, tripLen - RAMP);

    /// <summary>Returns the pixels that every camel has walked after e seconds of the trip.</summary>
    public float Walked(float e)
    {
        e = Math.Clamp(e, 0, tripLen);
        float ramp = Math.Min(tripLen / 2, RAMP), rest = tripLen - e;
        if (ramp <= 0) return 0;
        if (e <= ramp) return Speed * e * e / (2 * ramp);
        return rest <= ramp ? Path - Speed * rest * rest / (2 * ramp) : Speed * (e - ramp / 2);
    }

    /// <summary>Returns the seconds after which s pixels are walked.</summary>
    public float TimeAt(float s)
    {
        float lo = 0, hi = tripLen;
        for (int i = 0; i < HALVINGS; i++)
        {
            float mid = (lo + hi) / 2;
            if (Walked(mid) < s) lo = mid;
            else hi = mid;
        }
        return (lo + hi) / 2;
    }

    /// <summary>Returns the pixels that camel i walks to the left oasis.</summary>
    public float ToOasis(int i) => SlotX(i) - OasisL;

    /// <summary>Returns world x of camel i after s pixels.</summary>
    public float CamelX(int i, float s) => s < ToOasis(i) ? SlotX(i) - s : OasisR - (s - ToOasis(i));

    /// <summary>Returns the opacity of camel i after s pixels: it fades in and out at the oases.</summary>
    public float CamelAlpha(int i, float s) =>
        s < ToOasis(i) && i >= joinFrom ? 0 : Ease.Smooth(Math.Abs(s - ToOasis(i)) / Math.Max(1, FADE * Speed));

    /// <summary>Seconds since dawn.</summary>
    public static float Clock(World w) => w.IsNight ? World.DayLength + w.CycleT : w.CycleT;

    /// <summary>
    /// Seconds that the day clock has moved since the last frame. A leap by more than half a sol counts as none.
    /// </summary>
    float ClockStep(World w)
    {
        float step = Clock(w) - lastClock;
        lastClock = Clock(w);
        if (step < 0) step += Cycle;
        return step >= 0 && step <= Cycle / 2 ? step : 0;
    }
}
