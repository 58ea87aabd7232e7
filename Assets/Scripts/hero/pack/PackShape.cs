namespace Tarnwel;

/// <summary>The outline of a backpack: a trapezoid, or a straight back with a hump before it. It never changes.</summary>
public sealed partial class PackShape
{
    /// <summary>The catalog, from the smallest up.</summary>
    [Unbuilt] public static readonly PackShape[] Tests = [];

    public string Title { get; private init; }
    public float TopWidth { get; private init; }
    public float BottomWidth { get; private init; }
    public float Height { get; private init; }
    public float BottomRound { get; private init; }
    public float TopRound { get; private init; }

    /// <summary>The thickness of the shell.</summary>
    public int Shell { get; private init; }

    /// <summary>The width of the opening.</summary>
    public float Inlet { get; private init; }

    /// <summary>The hump's points, by their distance from the back and their height, from the top down.</summary>
    public Vector2[] Hump { get; private init; }

    /// <summary>How far the flat top and bottom of a humped one reach.</summary>
    public float Lid { get; private init; }
    public float Floor { get; private init; }

    /// <summary>Where it hangs, when its maker has said so.</summary>
    public Vector2? PivotSet { get; private init; }

    public bool IsHump => Hump != null;
    [Unbuilt] public Vector2 Pivot => default;

    /// <summary>The middle of the opening.</summary>
    [Unbuilt] public float ThroatX { get; private init; }

    /// <summary>Its place in the catalog.</summary>
    [Unbuilt] public int Level => 0;

    public PackShape(string title, float topWidth, float bottomWidth, float height, float bottomRound, float topRound,
        int shell, float inlet, Vector2? pivot = null)
    {
        Title = title;
        (TopWidth, BottomWidth, Height) = (topWidth, bottomWidth, height);
        (BottomRound, TopRound) = (bottomRound, topRound);
        (Shell, Inlet, PivotSet) = (shell, inlet, pivot);
    }

    public PackShape(string title, float height, float lid, float floor, float bottomRound, float topRound, Vector2[] hump,
        int shell, float inlet, Vector2? pivot = null)
        : this(title, lid, floor, height, bottomRound, topRound, shell, inlet, pivot)
    {
        (Lid, Floor, Hump) = (lid, floor, hump);
    }

    /// <summary>The next better one than the one worn.</summary>
    [Unbuilt] public static PackShape Upgrade(PackShape worn) => null;
}
