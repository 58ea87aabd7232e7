namespace Tarnwel;

// The embers of the wreck, and the column of smoke that shows from afar where the wreck lies.
public sealed partial class Satellite
{
    /// <summary>Height at which the smoke begins.</summary>
    const float SMOKE_FOOT = 14;

    /// <summary>Seconds from one puff to the next: while the wreck is fresh, and at the end of its smoking.</summary>
    const float PUFF_FIRST = 0.2f, PUFF_LAST = 0.6f;

    static readonly Color GLOW = new(1, 0.46f, 0.16f), SPARK = new(1, 0.74f, 0.32f);

    readonly SmokeColumn column = new(climb: 230, drift: 60, thin: 4, thick: 20);

    /// <summary>Seconds for which the wreck still smokes, and for which it smokes in all.</summary>
    float smoke, smokeTotal;

    /// <summary>Seconds until the next sparks and the next puff.</summary>
    float sparkT = 1, puffT;

    void Smolder(float dt)
    {
        Animate(dt, SMOLDER_FPS);
        if (!InSight) return;
        float flicker = 0.75f + 0.25f * Maths.Sin(WorldTime.Now * 1.7f + X * 0.01f);
        float shine = (0.1f + 0.5f * LightCore.Dark(X)) * flicker;
        P.Glow(Pos + new Vector2(0, 9), 26, GLOW.WithAlpha(0.35f * shine), BandBehind + L_GLOW);
        foreach (var ember in EMBERS) P.Glow(Pos + ember, 4, GLOW.WithAlpha(0.5f * shine), BandBehind + L_GEAR);
        if ((sparkT -= dt) > 0) return;
        sparkT = Vary(0.6f, 2.6f);
        var at = Pos + SharedRandom.Pick(EMBERS);
        for (int i = SharedRandom.Range(2, 5); i > 0; i--)
            Motes.Emit(at, new(Vary(-18, 18), Vary(14, 34)), life: Vary(0.5f, 0.9f), SPARK, size: 1, Motes.Look.Glow,
                accel: new(0, -70), order: BandBehind + L_CHARGE, unlit: true, floor: GROUND);
    }

    void Smoke(float dt)
    {
        smoke = Math.Max(smoke - dt, 0);
        float left = smokeTotal > 0 ? smoke / smokeTotal : 0;
        if (left > 0.02f && (puffT -= dt) <= 0)
        {
            puffT = Maths.Lerp(PUFF_LAST, PUFF_FIRST, left);
            column.Add(Pos + new Vector2(0, SMOKE_FOOT), life: Vary(12, 17));
        }
        column.Draw(P, dt, BandBehind - 1);
    }
}
