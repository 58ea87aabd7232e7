namespace Tarnwel;

/// <summary>
/// The shaft with the pod that falls to the planet. A visit to the platform sets what it wants of door, lift, gates and claw,
/// and they follow at their own pace. When a pod has left, the shaft prints a new one.
/// </summary>
public sealed partial class ShuttleBay
{
    /// <summary>Pixels that an astronaut moves aside when he goes deep into the pod.</summary>
    public const float DEEP_X = -2;

    /// <summary>Seconds in which an astronaut goes deep into the pod.</summary>
    public const float DEEP_TIME = 0.5f;

    /// <summary>Shade of an astronaut deep in the pod.</summary>
    public static readonly Color DEEP_TINT = new(0.36f, 0.39f, 0.5f);

    /// <summary>Pixels from the platform's left end to the shaft's middle.</summary>
    public const float SHAFT_X = PlatformPlan.Shaft;

    /// <summary>Pixels from the deck to the pod's foot at the upper and at the lower end of the lift.</summary>
    const float POD_TOP = -14, POD_LOW = -122;

    /// <summary>Pixels from the pod's foot up to its sill.</summary>
    public const float SILL = 14;

    /// <summary>Seconds in which the lift goes all the way, and in which door, gates and claw open.</summary>
    const float TRAVEL_TIME = 4.05f, DOOR_TIME = 0.7f, GATE_TIME = 0.9f, CLAW_TIME = 0.4f;

    /// <summary>Seconds in which the waiting sign appears.</summary>
    const float WAIT_FADE = 0.35f;

    /// <summary>Pixels beside the pod within which an astronaut is at its door.</summary>
    const float DOOR_REACH = 16;

    /// <summary>Frames per second of a pod's printing.</summary>
    const float PRINT_FPS = 12;

    /// <summary>Whether the pod's door, the shaft's gates, and the claw that holds the pod, should be open.</summary>
    public bool WantDoor, WantGate, Release;

    /// <summary>Whether one player sits in the pod and the other doesn't. Only then may the waiting sign be shown.</summary>
    public bool WantWait;

    /// <summary>Where the lift should be: 0 up, 1 down.</summary>
    public float Low;

    /// <summary>Pixels that the released pod has fallen.</summary>
    public float Fall;

    public readonly BiomeHolo Holo;

    /// <summary>The small screen beside the shaft that shows how far loading has come.</summary>
    public readonly ShuttleLoader Loader;

    /// <summary>The ring that fills while a player holds the key to launch. The hologram paints it.</summary>
    public readonly LaunchHatch Hatch;

    /// <summary>World x of the platform's left end.</summary>
    readonly float left;

    readonly int order;
    readonly MotionSound doorSound = new(), gateSound = new(), clawSound = new(), liftSound = new();

    /// <summary>How far the lift has gone down at an even pace, 0 to 1.</summary>
    float lowRaw;

    /// <summary>How far door, gates and claw are open, and how far the waiting sign shows, 0 to 1.</summary>
    float doorK, gateK, clawK, waitK;

    /// <summary>Seconds for which the waiting sign has been shown.</summary>
    float waitT;

    /// <summary>Whether a player has tried to go down since WantWait became true; the waiting sign is shown from then on.</summary>
    bool waitAsked;

    /// <summary>The tick in which the bay last moved.</summary>
    int tickFrame = -1;

    /// <summary>Seconds into the printing of a new pod; −1 while none is printed.</summary>
    float printT = -1;

    public ShuttleBay(SceneObject parent, OrbitalPlatform platform, int order)
    {
        (left, DeckY, this.order) = (platform.PadX - OrbitalPlatform.PAD_X, platform.DeckY, order);
        MakeParts(parent);
        Loader = new(Layer(parent, "shuttle_loader", O_PANEL, LoaderSpot), voice: null);
        Holo = new(parent, this, order + O_HOLO);
        Hatch = new(heardAt: () => PodX);
        Draw();
    }

    public float DeckY { get; }

    /// <summary>World place of the pod's foot.</summary>
    public float PodX => left + SHAFT_X;
    public float PodY => DeckY + Maths.Lerp(POD_TOP, POD_LOW, LowK) - Fall;

