using System.Globalization;

namespace Tarnwel;

// How players pay a warlord for an attack. He takes grams of energy only when it could start at once: at his post, in peace, with
// a gunner at the wall and something to attack.
public partial class Warlord
{
    /// <summary>Grams that may be missing from the price.</summary>
    const float PAID_SLACK = 0.001f;

    /// <summary>Pixels from the rim of his cap up to the mast that catches energy.</summary>
    const float MAST_OVER_RIM = 3;

    /// <summary>Maximum pixels from the mast's usual place on his cap to where it stands.</summary>
    const int MAST_ASIDE = 16;

    /// <summary>Grams paid so far.</summary>
    float paid;

    /// <summary>
    /// mastDx: pixels from its usual place to where it stands, positive to the right. mastFor: his world x for which that was chosen;
    /// NaN before he first stands at his post.
    /// </summary>
    float mastDx, mastFor = float.NaN;

    public int Price => Math.Max(1, Maths.RoundInt(Cfg.price));
    bool PaidUp => paid >= Price - PAID_SLACK;

    /// <summary>Whether he stands ready to be paid; red lights then run along his body.</summary>
    bool BattleStance => mode == Mode.Stand && !treadmill && route.Count == 0 && !ParadePending
        && World.I.Alive() is { } w && At(PostX(w)) && PayOpen(w);

    public override float Owed => Math.Max(0, Price - paid);
    public override bool CanAccept() => !PaidUp && BattleStance;
    public override Vector2 AntennaFoot() => new(mastDx, MathF.Floor(RimNow) + MAST_OVER_RIM);
    public override float AntennaLen() => GameConfig.I.beam.warlordMast;

    public override float Charge(float amount)
    {
        if (!CanAccept()) return 0;
        float taken = Math.Min(amount, Owed);
        paid += taken;
        if (PaidUp) Muster(World.I);
        return taken;
    }

    /// <summary>
    /// Puts the mast in its usual place on his cap, or beside that if he stands at a deposit, say: the beam couldn't choose between
    /// two masts on one spot.
    /// </summary>
    void PlaceMast(World w)
    {
        if (mastFor == X) return;
        (mastFor, mastDx) = (X, 0);
        var usual = World.MastTop(this);
        for (int aside = 0; aside <= MAST_ASIDE; aside++)
            foreach (int dx in (ReadOnlySpan<int>)[aside, -aside])
                if (w.ClearOfOtherMasts(usual + new Vector2(dx, 0)))
                {
                    mastDx = dx;
                    return;
                }
    }

    /// <summary>Whether an attack could begin now: no raid, no threat at the wall, something to attack and free gunners.</summary>
    bool PayOpen(World w) => !Night(w) && !w.WallThreat(Side) && FrontTarget(w) != null && FreeGunners(w) > 0;

    /// <summary>Returns the number of gunners who are at the wall and could go with him.</summary>
    int FreeGunners(World w)
    {
        int count = 0;
        foreach (var r in w.Robots)
            if (AtWall(w, r)) count++;
        return count;
    }

    /// <summary>Whether a robot is a free gunner of his side who stands at the gunners' post, beyond it or not far behind.</summary>
    bool AtWall(World w, Robot r) => Free(r) && r.X * Side >= w.GunnerPost(Side) * Side - Cfg.squadReach;

    /// <summary>Returns the nearest cave of his side that still stands, or null.</summary>
    Cave FrontCave(World w)
    {
        Cave front = null;
        foreach (var cave in w.Caves)
        {
            if (!cave.Lives() || !cave.Alive || cave.Falling || (cave.X >= 0 ? 1 : -1) != Side) continue;
            if (front == null || Math.Abs(cave.X) < Math.Abs(front.X)) front = cave;
        }
        return front;
    }

    /// <summary>Returns what he would attack: the nearest cave, else the boss unless a paid attack on it has failed; or null.</summary>
    ISiegeTarget FrontTarget(World w) => FrontCave(w) ?? (BossLives && !BossFeared ? Boss as ISiegeTarget : null);

    /// <summary>Whether neither a cave nor a boss is left on his side. A boss whom he fears still counts.</summary>
    bool DeadEnd(World w) => FrontCave(w) == null && !BossLives;

    /// <summary>Drops what has been paid if neither a cave nor a boss is left on his side.</summary>
    void DropUnderpayment(World w)
    {
        if (paid <= 0 || !DeadEnd(w)) return;
        Note($"тупик — недоплата {paid.ToString("0.0", CultureInfo.InvariantCulture)} г сгорела");
        paid = 0;
    }
}
