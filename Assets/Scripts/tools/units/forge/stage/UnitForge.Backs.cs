using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// What stands behind the unit: darkness, a checkerboard in three shades, green, or the land.
public sealed partial class UnitForge
{
    enum Back { Dark, Checker, Green, Far }

    /// <summary>SHADES: shades of the checkerboard. CHECKER_CELL: side of one of its cells, in pixels of the unit.</summary>
    const int SHADES = 3, CHECKER_CELL = 2;

    /// <summary>
    /// The dark and the green background, and the tint of the green one's button while the checkerboard shows through.
    /// </summary>
    static readonly Color STAGE_BACK = new(0.05f, 0.06f, 0.08f), CHROMA = new(0, 0.7f, 0.1f), MIXED = new(0.45f, 1, 0.5f);

    /// <summary>Brightness of the two kinds of cells, for each shade of the checkerboard.</summary>
    static readonly (float A, float B)[] SHADE = [(0.46f, 0.56f), (0.26f, 0.34f), (0.11f, 0.16f)];

    static readonly string[] BACK_TIP =
    [
        "Тёмный фон", "Шашечки: светлые, средние, тёмные — щелчок ещё раз",
        "Зелёный фон; ещё раз — вполпрозрачности на шашечках", "Дальний план",
    ];

    [Lasting(Because.ASSET)] static readonly Sprite[] checkerArt = new Sprite[SHADES];

    readonly UiObject[] backKeys = new UiObject[BACK_TIP.Length];
    readonly Image[] backArts = new Image[BACK_TIP.Length];

    /// <summary>hideBack: the land isn't shown (stored as "forge.back"). chroma: all is green behind the unit.</summary>
    bool hideBack, chroma;

    /// <summary>Whether the checkerboard shows through the green.</summary>
    bool chromaMix;

    /// <summary>Shade from 1 to 3 while the checkerboard is chosen; 0 otherwise, even if it shows through the green.</summary>
    int checkerLevel;

    /// <summary>
    /// Shade from 1 to 3 that the checkerboard has when it comes back or shows through the green. It isn't stored: after a start
    /// it is checkerLevel, or 1 if that is 0.
    /// </summary>
    int lastChecker;

    bool MixOn => chroma && chromaMix;
    Back CurrentBack => chroma ? Back.Green : !hideBack ? Back.Far : checkerLevel > 0 ? Back.Checker : Back.Dark;

    void RecallBackdrop()
    {
        hideBack = Prefs.Int("forge.back", 1) != 0;
        chroma = Prefs.Int("forge.chroma") != 0;
        chromaMix = Prefs.Int("forge.chroma_mix") != 0;
        checkerLevel = Math.Clamp(Prefs.Int("forge.checker"), 0, SHADES);
        lastChecker = Math.Max(checkerLevel, 1);
    }

    /// <summary>Adds a button for each background at the upper left of the film, which is the stage's picture.</summary>
    void BuildBackdropKeys(UiObject frame)
    {
        for (int i = 0; i < backKeys.Length; i++)
        {
            var back = (Back)i;
            bool far = back == Back.Far;
            string icon = far ? "\uE231" : "";
            backKeys[i] = FilmKey(frame, TOP_LEFT, 6 + FILM_KEY_STEP * i, -6, icon, BACK_TIP[i], () => PickBack(back));
            if (far) continue;
            var art = Put(Panel(backKeys[i], "swatch", STAGE_BACK), MIDDLE, 0, 0, 12, 12);
            art.Add<Outline>().Color = LINE;
            backArts[i] = art.Get<Image>();
            backArts[i].CatchesPointer = false;
        }
    }

    void PickBack(Back back)
    {
        int level = CurrentBack == Back.Checker ? checkerLevel % SHADES + 1 : lastChecker;
        chromaMix = back == Back.Green && chroma && !chromaMix;
        (chroma, hideBack) = (back == Back.Green, back != Back.Far);
        checkerLevel = back == Back.Checker ? level : 0;
        if (checkerLevel > 0) lastChecker = checkerLevel;
        Prefs.Set("forge.chroma", chroma ? 1 : 0);
        Prefs.Set("forge.chroma_mix", chromaMix ? 1 : 0);
        Prefs.Set("forge.back", hideBack ? 1 : 0);
        Prefs.Set("forge.checker", checkerLevel);
        Prefs.Save();
        Refresh();
    }

    void ShowBackdrop()
    {
        for (int i = 0; i < backKeys.Length; i++) Mark(backKeys[i], (int)CurrentBack == i);
        var (checker, green) = (backArts[(int)Back.Checker], backArts[(int)Back.Green]);
        (checker.Sprite, checker.Color) = (CheckerArt((checkerLevel > 0 ? checkerLevel : lastChecker) - 1), Color.White);
        (green.Sprite, green.Color) = MixOn ? (CheckerArt(lastChecker - 1), MIXED) : (null, CHROMA);
        if (!eye.Lives()) return;
        var sky = SkyGradients.NoonAir(SkyGradients.HereBiome, SkyGradients.BLUE);
        eye.ClearColor = chroma ? CHROMA : hideBack ? STAGE_BACK : sky;
    }

    /// <param name="shade">Index in SHADE: one less than checkerLevel.</param>
    static Sprite CheckerArt(int shade)
    {
        shade = Math.Clamp(shade, 0, SHADES - 1);
        var (a, b) = SHADE[shade];
        return checkerArt[shade] = checkerArt[shade].Alive() ?? Sprite.Painted(
            "checkers", 2 * CHECKER_CELL, 2 * CHECKER_CELL, MIDDLE,
            (x, y) => Color.Lerp(Color.Black, Color.White, x / CHECKER_CELL != y / CHECKER_CELL ? a : b));
    }
}
