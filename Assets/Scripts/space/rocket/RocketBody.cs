namespace Tarnwel;

/// <summary>
/// The rocket as it flies: three modules and their flames. Its owner sets where it is and how it burns, then ticks it.
/// </summary>
public sealed class RocketBody
{
    /// <summary>What the rocket's flames meet below it: a planet's ground, nothing, or the orbital platform's pad.</summary>
    public enum Under { Ground, None, Pad }

    public const int W = RocketShape.W, H = RocketShape.H;

    /// <summary>Pixels from the rocket's axis to its side nozzles, and the width of a nozzle.</summary>
    const float NOZ_DX = 20, NOZ_W = 26;

    /// <summary>Half the width of the rocket's underside in pixels.</summary>
    const float BELLY_HALF = 60;

    /// <summary>Pixels below the nozzles at which the flames' picture ends if there is no floor.</summary>
    const float FREE_BELOW = 408;

    /// <summary>Half the width, in pixels, on which the flames spread over the platform's deck beside the pad.</summary>
    const float DECK_HALF = 600;

    /// <summary>Radians per second: the rattle sideways and up, and the flicker of the heat.</summary>
    const float RATTLE_X = 53, RATTLE_Y = 71, FLICKER = 31;

    /// <summary>Sparks per second for each unit of power above SPARK_FROM.</summary>
    const float SPARK_RATE = 40;

    /// <summary>Power above which the exhaust makes sparks.</summary>
    const float SPARK_FROM = 0.2f;

    /// <summary>Sorting orders of flames and sparks, counted from the rocket's.</summary>
    const int L_JET = 7, L_SPARKS = 8;

    static readonly Color HOT = new(1, 0.62f, 0.42f), SPARK = new(1, 0.72f, 0.3f);

    /// <summary>World x of the rocket's axis, and height of its base.</summary>
    public float X, Y;

    /// <summary>
    /// The engine's power and the hull's heat, 0 to 1; the rattle in pixels. DriftX: the rocket's sideways speed in pixels per
    /// second. It doesn't move the rocket, but makes its flames lean.
    /// </summary>
    public float Power, Heat, Rattle, DriftX;

    /// <summary>Sorting orders of the engine's picture and of the topmost one.</summary>
    public readonly int Order, TopOrder;
    public readonly SceneObject Root;
    public readonly DroneJet Jet;
    public readonly DroneJet.Look Look = new();

    /// <summary>The pictures of engine, command module and nose.</summary>
    readonly SpriteRenderer[] mods;

    /// <summary>Random numbers for what is only shown.</summary>
    readonly Random rnd = new(31);

    /// <summary>Seconds since the rocket was made.</summary>
    float clock;

    /// <summary>Height of its base in the last frame; NaN before the first.</summary>
    float lastY = float.NaN;

    /// <summary>Sparks that are due; the fraction waits for the next frame.</summary>
    float sparkAcc;

    public RocketBody(SceneObject parent, RocketAssembly asm, float x, float y)
    {
        (X, Y, Root) = (x, y, new("rocket_flight", parent) { Position = new(x, y) });
        mods = [.. asm.FlightModules().Select((mod, i) =>
            Root.AddSprite("module" + i, World.LitMaterial, mod.Order, mod.Sprite, new(0, mod.Y)))];
        (Order, TopOrder) = (mods[0].Order, mods.Max(mod => mod.Order));

        // Lamps are known for whole sheets only, so a whole rocket behind the cut modules carries them.
        var whole = Root.AddSprite("lamps", World.LitMaterial, Order - 1, Tex.One("starship_full"));
        LightCore.Attach(whole, TopOrder - whole.Order, "starship_full");
        Jet = DroneJet.Create(parent, Order + L_JET, seed: 23, Look);
        OrbitView.Add(Root);
        OrbitView.Add(Jet.Object);
    }

