namespace Tarnwel;

/// <summary>
/// The developers' panel from which the game restarts with other launch keys. It slides in over the paused world.
/// </summary>
[NotSaved("окно инструмента: строится при открытии из файла рядом с плеером")]
public sealed partial class LauncherMenu : Component
{
    const string HOLD_NAME = "launcher";

    /// <summary>Seconds in which the panel comes or goes.</summary>
    const float SLIDE = 0.2f;

    [Party] public static LauncherMenu I;
    [Lasting("интерфейс: кадр закрытия панели запускалки")] static int closedFrame = -1;

    /// <summary>How far the panel has come in, 0 to 1.</summary>
    float slide;
    bool closing;

    /// <summary>Whether the panel is there, also while it slides out.</summary>
    public static bool IsOpen => I.Lives();

    /// <summary>Whether the panel is open, or was closed in this very frame.</summary>
    public static bool Busy => IsOpen || closedFrame == Time.Frame;
    public static bool Typing => IsOpen && I.Searching;

    /// <summary>Whether the panel's key was pressed. While the panel is open the game has no keyboard, so the panel reads it.</summary>
    static bool OwnKeyPressed => GameInput.MenuKeyboard?[Key.Y].Down == true && !GameInput.MenuCtrlHeld();

    /// <summary>Opens or closes the panel when its key was pressed.</summary>
    public static void Keys()
    {
        if (IsOpen ? OwnKeyPressed && !Typing : GameInput.LauncherPressed()) Toggle();
    }

    public static void Toggle()
    {
        if (IsOpen) I.Close();
        else if (!ReleaseMode.On && World.I.Lives())
        {
            I = Canvas.Make("LauncherMenu", ORDER).Object.Add<LauncherMenu>();
            I.Build();
        }
    }

    public void Close()
    {
        if (!closing) (closing, closedFrame) = (true, Time.Frame);
    }

    protected override void OnShow()
    {
        Halt.PauseForWindow(HOLD_NAME);
        Halt.Hold(HOLD_NAME, Halt.What.Input | Halt.What.Keys);
        Devices.Typed += Hear;
    }

    protected override void OnHide()
    {
        Halt.EndWindowPause(HOLD_NAME);
        Halt.Release(HOLD_NAME);
        Devices.Typed -= Hear;
    }

    protected override void OnGone()
    {
        if (I == this) I = null;
        closedFrame = Time.Frame;
    }

    protected override void OnFrame()
    {
        float dt = Time.RealDelta;
        slide = Maths.Toward(slide, closing ? 0 : 1, dt / SLIDE);
        panel.Place = new(-W * Ease.InCubic(1 - slide), 0);
        if (closing)
        {
            if (slide <= 0) Object.Discard();
            return;
        }
        Steer(dt);
        Scroll(dt);
        PaintTools();
        PaintPluses();
    }
}
