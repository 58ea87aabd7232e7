namespace Tarnwel;

/// <summary>A boss at an end of the map.</summary>
public interface ISideBoss
{
    int Side { get; }
    bool Alive { get; }

    /// <summary>Where allies stand just out of its reach.</summary>
    float SafeX { get; }

    /// <summary>From where to where it can be seen.</summary>
    Vector2 SeenSpan { get; }
}
