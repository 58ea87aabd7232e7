namespace Tarnwel;

/// <summary>A turret's shot. It homes on its creature and blows up there, unless that dodges.</summary>
public sealed class TurretBolt : Component
{
    /// <summary>A creature that can get out of a bolt's way.</summary>
    public interface IDodger
    {
        /// <summary>
        /// Asked in each frame: lets the creature dodge a bolt that comes from "origin" and would hit in "eta" seconds; returns
        /// whether it does.
        /// </summary>
        bool Dodge(float eta, Vector2 origin);
    }

    /// <summary>Number of places of the bolt that make up its trail.</summary>
    const int TRAIL = 14;
    const int ORDER = Entity.ORDER_SHOT;

    /// <summary>Frames per second of the bolt's picture.</summary>
    const float BOLT_FPS = 16;

    /// <summary>Factor by which the picture is enlarged.</summary>
    const float SCALE = 2;

    /// <summary>
    /// A bolt vanishes after LIFE seconds, but a slow one only after LONG_WAY times the seconds that its way should take.
    /// </summary>
    const float LIFE = 3, LONG_WAY = 2;

    /// <summary>Seconds in which the trail fades after the hit.</summary>
    const float TRAIL_FADE = 0.65f;

    /// <summary>Pixels from its aim at which the bolt explodes.</summary>
    const float ARRIVED = 5;

    /// <summary>Height in pixels below which the explosion tears up the ground.</summary>
    const float GROUND_REACH = 30;

    /// <summary>Pixels that a bolt flies on if it has missed and doesn't fall towards the ground.</summary>
    const float STRAY = 600;

    /// <summary>Brightness and reach in pixels of the bolt's light on what it passes.</summary>
    const float SHINE = 1.6f, SHINE_REACH = 110;

    static readonly Color GLOW = new(1, 0.42f, 0.32f);

    readonly ShotTrail trail = new(TRAIL);

    /// <summary>The creature that the bolt follows; null if it was shot at a place, or has missed.</summary>
    Enemy target;
    Sprite[] boltF;
    SpriteRenderer sr;

    /// <summary>Where the bolt is, where it was fired, and where it flies to.</summary>
    Vector2 pos, origin, aim;

    /// <summary>aimDx: see Init. speed: pixels per second.</summary>
    float aimDx, damage, speed;

    /// <summary>life: seconds left to fly. animT: frames shown so far. burstT: how far the trail has faded, 0 to 1.</summary>
    float life, animT, burstT;

    /// <summary>True once the bolt has exploded: only its trail is left.</summary>
    bool burst;

    /// <summary>Seconds until the bolt reaches its aim.</summary>
    float Eta => Vector2.Distance(pos, aim) / Math.Max(speed, 1);

    /// <summary>Unit vector from one point towards another; zero if they coincide.</summary>
    public static Vector2 Heading(Vector2 from, Vector2 to) =>
        Vector2.Distance(from, to) is > 1e-5f and var far ? (to - from) / far : default;

    /// <param name="aimDx">Pixels to the right of the creature's <see cref="Enemy.AimPoint"/> at which it is hit.</param>
    public void Init(Vector2 from, Enemy foe, float dmg, float boltSpeed, float aimDx)
    {
        Init(from, foe.Lives() ? foe.AimPoint + new Vector2(aimDx, 0) : from, dmg, boltSpeed);
        (target, this.aimDx) = (foe, aimDx);
    }

    /// <summary>Shoots at a place. Without a creature as its target the bolt does no damage there.</summary>
    public void Init(Vector2 from, Vector2 at, float dmg, float boltSpeed)
    {
        (pos, origin, aim, damage, speed) = (from, from, at, dmg, boltSpeed);
        life = Math.Max(LIFE, LONG_WAY * Eta);
        boltF = Tex.Frames("turret_bolt");
        sr = Object.AddSprite("sprite", World.LitMaterial, ORDER);
        sr.Object.Scale = new(SCALE, SCALE);
        Place();
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (burst) burstT += dt / TRAIL_FADE;
        else life -= dt;
        if (burstT >= 1 || life <= 0)
        {
            Object.Discard();
            return;
        }
        if (!burst) Fly(dt);
        DrawTrail(1 - burstT);
    }

    void Fly(float dt)
    {
        if (target.Lives())
        {
            aim = target.AimPoint + new Vector2(aimDx, 0);
            if (target is IDodger dodger && dodger.Dodge(Eta, origin)) Miss();
        }
        pos = Maths.Toward(pos, aim, speed * dt);
        animT += BOLT_FPS * dt;
        Place();
        trail.Follow(pos, dt);
        if (Vector2.Distance(pos, aim) < ARRIVED) Burst();
    }

    /// <summary>Lets the bolt miss: it flies straight on, into the ground or far away.</summary>
    void Miss()
    {
        var way = Heading(pos, aim);
        float ground = World.I.Stage.Position.Y;
        (target, aim) = (null, pos + way * (way.Y < -0.01f ? (ground - pos.Y) / way.Y : STRAY));
        life = Math.Max(life, Eta + 0.5f);
    }

    void Burst()
    {
        bool hits = target.Lives();
        if (hits)
        {
            target.Hit(damage, Harm.Blast, pos);
            World.I.Hits++;
        }
        Sfx.At("turret_hit", pos.X);
        RocketBlast.Play(pos, onCreature: hits, ground: pos.Y < GROUND_REACH);
        World.I.Shake(amp: 4.6f, time: 0.3f, pos.X, swell: false);
        (burst, sr.Enabled) = (true, false);
    }

    void Place()
    {
        if (boltF.Length > 0) sr.Sprite = boltF[(int)animT % boltF.Length];
        Object.Position = pos - new Vector2(0, (sr.Sprite?.Rect.H ?? 0) * SCALE / 2);
    }

    /// <param name="fade">Opacity that the trail still has: 1 in flight, then down to 0.</param>
    void DrawTrail(float fade)
    {
        if (fade <= 0.01f || trail.Count < 2 || Painter.I is not { } p) return;
        for (int i = 1; i < trail.Count; i++)
        {
            float old = i / (float)TRAIL, alpha = (1 - old) * 0.8f * fade;
            p.Line(trail[i - 1], trail[i], 4.5f - 3.5f * old, GLOW.WithAlpha(alpha), ORDER - 1, unlit: true);
            // The primes scatter the sparks: up to two pixels beside the trail.
            var spark = Maths.Round(trail[i] + new Vector2(7919 * i % 5 - 2, 104729 * i % 5 - 2));
            if (i % 2 == 0) p.Rect(spark, Vector2.One, new(1, 0.5f, 0.3f, 0.9f * alpha), ORDER - 1, unlit: true);
        }
        p.Glow(trail[0], 12, new(1, 0.45f, 0.3f, 0.35f * fade), ORDER - 2);
        ShotLights.Shine(trail[0], GLOW, SHINE * fade, SHINE_REACH);
    }
}
