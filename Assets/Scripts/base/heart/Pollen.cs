namespace Tarnwel;

/// <summary>A puff of pollen. It ends by itself.</summary>
public sealed partial class Pollen : Component
{
    [Unbuilt] public void Init(Vector2 pos, float width, float height) { }
}
