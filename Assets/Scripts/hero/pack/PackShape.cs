namespace Tarnwel;

/// <summary>The outline of a backpack: a trapezoid, or a straight back with a hump before it. It never changes.</summary>
public sealed partial class PackShape
{
    /// <summary>The curve reaches a little farther than its points; a hair beyond a whole pixel doesn't count.</summary>
    const float HAIR = 0.001f;

    public string Title { get; }
    public float TopWidth { get; }
    public float BottomWidth { get; }
    public float Height { get; }
    public float Width { get; }
    public float BottomRound { get; }
    public float TopRound { get; }

    /// <summary>The thickness of the shell.</summary>
    public int Shell { get; }

    /// <summary>The width of the opening.</summary>
    public float Inlet { get; }

    /// <summary>The hump's points, by their distance from the back and their height, from the top down.</summary>
    public Vector2[] Hump { get; }

    /// <summary>How far the flat top and bottom of a humped one reach.</summary>
    public float Lid { get; }
    public float Floor { get; }

    /// <summary>Where it hangs, when its maker has said so.</summary>
    public Vector2? PivotSet { get; }

    public bool IsHump => Hump != null;

    /// <summary>The point that sits on the saddle: how far from the back, and how high.</summary>
    public Vector2 Pivot => PivotSet ?? new(0, Maths.Round((BottomRound + Height - TopRound) / 2));

    /// <summary>The middle of the opening on top, and of the nozzle at the bottom.</summary>
    public float ThroatX { get; }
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
