namespace Tarnwel;

/// <summary>Steals the tree.</summary>
public partial class Grapple : Enemy
{
    public override float HpFor(int day) => BeastParts.Grapple.BodyHp;
    public override float WalkSpeed => BeastParts.Grapple.Speed(null);
    public override float HitDamage => Cfg.grappleDamage;
    public override float Theft => Cfg.grappleTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }

    /// <summary>Pulls at the tree or loads it.</summary>
    [Unbuilt] public bool Pulls => false;

    // How it carries the tree.
    [Unbuilt] public float CarryShift => 0;
    [Unbuilt] public float CarryY => 0;
    [Unbuilt] public bool CarryFlip => false;

    /// <summary>Goes back and forth with its load, for a show.</summary>
    [Unbuilt] public void Pace(float left, float right) { }
}
