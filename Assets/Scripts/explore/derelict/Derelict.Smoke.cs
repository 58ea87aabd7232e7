namespace Tarnwel;

// Columns of smoke, which rise from the wreck's fires and lean with the wind.
public sealed partial class Derelict
{
    /// <summary>Maximum number of puffs at a time over each fire.</summary>
    const int PUFFS_PER_SOURCE = 24;

    /// <summary>Seconds from one puff to the next, and for which a puff lasts.</summary>
    const float PUFF_EVERY = 0.4f, PUFF_LIFE = 8;

    /// <summary>Pixels that a puff moves in its life: upwards, sideways in a full wind, and from side to side.</summary>
    const float PUFF_RISE = 250, PUFF_DRIFT = 90, PUFF_SWAY = 9;

    /// <summary>Radius in pixels of a new puff, and of one that vanishes.</summary>
    const float PUFF_SMALL = 5, PUFF_LARGE = 24;

    /// <summary>Height in pixels of the light of a fire, and how far it reaches, as a multiple of World.LIGHT_REACH.</summary>
    const float EMBERS_Y = 70, EMBERS_REACH = 1.5f;

    /// <summary>Share of its life for which the embers below light up a puff, and after which it begins to dissolve.</summary>
    const float PUFF_GLOWS = 0.2f, PUFF_THINS = 0.6f;

    static readonly Color PALE = new Color32(184, 176, 180), DARK = new Color32(84, 76, 90),
        GLOWING = new Color32(236, 122, 70), EMBERS = new Color32(255, 150, 80);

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
            // The smoke over the ship's burning heart rises behind that.
            puffs[i] = new(AddLayer(null, World.LitMaterial, z: i < PUFFS_PER_SOURCE ? 0.01f : -0.03f));
            puffs[i].Sr.Enabled = false;
        }
        for (int i = 0; i < puffT.Length; i++) puffT[i] = Vary(0, PUFF_EVERY);
        // By night one sees the smoke by the light of its fire.
        foreach (var fire in DerelictKit.Smokes.AsSpan(1))
            World.MakeLight(Object, fire + new Vector2(X, EMBERS_Y), intensity: 0.5f, EMBERS, EMBERS_REACH);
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
        float radius = puff.Size * Maths.Lerp(PUFF_SMALL, PUFF_LARGE, Ease.OutQuad(k));
        puff.Sr.Sprite = Cloud.Picture(radius, 1 - Maths.Share(PUFF_THINS, 1, k), look: (int)(puff.Seed * 100));
        puff.Sr.Object.Position = Cloud.Middle(fire + new Vector2(X + puff.Dx + wind * k * k + sway, PUFF_RISE * k));
        puff.Sr.Color = Color.Lerp(GLOWING, Color.Lerp(DARK, PALE, Maths.Hash01(puff.Seed)), k / PUFF_GLOWS);
    }
}
