namespace Tarnwel;

/// <summary>A grazer that takes root where it stops, and has to pull free before it can go on.</summary>
public sealed class Cactus : Grazer
{
    protected override float StoopTime => Cfg.cactusRoot;
    protected override float RiseTime => Cfg.cactusRoot;
    protected override bool Rooted => !Upright;
}
