namespace Tarnwel;

/// <summary>A titan's wreck smoulders.</summary>
public sealed partial class WreckSmolder : Component;
