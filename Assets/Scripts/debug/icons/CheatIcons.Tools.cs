/*
 * Paints one icon per call by giving Put a name, a colour and a lambda that adds shapes to an ink.
 * Pieces that recur are kept once: PAGE, SPEAKER and FRAME are path strings passed to Strokes with
 * an icon's own details, while PageOfText, Notes and PointerArrow add their strokes to the ink and
 * return it. That return value lets an "off" icon be the "on" drawing with a CrossOut bar laid
 * over it. A change to a shared piece therefore shows in several icons. Nothing here knows whether
 * a switch is on; the caller picks the icon.
 */
namespace Tarnwel;

// Icons of windows, tools, files and switches. No button has Shadow, HeartPulse or Exit at present.
public static partial class CheatIcons
{
    /// <summary>
    /// Two outlines in one string: the sheet, closed by z, and the folded corner, which starts anew
    /// at (14, 2). The second piece opens with a letter, so the joint needs no space.
    /// </summary>
    const string PAGE =
        "M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.704.706l3.588 3.588A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z" +
        "M14 2v5a1 1 0 0 0 1 1h5";

    /// <summary>
    /// Fills the left half of the grid, up to x = 11, and leaves the right half to the sound waves
    /// of Volume or the cross of VolumeOff.
    /// </summary>
    const string SPEAKER =
        "M11 4.702a.705.705 0 0 0-1.203-.498L6.413 7.587A1.4 1.4 0 0 1 5.416 8H3a1 1 0 0 0-1 1v6a1 1 0 0 0 1 1h2.416" +
        "a1.4 1.4 0 0 1 .997.413l3.383 3.384A.705.705 0 0 0 11 19.298z";

    /// <summary>
    /// A square from 3 to 21 with corners of radius 2. BrickWall and LauncherPanel draw lines that
    /// end exactly on these sides, so other measures here would leave those lines short or sticking
    /// out.
    /// </summary>
    const string FRAME = "M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z";

    // Strokes through whatever is switched off, from the upper or from the lower left.
    static IconArt.Ink CrossOutDown(IconArt.Ink ink) => ink.Strokes("M2 2l20 20");
    /// <summary>
    /// With y downwards, this runs from the lower left at (2, 22) to the upper right at (22, 2). A
    /// pair of numbers after the first point of M is a line, so no L is needed.
    /// </summary>
    static IconArt.Ink CrossOutUp(IconArt.Ink ink) => ink.Strokes("M2 22 22 2");

    /// <summary>
    /// Drawn from the top down as cap, neck, collar and needle. Neighbouring parts overlap, such as
    /// the neck that ends at 0.55 and the skirt that begins at 0.56, so no seams show.
    /// </summary>
    public static void Pin(UiObject at, Color col) => Put(at, col, "pin", static ink => ink
        .Line(0.32f, 0.9f, 0.68f, 0.9f, 0.17f).Fill([0.37f, 0.84f, 0.63f, 0.84f, 0.7f, 0.55f, 0.3f, 0.55f])
        .Line(0.26f, 0.5f, 0.74f, 0.5f, 0.13f).Fill([0.3f, 0.56f, 0.7f, 0.56f, 0.8f, 0.46f, 0.2f, 0.46f])
        .Fill([0.45f, 0.46f, 0.55f, 0.46f, 0.52f, 0.12f, 0.5f, 0.06f, 0.48f, 0.12f]));

    /// <summary>
    /// Draws an arrow into each corner from one set of numbers, given as distances from that
    /// corner.
    /// </summary>
    public static void Expand(UiObject at, Color col) => Put(at, col, "full", static ink =>
    {
        foreach (var (x, y) in ((float, float)[])[(0, 0), (1, 0), (1, 1), (0, 1)])
        {
            // Turns a distance from the corner into a coordinate: for x = 0 it is the distance
            // itself, for x = 1 it is 1 minus the distance. So 0.06 becomes 0.06 on the left and
            // 0.94 on the right.
            float X(float inward) => x + (1 - 2 * x) * inward;
            float Y(float inward) => y + (1 - 2 * y) * inward;
            // The path is the arrow's head, bent at the corner; the line is its shaft, which stops
            // at 0.36 so that the four don't meet in the middle.
            ink.Path(0.09f, [X(0.06f), Y(0.34f), X(0.06f), Y(0.06f), X(0.34f), Y(0.06f)])
                .Line(X(0.08f), Y(0.08f), X(0.36f), Y(0.36f), 0.09f);
        }
    });

