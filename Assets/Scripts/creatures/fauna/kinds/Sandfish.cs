namespace Tarnwel;

/// <summary>A grazer that swims through the sand, and comes up to eat.</summary>
public sealed class Sandfish : Grazer
{
    protected override float StoopTime => Cfg.sandfishSurface;   // comes up, to eat
    protected override float RiseTime => Cfg.sandfishSurface;    // goes down, to swim on
}
