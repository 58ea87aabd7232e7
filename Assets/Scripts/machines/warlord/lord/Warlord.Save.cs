namespace Tarnwel;

// How the warlord is saved: what he has been paid, his fear of the boss, a parade that is due, and an attack.
// From anything else he comes back standing at his post.
public partial class Warlord
{
    /// <summary>Maximum number of places of a squad that is loaded; a file with more is damaged.</summary>
    const int MOST_SLOTS = 64;

    /// <summary>
    /// Grams that he has been paid. In a paid attack this is the full price until the target falls, so that he can set out again
    /// if a loaded game can't go on with the attack.
    /// </summary>
    public float Wallet => paidRun && OnAttack && !Won ? Price : paid;

    /// <summary>
    /// True in an attack whose target has fallen; also in the moment of its fall, before he has noticed it, since the party may be
    /// saved just then.
    /// </summary>
    bool Won => mode == Mode.Mop || OnAttack && !TargetStands;

    public WarlordRunSave CaptureRun() => !OnAttack ? null : new()
    {
        side = Side, mode = (Won ? Mode.Mop : mode).ToString(), x = X, escort = escort, paidRun = paidRun,
        mustered = mustered, slots = squad.Count,
        boss = Target is ISideBoss, cave = Target is Cave cave && cave.Lives() ? cave.X : float.NaN,
        marchT = marchT, mopCalm = mode == Mode.Mop ? mopCalm : 0,
    };

    public static Warlord Restore(int side, float paid, bool bossFeared, bool parade, WarlordRunSave run)
    {
        var lord = Make(side, 0);
        lord.X = lord.PostX(World.I);
        (lord.paid, lord.BossFeared, lord.ParadePending) = (Math.Max(0, paid), bossFeared, parade);
        if (run == null || !lord.ResumeRun(run)) lord.Begin(Mode.Stand);
        lord.Show();
        return lord;
    }

    bool ResumeRun(WarlordRunSave run)
    {
        if (!Enum.TryParse(run.mode, out Mode saved) || !IsAttack(saved)) return false;
        bool won = saved == Mode.Mop;
        var target = run.boss ? (won || BossLives ? Boss as ISiegeTarget : null)
            : World.I.Caves.FindLast(cave =>
                cave.Lives() && (won || cave.Alive) && Math.Abs(cave.X - run.cave) <= World.SAME_SPOT);
        if (target == null && !won) return false;

        (Target, escort, paidRun, mustered, X) = (target, run.escort, run.paidRun, run.mustered, run.x);
        if (paidRun) paid = 0;
        MakeRoom(run.slots);
        Begin(saved);
        (lift, marchT, mopCalm) = (saved == Mode.Gather ? 0 : Cfg.hover, run.marchT, run.mopCalm);
        return true;
    }

    /// <summary>Lets loaded robots join their warlords again.</summary>
    public static void BindSquads(World w)
    {
        foreach (var r in w.Robots)
        {
            if (r.SquadSide == 0) continue;
            var (lord, rank) = (Of(r.SquadSide), r.SquadRank);
            (r.SquadSide, r.SquadRank) = (0, -1);
            if (lord is not { OnAttack: true } || r.Job != Robot.Role.Gunner) continue;
            lord.MakeRoom(rank + 1);
            lord.Enlist(r, rank);
        }
    }

    /// <summary>Gives the squad at least this many places, which are empty at first.</summary>
    void MakeRoom(int slots)
    {
        while (squad.Count < Math.Min(slots, MOST_SLOTS)) squad.Add(null);
    }
}
