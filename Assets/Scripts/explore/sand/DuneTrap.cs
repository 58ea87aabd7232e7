namespace Tarnwel;

/// <summary>A dune that holds a pet.</summary>
public sealed partial class DuneTrap : Entity
{
    /// <summary>None for a pet that doesn't exist.</summary>
    [Unbuilt] public static DuneTrap Spawn(World w, float x, string pet) => null;

    [Unbuilt] public DuneTrapSave Capture() => new();
    [Unbuilt] public void Restore(DuneTrapSave s) { }
}
