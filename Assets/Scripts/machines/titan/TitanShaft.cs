namespace Tarnwel;

/// <summary>The shaft where the titan is put together from its wreck.</summary>
public sealed partial class TitanShaft : Component;
