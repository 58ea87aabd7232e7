/*
 * Draws the icons for orders, one method per icon, each taking the object to paint on and an ink
 * colour. Except for Speed and ZoomMark, the public methods fit the icon parameter of Button,
 * whose Paint empties the slot and calls the icon again at every repaint, so the ink follows the
 * button's state. Shapes are built in static lambdas, which can't capture the target or the
 * colour; those go to Put, beside a name that differs for each drawing. Coordinates are either
 * fractions of a square with y upwards, or, in Strokes, SVG path data on a grid of 24 units with y
 * downwards.
 */
using System.Globalization;

namespace Tarnwel;

// Icons for what the buttons of the test stands and of the cheat bar do.
public static partial class CheatIcons
{
    /// <summary>
    /// Each triangle lists its tip first, at 0 or 1 on one axis, so the four tips touch the middles
    /// of the square's sides. The bases stay 0.24 from the centre, which leaves the middle empty.
    /// </summary>
    public static void Arrows(UiObject at, Color col) => Put(at, col, "arrows", static ink => ink
        .Fill([0.5f, 1, 0.32f, 0.74f, 0.68f, 0.74f]).Fill([0.5f, 0, 0.32f, 0.26f, 0.68f, 0.26f])
        .Fill([0, 0.5f, 0.26f, 0.32f, 0.26f, 0.68f]).Fill([1, 0.5f, 0.74f, 0.32f, 0.74f, 0.68f]));

    /// <summary>
    /// The shape is mirrored about x = 0.5: a ray that ends at 0.06 has its partner at 0.94, and
    /// 0.15 goes with 0.85. Move both of a pair, or the lamp looks crooked.
    /// </summary>
    public static void Beacon(UiObject at, Color col) => Put(at, col, "beacon", static ink => ink
        .Line(0.3f, 0.08f, 0.7f, 0.08f, 0.1f).Line(0.5f, 0.08f, 0.5f, 0.4f, 0.11f)
        .Fill([0.33f, 0.38f, 0.67f, 0.38f, 0.67f, 0.7f, 0.33f, 0.7f])
        .Line(0.17f, 0.54f, 0.06f, 0.54f, 0.1f).Line(0.83f, 0.54f, 0.94f, 0.54f, 0.1f)
        .Line(0.24f, 0.8f, 0.15f, 0.89f, 0.1f).Line(0.76f, 0.8f, 0.85f, 0.89f, 0.1f).Line(0.5f, 0.85f, 0.5f, 0.94f, 0.1f));

    /// <summary>A skull, for setting robots against a crowd of creatures.</summary>
    public static void Brawl(UiObject at, Color col) => Put(at, col, "skull", static ink => SkullOf(ink, 3));

    /// <summary>Another skull, for killing everything at once.</summary>
    public static void Reap(UiObject at, Color col) => Put(at, col, "skull_all", static ink => SkullOf(ink, 2));

    /// <summary>
    /// Brawl and Reap share this head and differ only in the number of teeth, so each must give Put
    /// its own name. It adds to the ink it is given and returns nothing, which is enough because
    /// both callers pass it as their whole drawing.
    /// </summary>
    static void SkullOf(IconArt.Ink ink, int teeth)
    {
        // GAP is the distance between the middles of neighbouring teeth. With three teeth they
        // span 0.33 to 0.67, inside the jaw line from 0.3 to 0.7; a fourth would stick out at
        // 0.245 and 0.755.
        const float MIDDLE = 0.5f, GAP = 0.17f;
        // In order: the outline of the head, two eyes at equal distances from the middle, the nose
        // as a triangle with its tip up, and the jaw from which the teeth hang.
        ink.Circle(MIDDLE, 0.6f, 0.34f, 0.09f).Dot(0.37f, 0.6f, 0.08f).Dot(0.63f, 0.6f, 0.08f)
            .Fill([0.5f, 0.48f, 0.44f, 0.38f, 0.56f, 0.38f]).Line(0.3f, 0.24f, 0.7f, 0.24f, 0.08f);
        for (int i = 0; i < teeth; i++)
        {
            // Centres the row for odd and even counts. Three teeth stand at 0.33, 0.5 and 0.67,
            // two at 0.415 and 0.585. The division must be by 2f: with whole numbers (2 - 1) / 2
            // is 0, and two teeth would stand at 0.5 and 0.67.
            float x = MIDDLE + GAP * (i - (teeth - 1) / 2f);
            // Starts at 0.22, a little below the jaw's middle line at 0.24, so that the thick
            // strokes overlap and no gap shows.
            ink.Line(x, 0.22f, x, 0.07f, 0.09f);
        }
    }