    /// <summary>
    /// The filling ends at 0.56 while the frame goes on to 0.95, so the bar looks partly full. The
    /// level is fixed and shows no real value.
    /// </summary>
    public static void Gauge(UiObject at, Color col) => Put(at, col, "gauge", static ink => ink
        .Box(0.05f, 0.32f, 0.9f, 0.36f, 0.09f).Fill([0.14f, 0.4f, 0.56f, 0.4f, 0.56f, 0.6f, 0.14f, 0.6f]));

    public static void DropDown(UiObject at, Color col) => Put(at, col, "dropdown", static ink => ink
        .Fill([0.14f, 0.7f, 0.86f, 0.7f, 0.5f, 0.28f]));

    public static void Play(UiObject at, Color col) => Put(at, col, "play", static ink => ink
        .Fill([0.22f, 0.1f, 0.22f, 0.9f, 0.88f, 0.5f]));

    public static void Next(UiObject at, Color col) => Put(at, col, "next", static ink => ink
        .Fill([0.12f, 0.12f, 0.12f, 0.88f, 0.68f, 0.5f]).Fill([0.72f, 0.12f, 0.88f, 0.12f, 0.88f, 0.88f, 0.72f, 0.88f]));

    /// <summary>
    /// Four equal squares with sides of 0.34, a margin of 0.08 and a gap of 0.16 between them.
    /// </summary>
    public static void Grid(UiObject at, Color col) => Put(at, col, "grid", static ink => ink
        .Fill([0.08f, 0.08f, 0.42f, 0.08f, 0.42f, 0.42f, 0.08f, 0.42f])
        .Fill([0.58f, 0.08f, 0.92f, 0.08f, 0.92f, 0.42f, 0.58f, 0.42f])
        .Fill([0.08f, 0.58f, 0.42f, 0.58f, 0.42f, 0.92f, 0.08f, 0.92f])
        .Fill([0.58f, 0.58f, 0.92f, 0.58f, 0.92f, 0.92f, 0.58f, 0.92f]));

    /// <summary>Four squares like those of a chessboard, in a frame.</summary>
    public static void CleanPixel(UiObject at, Color col) => Put(at, col, "clean_pixel", static ink => ink
        .Box(0.08f, 0.08f, 0.84f, 0.84f, 0.09f)
        .Fill([0.08f, 0.08f, 0.5f, 0.08f, 0.5f, 0.5f, 0.08f, 0.5f]).Fill([0.5f, 0.5f, 0.92f, 0.5f, 0.92f, 0.92f, 0.5f, 0.92f]));

    /// <summary>
    /// The L-shaped fill is only the part of the shadow that juts out to the lower left. It stops
    /// at 0.24, short of the box that begins at 0.4, and so stays apart from it.
    /// </summary>
    public static void Shadow(UiObject at, Color col) => Put(at, col, "shadow", static ink => ink
        .Fill([0.04f, 0.04f, 0.64f, 0.04f, 0.64f, 0.24f, 0.24f, 0.24f, 0.24f, 0.64f, 0.04f, 0.64f])
        .Box(0.4f, 0.4f, 0.52f, 0.52f, 0.1f));

    public static void MoveX(UiObject at, Color col) => Put(at, col, "l_move-horizontal", static ink => ink.Strokes(
        "m18 8 4 4-4 4", "M2 12h20", "m6 8-4 4 4 4"));

    public static void MoveY(UiObject at, Color col) => Put(at, col, "l_move-vertical", static ink => ink.Strokes(
        "M12 2v20", "m8 18 4 4 4-4", "m8 6 4-4 4 4"));

