namespace Tarnwel;

/// <summary>Up to three robots at one task, by seat.</summary>
public partial struct Crew;
