namespace Tarnwel;

// The fireworks after a boss has fallen: every gunner of the parade launches one in each round, each at a moment of his own.
public partial class Warlord
{
    /// <summary>One firework, and the gunner who launches it.</summary>
    /// <param name="At">Seconds into the show.</param>
    /// <param name="Done">True once its moment has passed, even if the gunner had fallen by then.</param>
    record struct Volley(Robot Gunner, float At, bool Done = false);

    /// <summary>
    /// Seconds that the warlord holds the salute: after the last spark, and when nobody is there to launch fireworks.
    /// </summary>
    const float SHOW_TAIL = 0.8f, SHOW_EMPTY = 2;

    /// <summary>Minimum seconds from the start of a round to the next.</summary>
    const float ROUND_LEAST = 0.3f;

    readonly List<Volley> volleys = [];

    /// <summary>Seconds since the show began.</summary>
    float showT;

    /// <summary>Seconds since the last firework's last spark; 0 until then.</summary>
    float showEnd;

    void ScheduleShow()
    {
        int rounds = Math.Max(1, Maths.RoundInt(Cfg.saluteRounds));
        float jitter = Math.Max(0, Cfg.saluteSpread);
        float apart = Math.Max(ROUND_LEAST, 2 * jitter * (1 - Maths.Clamp01(Cfg.saluteOverlap)));
        volleys.Clear();
        (showT, showEnd) = (0, 0);
        for (int i = 0; i < rounds; i++) Round(apart * i, jitter);
        Note($"салют: {volleys.Count} фейерверков, кругов {rounds}");
    }

    /// <summary>Plans a round. Its earliest firework is launched exactly when it starts.</summary>
    void Round(float from, float jitter)
    {
        int first = volleys.Count;
        float earliest = float.MaxValue;
        foreach (var gunner in line)
        {
            volleys.Add(new(gunner, Dice.Range(-jitter, jitter)));
            earliest = Math.Min(earliest, volleys[^1].At);
        }
        for (int i = first; i < volleys.Count; i++) volleys[i] = volleys[i] with { At = volleys[i].At - earliest + from };
    }

    /// <summary>Launches the fireworks that are due; returns false once the show is over.</summary>
    bool RunShow(float dt)
    {
        showT += dt;
        for (int i = 0; i < volleys.Count; i++)
        {
            var (gunner, at, done) = volleys[i];
            if (done || showT < at) continue;
            volleys[i] = volleys[i] with { Done = true };
            if (gunner.Lives() && gunner.Hp > 0) Fireworks.Launch(new(gunner.X, gunner.Body.Top + 1), last: AllLaunched);
        }
        if (!AllLaunched || Fireworks.I.Alive()?.Live > 0) return true;
        showEnd += dt;
        return showEnd < (volleys.Count == 0 ? SHOW_EMPTY : SHOW_TAIL);
    }

    bool AllLaunched => volleys.TrueForAll(static volley => volley.Done);
}
