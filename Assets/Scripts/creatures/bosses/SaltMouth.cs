namespace Tarnwel;

/// <summary>The maw of the salt den.</summary>
public partial class SaltMouth : Component;
