namespace Tarnwel;

/// <summary>A gunner's rocket. It flies in an arc to a creature on the ground or to a point, and follows flying creatures.</summary>
public sealed partial class Rocket : Component
{
    /// <summary>Pixels per second sideways on the arc.</summary>
    const float SPEED = 157.5f;

    /// <summary>Shortest and longest flight in seconds.</summary>
    const float FLIGHT_MIN = 0.7f, FLIGHT_MAX = 2.2f;

    /// <summary>Height of the arc as a share of its length.</summary>
    const float ARC_K = 0.45f;

    /// <summary>Lowest and highest arc in pixels.</summary>
    const float ARC_MIN = 36, ARC_MAX = 105;

    /// <summary>Pixels sideways, and up or down, within which the explosion finds the one creature that it hurts.</summary>
    const float SPLASH = 15, SPLASH_HIGH = 18;

    /// <summary>Pixels from a creature at which the rocket explodes in flight, but not on the first half of its arc.</summary>
    const float GRAZE = 9;

    /// <summary>Pixels beside a creature on the ground at which a rocket aims if chance lets it miss.</summary>
    const float MISS_MIN = 18, MISS_MAX = 42;

    /// <summary>Pixels per second squared at which a rocket falls that has flown its arc without a hit.</summary>
    const float DIVE_SAG = 260;

    /// <summary>Maximum seconds for which a rocket falls after its arc.</summary>
    const float DIVE_MAX = 3;

    /// <summary>Lowest height of a flying rocket: pixels above the ground, or above a strait's water.</summary>
    const float FLOOR = 1.5f;

    /// <summary>Height below which an explosion tears up the soil.</summary>
    const float GROUND_REACH = 30;

    /// <summary>Pixels by which the rocket's picture hangs below its place.</summary>
    const float BODY_Y = 3;

    /// <summary>
    /// Called when a shot at a point lands there, and not if it meets a creature before. The rocket itself then hurts nobody.
    /// </summary>
    public Action OnLand;

    /// <summary>Where the arc begins and ends, and where the rocket was in the last frame.</summary>
    Vector2 from, to, last;

    /// <summary>Seconds of the arc, its height in pixels, and the share of it that is flown.</summary>
    float flight, arc, t;
    float damage;
    Enemy prey;

    /// <summary>Pixels to the right of the target's middle at which the rocket aims.</summary>
    float aimDx;

    /// <summary>True once the arc has ended in the air: the rocket falls on.</summary>
    bool diving;

    /// <summary>Velocity of the fall after the arc, and its seconds so far.</summary>
    Vector2 dive;
    float diveT;
    SpriteRenderer sr;

    /// <param name="miss">Whether it misses a flying creature; for one on the ground, chance decides.</param>
    public void Init(Vector2 start, Enemy target, float dmg, float aimDx, bool miss)
    {
        if (target.Flies)
        {
            InitAir(start, target, dmg, aimDx, miss);
            return;
        }
        prey = target;
        this.aimDx = aimDx += target.BlastDx;
        var ahead = target.Ahead(FlightTime(target.X + aimDx - start.X));
        float x = aimDx + ahead.X;
        bool astray = Dice.value > GameConfig.I.robots.rocketAccuracy;
        if (astray)
        {
            bool left = Dice.value < 0.5f;
            float off = Dice.Range(MISS_MIN, MISS_MAX);
            x += left ? -off : off;
        }
        InitAt(start, new(x, ahead.Y + target.AimHeight), dmg);
        if (Trace) TraceLaunch(target, ahead.X, x, astray);
    }

    public void InitAt(Vector2 start, Vector2 point, float dmg)
    {
        Setup(start, dmg);
        to = point;
        float off = point.X - start.X;
        flight = FlightTime(off);
        arc = Math.Clamp(ARC_K * Math.Abs(off), ARC_MIN, ARC_MAX);
        // Creatures that can dodge it are told where and when it lands.
        Incoming.Add(point.X, flight);
    }

