namespace Tarnwel;

/// <summary>What hurt a creature. Lightning counts as Laser, a stomp as Blast.</summary>
public enum Harm { Bullet, Laser, Blast, Fire }
