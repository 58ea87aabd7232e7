namespace Tarnwel;

/// <summary>The test stand for the tree and those who tend it.</summary>
public sealed partial class Garden : Component;
