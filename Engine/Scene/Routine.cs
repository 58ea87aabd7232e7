namespace Tarnwel.Engine;

/// <summary>A running routine; yield it to wait for its end.</summary>
public sealed class Routine
{
    public bool Done { get; internal set; }
}
