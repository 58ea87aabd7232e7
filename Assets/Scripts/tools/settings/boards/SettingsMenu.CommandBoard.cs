/*
 * Builds a foldable, read-only table that lists the keys and pad buttons of each command in
 * GameInput. CommandBoard stacks a note, the column titles and then the rows, moving y down as it
 * goes; CommandRow fills one row and asks CommandKeys for the text of each device.
 */
namespace Tarnwel;

// The player's commands and their keys.
public sealed partial class SettingsMenu
{
    /// <summary>Left edges of the columns: commands, keys, and a pad's buttons.</summary>
    const float CMD_TITLE_X = 44, CMD_KEYS_X = 170, CMD_PAD_X = 480;

    /// <summary>Adds the table of commands below y; returns the y below the table.</summary>
    float CommandBoard(UiObject parent, float y)
    {
        const float NOTE = 26, CMD_HEAD_H = 22;
        y = FoldRow(parent, "Команды", y, out bool shut);
        if (shut) return y;

        // The note's «шесть» is GameInput.COMMANDS.
        var note = Strip("commands_note", NOTE);
        Fill(Label(note, "В игре шесть команд, других нет. На каждую назначено несколько клавиш.", 12, MUTED, TextAlign.Left),
            Vector2.Zero, Vector2.One, new(TEXT_LEFT, 0), new(-24, 0));
        var head = Strip("commands_head", CMD_HEAD_H);
        Column("Клавиатура", CMD_KEYS_X);
        Column("Геймпад", CMD_PAD_X);
        // The cast needs the values of Command to run from 0 to COMMANDS - 1 without holes.
        for (int i = 0; i < GameInput.COMMANDS; i++) y = CommandRow(parent, (GameInput.Command)i, y);
        return y;

        // Lowers the y of CommandBoard itself, so the order of the calls is the order on the page;
        // the two strips take 26 + 22 = 48 units.
        UiObject Strip(string name, float height)
        {
            var strip = Panel(parent, name, CLEAR);
            Fill(strip, TOP_LEFT, TOP_RIGHT, new(0, y - height), new(0, y));
            y -= height;
            return strip;
        }

        void Column(string title, float x) =>
            At(Label(head, title, 11, MUTED, TextAlign.BottomLeft, bold: true),
                Vector2.Zero, Vector2.Zero, new(x, 3), new(300, 16));
    }

    static float CommandRow(UiObject parent, GameInput.Command command, float y)
    {
        const float CMD_ROW_H = 34;
        var row = Panel(parent, "command_" + command, CLEAR);
        Fill(row, TOP_LEFT, TOP_RIGHT, new(0, y - CMD_ROW_H), new(0, y));
        Fill(Panel(row, "line", LINE), Vector2.Zero, BOTTOM_RIGHT, Vector2.Zero, new(0, 1));
        At(Glyph(row, GameInput.Icon(command), 18, ACCENT), LEFT, LEFT, new(12, 0), new(24));
        Text(GameInput.Title(command), 15, CMD_TITLE_X, 120);
        Text(CommandKeys(command, pad: false), 13, CMD_KEYS_X, 300);
        Text(CommandKeys(command, pad: true), 13, CMD_PAD_X, 360);
        return y - CMD_ROW_H;

        // The widths keep the columns apart: titles end at 44 + 120 = 164, before the keys at 170,
        // and those end at 470, before the pad's at 480.
        void Text(string text, int size, float x, float width) =>
            At(Label(row, text, size, TEXT, TextAlign.Left), LEFT, LEFT, new(x, 0), new(width, 22));
    }

    /// <summary>
    /// Lists the labels of one device, leaving out debug binds. Repeated labels are merged before
    /// the extra text is added, and empty ones drop out: "A", "A" and an extra "B" give "A, B".
    /// With nothing left it returns a dash.
    /// </summary>
    static string CommandKeys(GameInput.Command command, bool pad)
    {
        var binds = GameInput.Binds(command).Where(bind => !bind.Debug && bind.OnPad == pad);
        var keys = binds.Select(static bind => bind.Label).Distinct();
        string text = string.Join(", ", keys.Append(GameInput.Extra(command, pad)).Where(static key => key != ""));
        return text == "" ? "—" : text;
    }
}