    /// <summary>Returns the picture of a module: 0 the engine, 1 the command module, 2 the nose.</summary>
    public SpriteRenderer Module(int i) => mods[i];

    /// <param name="pad">The platform below the rocket; only used with <see cref="Under.Pad"/>.</param>
    public void Tick(float dt, Under under, OrbitalPlatform pad)
    {
        clock += dt;
        float climb = dt > 0 && !float.IsNaN(lastY) ? (Y - lastY) / dt : 0;
        lastY = Y;
        var at = new Vector2(X, Y + 0.4f * Rattle * Maths.Sin(RATTLE_Y * clock + 1.3f)) + Jet.Shake;
        Root.Position = at + new Vector2(0.6f * Rattle * Maths.Sin(RATTLE_X * clock), 0);
        var tint = Color.Lerp(Color.White, HOT, Maths.Clamp01(Heat * (0.8f + 0.2f * Maths.Sin(FLICKER * clock))));
        foreach (var module in mods) module.Color = tint;

        Jet.Nozzles3(at.X - NOZ_DX, at.X, at.X + NOZ_DX, at.Y + 1, NOZ_W);
        LayFloors(under, pad);
        Jet.Belly(at.Y + 1, X - BELLY_HALF, X + BELLY_HALF);
        (Jet.Carry, Jet.Power, Jet.FreeBelow, Jet.Ride) = (new(DriftX, climb), Power, FREE_BELOW, under == Under.None ? 1 : 0);
        // The jet counts its nozzles so: left, right, middle.
        var cfg = GameConfig.I.space;
        (Jet.NozLength[0], Jet.NozLength[1], Jet.NozLength[2]) = (cfg.flameSideLength, cfg.flameSideLength, cfg.flameMidLength);
        (Jet.NozRate[0], Jet.NozRate[1], Jet.NozRate[2]) = (cfg.flameSideRate, cfg.flameSideRate, cfg.flameMidRate);
        Jet.Tick(dt);
    }

    /// <summary>Adapts the flames to the air: in thin air they grow wider and faster, and lose their smoke.</summary>
    public void AdaptFlames(FlightCore air)
    {
        (Look.CoreWidth, Look.Speed) = (1 + 0.5f * air.Space, 1 + 0.3f * air.Space);
        (Look.Smoke, Look.PuffSize) = (air.Density, Maths.Lerp(0.6f, 1, air.Density));
    }

    /// <summary>Strikes sparks from a floor at this height.</summary>
    public void Sparks(float dt, float floor)
    {
        float Any(float from, float to) => from + (to - from) * rnd.NextSingle();

        for (sparkAcc += dt * SPARK_RATE * Maths.Clamp01(Power - SPARK_FROM); sparkAcc >= 1; sparkAcc--)
        {
            int side = rnd.NextSingle() < 0.5f ? -1 : 1;
            Vector2 at = new(X + side * Any(4, 30), floor + 1), speed = new(side * Any(60, 220), Any(10, 70));
            Motes.Emit(at, speed, life: Any(0.3f, 0.8f), SPARK, size: 1, accel: new(0, -120), drag: 1, twinkle: 8,
                order: Order + L_SPARKS, unlit: true, floor: floor);
        }
    }

    public void Destroy()
    {
        Root.Alive()?.Discard();
        Jet.Alive()?.Object.Discard();
    }

    /// <summary>Tells the flames on which floors they spread.</summary>
    void LayFloors(Under under, OrbitalPlatform pad)
    {
        if (under == Under.Pad && pad.Lives())
        {
            Jet.Floor(pad.PadTop, pad.PadX - OrbitalPlatform.PAD_HALF, pad.PadX + OrbitalPlatform.PAD_HALF);
            Jet.AddFloor(pad.DeckY, pad.PadX - DECK_HALF, pad.PadX + DECK_HALF);
        }
        else Jet.Floor(under == Under.Ground ? 0 : float.NegativeInfinity);
    }
}
