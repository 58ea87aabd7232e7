namespace Tarnwel;

/// <summary>
/// The flame and smoke of a jet engine with up to three nozzles: hot gas that streams down, spreads on the ground, cools and
/// turns into smoke, with sparks in it, and at higher power a white-hot core. It is simulated particle by particle and drawn on
/// the graphics card. In every frame the owner sets where the nozzles and the ground are, then calls Tick.
/// </summary>
public sealed partial class DroneJet : Component
{
    /// <summary>Size in pixels of the window around the nozzles. Gas outside it isn't drawn.</summary>
    public const int W = JetGpu.W, H = JetGpu.H;

    /// <summary>Rows of the window under the floor.</summary>
    const int BELOW = 48;

    /// <summary>Minimum number of rows over the nozzles, and so the most under them.</summary>
    const int TOP_ROOM = 40, MAX_BELOW = H - TOP_ROOM;

    /// <summary>Seconds of one step of the simulation.</summary>
    const float STEP = 1 / 60f;

    /// <summary>Seconds of a tick that count at most.</summary>
    const float LONGEST_TICK = 0.1f;

    /// <summary>Maximum number of steps in a tick.</summary>
    const int MOST_STEPS = 6;

    /// <summary>Power of the engine, 0 to 1; below 0.2 it sputters.</summary>
    public float Power;

    /// <summary>Velocity of the craft in pixels per second. Ride lessens the effect of Y, but not that of X.</summary>
    public Vector2 Carry;

    /// <summary>Share of the craft's movement with which the flame moves along.</summary>
    public float Ride;

    /// <summary>Sideways thrust in pixels per second squared; positive to the right, which blows the flame to the left.</summary>
    public float Push;

    /// <summary>Factor on the length and density of a drone's flame. Neither grows beyond a rocket's.</summary>
    public float Boost = 1;

    /// <summary>Factors on the length and density of the flame at the left, the right and the middle nozzle.</summary>
    public readonly float[] NozLength = [1, 1, 1], NozRate = [1, 1, 1];

    /// <summary>Pixels below the nozzles at which the window ends if there is no ground.</summary>
    public float FreeBelow = 168;

    /// <summary>Offset at which the picture is shown; the gas stays where it is.</summary>
    public Vector2 Shift;

    /// <summary>Where the flame points: 0 is down, 1 to the right, −1 to the left. The picture turns around Pivot, a world place.</summary>
    public int Turn;
    public Vector2 Pivot;

    Look look;

    /// <summary>Seconds that have been simulated.</summary>
    float clock;

    /// <summary>
    /// Seconds of all ticks; unlike "clock" it also counts what is less than a step. The nozzles' past places are noted with it.
    /// </summary>
    float wall;

    /// <summary>Seconds that are still to be simulated: less than a step.</summary>
    float acc;

    /// <summary>X and y of the window's lower left corner.</summary>
    int ox, oy;

    /// <summary>X and y of the nozzles at the last tick; NaN before the first.</summary>
    float rideX = float.NaN, rideY = float.NaN;

    /// <summary><see cref="Ride"/> at the last tick.</summary>
    float lastRide;

    /// <param name="order">Sorting order of the smoke; the flame is drawn one above.</param>
    public static DroneJet Create(SceneObject parent, int order, int seed, Look look = null)
    {
        var jet = new SceneObject("drone_jet", parent).Add<DroneJet>();
        jet.look = look ?? Look.Rocket;
        jet.seed = unchecked((uint)seed * 7919 + 17) | 1;
        jet.FixAfterMood();
        jet.BuildPictures(order);
        jet.BuildLights();
        return jet;
    }

    public void Tick(float dt)
    {
        long began = FrameProf.Start();
        TickTimed(Math.Min(dt, LONGEST_TICK));
        FrameProf.Add(FrameProf.JET, began);
    }

    /// <summary>Returns the number of flame particles in a rectangle of the world whose heat, up to about 1, is at least "hot".</summary>
    public int FlameIn(Rect r, float hot)
    {
        int count = 0;
        foreach (ref var p in Particles)
            if (p.life > 0 && p.kind == FIRE && p.temp >= hot && r.Contains(p.pos)) count++;
        return count;
    }

    void TickTimed(float dt)
    {
        if (look.Knobbed) look.FromKnobs().Raise(Boost);
        wall += dt;
        if (dt > 0) RememberNozzles();
        PlaceWindow();
        CarryGas();
        acc += dt;
        for (int steps = 1; acc >= STEP; steps++)
        {
            acc = steps < MOST_STEPS ? acc - STEP : 0;
            Step(STEP);
        }
        Render();
    }

    void PlaceWindow()
    {
        float floor = LowerFloor;
        if (float.IsInfinity(floor)) floor = nozY + BELOW - FreeBelow;
        ox = Maths.RoundInt(Middle) - W / 2;
        oy = Math.Max(Maths.RoundInt(floor) - BELOW, Maths.RoundInt(nozY) - MAX_BELOW);
    }

    /// <summary>Moves the gas along with the craft. Gas that no longer moves along goes on sinking as fast as the craft.</summary>
    void CarryGas()
    {
        if (Ride < lastRide)
            foreach (ref var p in Particles) p.vel.Y -= Sink(lastRide - Ride);
        lastRide = Ride;
        var moved = Ride * new Vector2(Middle - rideX, nozY - rideY);
        if (Ride > 0 && !float.IsNaN(rideX) && moved != default)
            foreach (ref var p in Particles) p.pos += moved;
        (rideX, rideY) = (Middle, nozY);
    }
}
