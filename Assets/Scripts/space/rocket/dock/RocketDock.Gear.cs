namespace Tarnwel;

// Moves gate, gangway, mast and lift out one after another, and back in the reverse order.
public partial class RocketDock
{
    /// <summary>Seconds in which gate, gangway, mast and lift move.</summary>
    const float GATE_TIME = 1.1f, GANG_TIME = 1.6f, MAST_TIME = 2.8f, LIFT_TIME = 2.6f;

    RocketGear gear;

    /// <summary>The ring on the rocket's hull that the riders fill from the hangar to start the rocket.</summary>
    LaunchHatch hatch;

    /// <summary>Makes gear and hatch unless they are there.</summary>
    void EnsureGear()
    {
        gear ??= new(asm.Root, asm.CmdModule, plug: 0, order: asm.CmdModule.Order - 2);
        hatch ??= new(asm.Root, asm.CmdModule);
    }

    /// <summary>Moves the gear out; returns true when that is done.</summary>
    /// <param name="withLift">Whether the lift goes down too. After a landing it waits at the top for those aboard.</param>
    bool Deploy(float dt, bool withLift)
    {
        EnsureGear();
        gear.LiftShown = true;
        if (!StepTo(ref gear.Gate, 1, dt / GATE_TIME)) return false;
        if (!StepTo(ref gear.Gangway, 1, dt / GANG_TIME)) return false;
        if (!StepTo(ref gear.Mast, 1, dt / MAST_TIME)) return false;
        return !withLift || MoveLift(dt, DOWN);
    }

    /// <summary>Moves the gear in; returns true when all of it is in.</summary>
    bool Stow(float dt)
    {
        EnsureGear();
        if (liftU > 0)
        {
            MoveLift(dt, UP);
            return false;
        }
        if (!StepTo(ref gear.Mast, 0, dt / MAST_TIME)) return false;
        if (!StepTo(ref gear.Gangway, 0, dt / GANG_TIME)) return false;
        return StepTo(ref gear.Gate, 0, dt / GATE_TIME);
    }

    /// <summary>Moves a value a step towards its goal; returns true if it was there already.</summary>
    static bool StepTo(ref float value, float goal, float step)
    {
        if (value == goal) return true;
        value = Maths.Toward(value, goal, step);
        return false;
    }

    /// <summary>Folds everything in at once, and puts those who aren't aboard on the ground.</summary>
    void Shut()
    {
        (state, liftCall) = (State.Shut, 0);
        SetLift(0);
        if (gear != null)
        {
            gear.Unclip();
            (gear.Gate, gear.Gangway, gear.Mast, gear.LiftShown) = (0, 0, 0, false);
            gear.Place(Axis, y: 0);
        }
        foreach (var rider in riders)
        {
            if (!rider.H.Lives() || rider.Aboard) continue;
            // The lift is gone: a walker whose player left the party while the launch began would stand here for good.
            if (rider.H == homeBound) WalkHome(rider);
            else rider.PutOnGround();
        }
    }

    /// <summary>Lets those on the gangway vanish behind the hangar's inner wall.</summary>
    void HideBehindWall()
    {
        gear.Unclip();
        bool OnGangway(Rider rider)
        {
            bool up = rider.R is Ride.Top or Ride.Leaving || rider.R == Ride.Rising && liftU <= 0;
            return up && rider.H.Lives();
        }

        gear.Clip([.. riders.Where(OnGangway).SelectMany(rider => Renderers(rider.H))]);
    }

    public static List<SpriteRenderer> Renderers(Protagonist h) => [.. h.Object.GetAll<SpriteRenderer>(inactiveToo: true)];
}
