namespace Tarnwel;

/// <summary>A machine gunner's shot. The world keeps spent bullets and uses them again.</summary>
public sealed partial class Bullet : Component
{
    /// <summary>Points of the bright trail.</summary>
    const int TRAIL = 6;

    /// <summary>Pixels from a point at which a shot at it has arrived.</summary>
    const float HIT_REACH = 6;

    /// <summary>
    /// A bullet vanishes after LIFE seconds, or after LONG_WAY times the seconds that its way should take, if that is later.
    /// </summary>
    const float LIFE = 1.2f, LONG_WAY = 2;

    /// <summary>Pixels that even a bullet of short range may fly beyond its target.</summary>
    const float REACH_SPARE = 24;

    /// <summary>Maximum seconds that the aim is ahead of a moving target.</summary>
    const float LEAD_MAX = 0.4f;

    /// <summary>Steps in which the meeting point is worked out.</summary>
    const int LEAD_STEPS = 3;

    static readonly Color TRACER = new(1, 0.8f, 0.43f);

    /// <summary>Called once when a shot at a point arrives.</summary>
    public Action OnHit;

    Enemy target;

    /// <summary>Where the target was in the last frame.</summary>
    Vector2 targetWas;

    /// <summary>Whether the bullet flies to "point" and has no creature as its target.</summary>
    bool atPoint;
    Vector2 point, dir;

    /// <summary>Seconds until the bullet vanishes.</summary>
    float life;
    float damage;

    /// <summary>Pixels that the bullet may fly, 0 for any number, and that it has flown.</summary>
    float reach, flown;

    readonly ShotTrail trail = new(TRAIL);
    SpriteRenderer sr;

    static GameConfig.RobotCfg Cfg => GameConfig.I.robots;

    /// <summary>Starts the bullet towards a creature; null leaves it without an aim, which InitAt then gives it.</summary>
    /// <param name="dmg">Damage; 0 for that of the settings.</param>
    /// <param name="aimLift">Pixels above the creature's aim point at which the bullet is aimed.</param>
    /// <param name="lead">The creature's velocity, by which the bullet is aimed ahead of it.</param>
    /// <param name="range">Pixels that the bullet may fly, but always enough to reach its aim; 0 for any number.</param>
    /// <param name="aimDx">Pixels to the right of the aim point.</param>
    public void Init(Vector2 from, Enemy foe, float dmg = 0, float aimLift = 0, Vector2 lead = default, float range = 0,
        float aimDx = 0)
    {
        Object.Position = from;
        Object.Angle = 0;
        (target, OnHit, atPoint, point, dir) = (foe, null, false, default, Vector2.UnitX);
        (life, reach, flown) = (LIFE, 0, 0);
        trail.Clear();
        damage = dmg > 0 ? dmg : Cfg.bulletDamage;
        if (!sr.Lives())
        {
            sr = Object.Add<SpriteRenderer>();
            sr.Sprite = Tex.One("laser");   // a glowing bullet
            sr.Material = World.LitMaterial;
            sr.Order = Entity.ORDER_SHOT;
        }
        if (foe == null) return;
        targetWas = foe.Pos;
        var at = Lead(from, foe, aimLift, lead, aimDx);
        Aim(from, at);
        if (range > 0) reach = Math.Max(range, Vector2.Distance(at, from) + REACH_SPARE);
    }

    /// <summary>Starts the bullet towards a point; it hits no creature on its way. Set OnHit afterwards, as this clears it.</summary>
    public void InitAt(Vector2 from, Vector2 at)
    {
        Init(from, foe: null);
        (point, atPoint) = (at, true);
        Aim(from, at);
    }

    void Aim(Vector2 from, Vector2 at)
    {
        life = Math.Max(LIFE, LONG_WAY * Vector2.Distance(from, at) / Math.Max(Cfg.bulletSpeed, 1));
        if (Vector2.DistanceSquared(from, at) > 0.0001f) dir = Vector2.Normalize(at - from);
        Object.Angle = Maths.Atan2(dir.Y, dir.X) * Maths.TO_DEGREES;
    }

