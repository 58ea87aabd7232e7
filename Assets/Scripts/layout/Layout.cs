namespace Tarnwel;

/// <summary>
/// The rules by which large things stand in front of each other. What matters must stay readable: nothing may hide its
/// window, and things that could be confused keep apart.
/// </summary>
public static partial class Layout
{
    /// <summary>What the planner knows of a class of things, none for one that has no passport.</summary>
    [Unbuilt] public static Passport Find(Type type) => null;
    [Unbuilt] public static Passport Find(string type) => null;

    /// <summary>The window of a thing between these ends.</summary>
    [Unbuilt]
    public static Window WindowOf(string title, float lo, float hi, float height, bool loose = false, bool building = false) =>
        default;

    /// <summary>Everything that is wrong with how things stand.</summary>
    [Unbuilt] public static List<Trouble> Check(List<Window> keys, List<Bulk> bulks) => [];

    /// <summary>Ground that props leave free around them.</summary>
    [Unbuilt] public static float PropGap => 0;

    /// <summary>The rectangle covers nothing that must be seen.</summary>
    [Unbuilt] public static bool Clear(Rect rect, List<Window> keys) => true;
    [Unbuilt] public static bool ClearOfProps(Rect rect, List<Bulk> bulks) => true;

    /// <summary>A prop stands before or too near a building.</summary>
    [Unbuilt] public static bool BehindBuilding(Bulk bulk, Window window) => false;

    /// <summary>The silhouette may stand where it is.</summary>
    [Unbuilt] public static bool Fits(Bulk shape, List<Window> keys, List<Bulk> taken) => false;

    /// <summary>
    /// A place for a large thing, as far out as the edge; not a number when there is none. It keeps to the wastes unless it
    /// may stand anywhere.
    /// </summary>
    [Unbuilt]
    public static float PlaceLandmark(Bulk shape, List<Window> keys, List<Bulk> taken, float edge, bool anywhere,
        Func<float, bool> ok = null, float edgeLeft = float.NaN) => float.NaN;

    /// <summary>Blocks of ruined houses on the free ground of both sides.</summary>
    [Unbuilt]
    public static List<Spot> PlaceBackdrops(Func<string, int, Bulk> silhouette, List<Window> keys, List<Bulk> taken,
        float edge) => [];
}
