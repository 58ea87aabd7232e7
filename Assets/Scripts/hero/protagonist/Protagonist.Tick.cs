namespace Tarnwel;

// One frame of the walker. Whatever holds or leads it takes the frame first; only a free walker or wreck obeys its player.
public partial class Protagonist
{
    /// <summary>World time in seconds from which on the launch key --wreck breaks the walker.</summary>
    const float WRECK_TEST_AT = 2;

    /// <summary>Seconds in which hits take no energy and do a wreck no harm; but they still break a whole walker without energy.</summary>
    float invuln;

    [Lasting(Because.SCRATCH)] static readonly List<SpriteRenderer> parts = [];
    [Lasting(Because.SCRATCH)] static readonly List<Light2D> partLights = [];

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        // When a tremor or a twister lifts the walker's picture, all that it paints in this frame is lifted, too. It also lies in the
        // walker's room and view.
        using (GroundJolt.ShowRaised(Object, TwisterHop.Step(Time.Delta)))
        using (Secrets.Fx(this, SeatNo, Band + L_MAIN)) Tick();
        FrameProf.Add(FrameProf.HERO, from);
        // For tuning, the walker's zone is outlined: its pilot can change into another machine whose zone overlaps it.
        if (BoardZone.Shown && !Vacant && IsWhole) BoardZone.Draw(BoardZone.Of(Picture));
    }

    protected override void OnLate()
    {
        if (!Vacant || VacantWalk) return;
        using (Secrets.Fx(this, SeatNo, Band + L_MAIN)) HideEmpty();
    }

    void Tick()
    {
        // Whether a developer drags the walker with the mouse. FollowPointer sets it again, if the walker is still whole and free.
        (wasDragging, dragging) = (dragging, false);
        var world = World.I;
        if (world.GameOver)
        {
            if (lying) DieLying();
            return;
        }
        float dt = Time.Delta;
        AcidDrops(dt);
        RearmBeam();
        if (Ridden(dt)) return;
        RepaintGlass();
        if (Led(dt)) return;

        LogBoost(dt);
        if (wreckTest && WorldTime.Now > WRECK_TEST_AT) BreakForTest();
        if (!IsWhole)
        {
            packBurst = 0;
            Downed(dt, world);
            return;
        }
        Emerge(dt);
        if (InCutscene) CutsceneTick(dt);
        else if (Grabbed) HangGrabbed(dt);
        else if (!Sprint(dt, world) && !FollowPointer(dt, world)) Free(dt, world);
    }

    /// <summary>Moves the walker on a stand or in a machine; returns false if it is in neither.</summary>
    bool Ridden(float dt)
    {
        if (Mannequin) MannequinTick(dt);
        else if (OnLift.Lives()) LiftTick(dt);
        else if (ScaleStand.Rides(this)) Ride(dt, ScaleStand.Aboard.X, ScaleStand.Aboard.Vx, ScaleStand.Aboard.Facing);
        else if (ColossusField.Holds(this)) Ride(dt, ColossusField.I.Inside, ColossusField.I.Vx, ColossusField.I.Face);
        else return false;
        return true;
    }

    /// <summary>Moves the walker on its way home or out, or holds it in place; returns false if it is free.</summary>
    bool Led(float dt)
    {
        if (Homing) HomeTick(dt);
        else if (LeavingBase) LeaveTick(dt);
        // A wreck whose pilot is in the titan must go on to its rebuilding.
        else if (!Held || !IsWhole && PilotAway) return false;
        else if (float.IsNaN(AutoTo)) HeldTick(dt);
        else AutoTick(dt);
        return true;
    }

    /// <summary>
    /// Breaks the walker once, unless it is broken already: the base rebuilds it, and it must stay whole then. In a network game it
    /// stays whole, since the other machine may have done this before the two met.
    /// </summary>
    void BreakForTest()
    {
        wreckTest = false;
        if (!IsWhole || Lockstep.Pair) return;
        Energy = 0;
        Collapse();
    }

    void HangGrabbed(float dt)
    {
        Vx = 0;
        TwisterHop = default;
        sand.Reset();
        rig.Idle(live: true);
        BeamOff();
        // While the walker goes by itself, its player may sit in the titan, and the button is for that.
        EndUnsteered(dt, mayBoost: !Held);
    }

    /// <summary>Moves the walker as the player steers it, and draws what belongs to that.</summary>
    void Free(float dt, World world)
    {
        Walk(dt, world);
        Fx(dt);
        SandFx(dt);
        if (Cheats.InfiniteEnergy) Energy = MaxEnergy;
        InvulnTick(dt);
        if (world.ScreenHas(this)) BeamOff();
        else UpdateBeam(dt, world);
        if (world.ScreenStopsWorld) return;
        UpdateAntennaLight();
        Draw();
        LampDust();
    }

    /// <summary>Counts down the seconds after a hit in which further hits take no energy. The walker is pink meanwhile.</summary>
    void InvulnTick(float dt)
    {
        invuln = Math.Max(0, invuln - dt);
        float g = invuln > 0 ? 0.6f : 1;
        rig.Tint(new(1, g, g, Ease.Smooth(appear)));
    }

    /// <summary>Updates the jet, acid, heat and cooling. A hidden walker cools down unseen.</summary>
    void Fx(float dt)
    {
        if (!Picture.Enabled)
        {
            TickHeatShown(dt);
            (jetK, jetWasOn, coolT) = (0, false, float.PositiveInfinity);
            return;
        }
        Jet(dt);
        AcidSteam(dt);
        HeatFx(dt);
        CoolFx(dt);
    }

    /// <summary>Hides a walker whose pilot has left it, because another picture stands for it; only the backpack stays.</summary>
    void HideEmpty()
    {
        var kept = pack?.Transform;
        Object.GetAll(parts);
        foreach (var part in parts)
            if (!IsUnder(part.Object, kept)) part.Enabled = false;
        Object.GetAll(partLights);
        foreach (var light in partLights)
            if (!IsUnder(light.Object, kept)) light.Enabled = false;
        parts.Clear();
        partLights.Clear();
    }

    static bool IsUnder(SceneObject o, SceneObject root)
    {
        for (; o != null && root != null; o = o.Parent)
            if (o == root) return true;
        return false;
    }
}
