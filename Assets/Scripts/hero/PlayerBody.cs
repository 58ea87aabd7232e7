namespace Tarnwel;

/// <summary>A body that a player steers; creatures and machines deal with the player through it.</summary>
public abstract partial class PlayerBody : Entity;
