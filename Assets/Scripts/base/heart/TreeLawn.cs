namespace Tarnwel;

/// <summary>The lawn on the plinth's deck.</summary>
public sealed partial class TreeLawn;
