namespace Tarnwel;

// The lift. It moves when its riders stand still, and goes empty to a player who needs it. Of a rider, H is the walker, and R
// tells where it is.
public partial class RocketDock
{
    /// <summary>Directions of the lift: the signs by which liftU changes.</summary>
    const int UP = -1, DOWN = 1;

    /// <summary>
    /// Pixels per second at which a walker steps onto the lowered floor, and at which it catches up with a moving one.
    /// </summary>
    const float STEP_RISE = 10, RIDE_CATCH = 60;

    /// <summary>Pixels of the slope at either end of the lowered floor.</summary>
    const float RAMP = 5;

    /// <summary>
    /// Start and end of two strips along which lights run to the middle of the lift, in pixels from the rocket's axis and the
    /// lift's floor.
    /// </summary>
    static readonly Vector2[][] LIFT_LIGHTS = [[new(-176, -2), new(-148, -2)], [new(-118, -2), new(-146, -2)]];

    /// <summary>How far down the lift is: 0 at the top, 1 on the ground.</summary>
    float liftU;

    /// <summary>Direction in which the lift goes empty, or 0.</summary>
    int liftCall;

    bool Ridden => riders[0].Riding || riders[1].Riding;
    bool LiftFree => !Ridden && liftCall == 0;
    bool WaitsAtTop => LiftFree && liftU <= 0;

    /// <summary>World x of both ends of the lift with its ramp, and its underside's height over the ground; null while folded.</summary>
    public static (float Left, float Right, float Foot)? LiftBed
    {
        get
        {
            if (!I.Lives() || I.gear is not { LiftOut: > 0 } gear) return null;
            float left = I.Axis + RocketGearData.LiftLeft;
            return (left, left + RocketGearData.LiftW, Math.Max(gear.LiftY - RocketGearData.LiftDeckRow, 0));
        }
    }

    /// <summary>Whether somebody at the top stands on the lift, or has asked for it.</summary>
    bool NeededAtTop => NeedsAtTop(riders[0]) || NeedsAtTop(riders[1]);

    bool NeedsAtTop(Rider rider)
    {
        if (!rider.H.Lives() || rider.Aboard) return false;
        return rider.WantDown || rider.R is (Ride.Top or Ride.Leaving) && rider.H.X < LiftX + DECK_CLEAR;
    }

    void SetLift(float u)
    {
        liftU = Maths.Clamp01(u);
        gear?.LiftY = Maths.Lerp(RocketGear.FLOOR, RocketGear.LIFT_DOWN, Ease.Smooth(liftU));
    }

    /// <summary>Moves the lift; returns true when it has arrived.</summary>
    bool MoveLift(float dt, int way)
    {
        SetLift(liftU + dt * way / LIFT_TIME);
        return way == UP ? liftU <= 0 : liftU >= 1;
    }

    /// <summary>Moves the lift with its riders, once they stand still, or empty.</summary>
    void StepLift(float dt)
    {
        if (!Ridden)
        {
            RunEmpty(dt);
            return;
        }
        if (Array.Exists(riders, static rider => rider.Riding && !rider.H.CutsceneArrived)) return;
        var ride = riders[1].Riding ? riders[1].R : riders[0].R;
        if (!MoveLift(dt, ride == Ride.Rising ? UP : DOWN)) return;
        foreach (var rider in riders)
            if (rider.R == ride) Dismount(rider);
        HideBehindWall();
    }

    /// <summary>Sends the empty lift to where it was called, or down to a player who comes near.</summary>
    void RunEmpty(float dt)
    {
        float reach = Math.Max(0, GameConfig.I.space.liftFetch) + RocketGear.LIFT_HALF;
        bool Below(Rider rider) =>
            rider is { R: Ride.Ground, Aboard: false, Able: true, Outside: true } && TakesPart(rider) && FromLift(rider) < reach;

        if (WaitsAtTop && !NeededAtTop && (Below(riders[0]) || Below(riders[1])))
        {
            liftCall = DOWN;
            Log.Info("Ракета: лифт спускается за вторым");
        }
        if (liftCall != 0 && MoveLift(dt, liftCall)) liftCall = 0;
    }

    /// <summary>Gives a rider his walker back where the lift has arrived.</summary>
    void Dismount(Rider rider)
    {
        rider.H.EndCutscene();
        if (rider.R == Ride.Lowering)
        {
            (rider.R, rider.Armed, rider.StandT) = (Ride.Ground, false, 0);
            return;
        }
        (rider.R, rider.OffLift, rider.WantDown, rider.TopLeft) = (Ride.Top, false, false, Math.Min(LiftX, rider.H.X));
        Log.Info("Ракета: шагоход у ворот ангара");
    }

    /// <summary>Draws lights on the lift while somebody rides it, or could board it.</summary>
    void DrawLiftLights()
    {
        if (state != State.Open) return;
        float reach = Math.Max(0, GameConfig.I.space.liftInvite) + RocketGear.LIFT_HALF;
        bool Invited(Rider rider) => rider.Waits && liftU >= 1 && FromLift(rider) < reach;

        if (Ridden || Invited(riders[0]) || Invited(riders[1]))
            InviteLights.Draw(this, new(Axis, Maths.Round(gear.LiftY)), LIFT_LIGHTS, flip: false, RocketGear.ORDER_LIFT + 1);
        // Lights that are still running would stay behind in the air while the empty lift moves.
        else if (liftCall != 0) InviteLights.Quench(this, fade: 0.2f);
    }

    /// <summary>Puts the walkers, once they have moved, at the height of what they stand on.</summary>
    protected override void OnLate()
    {
        if (gear == null) return;
        foreach (var rider in riders)
        {
            if (!rider.H.Lives() || !rider.Aboard && state is not (State.Open or State.Arriving)) continue;
            if (rider.Aboard) rider.StepY = RocketGear.FLOOR;
            else if (rider.Riding) rider.StepY = Maths.Toward(rider.StepY, gear.LiftY, RIDE_CATCH * Time.Delta);
            else if (rider.R != Ride.Ground) KeepOnGangway(rider);
            else if (!StepOnLift(rider)) continue;
            Lift(rider.H, rider.StepY);
        }
    }

    /// <summary>
    /// Moves a walker on the ground onto the lowered lift or off it; returns false away from the lift, where the walker may have
    /// sunk into sand or ride up another machine.
    /// </summary>
    bool StepOnLift(Rider rider)
    {
        float was = rider.StepY;
        rider.StepY = Maths.Toward(was, FloorUnder(rider), STEP_RISE * Time.Delta);
        return was > 0 || rider.StepY > 0;
    }

    float FloorUnder(Rider rider) => liftU < 1 || !rider.Outside ? 0
        : Maths.Clamp01((RocketGear.LIFT_HALF - FromLift(rider)) / RAMP) * gear.LiftY;

    /// <summary>Keeps a walker at the top between the lift and the hangar's inner end.</summary>
    void KeepOnGangway(Rider rider)
    {
        rider.StepY = RocketGear.FLOOR;
        float x = Math.Clamp(rider.H.X, WaitsAtTop ? Math.Min(rider.TopLeft, LiftX) : LiftX + DECK_CLEAR, Axis + INSIDE_X);
        if (x != rider.H.X) (rider.H.X, rider.H.Vx) = (x, 0);
    }
}
