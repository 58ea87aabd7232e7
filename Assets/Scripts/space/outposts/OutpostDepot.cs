namespace Tarnwel;

/// <summary>The spare parts from which an outpost is built.</summary>
public sealed partial class OutpostDepot : Entity
{
    [Party] public static readonly List<OutpostDepot> All = [];

    [Unbuilt] public void Init(float x) => X = x;

    /// <summary>None when there is no depot at all.</summary>
    [Unbuilt] public static OutpostDepot Nearest(float x) => null;

    [Unbuilt] public OutpostDepotSave Capture() => new();
    [Unbuilt] public void Restore(OutpostDepotSave s) { }
}
