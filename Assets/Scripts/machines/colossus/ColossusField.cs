namespace Tarnwel;

/// <summary>
/// The colossus, a huge walking machine, in the world, and the players in it. Players who have sat down in it stay there for the
/// rest of the party.
/// </summary>
public sealed class ColossusField : Component, World.ICamTarget
{
    /// <summary>Sorting order of the machine's rearmost layer, a far leg.</summary>
    const int ORDER = 4760;

    /// <summary>All bits set: every seat.</summary>
    const int EVERY_SEAT = -1;

    /// <summary>Pixels that the machine's middle keeps from a strait, so that its feet stay on land.</summary>
    const float SHORE_KEEP = 120;

    /// <summary>Seconds in which the view widens after the riders have sat down.</summary>
    const float VIEW_TIME = 1.6f;

    [Party] public static ColossusField I;

    World w;

    /// <summary>True if a launch key made the colossus: then it isn't saved.</summary>
    bool test;

    /// <summary>
    /// Bit 0 stands for the first player's seat, bit 1 for the second's. inside: whose player has sat down in the machine; the
    /// bit stays when he leaves the party. pending: whose player is to be put there in the next tick.
    /// </summary>
    int inside, pending;

    /// <summary>
    /// The hero that each seat has in the machine; null while its player is away. When he joins again, he may have another one.
    /// </summary>
    readonly Protagonist[] riders = new Protagonist[Seat.MAX];

    /// <summary>view: how far the view has widened, 0 to 1. lastX: place of the machine a tick ago.</summary>
    float view, lastX = float.NaN;

    /// <summary>What creatures, cameras and hints take for the body of every player inside.</summary>
    public ColossusPilot body { get; private set; }

    /// <summary>The machine itself, with its legs, its lift and the boarding.</summary>
    public ColossusRig rig { get; private set; }

    /// <summary>Whether anybody has sat down in the machine. It stays true if he leaves the party.</summary>
    public bool Seated => inside != 0;

    public float X => rig.Object.Position.X;
    public float Vx { get; private set; }
    public int Face => rig.Facing;

    /// <summary>World x at which the heroes in the machine are kept. Who they are is in the field "inside".</summary>
    public float Inside => rig.LiftMid;

    public float CamX => X;
    public float CamVx => Vx;
    public int CamFace => Face;

    /// <summary>Speed at which the view is widest, in pixels per second.</summary>
    public float CamTop => ColossusRig.SPEED;

    /// <param name="save">A saved colossus; its place counts instead of x, unless it is NaN. A new one faces right.</param>
    /// <param name="unsaved">True for a colossus that the party's save leaves out. It can be boarded like any other.</param>
    public static ColossusField Spawn(World w, float x, ColossusSave save = null, bool unsaved = false)
    {
        int face = 1;
        if (save != null && !float.IsNaN(save.x)) (x, face) = (save.x, save.face);
        var machine = new SceneObject("colossus", w.Stage) { Position = new(w.HoldX(x), 0) };
        var rig = machine.Add<ColossusRig>();
        rig.Facing = face >= 0 ? 1 : -1;
        rig.Init(ORDER);

        var field = I = new SceneObject("ColossusField", w.Stage).Add<ColossusField>();
        (field.w, field.rig, field.test, field.pending) = (w, rig, unsaved, save?.inside ?? 0);
        field.body = machine.Add<ColossusPilot>();
        field.body.Field = field;
        Log.Info($"Колосс в игре: x {field.X:0}" + (field.pending != 0 ? ", в нём сидят" : ""));
        return field;
    }

    /// <summary>Whether a seat's player belongs into a colossus: it puts him there as soon as he is in the party.</summary>
    public static bool Keeps(int seat) => I.Lives() && ((I.inside | I.pending) & 1 << seat) != 0;

    /// <summary>Whether a seat's player sits in the colossus. One who is away only keeps his place there.</summary>
    public static bool SeatIn(int seat) =>
        I.Lives() && seat is >= 0 and < Seat.MAX && I.riders[seat].Lives() && I.riders[seat] == Seat.All[seat].Hero;

    /// <summary>Whether this hero sits in the colossus.</summary>
    public static bool Holds(Protagonist p) => Seat.Of(p) is { } seat && SeatIn(seat.Index);

    /// <summary>Makes every hero sit down in the colossus.</summary>
    public void SeatAll() => pending = EVERY_SEAT;

    /// <summary>Gives riders whom <see cref="CheatLeave"/> has put out their seats in the colossus again.</summary>
    /// <param name="seats">A bit for each, as CheatLeave returns them.</param>
    public void SeatAgain(int seats) => pending |= seats;

