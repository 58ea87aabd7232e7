namespace Tarnwel;

/// <summary>The small screen that shows how far loading has come.</summary>
public sealed partial class ShuttleLoader;
