namespace Tarnwel;

/// <summary>The page where sounds are heard, trimmed, mixed and marked.</summary>
public sealed partial class SoundForge;
