/*
 * Draws tools, machines, creatures, plants and buildings for the buttons, mostly as a single layer
 * made by one Put. A layer has one tint, so a picture of several colours stacks several, and the
 * order of the calls decides what covers what. CreaturePick and RobotPick lay a badge over a head
 * taken from a sheet, and Bodies splits one row of bars between a lit and an unlit layer. Layers
 * are only added here, so the slot has to be emptied before it is painted again. Keys are shared
 * with the other icons of the class, and a new drawing needs one that isn't taken.
 */
namespace Tarnwel;

// Icons of what is in the world, and of what can be done there.
public static partial class CheatIcons
{
    // A badge is a small plus. These are shares of the slot's width.

    /// <summary>X and y of a badge's middle.</summary>
    const float BADGE = 0.19f;

    /// <summary>Length of a badge's arms, and the width of their strokes without and with the dark rim.</summary>
    const float BADGE_ARM = 0.17f, BADGE_STROKE = 0.09f, BADGE_RIM = 0.19f;

    public static void Backpack(UiObject at, Color col) => Put(at, col, "l_backpack", static ink => ink.Strokes(
        "M4 10a4 4 0 0 1 4-4h8a4 4 0 0 1 4 4v10a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z", "M8 10h8M8 18h8",
        "M8 22v-6a2 2 0 0 1 2-2h4a2 2 0 0 1 2 2v6", "M9 6V4a2 2 0 0 1 2-2h2a2 2 0 0 1 2 2v2"));

    /// <summary>An infinity sign, for endless energy.</summary>
    public static void Bolt(UiObject at, Color col) => Put(at, col, "inf", static ink => ink
        .Circle(0.27f, 0.5f, 0.18f, 0.12f).Circle(0.73f, 0.5f, 0.18f, 0.12f)
        .Line(0.43f, 0.56f, 0.57f, 0.44f, 0.12f));

