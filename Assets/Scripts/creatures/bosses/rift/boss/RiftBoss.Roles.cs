namespace Tarnwel;

// The interfaces through which others see the eye: as the boss at this end of the map, as a den, and as a target.
public partial class RiftBoss
{
    /// <summary>Pixels into the rock at which creatures come out of a burrow, under the sack that is the boss's body.</summary>
    const float MOUTH_D = 131;

    /// <summary>Pixels between the arm's reach and a safe place.</summary>
    const float SAFE_MARGIN = 40;

    /// <summary>How far a hit of each kind spreads over the shield; 1 is the usual reach.</summary>
    const float BULLET_POWER = 0.8f, ROCKET_POWER = 1, SALVO_POWER = 1.35f;

    static readonly float MAW_NEAR = RiftArt.MAW.Min(p => p.X), MAW_FAR = RiftArt.MAW.Max(p => p.X);

    public bool Alive => !dead;
    public int Side => side;

    /// <summary>World x nearest to the boss at which robots are out of its reach.</summary>
    public float SafeX => WorldX(-(Math.Max(Cfg.riftStrike, -SLAM_D0) + ROBOT_HALF + SAFE_MARGIN));

    public Vector2 SeenSpan => side < 0 ? new(X - MAW_FAR, X - MAW_NEAR) : new(X + MAW_NEAR, X + MAW_FAR);

    public float AimX => WorldX(AIM.X);
    public Vector2 AimPoint => Pos + Mirrored(AIM);

    /// <summary>World y of the boss's bar of hit points, a little above its body.</summary>
    public float BarTop => Pos.Y + HIT_TOP + 8;

    /// <summary>World x of the burrow under the sack. Gunners don't aim there, but at <see cref="Mouth"/>.</summary>
    public float MouthX => WorldX(MOUTH_D);

    // This den is always awake: Wake has nothing to do, and nobody asks for NearX.
    public bool Active => true;
    public float NearX => MouthX;
    public void Wake() { }

    public float SiegeX => X;
    public bool Standing => Alive;

    /// <summary>Whether shots can hit it now.</summary>
    public bool Open => true;

    /// <summary>World x of the edge that faces the base. All besiegers come from there, so x doesn't count.</summary>
    public float EdgeX(float x) => WorldX(HitNear);

    /// <summary>Where gunners aim.</summary>
    public Vector2 Mouth => AimPoint;
    public Vector2 HitPoint(Vector2 from) => Struck(from, AimPoint, out var at) ? at : AimPoint;
    public void Damage(float dmg, int side, Entity who) => Hit(dmg, who);
    public void SiegeOver() { }

    public void HitFx(Vector2 at, bool rocket, bool laser)
    {
        // Chance of a puff at a bullet's hit, and puffs per second of a laser, which hits in every frame.
        const float PUFF_ODDS = 0.25f, LASER_PUFFS = 15;
        float odds = rocket ? 1 : laser ? LASER_PUFFS * Time.Delta : PUFF_ODDS;
        if (World.I.Lives() && SharedRandom.Chance(odds)) World.I.Puff(at, tiny: !rocket, this);
        ShieldHit(at, rocket ? ROCKET_POWER : BULLET_POWER);
    }

    public bool MortarReady => Alive;

    /// <summary>Always false: unlike the salt den's ooze, the eye draws no rocket to itself.</summary>
    public bool Claim(Vector2 target, out Vector2 at)
    {
        at = target;
        return false;
    }

    public void Blast(Vector2 at, float radius, float damage)
    {
        if (HitDist(at) > radius && !ShieldTouch(at, radius)) return;
        Hit(damage, who: null, titan: true, gun: "rockets");
        ShieldHit(at, SALVO_POWER);
    }

    // It has no fog either, in which rockets could burst.
    public float Fog(Vector2 at) => 0;
    public bool FogBurst(Vector2 at, float dt) => false;
}
