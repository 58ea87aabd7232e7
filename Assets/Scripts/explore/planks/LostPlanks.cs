namespace Tarnwel;

/// <summary>Planks that a hero lost, afloat where he fell.</summary>
public sealed partial class LostPlanks : Entity;