    public static void Bug(UiObject at, Color col) => Put(at, col, "bug", static ink =>
    {
        ink.Dot(0.5f, 0.36f, 0.24f).Dot(0.5f, 0.5f, 0.22f).Dot(0.5f, 0.74f, 0.13f);
        // Draws one half of the feelers and legs per pass; side turns the sign of each distance
        // from the middle, which keeps the halves mirrored.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // On the left, hip is 0.3 and foot 0.08; on the right, 0.7 and 0.92. The feelers also
            // end at hip, so a change to it moves them along with the legs.
            float hip = 0.5f + 0.2f * side, foot = 0.5f + 0.42f * side;
            ink.Line(0.5f + 0.06f * side, 0.8f, hip, 0.95f, 0.07f)
                .Line(hip, 0.56f, foot, 0.74f, 0.08f).Line(hip, 0.42f, foot, 0.42f, 0.08f).Line(hip, 0.28f, foot, 0.1f, 0.08f);
        }
    });

    /// <summary>A watering can.</summary>
    public static void Can(UiObject at, Color col) => Put(at, col, "can", static ink => ink
        .Fill([0.22f, 0.1f, 0.7f, 0.1f, 0.66f, 0.7f, 0.26f, 0.7f])
        .Arc(0.46f, 0.74f, 0.2f, 0, 0.5f, 0.08f)
        .Line(0.66f, 0.3f, 0.9f, 0.7f, 0.1f).Line(0.8f, 0.78f, 0.98f, 0.64f, 0.08f));

    /// <summary>An arrow against a wall, for creatures that attack.</summary>
    public static void Charge(UiObject at, Color col) => Put(at, col, "charge", static ink => ink
        .Line(0.1f, 0.1f, 0.1f, 0.9f, 0.13f).Line(0.44f, 0.5f, 0.94f, 0.5f, 0.13f)
        .Fill([0.24f, 0.5f, 0.56f, 0.78f, 0.56f, 0.22f]));

    /// <summary>
    /// The first point is repeated at the end to close the outline. The Line across joins the two
    /// side corners, so its height must stay equal to theirs, 0.62.
    /// </summary>
    public static void Crystal(UiObject at, Color col) => Put(at, col, "crystal", static ink => ink
        .Path(0.1f, [0.07f, 0.62f, 0.27f, 0.88f, 0.73f, 0.88f, 0.93f, 0.62f, 0.5f, 0.1f, 0.07f, 0.62f])
        .Line(0.07f, 0.62f, 0.93f, 0.62f, 0.08f));

    /// <summary>
    /// The tip keeps its own colour whatever col is, which takes a second layer with a second key.
    /// </summary>
    public static void Drill(UiObject at, Color col)
    {
        Put(at, col, "drill", static ink => ink.Line(0.08f, 0.12f, 0.34f, 0.38f, 0.13f).Line(0.3f, 0.52f, 0.48f, 0.34f, 0.1f));
        // The base of the tip runs parallel to the short cross stroke of the body and stands clear
        // of it, so the two colours don't touch.
        Put(at, DRILL_TIP, "drill_tip", static ink => ink.Fill([0.408f, 0.632f, 0.592f, 0.448f, 0.95f, 0.96f]));
    }

    /// <summary>
    /// Arc takes its angles in turns, and 0.5 to 1 is the lower half. With radius 0.28 about x 0.5
    /// it ends at 0.22 and 0.78, exactly where the two walls come down; the three numbers must
    /// change together.
    /// </summary>
    public static void Flask(UiObject at, Color col) => Put(at, col, "flask", static ink => ink
        .Line(0.12f, 0.9f, 0.88f, 0.9f, 0.1f).Line(0.22f, 0.9f, 0.22f, 0.44f, 0.09f).Line(0.78f, 0.9f, 0.78f, 0.44f, 0.09f)
        .Arc(0.5f, 0.44f, 0.28f, 0.5f, 1, 0.09f));

    /// <summary>A house with a lightning bolt in it.</summary>
    public static void Gate(UiObject at, Color col) => Put(at, col, "plant", static ink => ink
        .Line(0.04f, 0.08f, 0.96f, 0.08f, 0.1f)
        .Path(0.09f, [0.14f, 0.08f, 0.14f, 0.6f, 0.5f, 0.92f, 0.86f, 0.6f, 0.86f, 0.08f])
        .Fill([0.58f, 0.72f, 0.32f, 0.42f, 0.48f, 0.42f, 0.42f, 0.18f, 0.68f, 0.5f, 0.52f, 0.5f]));

    /// <summary>A plus sign, for explanations that can be shown.</summary>
    public static void Guide(UiObject at, Color col) => Put(at, col, "guide", static ink => ink
        .Line(0.07f, 0.5f, 0.93f, 0.5f, 0.12f).Line(0.5f, 0.24f, 0.5f, 0.76f, 0.12f));

    /// <summary>
    /// The head lies square across the diagonal. Its near edge crosses the handle at 0.58, and the
    /// handle runs on to 0.62, so no gap shows between them.
    /// </summary>
    public static void Hammer(UiObject at, Color col) => Put(at, col, "hammer", static ink => ink
        .Line(0.1f, 0.1f, 0.62f, 0.62f, 0.13f).Fill([0.36f, 0.8f, 0.5f, 0.94f, 0.94f, 0.5f, 0.8f, 0.36f]));

    /// <summary>
    /// Box takes a corner, then width and height: 0.05 + 0.9 reaches 0.95 and 0.22 + 0.56 reaches
    /// 0.78, which centres the note on the ring at 0.5.
    /// </summary>
    public static void Money(UiObject at, Color col) => Put(at, col, "money", static ink => ink
        .Box(0.05f, 0.22f, 0.9f, 0.56f, 0.08f).Circle(0.5f, 0.5f, 0.13f, 0.08f)
        .Fill([0.15f, 0.45f, 0.25f, 0.45f, 0.25f, 0.55f, 0.15f, 0.55f])
        .Fill([0.75f, 0.45f, 0.85f, 0.45f, 0.85f, 0.55f, 0.75f, 0.55f]));

    public static void Parade(UiObject at, Color col) => Put(at, col, "parade", static ink =>
    {
        ink.Line(0.06f, 0.1f, 0.94f, 0.1f, 0.08f);
        // Each x is the middle of one figure. Bodies are 0.2 wide and stand 0.3 apart, which
        // leaves gaps of 0.1 and fills the row from 0.1 to 0.9.
        foreach (float x in (ReadOnlySpan<float>)[0.2f, 0.5f, 0.8f])
            ink.Fill([x - 0.1f, 0.3f, x + 0.1f, 0.3f, x + 0.1f, 0.56f, x - 0.1f, 0.56f])
                .Fill([x - 0.065f, 0.62f, x + 0.065f, 0.62f, x + 0.065f, 0.76f, x - 0.065f, 0.76f])
                .Line(x - 0.06f, 0.3f, x - 0.06f, 0.12f, 0.06f).Line(x + 0.06f, 0.3f, x + 0.06f, 0.12f, 0.06f);
    });

    public static void Plank(UiObject at, Color col) => Put(at, col, "plank", static ink => ink
        .Line(0.22f, 0.93f, 0.78f, 0.93f, 0.1f).Box(0.28f, 0.07f, 0.44f, 0.7f, 0.09f)
        .Dot(0.5f, 0.2f, 0.06f).Dot(0.5f, 0.42f, 0.06f).Dot(0.5f, 0.64f, 0.06f));

    /// <summary>
    /// The fins are mirrored about x 0.5, as 0.12 and 0.88 are, so a change to one needs its
    /// counterpart in the other. At the foot they stop at 0.34 and 0.66, 0.02 short of the hull,
    /// which leaves a thin seam.
    /// </summary>
    public static void Rocket(UiObject at, Color col) => Put(at, col, "rocket", static ink => ink
        .Fill([0.36f, 0.28f, 0.64f, 0.28f, 0.66f, 0.66f, 0.58f, 0.86f, 0.5f, 0.98f, 0.42f, 0.86f, 0.34f, 0.66f])
        .Fill([0.32f, 0.52f, 0.12f, 0.2f, 0.34f, 0.28f]).Fill([0.68f, 0.52f, 0.88f, 0.2f, 0.66f, 0.28f])
        .Line(0.42f, 0.18f, 0.42f, 0.06f, 0.08f).Line(0.58f, 0.18f, 0.58f, 0.06f, 0.08f));

    public static void Rover(UiObject at, Color col) => Put(at, col, "rover", static ink => ink
        .Fill([0.06f, 0.34f, 0.94f, 0.34f, 0.94f, 0.54f, 0.06f, 0.54f])
        .Dot(0.24f, 0.18f, 0.15f).Dot(0.76f, 0.18f, 0.15f)
        .Line(0.66f, 0.54f, 0.66f, 0.86f, 0.1f).Line(0.5f, 0.87f, 0.82f, 0.87f, 0.15f));

    /// <summary>
    /// The second, thinner path is an inner edge. It starts and ends on corners of the outline,
    /// (0.62, 0.94) and (0.56, 0.07), and has to follow them if they move.
    /// </summary>
    public static void Shard(UiObject at, Color col) => Put(at, col, "shard", static ink => ink
        .Path(0.09f, [0.62f, 0.94f, 0.86f, 0.5f, 0.56f, 0.07f, 0.16f, 0.3f, 0.34f, 0.7f, 0.62f, 0.94f])
        .Path(0.07f, [0.62f, 0.94f, 0.5f, 0.44f, 0.56f, 0.07f]));

    /// <summary>
    /// The Line at x 0.94 has two equal ends, so it shows only as a spot of the stroke's width.
    /// </summary>
    public static void Soil(UiObject at, Color col) => Put(at, col, "soil", static ink => ink
        .Fill([0.02f, 0.62f, 0.98f, 0.62f, 0.98f, 0.88f, 0.02f, 0.88f])
        .Line(0.08f, 0.43f, 0.26f, 0.43f, 0.13f).Line(0.5f, 0.43f, 0.74f, 0.43f, 0.13f).Line(0.94f, 0.43f, 0.94f, 0.43f, 0.13f)
        .Line(0.24f, 0.16f, 0.44f, 0.16f, 0.13f).Line(0.7f, 0.16f, 0.88f, 0.16f, 0.13f));

    /// <summary>
    /// The shaft goes down to 0.5, past the blade's upper edge at 0.56, so that the two overlap.
    /// </summary>
    public static void Spade(UiObject at, Color col) => Put(at, col, "spade", static ink => ink
        .Line(0.32f, 0.93f, 0.68f, 0.93f, 0.12f).Line(0.5f, 0.93f, 0.5f, 0.5f, 0.12f)
        .Fill([0.24f, 0.56f, 0.76f, 0.56f, 0.76f, 0.3f, 0.5f, 0.02f, 0.24f, 0.3f]));

    /// <summary>
    /// Both leaves start on the stem's middle line, at heights 0.32 and 0.5, below the stem's end
    /// at 0.56; this is what keeps them attached.
    /// </summary>
    public static void Sprout(UiObject at, Color col) => Put(at, col, "sprout", static ink => ink
        .Line(0.1f, 0.08f, 0.9f, 0.08f, 0.1f).Line(0.5f, 0.08f, 0.5f, 0.56f, 0.1f)
        .Fill([0.5f, 0.32f, 0.42f, 0.6f, 0.06f, 0.72f, 0.14f, 0.42f])
        .Fill([0.5f, 0.5f, 0.56f, 0.82f, 0.94f, 0.96f, 0.88f, 0.6f]));

    public static void Target(UiObject at, Color col) => Put(at, col, "target", static ink => ink
        .Circle(0.5f, 0.5f, 0.44f, 0.09f).Circle(0.5f, 0.5f, 0.24f, 0.09f).Dot(0.5f, 0.5f, 0.08f));

    /// <summary>
    /// The outer arms branch off the middle one at (0.5, 0.66) and mirror each other: 0.24 and
    /// 0.76, then 0.12 and 0.88.
    /// </summary>
    public static void Tentacles(UiObject at, Color col) => Put(at, col, "tentacles", static ink => ink
        .Line(0.5f, 0.92f, 0.5f, 0.1f, 0.12f)
        .Path(0.11f, [0.5f, 0.66f, 0.24f, 0.5f, 0.12f, 0.1f]).Path(0.11f, [0.5f, 0.66f, 0.76f, 0.5f, 0.88f, 0.1f]));

    /// <summary>A broad machine without a neck, on two legs.</summary>
    public static void Titan(UiObject at, Color col) => Put(at, col, "titan", static ink => ink
        .Fill([0.36f, 0.8f, 0.64f, 0.8f, 0.64f, 0.98f, 0.36f, 0.98f])
        .Fill([0.12f, 0.46f, 0.88f, 0.46f, 0.88f, 0.74f, 0.12f, 0.74f])
        .Line(0.36f, 0.46f, 0.26f, 0.14f, 0.12f).Line(0.64f, 0.46f, 0.74f, 0.14f, 0.12f)
        .Line(0.12f, 0.08f, 0.32f, 0.08f, 0.12f).Line(0.68f, 0.08f, 0.88f, 0.08f, 0.12f));

    /// <summary>
    /// Handle, flame and spark lie on one slanting line, y = x + 0.06, across both layers. Whoever
    /// shifts one part must keep to it, or the flame leaves the nozzle.
    /// </summary>
    public static void Torch(UiObject at, Color col)
    {
        Put(at, col, "torch", static ink => ink
            .Line(0.1f, 0.16f, 0.36f, 0.42f, 0.15f).Line(0.3f, 0.54f, 0.5f, 0.34f, 0.09f).Line(0.42f, 0.48f, 0.64f, 0.7f, 0.07f));
        Put(at, TORCH_FIRE, "torch_fire", static ink => ink.Dot(0.75f, 0.81f, 0.08f).Line(0.84f, 0.9f, 0.9f, 0.96f, 0.05f));
    }

    public static void Tower(UiObject at, Color col) => Put(at, col, "tower", static ink => TowerAt(ink, 0.5f));

    public static void TowerAtWall(UiObject at, Color col) => Put(at, col, "tower_wall", static ink =>
        TowerAt(ink, 0.64f).Fill([0.06f, 0.1f, 0.28f, 0.1f, 0.28f, 0.66f, 0.06f, 0.66f]));

    /// <summary>
    /// Draws the tower about x, for Tower in the middle and for TowerAtWall further right, to make
    /// room for the wall. The ground line doesn't move with x. The platform reaches 0.22 to each
    /// side: at 0.64 it spans 0.42 to 0.86, clear of the wall that ends at 0.28. Returns the ink so
    /// that a caller can draw on.
    /// </summary>
    static IconArt.Ink TowerAt(IconArt.Ink ink, float x) => ink
        .Line(0.06f, 0.07f, 0.94f, 0.07f, 0.1f).Fill([x - 0.17f, 0.1f, x + 0.17f, 0.1f, x + 0.07f, 0.46f, x - 0.07f, 0.46f])
        .Line(x - 0.22f, 0.48f, x + 0.22f, 0.48f, 0.1f).Circle(x, 0.75f, 0.17f, 0.09f).Dot(x, 0.75f, 0.07f);

    /// <summary>
    /// This is Charge mirrored, each x being 1 minus the one there: the wall goes from 0.1 to 0.9
    /// and the arrow's tip from 0.24 to 0.76.
    /// </summary>
    public static void ToWall(UiObject at, Color col) => Put(at, col, "towall", static ink => ink
        .Line(0.9f, 0.1f, 0.9f, 0.9f, 0.13f).Line(0.06f, 0.5f, 0.56f, 0.5f, 0.13f)
        .Fill([0.76f, 0.5f, 0.44f, 0.78f, 0.44f, 0.22f]));

    /// <summary>
    /// After the stem come three grains of one side, the one at the tip, and three of the other
    /// side. Within a side the same shape is repeated 4 units further right and 4 higher, as the
    /// starts 3.47 12.53, 7.47 8.53 and 11.47 4.53 show.
    /// </summary>
    public static void Wheat(UiObject at, Color col) => Put(at, col, "l_wheat", static ink => ink.Strokes(
        "M2 22 16 8", "M3.47 12.53 5 11l1.53 1.53a3.5 3.5 0 0 1 0 4.94L5 19l-1.53-1.53a3.5 3.5 0 0 1 0-4.94",
        "M7.47 8.53 9 7l1.53 1.53a3.5 3.5 0 0 1 0 4.94L9 15l-1.53-1.53a3.5 3.5 0 0 1 0-4.94",
        "M11.47 4.53 13 3l1.53 1.53a3.5 3.5 0 0 1 0 4.94L13 11l-1.53-1.53a3.5 3.5 0 0 1 0-4.94",
        "M20 2h2v2a4 4 0 0 1-4 4h-2V6a4 4 0 0 1 4-4",
        "M11.47 17.47 13 19l-1.53 1.53a3.5 3.5 0 0 1-4.94 0L5 19l1.53-1.53a3.5 3.5 0 0 1 4.94 0",
        "M15.47 13.47 17 15l-1.53 1.53a3.5 3.5 0 0 1-4.94 0L9 15l1.53-1.53a3.5 3.5 0 0 1 4.94 0",
        "M19.47 9.47 21 11l-1.53 1.53a3.5 3.5 0 0 1-4.94 0L13 11l1.53-1.53a3.5 3.5 0 0 1 4.94 0"));

    /// <summary>A head in a helmet.</summary>
    public static void Worker(UiObject at, Color col) => Put(at, col, "worker", static ink => ink
        .Fill([0.2f, 0.58f, 0.24f, 0.8f, 0.4f, 0.94f, 0.6f, 0.94f, 0.76f, 0.8f, 0.8f, 0.58f])
        .Line(0.08f, 0.53f, 0.92f, 0.53f, 0.1f).Arc(0.5f, 0.42f, 0.26f, 0.5f, 1, 0.1f));

    /// <summary>
    /// The head comes first so that the badge lies over it. Neither takes col, so the picture looks
    /// the same whatever colour is passed.
    /// </summary>
    public static void CreaturePick(UiObject at, Color col)
    {
        Head(at, "head_boogie");
        Badge(at, "pick_plus", PICK_PLUS);
    }

    public static void RobotPick(UiObject at, Color col)
    {
        Head(at, "head_soldier");
        Badge(at, "robot_plus", ROBOT_PLUS);
    }

    /// <summary>Shows a creature's or robot's head in the upper right part of the slot.</summary>
    static void Head(UiObject at, string sheet)
    {
        // Without the sprite no head is added, and the caller's badge stands alone. White keeps
        // the sheet's own colours. The longer side of the drawn part becomes 1.1 slots, so about
        // the middle 0.68 it spans 0.13 to 1.23, past the slot's edge.
        if (Tex.One(sheet) is { } sprite) Inked(at, "head", sprite, Color.White, size: 1.1f, middle: new(0.68f));
    }

    /// <summary>Adds a plus in the lower left corner.</summary>
    static void Badge(UiObject at, string key, Color color)
    {
        // The rim has to be laid before the plus, which would otherwise be hidden. Strokes of 0.19
        // under 0.09 leave 0.05 of the rim to see on either side.
        Put(at, PICK_RIM, key + "_rim", static ink => BadgePlus(ink, BADGE_RIM));
        Put(at, color, key, static ink => BadgePlus(ink, BADGE_STROKE));
    }

    /// <summary>
    /// BADGE_ARM counts from the middle, so each of the two strokes runs from 0.02 to 0.36.
    /// </summary>
    static IconArt.Ink BadgePlus(IconArt.Ink ink, float stroke) => ink
        .Line(BADGE - BADGE_ARM, BADGE, BADGE + BADGE_ARM, BADGE, stroke)
        .Line(BADGE, BADGE - BADGE_ARM, BADGE, BADGE + BADGE_ARM, stroke);

    /// <summary>Shows three bars for the spare bodies, of which those that are left are lit.</summary>
    public static void Bodies(UiObject at, int left)
    {
        // The count is part of the key because the drawing depends on it; with one key for all,
        // the first count drawn would stay on show. With 2 left of 3, this layer holds bars 0 and
        // 1 and the next one bar 2.
        Put(at, ACCENT, FormattableString.Invariant($"bodies_on_{left}"), ink => Sticks(ink, 0, left));
        Put(at, BODY_OFF, FormattableString.Invariant($"bodies_off_{left}"), ink => Sticks(ink, left, Respawn.BODIES));
    }

    /// <summary>
    /// Draws the bars from the first index up to, but not including, the last. Equal bounds draw
    /// nothing, as for the lit layer when no body is left.
    /// </summary>
    static void Sticks(IconArt.Ink ink, int from, int to)
    {
        for (int i = from; i < to; i++)
        {
            // Bars and gaps are both 0.12 wide: bar 0 spans 0.2 to 0.32, bar 2 spans 0.68 to 0.8.
            // A fourth would end at 1.04, outside the slot, so a larger Respawn.BODIES needs other
            // numbers here.
            float left = 0.2f + 0.24f * i, right = 0.32f + 0.24f * i;
            ink.Fill([left, 0.16f, right, 0.16f, right, 0.84f, left, 0.84f]);
        }
    }
}
