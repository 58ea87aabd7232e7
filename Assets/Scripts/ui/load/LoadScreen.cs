namespace Tarnwel;

/// <summary>
/// The veil over the screen while a world loads, saves or changes. On it a small robot rides along a rail that fills up
/// behind it, and a disk blinks while a party is written or read.
/// </summary>
public sealed partial class LoadScreen : Component
{
    /// <summary>Seconds in which the veil appears, that it stays after the ride, and in which it fades.</summary>
    const float FADE_IN = 0.25f, HOLD = 0.35f, FADE_OUT = 0.45f;

    /// <summary>Seconds that a frame counts for at most.</summary>
    const float LONGEST_FRAME = 0.1f;

    public static readonly Color VEIL = new(19 / 255f, 19 / 255f, 19 / 255f, 1);

    /// <summary>Whether the world that is loading comes from a save.</summary>
    [Lasting(Because.HANDOVER)] public static bool Resuming;

    /// <summary>
    /// Whether the loading world belongs to another slot than the last one, and whether the last party was saved.
    /// </summary>
    [Lasting(Because.HANDOVER)] public static bool SlotSwitch, SlotSaved;

    /// <summary>Seconds since the screen with the robot began to show; −1 while it doesn't, as under the bare veil.</summary>
    float t = -1;

    /// <summary>
    /// Action to call when the ride is over: the veil still covers everything, and begins to lift. After a boot it is called once
    /// the veil has lifted.
    /// </summary>
    Action done;

    /// <summary>Seconds that the robot rides.</summary>
    public static float Ride => Math.Max(0.2f, GameConfig.I.game.loadRun);

    /// <summary>Seconds from the start until everything may change behind the veil.</summary>
    public static float Span => Ride + FADE_IN + HOLD;

    /// <summary>Whether any part of the screen is visible, even while it fades.</summary>
    public bool Visible => t >= 0 || dimT >= 0 || undimT >= 0;

    /// <summary>Whether the screen hides the world. It still does while the veil fades, except from a new world.</summary>
    public bool Showing => t >= 0 && bootOutT < 0 || dimT >= 0;

    /// <summary>Covers the screen, then calls an action.</summary>
    /// <param name="saving">Whether to show the disk that stands for saving.</param>
    public void Show(bool saving, Action then)
    {
        Clear();
        (done, diskOn) = (then, saving);
        ShowRide(shown: true);
        PickRobot();
        Layout();
        FreeMotes();
        (t, lastX, group.Alpha) = (0, float.NaN, 0);
        Object.Active = true;
        PlaceRobot(k: 0, dt: 0);
    }

    /// <summary>Stops everything that the screen was doing.</summary>
    void Clear()
    {
        (t, dimT, undimT, bootOutT) = (-1, -1, -1, -1);
        (done, dimDone) = (null, null);
        boot = switching = diskOn = false;
        group.CatchesPointer = true;
    }

    /// <summary>Moves the screen on while the world stands still for the network: no component is updated then.</summary>
    public void Refresh() => OnFrame();

    protected override void OnFrame()
    {
        float dt = Math.Min(RealClock.Dt, LONGEST_FRAME);
        if (dimT >= 0) DimFrame(dt);
        else if (undimT >= 0) LiftFrame(dt);
        else if (t < 0) return;
        else if (boot) BootFrame(dt);
        else VeilFrame(dt);
    }

    void VeilFrame(float dt)
    {
        t += dt;
        // In the settings window's preview the robot rides again and again.
        if (trial && t >= Ride + FADE_IN) (t, lastX) = (FADE_IN, float.NaN);
        if (diskOn) BlinkDisk(t);
        PlaceRobot(Ease.Smooth((t - FADE_IN) / Ride), dt);
        MoveMotes(dt);
        // A party's picture is taken as the screen begins to cover the world.
        group.Alpha = SaveShot.TakingPicture ? 0 : t < FADE_IN ? Ease.Smooth(t / FADE_IN) : Fading(t - Span);
        if (t >= Span) Run(ref done);
        if (t >= Span + FADE_OUT) Hide();
    }

    static float Fading(float since) => Maths.Smooth(1, 0, since / FADE_OUT);

    /// <summary>Calls an action once. It is forgotten first, as it may begin the next showing.</summary>
    static void Run(ref Action action)
    {
        var now = action;
        action = null;
        now?.Invoke();
    }

    void Hide()
    {
        (t, undimT) = (-1, -1);
        group.CatchesPointer = true;
        Object.Active = false;
        if (trialOnly) Object.Discard();
    }
}
