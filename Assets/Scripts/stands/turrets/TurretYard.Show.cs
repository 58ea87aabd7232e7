namespace Tarnwel;

// Plays a turret's whole life like a film. There are no robots in it: the yard itself does their work.
public sealed partial class TurretYard
{
    /// <summary>
    /// Steps of the film. Dig: turret and lab are dug out. Part: the turret gets a part from the lab. Print: it builds its mast.
    /// OrbWake, OrbFly: its orb rises and flies to the mast. Travel: the turret moves to a new wall.
    /// </summary>
    enum Show { Off, Dig, Part, Print, OrbWake, OrbFly, Travel }

    /// <summary>Seconds after which a step that hasn't ended by itself is finished by force.</summary>
    const float PART_LIMIT = 40, PRINT_LIMIT = 240, WAKE_LIMIT = 20, FLY_LIMIT = 40, TRAVEL_LIMIT = 180;

    /// <summary>Seconds after which the view still has 41% of its way to something else to go.</summary>
    const float CAM_TIME = 0.8f;

    /// <summary>
    /// Pixels from the hero to what he watches: to the turret, to the turret while its orb flies to it, and to the orb while that
    /// wakes.
    /// </summary>
    const float WATCH_TURRET = 110, WATCH_FLIGHT = 70, WATCH_WAKE = 60;

    /// <summary>Grams that pay for anything.</summary>
    const float GRAMS = 1000;

    Show show;

    /// <summary>Seconds since the step began; x of the view's middle, and its speed.</summary>
    float showT, showCam, showCamV;

    /// <summary>Whether the turret has set out for its new wall.</summary>
    bool showLeft;
    bool savedAutoPay;

    public bool ShowRunning => show != Show.Off;

    /// <summary>Starts the film, in a yard that is set up again and has no robots.</summary>
    public void PlayLife()
    {
        if (!IsOpen) return;
        Restart();
        WipeRobots();
        savedAutoPay = Turret.DebugAutoPay;
        turret.DebugTag();
        turret.Charge(GRAMS);
        lab.Charge(GRAMS);
        orb.DebugOrder();
        MoveHero(HEAP_X - WATCH_TURRET);
        (showLeft, showCam, showCamV) = (false, (HEAP_X + LAB_X) / 2, 0);
        Next(Show.Dig);
    }

    public void StopShow()
    {
        if (!ShowRunning) return;
        show = Show.Off;
        Turret.DebugAutoPay = savedAutoPay;
    }

    void Next(Show step) => (show, showT) = (step, 0);

    void ShowStep(float dt)
    {
        if (!turret.Lives())
        {
            StopShow();
            return;
        }
        showT += dt;
        showCam = Maths.Damp(showCam, Play(dt), ref showCamV, CAM_TIME, dt);
        w.PlaceCamera(showCam, World.StandZoom);
    }

    /// <summary>Runs a frame of the film; returns the x that the view is to show.</summary>
    float Play(float dt)
    {
        float both = (turret.X + LAB_X) / 2;
        switch (show)
        {
            case Show.Dig:
                turret.Dig(dt);
                if (lab.Lives()) lab.Clear(dt);
                if (turret.DugK >= 1 && lab is null or { State: TurretLab.Phase.Clear }) Next(Show.Part);
                return both;
            case Show.Part:
                if (showT > PART_LIMIT) turret.Unseal();
                if (turret.WantsPart) return both;
                Turret.DebugAutoPay = true;
                Next(Show.Print);
                return both;
            case Show.Print: PlayPrint(dt); break;
            case Show.OrbWake: return PlayWake();
            case Show.OrbFly: return PlayFlight();
            case Show.Travel: PlayTravel(); break;
        }
        return turret.X;
    }

    void PlayPrint(float dt)
    {
        if (orb.Lives() && orb.NeedsDig) orb.Dig(dt);
        if (showT > PRINT_LIMIT) turret.DebugBuildMast();
        if (!turret.MastDone || turret.State != Turret.Phase.Ready) return;
        Turret.DebugAutoPay = savedAutoPay;
        if (orb.Lives() && orb.NeedsDig) orb.Dig(LONG_ENOUGH);
        MoveHero(orb.Lives() ? orb.X + WATCH_WAKE : turret.X);
        Next(Show.OrbWake);
    }

    float PlayWake()
    {
        if (!orb.Lives())
        {
            Next(Show.Travel);
            return turret.X;
        }
        bool follows = orb.State == TurretOrb.Phase.Escort;
        if (follows) MoveHero(turret.X - WATCH_FLIGHT);
        else if (showT > WAKE_LIMIT) orb.DebugSeat();
        else return orb.X;
        Next(Show.OrbFly);
        return orb.X;
    }

    float PlayFlight()
    {
        if (orb.Lives() && turret.Orb == null)
        {
            if (showT > FLY_LIMIT) orb.DebugSeat();
            return orb.X;
        }
        RaiseWall();
        Next(Show.Travel);
        return turret.X;
    }

    void PlayTravel()
    {
        bool ready = turret.State == Turret.Phase.Ready;
        showLeft |= !ready;
        if (!(ready && showLeft) && showT <= TRAVEL_LIMIT) return;
        MoveHero(turret.X - WATCH_TURRET);
        StopShow();
    }
}
