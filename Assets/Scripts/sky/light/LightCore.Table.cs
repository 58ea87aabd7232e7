/*
 * Builds a single lookup from the name of a sheet to the lamps painted on it, each given by its
 * rectangle, colour, glow, pulse and span of frames. The rows come from L, either directly or
 * through Anywhere, which passes it a rectangle of 1000 by 1000 pixels and no radius. Table joins
 * the dictionaries of BaseLamps, MoreLamps, RocketLamps and PropLamps, then adds the series of
 * sheets whose names differ by a move or a number. The result goes into TABLE once, when the class
 * is initialised, and Listed answers from it. Nothing here follows the state of the game: a row
 * says where a lamp is and how it shines, not whether it is on.
 */
using static Tarnwel.LightCore.Pulse;

namespace Tarnwel;

// Places of the lamps on each sheet. Adjust the rows here when you repaint a sheet; tools/art writes those of props.
public static partial class LightCore
{
    /// <summary>
    /// The using static line above brings these names in, which is why rows say Blink but must
    /// write Pick.All in full. That import holds for one source file, so each file with such rows
    /// repeats it. A member of LightCore itself would win over an imported name: a constant called
    /// Blink there would hide this one in the rows. Steady is what L passes when a row names no
    /// pulse.
    /// </summary>
    public enum Pulse { Steady, Flicker, Blink, Breathe }

    /// <summary>Which pixels of its rectangle are the lamp: those of its hue, all, or none (it is only a light).</summary>
    public enum Pick { Hue, All, None }

    /// <summary>
    /// A lamp that is painted on a sheet. Tag: the group of lamps that its owner dims together (Lamps.Set). Px: its pixels,
    /// counted from a frame's upper left corner. From, To: the first and last frame that show it. Without a Radius it lights
    /// nothing around it.
    /// </summary>
    public readonly record struct Lamp(string Tag, RectInt Px, Color Col, float Radius, float Power, Pulse Pulse, Pick Pick,
        int From, int To);

    /// <summary>Colours of the lamps.</summary>
    const int CYAN = 0x56C8EC, AMBER = 0xFFB264, WINDOW = 0xF0A04C, COLD = 0xA8D4FF, RED = 0xFF3A30, GREEN = 0x78F06C,
        ACID = 0xA8F03C;

    /// <summary>
    /// Filled during the static initialisation of LightCore, so an exception while the rows are
    /// built, such as one for a repeated sheet, makes the whole class unusable, Tick included, and
    /// not just the lamps. The order of static fields across the parts of a partial class isn't
    /// defined, so rows should keep to constants and literals, as these do, and not read another
    /// static field. Readonly protects the reference only: the dictionary and its arrays can still
    /// be changed by whoever holds them. Keys are matched exactly, with case: "HQ" would not find
    /// "hq".
    /// </summary>
    internal static readonly Dictionary<string, Lamp[]> TABLE = Table();

    /// <summary>Whether the table has lamps for a sheet.</summary>
    public static bool Listed(string sheet) => TABLE.ContainsKey(sheet);

    /// <summary>
    /// A lamp's row in the tables: left, top, width and height of its pixels, and its colour; then, if it lights what is around,
    /// the radius in pixels and the strength of that; and the first and last frame that have the lamp.
    /// </summary>
    static Lamp L(string tag, int x, int y, int w, int h, int rgb, float radius = 0, float power = 0, Pulse pulse = Steady,
        Pick pick = Pick.Hue, int from = 0, int to = int.MaxValue) =>
        new(tag, new(x, y, w, h), Color32.Of(rgb), radius, power, pulse, pick, from, to);

    /// <summary>All pixels of this hue, wherever they are on the picture.</summary>
    static Lamp Anywhere(string tag, int rgb, Pulse pulse = Steady) => L(tag, 0, 0, 1000, 1000, rgb, pulse: pulse);

    /// <summary>
    /// Works in two steps whose order matters. The joined parts come first, and the loops then
    /// assign by key, so a generated entry silently replaces a handwritten one of the same name. To
    /// give one sheet of a series its own lamps, set it after the loops. The first loop splits its
    /// string at single spaces and yields names such as "titan_walk0_torso", each with two lamps
    /// over the same area, told apart by hue and tag. A double space there would add an entry for
    /// an empty move.
    /// </summary>
    static Dictionary<string, Lamp[]> Table()
    {
        // This constructor throws if two of the parts hold the same key, so a sheet must have its
        // rows in one part only. Within a part the rule is different: the ["name"] = form assigns,
        // so the later of two equal names wins without an error and the earlier lamps are lost.
        var table = new Dictionary<string, Lamp[]>(BaseLamps().Concat(MoreLamps()).Concat(RocketLamps()).Concat(PropLamps()));
        foreach (string move in "idle walk0 walk1 start stomp fold0 fold1 stop0 stop16 stop32 stop48".Split(' '))
            table[$"titan_{move}_torso"] = [Anywhere("огни", CYAN), Anywhere("знак", 0x50AA64)];
        // Covers "colossus_gun0" to "colossus_gun5", the bound being exclusive. A gun numbered 6
        // would get no entry from here until the bound is raised. The lamps have hue and place but
        // no radius, so they light nothing around them.
        for (int gun = 0; gun < 6; gun++) table["colossus_gun" + gun] = [Anywhere("огни", CYAN)];
        return table;
    }

