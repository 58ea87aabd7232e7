namespace Tarnwel;

/// <summary>The drawn body of a walking machine: chassis, body and head, or one whole picture.</summary>
public sealed partial class Rig;
