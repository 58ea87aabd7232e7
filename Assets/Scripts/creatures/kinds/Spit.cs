namespace Tarnwel;

/// <summary>What a spitter spits.</summary>
public sealed class Spit : LobbedShot
{
    [Knob("Полёт: короткий", 0.05f, 3,  0.05f, "с")]    public static float FLIGHT_MIN = 0.3f;
    [Knob("Полёт: долгий",   0.1f,  5,  0.05f, "с")]    public static float FLIGHT_MAX = 1.25f;
    [Knob("Брызги",          1,     60, 1,     "пикс")] public static float SPLASH = 15;
    [Knob("Высота искр",     0,     60, 1,     "пикс")] public static float SPARK_Y = 18;

    /// <summary>Height of the arc: a share of the distance, kept between a lowest and a highest number of pixels.</summary>
    const float ARC = 0.3f, LOWEST = 18, HIGHEST = 90;

    /// <summary>Heights in pixels: of the titan's chest, at which the spit is aimed, and of the sparks on the ground.</summary>
    const float TITAN_CHEST = 95, GROUND_SPARKS = 6;

    /// <summary>
    /// WOBBLES: how often the spit wobbles in a flight. WOBBLE: share of its size by which it grows and shrinks.
    /// </summary>
    const float WOBBLES = 3, WOBBLE = 0.18f;

    /// <summary>Seconds that the whole flight takes.</summary>
    float flight;

    protected override string Sheet => "spit";
    protected override float Damage => Cfg.spitterDamage;
    protected override float Theft => Cfg.spitterTheft;
    protected override float Reach => SPLASH;
    protected override float WallSparks => SPARK_Y;

    /// <summary>Spits at the chest of the titan that is nearest to the start.</summary>
    public void InitTitan(Vector2 start)
    {
        float x = TitanBody.Nearest(start.X)?.BodyX ?? start.X;
        Init(start, x);
        to = new(x, TITAN_CHEST);
    }

    /// <summary>Prepares a flight over a distance in pixels; returns the height of its arc.</summary>
    protected override float PrepareArc(float distance)
    {
        flight = Math.Clamp(distance / Math.Max(1, Cfg.spitSpeed), FLIGHT_MIN, Math.Max(FLIGHT_MIN, FLIGHT_MAX));
        return Math.Clamp(ARC * distance, LOWEST, HIGHEST);
    }

    protected override void Fly()
    {
        t += Fx.DtAt(from.X) / flight;
        float wobble = WOBBLE * Maths.Sin(WOBBLES * 2 * Maths.PI * t);
        Object.Scale = new(1 - wobble, 1 + wobble);
    }

    protected override float TitanSparks => Math.Max(to.Y, base.TitanSparks);

    protected override void Splash(World w)
    {
        w.Sparks(new(to.X, GROUND_SPARKS));
        base.Splash(w);
    }
}
