namespace Tarnwel;

// Pays and takes energy: the bot stands so that the beam picks the target, and holds the beam while energy flows.
public sealed partial class BotBrain
{
    /// <summary>Seconds without a flow of energy until the bot gives up.</summary>
    const float FLOW_STALL = 2.5f;

    /// <summary>Seconds for which the bot avoids a thing that took nothing.</summary>
    const float STALL_SHUN = 20;

    /// <summary>Pixels from a grazer within which the bot creeps: it drives a little and rests, again and again.</summary>
    const float CREEP_NEAR = 230;

    /// <summary>Pixels between two rests of a creeping bot.</summary>
    const float CREEP_STEP = 32;

    /// <summary>Seconds of a creeping bot's rest.</summary>
    const float CREEP_REST = 1;

    /// <summary>
    /// Pixels that the bot stands aside when the beam picks the wrong thing: at first, what each second adds, and at most.
    /// </summary>
    const float NUDGE = 16, NUDGE_GROWS = 12, NUDGE_MAX = 70;

    /// <summary>The plan whose flow of energy is being watched.</summary>
    Plan flowPlan;

    /// <summary>flowAt: time at which energy last flowed, or the watch began. flowMark: grams in the backpack then.</summary>
    float flowMark, flowAt;

    /// <summary>Time at which a source last gave nothing, as if the tank were full.</summary>
    float fullAt = NEVER;

    /// <summary>Seconds for which the beam has picked a wrong thing.</summary>
    float aimFailT;

    /// <summary>Pixels that the bot has crept since its last rest, and the time at which that rest ends.</summary>
    float creepMoved, creepRestUntil;

    /// <summary>Pays or takes energy as planned. Until the beam picks the target, the bot drives to where it will.</summary>
    void Exchange(Protagonist hero, float dt, float now)
    {
        var (target, picked) = (plan.Target, W.BeamCandidate.Alive());
        if (!BotEyes.Present(target))
        {
            plan = null;
            return;
        }
        // If several wrecks lie side by side, any of them will do, so the bot takes the one that the beam offers.
        if (target is Wreck && picked is Wreck && picked.CanAccept()) plan.Target = target = picked;
        if (ProbeDue(now))
            Probe(now, $"цель {target.GetType().Name} в {target.BeamAnchor().X - hero.AntennaTip().X:0}, " +
                $"луч смотрит на {picked?.GetType().Name ?? "ничто"}, берёт {target.CanAccept()}, даёт {target.CanSupply()}, " +
                $"бак {hero.Energy:0.0}/{hero.MaxEnergy:0}");
        if (picked == target) HoldBeam(hero, target, now);
        else Approach(hero, target, picked, dt, now);
    }

    /// <summary>Stands still and holds the beam on the target. The plan ends when enough is paid, or when no energy flows.</summary>
    void HoldBeam(Protagonist hero, Entity target, float now)
    {
        aimFailT = 0;
        Brake(hero);
        bool pays = plan.Act == Act.Pay;
        if (pays && PaidEnough(hero, target))
        {
            plan = null;
            return;
        }
        bool wanted = pays ? target.CanAccept() && hero.Energy > Reserve : target.CanSupply() && !Full(hero);
        hands.Beam = wanted && !hero.BeamSpent;
        if (!hands.Beam || !ReferenceEquals(flowPlan, plan) || Math.Abs(hero.Energy - flowMark) > CRUMB)
            (flowPlan, flowMark, flowAt) = (plan, hero.Energy, now);
        else if (now - flowAt > FLOW_STALL)
        {
            Record("stall", $"«{plan.What}»: энергия не идёт {FLOW_STALL:0} с — готово, бак {hero.Energy:0.0}");
            if (pays) shunned[target] = now + STALL_SHUN;
            else fullAt = now;
            plan = null;
        }
    }

    /// <summary>Whether paying ends here because the plan wants to keep energy, or to leave the rest of the price for later.</summary>
    bool PaidEnough(Protagonist hero, Entity target)
    {
        if (plan.Floor > 0 && hero.Energy <= plan.Floor) return true;
        if (plan.KeepOwed <= 0 || target.Owed > plan.KeepOwed + CRUMB) return false;
        string name = target is Wall wall ? WallName(wall) : target.GetType().Name;
        Record("piggy", $"отложил энергию в {name} — утром доплачу", "build");
        return true;
    }

    /// <summary>Drives to where the beam will pick the target.</summary>
    /// <param name="picked">The wrong thing that the beam would pick now; null for none.</param>
    void Approach(Protagonist hero, Entity target, Entity picked, float dt, float now)
    {
        // Pixels from its goal within which the bot says that it is aiming, and from the target within which a wrong pick counts.
        const float AIMS = 60, PICK_COUNTS = 120;
        // Seconds away from the target don't count as a stalled flow.
        flowPlan = null;
        bool creeps = target is Grazer && FromHero(target.X) < CREEP_NEAR;
        if (creeps && RestIfDue(hero, dt, now)) return;
        // The beam's reach is measured from the mast's tip or from the hero's middle. That point is to come over the target.
        float anchor = target.BeamAnchor().X, goal = anchor - (GameConfig.I.beam.RangeFromTip ? hero.AntennaTip().X : 0);
        if (picked != null)
        {
            goal += Maths.Side(anchor - picked.BeamAnchor().X) * Math.Min(NUDGE + aimFailT * NUDGE_GROWS, NUDGE_MAX);
            if (FromHero(goal) < AIMS) Doing = "Встаю так, чтобы луч взял нужное";
        }
        aimFailT = picked != null && FromHero(anchor) < PICK_COUNTS ? aimFailT + dt : 0;
        DriveTo(hero, goal, within: 3, boost: !creeps);
    }

    /// <summary>Stops for a moment after each stretch of creeping; returns whether the bot rests now.</summary>
    bool RestIfDue(Protagonist hero, float dt, float now)
    {
        creepMoved += Math.Abs(hero.Vx) * dt;
        if (creepMoved > CREEP_STEP) (creepMoved, creepRestUntil) = (0, now + CREEP_REST);
        if (now >= creepRestUntil) return false;
        Brake(hero);
        Doing = "Тихо… крадусь к зверю";
        return true;
    }
}
