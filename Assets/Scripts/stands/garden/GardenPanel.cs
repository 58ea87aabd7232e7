namespace Tarnwel;

/// <summary>The garden stand's buttons.</summary>
public sealed partial class GardenPanel : Component
{
    [Unbuilt] public void Init(Garden garden) { }
}
