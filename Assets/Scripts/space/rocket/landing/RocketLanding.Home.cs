namespace Tarnwel;

// A rocket that the station in orbit has approved comes to the players' biome by itself: it brakes, hovers down, cools off and is
// clamped.
public partial class RocketLanding
{
    /// <summary>Height in pixels at which the rocket appears.</summary>
    const float HOME_FROM = 430;

    /// <summary>Pixels per second at which the rocket sinks at first.</summary>
    const float HOME_V0 = 55;

    /// <summary>Height in pixels at which the rocket begins to hover down.</summary>
    const float HOME_HOVER_Y = 64;

    /// <summary>Pixels per second at which the rocket sinks when it begins to hover down.</summary>
    const float HOME_HOVER_V = 22;

    /// <summary>Pixels per second at the touch.</summary>
    const float HOME_TOUCH_V = 5;

    /// <summary>The rocket's greatest braking in pixels per second squared.</summary>
    const float HOME_BRAKE = 60;

    /// <summary>Factor by which the rocket's flame is longer high up.</summary>
    const float HOME_LONG = 1.35f;

    /// <summary>Seconds in which the engine lights.</summary>
    const float HOME_IGNITE = 0.9f;

    /// <summary>Seconds after the touch at which the engine is shut off, and at which the clamps close.</summary>
    const float HOME_CUT = 0.9f, HOME_DOCK = 2.8f;

    /// <summary>Seconds for which a vent is open.</summary>
    const float VENT_TIME = 0.8f;

    /// <summary>Puffs of steam per second out of an open vent.</summary>
    const float VENT_RATE = 30;

    /// <summary>Seconds after the touch at which the cooling engine pops, and at which a vent opens.</summary>
    static readonly float[] HOME_POPS = [1.3f, 1.75f, 2.2f], HOME_VENTS = [3.4f, 4.7f, 6.2f];

    /// <summary>Colour of the flame that a pop spits out.</summary>
    static readonly Color POP = new(1, 0.7f, 0.3f, 0.9f);

    /// <summary>Whether the engine has been shut off.</summary>
    bool cut;

    /// <summary>Numbers of pops and of vents so far.</summary>
    int pops, ventsDone;

    /// <summary>Puffs of a vent that are due; the fraction waits for the next frame.</summary>
    float ventAcc;

    /// <summary>Begins the landing of an approved rocket on the tower of the players' biome.</summary>
    public static void Home(World w)
    {
        double began = Time.SinceStart;
        if (Make(w, "RocketHome") is not { } landing) return;
        landing.Appear(HOME_FROM);
        RocketFlight.ClearPad();
        (landing.v, landing.stage) = (HOME_V0, Stage.HomeBurn);
        Sfx.At("rocket_ignite", landing.axisX, HOME_FROM);
        Log.Info($"Посадка ракеты: одобренная садится на вышку биома {Biomes.Current.Key} (сборка {FlightCover.Ms(began)} мс)");
    }

    /// <summary>Moves the landing of an approved rocket, if there is one; while time stands still, it waits.</summary>
    public static void HomeTick(float dt)
    {
        if (HomeActive && dt > 0) I.StepHome(dt);
    }

    void StepHome(float dt)
    {
        (t, stageT) = (t + dt, stageT + dt);
        switch (stage)
        {
            case Stage.HomeBurn: HomeBurn(dt); break;
            case Stage.HomeHover: HomeHover(dt); break;
            case Stage.HomeTouch when !docked: CoolOff(dt); break;
            case Stage.HomeTouch: OpenVents(dt); break;
        }
        if (docked) return;
        if (body.Power > 0.01f) Sfx.Hold(this, "rocket_engine", axisX, body.Power, y: body.Y);
        TickBody(dt);
    }

