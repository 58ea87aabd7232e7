namespace Tarnwel;

/// <summary>The hideout in the dead forest.</summary>
public sealed partial class SecretForest : Component, Secrets.IDoor
{
    [Unbuilt] public void Init(Forest f) { }
    [Unbuilt] public float X => 0;

    /// <summary>The first seat's hero is in the hideout.</summary>
    [Unbuilt] public bool Inside => false;

    [Unbuilt] public float DoorX0 => 0;
    [Unbuilt] public float DoorX1 => 0;
    [Unbuilt] public int DoorOrder => 1;
}
