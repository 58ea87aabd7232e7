namespace Tarnwel;

// Gardeners come up through the plinth on a lift and cut themselves a portal into the dome.
public partial class TreeCore
{
    /// <summary>The open tree gets visits without needing them.</summary>
    [Unbuilt] public bool Habit => false;

    /// <summary>Some gardener is called.</summary>
    [Unbuilt] public bool Calling => false;
    [Unbuilt] public bool Needs(Robot.Role role) => false;

    /// <summary>A gardener has come in and starts.</summary>
    [Unbuilt] public void Begin(Robot.Role role) { }

    /// <summary>A visit goes on that isn't a stage of the tree.</summary>
    [Unbuilt] public bool Caring(Robot.Role role) => false;

    /// <summary>Who holds the lift.</summary>
    [Unbuilt] public Robot Guest => null;
    [Unbuilt] public bool LiftDown => false;
    [Unbuilt] public bool LiftUp => false;
    [Unbuilt] public float LiftY => 0;
    [Unbuilt] public float LiftX => 0;

    /// <summary>Where the portal opens.</summary>
    [Unbuilt] public float DoorX => 0;
    [Unbuilt] public bool PortalOpen => false;

    /// <summary>Nobody may build the dome while a gardener is on the way in or out.</summary>
    [Unbuilt] public bool Occupied => false;
    [Unbuilt] public void DropGuest() { }

    /// <summary>The first planting is a sight for everybody.</summary>
    [Unbuilt] public bool Marvel => false;

    /// <summary>Where a robot that comes from there stops to look.</summary>
    [Unbuilt] public float MarvelX(float from) => 0;
}
