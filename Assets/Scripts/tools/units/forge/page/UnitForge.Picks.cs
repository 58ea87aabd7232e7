using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The lines at the top: the unit, and below it a line for each kind of part that can be chosen.
public sealed partial class UnitForge
{
    /// <summary>The most pips on a line: small buttons, one for each part that can be chosen.</summary>
    const int PIPS = 12;

    /// <summary>Widths of the page's left column, and of the joints' rows in it.</summary>
    const float COL = 460, JOINT_W = 420;

    /// <summary>Height of a line, and the distance to the next.</summary>
    const float PICK_H = 16, PICK_PITCH = 20;

    /// <summary>Side of a pip, the distance to the next, and the left edge of the first.</summary>
    const float PIP = 16, PIP_PITCH = 18, PIPS_X = 349;
    const string TABLE_KEY = "forge.table";

    /// <summary>The lines from the top, as indexes of <see cref="picks"/>: the body (1), then the chassis or the wreck (0).</summary>
    static readonly int[] AXIS_ORDER = [1, 0];

    /// <summary>
    /// A line on which one part of the unit is chosen. Its pips stand for the first parts to choose from; one without an icon is
    /// plain.
    /// </summary>
    sealed class Pick
    {
        public UiObject Root;
        public Label Title, Value;
        public readonly UiObject[] Pips = new UiObject[PIPS];
        public readonly Image[] PipIcons = new Image[PIPS];
    }

    readonly Pick[] picks = new Pick[2];
    Label unitName;
    Image tableIcon, nextIcon;

    /// <summary>Whether a table of all combinations stands in place of the pips.</summary>
    bool tableView = Prefs.Int(TABLE_KEY) != 0;

    void BuildPicks()
    {
        var unit = MakeRow(0, "Юнит", Turn, () => ShowList(!listOpen));
        unitName = unit.Value;
        var spawn = Put(SmallButton(unit.Root, SPAWN_ICON, onClick: null), LEFT, 347, 0, 44, PICK_H);
        Caption(spawn).Font = Fonts.Icons;
        Counted(spawn, iconSize: 17, numSize: 17, SpawnUnit);

        tableIcon = IconToggle(host, TOP_LEFT, new(395, 0), CheatIcons.Grid, FlipTable, "Перебор таблицей");
        nextIcon = IconToggle(host, TOP_LEFT, new(415, 0), CheatIcons.Next, NextCell, "Следующее сочетание");
        for (int a = 0; a < picks.Length; a++)
        {
            int axis = a;
            picks[a] = MakeRow(-PICK_PITCH * (Array.IndexOf(AXIS_ORDER, a) + 1), "", dir => Step(axis, dir), open: null);
            for (int k = 0; k < PIPS; k++) AddPip(picks[a], axis, k);
        }
        BuildGrid();
        Put(Panel(host, "line", LINE), TOP_LEFT, 0, -68, JOINT_W, 1);
    }

    void FlipTable()
    {
        tableView = !tableView;
        Prefs.Set(TABLE_KEY, tableView ? 1 : 0);
        Refresh();
    }

    /// <param name="open">What a click on the value does; without it the value is no button.</param>
    Pick MakeRow(float y, string title, Action<int> step, Action open)
    {
        // Left edges and widths. The value stands between the two arrows.
        const float TITLE_W = 108, BACK_X = 114, NEXT_X = 303, ARROW_W = 40, VALUE_X = 158, VALUE_W = 141;
        var root = Put(Panel(host, "pick", CLEAR), TOP_LEFT, 0, y, COL, PICK_H);
        var caption = Put(PlainText(root, title, 13, MUTED, TextAlign.Left), LEFT, 0, 0, TITLE_W, 24);
        SignKey(root, "◀", 13, icon: false, () => step(-1), LEFT, BACK_X, 0, ARROW_W, PICK_H);
        SignKey(root, "▶", 13, icon: false, () => step(1), LEFT, NEXT_X, 0, ARROW_W, PICK_H);
        Label value;
        if (open != null) value = Caption(Put(SmallButton(root, "", open), LEFT, VALUE_X, 0, VALUE_W, PICK_H));
        else value = Put(PlainText(root, "", 13, TEXT, TextAlign.Center), LEFT, VALUE_X, 0, VALUE_W, PICK_H);
        CenterCaps(value);
        return new() { Root = root, Title = caption, Value = value };
    }

    void AddPip(Pick line, int axis, int k)
    {
        var pip = Put(Panel(line.Root, "pip", LINE), LEFT, PIPS_X + PIP_PITCH * k, 0, PIP, PIP);
        var button = pip.Add<Button>();
        button.Tinted = false;
        button.Clicked += () => PickPip(axis, k);
        var icon = Put(Panel(pip, "icon", Color.White), MIDDLE, 0, 0, ChassisIcons.SIZE, ChassisIcons.SIZE).Get<Image>();
        icon.CatchesPointer = false;
        (pip.Active, icon.Object.Active) = (false, false);
        (line.Pips[k], line.PipIcons[k]) = (pip, icon);
    }

    Image IconToggle(UiObject parent, Vector2 corner, Vector2 pos, Action<UiObject, Color> art, Action onClick, string tip)
    {
        var button = Put(SmallButton(parent, "", onClick), corner, pos.X, pos.Y, PIP, PIP);
        Caption(button).Object.Active = false;
        Tip(button, tip);
        art(button, MUTED);
        // The first image is the button's plate, the second the icon.
        return button.GetAll<Image>(inactiveToo: true).ElementAtOrDefault(1);
    }
}
