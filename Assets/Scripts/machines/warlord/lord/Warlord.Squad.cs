namespace Tarnwel;

// The gunners that follow the warlord: whom he takes, where they stand and when they may fire.
public partial class Warlord
{
    /// <summary>Fewest and most gunners that he wants for a squad: the ends of its setting, WarlordCfg.squad.</summary>
    const int SQUAD_LEAST = 2, SQUAD_MOST = 8;

    /// <summary>Gunners that are considered for a squad, the nearest ones, as a multiple of the squad's size.</summary>
    const int CHOICE = 3;

    /// <summary>Share of a gunner's own reach at which it stands from the target.</summary>
    const float FIRING_REACH = 0.8f;

    /// <summary>Pixels further back for each rank.</summary>
    const float FIRING_GAP = 5;

    /// <summary>The squad's gunners by rank. The place of one who has fallen stays, so that the others keep theirs.</summary>
    readonly List<Robot> squad = [];

    /// <summary>Number of gunners that set out; with 0 there is no squad to lose.</summary>
    int mustered;

    /// <summary>True if the squad goes with the titan.</summary>
    bool escort;

    /// <summary>True if a hero has paid for the attack.</summary>
    bool paidRun;

    /// <summary>The cave or the boss that is attacked, or was last.</summary>
    public ISiegeTarget Target { get; private set; }

    /// <summary>
    /// Whether all gunners that set out are lost. Ask only during an attack: it is also true once the squad has been dismissed.
    /// </summary>
    public bool SquadLost => mustered > 0 && SquadAlive() == 0;

    /// <summary>Whether he is out with a squad, from the gathering to the end of the attack.</summary>
    bool OnAttack => IsAttack(mode);
    bool TargetStands => Target.Lives() && Target.Standing;

    static bool IsAttack(Mode m) => m is Mode.Gather or Mode.March or Mode.Siege or Mode.Mop;

    public int SquadAlive()
    {
        int count = 0;
        foreach (var r in squad)
            if (r.Lives()) count++;
        return count;
    }

    /// <summary>Returns a robot's rank in the squad, or −1.</summary>
    public int RankOf(Robot r) => r == null ? -1 : squad.IndexOf(r);

    /// <summary>Returns a gunner's place: in a column behind the warlord, or in firing range of the target.</summary>
    public float SquadSpot(Robot r)
    {
        int rank = Math.Max(0, RankOf(r));
        float column = X - Cfg.squadGap * Side * (rank + 1);
        if (!Target.Lives()) return column;
        float firing = Target.EdgeX(X) - (FIRING_GAP * rank + FIRING_REACH * r.Reach) * Side;

        // With the titan he never stops for a siege, so each gunner leaves the column once its firing place is near.
        float ahead = (firing - column) * Side;
        return mode == Mode.Siege || mode == Mode.March && escort && ahead > 0 && ahead <= r.Reach ? firing : column;
    }

    /// <summary>Whether the squad may fire; "at" gets the target's mouth.</summary>
    public bool Sieging(out Vector2 at)
    {
        at = Target.Lives() ? Target.Mouth : default;
        return (mode == Mode.Siege || mode == Mode.March && escort) && TargetStands && Target.Open;
    }

    /// <summary>
    /// Gives a broken gunner that has been repaired its old place back, if the attack is still on; returns whether it did.
    /// </summary>
    public bool Rejoin(Robot r, int rank)
    {
        if (!r.Lives() || !OnAttack) return false;
        Enlist(r, rank);
        mustered = Math.Max(mustered, 1);
        Note("боец поднят из ползуна — снова в отряде");
        return true;
    }

    /// <summary>Takes a gunner into the squad: at a rank whose gunner has fallen, or else at the end.</summary>
    void Enlist(Robot r, int rank)
    {
        r.JoinSquad(this);
        if (squad.Contains(r)) return;
        if (rank >= 0 && rank < squad.Count && !squad[rank].Lives()) squad[rank] = r;
        else squad.Add(r);
    }

    /// <summary>Begins an attack for which a hero has paid: on the nearest cave, or on the boss if none is left.</summary>
    void Muster(World w)
    {
        Gang(w, FrontTarget(w));
        (paid, paidRun) = (0, true);
        Note(Target is ISideBoss ? $"отряд {mustered} на босса — без Титана, на верную смерть"
            : $"отряд {mustered} на пещеру {(Target == null ? "—" : Maths.RoundInt(Target.SiegeX))}");
    }

    /// <summary>Begins an attack on the boss together with the titan, for which nobody pays.</summary>
    void MusterEscort(World w)
    {
        Gang(w, Boss as ISiegeTarget);
        (escort, paidRun) = (true, false);
        Note($"отряд {mustered} идёт с Титаном на босса");
    }

    /// <summary>Gathers a new squad from the nearest gunners, with as many different weapons as they have.</summary>
    void Gang(World w, ISiegeTarget on)
    {
        route.Clear();
        DismissGunners();
        (Target, escort) = (on, false);
        int want = Math.Clamp(Maths.RoundInt(Cfg.squad), SQUAD_LEAST, SQUAD_MOST);
        var near = w.Robots.Where(r => AtWall(w, r)).OrderBy(r => Math.Abs(r.X - X)).Take(CHOICE * want).ToList();
        while (squad.Count < want && near.Count > 0)
        {
            var pool = near.FindAll(r => !squad.Exists(taken => taken.body.Arm == r.body.Arm));
            if (pool.Count == 0) pool = near;
            var chosen = pool[Dice.Range(0, pool.Count)];
            near.Remove(chosen);
            Enlist(chosen, rank: -1);
        }
        mustered = squad.Count;
        if (mustered > 0 && w.StatsHere) GameStats.Mark("warlord_squad");
        Sfx.At("warlord_command", X);
        Face = Side;
        Begin(Mode.Gather);
    }

    void ReleaseSquad()
    {
        DismissGunners();
        if (Target.Lives()) Target.SiegeOver();
        escort = false;
    }

    void DismissGunners()
    {
        foreach (var r in squad) r.Alive()?.LeaveSquad();
        squad.Clear();
    }
}
