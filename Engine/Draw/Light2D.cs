namespace Tarnwel.Engine;

public enum LightKind { Global, Point, Sprite, Freeform }

/// <summary>A light on lit sprites. A cone is a point light with an outer angle below 360, along local up.</summary>
public sealed class Light2D : Component
{
    public LightKind Kind { get; set; } = LightKind.Point;
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float InnerRadius { get; set; }
    public float OuterRadius { get; set; } = 1;
    public float InnerAngle { get; set; } = 360;
    public float OuterAngle { get; set; } = 360;

    /// <summary>0..1: 0.5 fades evenly, more fades faster.</summary>
    public float Falloff { get; set; } = 0.6f;

    public Sprite? Cookie { get; set; }

    /// <summary>Local points of a freeform light, and how far it fades beyond them.</summary>
    public Vector2[] Shape { get; set; } = [];
    public float ShapeFade { get; set; }
}
