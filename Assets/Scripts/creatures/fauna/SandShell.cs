namespace Tarnwel;

/// <summary>A lump of sand that a periscope fires.</summary>
public partial class SandShell : Component;
