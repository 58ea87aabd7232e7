namespace Tarnwel;

/// <summary>Draws the bolts that the weather throws.</summary>
public sealed partial class Lightning : Component
{
    public static Lightning I;

    [Unbuilt] public void Tick(float dt) { }
}
