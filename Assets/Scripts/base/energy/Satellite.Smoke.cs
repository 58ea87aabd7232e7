namespace Tarnwel;

// The embers of the wreck, and the column of smoke that shows from afar where the wreck lies.
public sealed partial class Satellite
{
    /// <summary>Maximum number of puffs at a time. The oldest makes room for a new one.</summary>
    const int PUFFS = 96;

    /// <summary>Height at which a puff begins, and pixels that it climbs.</summary>
    const float SMOKE_FOOT = 14, SMOKE_CLIMB = 230;

    /// <summary>Pixels that the strongest wind carries a puff.</summary>
    const float SMOKE_DRIFT = 60;

    /// <summary>Seconds from one puff to the next: while the wreck is fresh, and at the end of its smoking.</summary>
    const float PUFF_FIRST = 0.45f, PUFF_LAST = 0.9f;

    /// <summary>Share of its climb for which a puff glows from below at night.</summary>
    const float GLOW_CLIMB = 0.6f;

    /// <summary>How much paler the smoke is in full darkness, so that it is still seen from afar.</summary>
    const float NIGHT_PALE = 0.4f;

    static readonly Color GLOW = new(1, 0.46f, 0.16f), SPARK = new(1, 0.74f, 0.32f);
    static readonly Color SMOKE = new(0.5f, 0.46f, 0.47f), SOOT = new(0.2f, 0.18f, 0.19f), FIRELIT = new(1, 0.3f, 0.12f);

    /// <summary>
    /// A puff of smoke. Dx: pixels to the side by the end of its life. Size: multiple of the usual one. Dark: from 0, pale, to 1,
    /// sooty.
    /// </summary>
    struct Puff
    {
        public float Age, Life, Dx, Size, Seed, Dark;
    }

    readonly Puff[] puffs = new Puff[PUFFS];
    int nextPuff;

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
        if (left > 0.02f && (puffT -= dt) <= 0) AddPuff(left);
        bool seen = P.Seen(X - 2 * SMOKE_DRIFT, Pos.Y, X + 2 * SMOKE_DRIFT, Pos.Y + SMOKE_CLIMB + SMOKE_DRIFT);
        float night = seen ? LightCore.Dark(X) : 0;
        // The newest first, so that each billow hides the top of the one below and shows its own dark underside.
        for (int i = 1; i <= PUFFS; i++)
        {
            int slot = (nextPuff + PUFFS - i) % PUFFS;
            ref var puff = ref puffs[slot];
            if (puff.Age < puff.Life && (puff.Age += dt) < puff.Life && seen) DrawPuff(puff, night, large: slot % 2 == 0);
        }
    }

    void AddPuff(float left)
    {
        puffT = Maths.Lerp(PUFF_LAST, PUFF_FIRST, left);
        float dark = SharedRandom.Chance(0.6f) ? Vary(0.75f, 1) : Vary(0, 0.35f);
        puffs[nextPuff] =
            new() { Life = Vary(12, 17), Dx = Vary(-4, 4), Size = Vary(0.8f, 1.2f), Seed = Vary(0, 10), Dark = dark };
        nextPuff = (nextPuff + 1) % PUFFS;
    }

    /// <param name="large">Whether the puff climbs all the way, and isn't gone halfway up.</param>
    void DrawPuff(in Puff puff, float night, bool large)
    {
        float k = puff.Age / puff.Life, wind = Weather.I.Lives() ? Weather.I.Wind * SMOKE_DRIFT : 0;
        float sway = 5 * Maths.Sin(0.7f * puff.Age + puff.Seed);
        var at = Pos + new Vector2(puff.Dx * k + (wind * k + sway) * k, SMOKE_FOOT + SMOKE_CLIMB * k);
        float radius = puff.Size * Maths.Lerp(4, 20, k), left = large ? Maths.Share(1, 0.5f, k) : Maths.Share(0.75f, 0.35f, k);
        int look = (int)(1000 * puff.Seed);

        // The smoke has three tones, paler with height; a pale puff may be one tone ahead.
        float tone = Math.Min(MathF.Floor(3 * k + (1 - puff.Dark) * 0.8f), 2) / 2;
        float fire = night * Maths.Share(GLOW_CLIMB, 0, k);
        if (fire > 0.1f)
            Cloud.Draw(P, at - Vector2.UnitY, radius, FIRELIT * fire, left, BandBehind - 1, unlit: true, look);
        Cloud.Draw(P, at, radius, Color.Lerp(SOOT, SMOKE, tone) * (1 + NIGHT_PALE * night), left, BandBehind - 1, look: look);
    }
}
