namespace Tarnwel;

/// <summary>Walks to and fro to show how tall people are.</summary>
public sealed partial class Stroller : Component;
