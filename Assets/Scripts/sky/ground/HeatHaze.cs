namespace Tarnwel;

/// <summary>Hot air that shimmers under a thing.</summary>
public sealed partial class HeatHaze : Component;