    /// <summary>Returns the place where a moving creature will be when the bullet gets there.</summary>
    static Vector2 Lead(Vector2 from, Enemy t, float lift, Vector2 vel, float dx)
    {
        var at = t.AimPoint + new Vector2(dx, lift);
        if (vel.LengthSquared() < 0.01f) return at;
        float time = 0;
        for (int i = 0; i < LEAD_STEPS; i++)
            time = Math.Min(Vector2.Distance(from, at + vel * time) / Math.Max(Cfg.bulletSpeed, 1), LEAD_MAX);
        var led = at + vel * time;

        // A creature that comes down stops at the ground, and its aim point stops above that.
        return led with { Y = Math.Max(led.Y, at.Y - Math.Max(t.Pos.Y, 0)) };
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        life -= dt;
        if (life <= 0) Gone();
        else if (atPoint) ToPoint(dt);
        else Fly(dt);
    }

    void ToPoint(float dt)
    {
        var from = Object.Position;
        float left = Vector2.Dot(point - from, dir), step = Math.Min(Cfg.bulletSpeed * dt, Math.Max(left, 0));
        Go(from + dir * step);
        if (left - step >= HIT_REACH) return;
        var hit = OnHit;
        OnHit = null;
        hit?.Invoke();
        Strike(Object.Position);
    }

    void Fly(float dt)
    {
        var from = Object.Position;
        float step = Cfg.bulletSpeed * dt;
        if (reach > 0) step = Math.Min(step, Math.Max(reach - flown, 0));
        var to = from + dir * step;
        float ground = Water.Floor(to.X);
        bool grounds = dir.Y < 0 && to.Y <= ground;
        if (grounds) to = from + dir * Math.Max((ground - from.Y) / dir.Y, 0);
        if (target.Lives() && Meet(from, to, dt) is >= 0 and var share)
        {
            var at = from + (to - from) * share;
            Go(at);
            target.Hit(damage, Harm.Bullet, at);
            if (World.I.Lives()) World.I.Hits++;
            Strike(at);
            return;
        }
        flown += Vector2.Distance(from, to);
        Go(to);
        if (grounds || reach > 0 && flown >= reach - 0.01f) Gone();
    }

    /// <summary>
    /// Returns the share of this frame's way at which the bullet meets its target; −1 if it doesn't. In a long frame the target
    /// moves far, too, so the way is looked at in parts.
    /// </summary>
    float Meet(Vector2 from, Vector2 to, float dt)
    {
        int parts = World.FineSlices(dt);
        var (way, moved) = (to - from, target.Pos - targetWas);
        targetWas = target.Pos;
        if (parts == 1) return Enter(target, from, to);
        for (int i = 0; i < parts; i++)
        {
            // The target is where it is at the frame's end, so the bullet is moved instead.
            var ahead = from + moved * (parts - 1 - i) / parts;
            if (Enter(target, ahead + way * i / parts, ahead + way * (i + 1) / parts) is >= 0 and var share)
                return (i + share) / parts;
        }
        return -1;
    }

    /// <summary>Moves the bullet, and draws its trail.</summary>
    void Go(Vector2 at)
    {
        Object.Position = at;
        trail.Follow(at, Time.Delta);
        if (Painter.I is not { } p) return;
        for (int i = 1; i < trail.Count; i++)
        {
            var faded = TRACER.WithAlpha((1 - (float)i / TRAIL) * 0.5f);
            p.Line(trail[i - 1], trail[i], 1.5f, faded, Entity.ORDER_SHOT - 1, unlit: true);
        }
    }

    /// <summary>Shows and sounds a hit, and removes the bullet. The damage is done by the caller.</summary>
    void Strike(Vector2 at)
    {
        Sfx.At("shot_hit", at.X);
        MonsterPollen.Blow(at, radius: 6, power: 0.35f);
        SnowCore.Blow(at, radius: 6, power: 0.35f);
        for (int i = 0; i < 4; i++)
            Motes.Emit(at, SharedRandom.OnCircle * SharedRandom.Range(20f, 45f), SharedRandom.Range(0.15f, 0.3f), TRACER, size: 1,
                Motes.Look.Glow, drag: 6, order: Entity.ORDER_SHOT, unlit: true);
        Gone();
    }

    /// <summary>Removes the bullet and leaves its trail to fade.</summary>
    void Gone()
    {
        for (int i = 0; i < trail.Count; i++)
            Motes.Emit(trail[i], default, (1 - (float)i / TRAIL) * 0.18f + 0.05f, TRACER.WithAlpha(0.5f), size: 1.2f,
                order: Entity.ORDER_SHOT - 1, unlit: true);
        (target, OnHit) = (null, null);
        if (World.I.Lives()) World.I.PoolBullet(this);
        else Object.Discard();
    }
}
