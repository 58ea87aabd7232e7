namespace Tarnwel;

/// <summary>A new party begins: the hero falls from space.</summary>
public sealed partial class Intro : Component;
