namespace Tarnwel;

// A phone has no command line: in developer mode, buttons at the edge of the main page end the game so that its next start is a
// measuring run, and send the newest benchmark report (its passport) or the logs.
public sealed partial class ReleaseMenu
{
    public enum Dev { Bench, Freezes, Passport, Logs }

    enum DevState { Idle, Sending, Done, Failed }

    /// <summary>Seconds that a button shows success or failure.</summary>
    const float DEV_SHOW = 4;

    /// <summary>Seconds in which the ring of dots turns once while something is being sent, and the ring's radius.</summary>
    const float SPIN_TURN = 0.8f, SPIN_R = 5;

    /// <summary>
    /// Menu pixels from a button's middle to its ring of dots, and from the screen's right edge to the buttons' middles.
    /// </summary>
    const float SPIN_X = 34, DEV_X = -54;
    const int SPIN_DOTS = 8;

    /// <summary>Pictures of the buttons, in the order of <see cref="Dev"/>.</summary>
    static readonly string[] DEV_ICON = ["ui_dev_bench", "ui_dev_freezes", "ui_dev_passport", "ui_dev_logs"];

    UiObject devPage;
    readonly UiObject[] devRect = new UiObject[DEV_ICON.Length];
    readonly Image[] devPlate = new Image[DEV_ICON.Length], devIcon = new Image[DEV_ICON.Length];
    readonly Image[][] devSpin = new Image[DEV_ICON.Length][];
    readonly DevState[] devState = new DevState[DEV_ICON.Length];

    /// <summary>Real time at which each button's state last changed.</summary>
    readonly double[] devAt = new double[DEV_ICON.Length];

    static bool DevOn => App.Android && !ReleaseMode.On;

    void BuildDevPage()
    {
        devPage = NewRect(Root, "dev");
        var dot = PaintBox(2, 2, WHITE_TEXEL);
        for (int i = 0; i < DEV_ICON.Length; i++)
        {
            devRect[i] = NewRect(devPage, DEV_ICON[i]);
            devPlate[i] = NewImage(devRect[i], "plate", Color.White, PlateSprite(MAIN_W, MAIN_H, chosen: false));
            devIcon[i] = NewImage(devRect[i], "icon", DEV, Tex.One(DEV_ICON[i]));
            devSpin[i] = new Image[SPIN_DOTS];
            for (int j = 0; j < SPIN_DOTS; j++)
            {
                devSpin[i][j] = NewImage(devRect[i], "spin", DEV, dot);
                devSpin[i][j].Enabled = false;
            }
        }
        devPage.Active = false;
    }

    void LayoutDevPage()
    {
        Vector2 edge = new(1, 0.5f);
        (devPage.AnchorMin, devPage.AnchorMax, devPage.Pivot, devPage.Place) = (edge, edge, edge, default);
        float top = (DEV_ICON.Length * (MAIN_H + MAIN_GAP) - MAIN_GAP) / 2f - MAIN_H / 2f;
        for (int i = 0; i < DEV_ICON.Length; i++)
        {
            Box(devRect[i], DEV_X, Maths.Round(top - i * (MAIN_H + MAIN_GAP)), MAIN_W, MAIN_H);
            Box(devPlate[i].Box, 0, 0, MAIN_W + 2 * GLOW, MAIN_H + 2 * GLOW);
            var icon = devIcon[i].Sprite.Lives() ? devIcon[i].Sprite.Rect.Size : default;
            Box(devIcon[i].Box, 0, 0, icon.X, icon.Y);
            for (int j = 0; j < SPIN_DOTS; j++)
            {
                float a = MathF.Tau * j / SPIN_DOTS;
                Box(devSpin[i][j].Box, Maths.Round(SPIN_R * Maths.Sin(a) - SPIN_X), Maths.Round(SPIN_R * Maths.Cos(a)), 2, 2);
            }
        }
    }

    /// <summary>Shows the buttons, and presses the one that a finger has just touched.</summary>
    void PaintDevPage()
    {
        devPage.Active = DevOn && page == Page.Main;
        if (!devPage.Active) return;
        LayoutDevPage();
        for (int i = 0; i < DEV_ICON.Length; i++)
        {
            if (Touchscreen.Current?.Primary is { Down: true } touch && devRect[i].Contains(touch.Position)) DevPress((Dev)i);
            PaintDevButton(i);
        }
    }

    void PaintDevButton(int i)
    {
        if (devState[i] is (DevState.Done or DevState.Failed) && Time.RealNow - devAt[i] >= DEV_SHOW) devState[i] = DevState.Idle;
        devIcon[i].Color = devState[i] switch { DevState.Done => DEV_OK, DevState.Failed => DEV_FAIL, _ => DEV };
        for (int j = 0; j < SPIN_DOTS; j++)
        {
            devSpin[i][j].Enabled = devState[i] == DevState.Sending;
            double behind = (SPIN_DOTS * Time.RealNow / SPIN_TURN - j) % SPIN_DOTS;
            if (behind < 0) behind += SPIN_DOTS;
            devSpin[i][j].Color = DEV.WithAlpha(1 - 0.85f * Maths.Clamp01((float)behind / (SPIN_DOTS - 1)));
        }
    }

    void DevPress(Dev d)
    {
        int i = (int)d;
        if (devState[i] == DevState.Sending) return;
        MenuMelody.Next();
        switch (d)
        {
            case Dev.Bench: QuitFor("--bench"); break;
            case Dev.Freezes: QuitFor("--freezes"); break;
            case Dev.Passport: Sent(i, Bench.Resend(ok => DevDone(i, ok))); break;
            case Dev.Logs: Sent(i, PhoneLogs.Send(ok => DevDone(i, ok))); break;
        }
    }

    /// <summary>Ends the game and leaves a launch key for its next start, which is up to the player.</summary>
    void QuitFor(string key)
    {
        LaunchKeys.Next(key);
        StartExit();
    }

    /// <summary>Notes that a button's report or logs are on their way now, or could not be sent.</summary>
    void Sent(int i, bool started) => (devState[i], devAt[i]) = (started ? DevState.Sending : DevState.Failed, Time.RealNow);
    void DevDone(int i, bool ok) => (devState[i], devAt[i]) = (ok ? DevState.Done : DevState.Failed, Time.RealNow);
}
