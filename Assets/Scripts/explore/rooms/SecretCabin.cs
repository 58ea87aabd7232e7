namespace Tarnwel;

/// <summary>The cryo cabin inside the derelict.</summary>
public sealed partial class SecretCabin : Component, Secrets.IDoor
{
    [Unbuilt] public float X => 0;

    /// <summary>The first seat's hero is in the cabin.</summary>
    [Unbuilt] public bool Inside => false;

    /// <summary>The first seat's hero is in any secret room.</summary>
    public static bool HeroInside => Secrets.HeroInside;

    [Unbuilt] public float DoorX0 => 0;
    [Unbuilt] public float DoorX1 => 0;
    [Unbuilt] public int DoorOrder => 1;
}
