namespace Tarnwel;

/// <summary>One drop that falls from the leaves or creeps down the dome's glass.</summary>
public sealed partial class Droplets : Component
{
    [Unbuilt] public void InitFall(Vector2 from, float groundY) { }
    [Unbuilt] public void InitGlass(Vector2 from, float groundY) { }
}
