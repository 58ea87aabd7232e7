namespace Tarnwel;

// The whole way down from orbit, with the view riding along. Only a developer's button or a launch key starts it.
public partial class RocketLanding
{
    /// <summary>Seconds in which the veil comes or goes.</summary>
    const float FADE = 0.6f;

    /// <summary>Seconds from the change of place to the first burn.</summary>
    const float REVEAL = 0.96f;

    /// <summary>Seconds of the first burn, and from its start until the rocket falls.</summary>
    const float DEORBIT = 2.2f, FALL_AT = 2.8f;

    /// <summary>
    /// Speeds in pixels per second. V_DEORBIT: after the first burn. V_ENTRY: the highest, in space. V_AIR: the one to which the air
    /// brakes the rocket. V_LEAST: the lowest above the pad.
    /// </summary>
    const float V_DEORBIT = 260, V_ENTRY = 950, V_AIR = 470, V_LEAST = 12;

    /// <summary>
    /// Pixels per second squared by which the rocket speeds up as it falls, and by which the air and the engine brake it.
    /// </summary>
    const float FALL_ACC = 210, DRAG = 170, BURN = 100;

    /// <summary>Altitude in pixels below which the air brakes the rocket.</summary>
    const float DRAG_ALT = 5500;

    /// <summary>Seconds after the touch at which the clamps come, and the view goes back to the player.</summary>
    const float DOCK_AT = 1.7f, RETURN_AT = 3.2f;

    /// <summary>
    /// Altitudes in pixels. ZOOM_ALT: below it the view closes in. SETTLE_ALT: below it the view settles on the ground, and the
    /// engine eases off.
    /// </summary>
    const float ZOOM_ALT = 1400, SETTLE_ALT = 900;

    /// <summary>How far the view zooms out in flight: it shows twice as much in each direction.</summary>
    const float ZOOM_FLIGHT = 2;

    /// <summary>Puffs of steam when the clamps close.</summary>
    const int DOCK_PUFFS = 20;

    FlightCore view;
    Image veil;

    /// <summary>Pixels per second squared by which the engine brakes, so that the rocket stops on the pad.</summary>
    float burnDec;

    /// <summary>Begins the landing, under a veil that hides the change of place.</summary>
    public static void Launch()
    {
        if (RocketFlight.Active || Make(World.I, "RocketLanding") is not { } landing) return;
        OrbitView.Add(landing.Object);
        landing.veil = FlightCore.Veil(landing.Object);
        Log.Info("Посадка ракеты: из космоса на космодром");
    }

    protected override void OnFrame()
    {
        if (!w.Lives() || w != World.I) Object.Discard();
        else if (stage < Stage.Done)
        {
            using var orbit = World.Orbit(body?.Y ?? float.NaN);
            if (Time.Delta > 0) Step(Time.Delta);
            else if (view != null)
            {
                view.ShowStreaks();
                if (!docked) Sheathe(dt: 0);
            }
        }
    }

    void Step(float dt)
    {
        (t, stageT) = (t + dt, stageT + dt);
        switch (stage)
        {
            case Stage.Black: Black(); return;
            case Stage.Reveal: Reveal(); break;
            case Stage.Deorbit: Deorbit(dt); break;
            case Stage.Fall: Fall(dt); break;
            case Stage.Burn: Burn(dt); break;
            case Stage.Touch: Touch(dt); break;
        }
        if (stage == Stage.Done) return;
        view.Sky();
        if (!docked) Fly(dt);
        view.Rate = -v;
        view.Streaks(dt, stage is Stage.Fall or Stage.Burn);
        float zoom = Maths.Smooth(1, ZOOM_FLIGHT, view.Alt / ZOOM_ALT), settleK = Ease.Smooth(1 - view.Alt / SETTLE_ALT);

        // The view stays at least this high. Else, with only half of the screen, it would cut off the nose in space, and reach
        // the ground before the rocket does. If it is less tall than the rocket, it shows the rocket's foot.
        float y = docked ? 0 : body.Y, over = Math.Min(RocketBody.H - w.TopOverLift(seat: 0), -w.BottomOverLift(seat: 0));
        float least = Math.Max(y + over * Maths.Clamp01(y / RocketBody.H), 0);
        view.Camera(dt, y, RocketBody.H, zoom, settle: 0, settleK, least);
    }

