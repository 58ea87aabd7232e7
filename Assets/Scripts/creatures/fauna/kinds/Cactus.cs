namespace Tarnwel;

/// <summary>A grazer that takes root where it stops, and has to pull free before it can go on.</summary>
public sealed class Cactus : Grazer
{
    protected override float StoopTime => Cfg.cactusRoot;   // takes root
    protected override float RiseTime => Cfg.cactusRoot;    // pulls free
    protected override bool Rooted => !Upright;
}
