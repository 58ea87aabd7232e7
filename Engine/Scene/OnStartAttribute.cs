namespace Tarnwel.Engine;

public enum SceneStart
{
    /// <summary>No window is open yet: a hook can still choose its size, or end the program.</summary>
    Before,

    /// <summary>The first scene stands, but no frame has run.</summary>
    After,
}

/// <summary>Marks a static method that runs once a run, before or after the first scene loads.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnStartAttribute(SceneStart when) : Attribute
{
    public SceneStart When { get; } = when;
}