    void Fly(float dt)
    {
        body.AdaptFlames(view);
        Sheathe(dt);
        Booms();
        FlightCore.EngineSound(this, body.Power, view.Density, seat: 0);
        FlightCore.LoopSound(this, "rocket_entry", body.Heat, seat: 0);
        TickBody(dt);
    }

    void Black()
    {
        veil.Color = LoadScreen.VEIL.WithAlpha(Ease.Smooth(stageT / FADE));
        if (stageT < FADE) return;
        Appear(RocketFlight.CRUISE_Y);
        view = new(w, this, body.Order + O_VIEW, seat: 0) { Alt = FlightCore.TOP, Lead = true };
        view.Sky();
        view.SnapCamera(axisX, body.Y, RocketBody.H, ZOOM_FLIGHT);
        Go(Stage.Reveal);
    }

    void Reveal()
    {
        veil.Color = LoadScreen.VEIL.WithAlpha(1 - Ease.Smooth(stageT / FADE));
        if (stageT >= REVEAL) Go(Stage.Deorbit);
    }

    void Deorbit(float dt)
    {
        body.Power = stageT < DEORBIT ? Maths.Lerp(0.25f, 0.5f, stageT / 0.4f) : 0;
        v = Maths.Toward(v, V_DEORBIT, V_DEORBIT / DEORBIT * dt);
        Sink(v * dt);
        if (stageT >= FALL_AT) Go(Stage.Fall);
    }

    /// <summary>Lowers the rocket. Above the cruise height only the sky shows that.</summary>
    void Sink(float pixels)
    {
        view.Alt = Math.Max(view.Alt - pixels, 0);
        body.Y = Math.Min(view.Alt, RocketFlight.CRUISE_Y);
    }

    void Fall(float dt)
    {
        v = view.Alt > DRAG_ALT ? Maths.Toward(v, V_ENTRY, FALL_ACC * dt) : Maths.Toward(v, V_AIR, DRAG * dt);
        Sink(v * dt);
        Entry(dt);
        if (view.Alt > v * v / (2 * BURN)) return;
        burnDec = v * v / (2 * Math.Max(view.Alt, 1));
        Go(Stage.Burn);
        Log.Info("Посадка ракеты: посадочный прожиг");
    }

    void Burn(float dt)
    {
        v = Math.Max(v - burnDec * dt, 0);
        Sink(Math.Max(v, V_LEAST) * dt);
        body.Heat = Maths.Toward(body.Heat, 0, dt);
        body.Power = Maths.Toward(body.Power, Maths.Lerp(0.6f, 1, view.Alt / SETTLE_ALT), 1.5f * dt);
        PadSmoke(dt, NearGround);
        if (body.Y < HOME_HOVER_Y) body.Sparks(dt, floor: 0);
        w.Shake(amp: 1.2f + 3 * (NearGround + 0.3f) * body.Power, time: 0.25f, swell: false);
        if (view.Alt > 0.5f) return;
        view.Alt = 0;
        Sfx.Sky("rocket_touchdown");
        w.Shake(amp: 8, time: 0.6f, axisX, swell: false);
        Touchdown(jolt: 6, puffs: 30);
        Go(Stage.Touch);
        Log.Info("Посадка ракеты: касание");
    }

    void Touch(float dt)
    {
        body.Power = Maths.Toward(body.Power, 0, 2 * dt);
        Sag(pixels: 2.5f, seconds: 0.5f);
        if (!docked && stageT >= DOCK_AT) Clamp();
        if (stageT < RETURN_AT) return;
        view.End();
        if (RocketDock.HeroAboard) RocketDock.I.Arrive();
        Finish();
    }

    void Clamp()
    {
        Dock();
        for (int i = 0; i < DOCK_PUFFS; i++)
            clouds.Steam.Add(new(axisX + AnySide * Vary(26, 44), Vary(40, 190)), new(Vary(-80, 80), Vary(-10, 40)),
                life: Vary(1.2f, 2.2f), size: Vary(2.5f, 4), drag: 2, rise: 5, jit: 12, amt: 1);
        w.Shake(amp: 4, time: 0.4f, axisX, swell: false);
        Log.Info("Посадка ракеты: захваты взяли ракету");
    }
}
