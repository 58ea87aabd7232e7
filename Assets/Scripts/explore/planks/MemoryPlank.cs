namespace Tarnwel;

/// <summary>A plank that remembers: it pours into a backpack and buys pets in the lab.</summary>
public sealed partial class MemoryPlank : Component;
