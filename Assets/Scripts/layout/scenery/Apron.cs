namespace Tarnwel;

/// <summary>The strip of ground in front of a place.</summary>
public sealed partial class Apron;
