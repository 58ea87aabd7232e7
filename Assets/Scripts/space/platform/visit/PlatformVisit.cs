namespace Tarnwel;

/// <summary>
/// One player's stay on the orbital platform, from the rocket or a cryo pod to the shuttle. Of two stays the first
/// player's leads: it moves the hangar, the bay and the hologram, at which the second player may choose too.
/// </summary>
[NotSaved("визит на платформу: место гостя пишет запись ракеты")]
public sealed partial class PlatformVisit : Component, World.ICamTarget
{
    /// <summary>
    /// What a visitor does. Related states lie together, because they are compared as ranges. In Opening the first player waits
    /// in the rocket for its gangway, and in Aboard the second one until the first is out of his way. In Shaken and Thrown a sick
    /// rocket gets rid of its riders. Free is the open deck. The dome's states are also the cryo room's: ToDoor walks to the door
    /// from the deck, FromDoor from within, DomeIn and DomeOut pass it. On the bench, Sit is sitting down, Seated sitting, and
    /// Stand getting up. From WakeWait to Suited a visitor comes out of a cryo pod and puts on a suit; in WakeQueue he waits for
    /// the suit. PodIn boards the shuttle's pod, Pod sits in it, PodOut leaves it. In PodDown the pod goes down its shaft to the
    /// hologram, where a biome is chosen, and in Fly the platform flies there. Prep makes the pod ready; in Dropped it falls.
    /// </summary>
    public enum State
    {
        Opening, Emerge, ClimbDown, Free, Gangway,
        DomeIn, DomeOut, Dome, Sit, Seated, Stand, ToDoor, FromDoor, ToBench,
        WakeWait, WakeOpen, WakeStep, WakeWalk, WakeQueue, SuitUp, SuitStep, Suited,
        PodIn, Pod, PodOut, PodDown, Fly, Prep, Dropped,
        Aboard, Shaken, Thrown,
    }

    [Party] static readonly List<PlatformVisit> all = [];

    /// <summary>HoloDemo: the next visit starts at the hologram. FlyDemo: it also flies the platform to another biome.</summary>
    [Lasting(Because.LAUNCH_KEY)] public static bool HoloDemo, FlyDemo;

    /// <summary>The shaft with the pod that falls to the planet.</summary>
    public ShuttleBay bay;

    /// <summary>The stay of the second player, whom this one leads; null without one.</summary>
    public PlatformVisit follower;

    /// <summary>Where the visitor stands, and which way he looks.</summary>
    public float x, y;
    public int face = -1;

    State state;
    int seat;
    float vx;
    RocketBody body;
    OrbitalPlatform platform;

    /// <summary>The stay of the first player, if this is the second one's.</summary>
    PlatformVisit lead;

    /// <summary>
    /// Whether the visitor has no rocket to open and shut. False only for a first player who has landed in one, not for a second
    /// player who came along.
    /// </summary>
    bool noRocket;

    /// <summary>Seconds since the current state began.</summary>
    float stepT;

    /// <summary>The first player's visit, or the only one.</summary>
    public static PlatformVisit Current => Of(seat: 0) ?? Of(seat: 1);

    /// <summary>Whether this player has a visit, in any state: also in the rocket's hangar, and in the falling pod.</summary>
    public static bool SeatOn(int seat) => Of(seat) != null;

    public static PlatformVisit Of(int seat)
    {
        foreach (var visit in all)
            if (visit.seat == seat && visit.Lives()) return visit;
        return null;
    }

    /// <summary>Returns the visitor on the open deck who is nearest to x; null if nobody is there.</summary>
    public static PlatformVisit NearestOnDeck(float x)
    {
        PlatformVisit nearest = null;
        foreach (var visit in all)
        {
            if (!visit.Lives() || !visit.OnDeck) continue;
            if (nearest == null || Math.Abs(visit.x - x) < Math.Abs(nearest.x - x)) nearest = visit;
        }
        return nearest;
    }

    public State Now => state;
    public int SeatNo => seat;
    public float X => x;
    public int Face => face;
    public ShuttleBay Bay => bay;
    public PlatformVisit Follower => follower.Alive();

