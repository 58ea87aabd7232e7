using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The panels over the world. They are laid out for a screen of 16 to 9, whatever its size.
public sealed partial class RaidRange
{
    const int ORDER = 30;

    /// <summary>Height of the screen, in pixels, for which the interface is drawn. On a lower one it isn't shrunk.</summary>
    const float SCREEN_H = 720;

    /// <summary>Height of the upper panel, and widths of the seed and of the camera's speed on it.</summary>
    const float PANEL_H = 64, SEED_W = 64, SPEED_W = 76;

    /// <summary>Size of a cave's button and the gap to the next.</summary>
    const float CAVE_W = 40, CAVE_H = 30, CAVE_GAP = 5;

    /// <summary>
    /// NIGHTS_X: x at which the nights begin in the upper panel. CELL_W, CELL_H: size of the button for each. MARGIN: margin of a
    /// panel.
    /// </summary>
    const float NIGHTS_X = 640, CELL_W = 20, CELL_H = 52, MARGIN = 12;

    /// <summary>Width and greatest height of a night's bar, and how high it stands in its cell.</summary>
    const float BAR_W = 16, BAR_H = 36, BAR_Y = 15;

    const int CAVES = 2 * World.MAX_CAVES;

    /// <summary>Pixels of the screen for each unit of the interface.</summary>
    static float Unit => Math.Max(1, Display.Height / SCREEN_H);

    sealed class Cell
    {
        public Image Back, BarArt;
        public Label Number;
    }

    /// <summary>
    /// root: the canvas. top: the panel with the nights. low: the panel with the film, a row of the night's creatures. nextFrame:
    /// the frame that marks in the film which creature is under the pointer.
    /// </summary>
    UiObject root, top, low, biomeRow, nextFrame;

    /// <summary>
    /// Buttons. modeWall, modeBase: raids against walls, or against the bare headquarters. numsAll, numsHover: seconds to the
    /// arrival of every creature, or only of the one under the pointer. fitBtn: the film is shrunk to the screen.
    /// </summary>
    Image play, modeWall, modeBase, numsAll, numsHover, fitBtn;
    Label playIcon, fitIcon, seedText;
    readonly List<Cell> cells = [];
    readonly Image[] caveBack = new Image[CAVES], caveArt = new Image[CAVES];

    /// <summary>Size of the screen, in pixels, to which the panels were last fitted.</summary>
    (int, int) builtFor;

    void BuildUi()
    {
        var canvas = Canvas.Make("RaidRangeUi", ORDER, Object);
        canvas.Scaling = CanvasScaling.Factor;
        root = (UiObject)canvas.Object;
        top = Glass("top", TOP_LEFT, new(MARGIN, -PANEL_H), new(NIGHTS_X + NIGHTS * CELL_W + MARGIN, PANEL_H));
        BuildCaves();
        BuildBiomes();
        BuildButtons();
        for (int n = 1; n <= NIGHTS; n++) cells.Add(BuildCell(n));
        BuildMinimap();
        BuildLow();
        BuildTimeline();
        BuildRobots();
        BuildCard();
        FollowScreen();
    }

    /// <summary>
    /// Fits the interface to the window, if its size has changed. The places of panels may be remembered from a larger one.
    /// </summary>
    void FollowScreen()
    {
        var screen = (Display.Width, Display.Height);
        if (screen == builtFor) return;
        builtFor = screen;
        root.Get<Canvas>().Factor = Unit;
        // In a narrow window the upper panel shrinks, so that its last nights can be chosen.
        top.Scale = new(Math.Min(1, Display.Width / Unit / top.Size.X));
        ribbonKey = default;
        BuildDifficulty();
        foreach (var drag in root.GetAll<ForgeUi.Drag>()) ForgeUi.MoveInside(drag.Panel, Display.Size / Unit);
        Paint();
    }

