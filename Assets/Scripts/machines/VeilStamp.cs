namespace Tarnwel;

/// <summary>Hides a highlight that nobody refreshed this frame.</summary>
public sealed partial class VeilStamp : Component;
