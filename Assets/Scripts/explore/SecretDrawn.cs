namespace Tarnwel;

/// <summary>Draws the heroes that stand in secret rooms.</summary>
public sealed partial class SecretDrawn;
