namespace Tarnwel;

// What moves the walker when the player doesn't. This file holds what all of it shares: standing still, walking by itself
// to a place, and fading in and out.
public partial class Protagonist
{
    /// <summary>Seconds in which a walker fades in.</summary>
    const float APPEAR_TIME = 0.7f;

    /// <summary>Minimum seconds in which a walker that goes by itself gets up to speed.</summary>
    const float SHORTEST_RAMP = 0.05f;

    /// <summary>True while the walker is held in place, or walks by itself to <see cref="AutoTo"/>.</summary>
    public bool Held;

    /// <summary>Place to which a held walker goes by itself; NaN for nowhere.</summary>
    public float AutoTo = float.NaN;

    /// <summary>True while a creature holds the walker.</summary>
    public bool Grabbed;

    /// <summary>
    /// Whether the player steers the walker and it has its beam; only then can he enter a portal, a rocket or the factory. False
    /// at the end of a trip through a portal, where he steers without a beam.
    /// </summary>
    public bool Steered => Machine && !Offline && !Held && !InCutscene && !Grabbed;

    /// <summary>
    /// Bars the boost, and nothing else. True while a hero who has come back through a portal still changes to and fro between
    /// walker and creature.
    /// </summary>
    public bool WalkOnly;

    /// <summary>Lifts the picture while a twister throws the hero, who keeps his place.</summary>
    public TwisterToss TwisterHop;
    public WindGrit windGrit = new();

    /// <summary>Seconds for which the old wreck is still seen while the new walker fades in.</summary>
    float wreckOut;

    /// <summary>Whether the first player sits in the titan.</summary>
    public static bool InTitan => TitanField.SeatIn(0);

    /// <summary>Holds the walker in place, or gives it back to its player.</summary>
    public void Hold(bool on)
    {
        Held = on;
        if (!on) AutoTo = float.NaN;
        StopAll();
    }

    /// <summary>Stops the walker, its boost and its beam.</summary>
    void StopAll()
    {
        Vx = 0;
        StopBoost();
        BeamOff();
    }

    void HeldTick(float dt)
    {
        Emerge(dt);
        StopAll();
        EndUnsteered(dt, mayBoost: false);
    }

    void AutoTick(float dt)
    {
        Emerge(dt);
        if (Grabbed)
        {
            // It goes on once the creature has let go.
            HangGrabbed(dt);
            return;
        }
        StopBoost();
        BeamOff();
        float way = AutoTo - X;
        Approach(dt, way, near: 1, slowStart: true);
        X += StepToward(dt, way);
        DigOut(dt);
        PlaceOnGround();
        Look(dt);
        EndUnsteered(dt, mayBoost: false);
    }

    /// <summary>Ends a frame in which the player doesn't steer.</summary>
    /// <param name="mayBoost">Whether his boost button still counts, as it does while a creature holds the walker.</param>
    void EndUnsteered(float dt, bool mayBoost)
    {
        AimLamp(VisorAt);
        UpdateBoost(dt, axis: 0, mayBoost);
        Fx(dt);
        sand.Ghost(rig.Low);
        InvulnTick(dt);
        UpdateAntennaLight();
        Draw();
    }

    public bool AutoArrived => !Grabbed && Math.Abs(X - AutoTo) < 1 && Math.Abs(Vx) < 1;

    /// <summary>Speeds up toward a place "way" pixels off, and brakes in time to stand there.</summary>
    /// <param name="near">Pixels from the place within which the walker is there.</param>
    /// <param name="slowStart">Whether it picks up speed at half the rate at first.</param>
    void Approach(float dt, float way, float near, bool slowStart)
    {
        float full = CruiseSpeed, rate = full / Math.Max(SHORTEST_RAMP, GameConfig.I.titan.walkerRamp);
        bool brakes = way * Vx > 0 && Math.Abs(way) <= Vx * Vx / (2 * rate);
        float goal = brakes || Math.Abs(way) < near ? 0 : MathF.Sign(way) * full;
        bool starts = slowStart && Math.Abs(goal) > Math.Abs(Vx) && Math.Abs(Vx) < full / 3;
        Vx = Maths.Toward(Vx, goal, rate * dt * (starts ? 0.5f : 1));
    }

    /// <summary>
    /// Returns the pixels that the walker moves now, never past the place: long frames would toss it from side to side for good.
    /// </summary>
    float StepToward(float dt, float way)
    {
        float step = Vx * dt;
        return way != 0 && step / way > 1 ? way : step;
    }

    /// <summary>Turns the walker to where it goes, and moves its legs.</summary>
    void Look(float dt)
    {
        if (Math.Abs(Vx) > 0.5f) Facing = MathF.Sign(Vx);
        rig.Facing = Facing;
        StepOrStand(dt);
    }

    void StepOrStand(float dt)
    {
        if (Math.Abs(Vx) > MOVING) rig.Walk(dt, StepFps(Math.Abs(Vx)));
        else rig.Idle(live: true);
    }

    /// <summary>Fades the walker in where it stands now, and its old wreck out.</summary>
    void Emerge(float dt)
    {
        if (appear < 1)
        {
            appear = Math.Min(1, appear + dt / APPEAR_TIME);
            SetOpacity(Ease.Smooth(appear));
            if (appear >= 1)
            {
                headlightK = beamK = 1;
                ReleaseGate();
            }
        }
        if (wreckOut <= 0) return;
        wreckOut = Math.Max(0, wreckOut - dt);
        PaintWreck(Ease.Smooth(wreckOut / APPEAR_TIME));
        PaintArm(Ease.Smooth(wreckOut / APPEAR_TIME));
        if (wreckOut <= 0) HideWreck();
    }

    /// <summary>Sets the opacity of the walker and its lamps, 0 to 1.</summary>
    void SetOpacity(float k)
    {
        rig.Tint(new(1, 1, 1, k));
        LampTint(k);
    }
}
