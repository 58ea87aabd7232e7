namespace Tarnwel;

/// <summary>A boss at an end of the map. Others find it by <see cref="SideBosses"/>.</summary>
public interface ISideBoss
{
    /// <summary>The boss's end of the map: −1 is left, 1 is right.</summary>
    int Side { get; }

    /// <summary>Whether the boss isn't dead. The extension Alive() only tells whether the object still exists.</summary>
    bool Alive { get; }

    /// <summary>World x nearest to the boss at which robots are out of its reach.</summary>
    float SafeX { get; }

    /// <summary>World x of its mouth, from the left end (X) to the right one (Y). The boss counts as seen when that is in view.</summary>
    Vector2 SeenSpan { get; }
}
