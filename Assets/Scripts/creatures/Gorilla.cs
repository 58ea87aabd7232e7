/*
 * Sets one kind of alien apart by its parts; damage and theft follow the settings.
 */
namespace Tarnwel;

public partial class Gorilla : Alien
{
    public override AlienParts.Kind Kind => AlienParts.Gorilla;
    public override float HitDamage => Cfg.gorillaDamage;
    public override float Theft => Cfg.gorillaTheft;
}
