namespace Tarnwel;

/// <summary>A machine that works for the base; its parts make its role.</summary>
public partial class Robot : Entity
{
    public Role Job;

    /// <summary>The side of the map that it belongs to, −1 or 1.</summary>
    public int Side = 1;

    /// <summary>Its home.</summary>
    public float CampX;
    public float Hp;

    public RobotParts.Head Head { get; private set; }
    public RobotParts.Part body, chassis;

    public int facing = 1;
    public float speed;

    /// <summary>At the tree: it stands on the lift, wants to ride down, wants the portal open.</summary>
    public bool liftRider, liftHome, liftCut;

    /// <summary>Its speed as it moves, to the right above 0.</summary>
    public float vx;
    public bool moving;

    /// <summary>At its site, at work.</summary>
    public bool working;

    /// <summary>Backs away from a creature.</summary>
    public bool scared;

    /// <summary>A creature or a building holds it; it does nothing of its own.</summary>
    public bool Grabbed;

    /// <summary>Inside a building, where nothing can hurt it.</summary>
    public bool Sheltered;

    /// <summary>What twisters do to it.</summary>
    public TwisterToss TwisterHop;
    public WindGrit windGrit;

    [Unbuilt] public static float HpMax => 0;

    [Unbuilt] public void Init(int side, float x, Role role) { }

    /// <summary>Puts on its three parts; with another role it drops its jobs first.</summary>
    [Unbuilt] public void Assemble(RobotParts.Head head, RobotParts.Part bodyPart, RobotParts.Part chassisPart) { }

    /// <summary>Its parts come together before the player's eyes.</summary>
    [Unbuilt] public void Arrive() { }

    [Unbuilt] public RobotSave Capture() => null;
    [Unbuilt] public void Restore(RobotSave s) { }

    /// <summary>The place, or home, or the middle: the first that lies on the map.</summary>
    [Unbuilt] public static float BoundX(float x, float home) => 0;
}
