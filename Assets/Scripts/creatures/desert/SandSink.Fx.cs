namespace Tarnwel;

// Grains and dust around the feet of a machine in soft sand, and under one that hovers.
public sealed partial class SandSink
{
    /// <summary>Grains and puffs per second at full depth.</summary>
    const float SPRAY = 140, PUFFS = 28;

    /// <summary>
    /// FX_EDGE: share of the grains and puffs that fly while the machine is hardly in the sand; at full depth all do. RESTING: share
    /// of the puffs that rise while the machine stands.
    /// </summary>
    const float FX_EDGE = 0.25f, RESTING = 0.15f;

    /// <summary>Numbers of grains and puffs as a machine comes free.</summary>
    const int BURST_GRAINS = 26, BURST_PUFFS = 7;

    /// <summary>Opacity of the dust at the feet.</summary>
    const float DUST_ALPHA = 0.7f;

    /// <summary>Width of the dust under a hovering machine, as a multiple of the machine's width.</summary>
    const float HOVER_WIDE = 3;

    static readonly Color GRAIN = new Color32(240, 206, 140, 255), DUST = new Color32(250, 232, 188, 255);

    /// <summary>Grains and puffs per second under a hovering machine, at rest and at cruising speed.</summary>
    static readonly (float Idle, float Full) HOVER_GRAINS = (20, 60), HOVER_PUFFS = (14, 28);

    /// <summary>Whether the burst of coming free is still to be shown.</summary>
    bool burstFx;

    /// <summary>Numbers of motes, with fractions, that are still to appear.</summary>
    float sprayDue, puffDue, hoverGrainDue, hoverPuffDue;

    /// <summary>Throws up sand around a machine that is stuck in it, or has just come free.</summary>
    /// <param name="halfW">Half the machine's width in pixels.</param>
    /// <param name="back">Direction behind the machine, −1 or 1.</param>
    public void Fx(float dt, float x, float halfW, float back, int order)
    {
        if (burstFx) Burst(x, halfW, back, order);
        if (!Mired) return;
        float amount = dt * Maths.Lerp(FX_EDGE, 1, Share);
        for (sprayDue += Slipping ? amount * SPRAY : 0; sprayDue >= 1; sprayDue--)
            Grain(x + Vary(-halfW, halfW), new(Vary(20, 75) * back, Vary(35, 95)), Vary(0.45f, 0.9f), coarse: 0.15f, order);
        for (puffDue += amount * PUFFS * (Slipping ? 1 : RESTING); puffDue >= 1; puffDue--)
        {
            var vel = new Vector2(Slipping ? Vary(10, 34) * back : Vary(-8, 8), Vary(3, 12));
            Puff(x + Vary(-halfW, halfW), vel, Vary(0.6f, 1.1f), size: 2.4f, grow: 2.2f, order);
        }
    }

    void Burst(float x, float halfW, float back, int order)
    {
        burstFx = false;
        for (int i = 0; i < BURST_GRAINS; i++)
            Grain(x + Vary(-halfW, halfW), new(Vary(40, 120) * back, Vary(30, 110)), Vary(0.5f, 1), coarse: 0.2f, order);
        for (int i = 0; i < BURST_PUFFS; i++)
            Puff(x + Vary(-halfW, halfW), new(Vary(15, 50) * back, Vary(4, 16)), Vary(0.7f, 1.3f), size: 2.8f, grow: 2.4f, order);
    }

    /// <param name="coarse">Chance of a double grain.</param>
    static void Grain(float x, Vector2 vel, float life, float coarse, int order) =>
        Motes.Emit(new(x, Vary(0.5f, 2)), vel, life, Color.Lerp(GRAIN, DUST, Vary(0, 0.35f)),
            size: SharedRandom.Chance(coarse) ? 2 : 1, accel: new(0, -260), drag: 0.4f, order: order, floor: 0.5f);

    static void Puff(float x, Vector2 vel, float life, float size, float grow, int order) =>
        Motes.Emit(new(x, Vary(0.5f, 2.5f)), vel, life, DUST.WithAlpha(DUST_ALPHA), size, Motes.Look.Puff,
            drag: 2.2f, grow: grow, order: order);

    /// <summary>Blows up sand or snow under a hovering machine: a skirt of dust that is too low to hide anybody.</summary>
    /// <param name="pace">0 at rest, 1 at cruising speed.</param>
    public void Hover(float dt, float x, float halfW, float pace, float back, int order)
    {
        float amount = GameConfig.I.gait.hoverDust * dt, spread = HOVER_WIDE * halfW;
        if (amount <= 0) return;
        var biome = Biomes.Current;
        pace = Maths.Clamp01(pace);
        hoverGrainDue += amount * Maths.Lerp(HOVER_GRAINS.Idle, HOVER_GRAINS.Full, pace);
        hoverPuffDue += amount * Maths.Lerp(HOVER_PUFFS.Idle, HOVER_PUFFS.Full, pace);
        for (; hoverGrainDue >= 1; hoverGrainDue--)
        {
            var vel = new Vector2(Vary(10, 30 + 60 * pace) * back + Vary(-25, 25), Vary(40, 120));
            var color = Color.Lerp(biome.HoverGrain, biome.HoverPuff, Vary(0, 0.4f));
            Motes.Emit(new(x + Vary(-spread, spread), Vary(0.5f, 2)), vel, life: Vary(0.4f, 0.8f), color, size: 1,
                accel: new(0, -220), drag: 0.5f, order: order, floor: 0.5f);
        }
        for (; hoverPuffDue >= 1; hoverPuffDue--)
        {
            float aside = Vary(-1, 1);
            var vel = new Vector2(Vary(4, 12 + 30 * pace) * back + 16 * aside, Vary(2, 9));
            Motes.Emit(new(x + aside * spread, Vary(0, 2)), vel, life: Vary(0.8f, 1.4f), biome.HoverPuff, size: Vary(1.5f, 3),
                Motes.Look.Puff, drag: 0.9f, grow: 1.2f, order: order);
        }
    }
}
