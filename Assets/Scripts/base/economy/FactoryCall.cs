namespace Tarnwel;

/// <summary>A building's call for a robot.</summary>
public sealed partial class FactoryCall;
