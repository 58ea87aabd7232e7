namespace Tarnwel;

/// <summary>What a gorilla throws.</summary>
public sealed class Boulder : LobbedShot
{
    /// <summary>Seconds in the air.</summary>
    const float FLIGHT = 1.1f;

    /// <summary>Degrees that the boulder turns per second.</summary>
    const float SPIN = 220;

    /// <summary>Pixels to each side within which the boulder hurts, and the height of the sparks on a wall.</summary>
    const float SPLASH = 18, SPARK_Y = 18;

    /// <summary>Height of the throw: a share of its distance, kept between a lowest and a highest number of pixels.</summary>
    const float ARC = 0.45f, LOWEST = 30, HIGHEST = 135;

    protected override string Sheet => "boulder";
    protected override float Damage => Cfg.gorillaRockDamage;
    protected override float Theft => Cfg.gorillaTheft;
    protected override float Reach => SPLASH;
    protected override float WallSparks => SPARK_Y;

    protected override float PrepareArc(float distance) => Math.Clamp(ARC * distance, LOWEST, HIGHEST);

    protected override void Fly()
    {
        t += Time.Delta / FLIGHT;
        Object.Angle -= SPIN * Time.Delta;
    }
}