    /// <summary>
    /// The front sheet is a closed outline. The one behind is left open, from (4, 16) round to (16,
    /// 4), because the front sheet would hide the rest.
    /// </summary>
    public static void Copy(UiObject at, Color col) => Put(at, col, "l_copy", static ink => ink.Strokes(
        "M10 8h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2V10a2 2 0 0 1 2-2z",
        "M4 16c-1.1 0-2-.9-2-2V4c0-1.1.9-2 2-2h10c1.1 0 2 .9 2 2"));

    /// <summary>A dome with a crack in its glass.</summary>
    public static void Crack(UiObject at, Color col) => Put(at, col, "crack", static ink => ink
        .Line(0.06f, 0.1f, 0.94f, 0.1f, 0.1f).Arc(0.5f, 0.56f, 0.28f, 0, 0.5f, 0.09f)
        .Line(0.22f, 0.56f, 0.22f, 0.1f, 0.09f).Line(0.78f, 0.56f, 0.78f, 0.1f, 0.09f)
        .Path(0.07f, [0.54f, 0.82f, 0.42f, 0.62f, 0.6f, 0.48f, 0.46f, 0.28f]));

    /// <summary>A trash can, for emptying a stand.</summary>
    public static void Cross(UiObject at, Color col) => Put(at, col, "trash", static ink => ink
        .Line(0.1f, 0.78f, 0.9f, 0.78f, 0.1f).Path(0.08f, [0.38f, 0.82f, 0.38f, 0.94f, 0.62f, 0.94f, 0.62f, 0.82f])
        .Path(0.1f, [0.2f, 0.76f, 0.28f, 0.07f, 0.72f, 0.07f, 0.8f, 0.76f])
        .Line(0.42f, 0.6f, 0.43f, 0.24f, 0.08f).Line(0.58f, 0.6f, 0.57f, 0.24f, 0.08f));

    /// <summary>
    /// The upper line runs the full width, from 21 to 3, while the other two stop at 7 to leave
    /// room for the round arrow.
    /// </summary>
    public static void Defaults(UiObject at, Color col) => Put(at, col, "l_list-restart", static ink => ink.Strokes(
        "M21 5H3M7 12H3M7 19H3", "M12 18a5 5 0 0 0 9-3 4.5 4.5 0 0 0-4.5-4.5c-1.33 0-2.54.54-3.41 1.41L11 14", "M11 10v4h4"));

    /// <summary>
    /// Shows a five: one dot in the middle and four at 0.31 and 0.69, which is 0.19 to either side
    /// of it.
    /// </summary>
    public static void Dice(UiObject at, Color col) => Put(at, col, "dice", static ink => ink
        .Box(0.09f, 0.09f, 0.82f, 0.82f, 0.1f).Dot(0.5f, 0.5f, 0.08f)
        .Dot(0.31f, 0.31f, 0.08f).Dot(0.69f, 0.31f, 0.08f).Dot(0.31f, 0.69f, 0.08f).Dot(0.69f, 0.69f, 0.08f));

    /// <summary>
    /// The thick stub starts at 0.2, within the stroke of the tank's floor at 0.18, and so looks
    /// like an outlet that grows from it.
    /// </summary>
    public static void Drain(UiObject at, Color col) => Put(at, col, "drain", static ink => Tank(ink)
        .Line(0.5f, 0.2f, 0.5f, 0.06f, 0.19f));

    /// <summary>
    /// The filling begins at 0.2, where the floor's stroke covers its edge, and ends at 0.5, below
    /// the rim at 0.66, so the vessel still reads as open.
    /// </summary>
    public static void Fill(UiObject at, Color col) => Put(at, col, "fill", static ink => Tank(ink)
        .Fill([0.2f, 0.2f, 0.8f, 0.2f, 0.8f, 0.5f, 0.2f, 0.5f]));

    /// <summary>An open vessel below a tap.</summary>
    static IconArt.Ink Tank(IconArt.Ink ink) => ink
        .Path(0.09f, [0.16f, 0.66f, 0.16f, 0.18f, 0.84f, 0.18f, 0.84f, 0.66f])
        .Line(0.34f, 0.93f, 0.66f, 0.93f, 0.1f).Line(0.5f, 0.93f, 0.5f, 0.74f, 0.11f);

    /// <summary>An empty frame, for the grips that change a shape.</summary>
    public static void Gabarit(UiObject at, Color col) => Put(at, col, "gabarit", static ink => ink
        .Box(0.1f, 0.1f, 0.8f, 0.8f, 0.1f));

