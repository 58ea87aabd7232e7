namespace Tarnwel;

// When the bot thinks, and when it changes its mind.
public sealed partial class BotBrain
{
    /// <summary>Pixels to a plan's goal, and to the base on the way home, below which the plan is done.</summary>
    const float DONE_D = 12, HOME_DONE_D = 40;

    /// <summary>Pixels to a plan's goal from which the way is far.</summary>
    const float FAR = 900;

    /// <summary>Points by which another plan must beat the present one: usually, and if the present way is far.</summary>
    const float MARGIN = 15, FAR_MARGIN = 45;

    /// <summary>A fleeing bot plans again when the place that it flees to has moved by more than this many pixels.</summary>
    const float FLEE_SHIFT = 80;

    /// <summary>Seconds for which the target of a stuck plan is left alone.</summary>
    const float STUCK_SHUN = 60;

    /// <summary>
    /// Seconds into a plan at which the bot begins to note why it takes so long, and seconds between two such notes.
    /// </summary>
    const float PROBE_AFTER = 8, PROBE_EVERY = 6;

    /// <summary>Things that are left alone, each with the game time until which they are.</summary>
    readonly Dictionary<Entity, float> shunned = [];
    Plan plan;

    /// <summary>Seconds until the bot thinks again, and for which it still hesitates.</summary>
    float thinkT, hesitateT;

    /// <summary>Time of the next note on why a plan takes so long.</summary>
    float probeAt;

    /// <summary>Seconds between two thoughts.</summary>
    float ThinkGap => level switch { Level.Perfect => 0.1f, Level.Average => 0.35f, _ => 0.7f };

    /// <summary>Chance that the bot begins to hesitate when it would think: it then stands still for about a second.</summary>
    float HesitateChance => level switch { Level.Perfect => 0, Level.Average => 0.03f, _ => 0.08f };

    /// <summary>Drops what the bot was about, because somebody else has played in the meantime.</summary>
    public void StartOver() => (plan, shopStarted) = (null, false);

    bool Shunned(Entity e, float now) => e.Lives() && shunned.TryGetValue(e, out float until) && until > now;

    void Ponder(float dt, float now)
    {
        thinkT -= dt;
        hesitateT -= dt;
        if (thinkT > 0) return;
        thinkT = ThinkGap * (0.8f + 0.4f * Roll());
        if (Roll() < HesitateChance) hesitateT = Roll() + 0.5f;
        if (hesitateT <= 0) Think(now);
    }

    void Think(float now)
    {
        if (!MoneyKnown(now) && now > peekUntil + 1 && CanPeek()) LookIntoBackpack(now);
        if (plan?.Act == Act.Patrol && Finished(plan)) (plan, patrolSide) = (null, -patrolSide);
        if (Best(now) is not { } best) return;
        if (plan != null && now - plan.Since > plan.Limit)
        {
            Record("stuck_plan", $"застрял на плане «{plan.What}» дольше {plan.Limit:0} с — бросил");
            if (plan.Target.Lives()) shunned[plan.Target] = now + STUCK_SHUN;
        }
        else if (plan != null && !Finished(plan) && !Outbids(best, plan)) return;
        if (plan?.What != best.What) bot.Chronicle.Decision(best.What, Hero.X, best.Mood.ToString().ToLowerInvariant());
        Adopt(best, now);
    }

    /// <summary>Whether the best plan replaces the present one. Going home and fleeing need no margin.</summary>
    static bool Outbids(Plan best, Plan p) =>
        best.Score > p.Score + (p.Far ? FAR_MARGIN : MARGIN) ||
        best.Act == Act.Home && p.Act is not (Act.Flee or Act.Home) && p.Score < best.Score ||
        best.Act == Act.Flee && (p.Act != Act.Flee || Math.Abs(best.X - p.X) > FLEE_SHIFT);

    void Adopt(Plan best, float now)
    {
        plan = best;
        plan.Since = now;
        plan.Far = plan.Target.Lives() && FromHero(plan.X) > FAR && plan.Act is Act.Drive or Act.Pay or Act.Take;
        if (plan.Far) plan.Limit += RideTime(FromHero(plan.X));
        if (plan.Act == Act.Squash) (squashPhase, squashTries) = (SquashPhase.BackOff, 0);
        if (plan.Act == Act.Secret) secretPhase = SecretPhase.GoIn;
        if (plan.Act == Act.Patrol) lingerUntil = -1;
        Say(plan.What, plan.Mood);
    }

    /// <summary>Whether a plan has reached its end. The errands that aren't named here end their plans themselves.</summary>
    bool Finished(Plan p) => p.Act switch
    {
        Act.Drive or Act.Explore or Act.Flee => FromHero(p.X) < DONE_D,
        Act.Pay => !BotEyes.Present(p.Target) || !p.Target.CanAccept() || Hero.Energy <= Reserve,
        Act.Take => !BotEyes.Present(p.Target) || !p.Target.CanSupply() || Full(Hero) || p.Enough > 0 && Hero.Energy >= p.Enough,
        Act.Enter => !DoorOpens || W.Factory.Alive() is not { Ready: true } || RobotsLacking(out _) < 1,
        Act.Home => W.IsNight || InsideWalls(Hero.X) && FromHero(p.X) < HOME_DONE_D,
        Act.Patrol => lingerUntil > 0 && Time.Now > lingerUntil,
        Act.Cool => !Hero.BoostLocked && Felt(Hero) < COOL_DONE,
        _ => false,
    };

    bool ProbeDue(float now) => plan != null && now - plan.Since >= PROBE_AFTER && now >= probeAt;

    /// <summary>Notes in the report why a plan takes so long.</summary>
    void Probe(float now, string text)
    {
        probeAt = now + PROBE_EVERY;
        Record("probe", $"«{plan.What}»: {text}");
    }
}
