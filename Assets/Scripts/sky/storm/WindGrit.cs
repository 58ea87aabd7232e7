namespace Tarnwel;

/// <summary>Streaks of sand that the storm blows over a body.</summary>
public sealed partial class WindGrit;
