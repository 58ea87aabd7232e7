namespace Tarnwel;

/// <summary>The quickest animal of the woods.</summary>
public sealed class Climber : Grazer
{
    protected override float Pace => PaceTimes(Cfg.climberPace);   // a multiple of the herd's speed
}
