namespace Tarnwel;

/// <summary>The belt that brings ore into the robot factory.</summary>
public sealed partial class Conveyor : Entity;
