namespace Tarnwel;

// A builder ties a rope to it and drags it away.
public partial class TitanWreckPart
{
    /// <summary>The shaft is open, so parts can be paid for.</summary>
    [Unbuilt] public static bool Unlocked => false;

    /// <summary>Grams paid for hauling, and whether that is all.</summary>
    [Unbuilt] public float Paid { get; private set; }
    [Unbuilt] public bool Ordered { get; private set; }

    /// <summary>It went down into the shaft.</summary>
    public bool Delivered;

    /// <summary>The ground still holds it.</summary>
    public bool Stuck = true;

    public Crew Crew => Robot.CrewOf(Robot.Claim.Haul, this, 1);
    public Robot Hauler => Robot.HaulerOf(this);

    /// <summary>How far its rope is pulled beyond its slack.</summary>
    [Unbuilt] public float Stretch => 0;

    /// <summary>A jerk sets it free.</summary>
    [Unbuilt] public void Unstick(int dir) { }

    /// <summary>It tips into the shaft over this edge.</summary>
    [Unbuilt] public void Tip(float edge, TitanShaft shaft) { }
}
