namespace Tarnwel;

/// <summary>Gives a text its full colour while the pointer is over it.</summary>
public sealed class HoverBright : Component
{
    [Unbuilt] public void Init(Label text) { }
}
