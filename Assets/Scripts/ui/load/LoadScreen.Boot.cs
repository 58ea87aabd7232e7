namespace Tarnwel;

// While a world boots, its steps may each hold up a frame, so the screen moves whenever one of them reports.
public sealed partial class LoadScreen
{
    /// <summary>
    /// Seconds after which the robot still has 41% of its way to the progress to go, during the loading and at its end.
    /// </summary>
    const float BOOT_EASE = 0.18f, BOOT_EASE_END = 0.08f;

    /// <summary>Seconds that a frame counts for at most while the veil fades.</summary>
    const float LONGEST_FADE_STEP = 1f / 30;

    /// <summary>Frames that pass before the veil lifts, as the first ones of a new world are slow.</summary>
    const int BOOT_SETTLE = 4;

    /// <summary>Whether the screen covers the boot of a world, and whether that is done.</summary>
    bool boot, bootEnd;

    /// <summary>Whether the new world belongs to another slot, and whether the last slot's party was saved.</summary>
    bool switching, switchSaved;

    /// <summary>Progress from 0 to 1 that is shown and that is reported, and how fast the first follows the second.</summary>
    float bootK, bootGoal, bootVel;

    /// <summary>Seconds since the veil began to fade; −1 before that.</summary>
    float bootOutT = -1;

    /// <summary>Frames since the world was ready.</summary>
    int bootSettle;

    /// <summary>Whether the screen covers the boot of a world.</summary>
    public bool Booting => boot && t >= 0;

    /// <summary>
    /// Whether the screen hides the world while the disks of a slot change are shown: they stay after the world is built.
    /// </summary>
    public bool ShowsDisks => switching && Showing;

    /// <summary>Calls an action when the veil has lifted from the new world.</summary>
    public void WhenLifted(Action then) => done = then;

    /// <summary>Shows the screen while a world boots; BootDone ends that.</summary>
    public void Boot()
    {
        // The run's random numbers are seeded later: without this, every run would open with one and the same robot.
        var chance = SharedRandom.State;
        SharedRandom.Seed((int)Time.Ticks);
        Show(saving: false, then: null);
        SharedRandom.State = chance;
        (bootK, bootGoal, bootVel, bootEnd, boot) = (0, 0, 0, false, true);
        (switching, switchSaved) = (SlotSwitch, SlotSwitch && SlotSaved);
        // The new world sets Resuming again when it has read a save.
        Resuming = SlotSwitch = SlotSaved = false;
        group.Alpha = 1;
    }

    /// <summary>Reports the progress of the loading, and moves the screen on.</summary>
    /// <param name="k">Share of the work that is done, 0 to 1.</param>
    /// <param name="dt">Seconds since the last report.</param>
    public void BootStep(float k, float dt)
    {
        if (!boot || bootOutT >= 0) return;
        dt = Math.Min(dt, LONGEST_FRAME);
        if (World.IsSandbox != sandboxMarked) ShowMark();
        bootGoal = Math.Max(bootGoal, Maths.Clamp01(k));
        t += dt;
        BootRide(dt);
    }

    /// <summary>Tells that the world is ready: the robot rides to the end, then the screen fades.</summary>
    public void BootDone()
    {
        if (!boot || bootOutT >= 0) return;
        (bootSettle, bootGoal, bootEnd) = (0, 1, true);
    }

    void BootFrame(float dt)
    {
        if (bootOutT >= 0) BootFade(dt);
        else if (bootEnd)
        {
            t += dt;
            BootRide(dt);
            bootSettle++;
            if (bootK < 1 || bootSettle < BOOT_SETTLE) return;
            bootOutT = 0;
            group.CatchesPointer = false;
        }
    }

    void BootFade(float dt)
    {
        bootOutT += Math.Min(dt, LONGEST_FADE_STEP);
        MoveMotes(dt);
        group.Alpha = Fading(bootOutT);
        if (bootOutT < FADE_OUT) return;
        (boot, bootOutT) = (false, -1);
        Hide();
        Run(ref done);
    }

    /// <summary>
    /// Moves the robot, the dust and the disk. Restores the state of chance afterwards, as the world that is being built depends
    /// on it.
    /// </summary>
    void BootRide(float dt)
    {
        var chance = SharedRandom.State;
        Follow(dt);
        PlaceRobot(bootK, dt);
        MoveMotes(dt);
        if (switching && switchSaved) SwitchDisks(SaveTime, Reads);
        else if (Reads)
        {
            ShowDisk(loadDisk, 0);
            BlinkDisk(t);
        }
        SharedRandom.State = chance;
    }

    /// <summary>Lets the shown progress follow the reported one, smoothly and never backwards.</summary>
    void Follow(float dt)
    {
        float span = SwitchSpan, target = span > 0 ? Math.Min(bootGoal, Maths.Clamp01(t / span)) : bootGoal;
        if (dt > 0)
        {
            float next = Maths.Damp(bootK, target, ref bootVel, bootEnd ? BOOT_EASE_END : BOOT_EASE, dt);
            bootVel = Math.Max(bootVel, 0);
            bootK = Math.Clamp(next, bootK, Math.Max(target, bootK));
        }
        if (target - bootK < 0.5f / TRACK_W) bootK = Math.Max(target, bootK);
    }

    /// <summary>Whether a save is being read.</summary>
    bool Reads => Resuming && loadDisk.Lives();

    /// <summary>Seconds for which the disk of the saved party is shown.</summary>
    float SaveTime => switchSaved ? Math.Max(0, GameConfig.I.game.slotSaveDisk) : 0;

    /// <summary>
    /// Seconds that the ride lasts at least, so that it doesn't outrun the disks when the slot changes; else 0.
    /// </summary>
    float SwitchSpan
    {
        get
        {
            if (!switching) return 0;
            float load = Reads ? Math.Max(0, GameConfig.I.game.slotLoadDisk) : 0;
            return SaveTime + load + (switchSaved && Reads ? DISK_SWAP : 0);
        }
    }
}
