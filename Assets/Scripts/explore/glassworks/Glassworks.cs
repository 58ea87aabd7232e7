namespace Tarnwel;

/// <summary>A ruin whose mirrors send a ray through a lens, once they are turned right.</summary>
public sealed partial class Glassworks : Component
{
    public float x;
    public float X => x;

    /// <summary>From left to right.</summary>
    public readonly GlassMirror[] Mirrors = new GlassMirror[3];

    [Unbuilt] public static Layout.Bulk Silhouette() => new();

    /// <summary>The ground that the riddle needs, from the cabinets to the lens.</summary>
    public static (float lo, float hi) KeySpan(float at) => (at - 287, at - 35);

    [Unbuilt] public void Init(float at) => x = at;

    /// <summary>Moves its far layers for a camera at cx.</summary>
    [Unbuilt] public void Place(float cx) { }

    [Unbuilt] public GlassworksSave Capture() => new();
    [Unbuilt] public void Restore(GlassworksSave s) { }

    /// <summary>Set the riddle up for a developer: open, one click short of solved, solved.</summary>
    [Unbuilt] public void DebugOpen() { }
    [Unbuilt] public void DebugNearly() { }
    [Unbuilt] public void DebugSolve() { }

    /// <summary>The room behind the plug.</summary>
    [Unbuilt] public SecretGlass Secret { get; private set; }
}
