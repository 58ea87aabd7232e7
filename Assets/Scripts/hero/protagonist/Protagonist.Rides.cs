namespace Tarnwel;

// How the colossus and the scale stand's machines take the walker itself in. The titan takes only its pilot.
public partial class Protagonist
{
    /// <summary>Seconds in which a machine takes the walker in.</summary>
    const float RIDE_TIME = 0.6f;

    /// <summary>Opacity up to which the walker counts as unseen.</summary>
    const float GONE = 0.01f;

    /// <summary>The colossus whose lift carries the walker; null for none.</summary>
    public ColossusRig OnLift;

    /// <summary>Whether the walker itself is in a greater machine or on its lift, and so touches nothing in the world.</summary>
    public bool Aboard => OnLift.Lives() || ColossusField.Holds(this) || ScaleStand.Rides(this);

    /// <summary>Place that the walker goes to on the lift; NaN for nowhere.</summary>
    public float LiftTo = float.NaN;

    /// <summary>rideFrom: place where the ride began. rideT: how far the walker is inside, 0 to 1.</summary>
    float rideFrom, rideT;

    /// <summary>True if the machine hides the walker from the first moment.</summary>
    bool rideHidden;

    public void BoardLift(ColossusRig lift)
    {
        OnLift = lift;
        LiftTo = float.NaN;
        Vx = 0;
        TwisterHop = default;
        StopBoost();
        ReleaseGate();
        appear = 1;
        sand.Reset();
        rig.Visible = true;
        rig.Tint(Color.White);
    }

    /// <param name="seated">True if the walker goes on into its seat in the colossus, false if it steps off.</param>
    public void LeaveLift(bool seated)
    {
        OnLift = null;
        LiftTo = float.NaN;
        if (seated) return;
        Object.Position = new(X, IsWhole ? ColossusRig.Footing(X) : 0);
        LampTint(1);
        lampsShown = true;
    }

    void LiftTick(float dt)
    {
        BeamOff();
        if (OnLift.Carries(this, out float x, out float y))
        {
            Vx = 0;
            rig.Facing = Facing;
            rig.Idle(live: true);
        }
        else if (Grabbed)
        {
            // It walks on to its place once the creature has let go.
            HangGrabbed(dt);
            return;
        }
        else
        {
            x = WalkOnDeck(dt);
            y = OnLift.SurfaceY(x);
            Look(dt);
        }
        Object.Position = new(x, y);
        float k = OnLift.Outside(y);
        LampTint(k);
        lampsShown = k > GONE;
        EndUnsteered(dt, mayBoost: false);
    }

    float WalkOnDeck(float dt)
    {
        const float THERE = 0.5f;
        float way = float.IsNaN(LiftTo) ? 0 : LiftTo - X;
        Approach(dt, way, THERE, slowStart: false);
        if (Math.Abs(way) >= THERE || Math.Abs(Vx) >= 1) return X + StepToward(dt, way);
        Vx = 0;
        return X + way;
    }

    /// <summary>Begins the ride in a greater machine. hidden: the walker vanishes at once, and doesn't fade.</summary>
    public void EnterMachine(bool hidden)
    {
        rideT = 0;
        rideFrom = X;
        rideHidden = hidden;
    }

    /// <summary>Lets the walker out of a machine or the hangar at this world x, where it fades in.</summary>
    public void LeaveMachine(float at)
    {
        Object.Position = new(World.I.HoldX(at), 0);
        Vx = 0;
        rig.Visible = lampsShown = true;
        appear = 0;
        SetOpacity(0);
    }

    /// <summary>Moves the walker along with a machine at this place, and lets it fade into it.</summary>
    void Ride(float dt, float x, float vx, int facing)
    {
        rideT = Math.Min(1, rideT + dt / RIDE_TIME);
        float inside = Ease.Smooth(rideT), k = rideHidden ? 0 : 1 - inside;
        X = World.I.HoldX(Maths.Lerp(rideFrom, x, inside));
        (Vx, Facing) = (vx, facing);
        rig.Visible = lampsShown = k > GONE;
        SetOpacity(k);
        BeamOff();
    }
}
