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
    public void Restore()
    {
        if (!IsWhole) Rebuild(World.I);
        Energy = MaxEnergy;
        invuln = 0;
        CoolDown();
    }

    [Unbuilt] void Collapse() { }

    /// <summary>A frame of a walker that isn't whole.</summary>
    [Unbuilt] void Downed(float dt, World w) { }
    [Unbuilt] void Rebuild(World w) { }
    [Unbuilt] void SetWreckOrder(int band) { }
}
