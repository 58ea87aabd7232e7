namespace Tarnwel;

/// <summary>Keeps what is drawn inside secret rooms out of the world's light and weather.</summary>
public sealed partial class SecretDrawn
{
    /// <summary>The first step of the world's late pass.</summary>
    [Unbuilt] public void Late(World w) { }
}