    /// <summary>A padlock. No button shows it today.</summary>
    public static void Hold(UiObject at, Color col) => Put(at, col, "hold", static ink => ink
        .Box(0.2f, 0.08f, 0.6f, 0.44f, 0.1f).Arc(0.5f, 0.54f, 0.17f, 0, 0.5f, 0.09f).Dot(0.5f, 0.31f, 0.08f));

    /// <summary>
    /// Only the top sheet is a closed shape. The lower two are just front edges, starting at y = 12
    /// and y = 17, since the sheet above covers their backs.
    /// </summary>
    public static void Layers(UiObject at, Color col) => Put(at, col, "l_layers", static ink => ink.Strokes(
        "M12.83 2.18a2 2 0 0 0-1.66 0L2.6 6.08a1 1 0 0 0 0 1.83l8.58 3.91a2 2 0 0 0 1.66 0l8.58-3.9a1 1 0 0 0 0-1.83z",
        "M2 12a1 1 0 0 0 .58.91l8.6 3.91a2 2 0 0 0 1.65 0l8.58-3.9A1 1 0 0 0 22 12",
        "M2 17a1 1 0 0 0 .58.91l8.6 3.91a2 2 0 0 0 1.65 0l8.58-3.9A1 1 0 0 0 22 17"));

    /// <summary>
    /// The same bar as in Plus, so that the two signs line up when they stand side by side.
    /// </summary>
    public static void Minus(UiObject at, Color col) => Put(at, col, "l_minus", static ink => ink.Strokes("M5 12h14"));

    /// <summary>
    /// A small m at the start of a path counts as absolute in SVG. The first arrowhead thus starts
    /// at (15, 19), has its tip at (12, 22), on the end of the vertical line, and ends at (9, 19).
    /// </summary>
    public static void Move(UiObject at, Color col) => Put(at, col, "l_move", static ink => ink.Strokes(
        "M12 2v20M2 12h20", "m15 19-3 3-3-3", "m19 9 3 3-3 3", "m5 9-3 3 3 3", "m9 5 3-3 3 3"));

    /// <summary>A crossed-out triangle, for robots that hold their fire.</summary>
    public static void NoFire(UiObject at, Color col) => Put(at, col, "nofire", static ink => ink
        .Circle(0.5f, 0.5f, 0.43f, 0.09f).Fill([0.38f, 0.28f, 0.38f, 0.72f, 0.74f, 0.5f]).Line(0.2f, 0.8f, 0.8f, 0.2f, 0.09f));

    /// <summary>Bubbles.</summary>
    public static void Oxygen(UiObject at, Color col) => Put(at, col, "oxygen", static ink => ink
        .Circle(0.36f, 0.34f, 0.26f, 0.1f).Circle(0.76f, 0.64f, 0.16f, 0.1f).Dot(0.42f, 0.86f, 0.1f));

    /// <summary>
    /// The shaft runs from 0.3 to 0.7, a little into both heads, whose bases lie at 0.34 and 0.66;
    /// this keeps the joints closed.
    /// </summary>
    public static void Patrol(UiObject at, Color col) => Put(at, col, "patrol", static ink => ink
        .Line(0.3f, 0.5f, 0.7f, 0.5f, 0.12f)
        .Fill([0.02f, 0.5f, 0.34f, 0.24f, 0.34f, 0.76f]).Fill([0.98f, 0.5f, 0.66f, 0.24f, 0.66f, 0.76f]));

    public static void Pause(UiObject at, Color col) => Put(at, col, "pause", static ink => ink
        .Fill([0.2f, 0.12f, 0.41f, 0.12f, 0.41f, 0.88f, 0.2f, 0.88f])
        .Fill([0.59f, 0.12f, 0.8f, 0.12f, 0.8f, 0.88f, 0.59f, 0.88f]));

    /// <summary>An arrow down into a bowl.</summary>
    public static void Pay(UiObject at, Color col) => Put(at, col, "pay", static ink => ink
        .Arc(0.5f, 0.36f, 0.3f, 0.5f, 1, 0.09f).Line(0.1f, 0.38f, 0.26f, 0.38f, 0.09f).Line(0.74f, 0.38f, 0.9f, 0.38f, 0.09f)
        .Fill([0.4f, 0.82f, 0.6f, 0.82f, 0.6f, 0.98f, 0.4f, 0.98f])
        .Line(0.5f, 0.7f, 0.5f, 0.46f, 0.11f).Fill([0.5f, 0.24f, 0.3f, 0.48f, 0.7f, 0.48f]));

