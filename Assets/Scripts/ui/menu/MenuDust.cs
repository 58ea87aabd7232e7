namespace Tarnwel;

/// <summary>The moving backdrop of the menu.</summary>
public sealed partial class MenuDust : Component;
