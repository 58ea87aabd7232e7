namespace Tarnwel;

// Pays and takes energy: the bot stands so that the beam picks the target, and holds the beam while energy flows.
public sealed partial class BotBrain
{
    /// <summary>
    /// FLOW_STALL: seconds without a flow of energy until the bot gives up. STALL_SHUN: seconds for which it then avoids what
    /// took nothing.
    /// </summary>
    const float FLOW_STALL = 2.5f, STALL_SHUN = 20;

    /// <summary>Pixels from a beast within which the bot creeps: CREEP_STEP pixels, then a rest of CREEP_REST seconds.</summary>
    const float CREEP_NEAR = 230, CREEP_STEP = 32, CREEP_REST = 1;

    /// <summary>
    /// Pixels that the bot stands aside when the beam picks the wrong thing: at first, what each second adds, and at most.
    /// </summary>
    const float NUDGE = 16, NUDGE_GROWS = 12, NUDGE_MAX = 70;

    /// <summary>The present plan, the hero's energy, and the time at which that last changed.</summary>
    Plan flowPlan;
    float flowMark, flowAt;

    /// <summary>Time at which a source last gave nothing.</summary>
    float fullAt = NEVER;
    float aimFailT, creepMoved, creepRestUntil;

    void Exchange(Protagonist h, float dt, float now)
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
            Probe(now, $"цель {target.GetType().Name} в {target.BeamAnchor().X - h.AntennaTip().X:0}, " +
                $"луч смотрит на {picked?.GetType().Name ?? "ничто"}, берёт {target.CanAccept()}, даёт {target.CanSupply()}, " +
                $"бак {h.Energy:0.0}/{h.MaxEnergy:0}");
        if (picked == target) HoldBeam(h, target, now);
        else Approach(h, target, picked, dt, now);
    }

    void HoldBeam(Protagonist h, Entity target, float now)
    {
        aimFailT = 0;
        Brake(h);
        bool pays = plan.Act == Act.Pay;
        if (pays && PaidEnough(h, target))
        {
            plan = null;
            return;
        }
        bool wanted = pays ? target.CanAccept() && h.Energy > Reserve : target.CanSupply() && !Full(h);
        hands.Beam = wanted && !h.BeamSpent;
        if (!hands.Beam || !ReferenceEquals(flowPlan, plan) || Math.Abs(h.Energy - flowMark) > CRUMB)
            (flowPlan, flowMark, flowAt) = (plan, h.Energy, now);
        else if (now - flowAt > FLOW_STALL)
        {
            Tell("stall", $"«{plan.What}»: энергия не идёт {FLOW_STALL:0} с — готово, бак {h.Energy:0.0}");
            if (pays) shunned[target] = now + STALL_SHUN;
            else fullAt = now;
            plan = null;
        }
    }

    bool PaidEnough(Protagonist h, Entity target)
    {
        if (plan.Floor > 0 && h.Energy <= plan.Floor) return true;
        if (plan.KeepOwed <= 0 || target.Owed > plan.KeepOwed + CRUMB) return false;
        string name = target is Wall wall ? WallName(wall) : target.GetType().Name;
        Tell("piggy", $"отложил энергию в {name} — утром доплачу", "build");
        return true;
    }

    void Approach(Protagonist h, Entity target, Entity picked, float dt, float now)
    {
        // Seconds away from the target don't count as a stalled flow.
        flowPlan = null;
        bool creeps = target is Grazer && Away(target.X) < CREEP_NEAR;
        if (creeps && Rests(h, dt, now)) return;
        float anchor = target.BeamAnchor().X, goal = anchor - (GameConfig.I.beam.RangeFromTip ? h.AntennaTip().X : 0);
        if (picked != null)
        {
            goal += Maths.Side(anchor - picked.BeamAnchor().X) * Math.Min(NUDGE + aimFailT * NUDGE_GROWS, NUDGE_MAX);
            if (Away(goal) < 60) Doing = "Встаю так, чтобы луч взял нужное";
        }
        aimFailT = picked != null && Away(anchor) < 120 ? aimFailT + dt : 0;
        DriveTo(h, goal, 3, boost: !creeps);
    }

    bool Rests(Protagonist h, float dt, float now)
    {
        creepMoved += Math.Abs(h.Vx) * dt;
        if (creepMoved > CREEP_STEP) (creepMoved, creepRestUntil) = (0, now + CREEP_REST);
        if (now >= creepRestUntil) return false;
        Brake(h);
        Doing = "Тихо… крадусь к зверю";
        return true;
    }
}