    /// <summary>
    /// The battery's case is drawn as two open halves that stop short of the middle, so that its
    /// outline doesn't run through the bolt.
    /// </summary>
    public static void PayFast(UiObject at, Color col) => Put(at, col, "l_battery-charging", static ink => ink.Strokes(
        "m11 7-3 5h4l-3 5", "M14.856 6H16a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-2.935", "M22 14v-4",
        "M5.14 18H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2h2.936"));

    /// <summary>
    /// The pieces are joined into one path, so what stands at each seam matters. A piece that opens
    /// with a letter needs no space before it. The two that open with a number do: without the
    /// space, "-3" and "2.124" would be read as -32.124, and the arcs after it would get wrong
    /// values.
    /// </summary>
    public static void Peace(UiObject at, Color col) => Put(at, col, "l_heart-handshake", static ink => ink.Strokes(
        "M19.414 14.414C21 12.828 22 11.5 22 9.5a5.5 5.5 0 0 0-9.591-3.676.6.6 0 0 1-.818.001" +
        "A5.5 5.5 0 0 0 2 9.5c0 2.3 1.5 4 3 5.5l5.535 5.362a2 2 0 0 0 2.879.052 2.12 2.12 0 0 0-.004-3 2.124 2.124 0 1 0 3-3 " +
        "2.124 2.124 0 0 0 3.004 0 2 2 0 0 0 0-2.828l-1.881-1.882a2.41 2.41 0 0 0-3.409 0l-1.71 1.71a2 2 0 0 1-2.828 0 " +
        "2 2 0 0 1 0-2.828l2.823-2.762"));

    public static void Plus(UiObject at, Color col) => Put(at, col, "l_plus", static ink => ink.Strokes("M5 12h14M12 5v14"));

    /// <summary>
    /// The arrow ends at 17, above a bar at 21. PourOut puts the bar at the top, at 3, and lets the
    /// arrow leave it; the place of the bar is what tells the two apart.
    /// </summary>
    public static void PourIn(UiObject at, Color col) => Put(at, col, "l_arrow-down-to-line", static ink => ink.Strokes(
        "M12 17V3", "m6 11 6 6 6-6", "M19 21H5"));

    public static void PourOut(UiObject at, Color col) => Put(at, col, "l_arrow-down-from-line", static ink => ink.Strokes(
        "M19 3H5", "M12 21V7", "m6 15 6 6 6-6"));

    public static void Shake(UiObject at, Color col) => Put(at, col, "l_vibrate", static ink => ink.Strokes(
        "m2 8 2 2-2 2 2 2-2 2", "m22 8-2 2 2 2-2 2 2 2",
        "M10 5h4a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-4a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2z"));

    /// <summary>What is left of a dome, and shards that fly off.</summary>
    public static void Shatter(UiObject at, Color col) => Put(at, col, "shatter", static ink => ink
        .Line(0.06f, 0.07f, 0.94f, 0.07f, 0.1f)
        .Fill([0.12f, 0.1f, 0.34f, 0.1f, 0.34f, 0.3f, 0.24f, 0.28f, 0.12f, 0.46f])
        .Fill([0.66f, 0.1f, 0.88f, 0.1f, 0.88f, 0.38f, 0.78f, 0.48f, 0.66f, 0.26f])
        .Line(0.5f, 0.42f, 0.5f, 0.62f, 0.1f).Line(0.36f, 0.6f, 0.22f, 0.8f, 0.1f).Line(0.64f, 0.64f, 0.78f, 0.84f, 0.1f)
        .Line(0.48f, 0.84f, 0.46f, 0.93f, 0.1f));

    /// <summary>
    /// The first path is the spiral: numbers that follow an arc without a new letter are further
    /// arcs. Radii of 6, 4 and 2 lead x from 2 to 14, back to 6 and on to 10.
    /// </summary>
    public static void Snail(UiObject at, Color col) => Put(at, col, "l_snail", static ink => ink.Strokes(
        "M2 13a6 6 0 1 0 12 0 4 4 0 1 0-8 0 2 2 0 0 0 4 0", "M2 13a8 8 0 1 1 16 0a8 8 0 1 1-16 0",
        "M2 21h12c4.4 0 8-3.6 8-8V7a2 2 0 1 0-4 0v6", "m18 3 1.1 2.2", "m22 3-1.1 2.2"));

