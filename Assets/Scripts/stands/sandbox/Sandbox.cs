namespace Tarnwel;

/// <summary>The test ground: an empty place for experiments, and the host of all other stands.</summary>
public sealed partial class Sandbox : Component;
