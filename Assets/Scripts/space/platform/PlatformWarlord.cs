namespace Tarnwel;

/// <summary>The warlord on the orbital platform.</summary>
public sealed partial class PlatformWarlord : Component;
