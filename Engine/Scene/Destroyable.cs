namespace Tarnwel.Engine;

/// <summary>
/// Whatever can be destroyed while references to it stay around: objects, components and assets.
/// It has no public members of its own, so that it takes no names away from the game's classes.
/// </summary>
public abstract class Destroyable
{
    static int lastId;

    /// <summary>Number in the order in which these things were made, from 1.</summary>
    internal readonly int id = ++lastId;

    /// <summary>True once the thing counts as destroyed; while its last callbacks run, it still counts as alive.</summary>
    internal bool gone;

    private protected Destroyable() { }

    /// <summary>Destroys the thing at once. Its last callbacks may call this again, which does nothing.</summary>
    internal abstract void Destroy();
}
