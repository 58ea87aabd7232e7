using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Two small panels on the right: one sends robots in, the other sets how hard the nights are.
public sealed partial class RaidRange
{
    /// <summary>
    /// Upper edge of both panels, in the interface's units from the screen's top, negative downwards. The caves of the right side
    /// are listed above them.
    /// </summary>
    const float RIGHT_TOP = -170;

    /// <summary>Side of the button for robots, the margin around it, and the width of its panel.</summary>
    const float ROBOTS_BTN = 44, ROBOTS_EDGE = 6, ROBOTS_W = ROBOTS_BTN + 2 * ROBOTS_EDGE;

    /// <summary>The panel's margin and the plate with the difficulty, in pixels of the menu's art.</summary>
    const float DIFF_EDGE = 6, PLATE_W = 97, PLATE_H = 44;

    /// <summary>Gap between the plate and the button for two players, and the button's side, in the same pixels.</summary>
    const float PAIR_GAP = 4, PAIR_W = 26;

    /// <summary>The part of the plate that takes the pointer, in the same pixels.</summary>
    const float ROW_W = 93, ROW_TALL = 40;

    /// <summary>Size of the whole panel in pixels of the menu's art.</summary>
    const float DIFF_W = 2 * DIFF_EDGE + PLATE_W + PAIR_GAP + PAIR_W, DIFF_H = 2 * DIFF_EDGE + PLATE_H;

    UiObject difficulty;
    DifficultyPlate diffPlate;
    Image pairBtn, pairIcon;

    void BuildRobots()
    {
        var panel = Glass("robots", Vector2.One, new(-MARGIN, RIGHT_TOP), new(ROBOTS_W));
        robotsButton = Panel(panel, "button", BTN);
        At(robotsButton, MIDDLE, MIDDLE, Vector2.Zero, new(ROBOTS_BTN));
        robotsButton.Add<Button>().Clicked += ToggleRobotPicker;
        var art = new UiObject("art", robotsButton);
        art.Stretch(5);
        CheatIcons.RobotPick(art, Color.White);
    }

    /// <summary>Builds the panel for the difficulty, half as large as in the game's menu.</summary>
    void BuildDifficulty()
    {
        // Units of the interface for each pixel of the menu's art.
        float artPixel = ReleaseMenu.PixelOf(Display.Height) / Unit / 2;
        float y = Display.Height / Unit + RIGHT_TOP - DIFF_H * artPixel;
        difficulty.Discard();
        difficulty = Glass("difficulty", LOW_RIGHT, new(-2 * MARGIN - ROBOTS_W, y), new Vector2(DIFF_W, DIFF_H) * artPixel);
        // Behind the other panels, also when it is built again.
        difficulty.Index = 1;
        var row = Panel(difficulty, "row", CLEAR);
        row.Get<Image>().CatchesPointer = true;
        At(row, MIDDLE, MIDDLE, new(-(PAIR_GAP + PAIR_W) / 2 * artPixel, 0), new Vector2(ROW_W, ROW_TALL) * artPixel);
        var plate = CreaturePicker.Picture(row, "plate");
        plate.Sprite = ReleaseMenu.DifficultyBack(chosen: true);
        At(plate, MIDDLE, MIDDLE, Vector2.Zero, new Vector2(PLATE_W, PLATE_H) * artPixel);
        diffPlate = new(row, artPixel);
        row.Add<DiffInput>().Plate = diffPlate;
        BuildPair(artPixel, (PLATE_W + PAIR_GAP) / 2);
    }

    /// <summary>Builds the button that switches between one player and two.</summary>
    /// <param name="artPixel">Units of the interface for each pixel of the menu's art.</param>
    /// <param name="x">Pixels of the menu's art from the panel's middle to the button's.</param>
    void BuildPair(float artPixel, float x)
    {
        var button = Panel(difficulty, "pair", BTN);
        At(button, MIDDLE, MIDDLE, new(x * artPixel, 0), new(PAIR_W * artPixel));
        button.Add<Button>().Clicked += TogglePair;
        pairBtn = button.Get<Image>();
        pairIcon = CreaturePicker.Picture(button, "icon");
        pairIcon.Sprite = Tex.One("ui_coop_pair");
        At(pairIcon, MIDDLE, MIDDLE, Vector2.Zero, pairIcon.Sprite.Lives() ? pairIcon.Sprite.Rect.Size * artPixel : Vector2.Zero);
    }
}
