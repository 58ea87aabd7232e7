namespace Tarnwel;

/// <summary>What a <see cref="Chain"/> or a <see cref="Roller"/> strikes on its way.</summary>
public enum Foe { Wall, Robot, Hero, Titan, Dome }

/// <summary>Something in front of a chain or a roller that it can strike.</summary>
/// <param name="What">The kind of thing. Wall, Robot, Hero and Titan hold the thing itself; all are null for the dome.</param>
/// <param name="Edge">World x of the thing's near face.</param>
readonly record struct FoeAhead(
    Foe What, float Edge, Wall Wall = null, Robot Robot = null, PlayerBody Hero = null, ITitanBody Titan = null)
{
    /// <param name="damage">Hit points that anything but a hero loses.</param>
    /// <param name="theft">Grams that are knocked out of a hero.</param>
    public void Hurt(World w, float damage, float theft)
    {
        switch (What)
        {
            case Foe.Wall: Wall.Damage(damage); break;
            case Foe.Robot: Robot.Damage(damage); break;
            case Foe.Hero: Hero.HitByEnemy(theft); break;
            case Foe.Titan: Titan.BodyHit(damage); break;
            case Foe.Dome: w.Tree.HitDome(damage); break;
        }
    }
}
