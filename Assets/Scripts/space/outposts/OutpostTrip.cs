namespace Tarnwel;

/// <summary>One seat's journey through a portal.</summary>
public sealed partial class OutpostTrip : Component;
