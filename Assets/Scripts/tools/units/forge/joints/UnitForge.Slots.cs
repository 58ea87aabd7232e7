using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The list of up to six joints. A creature's hit points stand there too, even in the row of a joint that it lacks.
public sealed partial class UnitForge
{
    const int SLOTS = 6;

    /// <summary>Height of a joint's row, the side of an arrow button in it, and the distance to the next button.</summary>
    const float JOINT_H = 78, KEY_SIDE = 18, KEY_PITCH = 20;

    /// <summary>Width by which a row's light reaches beyond the list.</summary>
    const float BLEED = 10;

    /// <summary>Opacity of the light on the chosen row, and the width of the bar beside it.</summary>
    const float FOCUS_A = 0.12f, FOCUS_BAR = 3;

    const string INK_ICON = "\uE2B5", HEART_ICON = "\uE0F2", UP_ICON = "\uE070", DOWN_ICON = "\uE06D";

    /// <summary>The slots from top to bottom.</summary>
    static readonly int[] ROW_ORDER = [HEAD, BODY, LIFT, LAMP, VISOR, SPARK];

    static readonly (int X, int Y, string Sign)[] DIRS = [(0, 1, "▲"), (0, -1, "▼"), (-1, 0, "◀"), (1, 0, "▶")];
    static readonly Color FOCUS = new(0.35f, 0.95f, 1), LIT_INK = new(0.02f, 0.08f, 0.1f);
    static readonly Color HOVER_ROW = new Color32(24, 29, 41);

    /// <summary>
    /// The parts of a joint's row. Sep: the line above it. Lit: the light on the chosen row. Keys: the buttons with arrows that
    /// move the joint. Hub: the dot between them. Ink: the button that puts the part flush on the one below. Value: the joint's
    /// offset as it is now. Aside: three heights, which are the source's, the one above the unit's foot, and the one flush with
    /// the part below.
    /// </summary>
    sealed class Slot
    {
        public UiObject Root, Sep, Lit, Hub, Hp, Hover, Reset, Ink;
        public Label Title, Value, Aside, HpValue;
        public readonly UiObject[] Keys = new UiObject[DIRS.Length];
    }

    readonly Slot[] slots = new Slot[SLOTS];
    UiObject jointView, jointBody;
    ScrollView jointScroll;

    /// <summary>hpSum: the sum of a creature's hit points without its shield's. dmgSum: the health and the damage of a robot.</summary>
    Label hpSum, dmgSum;

    /// <summary>The slot that the wheel moves wherever the pointer is on the stage; −1 for none.</summary>
    int focusSlot = -1;

    void BuildSlots()
    {
        jointView = new UiObject("joints", host);
        jointView.Add<ClipMask>();
        (jointView.AnchorMin, jointView.AnchorMax, jointView.Pivot) = (BOTTOM_LEFT, TOP_LEFT, TOP_LEFT);
        (jointView.OffsetMin, jointView.OffsetMax) = (new(-BLEED, 0), new(COL + BAR_W + 2, -80));
        jointBody = Put(Panel(jointView, "rows", CLEAR), TOP_LEFT, BLEED, 0, JOINT_W, JOINT_H);
        jointScroll = jointView.Add<ScrollView>();
        // The list doesn't follow the wheel by itself, since that also moves joints: see Roll.
        (jointScroll.Content, jointScroll.Viewport, jointScroll.WheelStep) = (jointBody, jointView, 0);
        jointScroll.Bar = SkinBar(jointView, 0);
        jointScroll.Bar.HidesWhenAllFits = true;

        for (int i = 0; i < SLOTS; i++) slots[i] = BuildSlot(i);
        BuildParams();
        hpSum = Put(PlainText(jointBody, "", 14, TEXT, TextAlign.Left, bold: true), TOP_LEFT, HP_SUM_X, 0, 82, HP_SUM_H);
        dmgSum = Put(PlainText(host, "", 12, TEXT, TextAlign.Left), TOP_LEFT, 0, -78, 460, 20);
        hpSum.Object.Active = dmgSum.Object.Active = false;
    }

