namespace Tarnwel;

/// <summary>What keeps a memory plank until somebody opens it.</summary>
public sealed partial class MemoryChest : Component;
