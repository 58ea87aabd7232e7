namespace Tarnwel;

/// <summary>The straits between the islands.</summary>
public sealed partial class Water : Component;
