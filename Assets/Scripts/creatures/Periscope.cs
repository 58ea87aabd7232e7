namespace Tarnwel;

/// <summary>An eye on a stalk that shells the base from afar.</summary>
public partial class Periscope : Enemy, TurretBolt.IDodger
{
    [Unbuilt] public bool Dodge(float eta, Vector2 origin) => false;

    /// <summary>Its shell has destroyed a robot.</summary>
    [Unbuilt] public void Gloat() { }
}
