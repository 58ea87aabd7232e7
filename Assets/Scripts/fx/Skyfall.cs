namespace Tarnwel;

/// <summary>A satellite falling from the sky.</summary>
public sealed partial class Skyfall : Component;
