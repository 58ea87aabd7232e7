namespace Tarnwel;

/// <summary>The titan's bolts and rockets, and the blasts that they end in.</summary>
public sealed partial class TitanFx : Component
{
    /// <summary>Its shots hurt.</summary>
    public bool Armed;

    [Unbuilt] public void Tick(float dt) { }
}
