namespace Tarnwel;

/// <summary>The test stand where robots fight creatures.</summary>
public sealed partial class Polygon : Component;
