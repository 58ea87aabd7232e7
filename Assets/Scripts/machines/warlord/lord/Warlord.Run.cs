namespace Tarnwel;

// An attack, called a run: the warlord leads the squad to the target, hangs in front of it while they fire, and waits until no
// creature is left nearby. An escort is a run beside the titan, who is on the way to the boss. It begins free of charge or out of
// a paid run, and is over once the titan is home or dead, if not before.
public partial class Warlord
{
    /// <summary>Maximum pixels by which he is ahead of the titan.</summary>
    const float ESCORT_AHEAD = 90;

    /// <summary>
    /// Pixels beyond the middle of the outermost wall from which on the titan counts as on its way to the boss.
    /// </summary>
    const float TITAN_OUT = Wall.HALF_W + 70;

    /// <summary>The warlord waits once a gunner is behind its place in the column by this many gaps.</summary>
    const float LAG_GAPS = 4;

    /// <summary>A won attack ends after MOP_CALM seconds with no creature within MOP_RANGE pixels of him or a gunner.</summary>
    const float MOP_RANGE = 500, MOP_CALM = 2;

    /// <summary>Seconds without a creature nearby.</summary>
    float mopCalm;

    /// <summary>True once a paid attack on the boss has failed: from then on he goes there only with the titan.</summary>
    public bool BossFeared { get; private set; }

    // OuterWallX is a distance from the world's middle, and 0 without a wall: the titan is home then once it has passed the middle.
    bool TitanPastWall(World w, TitanField titan) => titan.X * Side > w.OuterWallX(Side) + TITAN_OUT;
    bool TitanHome(World w, TitanField titan) => titan.X * Side < w.OuterWallX(Side);

    /// <summary>Whether the titan needs no escort any more: it has fallen or is back behind the wall.</summary>
    bool EscortOver(World w) => TitanField.Living is not { } titan || TitanHome(w, titan);

    /// <summary>Whether he is to go with the titan, who has set out for the boss with no cave left in the way.</summary>
    bool EscortWanted(World w) => TitanField.Living is { } titan && BossLives && TitanPastWall(w, titan) && FrontCave(w) == null;

    void March(float dt, World w)
    {
        Hover(dt);
        if (EndRun(w)) return;
        JoinTitan(w);
        if (escort && EscortOver(w))
        {
            Disband();
            return;
        }
        float stop = Target.SiegeX - GameConfig.I.rifts.siegeStop * Side;
        if (escort) stop = Math.Min(stop * Side, TitanField.Living.X * Side + ESCORT_AHEAD) * Side;
        bool keptUp = SquadLag() < LAG_GAPS * Cfg.squadGap;
        Breathe(dt, keptUp);
        if (!keptUp) return;
        float ahead = (stop - X) * Side;
        Drift(stop, Cfg.marchSpeed, dt);
        if (ahead < 0) Face = -Side;
        if (!escort && Math.Abs(ahead) <= ARRIVED) Begin(Mode.Siege);
    }

    /// <summary>Returns the pixels by which the slowest gunner is behind his place in the column.</summary>
    float SquadLag()
    {
        float lag = 0;
        for (int rank = 0; rank < squad.Count; rank++)
            if (squad[rank].Lives()) lag = Math.Max(lag, (X - squad[rank].X) * Side - Cfg.squadGap * (rank + 1));
        return lag;
    }

    void Siege(float dt, World w)
    {
        Hover(dt);
        Breathe(dt, moving: false);
        if (!TargetStands) Victory();
        else if (SquadLost) Retreat(w);
        else if (JoinTitan(w)) Begin(Mode.March);
    }

    /// <summary>
    /// Ends the march when the squad is lost or the target has fallen; returns whether he does something else from now on.
    /// </summary>
    bool EndRun(World w)
    {
        if (SquadLost) Retreat(w);
        else if (!TargetStands) Victory();
        return mode != Mode.March;
    }

    /// <summary>Lets the squad escort the titan from now on if he should; returns whether that was just decided.</summary>
    bool JoinTitan(World w)
    {
        if (escort || Target is not ISideBoss || !EscortWanted(w)) return false;
        Note($"отряд {SquadAlive()} у босса пристроился к Титану");
        return escort = true;
    }

    /// <summary>Called when the target has fallen: the squad finishes off the creatures around it.</summary>
    void Victory()
    {
        mopCalm = 0;
        Begin(Mode.Mop);
        Note(Target is ISideBoss ? "босс пал — отряд добивает тварей" : "пещера пала — отряд добивает тварей");
    }

    void Mop(float dt, World w)
    {
        // No time passes for his bobbing, so he hangs still.
        Hover(dt: 0);
        Breathe(dt, moving: false);
        mopCalm = CreatureNear(w) ? 0 : mopCalm + dt;
        if (SquadLost) Retreat(w);
        else if (escort && EscortOver(w)) Disband();
        else if (mopCalm >= MOP_CALM) GoHome();
    }

    bool CreatureNear(World w)
    {
        foreach (var enemy in w.Enemies)
        {
            if (!enemy.Lives() || enemy.Hp <= 0) continue;
            if (Math.Abs(enemy.X - X) <= MOP_RANGE) return true;
            foreach (var r in squad)
                if (r.Lives() && Math.Abs(enemy.X - r.X) <= MOP_RANGE) return true;
        }
        return false;
    }

    void GoHome()
    {
        Note(ParadePending ? "тварей не осталось — медузой к стене, на парад"
            : escort ? "тварей не осталось — после босса отряд на посты" : "тварей не осталось — отряд на посты");
        ReleaseSquad();
        Begin(ParadePending ? Mode.Fly : Mode.Settle);
    }

    void Retreat(World w)
    {
        if (w.StatsHere) GameStats.Mark("warlord_squad_lost");
        bool beaten = paidRun && Target is ISideBoss;
        BossFeared |= beaten;
        Note(beaten ? "отряд погиб у босса — теперь только с Титаном" : "отряд погиб, отход");
        ReleaseSquad();
        Begin(Mode.Retreat);
    }

    /// <summary>Ends an escort, because the titan has gone home or fallen.</summary>
    void Disband()
    {
        BossFeared |= paidRun && Target is ISideBoss && BossLives;
        Note("Титан ушёл за стены — отряд на посты");
        ReleaseSquad();
        Begin(Mode.Settle);
    }
}