    static float FlightTime(float off) => Math.Clamp(Math.Abs(off) / SPEED, FLIGHT_MIN, FLIGHT_MAX);

    void Setup(Vector2 start, float dmg)
    {
        Object.Position = from = last = start;
        damage = dmg;
        sr = Object.AddSprite("body", World.LitMaterial, Entity.ORDER_SHOT, Tex.One("rocket"), new(0, -BODY_Y));
    }

    static float FloorAt(float x) => Water.Floor(x) + FLOOR;

    void Face(Vector2 d) => Object.Angle = Maths.Atan2(d.Y, d.X) * Maths.TO_DEGREES;

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (air) Air(dt);
        else if (diving) Dive(dt);
        else Arc(dt);
    }

    void Arc(float dt)
    {
        t += dt / flight;
        if (t >= 1)
        {
            Land();
            return;
        }
        var at = from + (to - from) * t + new Vector2(0, arc * Maths.Sin(Maths.PI * t));
        at.Y = Math.Max(at.Y, FloorAt(at.X));
        Object.Position = at;
        var d = at - last;
        last = at;
        if (d.LengthSquared() > 0.0001f)
        {
            Face(d);
            Exhaust(at, Vector2.Normalize(d), dt);
        }
        if (t > 0.5f && Nearby(at, GRAZE, GRAZE) is { } hit) Explode(at, hit);
    }

    void Land()
    {
        if (OnLand is { } land)
        {
            OnLand = null;
            land();
            Sfx.At("rocket_blast", to.X);
            RocketBlast.Play(to, onCreature: false, ground: false);
            Object.Discard();
        }
        else if (Nearby(to, SPLASH, SPLASH_HIGH) is { } hit) Explode(to, hit);
        else
        {
            diving = true;
            last = Object.Position;
            dive = (to - from) / flight - new Vector2(0, Maths.PI * arc / flight);
        }
    }

    void Dive(float dt)
    {
        dive.Y -= DIVE_SAG * dt;
        diveT += dt;
        var at = last + dive * dt;
        if (at.Y <= FloorAt(at.X) || diveT > DIVE_MAX)
        {
            Explode(at with { Y = FloorAt(at.X) }, hit: null);
            return;
        }
        Object.Position = last = at;
        Face(dive);
        Exhaust(at, Vector2.Normalize(dive), dt);
        if (Nearby(at, GRAZE, GRAZE) is { } hit) Explode(at, hit);
    }

    /// <summary>
    /// Returns the nearest creature within a box, or null. A creature that the rocket is to miss doesn't count.
    /// </summary>
    Enemy Nearby(Vector2 at, float dx, float dy)
    {
        if (World.I.Alive() is not { } w) return null;
        Enemy best = null;
        foreach (var enemy in w.Enemies)
        {
            if (!enemy.Lives() || !enemy.Targetable) continue;
            float off = enemy.BodyGap(at.X);
            if (enemy == prey)
            {
                if (missing) continue;
                off = Math.Min(off, Math.Abs(enemy.X + aimDx - at.X));
            }
            float y = enemy.Pos.Y;
            if (off < dx && at.Y >= y - dy && at.Y <= y + enemy.AimHeight + dy) (best, dx) = (enemy, off);
        }
        return best;
    }

    void Explode(Vector2 at, Enemy hit)
    {
        Sfx.At("rocket_blast", at.X);
        MonsterPollen.Blow(at, radius: 26, power: 1);
        SnowCore.Blow(at, radius: 26, power: 1);
        hit ??= Nearby(at, SPLASH, SPLASH_HIGH);
        if (traced) TraceBurst(at, hit);
        if (hit != null)
        {
            hit.Blast(at, damage);
            if (World.I.Lives()) World.I.Hits++;
        }
        RocketBlast.Play(at, onCreature: hit != null, ground: hit == null || at.Y < GROUND_REACH);
        Object.Discard();
    }
}
