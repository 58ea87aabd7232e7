namespace Tarnwel.Engine;

public enum LightKind { Global, Point, Sprite, Freeform }

/// <summary>A light on lit sprites. A cone is a point light with an outer angle below 360, along local up.</summary>
public sealed class Light2D : Component
{
    /// <summary>All lights that shine; a disabled one costs nothing.</summary>
    internal static readonly List<Light2D> Shining = new(64);

    /// <summary>The light's index in <see cref="Shining"/> while it shines.</summary>
    int place;

    public LightKind Kind { get; set; } = LightKind.Point;
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;

    /// <summary>Of a point light, in local units: how far its full light reaches, and where it ends.</summary>
    public float InnerRadius { get; set; }
    public float OuterRadius { get; set; } = 1;

    /// <summary>Degrees between the sides of a cone: of the part with full light, and of all of it.</summary>
    public float InnerAngle { get; set; } = 360;
    public float OuterAngle { get; set; } = 360;

    /// <summary>How a light fades towards its rim, 0..1: evenly at 0.5, faster above.</summary>
    public float Falloff { get; set; } = 0.6f;

    /// <summary>The picture that a sprite light casts, tinted with Color. Its pivot lies at the light's place.</summary>
    public Sprite? Cookie { get; set; }

    /// <summary>Corners of a freeform light, and how far beyond them it ends, both in local units.</summary>
    public Vector2[] Shape { get; set; } = [];
    public float ShapeFade { get; set; }

    /// <summary>The linear light that it adds where it is strongest.</summary>
    internal Vector4 Strength => LinearTable.Of(Color) * Intensity;

    internal override void Shown()
    {
        place = Shining.Count;
        Shining.Add(this);
    }

    /// <summary>
    /// Takes the light out of the list. The last one gets its place: lights are only added up, so their order doesn't matter.
    /// </summary>
    internal override void Hidden()
    {
        var last = Shining[^1];
        Shining[last.place = place] = last;
        Shining.RemoveAt(Shining.Count - 1);
    }
}
