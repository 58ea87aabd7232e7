/*
 * Lets the colour behind the grains be picked, read as a code and copied at the end of the button
 * row. The palette writes straight into the game's settings and touches nothing on screen.
 * ShowColor, which runs each frame while the stand is open, then brings the swatch and the code up
 * to date, so BuildColor must have made both before.
 */
using static Tarnwel.CheatIcons;

namespace Tarnwel;

// The colour that a backpack's cavity has behind the grains of energy.
public sealed partial class PackStandPanel
{
    /// <summary>Width of the colour's code, and of that together with the swatch and the copy button.</summary>
    const float HEX_W = 52, COLOR_W = 2 * (SIZE + GAP) + HEX_W;

    Image swatch;
    Label hexLabel;

    static Color VoidNow => ColorField.ToColor(GameConfig.I.pack.voidColor);
    static Color VoidDefault => ColorField.ToColor(SettingsMenu.Defaults.pack.voidColor);

    void BuildColor(UiObject row, float x)
    {
        var box = SettingsMenu.Panel(row, "void", VoidNow);
        box.Add<Outline>().Color = LINE;
        SettingsMenu.At(box, LEFT, LEFT, new(x, 0), new(SIZE));
        box.Add<HoverTip>().Init("Фон полости: щелчок — палитра", ShowTip);
        swatch = box.Get<Image>();
        ColorField.Attach(World.I.Menu, box, new(x, 0), static () => VoidNow, static () => VoidDefault,
            static color => GameConfig.I.pack.voidColor = ColorField.ToNumber(color));

        Button(row, x + SIZE + GAP, SIZE, Copy, CopyColor, lit: null, "Скопировать код цвета фона — и вставить в разговор");
        hexLabel = SettingsMenu.Pixel(row, "", 14, TEXT, TextAlign.Left);
        hexLabel.Object.Add<Shadow>().Color = SHADOW;
        SettingsMenu.At(hexLabel, LEFT, LEFT, new(x + 2 * (SIZE + GAP), 0), new(HEX_W, SIZE));
    }

    void CopyColor()
    {
        Desktop.Clipboard = ColorField.Hex(VoidNow);
        ShowTip("Скопировано: " + ColorField.Hex(VoidNow));
    }

    void ShowColor()
    {
        // The swatch is built in the current colour already, so the colour alone would look up to
        // date on the first call. The empty label lets that call through to write the code.
        if (swatch.Color == VoidNow && hexLabel.Text != "") return;
        swatch.Color = VoidNow;
        hexLabel.Text = ColorField.Hex(VoidNow);
    }
}
