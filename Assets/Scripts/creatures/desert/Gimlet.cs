namespace Tarnwel;

public partial class Gimlet : Enemy
{
    public override float HpFor(int day) => BeastParts.Gimlet.BodyHp;
    public override float WalkSpeed => BeastParts.Gimlet.Speed(null);
    public override float HitDamage => Cfg.gimletDamage;
    public override float Theft => Cfg.gimletTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
