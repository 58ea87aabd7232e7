namespace Tarnwel;

/// <summary>Carries ore and turret parts to where they are needed.</summary>
public partial class Drone : Entity
{
    /// <summary>Where it last put something down.</summary>
    [Party] public static Vector2 DropSpot;

    [Unbuilt] public void Init(Conveyor conveyor) { }
    [Unbuilt] public DroneSave Capture() => null;
    [Unbuilt] public void Restore(DroneSave s) { }

    [Unbuilt] public bool OnPad => false;
    [Unbuilt] public bool AtBelt => false;
    [Unbuilt] public bool Carrying => false;

    /// <summary>It is just setting something down at this turret.</summary>
    [Unbuilt] public bool LandsAt(Turret t) => false;

    /// <summary>There is iron that it could bring.</summary>
    [Unbuilt] public bool IronToFetch(World w) => false;

    [Unbuilt] public string Report() => "";
}
