namespace Tarnwel;

// What creatures and blasts do to it.
public partial class Robot
{
    [Unbuilt] public void Damage(float dmg) { }

    /// <summary>A creature's blow.</summary>
    [Unbuilt] public void Claw(float dmg) { }

    [Unbuilt] public void Knock(float dx) { }
    [Unbuilt] public void Knock(float dx, float hop) { }

    /// <summary>Pushes it aside within a time.</summary>
    [Unbuilt] public void Shove(float dx, float time) { }
}
