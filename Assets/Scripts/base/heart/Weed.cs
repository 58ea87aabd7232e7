namespace Tarnwel;

/// <summary>The weed by the plinth. It drinks and swells until it bursts.</summary>
public sealed partial class Weed : Entity;
