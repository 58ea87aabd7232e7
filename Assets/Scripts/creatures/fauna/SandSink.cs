namespace Tarnwel;

/// <summary>How deep a machine has sunk into soft sand.</summary>
public sealed partial class SandSink;