    /// <summary>Whether this is the second player's stay, led by the first one's.</summary>
    public bool Follows => lead.Lives();

    /// <summary>Whether the visitor walks freely on the deck.</summary>
    public bool OnDeck => state == State.Free;

    /// <summary>False only for a second player who is still in the rocket. The first one counts as out even in there.</summary>
    public bool Out => state != State.Aboard;

    GameInput.Controls Ctl => Seat.All[seat].Input;

    /// <summary>
    /// Returns false while the visitor does what a save can't hold; the morning's save waits until that is over. Otherwise "at"
    /// is where the visit goes on after loading.
    /// </summary>
    public bool Resting(out float at)
    {
        (bool rests, at) = state switch
        {
            State.Free => (true, x),
            >= State.DomeIn and <= State.ToBench => (true, lounge.DoorX),
            State.Suited when !wakeDrop => (true, lounge.DoorX),
            State.PodIn or State.Pod or State.PodOut => (true, bay.PodX),
            _ => (false, x),
        };
        return rests;
    }

    /// <summary>
    /// Returns whether this player is on the platform, and a save of this moment goes on there; "at" is the place on the deck.
    /// False from the pod's drop on, and while he wakes in a new body: after a load he then stands at the base.
    /// </summary>
    public static bool SeatStays(int seat, out float at)
    {
        at = float.NaN;
        if (Of(seat) is not { } v || Respawn.Of(seat) != null) return false;
        if (v.ShuttleGone || v.lead is { ShuttleGone: true } && v.InShuttle) return false;
        if (!v.Resting(out at)) at = v.Waking ? v.lounge.DoorX : v.InShuttle ? v.bay.PodX : v.x;
        return true;
    }

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        if (body == null || !platform.Lives()) return;

        // All that this frame shows and plays belongs to the orbit's scene.
        using var orbit = World.Orbit(platform.DeckY);
        TendCryo(dt);
        if (dt > 0) Move(dt);
        TickRooms(dt);
        if (dt > 0 && !Follows) TickBay(dt);
    }

    void Move(float dt)
    {
        MoveCamera(dt);
        if (state != State.Free) brinkT = 0;
        Act(dt);
        LadderSound();
        Draw(dt);
        gear?.Place(body.X, body.Y);
    }

    void Act(float dt)
    {
        stepT += dt;
        switch (state)
        {
            case State.Opening: Open(dt); break;
            case State.Aboard: WaitAboard(); break;
            case State.Emerge: Emerge(dt); break;
            case State.Gangway: WalkGangway(dt); break;
            case State.ClimbDown: ClimbDown(dt); break;
            case State.Free: WalkDeck(dt); break;
            case State.ToDoor or State.FromDoor: WalkToDoor(dt); break;
            case State.DomeIn or State.DomeOut: PassDoor(); break;
            case State.Dome: WalkRoom(dt); break;
            case State.ToBench: WalkToBench(dt); break;
            case State.Sit or State.Seated or State.Stand: UseBench(dt); break;
            case >= State.WakeWait and <= State.Suited: WakeUp(dt); break;
            case State.PodIn: BoardPod(dt); break;
            case State.Pod: RidePod(); break;
            case State.PodOut: LeavePod(); break;
            case State.PodDown: ChooseBiome(); break;
            case State.Fly: FlyStation(dt); break;
            case State.Prep: Prepare(dt); break;
            case State.Shaken: BeShaken(dt); break;
            case State.Thrown: FlyThrown(dt); break;
        }
    }

    /// <param name="told">Text for the log.</param>
    void Go(State next, string told = null)
    {
        (state, stepT) = (next, 0);
        if (told != null) Log.Info("Платформа: " + told);
    }

    protected override void OnGone()
    {
        all.Remove(this);
        LeaveRoomForGood();
        LeavePodForGood();
        if (holding && World.I.Lives()) World.I.HoldTime(false);
        if (!noRocket) DropGear();
        else if (sr.Lives()) gear?.Unclip(sr);
        if (lead != null && lead.follower == this) lead.follower = null;
    }
}
