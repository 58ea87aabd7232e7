namespace Tarnwel;

/// <summary>The room behind the glassworks' plug.</summary>
public sealed partial class SecretGlass : Component, Secrets.IDoor
{
    [Unbuilt] public float X => 0;

    [Unbuilt] public float DoorX0 => 0;
    [Unbuilt] public float DoorX1 => 0;
    [Unbuilt] public int DoorOrder => 1;
}
