namespace Tarnwel;

/// <summary>The small sign in the corner that shows how playing over the network stands.</summary>
public sealed partial class NetSign : Component;
