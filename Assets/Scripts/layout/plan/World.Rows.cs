namespace Tarnwel;

// How much ground each of the large things takes, and at which x it must be put so that this ground begins at a given place.
public sealed partial class World
{
    /// <summary>Half the width of the titan's shaft in pixels.</summary>
    internal const float SHAFT_HALF = 190;

    /// <summary>Pixels on each side of the shaft that are kept for the titan's pieces.</summary>
    const float SHAFT_ZONE = 450;

    /// <summary>Outlines of the glassworks and of the sand oracle's dunes, which SequencePlan was given.</summary>
    public Layout.Bulk seqGlass, seqDunes;

    /// <summary>Width of the ground that a thing takes.</summary>
    /// <param name="f">Number of a workshop, or of the cave in front of an iron heap; unused for other kinds.</param>
    /// <param name="wreck">Outline of the derelict; "wood" is that of the forest.</param>
    public float Width(Big kind, int f, Layout.Bulk wreck, Layout.Bulk wood)
    {
        var (lo, hi) = Extent(kind, f, wreck, wood);
        return hi - lo;
    }

    /// <summary>
    /// World x at which a thing has to be put, so that the end of its ground that faces the base lies "near" pixels from x = 0.
    /// </summary>
    public float Center(Big kind, int f, int side, float near, Layout.Bulk wreck, Layout.Bulk wood)
    {
        var (lo, hi) = Extent(kind, f, wreck, wood);
        return Maths.Round(side < 0 ? -near - hi : near - lo);
    }

    /// <summary>Ends of the ground that a thing takes, relative to the x at which it is put. They may differ in distance.</summary>
    (float lo, float hi) Extent(Big kind, int f, Layout.Bulk wreck, Layout.Bulk wood) => kind switch
    {
        Big.Derelict => Ends(wreck),
        Big.Forest => Ends(wood),
        Big.Glassworks => Ends(seqGlass),
        Big.Dunes => Ends(seqDunes),
        Big.Shaft => SpanAround(0, SHAFT_HALF + SHAFT_ZONE),
        Big.Institute => SpanAround(0, INSTITUTE_HALF),
        Big.Factory => Foot(f),
        _ => SpanAround(0, IronPile.HALF),
    };

    static (float lo, float hi) Ends(Layout.Bulk shape) => (shape.LocalLo, shape.LocalHi);

    /// <summary>A row in words, for the log.</summary>
    public static string Describe(List<(Big kind, int f, float near, float far)> row) =>
        row.Count == 0 ? "—" : string.Join(", ", row.Select(static item => Name(item.kind, item.f)));

    static string Name(Big kind, int f) => kind switch
    {
        Big.Derelict => "остов",
        Big.Forest => "лес",
        Big.Shaft => "шахта",
        Big.Institute => "институт",
        Big.Pile => "куча",
        Big.Glassworks => "стеклодувня",
        Big.Dunes => "дюны оракула",
        _ => f switch { 0 => "улей", 1 => "карусель", _ => "купель" },
    };
}
