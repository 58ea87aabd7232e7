namespace Tarnwel;

/// <summary>How a titan dies and what that does to everything near.</summary>
public sealed partial class TitanBlast : Component;
