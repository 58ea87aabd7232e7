namespace Tarnwel;

// Runs over a leech, sand fleas or an acid fruit: the bot backs off, boosts, and backs off further after each miss.
public sealed partial class BotBrain
{
    enum SquashPhase { BackOff, Run }

    /// <summary>Pixels of the run-up to a creature: at first, and at most.</summary>
    const float RUNUP_START = 170, RUNUP_MAX = 440;

    /// <summary>Pixels of the run-up to an acid fruit: at first, and at most.</summary>
    const float ACID_RUN_START = 260, ACID_RUN_MAX = 560;

    /// <summary>Pixels that each miss adds to the run-up.</summary>
    const float RUNUP_STEP = 60;

    /// <summary>Pixels past the target at which a run counts as a miss.</summary>
    const float SQUASH_PAST = 30;

    /// <summary>Seconds for which a target is left alone after the last try.</summary>
    const float SQUASH_SHUN = 30;

    /// <summary>Misses after which the bot gives up on a target.</summary>
    const int SQUASH_TRIES = 4;

    /// <summary>Pixels of the next run-up: to a creature, and to an acid fruit.</summary>
    float runUp = RUNUP_START, acidRun = ACID_RUN_START;
    SquashPhase squashPhase;

    /// <summary>squashTries: misses at this target so far. squashDir: direction of the run, −1 or 1.</summary>
    int squashTries, squashDir = 1;

    /// <summary>Number of things that had been squashed when the run began.</summary>
    int squashMark;

    void Squash(Protagonist hero, float now)
    {
        var (target, plant) = (plan.Target, plan.Target as AcidPlant);
        int squashed = plant != null ? AcidPlant.Squashed : Leech.Squashed + SandFleas.Squashed;
        string word = plant != null ? "кислотный плод" : target is SandFleas ? "блох" : "пиявку";
        ref float run = ref plant != null ? ref acidRun : ref runUp;
        bool hit = squashPhase == SquashPhase.Run && squashed > squashMark;
        if (hit) Record("squash", $"раздавил {word} с разбега {run:0} пикс", "hunt");
        if (hit || !BotEyes.Present(target) || plant is { Crushed: true })
        {
            plan = null;
            return;
        }
        float x = plant?.FruitX ?? target.X;
        if (squashPhase == SquashPhase.BackOff)
        {
            squashDir = Maths.Side(x - hero.X);
            Doing = "Отъезжаю для разгона — сейчас раздавлю " + word;
            if (DriveTo(hero, x - run * squashDir, within: 12, boost: false))
                (squashMark, squashPhase) = (squashed, SquashPhase.Run);
            return;
        }
        (hands.Boost, hands.Axis) = (!hero.BoostLocked, squashDir);
        Doing = $"Разгоняюсь на {word}!";
        if ((x - hero.X) * squashDir >= -SQUASH_PAST) return;
        run = Math.Min(run + RUNUP_STEP, plant != null ? ACID_RUN_MAX : RUNUP_MAX);
        Record("squash_miss", $"не раздавил {word} — не успел разогнаться; отъеду дальше", "hunt");
        squashPhase = SquashPhase.BackOff;
        if (++squashTries >= SQUASH_TRIES) (shunned[target], plan) = (now + SQUASH_SHUN, null);
    }
}
