namespace Tarnwel;

/// <summary>The outline of a backpack.</summary>
public sealed partial class PackShape;
