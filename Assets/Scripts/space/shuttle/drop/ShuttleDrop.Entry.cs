namespace Tarnwel;

// The heat of entering the air. It swells, falls again, and shows some seconds late.
public sealed partial class ShuttleDrop
{
    /// <summary>Altitude in pixels below which the pod heats up.</summary>
    const float ENTRY_FROM = 6300;

    /// <summary>The largest change of the pod's heat per second.</summary>
    const float HEAT_RATE = 1.5f;

    /// <summary>Minimum seconds that a burn takes.</summary>
    const float LEAST_BURN = 0.5f;

    /// <summary>Exponent that makes the heat's curve fuller than a sine.</summary>
    const float BURN_SHAPE = 0.7f;

    /// <summary>Heat up to which nothing burns.</summary>
    const float COLD = 0.01f;

    /// <summary>Burning flakes per second at full heat.</summary>
    const float FLAKES = 120;

    /// <summary>Share of the flakes that are white, and share that bring a tongue of fire along.</summary>
    const float FLAKES_HOT = 0.35f, FLAKES_FIERY = 0.3f;

    /// <summary>Sorting orders of fire and glow, counted from the pod's.</summary>
    const int FIRE_OVER = 4, GLOW_OVER = 5;

    static readonly Color HOT = new(1, 0.62f, 0.42f), PLASMA = new(1, 0.62f, 0.25f), PLASMA_HOT = new(1, 0.95f, 0.75f);

    /// <summary>What the raw heat was at each of the last moments.</summary>
    readonly Queue<(float Time, float Heat)> heatPast = new();

    ShuttlePlasma plasma;

    /// <summary>The pod's heat, 0 to 1: as it is, and as it shows after a delay.</summary>
    float rawHeat, heat;

    /// <summary>Seconds since the pod began to heat up.</summary>
    float entryT;

    /// <summary>The clock by which <see cref="heatPast"/> is dated, in seconds.</summary>
    float heatClock;

    /// <summary>Burning flakes that are due; the fraction waits for the next frame.</summary>
    float plasmaAcc;

    Color HeatTint => Color.Lerp(Color.White, HOT, heat * (0.8f + 0.2f * Maths.Sin(31 * t)));

    /// <summary>Shows the burning air around the pod.</summary>
    void Entry(float dt, float y)
    {
        Warm(dt);
        if (heat <= COLD) return;
        for (plasmaAcc += FLAKES * heat * dt; plasmaAcc >= 1; plasmaAcc--)
        {
            Flake(y);
            if (Vary(0, 1) < FLAKES_FIERY) Tongue(y);
        }
        if (plasma.Burn > 0) w.Shake(amp: plasma.Burn * (1.5f + 4 * heat), time: 0.25f, swell: false);
    }

    /// <summary>Updates the pod's heat, and the delayed heat that shows.</summary>
    void Warm(float dt)
    {
        if (Alt < ENTRY_FROM) entryT += dt;
        float burnt = entryT / Math.Max(Cfg.burnTime, LEAST_BURN);
        float goal = burnt is > 0 and < 1 ? Maths.Pow(Math.Max(Maths.Sin(Maths.PI * burnt), 0), BURN_SHAPE) : 0;
        rawHeat = Maths.Toward(rawHeat, goal, HEAT_RATE * dt);

        heatClock += dt;
        heatPast.Enqueue((heatClock, rawHeat));
        while (heatPast.TryPeek(out var past) && heatClock - past.Time >= Cfg.shellDelay) heat = heatPast.Dequeue().Heat;
    }

    void Flake(float y)
    {
        var color = Vary(0, 1) < FLAKES_HOT ? PLASMA_HOT : PLASMA;
        Vector2 at = new(x + Vary(-18, 18), y + Vary(-6, 4)), speed = new(Vary(-20, 20), v * Vary(0.4f, 0.8f));
        Motes.Emit(at, speed, life: Vary(0.15f, 0.3f), color, size: Vary(1.5f, 3), Motes.Look.Glow,
            drag: 1, grow: 0.6f, order: order + GLOW_OVER, unlit: true);
    }

    void Tongue(float y)
    {
        Vector2 at = new(x + Vary(-12, 12), y + POD_H + Vary(-6, 8)), speed = new(Vary(-14, 14), v * Vary(0.7f, 1.05f));
        Motes.Emit(at, speed, life: Vary(0.3f, 0.5f), Color.White.WithAlpha(0.6f + 0.4f * heat), size: 1.5f, Motes.Look.Fire,
            drag: 0.5f, order: order + FIRE_OVER);
    }
}
