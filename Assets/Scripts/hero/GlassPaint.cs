namespace Tarnwel;

/// <summary>Sheets with the glass in a seat's colour.</summary>
public static partial class GlassPaint
{
    [Unbuilt] public static Sprite[] Frames(string sheet, int glass) => null;

    /// <summary>The same for the glass of a helmet.</summary>
    [Unbuilt] public static Sprite[] Helmet(string sheet, int glass) => null;
}
