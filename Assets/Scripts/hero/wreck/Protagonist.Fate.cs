using Fate = Tarnwel.HeroSave.Fate;

namespace Tarnwel;

// What a saved game keeps of a hero who falls, lies or dies. It goes on from there: nobody is spared by leaving the game, and
// nobody is lost by it.
public partial class Protagonist
{
    /// <summary>The fate that a saved game had in store for the hero, until his first frame.</summary>
    Fate due;

    /// <summary>Grams that had been paid for the wreck's repair when the game was saved.</summary>
    float dueRepaid;

    /// <summary>What a save made now has in store for the hero.</summary>
    Fate FateNow
    {
        get
        {
            if (due != Fate.None) return due;
            // A save tells separately who is on the platform.
            if (PlatformVisit.SeatStays(SeatNo, out _)) return Fate.None;
            if (Respawn.Of(SeatNo) is { } revival) return revival.FateToSave;
            // Without a spare body a pilot killed on foot still comes again in a pod, as long as his partner is up or will be.
            if (AstroEscape.SeatDead(SeatNo) && World.I.BodiesFor(SeatNo) < 1 && !OtherDown && !AstroEscape.DiedFirst(SeatNo))
                return Fate.Dropping;
            if (Status == Life.Dead || AstroEscape.SeatDead(SeatNo)) return Fate.Dying;
            if (lying) return soloDieT >= 0 || OtherDown && !Repairing ? Fate.Dying : Fate.Lying;
            return Status == Life.Falling && !torn ? Fate.Bursting : Fate.None;
        }
    }

    /// <summary>Grams of energy paid so far for the wreck's repair.</summary>
    float Repaid => due != Fate.None ? dueRepaid : Repairing ? HeroWreckMast.Price : liedMast.Alive()?.Paid ?? 0;

    void RestoreFate(HeroSave s)
    {
        (due, dueRepaid) = (Fate.None, 0);
        if (s.fate == Fate.Bursting) Collapse();
        else if (s.fate >= Fate.Dying) RestoreDead(s);
        else if (s.down)
        {
            BreakDown();
            torn = landed = true;
            wreckTint = WRECK_TINT;
            ShowHull(y: 0);
            BeginCrawl();
            if (s.fate == Fate.Lying) (due, dueRepaid) = (s.fate, s.repaid);
        }
    }

    /// <summary>Restores a hero who was dying or dead. His death isn't shown; only what follows it is still to come.</summary>
    void RestoreDead(HeroSave s)
    {
        // A wreck that still lay had the hero's memory planks with it.
        if (s.down) LosePlanks();
        BreakDown();
        Enter(Life.Dead);
        lifeT = DEATH_PAUSE;
        rig.Visible = false;
        headlightK = beamK = 0;
        LampTint(0);
        due = s.fate;
    }

    /// <summary>
    /// For launch keys: lets a hero of a loaded party stand whole at the base if he was dying, or waited for a new body.
    /// </summary>
    public void SkipDeath()
    {
        if (Status != Life.Dead) return;
        due = Fate.None;
        Reborn();
    }

    /// <summary>Carries out the stored fate. Only now it is known whether the partner has come back too.</summary>
    void MeetFate(World w)
    {
        var fate = due;
        due = Fate.None;
        if (fate is Fate.Waking or Fate.Dropping) w.ReviveAgain(SeatNo, direct: fate == Fate.Dropping);
        if (fate != Fate.Lying) return;
        armSwap = 1;
        PaintArm(alpha: 1);
        LieDown(dueRepaid);
        if (Seat.Two) return;
        w.AbsentPays(HeroWreckMast.Price - dueRepaid);
        BeginRepair();
    }
}
