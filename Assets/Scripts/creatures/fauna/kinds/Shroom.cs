namespace Tarnwel;

/// <summary>A mushroom on short legs.</summary>
public sealed class Shroom : Grazer
{
    protected override float Pace => PaceTimes(Cfg.shroomPace);
}
