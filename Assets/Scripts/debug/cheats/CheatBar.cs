namespace Tarnwel;

/// <summary>The developers' row of buttons at the top of the screen.</summary>
public sealed partial class CheatBar : Component;
