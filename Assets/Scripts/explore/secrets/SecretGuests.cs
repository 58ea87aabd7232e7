namespace Tarnwel;

/// <summary>Who is inside one secret room. A seat is the guest of one room at most.</summary>
/// <param name="fade">Seconds that entering and leaving take.</param>
/// <param name="heroOrder">The sorting order of the first seat's body inside; the second's is one less.</param>
public sealed partial class SecretGuests(float fade, int heroOrder)
{
    /// <summary>For each seat the room that held its hero last, and the tick in which it did.</summary>
    [Party] static readonly SecretGuests[] holder = new SecretGuests[Seat.MAX];
    [Party] static readonly int[] heldAt = new int[Seat.MAX];

    /// <summary>For each seat the room whose door it could enter last, and the tick in which it could.</summary>
    [Party] static readonly SecretGuests[] openTo = new SecretGuests[Seat.MAX];
    [Party] static readonly int[] openAt = new int[Seat.MAX];

    public readonly bool[] Inside = new bool[Seat.MAX];

    /// <summary>For each seat how far its hero has come in: 0 outside, 1 fully in.</summary>
    public readonly float[] Enter = new float[Seat.MAX];

    /// <summary>World x of the room's door and of its walls; known once the room is Placed.</summary>
    public float DoorX, Lo, Hi;
    public bool Placed;

    /// <summary>How far the room's gate is open, 0 to 1; always 1 for a room without one.</summary>
    public float Gate = 1;

    /// <summary>Whether each seat sees its own copy of the room.</summary>
    public bool Separate;

    /// <summary>For each seat the body that this room draws in front of the street.</summary>
    readonly PlayerBody[] raised = new PlayerBody[Seat.MAX];

    /// <summary>The tick in which a pet last knocked; at first one long before the party.</summary>
    int knockAt = -10;

    public int HeroOrder => heroOrder;

    /// <summary>How far in the foremost guest is, 0 to 1, and whether anybody is inside (Any).</summary>
    public float MaxEnter => Math.Max(Enter[0], Enter[1]);
    public bool Any => Inside[0] || Inside[1];

    /// <summary>
    /// Whether no menu, screen, loading screen or lost party keeps the seat's player from using a door. While his partner is in
    /// the factory's screen, he can.
    /// </summary>
    public static bool MenuFree(World w, int seat) => !w.MenuHoldsWorld && !Halt.SeatInputBlocked(seat) && !w.GameOver;

    /// <summary>Returns the room that the seat's hero is in or is just leaving; null for none.</summary>
    public static SecretGuests HolderOf(int seat) => Dice.Tick - heldAt[seat] <= 1 ? holder[seat] : null;

    /// <summary>Returns the room that the seat's hero is in; null for none.</summary>
    public static SecretGuests Where(int seat) => HolderOf(seat) is { } room && room.Inside[seat] ? room : null;

    /// <summary>Returns the x of the door through which the seat's player can step into a room now; null for none.</summary>
    public static float? DoorInReach(int seat) => Dice.Tick - openAt[seat] <= 1 ? openTo[seat]?.DoorX : null;

    /// <summary>For developers' tools, which then move the seat's hero: puts him back on the street at once.</summary>
    public static void PutOut(int seat)
    {
        if (HolderOf(seat) is not { } room) return;
        (room.Inside[seat], room.Enter[seat]) = (false, 0);
        room.Lower(seat);
        room.TagBody(seat, body: null, layer: 0);
    }

    /// <summary>Whether another room holds the seat's hero.</summary>
    public bool Elsewhere(int seat) => HolderOf(seat) is { } room && room != this;

    /// <summary>Returns the body; null if another room has it.</summary>
    public PlayerBody Own(int seat, PlayerBody p) => Elsewhere(seat) ? null : p.Alive();

    /// <summary>Sets where the door is, and from where to where the room reaches.</summary>
    public void Room(float doorX, float lo, float hi) => (DoorX, Lo, Hi, Placed) = (doorX, lo, hi, true);

