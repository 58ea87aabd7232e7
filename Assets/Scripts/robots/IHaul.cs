namespace Tarnwel;

/// <summary>What the hauling drone can carry.</summary>
public partial interface IHaul;
