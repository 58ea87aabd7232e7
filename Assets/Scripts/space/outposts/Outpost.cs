namespace Tarnwel;

/// <summary>A station that stands where a cave has fallen; its portal takes the hero home and back.</summary>
public sealed partial class Outpost : Entity;
