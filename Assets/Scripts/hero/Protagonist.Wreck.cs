namespace Tarnwel;

// Broken, lying, dying, and whole again.
public partial class Protagonist
{
    /// <summary>The wreck can't go on and waits for the partner.</summary>
    public bool lying;

    [Unbuilt] public bool DeathPlaying => false;

    /// <summary>A lying wreck dies.</summary>
    [Unbuilt] public void DieLying() { }

    /// <summary>A lying wreck calls for help.</summary>
    [Unbuilt] public void Flare() { }

    /// <summary>Whole again after a respawn.</summary>
    [Unbuilt] public void Reborn() { }

    /// <summary>Repaired, full and cool, for test stands.</summary>
    [Unbuilt] public void Restore() { }
}