    /// <summary>Lights the engine and brakes, until the rocket is right above its pad.</summary>
    void HomeBurn(float dt)
    {
        float ignite = Math.Min(t / HOME_IGNITE, 1), lit = Ease.Smooth(ignite);
        float flicker = 0.12f * (1 - ignite) * Maths.Sin(31 * t);
        float needed = Math.Max(0, (v * v - HOME_HOVER_V * HOME_HOVER_V) / (2 * Math.Max(body.Y - HOME_HOVER_Y, 1)));
        float brake = Math.Min(needed, Math.Max(lit, 0.25f) * HOME_BRAKE);
        v = Math.Max(v - brake * dt, HOME_HOVER_V);
        body.Y -= v * dt;
        body.Power = Maths.Clamp01(lit * Maths.Lerp(0.6f, 0.9f, brake / HOME_BRAKE) + flicker);
        body.Look.Core = body.Look.Speed = Maths.Smooth(1, HOME_LONG, Maths.Share(HOME_HOVER_Y, HOME_FROM, body.Y));
        PadSmoke(dt, NearGround);
        w.Shake(amp: 0.8f + 2.2f * NearGround * body.Power, time: 0.25f, axisX, swell: false);
        if (body.Y > HOME_HOVER_Y) return;
        Go(Stage.HomeHover);
        Log.Info("Посадка ракеты домой: над самой площадкой");
    }

    /// <summary>Lets the rocket sink the last pixels, ever more slowly, until it touches the pad.</summary>
    void HomeHover(float dt)
    {
        body.Y -= Maths.Smooth(HOME_TOUCH_V, HOME_HOVER_V, body.Y / HOME_HOVER_Y) * dt;
        body.Power = Maths.Toward(body.Power, 1, 0.7f * dt);
        PadSmoke(dt, near: 1);
        body.Sparks(dt, floor: 0);
        w.Shake(amp: 1.6f + 2.4f * body.Power, time: 0.25f, axisX, swell: false);
        if (body.Y > 0) return;
        Sfx.At("rocket_touchdown", axisX, y: 0);
        w.Shake(amp: 5, time: 0.5f, axisX, swell: false);
        Touchdown(jolt: 4, puffs: 24);
        Go(Stage.HomeTouch);
        Log.Info("Посадка ракеты домой: касание");
    }

    /// <summary>Shuts the engine off, lets it pop as it cools, and closes the clamps.</summary>
    void CoolOff(float dt)
    {
        Sag(pixels: 2, seconds: 1.1f);
        if (stageT >= HOME_CUT && !cut) Sfx.At("rocket_cutoff", axisX, y: 0);
        cut = stageT >= HOME_CUT;
        body.Power = cut ? Maths.Toward(body.Power, 0, 0.9f * dt) : Maths.Toward(body.Power, 0.35f, 1.2f * dt);
        if (pops < HOME_POPS.Length && stageT >= HOME_POPS[pops]) Pop();
        if (stageT < HOME_DOCK) return;
        Dock();
        w.Shake(amp: 3, time: 0.4f, axisX, swell: false);
        Log.Info("Посадка ракеты домой: захваты взяли ракету, она на вышке");
    }

    /// <summary>Spits a flame and a puff of smoke out under the rocket.</summary>
    void Pop()
    {
        pops++;
        Motes.Emit(new(axisX + Vary(-14, 14), Vary(2, 10)), new(Vary(-30, 30), Vary(10, 40)), life: Vary(0.2f, 0.35f), POP,
            size: Vary(6, 10), Motes.Look.Fire, drag: 0.5f, grow: 1.4f, order: body.Order + O_FIRE);
        clouds.Smoke.Add(new(axisX + Vary(-10, 10), 4), new(Vary(-60, 60), Vary(20, 60)), life: Vary(1.6f, 2.6f),
            size: Vary(3, 5), drag: 1.2f, rise: Vary(5, 9), jit: 16, amt: 1);
    }

    /// <summary>Opens the vents, right, left and right again, and then ends the landing.</summary>
    void OpenVents(float dt)
    {
        float open = stageT - HOME_VENTS[ventsDone];
        if (open < 0) return;
        int side = ventsDone % 2 == 0 ? 1 : -1;
        for (ventAcc += VENT_RATE * dt; ventAcc >= 1; ventAcc--)
        {
            var vent = RocketFlight.RCS_SIDE[rnd.Next(RocketFlight.RCS_SIDE.Length)];
            clouds.Steam.Add(new(axisX + side * vent.X, vent.Y + Vary(-2, 2)), new(side * Vary(70, 160), Vary(-6, 18)),
                life: Vary(1, 1.8f), size: Vary(2.5f, 4), drag: 1.6f, rise: 4, jit: 10, amt: 1);
        }
        if (open >= VENT_TIME && ++ventsDone == HOME_VENTS.Length) Finish();
    }
}