    /// <summary>A measuring tape, not a recording.</summary>
    public static void Tape(UiObject at, Color col) => Put(at, col, "tape", static ink => ink
        .Box(0.05f, 0.16f, 0.9f, 0.68f, 0.08f).Line(0.25f, 0.5f, 0.75f, 0.5f, 0.08f)
        .Line(0.24f, 0.36f, 0.24f, 0.64f, 0.08f).Line(0.76f, 0.36f, 0.76f, 0.64f, 0.08f));

    public static void Ruler(UiObject at, Color col) => Put(at, col, "ruler", static ink =>
    {
        // The ruler's edge. The first and the last tick stand at its ends, 0.08 and 0.92.
        ink.Line(0.08f, 0.76f, 0.92f, 0.76f, 0.15f);
        // Five ticks, 0.21 apart, at 0.08, 0.29, 0.5, 0.71 and 0.92. Even ones reach down to 0.2,
        // odd ones only to 0.46. With another count, change the step too, so that the last tick
        // still meets the edge's end.
        for (int i = 0; i < 5; i++) ink.Line(0.08f + 0.21f * i, 0.7f, 0.08f + 0.21f * i, i % 2 == 0 ? 0.2f : 0.46f, 0.09f);
    });

    public static void Pointer(UiObject at, Color col) => Put(at, col, "l_pointer", static ink => ink.Strokes(
        "M22 14a8 8 0 0 1-8 8", "M18 11v-1a2 2 0 0 0-2-2 2 2 0 0 0-2 2", "M14 10V9a2 2 0 0 0-2-2 2 2 0 0 0-2 2v1",
        "M10 9.5V4a2 2 0 0 0-2-2 2 2 0 0 0-2 2v10",
        "M18 11a2 2 0 1 1 4 0v3a8 8 0 0 1-8 8h-2c-2.8 0-4.5-.86-5.99-2.34l-3.6-3.6a2 2 0 0 1 2.83-2.82L7 15"));

    /// <summary>
    /// The eyes are circles made of two half arcs each, around (15, 12) and (9, 12), because an SVG
    /// arc that ends where it starts draws nothing.
    /// </summary>
    public static void Skull(UiObject at, Color col) => Put(at, col, "l_skull", static ink => ink.Strokes(
        "m12.5 17-.5-1-.5 1z", "M15 22a1 1 0 0 0 1-1v-1a2 2 0 0 0 1.56-3.25 8 8 0 1 0-11.12 0A2 2 0 0 0 8 20v1a1 1 0 0 0 1 1z",
        "M14 12a1 1 0 1 1 2 0a1 1 0 1 1-2 0", "M8 12a1 1 0 1 1 2 0a1 1 0 1 1-2 0"));

    /// <summary>
    /// The upright joints stand at 8 and 16 in the outer rows and at 12 in the middle one, which
    /// gives the bond of a wall rather than a plain grid.
    /// </summary>
    public static void BrickWall(UiObject at, Color col) => Put(at, col, "l_brick-wall", static ink => ink.Strokes(
        FRAME, "M3 15h18M3 9h18", "M12 9v6M16 15v6M16 3v6M8 15v6M8 3v6"));

    public static void BarsDecreasing(UiObject at, Color col) => Put(at, col, "bars_decreasing", static ink => ink.Strokes(
        "M3 3v16a2 2 0 0 0 2 2h16", "M7 6h12M7 11h8M7 16h3"));

    public static void HeartPulse(UiObject at, Color col) => Put(at, col, "heart_pulse", static ink => ink.Strokes(
        "M2 9.5a5.5 5.5 0 0 1 9.591-3.676.56.56 0 0 0 .818 0A5.49 5.49 0 0 1 22 9.5c0 2.29-1.5 4-3 5.5l-5.492 5.313" +
        "a2 2 0 0 1-3 .019L5 15c-1.5-1.5-3-3.2-3-5.5",
        "M3.22 13H9.5l.5-1 2 4.5 2-7 1.5 3.5h5.27"));

    public static void Exit(UiObject at, Color col) => Put(at, col, "exit", static ink => ink
        .Path(0.1f, [0.5f, 0.9f, 0.9f, 0.9f, 0.9f, 0.1f, 0.5f, 0.1f]).Line(0.3f, 0.5f, 0.7f, 0.5f, 0.11f)
        .Fill([0.04f, 0.5f, 0.34f, 0.26f, 0.34f, 0.74f]));

