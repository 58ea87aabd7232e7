namespace Tarnwel;

// Shots, throws and deaths: they change the game and show it.
public partial class World
{
    /// <summary>Pixels above its feet at which a broken robot bursts.</summary>
    const float BURST_AT = 13.5f;

    /// <summary>
    /// Number of bullets, rockets and turrets' bolts fired at creatures, and of those that hit. Hits also counts rockets that
    /// were fired at a place and met a creature.
    /// </summary>
    public int ShotsFired, Hits;

    /// <summary>Spent bullets, kept for reuse, so that a fight doesn't make new ones all the time.</summary>
    readonly Stack<Bullet> spentBullets = [];

    public Bullet TakeBullet() => spentBullets.Take(Stage) ?? Start<Bullet>("Bullet");
    public void PoolBullet(Bullet b) => spentBullets.Put(b);

    /// <summary>Kills nearly all creatures within the radius to either side, at any height; a roller only loses its ball.</summary>
    public void BlastKill(Vector2 at, float radius)
    {
        for (int i = Enemies.Count - 1; i >= 0; i--)
            if (i < Enemies.Count && Enemies[i].Lives() && Math.Abs(Enemies[i].X - at.X) <= radius)
                Enemies[i].Hit(float.PositiveInfinity, Harm.Blast, at);
    }

    /// <summary>Fires a bullet at a creature.</summary>
    /// <param name="damage">Hit points; 0 for the damage in the settings.</param>
    /// <param name="lift">Pixels above the place where shots usually aim.</param>
    /// <param name="lead">Velocity of the creature, for which the bullet aims ahead.</param>
    /// <param name="range">Most pixels that the bullet flies, but always enough to reach its aim; 0 for any number.</param>
    /// <param name="aimDx">Pixels to the right of the usual aim on the creature.</param>
    public void FireBullet(Vector2 from, Enemy target, float damage = 0, float lift = 0, Vector2 lead = default,
        float range = 0, float aimDx = 0)
    {
        TakeBullet().Init(from, target, damage, lift, lead, range, aimDx);
        ShotsFired++;
    }

    /// <summary>Fires a bullet at a place. It hurts nobody itself.</summary>
    /// <param name="onHit">Called when the bullet arrives.</param>
    public void FireBulletAt(Vector2 from, Vector2 at, Action onHit = null)
    {
        var bullet = TakeBullet();
        bullet.InitAt(from, at);
        bullet.OnHit = onHit;
    }

    /// <param name="aimDx">Pixels to the right of the usual aim on the creature.</param>
    /// <param name="miss">Whether it misses a flying creature; for one on the ground, chance decides.</param>
    public void FireRocket(Vector2 from, Enemy target, float damage, float aimDx, bool miss)
    {
        Start<Rocket>("Rocket").Init(from, target, damage, aimDx, miss);
        ShotsFired++;
        Sfx.At("gun_rocket", from.X);
    }

    /// <summary>Fires a rocket at a place.</summary>
    /// <param name="damage">Hit points that it takes from a creature in its way.</param>
    /// <param name="onLand">Called when the rocket arrives, unless it has met a creature before.</param>
    public void FireRocketAt(Vector2 from, Vector2 point, float damage, Action onLand = null)
    {
        var rocket = Start<Rocket>("Rocket");
        rocket.InitAt(from, point, damage);
        rocket.OnLand = onLand;
        Sfx.At("gun_rocket", from.X);
    }

    public void ThrowRock(Vector2 from, float targetX)
    {
        Start<Boulder>("Boulder").Init(from, targetX);
        Sfx.At("gorilla_throw", from.X);
    }

    public void ThrowRockAt(Vector2 from, TurretOrb orb)
    {
        Start<Boulder>("Boulder").Init(from, orb);
        Sfx.At("gorilla_throw", from.X);
    }

    public void Spew(Vector2 from, float targetX) => NewSpit(from).Init(from, targetX);
    public void SpewAt(Vector2 from, TurretOrb orb) => NewSpit(from).Init(from, orb);

    /// <summary>Spits at the titan that is nearest to where the spit comes from.</summary>
    public void SpewTitan(Vector2 from) => NewSpit(from).InitTitan(from);

    Spit NewSpit(Vector2 from)
    {
        Sfx.At("spitter_spit", from.X);
        return Start<Spit>("Spit");
    }

    /// <summary>Returns the nearest turret's orb that can be hit; null if there is none within range.</summary>
    /// <param name="side">Side of the base whose turrets count, −1 or 1; 0 for all.</param>
    public TurretOrb OrbTarget(float x, int side, float range)
    {
        TurretOrb best = null;
        foreach (var orb in Orbs)
        {
            if (!orb.IsOn() || !orb.Seated) continue;
            int orbSide = orb.Owner.Lives() ? orb.Owner.Side : SideOf(orb.X);
            float d = Math.Abs(orb.X - x);
            if (side != 0 && Math.Sign(side) != orbSide || d >= range) continue;
            (best, range) = (orb, d);
        }
        return best;
    }

    /// <summary>Destroys a robot: it bursts, and leaves its wreck if its role has one.</summary>
    public void BreakRobot(Robot r)
    {
        Sfx.At("machine_die", r.X);
        Robots.Remove(r);
        Achievements.RobotLost();
        var wreck = TradeWreck(r);
        MachineBurst(new(r.X, r.FeetY + BURST_AT), r, wreck);
        DropCrawler(r);
        r.Object.Discard();
    }

    /// <summary>
    /// Lays the wreck that a fallen builder, miner or repairman leaves; null for the other roles, and on the firing range.
    /// </summary>
    public Wreck TradeWreck(Robot r)
    {
        if (PolygonOpen || r.Job is not (Robot.Role.Builder or Robot.Role.Miner or Robot.Role.Repairman)) return null;
        var wreck = UnearthWreck(HoldX(r.X), r.Job, r.Capture());
        if (simLog) Log.Info($"обломок: пал {r.Job} @{Maths.RoundInt(r.X)} — на его месте выходит обломок");
        return wreck;
    }

    /// <summary>Draws a frame of a laser at a creature; returns true, and hurts it, while a pulse is lit.</summary>
    /// <param name="damage">Hit points for this frame.</param>
    public bool FireLaser(Vector2 from, Enemy target, float damage, float aimDx, int order) =>
        Laser.Fire(from, target, damage, aimDx, order);

    /// <summary>Like FireLaser, but at a place: what is there can be hurt by the caller.</summary>
    public bool FireLaserAt(Vector2 from, Vector2 at, int order) => Laser.FireAt(from, at, order);
}
