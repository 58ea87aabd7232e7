namespace Tarnwel;

// Broken, lying, dying, and whole again.
public partial class Protagonist
{
    /// <summary>The wreck can't go on and waits for the partner.</summary>
    public bool lying;

    /// <summary>The hull has flown off its legs.</summary>
    [Unbuilt] bool torn => false;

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

    static bool OnPlayground(World w) =>
        w.PolygonOpen && w.Polygon.HeroHere || w.GardenOpen && w.Garden.HeroHere || w.ParadeOpen && w.Parade.HeroHere;

    /// <summary>Where it crawls to and is rebuilt.</summary>
    static float BaseX(World w) => OnPlayground(w) || !w.Hq.Lives() ? w.HomeX : w.Hq.X;

    [Unbuilt] void Collapse() { }

    /// <summary>A frame of a walker that isn't whole.</summary>
    [Unbuilt] void Downed(float dt, World w) { }
    [Unbuilt] void Rebuild(World w) { }
    [Unbuilt] void SetWreckOrder(int band) { }

    [Unbuilt] void PaintWreck(float alpha) { }
    [Unbuilt] void PaintArm(float alpha) { }
    [Unbuilt] void HideWreck() { }

    /// <summary>The gate that let the new walker out may close.</summary>
    [Unbuilt] void ReleaseGate() { }
}
