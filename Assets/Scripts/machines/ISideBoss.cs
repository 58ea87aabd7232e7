namespace Tarnwel;

/// <summary>A boss at an end of the map. Others find it by <see cref="SideBosses"/>.</summary>
public interface ISideBoss
{
    int Side { get; }
    bool Alive { get; }

    /// <summary>Place where allies stand just out of the boss's reach.</summary>
    float SafeX { get; }

    /// <summary>Left and right end of what can be seen of the boss.</summary>
    Vector2 SeenSpan { get; }
}
