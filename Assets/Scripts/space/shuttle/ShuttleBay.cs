namespace Tarnwel;

/// <summary>The shaft with the pod that falls to the planet.</summary>
public sealed partial class ShuttleBay;
