using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// What the unit does on the stage, and the buttons that choose it.
public sealed partial class UnitForge
{
    enum Mode { Still, Idle, Walk, Feed, Work, Fear, Look, Turn }

    /// <summary>The buttons from left to right.</summary>
    static readonly (Mode Mode, string Tip, string Icon)[] MODES =
    [
        (Mode.Still, "стоит",     "\uE21E"),
        (Mode.Walk,  "идёт",      "\uE3B9"),
        (Mode.Idle,  "безделье",  "\uE096"),
        (Mode.Feed,  "кормится",  "\uE34E"),
        (Mode.Look,  "оглядка",   ""),
        (Mode.Work,  "работа",    "\uE0EC"),
        (Mode.Fear,  "испуг",     "\uE193"),
        (Mode.Turn,  "разворот",  "\uE2A1"),
    ];

    const string SMOOTH_ON = "\uE16A", SMOOTH_OFF = "\uE167";

    /// <summary>Size of a button, and the gap to the next.</summary>
    const float MODE_W = 26, MODE_H = 22, KEY_GAP = 3;

    /// <summary>Depths of the modes' and of the frames' buttons below the view's top.</summary>
    const float MODE_Y = 438, FRAMES_Y = 468;

    /// <summary>X of the button for smooth turns, which stands apart from the modes.</summary>
    const float SMOOTH_X = 354;

    Mode mode = Mode.Walk;

    /// <summary>The frame of work that is held; −1 while it plays.</summary>
    int workFrame = -1;

    /// <summary>Seconds of turning to and fro.</summary>
    float turnT;

    readonly UiObject[] modeKeys = new UiObject[MODES.Length];
    UiObject smoothKey, framePrev, frameNext;
    Label frameText;

    void BuildModes(UiObject view)
    {
        for (int i = 0; i < MODES.Length; i++)
        {
            var (does, tip, icon) = MODES[i];
            modeKeys[i] = ModeKey(view, icon, tip, () =>
            {
                (mode, workFrame, turnT) = (does, does == Mode.Work ? -1 : workFrame, 0);
                Refresh();
            });
            if (icon != "") continue;
            var art = Put(Panel(modeKeys[i], "art", TEXT), MIDDLE, 0, 0, 16, 16).Get<Image>();
            (art.Sprite, art.CatchesPointer) = (LookLeftIcon(), false);
        }
        // Changes the turns of all machines, in the game too.
        smoothKey = ModeKey(view, SMOOTH_ON, "Плавный разворот", () =>
        {
            (Rig.SmoothTurn, turnT) = (!Rig.SmoothTurn, 0);
            Refresh();
        });
        const float TEXT_X = MODE_W + KEY_GAP, TEXT_W = 40, NEXT_X = TEXT_X + TEXT_W + KEY_GAP;
        framePrev = SignKey(view, "◀", 13, icon: false, () => StepFrame(-1), TOP_LEFT, 0, -FRAMES_Y, MODE_W, MODE_H);
        frameText = Put(PlainText(view, "", 13, TEXT, TextAlign.Center), TOP_LEFT, TEXT_X, -FRAMES_Y, TEXT_W, MODE_H);
        frameNext = SignKey(view, "▶", 13, icon: false, () => StepFrame(1), TOP_LEFT, NEXT_X, -FRAMES_Y, MODE_W, MODE_H);
    }

    UiObject ModeKey(UiObject view, string icon, string tip, Action act)
    {
        var key = SignKey(view, icon, 16, icon: true, act, TOP_LEFT, 0, 0, MODE_W, MODE_H);
        Tip(key, tip);
        return key;
    }

    void StepFrame(int d)
    {
        if (rig is not { WorkLength: > 0 }) return;
        int from = workFrame >= 0 ? workFrame : Math.Max(rig.WorkFrame, 0);
        workFrame = UnitFit.Wrap(from + d, rig.WorkLength);
        Refresh();
    }

    static int WorkFramesOf(in UnitFit.Shape unit) =>
        string.IsNullOrEmpty(unit.Body) ? 0 : Tex.Maybe(RobotLook.Sheet(unit.Body) + "_work")?.Length ?? 0;

    /// <summary>Whether a unit can be shown in this mode. Those with a picture of feeding show that instead of idling.</summary>
    static bool HasMode(Mode asked, UnitFit.Kit kit, in UnitFit.Shape unit) => asked switch
    {
        Mode.Idle => string.IsNullOrEmpty(unit.Feed),
        Mode.Feed => !string.IsNullOrEmpty(unit.Feed),
        Mode.Work => kit.Robot && JobOfBody(unit.Body) != Robot.Role.Gunner,
        Mode.Fear => kit.Robot,
        Mode.Look => kit.Robot && LooksAround(unit),
        Mode.Turn => kit.Robot && unit.TurnJoint != null,
        _ => true,
    };

    static bool LooksAround(in UnitFit.Shape unit) => UnitFit.LookPoses(unit.Head, unit.Body) > 0;

    void ShowModes(UnitFit.Kit kit, in UnitFit.Shape unit)
    {
        if (!HasMode(mode, kit, unit)) mode = mode == Mode.Idle ? Mode.Feed : Mode.Still;
        float x = 0;
        for (int i = 0; i < MODES.Length; i++)
        {
            var key = modeKeys[i];
            key.Active = HasMode(MODES[i].Mode, kit, unit);
            Mark(key, MODES[i].Mode == mode && (mode != Mode.Work || workFrame < 0));
            if (!key.Active) continue;
            key.Place = new(x, -MODE_Y);
            x += MODE_W + KEY_GAP;
        }
        smoothKey.Active = HasMode(Mode.Turn, kit, unit);
        smoothKey.Place = new(SMOOTH_X, -MODE_Y);
        Caption(smoothKey).Text = Rig.SmoothTurn ? SMOOTH_ON : SMOOTH_OFF;

        int frames = WorkFramesOf(unit);
        framePrev.Active = frameNext.Active = frameText.Object.Active = mode == Mode.Work && frames > 0;
        frameText.Text = workFrame < 0 ? "▶" : $"{workFrame + 1}/{frames}";
    }

    /// <summary>Draws an eye that looks to the left.</summary>
    static Sprite LookLeftIcon() => IconArt.Get("forge_look_left", static ink =>
    {
        const float STROKE = 1 / 12f;
        ink.Arc(0.5f, 0.3437f, 0.4479f, 0.0622f, 0.4378f, STROKE).Arc(0.5f, 0.6563f, 0.4479f, 0.5622f, 0.9378f, STROKE)
            .Line(0.0859f, 0.5145f, 0.0859f, 0.4855f, STROKE).Line(0.9141f, 0.5145f, 0.9141f, 0.4855f, STROKE)
            .Circle(0.3542f, 0.5f, 0.125f, STROKE);
    });
}
