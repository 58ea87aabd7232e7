namespace Tarnwel;

/// <summary>A place for a wall: empty, being built, standing in one of three tiers, or in ruins.</summary>
public sealed partial class Wall : Entity;
