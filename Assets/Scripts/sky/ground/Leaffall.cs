namespace Tarnwel;

/// <summary>One falling leaf.</summary>
public sealed partial class Leaffall : Component
{
    /// <summary>The dome that the leaf stays inside of; none without a radius.</summary>
    public record struct Glass(float X, float ArchY, float R);

    /// <param name="wither">How dry the leaf is, 0 to 1.</param>
    [Unbuilt] public void Init(Vector2 from, float groundY, float wither, int order, Glass glass = default,
        Vector2 push = default) { }

    /// <summary>A dry crumb of a single pixel.</summary>
    [Unbuilt] public void InitCrumb(Vector2 from, float groundY, int order, Glass glass = default, Vector2 push = default) { }
}
