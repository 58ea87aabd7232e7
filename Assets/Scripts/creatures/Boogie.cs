/*
 * Sets one kind of alien apart by its parts, with damage and theft read from the settings at each
 * use.
 */
namespace Tarnwel;

public partial class Boogie : Alien
{
    public override AlienParts.Kind Kind => AlienParts.Boogie;
    public override float HitDamage => Cfg.boogieDamage;
    public override float Theft => Cfg.boogieTheft;
}
