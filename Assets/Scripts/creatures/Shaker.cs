/*
 * Gives Beast its catalog entry, and reads damage and theft from Cfg at each access.
 */
namespace Tarnwel;

public partial class Shaker : Beast
{
    public override BeastParts.Kind Kind => BeastParts.Shaker;
    public override float HitDamage => Cfg.shakerDamage;
    public override float Theft => Cfg.shakerTheft;
    [Unbuilt] protected override void Think(float dt, World w) { }
}
