namespace Tarnwel;

/// <summary>Small bursts, smoke balls, dust clouds and sparks.</summary>
public sealed partial class Puff : Component;
