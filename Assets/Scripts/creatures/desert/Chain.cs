/*
 * Takes a chain's health and speed from BeastParts, but its damage and theft from Cfg.
 */
namespace Tarnwel;

public partial class Chain : Enemy
{
    /// <summary>
    /// The day has no effect here.
    /// </summary>
    public override float HpFor(int day) => BeastParts.Chain.BodyHp;
    public override float WalkSpeed => BeastParts.Chain.Speed(null);
    public override float HitDamage => Cfg.chainDamage;
    public override float Theft => Cfg.chainTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
