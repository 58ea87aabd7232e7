namespace Tarnwel;

/// <summary>What a gorilla throws.</summary>
public sealed class Boulder : LobbedShot
{
    /// <summary>Seconds in the air, and degrees that it turns in one.</summary>
    const float FLIGHT = 1.1f, SPIN = 220;

    const float SPLASH = 18, SPARK_Y = 18;
    const float ARC = 0.45f, LOWEST = 30, HIGHEST = 135;

    protected override string Sheet => "boulder";
    protected override float Damage => Cfg.gorillaRockDamage;
    protected override float Theft => Cfg.gorillaTheft;
    protected override float Reach => SPLASH;
    protected override float WallSparks => SPARK_Y;

    protected override float Aim(float distance) => Math.Clamp(ARC * distance, LOWEST, HIGHEST);

    protected override void Fly()
    {
        t += Time.Delta / FLIGHT;
        Object.Angle -= SPIN * Time.Delta;
    }
}
