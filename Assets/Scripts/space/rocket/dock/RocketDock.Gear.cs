namespace Tarnwel;

// Moves gate, gangway, mast and lift out one after another, and back in the reverse order.
public partial class RocketDock
{
    /// <summary>Seconds in which gate, gangway, mast and lift move.</summary>
    const float GATE_TIME = 1.1f, GANG_TIME = 1.6f, MAST_TIME = 2.8f, LIFT_TIME = 2.6f;

    RocketGear gear;
    LaunchHatch hatch;

    void NeedGear()
    {
        gear ??= new(asm.Root, asm.CmdModule, plug: 0, asm.CmdModule.Order - 2);
        hatch ??= new(asm.Root, asm.CmdModule);
    }

    /// <summary>Moves the gear out; returns true when all of it is out.</summary>
    bool Deploy(float dt, bool withLift)
    {
        NeedGear();
        gear.LiftShown = true;
        return Reaches(ref gear.Gate, 1, dt / GATE_TIME) && Reaches(ref gear.Gangway, 1, dt / GANG_TIME)
            && Reaches(ref gear.Mast, 1, dt / MAST_TIME) && (!withLift || MoveLift(dt, DOWN));
    }

    /// <summary>Moves the gear in; returns true when all of it is in.</summary>
    bool Stow(float dt)
    {
        NeedGear();
        if (liftU > 0)
        {
            MoveLift(dt, UP);
            return false;
        }
        return Reaches(ref gear.Mast, 0, dt / MAST_TIME) && Reaches(ref gear.Gangway, 0, dt / GANG_TIME)
            && Reaches(ref gear.Gate, 0, dt / GATE_TIME);
    }

    /// <summary>Moves a value a step towards its goal; returns true if it was there already.</summary>
    static bool Reaches(ref float value, float goal, float step)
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
            gear.Place(Axis, 0);
        }
        foreach (var r in riders)
            if (r.H.Lives() && !r.Aboard) r.Ground();
    }

    /// <summary>Cuts off those on the gangway at the hangar's wall.</summary>
    void RefreshClip()
    {
        gear.Unclip();
        bool OnGangway(Rider r) => r.H.Lives() && (r.R is Ride.Top or Ride.Leaving || r.R == Ride.Rising && liftU <= 0);
        gear.Clip([.. riders.Where(OnGangway).SelectMany(r => Renderers(r.H))]);
    }

    public static List<SpriteRenderer> Renderers(Protagonist h) => [.. h.Object.GetAll<SpriteRenderer>(inactiveToo: true)];
}
