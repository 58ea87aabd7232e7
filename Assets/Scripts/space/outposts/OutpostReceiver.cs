namespace Tarnwel;

/// <summary>The outpost's mast: it takes the energy that opens the portal.</summary>
public sealed partial class OutpostReceiver : Entity;
