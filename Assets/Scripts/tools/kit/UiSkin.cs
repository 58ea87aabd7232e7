namespace Tarnwel;

/// <summary>Dresses a plain rectangle with stepped corners, a light edge and a dark one.</summary>
public sealed partial class UiSkin : Component;