    /// <summary>
    /// Several lamps may share a rectangle, because by default a lamp takes just the pixels of its
    /// own hue: the upper deck of "hq" has an amber and a cyan row over the same 116 by 3 pixels.
    /// The zeros before a pulse only fill the places of radius and power, as arguments go by
    /// position. On "wall" the lantern has one row per frame, with from equal to to: at frame 0 it
    /// is at y 46 with radius 30, at frame 3 at y 21 with radius 68. When the wall is repainted,
    /// these four rows must move with its frames.
    /// </summary>
    static Dictionary<string, Lamp[]> BaseLamps() => new()
    {
        ["hq"] =
        [
            // tag    x    y    w    h   colour  radius power
            L("огни", 32,  16,  5,   5,  CYAN,   26,  0.8f, Blink),     // mast
            L("огни", 63,  47,  84,  13, WINDOW, 80,  0.6f, Flicker),   // bridge
            L("огни", 77,  55,  56,  4,  CYAN,   0,   0,    Flicker),   // its screens
            L("огни", 47,  77,  116, 3,  AMBER,  90,  0.5f),            // upper deck
            L("огни", 47,  77,  116, 3,  CYAN),
            L("огни", 54,  90,  25,  12, WINDOW),                       // storey
            L("огни", 137, 90,  25,  12, WINDOW),
            L("огни", 99,  91,  18,  18, CYAN,   0,   0,    Breathe),   // core
            L("огни", 49,  135, 8,   2,  AMBER),                        // floodlights
            L("огни", 104, 137, 8,   2,  AMBER),
            L("огни", 159, 135, 8,   2,  AMBER),
            L("огни", 169, 190, 6,   5,  WINDOW),                       // shed
            L("огни", 186, 184, 19,  10, WINDOW, 85,  0.7f),
        ],
        ["lab_dome"] =
        [
            L("вода", 38,  21,  148, 66, 0x54C088, 120, 0.55f, Breathe),
            L("вода", 50,  24,  116, 58, 0xFFD058),                     // gills
            L("вода", 50,  24,  116, 58, 0xF0F4D0),                     // swimmers
            L("огни", 95,  10,  34,  6,  GREEN,  0,   0,    Blink),     // hatch
            L("окна", 20,  105, 26,  12, WINDOW, 50,  0.5f),
            L("огни", 74,  103, 6,   6,  AMBER,  40,  0.5f),            // porch
            L("огни", 144, 103, 6,   6,  AMBER,  40,  0.5f),
            L("вода", 7,   62,  14,  24, 0x54C088, 40, 0.4f, Breathe),  // pump
            L("огни", 206, 10,  9,   9,  GREEN,  45,  0.6f, Breathe),   // mast
            L("огни", 170, 26,  36,  12, 0xFFD058, 50, 0.4f),           // lanterns
            L("огни", 183, 28,  11,  10, GREEN),
        ],
        ["twin_fly"] = [Anywhere("огни", CYAN)],
        ["twin_legs"] = [Anywhere("огни", CYAN)],
        ["factory"] =
        [
            L("окна", 17,  57,  138, 9,  COLD,     110, 0.5f, Flicker), // skylights
            L("окна", 127, 105, 22,  20, 0xFF6A3C, 110, 1.4f, Flicker), // furnace
            L("окна", 32,  116, 11,  11, COLD,     60,  0.5f),          // porthole
            L("пояс", 63,  76,  42,  10, CYAN,     50,  0.5f, Breathe), // sign
            L("пояс", 84,  31,  24,  11, CYAN,     44,  0.7f),          // visor
            L("пояс", 91,  7,   6,   6,  RED,      26,  0.9f, Blink),
        ],
        ["base"] = // the charge station; the base itself is "hq"
        [
            L("кольца", 63, 54, 14, 36, CYAN,  60, 0.5f, Breathe, Pick.None), // tank
            L("огни",   67, 9,  6,  14, CYAN,  30, 0.3f, Flicker),      // insulators
            L("пояс",   74, 98, 4,  4,  GREEN, 24, 0.6f),
        ],
        ["annex"] = [L("огни", 31, 17, 10, 6, CYAN, 40, 0.5f, Breathe)],
        ["wall"] =
        [
            L("огни",   16, 5,  6, 5, CYAN, 0,  0,    Steady, Pick.Hue,  from: 3, to: 3),
            L("фонарь", 17, 46, 4, 4, CYAN, 30, 0.5f, Steady, Pick.None, from: 0, to: 0),
            L("фонарь", 17, 43, 4, 4, CYAN, 44, 0.6f, Steady, Pick.None, from: 1, to: 1),
            L("фонарь", 17, 27, 4, 4, CYAN, 56, 0.7f, Steady, Pick.None, from: 2, to: 2),
            L("фонарь", 17, 21, 4, 4, CYAN, 68, 0.8f, Steady, Pick.None, from: 3, to: 3),
        ],
        ["conv_tower_lights"] = [L("огни", 19, 22, 4, 4, GREEN, 48, 0.6f, Steady, Pick.None)],
        ["hq_drone_body"] =    [Anywhere("огни", CYAN)],
        ["hq_drone_nac_l"] =   [Anywhere("огни", CYAN)],
        ["hq_drone_nac_r"] =   [Anywhere("огни", CYAN)],
        ["turret_fold"] =      [Anywhere("огни", 0x68CCE8)],
        ["turret_tank_roll"] = [Anywhere("огни", 0x68CCE8)],
    };

