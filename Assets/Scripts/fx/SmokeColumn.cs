namespace Tarnwel;

/// <summary>
/// A column of billows over something that smoulders. It gets wider and paler with height and bends with the wind. At night it
/// glows from below.
/// </summary>
/// <param name="climb">Pixels that a puff climbs.</param>
/// <param name="drift">Pixels that the strongest wind carries a puff.</param>
/// <param name="thin">Radius of a puff in pixels when it begins.</param>
/// <param name="thick">Radius of a puff in pixels at the top.</param>
sealed class SmokeColumn(float climb, float drift, float thin, float thick)
{
    /// <summary>Maximum number of puffs at a time. The oldest makes room for a new one.</summary>
    const int PUFFS = 96;

    /// <summary>Share of its climb for which a puff glows from below at night.</summary>
    const float GLOW_CLIMB = 0.6f;

    /// <summary>How much paler the smoke is in full darkness, so that it is still seen from afar.</summary>
    const float NIGHT_PALE = 0.4f;

    static readonly Color SMOKE = new(0.62f, 0.58f, 0.59f), SOOT = new(0.25f, 0.22f, 0.24f), FIRELIT = new(1, 0.3f, 0.12f);

    /// <summary>
    /// A puff of smoke. Aside: pixels from the column's middle, as a multiple of its radius. Size: multiple of the usual one.
    /// Seed: a random number up to 10 for its sway, shape and tone.
    /// </summary>
    struct Puff
    {
        public Vector2 Foot;
        public float Age, Life, Aside, Size, Seed;
    }

    readonly Puff[] puffs = new Puff[PUFFS];
    int nextPuff;

    /// <summary>Whether some of the smoke is still in the air.</summary>
    public bool Lingers => Array.Exists(puffs, static puff => puff.Age < puff.Life);

    /// <param name="life">Seconds that the puff climbs.</param>
    public void Add(Vector2 foot, float life)
    {
        puffs[nextPuff] = new()
        {
            Foot = foot, Life = life, Aside = SharedRandom.Side * Vary(0.2f, 0.7f), Size = Vary(0.8f, 1.2f), Seed = Vary(0, 10),
        };
        nextPuff = (nextPuff + 1) % PUFFS;
    }

    /// <summary>Lets the smoke climb for a frame, and draws what a player sees of it.</summary>
    public void Draw(Painter painter, float dt, int order)
    {
        var foot = puffs[(nextPuff + PUFFS - 1) % PUFFS].Foot;
        bool seen = painter.Seen(foot.X - 2 * drift, foot.Y, foot.X + 2 * drift, foot.Y + climb + drift);
        float night = seen ? LightCore.Dark(foot.X) : 0;
        // The newest first, so that each billow hides the top of the one below and shows its own dark underside.
        for (int i = 1; i <= PUFFS; i++)
        {
            int slot = (nextPuff + PUFFS - i) % PUFFS;
            ref var puff = ref puffs[slot];
            if (puff.Age < puff.Life && (puff.Age += dt) < puff.Life && seen)
                Draw(painter, puff, night, order, large: slot % 2 == 0);
        }
    }

    /// <param name="large">Whether the puff climbs all the way; others are gone after three quarters of it.</param>
    void Draw(Painter painter, in Puff puff, float night, int order, bool large)
    {
        float k = puff.Age / puff.Life, wind = Weather.I.Lives() ? Weather.I.Wind * drift : 0;
        float sway = 5 * Maths.Sin(0.7f * puff.Age + puff.Seed), radius = puff.Size * Maths.Lerp(thin, thick, k);
        var at = puff.Foot + new Vector2(puff.Aside * radius + (wind * k + sway) * k, climb * k);
        float remains = large ? Maths.Share(1, 0.5f, k) : Maths.Share(0.75f, 0.35f, k);
        int look = (int)(1000 * puff.Seed);

        // The smoke has five tones, paler with height. The limits between them are ragged.
        float tone = Math.Min(MathF.Floor(5 * k + 0.04f * puff.Seed), 4) / 4;
        float fire = night * Maths.Share(GLOW_CLIMB, 0, k);
        if (fire > 0.1f) Cloud.Draw(painter, at - Vector2.UnitY, radius, FIRELIT * fire, remains, order, unlit: true, look);
        Cloud.Draw(painter, at, radius, Color.Lerp(SOOT, SMOKE, tone) * (1 + NIGHT_PALE * night), remains, order, look: look);
    }
}
