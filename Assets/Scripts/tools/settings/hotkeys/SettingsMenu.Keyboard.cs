namespace Tarnwel;

// The keyboard that the hotkey board draws, row by row.
public sealed partial class SettingsMenu
{
    /// <summary>A row of keys. Y: its top in pixels from the board's top, negative below it.</summary>
    readonly record struct KeyLine(float Y, KeyCap[] Caps);

    static readonly KeyLine[] MAIN_KEYS =
    [
        new(-8,   [Cap("Esc", 1.5f), Gap(0.55f), .. Keys("F1 F2 F3 F4"), Gap(0.45f), .. Keys("F5 F6 F7 F8"), Gap(0.45f),
                   .. Keys("F9 F10 F11 F12")]),
        new(-35,  [.. Keys("` 1 2 3 4 5 6 7 8 9 0 - ="), Cap("Back", "Bsp", 2)]),
        new(-62,  [Cap("Tab", 1.5f), .. Keys("Q W E R T Y U I O P [ ]"), Cap("\\", 1.5f)]),
        new(-89,  [Cap("Caps", 1.75f), .. Keys("A S D F G H J K L ; '"), Cap("Enter", 2.25f)]),
        new(-116, [Cap("LShift", "Shift", 2.25f), .. Keys("Z X C V B N M , . /"), Cap("RShift", "Shift", 2.75f)]),
        new(-143, [Cap("LCtrl", "Ctrl", 1.5f), Cap("LWin", "Win", 1.25f), Cap("LAlt", "Alt", 1.25f), Cap("Space", "", 6.25f),
                   Cap("RAlt", "Alt", 1.25f), Cap("RWin", "Win", 1.25f), Cap("Menu", 1.25f), Cap("RCtrl", "Ctrl", 1.25f)]),
    ];

    static readonly KeyLine[] MOVE_KEYS = [new(-35, Keys("Ins Home PgUp")), new(-62, Keys("Del End PgDn"))];

    static readonly KeyLine[] NUMPAD_KEYS =
    [
        new(-35,  [Cap("NumLock", "Num"), Cap("Num/", "/"), Cap("Num*", "*"), Cap("Num-", "-")]),
        new(-62,  [Cap("Num7", "7"), Cap("Num8", "8"), Cap("Num9", "9"), Cap("Num+", "+", 1, 2)]),
        new(-89,  [Cap("Num4", "4"), Cap("Num5", "5"), Cap("Num6", "6")]),
        new(-116, [Cap("Num1", "1"), Cap("Num2", "2"), Cap("Num3", "3"), Cap("NumEnter", "Ent", 1, 2)]),
        new(-143, [Cap("Num0", "0", 2), Cap("Num.", ".")]),
    ];

    /// <summary>A key: units is its width in usual keys, rows its height in rows of keys.</summary>
    static KeyCap Cap(string id, string face, float units = 1, float rows = 1) => new(id, face, units, rows);
    static KeyCap Cap(string id, float units) => new(id, id, units, 1);
    static KeyCap Gap(float units) => new(null, Face: null, units, 0, Gap: true);

    /// <summary>Keys of the usual size that have their names printed on them.</summary>
    static KeyCap[] Keys(string ids) => [.. ids.Split(' ').Select(id => Cap(id, 1))];
}
