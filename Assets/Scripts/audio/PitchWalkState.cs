namespace Tarnwel;

/// <summary>How far a sound's pitch has walked.</summary>
public sealed class PitchWalkState
{
    /// <summary>Semitones beyond which the walk begins again.</summary>
    const float MAX = 12;

    /// <summary>Semitones up to which a step or a range counts as none.</summary>
    const float STILL = 0.001f;

    /// <summary>Maximum number of throws for a random pitch that isn't near the last one.</summary>
    const int TRIES = 10;

    /// <summary>Number of steps that the pitch has walked.</summary>
    public int n;

    /// <summary>Real time in seconds at which the sound was last heard.</summary>
    public float last = -100;

    /// <summary>Semitones of the last random pitch.</summary>
    public float lastRand;

    /// <summary>Returns the semitones by which a sound is shifted that plays now.</summary>
    public float Next(PitchWalkCfg cfg, float now)
    {
        float passed = now - last;
        last = now;
        if (cfg.rand) return NextRandom(cfg.randStep);
        if (cfg.step <= STILL) return 0;
        n = passed <= Math.Max(0.1f, cfg.gap) ? n + 1 : 0;
        if (cfg.step * n > MAX) n = 0;
        return cfg.dir < 0 ? -cfg.step * n : cfg.step * n;
    }

    /// <summary>Returns random semitones between −range and range, as a rule at least half a range from the last ones.</summary>
    public float NextRandom(float range)
    {
        if (range <= STILL) return 0;
        float found = lastRand;
        for (int i = 0; i < TRIES && Math.Abs(found - lastRand) < range / 2; i++) found = SharedRandom.Range(-range, range);
        return lastRand = found;
    }

    /// <summary>Notes that the sound still plays, so that the walk goes on from there.</summary>
    public void Touch(float now) => last = now;

    /// <summary>How many times the sound plays before the walk starts again; 0 for a walk without such a cycle.</summary>
    public static int CycleLength(PitchWalkCfg cfg)
    {
        // A hair more, or rounding could lose a step.
        const float HAIR = 0.0001f;
        return cfg.rand || cfg.step <= STILL ? 0 : (int)MathF.Floor(MAX / cfg.step + HAIR) + 1;
    }

    /// <summary>Returns the factor on a sound's pitch for a shift by semitones.</summary>
    public static float Ratio(float semis) => Maths.Pow(2, semis / 12);
}
