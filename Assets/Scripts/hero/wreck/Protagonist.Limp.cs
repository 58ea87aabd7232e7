namespace Tarnwel;

// Pressing the boost while it is overheated makes the walker limp: its legs falter once in every stride, but it keeps its speed.
public partial class Protagonist
{
    /// <summary>Minimum seconds of a limp, whatever the settings say.</summary>
    const float SHORTEST_LIMP = 0.05f;

    /// <summary>Seconds into the limp; −1 without one.</summary>
    float limpT = -1;

    /// <summary>The walk's frame that was shown last; −1 for none.</summary>
    int limpStep = -1;

    /// <summary>Moves a limp on; returns the share of their frame rate that the legs keep, 1 without a limp.</summary>
    float Limp(float dt)
    {
        if (limpT < 0) return 1;
        float length = Math.Max(SHORTEST_LIMP, Boost.limpTime);
        float wave = Maths.Sin(Maths.PI * Maths.Clamp01((limpT + dt / 2) / length));
        limpT += dt;
        if (limpT >= length) limpT = -1;
        return 1 - Maths.Clamp01(Boost.limpDepth) * wave * wave;
    }

    /// <summary>Starts a limp when the walk cycle comes round to its first frame while the boost is jammed.</summary>
    /// <param name="skid">True while the walker slides, when its legs don't show a stride.</param>
    void LimpStep(bool skid)
    {
        int before = limpStep, cycle = rig.WalkCycle;
        limpStep = rig.Step;
        if (skid || !jammed || limpT >= 0 || before < 0 || cycle < 2) return;
        // Frames by which the walk has gone on; half a cycle or more means that it went back.
        int gone = Maths.Repeat(limpStep - before, cycle);
        if (gone > 0 && gone < cycle / 2 && before + gone >= cycle) limpT = 0;
    }
}
