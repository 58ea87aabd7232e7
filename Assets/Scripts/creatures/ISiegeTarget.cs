namespace Tarnwel;

/// <summary>What a warlord's gunners can besiege.</summary>
public partial interface ISiegeTarget;