    /// <summary>World height of the pod's sill.</summary>
    public float Sill => PodY + SILL;

    /// <summary>How far the lift has gone down, 0 to 1.</summary>
    public float LowK => Ease.Smooth(lowRaw);

    /// <summary>Share of its way that the released pod has fallen, 1 at the height where it leaves the platform behind.</summary>
    public float Fallen => Maths.Share(0, PodY + Fall - RocketFlight.CRUISE_Y, Fall);

    /// <summary>Whether the pod has left. True until the next one is printed.</summary>
    public bool PodGone { get; private set; }

    /// <summary>Whether the lift rests at the top with a pod. False as soon as it is to go down.</summary>
    public bool AtTop => lowRaw <= 0 && Low <= 0 && !PodGone;
    public bool AtBottom => lowRaw >= 1 && Low >= 1;

    /// <summary>DoorOpen and DoorShut are both false while the pod's door moves, GateOpen and GateShut while the gates do.</summary>
    public bool DoorOpen => doorK >= 1;
    public bool DoorShut => doorK <= 0;
    public bool GateOpen => gateK >= 1;
    public bool GateShut => gateK <= 0;

    /// <summary>Whether nothing holds the pod any more.</summary>
    public bool Free => clawK >= 1;

    public bool Near(float x) => Math.Abs(x - PodX) <= DOOR_REACH;

    /// <summary>Asks for the waiting sign, because a player wants to go down while the other isn't in the pod.</summary>
    public void AskWait() => waitAsked = true;

    /// <summary>Empties the shaft, which the pod has left.</summary>
    public void HidePod()
    {
        (PodGone, Fall, printT, Low) = (true, 0, -1, 0);
        (WantDoor, WantGate, Release) = (false, false, true);
        Draw();
    }

    /// <summary>Puts the pod at the bottom at once.</summary>
    public void SnapDown() => (doorK, lowRaw, Low) = (0, 1, 1);

    /// <summary>Puts everything as it is while the pod is made ready to fall, with the loader's screen at this frame.</summary>
    public void SnapPrep(float at)
    {
        SnapDown();
        (WantGate, gateK, Loader.Busy, Loader.LampK) = (true, 1, true, 1);
        Loader.Start(at);
        Draw();
    }

    /// <summary>Moves the bay's parts on. Only the first call of a tick counts.</summary>
    public void Tick(float dt)
    {
        if (tickFrame == Dice.Tick) return;
        tickFrame = Dice.Tick;
        doorK = Maths.Toward(doorK, WantDoor && !PodGone ? 1 : 0, dt / DOOR_TIME);
        if (PodGone) Reprint(dt);
        lowRaw = Maths.Toward(lowRaw, Low, dt / TRAVEL_TIME);
        gateK = Maths.Toward(gateK, WantGate ? 1 : 0, dt / GATE_TIME);
        clawK = Maths.Toward(clawK, Release ? 1 : 0, dt / CLAW_TIME);
        Sound();
        waitAsked &= WantWait;
        waitK = Maths.Toward(waitK, waitAsked && AtTop ? 1 : 0, dt / WAIT_FADE);
        waitT = waitK > 0 ? waitT + dt : 0;
        Draw();
        Loader.Tick(dt);
        Holo.Tick(dt);
    }

    void Sound()
    {
        doorSound.Watch(doorK, PodX, "shuttle_door_open", "shuttle_door_close", y: PodY);
        gateSound.Watch(gateK, PodX, "shuttle_shaft_gates", y: PodY);
        clawSound.Watch(clawK, PodX, "shuttle_release", y: PodY);
        liftSound.Watch(lowRaw, PodX, loop: "shuttle_lift_move", stop: "shuttle_lift_stop", owner: pod, y: PodY);
    }

    /// <summary>
    /// Prints a new pod. Without pictures of the printing it is there at once: nobody may be left without a way down.
    /// </summary>
    void Reprint(float dt)
    {
        if (printT < 0 && lowRaw > 0) return;
        printT = Math.Max(printT, 0) + dt;
        Sfx.Hold(pod, "coop_pod_print", PodX, y: DeckY + POD_TOP);
        if (printT >= (printF.Length - 1) / PRINT_FPS) (PodGone, printT, Release) = (false, -1, false);
    }
}
