namespace Tarnwel;

// With its engine off the rocket rises past the platform. It sticks in the lowest ribbon of pollen, burns it and breaks through the rest.
public partial class RocketFlight
{
    /// <summary>Pixels that the rocket still rises without its engine.</summary>
    const float APPROACH = 1150;

    /// <summary>Height in pixels above the deck at which the rocket stops.</summary>
    const float APEX_ABOVE = 376;

    /// <summary>Pixels per second squared by which the rocket slows, so that it stops after APPROACH pixels.</summary>
    const float COAST_DECEL = V_APPROACH * V_APPROACH / (2 * APPROACH);

    /// <summary>The coasting rocket's least speed, in pixels per second.</summary>
    const float COAST_CREEP = 4;

    /// <summary>Seconds for which the ribbon holds the rocket until it burns, and in which the rocket slows to a third.</summary>
    const float STUCK_TIME = 1.15f, STUCK_BRAKE = 0.12f;

    /// <summary>Pixels per second that are left to a stuck rocket.</summary>
    const float STUCK_V = 26;

    /// <summary>The share of its speed that the rocket gets back when the ribbon burns.</summary>
    const float RELEASE_K = 0.6f;

    /// <summary>Pixels below the ribbon from which the view no longer runs ahead of the rocket.</summary>
    const float HOLD_AHEAD = 160;

    /// <summary>Seconds after the ribbon's burn until the view runs ahead again.</summary>
    const float HOLD_AFTER = 1.2f;

    /// <summary>Speed upwards in pixels per second.</summary>
    float vy;

    /// <summary>Height in pixels at which the rocket stops.</summary>
    float apexY;

    /// <summary>Whether the lowest ribbon holds the rocket, and whether it has burnt.</summary>
    bool stuck, burnt;

    /// <summary>Seconds since the rocket stuck, and since the ribbon burnt.</summary>
    float stuckT, sinceBurn;

    /// <summary>
    /// Pixels per second: stickV with which the rocket met the ribbon, and releaseV, which it got back from the burn and doesn't
    /// exceed afterwards; infinite before the burn.
    /// </summary>
    float stickV, releaseV = float.PositiveInfinity;

    /// <summary>Number of ribbons passed so far, counted from the lowest.</summary>
    int torn;

    /// <summary>Number of ribbons that hung there when the engine stopped.</summary>
    int ribbonsMet;

    /// <summary>
    /// Returns how many pixels above the rocket's base a ribbon hangs. It takes the number of the layer of growth with which that
    /// ribbon soils the hull: 0 for the lowest ribbon.
    /// </summary>
    Func<int, float> ribbonHeight;

    PollenRibbons Ribbons => platform.Ribbons;

    /// <summary>Pixels from the nose up to the ribbon that will stop the rocket; infinite when there is none.</summary>
    float RibbonGap => burnt || Ribbons.Lowest < 0 ? float.PositiveInfinity : GapTo(Ribbons.Lowest);

    /// <summary>Pixels from the nose up to a ribbon; negative once the nose has passed it.</summary>
    /// <param name="ribbon">Its number, counted from the top.</param>
    float GapTo(int ribbon) => Ribbons.Underside(ribbon, body.X) - body.Y - RocketBody.H;

    /// <summary>Shuts off the engine below the platform.</summary>
    void CutOff()
    {
        (body.Power, apexY, vy) = (0, body.Y + APPROACH, V_APPROACH);
        Sfx.Sky("rocket_cutoff");
        AcquirePlatform(apexY - APEX_ABOVE);
        Ribbons.Pass(body);
        ribbonsMet = Ribbons.Alive;
        ribbonHeight = layer => Ribbons.Center(Blight.Ribbons - 1 - layer, body.X) - body.Y;
        w.Shake(amp: 3, time: 0.35f, swell: false);
        Go(Stage.Coast);
        Log.Info("Взлёт ракеты: двигатель заглушен, впереди платформа");
    }

    void Coast(float dt)
    {
        float gap = apexY - body.Y;
        if (burnt) Tear(dt);
        if (!stuck && RibbonGap <= 0) Stick();
        if (stuck) Struggle(dt);
        else vy = Math.Min(releaseV, Maths.Sqrt(Math.Max(0, 2 * COAST_DECEL * gap)));

        float rise = Math.Min(Math.Max(vy, COAST_CREEP) * dt, gap);
        body.Y += rise;
        (view.Rate, view.Alt) = (vy, view.Alt + rise);
        if (gap - rise >= 0.5f) return;
        (body.Y, shiftFrom) = (apexY, body.X);
        Ribbons.Pass(body: null);
        Go(Stage.Shift);
    }

    void Stick()
    {
        (stuck, stuckT, stickV) = (true, 0, vy);
        Ribbons.Hold(Ribbons.Lowest);
        Sfx.Sky("ribbon_stick");
        Log.Info("Взлёт ракеты: нос завяз в нижней ленте пыльцы");
    }

    /// <summary>Slows the stuck rocket, until the ribbon burns and lets it go.</summary>
    void Struggle(float dt)
    {
        stuckT += dt;
        vy = Math.Max(vy * Maths.Exp(-dt / STUCK_BRAKE), STUCK_V);
        if (stuckT < STUCK_TIME) return;
        Ribbons.Burn(Ribbons.Lowest, body.X);
        Sfx.Sky("ribbon_burn");
        w.RibbonsLeft = Ribbons.Alive;
        (stuck, burnt, torn) = (false, true, 1);
        vy = releaseV = Math.Max(RELEASE_K * stickV, STUCK_V);
        w.Shake(amp: 2, time: 0.25f, swell: false);
        Log.Info($"Взлёт ракеты: лента пыльцы горит, осталось лент {w.RibbonsLeft}, срыв вверх {vy:0} пикс/с (вошёл {stickV:0})");
    }

    /// <summary>Plays a sound for each further ribbon that the nose tears.</summary>
    void Tear(float dt)
    {
        sinceBurn += dt;
        for (; torn < ribbonsMet && GapTo(ribbonsMet - 1 - torn) <= 0; torn++) Sfx.Sky("ribbon_tear");
    }

    /// <summary>Whether the ribbon is so near that the view must not run ahead.</summary>
    bool AtRibbon => stage == Stage.Coast && (burnt ? sinceBurn < HOLD_AFTER : stuck || RibbonGap < HOLD_AHEAD);
}
