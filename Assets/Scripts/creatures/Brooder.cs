/*
 * Sets one kind of beast apart by its parts, its configured damage and theft, and a Think of its
 * own.
 */
namespace Tarnwel;

public partial class Brooder : Beast
{
    public override BeastParts.Kind Kind => BeastParts.Brooder;
    public override float HitDamage => Cfg.brooderDamage;
    public override float Theft => Cfg.brooderTheft;
    [Unbuilt] protected override void Think(float dt, World w) { }
}
