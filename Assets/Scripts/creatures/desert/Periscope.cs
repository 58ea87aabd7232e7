namespace Tarnwel;

/// <summary>An eye on a stalk that shells the base from afar.</summary>
public partial class Periscope : Enemy, TurretBolt.IDodger
{
    public override float HpFor(int day) => BeastParts.Periscope.BodyHp;
    public override float WalkSpeed => BeastParts.Periscope.Speed(null);
    public override float HitDamage => Cfg.periscopeDamage;
    public override float Theft => Cfg.periscopeTheft;
    [Unbuilt] protected override void Build() { }
    [Unbuilt] protected override void Think(float dt, World w) { }

    [Unbuilt] public bool Dodge(float eta, Vector2 origin) => false;

    /// <summary>Its shell has destroyed a robot.</summary>
    [Unbuilt] public void Gloat() { }
}