    /// <summary>
    /// Where a glow changes with the frames, the spans are inclusive and must neither overlap nor
    /// leave a gap: "acid_fruit_flat" has radius 30 for frames 0 to 4, 20 for 5 to 9 and 12 for 10
    /// to 12, and no lamp from 13 on. Anywhere takes no radius, so "acid_fruit" adds one using
    /// with, which copies the lamp and changes the copy. "sand_oracle" instead pairs the painted
    /// pixels with a separate Pick.None row, which puts the glow at a chosen spot. Lamps with equal
    /// tags dim together, so the masts of "cent_front" are numbered to be set one by one.
    /// </summary>
    static Dictionary<string, Lamp[]> MoreLamps() => new()
    {
        ["orbital_mast"] =
        [
            L("тревога", 108, 215, 2, 2, RED,      20, 0.7f, Steady, Pick.All),
            L("маяк",    81,  0,   2, 2, 0xFF5648, 12, 0.4f, Blink,  Pick.All),
        ],
        ["acid_fruit_flat"] =
        [
            L("плод", 0, 0, 22, 12, ACID, 30, 0.5f,  Breathe, Pick.Hue, from: 0,  to: 4),
            L("плод", 0, 0, 22, 12, ACID, 20, 0.3f,  Breathe, Pick.Hue, from: 5,  to: 9),
            L("плод", 0, 0, 22, 12, ACID, 12, 0.15f, Breathe, Pick.Hue, from: 10, to: 12),
        ],
        ["titan_salvo_mortar"] =    [L("ракетница", 9, 3, 32, 21, 0xF4A048, pulse: Breathe)],
        ["hive_front"] =
        [
            L("шахта",   167, 82, 10, 10, AMBER, 75, 0.55f, Steady, Pick.None),
            L("соты",    93, 55, 26, 24, WINDOW, 55, 0.6f, Breathe),
            L("соты",    225, 45, 26, 34, WINDOW, 55, 0.6f, Breathe),
            L("отсеки",  105, 110, 4, 4, AMBER, 45, 0.5f, Steady, Pick.None),
            L("отсеки",  235, 110, 4, 4, AMBER, 45, 0.5f, Steady, Pick.None),
            L("насос",   293, 132, 2, 2, AMBER, 50, 0.5f, Steady, Pick.All),
            L("шкаф",    32, 120, 2, 2, AMBER, 50, 0.4f, Steady, Pick.None),
            L("антенна", 273, 37, 3, 3, RED, 24, 0.7f, Steady, Pick.All),
        ],
        ["titan_institute"] =
        [
            L("витрины", 220, 254, 20, 10, WINDOW, 80, 0.7f, Steady, Pick.None),
            L("огни", 527, 125, 18, 18, CYAN, 50, 0.6f, Breathe),
            L("этаж табло", 748, 220, 20, 10, 0xBFEFFF, 60, 0.6f, Steady, Pick.None),
            L("цех", 84, 196, 20, 10, AMBER, 80, 0.9f, Flicker, Pick.None),
        ],
        ["titan_institute_lamps"] =
            [L("лаборатория", 480, 12, 4, 4, RED, 30, 0.8f, Blink, Pick.All), L("огни", 380, 60, 240, 240, AMBER)],
        ["titan_hatch_end_l"] = [L("огни", 9, 4, 4, 4, AMBER, 70, 0.7f, Breathe, Pick.All)],
        ["titan_hatch_end_r"] = [L("огни", 5, 4, 4, 4, AMBER, 70, 0.7f, Breathe, Pick.All)],
        ["titan_hatch_back"] =  [L("огни", 44, 142, 120, 2, CYAN)],
        ["colossus_body"] =
            [Anywhere("огни", CYAN), L("окна", 136, 97, 94, 29, WINDOW), L("окна", 41, 57, 12, 9, WINDOW)],
        ["acid_fruit"] =            [Anywhere("плод", ACID, Breathe) with { Radius = 30, Power = 0.5f }],
        ["acid_splat"] =            [Anywhere("брызги", ACID)],
        ["orbital_scanner"] =       [Anywhere("тревога", RED) with { Radius = 20, Power = 0.7f }],
        ["cent_front"] = // of the carousel
        [
            L("гирлянда", 106, 87, 216, 4, AMBER),
            L("зал",      162, 108, 4, 4, AMBER, 85, 0.6f, Steady, Pick.None),
            L("зал",      262, 108, 4, 4, AMBER, 85, 0.6f, Steady, Pick.None),
            L("площадки", 146, 196, 4, 4, CYAN, 40, 0.5f, Breathe, Pick.None),
            L("площадки", 278, 196, 4, 4, CYAN, 40, 0.5f, Breathe, Pick.None),
            L("мачта1",   296, 17, 3, 3, RED, 16, 0.6f, Steady, Pick.All),
            L("мачта2",   295, 34, 3, 3, AMBER, 16, 0.6f, Steady, Pick.All),
            L("мачта3",   126, 37, 3, 3, AMBER, 16, 0.6f, Steady, Pick.All),
            L("мачта4",   141, 49, 3, 3, CYAN, 16, 0.6f, Steady, Pick.All),
            L("щиток1",   130, 148, 3, 2, AMBER, pick: Pick.All),
            L("щиток2",   130, 151, 3, 2, CYAN, pick: Pick.All),
            L("щиток3",   130, 154, 3, 2, RED, pick: Pick.All),
        ],
        ["cent_tower"] =            [L("топка", 63, 106, 16, 16, WINDOW, 45, 0.6f, Flicker),
                                     L("фонарь", 43, 80, 6, 3, AMBER, 70, 0.7f, Steady, Pick.All)],
        ["caravan_camp"] =          [L("огни", 44, 28, 3, 4, AMBER, 60, 0.7f, Flicker),
                                     L("огни", 93, 21, 3, 4, AMBER, 80, 0.7f, Flicker)],
        ["glassworks"] =
        [
            L("витраж", 972, 114, 20, 20, AMBER,    130, 0.6f, Breathe, Pick.None),
            L("тигель", 239, 148, 20, 20, AMBER,    100, 0.6f, Flicker, Pick.None),
            L("шар",    1382, 106, 20, 20, 0x74D4C8, 110, 0.4f, Breathe, Pick.None),
        ],
        ["sand_oracle"] =
        [
            Anywhere("глаз", 0x7ED4CA),
            L("глаз", 134, 50,  20, 20, 0x7ED4CA, 70, 0.7f, Breathe, Pick.None),
            L("часы", 54,  160, 20, 20, AMBER,    50, 0.6f, Breathe, Pick.None),
            L("часы", 134, 160, 20, 20, AMBER,    50, 0.6f, Breathe, Pick.None),
            L("часы", 214, 160, 20, 20, AMBER,    50, 0.6f, Breathe, Pick.None),
        ],
        ["sand_oracle_apex"] =      [L("глаз", 10, 13, 10, 14, 0x7ED4CA, 45, 0.6f, Breathe)],
        ["outpost_beacon_shine"] =  [L("огни", 33, 35, 8, 46, CYAN, 90, 1.2f, pick: Pick.None)],
        ["outpost_hut"] =           [L("огни", 52, 54, 4, 4, CYAN), L("окна", 40, 43, 42, 14, AMBER, 60, 0.5f)],
        ["outpost_tower"] =         [L("огни", 22, 16, 8, 4, CYAN)],
        ["outpost_lantern"] =       [L("окна", 14, 19, 24, 9, WINDOW), L("фонарь", 23, 5, 6, 4, AMBER, 60, 0.7f)],
        ["outpost_tank"] =          [L("огни", 41, 36, 4, 8, CYAN), L("жижа", 13, 33, 26, 25, 0xE43E76, 40, 0.5f, Breathe)],
        ["outpost_receiver"] =      [L("огни", 11, 16, 5, 2, CYAN, 40, 0.5f)],
        ["outpost_depot"] =         [L("огни", 24, 21, 112, 4, AMBER, 100, 0.7f, from: 2, to: 2)],
        ["outpost_dish"] =          [Anywhere("маяк", RED, Blink)],
        ["outpost_pipe"] =          [Anywhere("огни", CYAN)],
        ["outpost_mast"] =          [Anywhere("огни", CYAN)],
    };
}
