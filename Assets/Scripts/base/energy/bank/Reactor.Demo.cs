using static System.FormattableString;

namespace Tarnwel;

// Lets launch keys demonstrate the bank.
public sealed partial class Reactor
{
    /// <summary>How many times faster the night of a demonstration goes by.</summary>
    const float DEMO_WARP = 6;

    /// <summary>Whether a demonstration runs, and whether it is hurrying through the night.</summary>
    bool demoRun, demoWarped;

    /// <summary>Repairs the bank and fills its input but for one gram, so that the next payment completes it.</summary>
    public void ReadyDeposit()
    {
        Prime(InCap - 1);
        (Reacting, cool) = (false, 0);
    }

    /// <summary>Repairs the bank, puts grams into its input, and hurries through the next night once the rods are down.</summary>
    public void DebugDemo(float input)
    {
        Prime(input);
        demoRun = true;
    }

    /// <summary>Repairs the bank, puts these grams into its input, and empties its output.</summary>
    void Prime(float input)
    {
        decay.Restore(0);
        (InGrams, OutGrams, pending) = (Math.Clamp(input, 0, InCap), 0, 0);
    }

    void TickDemo(World w)
    {
        if (w.IsNight && rodT >= 1) (demoWarped, Cheats.TimeScale) = (true, DEMO_WARP);
        if (w.IsNight || !demoWarped) return;
        (demoRun, demoWarped, Cheats.TimeScale) = (false, false, 1);
        Log.Info(Invariant($"reactor: утро, на выходе {OutGrams:0.##} г (с доливом прибавки {OutGrams + pending:0.##} г), ") +
            Invariant($"во входе {InGrams:0.##} г"));
    }

    protected override void OnGone()
    {
        // The next world goes at its usual speed.
        if (demoWarped) Cheats.TimeScale = 1;
    }
}