    void BuildButtons()
    {
        play = Button(top, I_PLAY, 12, PlayPause);
        playIcon = GlyphOf(play);
        Button(top, I_AGAIN, 59, Again);
        Button(top, I_DICE, 117, Reroll);
        seedText = PlainText(top, "", 13, DIM, TextAlign.Left);
        At(seedText, TOP_LEFT, TOP_LEFT, new(164, BTN_Y), new(SEED_W, BTN_H));
        BuildCamSpeed();
        Corner(Button(top, I_WALL, 336, BuildNextWall), I_PLUS);
        Corner(Button(top, I_WALL, 383, RemoveLastWall), I_MINUS);
        modeWall = Button(top, I_WALL, 430, () => SetMode(bare: false));
        modeBase = Button(top, I_BASE, 477, () => SetMode(bare: true));
        numsAll = Button(top, I_ALL, 535, () => SetNums(all: true));
        numsHover = Button(top, I_HOVER, 582, () => SetNums(all: false));
    }

    Cell BuildCell(int n)
    {
        var cell = Panel(top, "night", Color.White);
        At(cell, TOP_LEFT, TOP_LEFT, new(NIGHTS_X + CELL_W * (n - 1), -6), new(CELL_W, CELL_H));
        cell.Add<Button>().Clicked += () => SetNight(n);
        var bar = Panel(cell, "bar", BAR);
        bar.Get<Image>().CatchesPointer = false;
        var number = PlainText(cell, Whole(n), 10, DIM, TextAlign.BottomCenter);
        Fill(number, Vector2.Zero, LOW_RIGHT, Vector2.Zero, new(0, 13));
        return new() { Back = cell.Get<Image>(), BarArt = bar.Get<Image>(), Number = number };
    }

    /// <summary>
    /// Adds a button for each cave below the panel, first those of the left side. Each side begins with the cave nearest to the
    /// base, whose button is innermost.
    /// </summary>
    void BuildCaves()
    {
        for (int i = 0; i < CAVES; i++)
        {
            int s = i < World.MAX_CAVES ? -1 : 1, index = i % World.MAX_CAVES;
            float x = (World.MAX_CAVES - 1 - index) * (CAVE_W + CAVE_GAP) + MARGIN;
            var button = Panel(top, "cave", GLASS);
            At(button, s < 0 ? Vector2.Zero : LOW_RIGHT, s < 0 ? TOP_LEFT : Vector2.One, new(-s * x, -4), new(CAVE_W, CAVE_H));
            button.Add<Button>().Clicked += () => SelectCave(s, index);
            var art = CreaturePicker.Picture(button, "art");
            art.Sprite = Tex.One("cave");
            Fill(art, Vector2.Zero, Vector2.One, new(3, 2), new(-3, -2));
            art.Box.Scale = new(s, 1);
            (caveBack[i], caveArt[i]) = (button.Get<Image>(), art);
        }
    }

    void BuildBiomes()
    {
        const float SIZE = 24;
        biomeRow.Discard();
        biomeRow = new("biomes", top);
        float width = CreaturePicker.BiomeTabs(biomeRow, World.Biome, LEFT, x: 0, y: 0, PickBiome, SIZE);
        At(biomeRow, TOP_LEFT, Vector2.Zero, new(MARGIN, 5), new(width, SIZE));
    }

    void BuildLow()
    {
        low = Glass("low", Vector2.Zero, new(MARGIN), new(200, 80));
        fitWidth = Prefs.Int(PREFS + "fitwidth") == 1;
        fitBtn = Button(low, I_BOX, 0, ToggleFit);
        At(fitBtn, Vector2.Zero, Vector2.Zero, new(10, 6), new(BTN_W, BTN_H));
        fitIcon = GlyphOf(fitBtn);
        fitIcon.FontSize = 13;
        film = new UiObject("film", low).Add<RawImage>();
        (film.CatchesPointer, film.Material) = (false, Assets.Load<Material>("Materials/UiFilm"));

        nextFrame = new("next", low) { Active = false };
        AddFrame(nextFrame, thick: 2);
    }
}
