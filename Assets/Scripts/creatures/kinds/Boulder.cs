namespace Tarnwel;

/// <summary>What a gorilla throws. It flies in a bow and hurts whatever stands where it comes down.</summary>
[NotSaved("снаряд в полёте: долетает за секунду")]
public sealed class Boulder : Component
{
    const float FLIGHT = 1.1f, SPIN = 220, SPLASH = 18, SPARK_Y = 18;
    const float TITAN_REACH = 70, TITAN_SPARKS = 57;
    const float ARC = 0.45f, LOWEST = 30, HIGHEST = 135;

    Vector2 from, to;

    /// <summary>How far it has flown, from 0 to 1, and how high its way bends.</summary>
    float t, arc;
    TurretOrb orb;

    public void Init(Vector2 start, TurretOrb target)
    {
        orb = target;
        Init(start, target.Lives() ? target.Middle.X : start.X);
        if (target.Lives()) to = target.Middle;
    }

    public void Init(Vector2 start, float targetX)
    {
        (from, to) = (start, new(targetX, 0));
        arc = Math.Clamp(Math.Abs(targetX - start.X) * ARC, LOWEST, HIGHEST);
        Object.Position = start;
        var rock = Object.Add<SpriteRenderer>();
        rock.Sprite = Tex.One("boulder");
        rock.Material = World.LitMaterial;
        rock.Order = Entity.ORDER_SHOT;
    }

    protected override void OnFrame()
    {
        t += Time.Delta / FLIGHT;
        Object.Angle -= SPIN * Time.Delta;
        if (t >= 1)
        {
            if (World.I.Lives()) Land(World.I);
            Object.Discard();
            return;
        }
        var at = Maths.Lerp(from, to, t) + new Vector2(0, Maths.Sin(Maths.PI * t) * arc);
        if (EnergyDome.Stops(at) is { } dome && !dome.Inside(from))
        {
            dome.Bump(at);
            Object.Discard();
        }
        else Object.Position = at;
    }

    void Land(World w)
    {
        float dmg = GameConfig.I.enemies.gorillaRockDamage;
        if (TitanBody.Nearest(to.X) is { } titan && Math.Abs(titan.BodyX - to.X) < TITAN_REACH)
        {
            titan.BodyHit(dmg);
            w.Sparks(new(to.X, TITAN_SPARKS));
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
        if (w.HeroBodyNear(to.X) is { } hero && Hits(hero)) hero.HitByEnemy(GameConfig.I.enemies.gorillaTheft);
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
