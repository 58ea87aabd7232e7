namespace Tarnwel;

public partial class Saltwing : Enemy
{
    public override float HpFor(int day) => BeastParts.Saltwing.BodyHp;
    public override float WalkSpeed => BeastParts.Saltwing.Speed(null);
    public override float HitDamage => Cfg.saltwingDamage;
    public override float Theft => Cfg.saltwingTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
