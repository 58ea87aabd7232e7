namespace Tarnwel;

/// <summary>The combat stand's buttons.</summary>
public sealed partial class PolygonPanel : Component
{
    [Unbuilt] public void Init(Polygon polygon) { }
}