    Slot BuildSlot(int i)
    {
        var row = Put(Panel(jointBody, "joint", CLEAR), TOP_LEFT, 0, -JOINT_H * Array.IndexOf(ROW_ORDER, i), JOINT_W, JOINT_H);
        row.Get<Image>().CatchesPointer = true;
        var focus = row.Add<Button>();
        focus.Tinted = false;
        focus.Clicked += () => FocusRow(i);

        var slot = new Slot { Root = row, Hover = Behind(row, "hover", HOVER_ROW) };
        slot.Lit = Behind(row, "focus", FOCUS.WithAlpha(FOCUS_A));
        var bar = Panel(slot.Lit, "bar", FOCUS);
        Fill(bar, Vector2.Zero, TOP_LEFT, Vector2.Zero, new(FOCUS_BAR, 0));
        bar.Get<Image>().CatchesPointer = false;
        slot.Sep = Put(Panel(row, "sep", LINE), TOP_LEFT, 0, 0, 410, 1);
        slot.Title = Put(PlainText(row, "", 14, TEXT, TextAlign.Left, bold: true), TOP_LEFT, 0, -21, 86, 32);
        slot.Value = Put(PlainText(row, "", 15, TEXT, TextAlign.Left, bold: true), TOP_LEFT, 90, -21, 52, 32);
        slot.Aside = Put(PlainText(row, "", 11, MUTED, TextAlign.TopLeft), TOP_LEFT, 228, -55, 182, 16);
        slot.Ink = SignKey(row, INK_ICON, 12, icon: true, () => ByInk(i), TOP_LEFT, 212, -28, KEY_SIDE, KEY_SIDE);
        Tip(slot.Ink, "Встык по рисунку: поставить часть вплотную к той, что под ней");
        AddHp(slot, i);

        for (int k = 0; k < DIRS.Length; k++)
        {
            var (dx, dy, sign) = DIRS[k];
            slot.Keys[k] = SignKey(row, sign, 11, icon: false, () => Nudge(i, dx, dy), TOP_LEFT,
                146 + KEY_PITCH * (dx + 1), -8 - KEY_PITCH * (1 - dy), KEY_SIDE, KEY_SIDE);
        }
        var hub = Put(PlainText(row, "●", 8, MUTED, TextAlign.Center), TOP_LEFT, 166, -28, KEY_SIDE, KEY_SIDE);
        SoundForge.CenterInk(hub);
        slot.Hub = hub.Box;
        slot.Reset = Put(SmallButton(row, "↺", () => ResetJoint(i)), TOP_LEFT, 264, -22, 34, 30);
        return slot;
    }

    /// <summary>Adds a plate behind a row's controls that reaches a little further left.</summary>
    static UiObject Behind(UiObject row, string name, Color color)
    {
        var plate = Panel(row, name, color);
        Fill(plate, Vector2.Zero, Vector2.One, new(-BLEED, 0), Vector2.Zero);
        plate.Get<Image>().CatchesPointer = false;
        plate.Active = false;
        return plate;
    }

    void AddHp(Slot slot, int i)
    {
        var box = slot.Hp = Put(Panel(slot.Root, "hp", CLEAR), TOP_LEFT, 376, -22, 84, 30);
        Put(Glyph(box, HEART_ICON, 13, MUTED), TOP_LEFT, 0, 0, 14, 30);
        var value = SignKey(box, "", 14, icon: false, () => ResetHp(i), TOP_LEFT, 15, 0, 36, 30);
        slot.HpValue = Caption(value);
        var up = SignKey(box, UP_ICON, 11, icon: true, () => StepHp(i, dir: 1), TOP_LEFT, 53, 0, 30, 15);
        var down = SignKey(box, DOWN_ICON, 11, icon: true, () => StepHp(i, dir: -1), TOP_LEFT, 53, -15, 30, 15);
        foreach (var button in (UiObject[])[value, up, down]) button.Add<WheelStep>().Init(d => StepHp(i, d));
    }

    /// <summary>Adds a number that is stepped by two small buttons or the wheel, and reset by a click on it.</summary>
    UiObject Counter(UiObject parent, float x, float y, out Label value, Action reset, Action<int> step, string tip = "")
    {
        var box = Put(Panel(parent, "counter", CLEAR), TOP_LEFT, x, y, 44, 22);
        var shown = SignKey(box, "", 11, icon: false, () =>
        {
            reset();
            Refresh();
        }, TOP_LEFT, 0, 0, 30, 22);
        value = Caption(shown);
        var up = SignKey(box, UP_ICON, 8, icon: true, () => step(1), TOP_LEFT, 30, 0, 14, 11);
        var down = SignKey(box, DOWN_ICON, 8, icon: true, () => step(-1), TOP_LEFT, 30, -11, 14, 11);
        foreach (var button in (UiObject[])[shown, up, down]) button.Add<WheelStep>().Init(step);
        Tip(box, tip);
        box.Active = false;
        return box;
    }

    void FocusRow(int i)
    {
        focusSlot = focusSlot == i ? -1 : i;
        Refresh();
    }

    /// <summary>Lights the arrow button that the wheel would press.</summary>
    void KeyLit(int slot, int key, bool lit)
    {
        if (slot < 0 || key < 0) return;
        var button = slots[slot].Keys[key];
        button.Get<Image>().Color = lit ? ACCENT : PANEL2;
        Caption(button).Color = lit ? LIT_INK : TEXT;
    }
}
