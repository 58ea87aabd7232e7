namespace Tarnwel;

/// <summary>The mast at a lying wreck, through which the partner pays for its repair.</summary>
public partial class HeroWreckMast : Entity;
