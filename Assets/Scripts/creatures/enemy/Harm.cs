namespace Tarnwel;

/// <summary>What hurt a creature.</summary>
public enum Harm { Bullet, Laser, Blast, Fire }
