namespace Tarnwel;

// While a world boots, its steps may each hold up a frame, so the screen moves whenever one of them reports.
public sealed partial class LoadScreen
{
    const float BOOT_EASE = 0.18f, BOOT_EASE_END = 0.08f, LONGEST_FADE_STEP = 1f / 30;

    /// <summary>The first frames of a new world are slow; they pass before the veil lifts.</summary>
    const int BOOT_SETTLE = 4;

    bool boot, bootEnd, switching, switchSaved;

    /// <summary>What is shown, what is reported, and how fast the one follows the other.</summary>
    float bootK, bootGoal, bootVel;

    /// <summary>Time of the fade at the end; −1 before it.</summary>
    float bootOutT = -1;
    int bootSettle;

    public bool Booting => boot && t >= 0;

    public void Boot()
    {
        // The run's random numbers are seeded later: without this, every run would open with one and the same robot.
        var chance = SharedRandom.State;
        SharedRandom.Seed((int)Time.Ticks);
        Show(false, null);
        SharedRandom.State = chance;
        (bootK, bootGoal, bootVel, bootEnd, boot) = (0, 0, 0, false, true);
        (switching, switchSaved) = (SlotSwitch, SlotSwitch && SlotSaved);
        Resuming = SlotSwitch = SlotSaved = false;
        group.Alpha = 1;
    }

    /// <param name="k">How much of the boot is done.</param>
    /// <param name="dt">Seconds since the last report.</param>
    public void BootStep(float k, float dt)
    {
        if (!boot || bootOutT >= 0) return;
        dt = Math.Min(dt, LONGEST_FRAME);
        if (World.IsSandbox != markedBox) ShowMark();
        bootGoal = Math.Max(bootGoal, Maths.Clamp01(k));
        t += dt;
        BootRide(dt);
    }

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
    }

    /// <summary>Its dust must not change what chance gives the world that is being built.</summary>
    void BootRide(float dt)
    {
        var chance = SharedRandom.State;
        Follow(dt);
        PlaceRobot(bootK, dt);
        MoveMotes(dt);
        if (switching && switchSaved) SwitchDisks(SaveTime, Reads);
        else if (Reads)
        {
            Change(loadDisk, 0);
            Blink(t);
        }
        SharedRandom.State = chance;
    }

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

    bool Reads => Resuming && loadDisk.Lives();
    float SaveTime => switchSaved ? Math.Max(0, GameConfig.I?.game?.slotSaveDisk ?? 1) : 0;

    /// <summary>The ride never outruns the disks; 0 when no slot changes.</summary>
    float SwitchSpan
    {
        get
        {
            if (!switching) return 0;
            float load = Reads ? Math.Max(0, GameConfig.I?.game?.slotLoadDisk ?? 1) : 0;
            return SaveTime + load + (switchSaved && Reads ? DISK_SWAP : 0);
        }
    }
}
