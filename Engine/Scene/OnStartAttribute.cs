namespace Tarnwel.Engine;

public enum SceneStart
{
    Before,
    After,
}

/// <summary>Marks a static method that runs once a run, before or after the first scene loads.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OnStartAttribute(SceneStart when) : Attribute
{
    public SceneStart When { get; } = when;
}
