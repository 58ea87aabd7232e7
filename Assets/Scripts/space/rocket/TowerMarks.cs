namespace Tarnwel;

/// <summary>Lights on the tower that show the way.</summary>
public sealed partial class TowerMarks : Component;
