namespace Tarnwel;

/// <summary>Draws the rain and makes it heard.</summary>
public sealed partial class Rain : Component;
