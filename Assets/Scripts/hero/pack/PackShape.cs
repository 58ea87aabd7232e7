namespace Tarnwel;

/// <summary>
/// The cavity of a backpack, in pixels: a trapezoid, or a humped one with a straight side at the carrier's back, which is on the
/// right in the shape's own coordinates. The shell lies around it. A shape never changes.
/// </summary>
public sealed partial class PackShape
{
    /// <summary>
    /// Pixels beyond a whole one that don't count for the width: the curve reaches a little farther than its points.
    /// </summary>
    const float HAIR = 0.001f;

    public string Title { get; }
    public float TopWidth { get; }
    public float BottomWidth { get; }
    public float Height { get; }
    public float Width { get; }

    /// <summary>Radii of the rounded corners. A hump has such corners only at its straight side.</summary>
    public float BottomRound { get; }
    public float TopRound { get; }

    /// <summary>Thickness of the shell in pixels.</summary>
    public int Shell { get; }

    /// <summary>Width of the opening on top in pixels.</summary>
    public float Inlet { get; }

    /// <summary>The hump's points from the top down: distance from the straight side, and height. Null for a trapezoid.</summary>
    public Vector2[] Hump { get; }

    /// <summary>Width of the flat top of a humped backpack, measured from its straight side; 0 for a trapezoid.</summary>
    public float Lid { get; }

    /// <summary>Width of a humped backpack's flat bottom, measured from its straight side; 0 for a trapezoid.</summary>
    public float Floor { get; }

    /// <summary>The pivot that was given; null to compute one.</summary>
    public Vector2? PivotSet { get; }

    public bool IsHump => Hump != null;

    /// <summary>The point that sits on the saddle: distance from the right side, and height.</summary>
    public Vector2 Pivot => PivotSet ?? new(0, Maths.Round((BottomRound + Height - TopRound) / 2));

    /// <summary>Middle of the opening on top, measured from the left.</summary>
    public float ThroatX { get; }

    /// <summary>Middle of the nozzle at the bottom, measured from the left.</summary>
    public float NozzleX { get; }

    public PackShape(string title, float topWidth, float bottomWidth, float height, float bottomRound, float topRound,
        int shell, float inlet, Vector2? pivot = null)
    {
        Title = title;
        (TopWidth, BottomWidth, Height) = (topWidth, bottomWidth, height);
        (BottomRound, TopRound) = (bottomRound, topRound);
        (Shell, Inlet, PivotSet) = (shell, inlet, pivot);
        Width = Math.Max(topWidth, bottomWidth);
        ThroatX = NozzleX = Width / 2;
    }

    public PackShape(string title, float height, float lid, float floor, float bottomRound, float topRound, Vector2[] hump,
        int shell, float inlet, Vector2? pivot = null)
        : this(title, lid, floor, height, bottomRound, topRound, shell, inlet, pivot)
    {
        (Lid, Floor, Hump) = (lid, floor, hump);
        foreach (var p in HumpCurve()) Width = Math.Max(Width, p.X);
        Width = MathF.Ceiling(Width - HAIR);
        ThroatX = Maths.Round(Width - (lid + topRound) / 2);
        NozzleX = Maths.Round(Width - (floor + bottomRound) / 2);
    }
}
