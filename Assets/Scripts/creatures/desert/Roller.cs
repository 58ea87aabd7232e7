namespace Tarnwel;

public partial class Roller : Enemy
{
    public override float HpFor(int day) => BeastParts.Roller.BodyHp;
    public override float WalkSpeed => BeastParts.Roller.Speed(null);
    public override float HitDamage => Cfg.rollerDamage;
    public override float Theft => Cfg.rollerTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
