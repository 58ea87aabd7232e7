namespace Tarnwel;

/// <summary>It swims through the sand, and comes up to graze.</summary>
public sealed class Sandfish : Grazer
{
    protected override float StoopTime => Cfg.sandfishSurface;
    protected override float RiseTime => Cfg.sandfishSurface;
}
