namespace Tarnwel;

/// <summary>A walker without an owner, free to be taken.</summary>
public partial class SpareWalker : Component;
