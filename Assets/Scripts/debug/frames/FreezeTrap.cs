namespace Tarnwel;

/// <summary>Reports frames that took too long, and what held them up.</summary>
public sealed partial class FreezeTrap : Component;
