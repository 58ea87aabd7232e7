namespace Tarnwel;

/// <summary>Something heavy falls from the sky.</summary>
public sealed partial class WarlordLanding : Component;
