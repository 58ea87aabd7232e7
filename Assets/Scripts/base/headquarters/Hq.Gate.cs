namespace Tarnwel;

// The gate on the ground: walkers come home through it and go out.
public sealed partial class Hq
{
    /// <summary>Share of its way that the gate moves per second.</summary>
    const float GATE_SPEED = 1.6f;

    /// <summary>
    /// Pixels: half the gate's width, its height, and how high above the ground the arrow is that invites a walker in. The
    /// hangar's door is as wide (SecretHangarKit.DoorL to DoorR).
    /// </summary>
    internal const float GATE_HALF = 36, GATE_HEIGHT = 58, ARROW_Y = 64;

    /// <summary>A tick long before the first one, for a wish that nobody has had yet.</summary>
    const int NEVER = -10;

    /// <summary>For whom the gate stays open: walkers, and pods whose passengers find their walkers in front of it.</summary>
    readonly HashSet<Component> passing = [];

    public bool Receiving => passing.Count > 0;

    /// <summary>
    /// How far the gate is open, 0 to 1; it moves by real time, also while the world stands still. Walkers that the base takes in
    /// or lets out wait for it.
    /// </summary>
    public float gate;

    readonly MotionSound gateSound = new();

    /// <summary>The ticks that last asked for an open gate, the arrow over it, and the welcome of its lamps.</summary>
    int hangarAsked = NEVER, arrowAsked = NEVER, welcomeAsked = NEVER;

    /// <summary>Keeps the gate open for somebody, or lets it close unless another one still passes.</summary>
    public void Receive(Component who, bool on)
    {
        if (on) passing.Add(who);
        else passing.Remove(who);
    }

    // Called by the hangar while it wants an open gate, the arrow above it, or a welcome by its lamps. A wish holds in its own
    // frame and in the next, so the hangar repeats it in every frame.
    public void HangarWant() => hangarAsked = Dice.Tick;
    public void HangarArrow() => arrowAsked = Dice.Tick;
    public void HangarWelcome() => welcomeAsked = Dice.Tick;
    static bool Holds(int asked) => Dice.Tick - asked <= 1;

    /// <summary>Whether the hangar asks for an open gate. The gate itself may still be shut.</summary>
    public bool HangarOpen => Holds(hangarAsked);

    /// <summary>
    /// Like <see cref="gate"/>, but moved by the world's time instead of the real one. Pets wait for it on their way into the hangar
    /// and out.
    /// </summary>
    public float HangarGate { get; private set; }

    void MoveGate()
    {
        gate = Maths.Toward(gate, Receiving || HangarOpen ? 1 : 0, GATE_SPEED * RealClock.Dt);
        HangarGate = Maths.Toward(HangarGate, Receiving || HangarOpen ? 1 : 0, GATE_SPEED * Time.Delta);
        gateSound.Watch(gate, X, "hq_gate_open", "hq_gate_close");
    }

    void DrawDoor()
    {
        DrawGate(GATE_HALF, GATE_HEIGHT, Ease.Smooth(gate));
        if (!Ready) DrawCooldown();
        else if (Holds(welcomeAsked)) DrawWelcome();
        if (Holds(arrowAsked) && !World.I.ScreenStopsWorld && !World.I.GameOver) DrawEnterArrow(ARROW_Y);
    }
}