    /// <summary>Lets a seat's hero in or out; returns whether he is inside. Called once a frame for each seat.</summary>
    /// <param name="name">The room's name in the log.</param>
    public bool Step(int seat, PlayerBody p, bool inDoor, bool menuFree, float dt, string name)
    {
        TakeBack(seat, p);
        if (raised[seat] != p) Lower(seat);
        if (Own(seat, p) == null)
        {
            (Inside[seat], Enter[seat]) = (false, 0);
            return false;
        }
        var controls = Seat.All[seat].Input;
        bool mayPass = inDoor && menuFree && !IsLed(p) && !OutpostTrip.SeatAway(seat);
        if (mayPass && !Inside[seat]) (openTo[seat], openAt[seat]) = (this, Dice.Tick);
        if (mayPass && controls.SecretPressed())
        {
            controls.EatEnter();
            Log.Info(name + ": " + (seat == 1 ? "второй " : "герой ") + (Inside[seat] ? "вышел" : "вошёл"));
            Inside[seat] = !Inside[seat];
        }
        Enter[seat] = Maths.Toward(Enter[seat], Inside[seat] ? 1 : 0, dt / fade);
        if (Inside[seat] || Enter[seat] > 0) (holder[seat], heldAt[seat]) = (this, Dice.Tick);
        Raise(seat, p);
        return Inside[seat];
    }

    /// <summary>Whether a scene, a machine or a creature has the body now: they must not lose it behind the door.</summary>
    public static bool IsLed(PlayerBody p) => p.InCutscene || p is Protagonist { IsWhole: true, Steered: false };

    /// <summary>
    /// Sorts a guest's body as one thing, among the room's pictures. The body is lowered again once no room holds it.
    /// </summary>
    void Raise(int seat, PlayerBody p)
    {
        if (Enter[seat] > 0)
        {
            var group = p.Object.GetOrAdd<SortingGroup>();
            (raised[seat], group.Order, group.Enabled) = (p, heroOrder - seat, true);
        }
        else if (!Secrets.SeatOnTop(seat)) Lower(seat);
    }

    /// <summary>
    /// Puts the raised body back behind the street's things, even if its pilot has climbed out or its player has left.
    /// </summary>
    void Lower(int seat)
    {
        if (raised[seat].Lives()) raised[seat].Object.Get<SortingGroup>().Enabled = false;
        raised[seat] = null;
    }

    /// <summary>Called while a pet stands at the door.</summary>
    public void Knock() => knockAt = Dice.Tick;

    /// <summary>Whether the gate should be open. a and b are the bodies of the first and the second seat, here and below.</summary>
    /// <param name="inDoor">The room's own test whether a seat's body stands in its door.</param>
    public bool GateWanted(PlayerBody a, PlayerBody b, Func<int, PlayerBody, bool> inDoor) =>
        Dice.Tick - knockAt < 2 || WantsGate(seat: 0, a, inDoor) || WantsGate(seat: 1, b, inDoor);

    bool WantsGate(int seat, PlayerBody p, Func<int, PlayerBody, bool> inDoor) => Own(seat, p) != null &&
        (Enter[seat] is > 0 and < 1 || !Inside[seat] && inDoor(seat, p) && !IsLed(p) && !Halt.SeatInputBlocked(seat));

    /// <summary>Returns the body on which the room centres its darkness.</summary>
    public PlayerBody Anchor(PlayerBody a, PlayerBody b) => !(Enter[0] > 0 && a.Lives()) && Enter[1] > 0 && b.Lives() ? b : a;

    /// <summary>
    /// Returns the guest nearest to a chest. One who can take its plank comes before a partner with a full backpack, and one in a
    /// walker before a partner on foot or in a wreck.
    /// </summary>
    public PlayerBody Nearest(PlayerBody a, PlayerBody b, MemoryChest chest) =>
        (Inside[0] && a.Lives(), Inside[1] && b.Lives()) switch
    {
        (true, true) when chest.CanGiveTo(a) != chest.CanGiveTo(b) => chest.CanGiveTo(a) ? a : b,
        (true, true) when a.Machine != b.Machine => a.Machine ? a : b,
        (true, true) => Math.Abs(b.X - chest.X) < Math.Abs(a.X - chest.X) ? b : a,
        (true, false) => a,
        (false, true) => b,
        _ => Anchor(a, b),
    };
}
