namespace Tarnwel;

// Thin smoke, which rises from the wreck's fires and leans with the wind.
public sealed partial class Derelict
{
    /// <summary>Maximum number of puffs at a time over each fire.</summary>
    const int PUFFS_PER_SOURCE = 6;

    /// <summary>Seconds from one puff to the next, and for which a puff lasts.</summary>
    const float PUFF_EVERY = 1.6f, PUFF_LIFE = 8;

    /// <summary>Pixels that a puff moves in its life: upwards, sideways in a full wind, and from side to side.</summary>
    const float PUFF_RISE = 70, PUFF_DRIFT = 40, PUFF_SWAY = 4;

    /// <summary>Greatest alpha of a puff.</summary>
    const float PUFF_ALPHA = 0.22f;

    static readonly Color SMOKE = new Color32(132, 124, 124);

    /// <summary>A puff of smoke, which is free while its Life is 0.</summary>
    /// <param name="Dx">Pixels from the fire's middle at which the puff rises.</param>
    /// <param name="Seed">Phase, in radians, with which the puff sways.</param>
    record struct Puff(SpriteRenderer Sr, float Age = 0, float Life = 0, float Dx = 0, float Size = 0, float Seed = 0);

    readonly Puff[] puffs = new Puff[DerelictKit.Smokes.Length * PUFFS_PER_SOURCE];

    /// <summary>For each fire the seconds until its next puff.</summary>
    readonly float[] puffT = new float[DerelictKit.Smokes.Length];

    void MakeSmoke()
    {
        for (int i = 0; i < puffs.Length; i++)
        {
            puffs[i] = new(AddLayer(SoftSprite(band: false), World.LitMaterial, z: -0.03f));
            puffs[i].Sr.Enabled = false;
        }
        for (int i = 0; i < puffT.Length; i++) puffT[i] = Vary(0, PUFF_EVERY);
    }

    void Smoke(float dt)
    {
        for (int source = 0; source < puffT.Length; source++)
            if ((puffT[source] -= dt) <= 0) Breathe(source);
        float wind = (Weather.I.Alive()?.Wind ?? 0) * PUFF_DRIFT;
        for (int i = 0; i < puffs.Length; i++)
            if (puffs[i].Life > 0) Rise(ref puffs[i], DerelictKit.Smokes[i / PUFFS_PER_SOURCE], wind, dt);
    }

    /// <summary>Lets a fire give off a puff of smoke, if one is free.</summary>
    void Breathe(int source)
    {
        puffT[source] = Vary(0.7f, 1.3f) * PUFF_EVERY;
        foreach (ref var puff in puffs.AsSpan(source * PUFFS_PER_SOURCE, PUFFS_PER_SOURCE))
        {
            if (puff.Life > 0) continue;
            puff = new(puff.Sr, Life: Vary(0.8f, 1.2f) * PUFF_LIFE, Dx: Vary(-3, 3), Size: Vary(0.8f, 1.2f), Seed: Vary(0, 10));
            return;
        }
    }

    void Rise(ref Puff puff, Vector2 fire, float wind, float dt)
    {
        puff.Age += dt;
        float k = puff.Age / puff.Life, sway = PUFF_SWAY * k * Maths.Sin(puff.Seed + puff.Age * 0.6f);
        puff.Sr.Enabled = k < 1;
        if (k >= 1) puff.Life = 0;
        puff.Sr.Object.Position = fire + new Vector2(X + puff.Dx + wind * k * k + sway, PUFF_RISE * k);
        puff.Sr.Object.Scale = new(puff.Size * (0.35f + 0.85f * k));
        puff.Sr.Color = SMOKE.WithAlpha((1 - k) * Ease.Smooth(k / 0.15f) * PUFF_ALPHA);
    }
}
