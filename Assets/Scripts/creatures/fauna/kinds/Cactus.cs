namespace Tarnwel;

/// <summary>A grazer that takes root where it stops, and is slow to pull free.</summary>
public sealed class Cactus : Grazer
{
    protected override float StoopTime => Cfg.cactusRoot;
    protected override float RiseTime => Cfg.cactusRoot;
}
