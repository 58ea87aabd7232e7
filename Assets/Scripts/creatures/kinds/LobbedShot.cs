namespace Tarnwel;

/// <summary>
/// What a creature throws or spits. It flies in an arc. Where it comes down it hurts only the titan if one is there, or else only
/// the orb at which it was thrown, or else walls, robots and the nearest hero around.
/// </summary>
[NotSaved("снаряд в полёте: долетает за секунду")]
public abstract class LobbedShot : Component
{
    /// <summary>Pixels to each side of the titan's middle within which a shot hits him.</summary>
    const float TITAN_REACH = 70;

    protected Vector2 from, to;

    /// <summary>Share of the flight that is over, from 0 to 1.</summary>
    protected float t;

    /// <summary>Height of the arc that the shot flies, in pixels.</summary>
    float arc;
    TurretOrb orb;

    protected static GameConfig.EnemyCfg Cfg => GameConfig.I.enemies;

    protected abstract string Sheet { get; }

    /// <summary>Hit points that the shot takes from all but heroes.</summary>
    protected abstract float Damage { get; }

    /// <summary>Grams that the shot knocks out of a hero.</summary>
    protected abstract float Theft { get; }

    /// <summary>Pixels to each side within which the shot hurts.</summary>
    protected abstract float Reach { get; }

    /// <summary>Height of the sparks on a wall, in pixels.</summary>
    protected abstract float WallSparks { get; }

    /// <summary>Prepares a flight over a distance in pixels. Returns the height of its arc.</summary>
    protected abstract float PrepareArc(float distance);

    /// <summary>Advances <see cref="t"/> by a frame, and turns or squeezes the picture.</summary>
    protected abstract void Fly();

    public void Init(Vector2 start, TurretOrb target)
    {
        orb = target;
        Init(start, target.Lives() ? target.Middle.X : start.X);
        if (target.Lives()) to = target.Middle;
    }

    public void Init(Vector2 start, float targetX)
    {
        (from, to, arc) = (start, new(targetX, 0), PrepareArc(Math.Abs(targetX - start.X)));
        Object.Position = start;
        var picture = Object.Add<SpriteRenderer>();
        (picture.Sprite, picture.Material, picture.Order) = (Tex.One(Sheet), World.LitMaterial, Entity.ORDER_SHOT);
    }

    protected override void OnFrame()
    {
        Fly();
        var at = t >= 1 ? to : Maths.Lerp(from, to, t) + new Vector2(0, arc * Maths.Sin(Maths.PI * t));
        // In a long frame a shot passes a dome's glass and comes down inside at once.
        if (EnergyDome.Stops(at) is { } dome && !dome.Inside(from)) dome.Bump(at);
        else if (t < 1)
        {
            Object.Position = at;
            return;
        }
        else if (World.I.Lives()) Land(World.I);
        Object.Discard();
    }

    /// <summary>Height of the sparks on the titan, in pixels.</summary>
    protected virtual float TitanSparks => 57;

    void Land(World w)
    {
        if (TitanBody.Nearest(to.X) is { } titan && Math.Abs(titan.BodyX - to.X) < TITAN_REACH)
        {
            titan.BodyHit(Damage);
            w.Sparks(new(to.X, TitanSparks));
        }
        else if (orb.Alive() is { Exposed: true })
        {
            orb.Hit(Damage);
            w.Sparks(to);
        }
        else Splash(w);
    }

    protected virtual void Splash(World w) => new Splash(to.X, Reach, Damage, Theft, WallSparks).Strike(w);
}
