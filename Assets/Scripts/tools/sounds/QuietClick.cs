namespace Tarnwel;

/// <summary>Marks a button that makes no click sound.</summary>
public sealed class QuietClick : Component;
