namespace Tarnwel;

/// <summary>A button that makes no click sound.</summary>
public sealed class QuietClick : Component;
