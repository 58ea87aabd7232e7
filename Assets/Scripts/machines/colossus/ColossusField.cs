namespace Tarnwel;

/// <summary>
/// The colossus in the world, and the players in it. Who has once sat down in it stays there for the rest of the party.
/// </summary>
public sealed class ColossusField : Component, World.ICamTarget
{
    const int ORDER = 4760, EVERY_SEAT = -1;

    /// <summary>Its middle stays so many pixels from a strait, and its feet on land.</summary>
    const float SHORE_KEEP = 120;

    /// <summary>Seconds in which the view widens after the riders have sat down.</summary>
    const float VIEW_TIME = 1.6f;

    [Party] public static ColossusField I;

    World w;

    /// <summary>A launch key made it, so it isn't saved.</summary>
    bool test;

    /// <summary>A bit for each seat: those who sit in it, and those who are to be put there in the next tick.</summary>
    int inside, pending;

    /// <summary>The walker that each seat has brought in. A player who leaves and joins again has another one.</summary>
    readonly Protagonist[] riders = new Protagonist[Seat.MAX];

    /// <summary>How far the view has widened, 0 to 1, and where the machine was a tick ago.</summary>
    float view, lastX = float.NaN;

    public ColossusPilot body { get; private set; }
    public ColossusRig rig { get; private set; }

    public bool Seated => inside != 0;
    public float X => rig.Object.Position.X;
    public float Vx { get; private set; }
    public int Face => rig.Facing;

    /// <summary>Where a hero inside is.</summary>
    public float Inside => rig.LiftMid;

    public float CamX => X;
    public float CamVx => Vx;
    public int CamFace => Face;
    public float CamTop => 160;

    /// <param name="save">Its place and facing hold instead of the given ones.</param>
    /// <param name="test">It isn't saved.</param>
    public static ColossusField Spawn(World w, float x, int face, ColossusSave save = null, bool test = false)
    {
        if (save != null && !float.IsNaN(save.x)) (x, face) = (save.x, save.face);
        var machine = new SceneObject("colossus", w.Stage) { Position = new(w.HoldX(x), 0) };
        var rig = machine.Add<ColossusRig>();
        rig.Facing = face >= 0 ? 1 : -1;
        rig.Init(ORDER);

        var field = I = new SceneObject("ColossusField", w.Stage).Add<ColossusField>();
        (field.w, field.rig, field.test, field.pending) = (w, rig, test, save?.inside ?? 0);
        field.body = machine.Add<ColossusPilot>();
        field.body.Field = field;
        Log.Info($"Колосс в игре: x {field.X:0}" + (field.pending != 0 ? ", в нём сидят" : ""));
        return field;
    }

    public static bool SeatIn(int seat) => I.Lives() && seat is >= 0 and < Seat.MAX && (I.inside & 1 << seat) != 0;

    /// <summary>The hero sits in it.</summary>
    public static bool Holds(Protagonist p) => I.Lives() && I.Seated && Seat.Of(p) is { } seat && SeatIn(seat.Index);

    /// <summary>Every hero sits down in it.</summary>
    public void SeatAll() => pending = EVERY_SEAT;

    /// <summary>Riders of a party that is saved before its first tick are kept too.</summary>
    public ColossusSave Capture() => test ? null : new() { x = X, face = Face, inside = inside | pending & (1 << Seat.MAX) - 1 };

    /// <summary>The seat's player leaves the party: his empty walker stands below the hull and can be seen again.</summary>
    public void SeatLeft(int seat)
    {
        if (riders[seat].Lives()) riders[seat].LeaveMachine(Inside);
        riders[seat] = null;
    }

    public void Tick(float dt)
    {
        if (!rig.Lives() || !w.Lives()) return;
        if (pending != 0) Resume();
        if (Seated) TakeInLate();
        rig.Manned = Seated;
        Move(rig.Drive(Seated && !Halt.WorldPaused ? Steering() : 0, dt));

        // In the tick of the ring's commit, or the heroes would stand on the ground below the hull for a frame.
        if (rig.Seated) Sit();
        Vx = dt > 0 && !float.IsNaN(lastX) ? (X - lastX) / dt : 0;
        lastX = X;
        if (Seated) View(dt);
    }

    protected override void OnGone()
    {
        if (I != this) return;
        I = null;
        if (!w.Lives()) return;
        w.ClearViewTarget(this);
        if (ZoomCore.ModeKey == ZoomCore.Colossus) ZoomCore.SetMode(ZoomCore.Walker, 1);
    }

    void Move(float wanted)
    {
        if (wanted == 0) return;
        float goal = X + wanted, held = Water.Hold(X, w.HoldX(goal), flies: false, SHORE_KEEP);
        if (held != goal) rig.Held(wanted, held - X);
        rig.Object.Position = new(held, rig.Object.Position.Y);
    }

    /// <summary>Either rider steers; opposite wishes cancel.</summary>
    static float Steering()
    {
        float sum = 0;
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && SeatIn(seat.Index) && !Halt.SeatInputBlocked(seat.Index))
                sum += seat.Input.Axis(withMouse: false);
        return Math.Clamp(sum, -1, 1);
    }

    void Sit()
    {
        (rig.Seated, inside, view) = (false, 0, 0);
        TakeIn(EVERY_SEAT);
        GameTrace.Ev("колосс", "сели: ведут");
    }

    void Resume()
    {
        TakeIn(pending);
        (pending, view) = (0, 1);
    }

    void TakeIn(int seats)
    {
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && (seats & 1 << seat.Index) != 0) TakeIn(seat);
    }

    void TakeIn(Seat seat)
    {
        inside |= 1 << seat.Index;
        riders[seat.Index] = seat.Hero;
        seat.Hero.EnterMachine(hidden: true);
    }

    /// <summary>A player who joins later sits down too: its lift never opens again, and nobody else drives it.</summary>
    void TakeInLate()
    {
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && riders[seat.Index] != seat.Hero) TakeIn(seat);
    }

    void View(float dt)
    {
        view = Maths.Toward(view, 1, dt / VIEW_TIME);
        float zoom = Maths.Lerp(1, Math.Max(1, GameConfig.I.camera.colossusZoom), Ease.Smooth(view));
        foreach (var seat in Seat.All)
        {
            if (!seat.Hero.Lives() || !SeatIn(seat.Index)) continue;
            w.SetViewTarget(seat.Index, this);
            w.SetSeatZoom(seat.Index, ZoomCore.Colossus, zoom);
        }
    }
}
