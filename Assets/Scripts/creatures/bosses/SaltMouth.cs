namespace Tarnwel;

/// <summary>The maw of the salt den.</summary>
public partial class SaltMouth : Component, World.IBossDen
{
    [Unbuilt] public bool Alive => false;
    [Unbuilt] public float MouthX => 0;
    [Unbuilt] public bool Active => false;
    [Unbuilt] public float NearX => 0;
    [Unbuilt] public void Wake() { }
}