    /// <summary>The world's speed, as a clock and a number.</summary>
    public static void Speed(UiObject at, Color col, float speed) =>
        Marked(at, col, MarkIcon.Clock, Maths.RoundInt(speed).ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// The invariant culture is needed because MarkSet.Number skips characters it has no glyph for:
    /// with a decimal comma, 1.5 would be shown as 15. The format keeps at most two decimals and
    /// drops trailing zeros, so 2 gives "2" and 0.25 gives "0.25".
    /// </summary>
    public static void ZoomMark(UiObject at, Color col, float zoom) =>
        Marked(at, col, MarkIcon.None, zoom.ToString("0.##", CultureInfo.InvariantCulture));

    /// <summary>Two thick bars. No button shows them today.</summary>
    public static void Stand(UiObject at, Color col) => Put(at, col, "stand", static ink => ink
        .Line(0.32f, 0.16f, 0.32f, 0.84f, 0.19f).Line(0.68f, 0.16f, 0.68f, 0.84f, 0.19f));

    /// <summary>A ball and a post on the ground, for letting robots work without driving.</summary>
    public static void Still(UiObject at, Color col) => Put(at, col, "still", static ink => ink
        .Line(0.05f, 0.08f, 0.95f, 0.08f, 0.1f).Circle(0.3f, 0.38f, 0.2f, 0.1f)
        .Fill([0.64f, 0.12f, 0.88f, 0.12f, 0.88f, 0.78f, 0.64f, 0.78f]));

    public static void Tips(UiObject at, Color col) => Put(at, col, "l_message-square", static ink => ink.Strokes(
        "M22 17a2 2 0 0 1-2 2H6.828a2 2 0 0 0-1.414.586l-2.202 2.202A.71.71 0 0 1 2 21.286V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2z"));

    /// <summary>
    /// The arc's last line ends at (3, 13), which is the corner of the arrowhead; shift both
    /// together.
    /// </summary>
    public static void UndoStep(UiObject at, Color col) => Put(at, col, "l_undo", static ink => ink.Strokes(
        "M3 7v6h6", "M21 17a9 9 0 0 0-9-9 9 9 0 0 0-6 2.3L3 13"));

    /// <summary>A flower with a drooping head.</summary>
    public static void Wilt(UiObject at, Color col) => Put(at, col, "wilt", static ink => ink
        .Line(0.08f, 0.07f, 0.92f, 0.07f, 0.1f).Line(0.34f, 0.07f, 0.34f, 0.7f, 0.1f).Arc(0.51f, 0.7f, 0.17f, 0, 0.5f, 0.1f)
        .Fill([0.68f, 0.72f, 0.5f, 0.5f, 0.54f, 0.3f, 0.68f, 0.4f, 0.82f, 0.3f, 0.86f, 0.5f])
        .Fill([0.34f, 0.5f, 0.16f, 0.46f, 0.04f, 0.2f, 0.26f, 0.26f]));

    /// <summary>A square that bursts, for breaking one machine or all.</summary>
    public static void WipeCrew(UiObject at, Color col) => Put(at, col, "wipecrew", static ink => Rays(ink, 8)
        .Fill([0.38f, 0.38f, 0.62f, 0.38f, 0.62f, 0.62f, 0.38f, 0.62f]));

    /// <summary>A creature that bursts, for killing one or all.</summary>
    public static void WipeFoes(UiObject at, Color col) => Put(at, col, "wipefoes", static ink => Rays(ink, 6)
        .Circle(0.5f, 0.47f, 0.13f, 0.1f).Line(0.4f, 0.58f, 0.34f, 0.7f, 0.07f).Line(0.6f, 0.58f, 0.66f, 0.7f, 0.07f));

    /// <summary>Draws short rays around the middle, beginning with the one to the right.</summary>
    static IconArt.Ink Rays(IconArt.Ink ink, int count)
    {
        // Distances from the centre. Rays end at 0.45, so half a stroke more still stays within
        // the square, and they start at 0.34, outside the bodies that WipeCrew and WipeFoes draw
        // in the middle.
        const float FROM = 0.34f, TO = 0.45f, STROKE = 0.09f;
        for (int i = 0; i < count; i++)
        {
            // Spreads the rays evenly over a full turn: 8 are 45 degrees apart, 6 are 60. The
            // product with PI comes first, so i / count is never a division of whole numbers.
            var way = Maths.Direction(2 * Maths.PI * i / count);
            Vector2 a = new Vector2(0.5f) + FROM * way, b = new Vector2(0.5f) + TO * way;
            ink.Line(a.X, a.Y, b.X, b.Y, STROKE);
        }
        // Handed back so that the caller can go on and draw the body in the same chain.
        return ink;
    }
}
