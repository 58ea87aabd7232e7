namespace Tarnwel;

/// <summary>Colours a control while the pointer is over it.</summary>
public sealed class HoverTint : Component
{
    [Unbuilt] public void Init(Graphic[] paint, Color normal, Color lit) { }
    [Unbuilt] public void Recolor(Color normal) { }
}
