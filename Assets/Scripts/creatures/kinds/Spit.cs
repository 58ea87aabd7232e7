namespace Tarnwel;

/// <summary>What a spitter spits. It flies in a bow and hurts whatever it splashes.</summary>
[NotSaved("снаряд в полёте: долетает за секунду")]
public sealed class Spit : Component
{
    [Knob("Полёт: короткий", 0.05f, 3,  0.05f, "с")]    public static float FLIGHT_MIN = 0.3f;
    [Knob("Полёт: долгий",   0.1f,  5,  0.05f, "с")]    public static float FLIGHT_MAX = 1.25f;
    [Knob("Брызги",          1,     60, 1,     "пикс")] public static float SPLASH = 15;
    [Knob("Высота искр",     0,     60, 1,     "пикс")] public static float SPARK_Y = 18;

    const float ARC = 0.3f, LOWEST = 18, HIGHEST = 90;
    const float TITAN_REACH = 70, TITAN_CHEST = 95, TITAN_SPARKS = 57, GROUND_SPARKS = 6;

    /// <summary>It wobbles so often on its way, and so much.</summary>
    const float WOBBLES = 3, WOBBLE = 0.18f;

    Vector2 from, to;

    /// <summary>How far it has flown, from 0 to 1, how high its way bends and how long it takes.</summary>
    float t, arc, flight;
    TurretOrb orb;

    public void Init(Vector2 start, TurretOrb target)
    {
        orb = target;
        Init(start, target.Lives() ? target.Middle.X : start.X);
        if (target.Lives()) to = target.Middle;
    }

    public void InitTitan(Vector2 start)
    {
        float x = TitanBody.Nearest(start.X)?.BodyX ?? start.X;
        Init(start, x);
        to = new(x, TITAN_CHEST);
    }

    public void Init(Vector2 start, float targetX)
    {
        (from, to) = (start, new(targetX, 0));
        float d = Math.Abs(targetX - start.X);
        arc = Math.Clamp(ARC * d, LOWEST, HIGHEST);
        flight = Math.Clamp(d / Math.Max(1, GameConfig.I.enemies.spitSpeed), FLIGHT_MIN, Math.Max(FLIGHT_MIN, FLIGHT_MAX));
        Object.Position = start;
        var glob = Object.Add<SpriteRenderer>();
        glob.Sprite = Tex.One("spit");
        glob.Material = World.LitMaterial;
        glob.Order = Entity.ORDER_SHOT;
    }

    protected override void OnFrame()
    {
        t += Fx.Dt / flight;
        if (t >= 1)
        {
            if (World.I.Lives()) Land(World.I);
            Object.Discard();
            return;
        }
        float wobble = WOBBLE * Maths.Sin(WOBBLES * 2 * Maths.PI * t);
        Object.Scale = new(1 - wobble, 1 + wobble);
        var at = Maths.Lerp(from, to, t) + new Vector2(0, arc * Maths.Sin(Maths.PI * t));
        if (EnergyDome.Stops(at) is { } dome && !dome.Inside(from))
        {
            dome.Bump(at);
            Object.Discard();
        }
        else Object.Position = at;
    }

    void Land(World w)
    {
        float dmg = GameConfig.I.enemies.spitterDamage;
        if (TitanBody.Nearest(to.X) is { } titan && Math.Abs(titan.BodyX - to.X) < TITAN_REACH)
        {
            titan.BodyHit(dmg);
            w.Sparks(new(to.X, Math.Max(to.Y, TITAN_SPARKS)));
        }
        else if (orb.Lives() && orb.Seated && !orb.Dying)
        {
            orb.Hit(dmg);
            w.Sparks(to);
        }
        else Splash(w, dmg);
    }

    void Splash(World w, float dmg)
    {
        w.Sparks(new(to.X, GROUND_SPARKS));
        if (w.HeroBodyNear(to.X) is { } hero && Hits(hero)) hero.HitByEnemy(GameConfig.I.enemies.spitterTheft);
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || wall.Level < 1 || wall.Pending || !Hits(wall)) continue;
            wall.Damage(dmg);
            w.Sparks(new(wall.X, SPARK_Y));
        }
        // A robot that breaks leaves the list.
        for (int i = w.Robots.Count - 1; i >= 0; i--)
            if (w.Robots[i].Lives() && Hits(w.Robots[i])) w.Robots[i].Damage(dmg);
    }

    bool Hits(Entity e) => Math.Abs(e.X - to.X) < SPLASH;
}
