/*
 * Paints pictures of weather and sky into button slots. A public method hands Put a colour, a key
 * and a drawing; Put looks up the sprite for that key, lays a tinted image in the slot and
 * attaches a SharpIcon, which may run the same drawing again for a small size. A drawing must
 * therefore give the same picture whenever its key is used, and the static lambdas help by
 * capturing no argument. Two scales are in use: Dot, Fill, Line and the like take shares of the
 * slot with y upwards, while Strokes takes SVG path data on a 24-unit grid with y downwards.
 */
namespace Tarnwel;

// Icons of weather and sky. No button has Sunrise or SunriseOff at present.
public static partial class CheatIcons
{
    /// <summary>
    /// The outline is open below: it starts at (4, 14.899) and ends at (20, 16.242). Rain and
    /// Pollen put their strokes in that gap, from y 14 down.
    /// </summary>
    const string CLOUD = "M4 14.899A7 7 0 1 1 15.71 8h1.79a4.5 4.5 0 0 1 2.5 8.242";

    /// <summary>A cloud with a drop, for the button of the weather menu.</summary>
    public static void Cloud(UiObject at, Color col) => Put(at, col, "weather", static ink => ink
        .Dot(0.26f, 0.54f, 0.18f).Dot(0.5f, 0.68f, 0.24f).Dot(0.76f, 0.55f, 0.19f)
        .Fill([0.24f, 0.36f, 0.78f, 0.36f, 0.78f, 0.6f, 0.24f, 0.6f])
        .Dot(0.5f, 0.13f, 0.08f).Fill([0.43f, 0.16f, 0.57f, 0.16f, 0.5f, 0.3f]));

    /// <summary>
    /// The disc's rim is made of two half arcs, since a single SVG arc can't end where it starts.
    /// </summary>
    public static void Sun(UiObject at, Color col) => Put(at, col, "l_sun", static ink => ink.Strokes(
        "M8 12a4 4 0 1 1 8 0a4 4 0 1 1-8 0", "M12 2v2M12 20v2M2 12h2M20 12h2",
        "m4.93 4.93 1.41 1.41", "m17.66 17.66 1.41 1.41", "m6.34 17.66-1.41 1.41", "m19.07 4.93-1.41 1.41"));

    /// <summary>A calm: no wind.</summary>
    public static void Lull(UiObject at, Color col) => Put(at, col, "lull", static ink => ink
        .Circle(0.5f, 0.82f, 0.12f, 0.09f).Line(0.06f, 0.52f, 0.94f, 0.52f, 0.1f)
        .Line(0.2f, 0.31f, 0.8f, 0.31f, 0.1f).Line(0.36f, 0.1f, 0.64f, 0.1f, 0.1f));

    public static void Rainbow(UiObject at, Color col) => Put(at, col, "l_rainbow", static ink => ink.Strokes(
        "M22 17a10 10 0 0 0-20 0", "M6 17a6 6 0 0 1 12 0", "M10 17a2 2 0 0 1 4 0"));

    public static void Overcast(UiObject at, Color col) => Put(at, col, "l_cloud", static ink => ink.Strokes(
        "M17.5 19H9a7 7 0 1 1 6.71-9h1.79a4.5 4.5 0 1 1 0 9"));

    public static void Rain(UiObject at, Color col) => Put(at, col, "l_cloud_rain", static ink => ink.Strokes(
        CLOUD, "M16 14v6M8 14v6M12 16v6"));

    public static void Pollen(UiObject at, Color col) => Put(at, col, "l_cloud_snow", static ink => ink.Strokes(
        CLOUD, "M8 15h.01M8 19h.01M12 17h.01M12 21h.01M16 15h.01M16 19h.01"));

    /// <summary>
    /// Each arm bends at a corner of the middle hexagon and runs on to the next corner: the left
    /// one goes from (2, 12) to (8.5, 12), then to (10, 9). Leaving out an arm would open the
    /// hexagon.
    /// </summary>
    public static void Snowflake(UiObject at, Color col) => Put(at, col, "l_snowflake", static ink => ink.Strokes(
        "m10 20-1.25-2.5L6 18M10 4 8.75 6.5 6 6", "m14 20 1.25-2.5L18 18M14 4l1.25 2.5L18 6", "m17 21-3-6h-4M17 3l-3 6 1.5 3",
        "M2 12h6.5L10 9M20 10l-1.5 2 1.5 2", "M22 12h-6.5L14 15M4 10l1.5 2L4 14", "m7 21 3-6-1.5-3M7 3l3 6h4"));

    public static void Storm(UiObject at, Color col) => Put(at, col, "l_cloud_lightning", static ink => ink.Strokes(
        "M6 16.326A7 7 0 1 1 15.71 8h1.79a4.5 4.5 0 0 1 .5 8.973", "m13 12-3 5h4l-3 5"));

    public static void Hurricane(UiObject at, Color col) => Put(at, col, "l_tornado", static ink => ink.Strokes(
        "M21 4H3M18 8H6M19 12H9M16 16h-6M11 20H9"));

    public static void Sunrise(UiObject at, Color col) => Put(at, col, "l_sunrise", static ink => SunriseOf(ink));
    /// <summary>
    /// Needs a key of its own: under "l_sunrise" it would share one cached picture with Sunrise,
    /// and whichever was drawn first would show for both.
    /// </summary>
    public static void SunriseOff(UiObject at, Color col) => Put(at, col, "l_sunrise-off", static ink => CrossOutDown(SunriseOf(ink)));

    static IconArt.Ink SunriseOf(IconArt.Ink ink) => ink.Strokes(
        "M12 3v6M9 6l3-3 3 3", "M16 17a4 4 0 0 0-8 0", "m19.07 9.93-1.41 1.41M4.93 9.93l1.41 1.41", "M2 17h2M20 17h2M22 21H2");

    /// <summary>The aurora's switch.</summary>
    public static void Chroma(UiObject at, Color col) => Put(at, col, "chroma", static ink => ink
        .Box(0.08f, 0.08f, 0.84f, 0.84f, 0.09f).Fill([0.24f, 0.24f, 0.76f, 0.24f, 0.5f, 0.76f]));

    /// <summary>For the command that puts the rocket on the platform's pad at once.</summary>
    public static void Horizon(UiObject at, Color col) => Put(at, col, "horizon", static ink => ink
        .Fill([0.02f, 0.1f, 0.98f, 0.1f, 0.98f, 0.26f, 0.02f, 0.26f])
        .Fill([0.04f, 0.26f, 0.36f, 0.88f, 0.58f, 0.48f, 0.72f, 0.7f, 0.96f, 0.26f]));
}
