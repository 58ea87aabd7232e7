namespace Tarnwel;

public partial class Sandwhale : Enemy
{
    public override float HpFor(int day) => BeastParts.Sandwhale.BodyHp;
    public override float WalkSpeed => BeastParts.Sandwhale.Speed(null);
    public override float HitDamage => Cfg.sandwhaleDamage;
    public override float Theft => Cfg.sandwhaleTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }
}
