namespace Tarnwel;

/// <summary>Hot air that shimmers under a thing.</summary>
public sealed partial class HeatHaze : Component
{
    public float Width;

    /// <summary>The object's layer; the street's when negative.</summary>
    public int Layer = -1;
    public float OffsetX;

    /// <summary>It shows only when the thing is so far above the floor.</summary>
    public float MinHeight = 6;

    /// <summary>So many pixels under the thing; with 0 it reaches down to the floor.</summary>
    public float Rise;
    public float Floor;

    /// <summary>These pictures stay behind the haze.</summary>
    public Func<SpriteRenderer, bool> KeepInWorld;

    /// <param name="on">Whether the thing hovers or is hot.</param>
    /// <param name="strength">By how many pixels the air shifts what lies behind.</param>
    /// <param name="top">The height that the haze hangs from.</param>
    /// <param name="front">Pictures that stand in front of the haze.</param>
    [Unbuilt]
    public static HeatHaze Attach(SceneObject thing, float width, Func<bool> on, Func<float> strength, Func<float> top = null,
        SpriteRenderer[] front = null) => null;

    /// <summary>No haze where this picture is.</summary>
    [Unbuilt] public void CutOut(SpriteRenderer source, Func<bool> when) { }
}