    public static void Close(UiObject at, Color col) => Put(at, col, "l_x", static ink => ink.Strokes("M18 6 6 18M6 6l12 12"));

    public static void Save(UiObject at, Color col) => Put(at, col, "l_save", static ink => ink.Strokes(
        "M15.2 3a2 2 0 0 1 1.4.6l3.8 3.8a2 2 0 0 1 .6 1.4V19a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z",
        "M17 21v-7a1 1 0 0 0-1-1H8a1 1 0 0 0-1 1v7", "M7 3v4a1 1 0 0 0 1 1h7"));

    /// <summary>
    /// The last path holds two strokes only 0.01 long. They are hardly more than their own ends and
    /// serve as the drive's small lights.
    /// </summary>
    public static void Load(UiObject at, Color col) => Put(at, col, "l_hard-drive-upload", static ink => ink.Strokes(
        "M12 2v8M15 5l-3-3-3 3", "M4 14h16a2 2 0 0 1 2 2v4a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2v-4a2 2 0 0 1 2-2z",
        "M6 18h.01M10 18h.01"));

    public static void Trash(UiObject at, Color col) => Put(at, col, "l_trash-2", static ink => ink.Strokes(
        "M10 11v6M14 11v6", "M19 6v14a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2V6", "M3 6h18", "M8 6V4a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v2"));

    /// <summary>
    /// The round stroke ends at (3, 8), exactly at the corner of the arrowhead in the second path.
    /// </summary>
    public static void Restart(UiObject at, Color col) => Put(at, col, "l_rotate-ccw", static ink => ink.Strokes(
        "M3 12a9 9 0 1 0 9-9 9.75 9.75 0 0 0-6.74 2.74L3 8", "M3 3v5h5"));

    public static void BackToMenu(UiObject at, Color col) => Put(at, col, "l_menu", static ink => ink.Strokes(
        "M4 5h16M4 12h16M4 19h16"));

    public static void Eraser(UiObject at, Color col) => Put(at, col, "l_eraser", static ink => ink.Strokes(
        "M21 21H8a2 2 0 0 1-1.42-.587l-3.994-3.999a2 2 0 0 1 0-2.828l10-10a2 2 0 0 1 2.829 0l5.999 6a2 2 0 0 1 0 2.828L12.834 21",
        "m5.082 11.09 8.828 8.828"));

    public static void TraceOn(UiObject at, Color col) => Put(at, col, "l_file-text", static ink => PageOfText(ink));
    /// <summary>
    /// PageOfText runs first, as the argument, so the bar is added after the page and its lines.
    /// </summary>
    public static void TraceOff(UiObject at, Color col) => Put(at, col, "l_file-text-off", static ink => CrossOutUp(PageOfText(ink)));

    static IconArt.Ink PageOfText(IconArt.Ink ink) => ink.Strokes(PAGE, "M10 9H8M16 13H8M16 17H8");

    public static void BakeCode(UiObject at, Color col) => Put(at, col, "l_file-code", static ink => ink.Strokes(
        PAGE, "M10 12.5 8 15l2 2.5", "m14 12.5 2 2.5-2 2.5"));

    public static void EyeOpen(UiObject at, Color col) => Put(at, col, "l_eye", static ink => ink.Strokes(
        "M2.062 12.348a1 1 0 0 1 0-.696 10.75 10.75 0 0 1 19.876 0 1 1 0 0 1 0 .696 10.75 10.75 0 0 1-19.876 0",
        "M9 12a3 3 0 1 1 6 0a3 3 0 1 1-6 0"));

    /// <summary>
    /// Doesn't reuse the strokes of EyeOpen: outline and pupil are cut into open arcs that leave
    /// room for the bar. A change to the open eye has to be made here by hand.
    /// </summary>
    public static void EyeOff(UiObject at, Color col) => Put(at, col, "l_eye-off", static ink => CrossOutDown(ink.Strokes(
        "M10.733 5.076a10.744 10.744 0 0 1 11.205 6.575 1 1 0 0 1 0 .696 10.8 10.8 0 0 1-1.444 2.49",
        "M14.084 14.158a3 3 0 0 1-4.242-4.242",
        "M17.479 17.499a10.75 10.75 0 0 1-15.417-5.151 1 1 0 0 1 0-.696 10.75 10.75 0 0 1 4.446-5.143")));

