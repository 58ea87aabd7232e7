namespace Tarnwel;

/// <summary>The spare parts from which an outpost is built.</summary>
public sealed partial class OutpostDepot : Entity;
