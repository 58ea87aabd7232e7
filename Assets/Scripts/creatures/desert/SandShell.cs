namespace Tarnwel;

/// <summary>
/// A lump of sand that a periscope or a sandwhale hurls in a high arc. It hurts the robot that it hits, and then a titan if one is
/// there, or else all that its <see cref="Splash"/> reaches. Its flight and its splash are settings of the periscope for both.
/// </summary>
[NotSaved("снаряд в полёте: долетает за секунду")]
public sealed partial class SandShell : Component
{
    /// <summary>
    /// How much slower the lump moves sideways at the ends of its arc than at the top: from 0, a steady speed, to 1, which makes
    /// both ends upright.
    /// </summary>
    const float STEEP = 0.8f;

    /// <summary>Minimum height in pixels of the arc above the straight line from start to target.</summary>
    const float LEAST_ARC = 10;

    /// <summary>Minimum and maximum seconds of a flight.</summary>
    const float SHORTEST = 0.6f, LONGEST = 4;

    /// <summary>Pixels from a titan's middle within which the lump hits him.</summary>
    const float TITAN_REACH = 70;

    /// <summary>Heights in pixels of the sparks on a titan and on a wall.</summary>
    const float TITAN_SPARKS = 57, WALL_SPARKS = 18;

    /// <summary>Sorting order of the lump.</summary>
    const int ORDER = Entity.ORDER_SHOT;

    Vector2 from, to;

    /// <summary>Share of the flight that is over, from 0 to 1; height of the arc in pixels; seconds of a whole flight.</summary>
    float t, arc, flight;
    float damage, theft;

    /// <summary>The lump's place in the last frame.</summary>
    Vector2 last;
    Periscope shooter;

    static GameConfig.EnemyCfg Cfg => GameConfig.I.enemies;

    /// <param name="theft">Grams of energy that the lump knocks out of a hero.</param>
    /// <param name="owner">The periscope that gloats if the lump destroys a robot; null for a sandwhale's lump.</param>
    /// <param name="fromGround">Whether the lump breaks out of the sand, in a fountain.</param>
    public void Init(Vector2 start, float targetX, float damage, float theft, Periscope owner, bool fromGround)
    {
        (shooter, this.damage, this.theft, from, to) = (owner, damage, theft, start, new(targetX, 0));
        arc = Math.Max(LEAST_ARC, Cfg.periscopeShellApex - start.Y / 2);
        flight = Math.Clamp((Math.Abs(targetX - start.X) + 2 * arc) / Math.Max(1, Cfg.periscopeShellSpeed), SHORTEST, LONGEST);
        Object.Position = last = start;
        Object.AddSprite("sprite", World.LitMaterial, ORDER, Tex.One("periscope_shell"));
        if (fromGround) Blast(new(start.X, 1), grains: 40, power: 1, up: true);
        else Blast(start, grains: 12, power: 0.4f, up: false);
    }

    /// <summary>Returns the lump's place when a share k of the flight is over.</summary>
    Vector2 At(float k)
    {
        float x = Maths.Lerp(from.X, to.X, k + STEEP * (Ease.Smooth(k) - k));
        float y = Maths.Lerp(from.Y, to.Y, k) + Maths.Sin(Maths.PI * k) * arc;
        return new(x, y);
    }

    protected override void OnFrame()
    {
        float dt = Fx.DtAt(from.X);
        if (dt <= 0) return;
        t += dt / flight;
        var p = t < 1 ? At(t) : to;
        // The dome comes first: in a long frame the lump passes its glass and meets whoever stands inside at once.
        if (EnergyDome.Stops(p) is { } dome && !dome.Inside(from))
        {
            dome.Bump(p);
            Blast(p, grains: 20, power: 0.6f, up: false);
        }
        else if (t >= 1) Land(new(to.X, 1), direct: null);
        else if (t > 0.5f && RobotAt(p) is { } robot) Land(p, robot);
        else
        {
            FlyTo(p, (p - last) / dt, dt);
            return;
        }
        Object.Discard();
    }

    static Robot RobotAt(Vector2 p)
    {
        if (!World.I.Lives()) return null;
        foreach (var robot in World.I.Robots)
            if (robot.Lives() && robot.Hp > 0 && !robot.Sheltered && robot.Body.Contains(p)) return robot;
        return null;
    }

    /// <param name="direct">The robot that the lump itself has hit; null if it came down on the ground.</param>
    void Land(Vector2 at, Robot direct)
    {
        if (World.I.Alive() is not { } w) return;
        to = new(at.X, 0);
        Sfx.At("periscope_land", at.X);
        Blast(at, grains: 60, power: 1.1f, up: false);
        if (direct != null)
        {
            SandCoat.On(direct, at);
            w.Sparks(at);
            Hurt(direct);
        }
        if (TitanBody.Nearest(to.X) is { } titan && Math.Abs(titan.BodyX - to.X) < TITAN_REACH)
        {
            titan.BodyHit(damage);
            w.Sparks(new(to.X, TITAN_SPARKS));
        }
        else if (new Splash(to.X, Cfg.periscopeSplash, damage, theft, WALL_SPARKS).Strike(w, direct)) Gloat();
    }

    void Hurt(Robot robot)
    {
        robot.Damage(damage);
        if (robot.Hp <= 0) Gloat();
    }

    /// <summary>Tells the shooter that a robot has broken.</summary>
    void Gloat() => shooter.Alive()?.Gloat();
}
