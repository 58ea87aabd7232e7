namespace Tarnwel;

/// <summary>A dune that holds a pet; a walker's jets blow the sand away.</summary>
public sealed partial class DuneTrap : Entity, IPetTrap
{
    [Unbuilt] public PetKind Kind { get; set; }

    /// <summary>None for a pet that doesn't exist.</summary>
    [Unbuilt] public static DuneTrap Spawn(World w, float x, string pet) => null;

    [Unbuilt] public DuneTrapSave Capture() => new();
    [Unbuilt] public void Restore(DuneTrapSave s) { }
}
