namespace Tarnwel;

// Through the doors of the two rooms, and inside them.
public sealed partial class PlatformVisit
{
    /// <summary>Seconds through a door without stairs.</summary>
    const float STEP_TIME = 0.35f;

    /// <summary>Seconds for each stair.</summary>
    const float STEP_EACH = 0.34f;

    /// <summary>Pixels that a stair rises.</summary>
    const float STEP_RISE = 2;

    /// <summary>Share of a stair's time in which the visitor rises. For the rest he stands.</summary>
    const float STEP_SHARE = 0.7f;

    /// <summary>The lounge and the cryo room.</summary>
    DomeLounge[] rooms;

    /// <summary>The room in which the visitor is, or at whose door he was last. It may be the cryo room.</summary>
    DomeLounge lounge;

    /// <summary>The height at which the visitor began to pass the door.</summary>
    float stepFrom;

    /// <summary>Whether the visitor is in the lounge or the cryo room, or on his way in.</summary>
    // The states from Dome to Suited are those in a room, except ToDoor: there he is still on the deck and walks up to the door.
    public bool InRoom => state is (State.DomeIn or >= State.Dome and <= State.Suited) && state != State.ToDoor;

    /// <summary>Whether a player at this computer is on the platform and in none of its rooms.</summary>
    public static bool AnyOutdoors =>
        all.Exists(static visit => visit.Lives() && !visit.InRoom && (!World.NetSolo || visit.seat == World.OwnSeat));

    public float CryoDoorX => Cryo.DoorX;

    /// <summary>Where the door is of the room in which the visitor is, or at whose door he was last.</summary>
    public float RoomDoorX => lounge.DoorX;

    /// <summary>Whether that room is the cryo room.</summary>
    public bool InCryo => lounge == Cryo;

    DomeLounge Cryo => rooms[1];

    bool OtherInRoom => Other is { InRoom: true } other && other.lounge == lounge;

    /// <summary>Height at which the visitor has passed the door.</summary>
    float StepTo => state == State.DomeIn ? lounge.Floor : platform.DeckY;

    /// <summary>Number of stairs behind the door. A hair more than whole stairs doesn't make another one.</summary>
    int Stairs => Math.Abs(StepTo - stepFrom) < TOUCH ? 0 : Maths.CeilInt(Math.Abs(StepTo - stepFrom) / STEP_RISE - 0.01f);

    /// <summary>Seconds that he needs through the door.</summary>
    float DoorTime => Stairs == 0 ? STEP_TIME : Stairs * STEP_EACH;

    /// <summary>
    /// Number of stairs that lie behind the visitor, who rises on each and then rests. Without stairs, the share of his way
    /// through the door.
    /// </summary>
    float StairsDone
    {
        get
        {
            if (Stairs == 0) return stepT / STEP_TIME;
            float way = Maths.Clamp01(stepT / DoorTime) * Stairs, stair = Math.Min(Stairs - 1, (int)way);
            return stair + Ease.Smooth((way - stair) / STEP_SHARE);
        }
    }

    void WalkToDoor(float dt)
    {
        if (!WalkTo(dt, lounge.DoorX, y)) return;
        bool enters = state == State.ToDoor;
        if (enters) GameStats.Mark(lounge.HasBench ? "lounge" : "cryo");
        (stepFrom, lounge.Hold, lounge.Inside) = (y, true, enters || OtherInRoom);
        if (enters) Go(State.DomeIn, "космонавт в куполе");
        else Go(State.DomeOut, "космонавт вышел из купола");
    }

    void PassDoor()
    {
        y = Stairs == 0 ? StepTo : Maths.Lerp(stepFrom, StepTo, StairsDone / Stairs);
        if (stepT < DoorTime) return;
        (y, lounge.Hold) = (StepTo, false);
        Go(state == State.DomeIn ? State.Dome : State.Free);
    }

    void WalkRoom(float dt)
    {
        Steer(dt, lounge.WalkX0, lounge.WalkX1);
        (y, benchSide) = (lounge.Floor, 0);
        if (!TakeEnter()) return;
        if (lounge.AtDoor(x)) Go(State.FromDoor);
        else if (lounge.HasBench && Math.Abs(x - lounge.BenchX) <= BENCH_REACH) Go(State.ToBench);
    }

    /// <summary>Frees the room of a visitor whose stay ends: it must not stay lit, held open or reserved for him.</summary>
    void LeaveRoomForGood()
    {
        if (lounge.LockerBy == this) lounge.LockerBy = null;
        if (state == State.SuitUp) lounge.PrintSuit();
        if (state is State.DomeIn or State.DomeOut) lounge.Hold = false;
        if (InRoom) lounge.Inside = OtherInRoom;
    }

    void TickRooms(float dt)
    {
        var other = Other;
        var (first, second) = seat == 0 ? (this, other) : (other, this);
        foreach (var room in rooms)
        {
            bool firstIn = first?.IsIn(room) == true, secondIn = second?.IsIn(room) == true;
            // A room that was just left fades out in the views that showed it, so it keeps its layer until then.
            if (firstIn || secondIn || room.Shown <= 0)
                room.ViewLayer = SecretGuests.PrivateLayer(firstIn, secondIn, OrbitView.ORBIT);
            room.DoorWanted = WantsDoor(room) || other?.WantsDoor(room) == true;
            room.Tick(dt, new(x, y));
        }
    }

    bool IsIn(DomeLounge room) => InRoom && lounge == room;

    bool WantsDoor(DomeLounge room) => state is State.DomeIn or State.DomeOut
        ? lounge == room
        : state is (State.Free or State.Dome or State.ToDoor or State.FromDoor) && room.AtDoor(x);
}
