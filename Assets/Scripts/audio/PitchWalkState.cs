namespace Tarnwel;

/// <summary>How far a sound's pitch has climbed.</summary>
public sealed partial class PitchWalkState;
