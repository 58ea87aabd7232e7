namespace Tarnwel;

/// <summary>The shade behind a popup: a click on it closes the popup.</summary>
public sealed partial class ShadeClose : Component;
