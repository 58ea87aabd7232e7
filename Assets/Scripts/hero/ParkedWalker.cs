namespace Tarnwel;

/// <summary>The empty walker that waits while its pilot is on foot.</summary>
public partial class ParkedWalker : Component;
