/*
 * Describes a beast through overrides: the kind from BeastParts, damage and theft uncached from
 * Cfg.
 */
namespace Tarnwel;

public partial class Spitter : Beast
{
    public override BeastParts.Kind Kind => BeastParts.Spitter;
    public override float HitDamage => Cfg.spitterDamage;
    public override float Theft => Cfg.spitterTheft;
    [Unbuilt] protected override void Think(float dt, World w) { }
}
