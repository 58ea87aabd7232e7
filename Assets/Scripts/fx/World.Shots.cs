namespace Tarnwel;

// Shots, throws and deaths: they change the game and show it.
public partial class World
{
    public int ShotsFired, Hits;

    /// <summary>Nobody within the radius survives.</summary>
    [Unbuilt] public void BlastKill(Vector2 at, float radius) { }

    /// <summary>Without damage of its own a bullet does what the settings say.</summary>
    [Unbuilt]
    public void FireBullet(Vector2 from, Enemy target, float damage = 0, float lift = 0, Vector2 lead = default,
        float range = 0, float aimDx = 0) { }
    [Unbuilt] public void FireBulletAt(Vector2 from, Vector2 at, Action onHit = null) { }

    /// <summary>A bullet from the pool.</summary>
    [Unbuilt] public Bullet TakeBullet() => null;
    [Unbuilt] public void PoolBullet(Bullet b) { }

    [Unbuilt] public void FireRocket(Vector2 from, Enemy target, float damage, float aimDx = 0, bool miss = false) { }
    [Unbuilt] public void FireRocketAt(Vector2 from, Vector2 point, float damage, Action onLand = null) { }

    /// <summary>One frame of a laser; true when it hits.</summary>
    [Unbuilt] public bool FireLaser(Vector2 from, Enemy target, float damage, float aimDx, int order) => false;
    [Unbuilt] public bool FireLaserAt(Vector2 from, Vector2 at, int order) => false;

    [Unbuilt] public void ThrowRock(Vector2 from, float targetX) { }
    [Unbuilt] public void ThrowRockAt(Vector2 from, TurretOrb orb) { }
    [Unbuilt] public void Spew(Vector2 from, float targetX) { }
    [Unbuilt] public void SpewAt(Vector2 from, TurretOrb orb) { }
    [Unbuilt] public void SpewTitan(Vector2 from) { }

    /// <summary>The nearest turret's orb that can be hit.</summary>
    /// <param name="side">Only turrets of this side; 0 for all.</param>
    [Unbuilt] public TurretOrb OrbTarget(float x, int side, float range) => null;

    /// <summary>A robot dies.</summary>
    [Unbuilt] public void BreakRobot(Robot r) { }

    /// <summary>Lays the wreck that a fallen worker leaves.</summary>
    [Unbuilt] public Wreck TradeWreck(Robot r) => null;
}
