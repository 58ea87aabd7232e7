namespace Tarnwel;

// A repairman's torch burns on beside its wreck, so that it can be seen from afar at night.
public partial class Wreck
{
    static readonly Color TORCH_CORE = new(0.9f, 0.98f, 1), TORCH_SPARK = new(0.8f, 0.96f, 1, 0.9f);

    /// <summary>Seconds until the next spark.</summary>
    float sparkT;

    void Torch(float dt)
    {
        if (P == null) return;
        var flame = Pos + NOZZLE + new Vector2(0, 2);
        float now = WorldTime.Now, flicker = Maths.Sin(now * 17 + X) * 0.25f + 0.55f + Maths.Sin(now * 5.3f) * 0.2f;
        P.Glow(flame, 9, TORCH_GLOW.WithAlpha(flicker * 0.28f), BAND_FALLEN + L_GEAR);
        P.Glow(flame, 4, TORCH_CORE.WithAlpha(flicker * 0.35f), BAND_FALLEN + L_LIGHT);

        sparkT -= dt;
        if (sparkT > 0) return;
        sparkT = Vary(0.25f, 1.1f);
        var speed = new Vector2(Vary(-14f, 14f), Vary(10f, 26f));
        Motes.Emit(flame, speed, life: Vary(0.35f, 0.7f), TORCH_SPARK, size: 1, Motes.Look.Glow,
            accel: new(0, -60), drag: 0.9f, twinkle: 1, order: BAND_FALLEN + L_OVER);
    }
}