    /// <summary>
    /// The large frame is left open at its lower right, where the small closed one lies.
    /// </summary>
    public static void WallCams(UiObject at, Color col) => Put(at, col, "l_picture-in-picture-2", static ink => ink.Strokes(
        "M21 9V6a2 2 0 0 0-2-2H4a2 2 0 0 0-2 2v10c0 1.1.9 2 2 2h4",
        "M14 13h6a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2h-6a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2z"));

    public static void Volume(UiObject at, Color col) => Put(at, col, "l_volume-2", static ink => ink.Strokes(
        SPEAKER, "M16 9a5 5 0 0 1 0 6", "M19.364 18.364a9 9 0 0 0 0-12.728"));

    /// <summary>
    /// Both strokes of the cross span 16.5 to 21.5 and 9.5 to 14.5, so it is centred on y = 12,
    /// like the waves it replaces.
    /// </summary>
    public static void VolumeOff(UiObject at, Color col) => Put(at, col, "l_volume-x", static ink => ink.Strokes(
        SPEAKER, "m16.5 14.5 5-5M16.5 9.5l5 5"));

    public static void Speedometer(UiObject at, Color col) => Put(at, col, "l_gauge", static ink => ink.Strokes(
        "m12 14 4-4", "M3.34 19a10 10 0 1 1 17.32 0"));

    public static void LauncherPanel(UiObject at, Color col) => Put(at, col, "l_panel-left-open", static ink => ink.Strokes(
        FRAME, "M9 3v18", "m14 9 3 3-3 3"));

    public static void Music(UiObject at, Color col) => Put(at, col, "l_music", static ink => Notes(ink));
    public static void MusicOff(UiObject at, Color col) => Put(at, col, "l_music-off", static ink => CrossOutDown(Notes(ink)));

    /// <summary>
    /// Stem and beam are one stroke that ends at (21, 16) and (9, 19), the right edges of the two
    /// note heads. The heads are circles of radius 3 around (18, 16) and (6, 19); move a head and
    /// its stem's end together.
    /// </summary>
    static IconArt.Ink Notes(IconArt.Ink ink) => ink.Strokes(
        "M21 16V3a1 1 0 0 0-1.28-.96l-10 2.917a1 1 0 0 0-.72.96V19",
        "M15 16a3 3 0 1 1 6 0a3 3 0 1 1-6 0", "M3 19a3 3 0 1 1 6 0a3 3 0 1 1-6 0");

    public static void MousePointer(UiObject at, Color col) => Put(at, col, "l_mouse-pointer", static ink => PointerArrow(ink));
    public static void MousePointerOff(UiObject at, Color col) =>
        Put(at, col, "l_mouse-pointer-off", static ink => CrossOutUp(PointerArrow(ink)));

    /// <summary>
    /// Shared by both pointer icons. The tail starts at (12.57, 12.57), by the notch of the arrow's
    /// outline, and runs at 45 degrees to the lower right.
    /// </summary>
    static IconArt.Ink PointerArrow(IconArt.Ink ink) => ink.Strokes(
        "M12.79 14.52a3 3 0 0 1 1.73-1.73l4.98-1.92a1 1 0 0 0-.13-1.8l-15-6a1 1 0 0 0-1.3 1.3l6 15a1 1 0 0 0 1.86-.01z",
        "M12.57 12.57 19 19");

    /// <summary>
    /// The cuff ends at 0.24 and the hand begins at 0.32; this gap is what separates them, as both
    /// are filled with the same ink.
    /// </summary>
    public static void Like(UiObject at, Color col) => Put(at, col, "like", static ink => ink
        .Fill([0.06f, 0.1f, 0.24f, 0.1f, 0.24f, 0.56f, 0.06f, 0.56f])
        .Fill([0.32f, 0.12f, 0.82f, 0.12f, 0.94f, 0.54f, 0.6f, 0.56f, 0.64f, 0.86f, 0.52f, 0.94f, 0.32f, 0.54f]));
}
