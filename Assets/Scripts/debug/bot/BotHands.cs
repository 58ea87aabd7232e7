namespace Tarnwel;

/// <summary>
/// Turns the bot's wishes into presses on a virtual keyboard or gamepad, so that the game's own binds and menus hear them as a
/// player's. Where that fails it forces the first seat's steering, beam and boost instead.
/// </summary>
public sealed partial class BotHands
{
    /// <summary>
    /// What the bot plays with: a virtual keyboard or gamepad, or none (Forced), when its wishes replace the game's input directly.
    /// </summary>
    public enum Device { Keyboard, Gamepad, Forced }

    /// <summary>Short presses, for menus.</summary>
    public enum Tap { Up, Down, Left, Right, Cancel }

    /// <summary>Seconds in which a thumb pushes the stick all the way, and in which a finger moves to the opposite key.</summary>
    const float THUMB_TIME = 0.1f, REVERSE_GAP = 0.4f;

    /// <summary>Steering from which a key is pressed.</summary>
    const float PUSHED = 0.2f;

    /// <summary>For the self-check: steering above which the bot counts as steering, and what the game must then report.</summary>
    const float FIRM = 0.5f, HEARD = 0.3f;

    /// <summary>Frames of steady steering after which the game must have noticed the device.</summary>
    const int CHECK_LIMIT = 20;

    public Device Kind { get; private set; }

    /// <summary>Why the hands gave up their device; empty while they haven't.</summary>
    public string Note { get; private set; } = "";

    /// <summary>Whether the self-check is over.</summary>
    public bool Checked { get; private set; }

    /// <summary>Steering that the bot wants: −1 to the left, 1 to the right.</summary>
    public float Axis;
    public bool Beam, Boost;

    readonly Queue<Tap> taps = [];

    /// <summary>The tap that is being made, and whether its key has been let go.</summary>
    Tap? tapDown;
    bool tapRelease;

    /// <summary>Whether the hands are off the controls: while a person plays, and after the run.</summary>
    bool idle;

    /// <summary>Position of the virtual stick, which follows Axis at a thumb's speed.</summary>
    float stick;
    int checkFrames;

    /// <summary>Direction that was pushed last, and the game time at which it was.</summary>
    int fingerDir;
    double fingerAt = -99;

    public BotHands(Device wanted)
    {
        Kind = wanted;
        try
        {
            if (wanted == Device.Gamepad) pad = Devices.AddVirtualGamepad("BotGamepad");
            else if (wanted == Device.Keyboard) kb = Devices.AddVirtualKeyboard("BotKeyboard");
        }
        catch (Exception error) { Fallback("виртуальное устройство не создалось: " + error.Message); }
    }

    /// <summary>Whether a tap is waiting or being made.</summary>
    public bool Busy => taps.Count > 0 || tapDown != null;

    public void Press(Tap tap) => taps.Enqueue(tap);

    /// <summary>Carries out the bot's wishes for one frame.</summary>
    public void Apply(float dt)
    {
        if (idle) return;
        Finger();
        SelfCheck();
        float axis = Math.Clamp(Axis, -1, 1);
        stick = Maths.Toward(stick, axis, dt / THUMB_TIME);
        if (Kind == Device.Forced)
        {
            (GameInput.ForcedAxis, GameInput.ForcedBeam, GameInput.ForcedBoost) = (axis, Beam, Boost);
            ForgetTaps();
            return;
        }
        if (tapRelease) (tapRelease, tapDown) = (false, null);
        else if (tapDown != null) tapRelease = true;
        else if (taps.TryDequeue(out var next)) tapDown = next;
        Send();
    }

    /// <summary>Lets go of everything until <see cref="Resume"/>.</summary>
    public void Release()
    {
        (Axis, stick, Beam, Boost, idle) = (0, 0, false, false, true);
        ForgetTaps();
        Send();
        (GameInput.ForcedAxis, GameInput.ForcedBeam, GameInput.ForcedBoost) = (null, null, null);
    }

    public void Resume() => idle = false;

    void ForgetTaps()
    {
        taps.Clear();
        (tapDown, tapRelease) = (null, false);
    }

    /// <summary>
    /// Holds the steering back for a moment when it turns round: no finger is on the opposite key in the very next frame.
    /// </summary>
    void Finger()
    {
        if (Math.Abs(Axis) <= PUSHED) return;
        int dir = Maths.Side(Axis);
        if (dir == fingerDir || fingerDir == 0 || Time.Now - fingerAt >= REVERSE_GAP) (fingerDir, fingerAt) = (dir, Time.Now);
        else Axis = 0;
    }

    void SelfCheck()
    {
        if (Checked || Kind == Device.Forced || GameInput.Blocked) return;
        if (Math.Abs(Axis) <= FIRM)
        {
            checkFrames = 0;
            return;
        }
        // Over the network the game hears every key late, and for some time none.
        if (!GameInput.Feeding) checkFrames++;
        if (Math.Abs(GameInput.Axis(withMouse: false)) > HEARD)
        {
            Checked = true;
            Log.Info("Бот: руки слушаются — " + Kind);
        }
        else if (checkFrames > CHECK_LIMIT) Fallback($"игра не услышала виртуальное устройство за {CHECK_LIMIT} кадров");
    }

    void Fallback(string reason)
    {
        Note = reason + " — руки перешли на подмену ввода, цех завода недоступен";
        Log.Warn("Бот: " + Note);
        (Kind, Checked) = (Device.Forced, true);
        Drop();
    }
}
