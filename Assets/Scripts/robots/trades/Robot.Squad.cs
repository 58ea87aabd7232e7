namespace Tarnwel;

// What a gunner does in a warlord's squad: it follows him in a column and shoots at what he besieges.
public partial class Robot
{
    /// <summary>Pixels per second by which a gunner catches up, for each pixel between him and his place in the squad.</summary>
    const float CATCH_UP = 1.5f;

    /// <summary>
    /// A gunner stands still within IN_PLACE pixels of his place while that moves by less than PLACE_RESTS pixels per second.
    /// </summary>
    const float IN_PLACE = 1.5f, PLACE_RESTS = 0.5f;

    /// <summary>The warlord who leads the gunner, or null.</summary>
    public Warlord Squad;

    /// <summary>
    /// From a saved party, until the warlords have gathered their squads again: the squad's side (0 for none) and the gunner's
    /// rank.
    /// </summary>
    public int SquadSide, SquadRank = -1;

    public void JoinSquad(Warlord lord)
    {
        Squad = lord;
        if (Strolling) EndStroll();
    }

    public void LeaveSquad() => Squad = null;

    void SquadDuty(float dt, World w)
    {
        Follow(Squad.SquadSpot(this), Squad.Vx, dt);
        if (Squad.Sieging(out _) && Squad.Target is { } site && Math.Abs(site.EdgeX(X) - X) <= Reach)
        {
            SiegeFire(dt, w, site);
            return;
        }
        burstLeft = 0;
        if (!moving) facing = Squad.Side;
    }

    /// <summary>Follows a place that moves at "lead" pixels per second. On ice a squad doesn't slip.</summary>
    void Follow(float spot, float lead, float dt)
    {
        float off = spot - X, from = X;
        drove = true;
        float want = Math.Clamp(Math.Clamp(off * CATCH_UP, -speed, speed) + lead, -speed, speed);
        if (Math.Abs(off) < IN_PLACE && Math.Abs(lead) < PLACE_RESTS) want = 0;
        vx = Maths.Toward(vx, want, chassis.AccelK * ACCEL * dt);
        X += vx * dt;
        StayInWorld(from);
        iceSpin = -1;
        moving = Math.Abs(vx) > 1;
        if (moving) facing = Maths.Side(vx);
    }

    void SiegeFire(float dt, World w, ISiegeTarget site)
    {
        FaceTo(site.SiegeX);
        var from = MuzzleAt(facing);
        int side = Squad.Side;
        switch (body.Arm)
        {
            case RobotParts.Weapon.Rockets:
                if (RocketDue()) SiegeRocket(w, site, from, side);
                break;
            case RobotParts.Weapon.Laser:
                var spot = site.HitPoint(from);
                Sfx.Hold(this, "gun_laser", X);
                firing = true;
                if (w.FireLaserAt(InPicture(from), spot, BeamOrder)) Strike(site, spot, body.Damage * dt, side, laser: true);
                break;
            default:
                while (NextBullet(dt, out float lane)) SiegeBullet(w, site, new(from.X, from.Y + lane), side);
                break;
        }
    }

    void SiegeRocket(World w, ISiegeTarget site, Vector2 from, int side)
    {
        var mark = site.HitPoint(from);
        // The rocket harms no creature on its way, only the site.
        w.FireRocketAt(from, mark, damage: 0, () => Strike(site, mark, body.Damage, side, rocket: true));
        Flash(from);
    }

    void SiegeBullet(World w, ISiegeTarget site, Vector2 from, int side)
    {
        var mark = site.HitPoint(from);
        float damage = MgBullet;
        (burstFrom, burstAt) = (from, mark);
        w.FireBulletAt(from, mark, () => Strike(site, mark, damage, side));
        Flash(from);
    }

    void Strike(ISiegeTarget site, Vector2 at, float damage, int side, bool rocket = false, bool laser = false)
    {
        if (!site.Lives()) return;
        site.Damage(damage, side, this);
        site.HitFx(at, rocket, laser);
    }
}
