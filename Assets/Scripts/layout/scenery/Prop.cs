namespace Tarnwel;

/// <summary>A thing that stands about for the look of it.</summary>
public sealed partial class Prop : Component;
