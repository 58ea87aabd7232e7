namespace Tarnwel;

// Three buttons for where the ground lies in the view.
public sealed partial class ScaleStand
{
    const int PANEL_ORDER = 11;

    /// <summary>Number of buttons that BuildPanel adds.</summary>
    const int BUTTONS = 3;

    /// <summary>Size of a button, and the gap between two.</summary>
    const float BTN_W = 176, BTN_H = 18, BTN_GAP = 4;

    /// <summary>Minimum distance from the screen's top, and from the cheat bar, to the buttons.</summary>
    const float TOP = 44, BELOW_CHEATS = 8;

    static readonly Color BTN_OFF = new(0.05f, 0.06f, 0.08f, 0.85f), BTN_ON = new(0.12f, 0.32f, 0.42f, 0.95f);
    static readonly Vector2 TOP_MIDDLE = new(0.5f, 1);

    readonly List<(Image Face, Ground Rule)> buttons = [];
    UiObject row;

    void BuildPanel()
    {
        var canvas = Canvas.Make("ScaleGround", PANEL_ORDER, Object);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        row = new("row", canvas.Object);
        SettingsMenu.At(row, TOP_MIDDLE, TOP_MIDDLE, new(0, -TOP), Vector2.Zero);
        AddButton(Ground.Third, "Земля на трети");
        AddButton(Ground.Underground, "Подземье как на ×1");
        AddButton(Ground.Hero, "Машина на месте героя");
    }

    void AddButton(Ground rule, string caption)
    {
        const float STEP = BTN_W + BTN_GAP;
        var button = SettingsMenu.Panel(row, "ground", BTN_OFF);
        float x = STEP * buttons.Count - (BUTTONS * STEP - BTN_GAP) / 2;
        SettingsMenu.At(button, TOP_MIDDLE, new(0, 1), new(x, 0), new(BTN_W, BTN_H));
        button.Add<Button>().Clicked += () => Rule = rule;
        var text = SettingsMenu.Pixel(button, caption, 16, CheatIcons.ACCENT, TextAlign.Center);
        text.Object.Name = "text";
        text.Box.Stretch();
        buttons.Add((button.Get<Image>(), rule));
    }

    void UpdatePanel()
    {
        row.Active = !ReleaseMode.On;
        row.Place = new(0, -Math.Max(TOP, CheatBar.Bottom + BELOW_CHEATS));
        foreach (var (face, rule) in buttons) face.Color = rule == Rule ? BTN_ON : BTN_OFF;
    }
}
