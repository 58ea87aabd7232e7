namespace Tarnwel;

/// <summary>Holes, fire and weld on the hull of a lying wreck.</summary>
[NotSaved("огонь на развалинах героя: пока он лежит, партия не пишется (World.Settled)")]
public partial class WreckBurn : Component;
