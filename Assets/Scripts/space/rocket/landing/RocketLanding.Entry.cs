namespace Tarnwel;

// The heat of a rocket that falls through the air, and the two booms with which it drops below the speed of sound.
public partial class RocketLanding
{
    /// <summary>Altitudes in pixels between which the rocket glows.</summary>
    const float ENTRY_FROM = 6300, ENTRY_TO = 2500;

    /// <summary>The largest change of the rocket's heat per second.</summary>
    const float HEAT_RATE = 1.5f;

    /// <summary>Particles per second at the greatest heat: plasma under the rocket, plasma at its sides, and embers.</summary>
    const float PLASMA_RATE = 170, SIDE_RATE = 90, EMBER_RATE = 50;

    /// <summary>Pixels per second below which the first sonic boom comes.</summary>
    const float V_BOOM = 720;

    /// <summary>Seconds from the first boom to the second.</summary>
    const float BOOM_GAP = 0.22f;

    static readonly Color PLASMA_HOT = new(1, 0.95f, 0.75f), PLASMA = new(1, 0.62f, 0.25f), PLASMA_RED = new(0.9f, 0.25f, 0.12f);
    static readonly Color SHIELD_GLOW = new(1, 0.55f, 0.2f);

    /// <summary>Factors by which the pod's picture of burning air is enlarged for the rocket.</summary>
    static readonly Vector2 SHEATH_SCALE = new(3, 2);

    /// <summary>Pixels by which the burning air reaches further down than below a pod.</summary>
    const float SHEATH_DROP = 30;

    /// <summary>The burning air around the rocket.</summary>
    ShuttlePlasma sheath;

    /// <summary>Number of sonic booms so far.</summary>
    int booms;

    /// <summary>Second of the landing at which the last sonic boom came.</summary>
    float boomT;

    /// <summary>Particles that are due; fractions wait for the next frame.</summary>
    float plasmaAcc, sideAcc, emberAcc;

    void Entry(float dt)
    {
        float arc = Maths.Sin(Maths.PI * Maths.Share(ENTRY_FROM, ENTRY_TO, view.Alt));
        float heat = body.Heat = Maths.Toward(body.Heat, arc > 0 ? Maths.Pow(arc, 0.7f) : 0, HEAT_RATE * dt);
        if (heat <= 0.01f) return;
        var (x, y, fire) = (body.X, body.Y, body.Order + O_FIRE);
        for (plasmaAcc += PLASMA_RATE * heat * dt; plasmaAcc >= 1; plasmaAcc--)
            Motes.Emit(new(x + Vary(-46, 46), y + Vary(-16, 8)), new(Vary(-30, 30), v * Vary(0.4f, 0.8f)),
                life: Vary(0.15f, 0.35f), Vary(0, 1) switch { < 0.3f => PLASMA_HOT, < 0.75f => PLASMA, _ => PLASMA_RED },
                size: Vary(2, 4), Motes.Look.Glow, drag: 1, grow: 0.6f, order: fire, unlit: true);
        for (sideAcc += SIDE_RATE * heat * dt; sideAcc >= 1; sideAcc--)
        {
            int side = AnySide;
            Motes.Emit(new(x + side * Vary(56, 64), y + Vary(0, 120)), new(side * Vary(4, 18), v * Vary(0.6f, 1)),
                life: Vary(0.18f, 0.32f), PLASMA.WithAlpha(0.7f), size: Vary(1, 2), order: fire, unlit: true);
        }
        for (emberAcc += EMBER_RATE * heat * dt; emberAcc >= 1; emberAcc--)
            Motes.Emit(new(x + Vary(-34, 34), y + RocketBody.H + Vary(-10, 14)), new(Vary(-20, 20), v * Vary(0.7f, 1.05f)),
                life: Vary(0.35f, 0.6f), Color.White.WithAlpha(Maths.Lerp(0.6f, 1, heat)), size: 2, Motes.Look.Fire, drag: 0.5f,
                order: body.Order + O_EMBERS);
        Painter.I?.Glow(new(x, y - 4), radius: 120 * heat, SHIELD_GLOW.WithAlpha(0.5f * heat), fire);
        w.Shake(amp: 2 + 6 * heat, time: 0.25f, swell: false);
    }

    /// <summary>Moves the burning air along with the rocket.</summary>
    void Sheathe(float dt)
    {
        sheath ??= new(new SceneObject("sheath", Object) { Scale = SHEATH_SCALE }, body.Order + O_SHEATH);
        sheath.Tick(dt, body.Heat, body.X, body.Y - SHEATH_DROP);
    }

    void Booms()
    {
        bool first = booms == 0 && stage == Stage.Fall && v < V_BOOM && view.Alt < FlightCore.AIR_END;
        bool due = first || booms == 1 && t >= boomT + BOOM_GAP;
        if (!due) return;
        (booms, boomT) = (booms + 1, t);
        Sfx.Sky("rocket_boom");
        Motes.Emit(new(body.X, body.Y + RocketBody.H / 2), vel: default, life: 0.45f, Color.White.WithAlpha(0.5f), size: 110,
            Motes.Look.Halo, grow: 2.2f, order: body.Order + O_VIEW);
        w.Shake(amp: 6, time: 0.45f, swell: false);
    }
}
