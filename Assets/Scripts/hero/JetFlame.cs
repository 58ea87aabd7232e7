namespace Tarnwel;

/// <summary>The flame of a boosting walker.</summary>
public static partial class JetFlame
{
    public static readonly Color HOT = new(1, 1, 1);
    public static readonly Color MID = new(0.55f, 0.95f, 1);
    public static readonly Color TAIL = new(0.16f, 0.42f, 0.95f);
    public static readonly Color WAKE = new(0.66f, 0.84f, 1);
    public static readonly Color ACID_HOT = new(1, 1, 0.7f);
    public static readonly Color ACID_YELLOW = new(1, 0.9f, 0.2f);
    public static readonly Color ACID_GREEN = new(0.5f, 1, 0.16f);
    public static readonly Color ACID_RED = new(1, 0.27f, 0.1f);
    public static readonly Color ACID_WAKE = new(0.72f, 0.86f, 0.38f);

    /// <summary>Draws a part of the flame: layer 0 is the outer glow, 1 the core.</summary>
    public delegate void Quad(Vector2 at, Vector2 size, Color col, int layer);

    /// <summary>Draws a soft glow.</summary>
    public delegate void Blob(Vector2 at, float radius, Color col);

    /// <summary>From yellow over green to red.</summary>
    [Unbuilt] public static Color Acid(float s) => default;

    /// <summary>The flame points back, to the left (−1) or the right (1).</summary>
    [Unbuilt] public static void Build(Vector2 nozzle, float back, float k, float t, Quad quad, float acid = 0) { }
    [Unbuilt] public static void Wave(Vector2 nozzle, float back, float k, float t, Blob blob, float acid = 0) { }
}
