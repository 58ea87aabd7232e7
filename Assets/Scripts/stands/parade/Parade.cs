namespace Tarnwel;

/// <summary>The test stand where everything that lives stands in a row.</summary>
public sealed partial class Parade : Component;
