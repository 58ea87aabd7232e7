namespace Tarnwel;

// Gunners pick a target, keep it within the cone of their barrel, and wait in a row behind the wall when there is none.
public partial class Robot
{
    /// <summary>Orders of a test stand: to stay where it is, and not to shoot.</summary>
    public bool HoldGround, HoldFire;

    /// <summary>The creature that the gunner shoots at, for the inspector's card; null for none.</summary>
    public Enemy InspectFoe { get; private set; }

    /// <summary>True while a target is within reach.</summary>
    public bool Engaged { get; private set; }

    static readonly Func<Enemy, bool> BigOk = Big;

    /// <summary>Seconds until the next rocket or burst.</summary>
    float shootT;

    /// <summary>Pixels up to which the gunner shoots at a creature: its body's own range, or the one set for all gunners.</summary>
    public float Reach => body.Range > 0 ? body.Range : Cfg.gunnerRange;
    static bool Big(Enemy e) => e.Size >= Cfg.bigFoeSize;

    void Gunner(float dt, World w)
    {
        long at = FrameProf.Mark();
        InspectFoe = null;
        if (Cfg.coneShow > 0.5f) DrawCone();
        shootT -= dt;
        burstT -= dt;
        MgTail(dt);
        var target = PickTarget(w, out bool skirmish);
        at = FrameProf.Sub("стрелок: поиск цели", at);

        if (target == null) ForgetStepBack();
        if (target == null && FollowOthers(dt, w)) return;
        float muster = 0;
        bool called = KeepAlarm(dt, w) && w.MusterSpot(this, out muster);
        bool atBase = w.GunnerAtBase(Side);
        if (Strolling && (target != null || called || atBase)) EndStroll();
        if (target == null && Strolling && !HoldGround)
        {
            burstLeft = 0;
            Stroll(dt, w);
            return;
        }
        at = FrameProf.Sub("стрелок: тревога и строй", at);

        float cone = ANY_HEIGHT;
        if (target != null && !AimInCone(ref target, ref cone, skirmish, dt, w)) return;
        retreatTo = float.NaN;
        lookT = 0;
        coneLocked = target != null;
        at = FrameProf.Sub("стрелок: угол ствола", at);

        if (target != null) Fight(target, cone, skirmish, dt, w);
        // A gunner whose barrel reaches none of his targets goes on with his squad.
        else if (!FinishBurst(dt, w) && !FollowOthers(dt, w) && !StayBack(dt))
            StandInRow(dt, w, called ? muster : float.NaN, atBase);
        FrameProf.Sub(target != null ? "стрелок: стрельба" : "стрелок: место в очереди", at);
    }

    /// <summary>
    /// Returns the creature to shoot at, or null: the nearest, but big ones go first. skirmish: there is no big one about.
    /// </summary>
    Enemy PickTarget(World w, out bool skirmish)
    {
        var target = HoldFire ? null : w.NearestTarget(X, Reach, ok: null);
        Engaged = target != null;
        skirmish = target == null || w.NearestTarget(X, Math.Max(Reach, Cfg.bigFoeSight), BigOk) == null;
        return skirmish ? target : w.NearestTarget(X, Reach, BigOk) ?? target;
    }

    /// <summary>Follows a warlord if the gunner is in his squad or his parade; returns false otherwise.</summary>
    bool FollowOthers(float dt, World w)
    {
        if (Squad.Lives())
        {
            if (Strolling) EndStroll();
            SquadDuty(dt, w);
            return true;
        }
        if (!Warlord.LineSpot(this, out float x, out int face)) return false;
        if (Strolling) EndStroll();
        burstLeft = 0;
        if (MoveTo(x, dt)) facing = face;
        return true;
    }

    /// <summary>
    /// Looks for a target within the angle to which the barrel can be raised. Returns false if the gunner has to step back first.
    /// The target becomes null if a step back wouldn't help, or if it is small while a big creature is about: the gunner doesn't
    /// step back for small ones then.
    /// </summary>
    /// <param name="cone">Set to the degrees above and below level within which the barrel reaches a target.</param>
    bool AimInCone(ref Enemy target, ref float cone, bool skirmish, float dt, World w)
    {
        float limit = ConeLimit;
        cone = coneLocked ? limit + Cfg.coneHold : limit;
        if (limit >= ANY_HEIGHT || AimOn(target, cone, out _)) return true;
        coneQuery = cone;
        var other = skirmish ? null : w.NearestTarget(X, Reach, bigInConeOk ??= e => Big(e) && InCone(e, coneQuery));
        other ??= w.NearestTarget(X, Reach, inConeOk ??= e => InCone(e, coneQuery));
        if (other == null && (skirmish || Big(target)) && !TooHigh(target, limit))
        {
            coneLocked = false;
            BackOff(target, limit, dt);
            return false;
        }
        target = other;
        return true;
    }
}
