namespace Tarnwel;

/// <summary>A building's energy store beside it.</summary>
public sealed partial class Annex : Entity;