    /// <summary>For launch keys: leaves the players of a loaded party outside, even if they were saved in the colossus.</summary>
    public void SeatNobody() => pending = 0;

    /// <summary>Saves the colossus, with riders who are still to be put into it.</summary>
    public ColossusSave Capture() => test ? null : new() { x = X, face = Face, inside = inside | pending & (1 << Seat.MAX) - 1 };

    /// <summary>
    /// Called when a seat's player leaves the party: his empty walker stands below the hull and can be seen again.
    /// </summary>
    public void SeatLeft(int seat)
    {
        if (riders[seat].Lives()) riders[seat].LeaveMachine(Inside);
        riders[seat] = null;
    }

    /// <summary>
    /// For developers' tools: puts a hero on the ground at once who drives the colossus, is on its lift or in its hull, or rides in
    /// a machine of the scale stand. If he drives the colossus, his partner gets out too. Returns a bit for each seat in it that
    /// this has freed.
    /// </summary>
    public static int CheatLeave(Protagonist p)
    {
        ColossusRig.CheatLeave(p);
        ScaleStand.CheatLeave(p);
        return Holds(p) ? I.Vacate() : 0;
    }

    int Vacate()
    {
        int seats = inside;
        for (int seat = 0; seat < Seat.MAX; seat++) SeatLeft(seat);
        inside = 0;
        rig.Disarm();
        FreeViews();
        return seats;
    }

    public void Tick(float dt)
    {
        if (!rig.Lives() || !w.Lives()) return;
        if (pending != 0) Resume();
        TakeBack();
        rig.Manned = Seated;
        float way = Seated && !Halt.WorldPaused ? Steering() : 0;
        // It doesn't set off without room for the first stride: its feet would slide.
        float first = X + Face * ColossusData.StartD;
        if (rig.Gait == ColossusRig.State.Idle && way * Face > 0 && Hold(first) != first) way = 0;
        Move(rig.Drive(way, dt));

        // True when riders have just sat down. A tick later, the heroes would have stood below the hull for a frame.
        if (rig.Seated) Sit();
        Vx = dt > 0 && !float.IsNaN(lastX) ? (X - lastX) / dt : 0;
        lastX = X;
        if (Seated) View(dt);
    }

    protected override void OnGone()
    {
        if (I != this) return;
        I = null;
        if (w.Lives()) FreeViews();
    }

    /// <summary>Brings the players' views back to their walkers.</summary>
    void FreeViews()
    {
        for (int seat = 0; seat < Seat.MAX; seat++)
            if (w.ViewTargetOf(seat) == this) w.SetSeatZoom(seat, ZoomCore.Walker, zoom: 0);
        w.ClearViewTarget(this);
    }

    void Move(float dx)
    {
        if (dx == 0) return;
        float held = Hold(X + dx);
        if (held != X + dx) rig.Held(wanted: dx, got: held - X);
        rig.Object.Position = new(held, rig.Object.Position.Y);
    }

    /// <summary>
    /// Returns the world x at which the machine ends up on its way to a goal: it stops at the map's end and at a strait.
    /// </summary>
    float Hold(float goal) => Water.Hold(X, w.HoldX(goal), flies: false, SHORE_KEEP);

    /// <summary>Returns the wanted direction, −1 to 1. Either player inside steers; opposite wishes cancel.</summary>
    static float Steering()
    {
        float sum = 0;
        foreach (var seat in Seat.All)
            if (seat.Hero.Lives() && SeatIn(seat.Index) && !Halt.SeatInputBlocked(seat.Index))
                sum += seat.Input.Axis(withMouse: false);
        return Math.Clamp(sum, -1, 1);
    }

    /// <summary>Lets the players drive, once the boarding ring is full.</summary>
    void Sit()
    {
        (rig.Seated, inside, view) = (false, 0, 0);
        TakeIn(EVERY_SEAT);
        Achievements.Boarded();
        GameTrace.Ev("колосс", "сели: ведут");
    }

    /// <summary>
    /// Puts riders back into the machine. One who isn't in the party now keeps his seat, but without any rider the machine is
    /// free.
    /// </summary>
    void Resume()
    {
        TakeIn(pending);
        if (Seated && pending != EVERY_SEAT) inside |= pending;
        (pending, view) = (0, 1);
    }

    /// <summary>Puts players into the machine. seats: a bit for each.</summary>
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

    /// <summary>Puts riders who left the party and have joined again back into the machine.</summary>
    void TakeBack()
    {
        foreach (var seat in Seat.All)
            if ((inside & 1 << seat.Index) != 0 && seat.Hero.Lives() && !SeatIn(seat.Index)) TakeIn(seat);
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
