namespace Tarnwel;

// When a gimlet comes up, strikes, hops and dives.
public sealed partial class Gimlet
{
    /// <summary>Pixels in front of a wall's face at which the gimlet comes up.</summary>
    const float WALL_AHEAD = 33;

    /// <summary>Pixels from the gimlet's middle, forward and up, to where a thrust drill lands.</summary>
    const float THRUST = 35, DRILL_Y = 10;

    /// <summary>Share of its rise after which the gimlet sees rockets.</summary>
    const float EYES_OUT = 0.4f;

    /// <summary>Frame of the strike in which the drill lands.</summary>
    const int HIT_FRAME = 6;

    /// <summary>The wall that the gimlet strikes; null while it hunts prey.</summary>
    Wall wallTarget;

    /// <summary>Hops since the gimlet came up, or since it last struck at prey.</summary>
    int hopsUsed;

    /// <summary>
    /// struck: whether the drill has landed in this strike, even if it hit nothing. cooling: whether the gimlet rests after a
    /// strike at prey.
    /// </summary>
    bool struck, cooling;

    /// <summary>Whether the gimlet has a wall to strike that still stands.</summary>
    bool AtWall => wallTarget.Lives() && wallTarget.Solid;

    /// <summary>Whether the gimlet looks about, so that it sees a rocket coming and can dodge.</summary>
    bool Watchful => act is Act.Form or Act.Hold or Act.Hop or Act.Strike or Act.Peek || act == Act.Rise && Progress > EYES_OUT;

    /// <summary>Whether the gimlet may go on from holding still: it first rests at a wall, and after a strike at prey.</summary>
    bool Rested => T >= Cfg.gimletRecover || wallTarget == null && !cooling;

    /// <summary>Seconds from the beginning of a strike until the drill lands.</summary>
    float HitIn => TimeOf(Act.Strike) * HIT_FRAME / Math.Max(1, strips[(int)Act.Strike].Length);

    protected override void Think(float dt, World w)
    {
        if (Watchful && Incoming.Near(X, Cfg.gimletDodgeRadius, Cfg.gimletDodge))
        {
            Begin(Act.Alert);
            return;
        }
        var prey = NearestPrey(w);
        Track(prey, dt);
        switch (act)
        {
            case Act.Swim: Under(dt, w, prey); break;
            case Act.Retreat: BackOff(dt); break;
            case Act.Hold when Rested: Decide(w, prey); break;
            case Act.Hop when Done:
                // Seconds by which this frame has passed the end of the hop: the next act has already run for as long. An energy
                // dome that pushes the gimlet out may have held up the end for many frames; no more than one counts.
                float late = Math.Min(T - time, dt);
                // Decide chooses the next act at once, without a rest.
                Begin(Act.Hold);
                Decide(w, prey);
                T = late;
                break;
            case Act.Strike: Strike(w, prey); break;
        }
    }

    void Under(float dt, World w, Quarry? prey)
    {
        dir = Heading(prey);
        wallTarget = WallInReach(w, prey);
        float ready = TimeOf(Act.Rise) + TimeOf(Act.Form);
        bool inReach = prey is { } target && Math.Min(Gap(target), GapIn(target, ready)) - RISE_DX <= Cfg.gimletReach;
        if (wallTarget != null || inReach) Begin(Act.Rise);
        else MoveX(dir * speed * dt);
    }

    /// <summary>Returns the wall in front of the prey if the gimlet is near enough to strike it; otherwise null.</summary>
    Wall WallInReach(World w, Quarry? prey) =>
        WallOnWay(w, prey) is { } wall && (wall.X - X) * dir - Wall.HALF_W <= WALL_AHEAD ? wall : null;

    void BackOff(float dt)
    {
        float step = Math.Min(retreatLeft, speed * dt);
        MoveX(-dir * step);
        retreatLeft -= step;
        if (retreatLeft <= 0) Begin(Act.Peek);
    }

    void Decide(World w, Quarry? prey)
    {
        // A robot may have gone home through the wall. Hopping after it, the gimlet would get through as well.
        if (!AtWall) wallTarget = WallInReach(w, prey);
        if (AtWall)
        {
            Begin(Act.Strike);
            return;
        }
        var next = Act.Dive;
        if (prey is { } target && (target.X >= X ? 1 : -1) == dir)
        {
            cooling = false;
            next = GapIn(target, HitIn) <= Cfg.gimletReach ? Act.Strike : Chase(target) ? Act.Hop : Act.Dive;
        }
        if (next == Act.Hop) hopsUsed++;
        Begin(next);
    }

    /// <summary>Whether the gimlet hops after its prey: the hops that it has left bring it within reach, or a hop short of it.</summary>
    bool Chase(Quarry target)
    {
        int hops = Maths.RoundInt(Cfg.gimletHops) - hopsUsed;
        return hops >= 1 && GapIn(target, TimeOf(Act.Hop) * hops) - HOP * hops <= Cfg.gimletReach + HOP;
    }

    void Strike(World w, Quarry? prey)
    {
        if (!struck && T >= HitIn)
        {
            struck = true;
            Hit(w, prey);
        }
        if (!Done) return;
        if (wallTarget == null) (hopsUsed, cooling) = (0, true);
        Begin(Act.Hold);
    }

    void Hit(World w, Quarry? prey)
    {
        object victim = null;
        if (AtWall) victim = wallTarget;
        else if (prey is { } target && Gap(target) <= Cfg.gimletReach + THRUST - NOSE) victim = target.Who;
        if (victim == null) return;
        var at = new Vector2(X + THRUST * dir, DRILL_Y);
        Sfx.At("gimlet_strike", at.X);
        if (victim is Wall or Robot) w.Sparks(at);
        switch (victim)
        {
            case Wall wall: wall.Damage(HitDamage); break;
            case Robot robot: robot.Damage(HitDamage); break;
            case ITitanBody titan: titan.BodyHit(HitDamage); break;
            case PlayerBody hero: hero.HitByEnemy(Theft); break;
        }
    }
}
