using static Tarnwel.SecretHangarKit;

namespace Tarnwel;

/// <summary>
/// The hall behind the headquarters' gate, where the walkers of all visited biomes wait for their pilots. Each player has a copy
/// of his own, with his own walkers.
/// </summary>
[RunOrder(SecretRoom.RUN_ORDER)]
public sealed partial class SecretHangar : Component
{
    const string NAME = "Секретка-ангар";

    /// <summary>Number of visited biomes from which the hangar is open.</summary>
    const int OPEN_FROM_VISIT = 2;

    /// <summary>Sorting order of the first player's body in the hangar; the second's is one less.</summary>
    const int ORDER_HERO = 7724;

    /// <summary>Pixels by which a body must stand inside the door's frame.</summary>
    const float DOOR_INSET = 6;

    /// <summary>Pixels from the headquarters' middle at which "--hangar" puts the hero.</summary>
    const float DEMO_AT = -8;

    /// <summary>
    /// The walker of each bay, in the order of first visits to biomes; null for an empty one, mostly since its walker has an
    /// earlier bay.
    /// </summary>
    readonly List<WalkerKind> kinds = [];
    readonly HangarHall[] halls = new HangarHall[Seat.MAX];

    /// <summary>
    /// For each player whether the gate waits for his pilot on foot, until he has been inside, takes another machine or dies.
    /// </summary>
    readonly bool[] welcome = new bool[Seat.MAX];

    /// <summary>The headquarters to which the hangar belongs.</summary>
    Hq owner;

    /// <summary><see cref="MayPass"/>, kept so that no frame makes a new delegate.</summary>
    Func<int, PlayerBody, bool> inDoor;

    /// <summary>
    /// demo: whether "--hangar" keeps the hangar open. demoPlaced: true after the first frame, the only one in which that key may
    /// place the hero.
    /// </summary>
    bool demo, demoPlaced;

    /// <summary>Number of visited biomes for which the walkers were last collected.</summary>
    int visitsCounted = -1;

    public SecretGuests Guests { get; } = new(SecretRoom.FADE, ORDER_HERO) { Key = "hangar", Separate = true };
    public float X => owner.X;

    /// <summary>Whether the first player's hero is in the hangar.</summary>
    public bool Inside => Guests.Inside[0];

    /// <summary>Whether enough biomes have been visited for the hangar to be open.</summary>
    public bool OpenNow => Collect().Count >= OPEN_FROM_VISIT;

    /// <summary>
    /// Whether the hangar is open to a player. Whoever has left his walker inside gets to it in any case: a launch key may have
    /// opened the hangar, and the party goes on without that key.
    /// </summary>
    bool OpenTo(int seat) => OpenNow || ParkedWalker.Of(seat) is { InHangar: true };

    static SecretHangar Of(World w) => w.Alive()?.Hq.Alive()?.Hangar.Alive();

    public void Init(Hq hq)
    {
        (owner, hq.Hangar, inDoor) = (hq, this, MayPass);
        Object.SetParent(hq.Object);
        demo = LaunchKeys.OfWorld.Contains("--hangar");
        Guests.Room(X + (DoorL + DoorR) / 2, X + InL, X + InR);
        for (int seat = 0; seat < Seat.MAX; seat++) halls[seat] = new(this, seat);
        SecretDrawn.Watch(this);
    }

    /// <summary>Whether this kind of walker has a bay here.</summary>
    public bool Holds(WalkerKind kind) => kind != null && Collect().Contains(kind);

    /// <summary>Returns the x of a walker's own bay; that of the first one for a kind without a bay.</summary>
    public float SlotX(WalkerKind kind) => X + Slots[Order[Math.Max(Collect().IndexOf(kind), 0)]];
    public static bool SeatIn(World w, int seat) => Of(w) is { } hangar && hangar.Guests.Inside[seat];

    /// <summary>Returns the facing, −1 or 1, that turns towards the door.</summary>
    public static int FaceAt(float x) => Of(World.I) is { } hangar && x < hangar.Guests.DoorX ? 1 : -1;

    /// <summary>Opens the gate for a player whose pilot is on foot; his walker waits inside.</summary>
    public void Welcome(int seat)
    {
        if (welcome[seat]) return;
        welcome[seat] = true;
        Log.Info($"{NAME}: база встречает {(seat == 1 ? "второго" : "героя")}, шагоход ждёт внутри");
    }

    /// <summary>Brings <see cref="kinds"/> up to date after the first visit to a biome, and returns it.</summary>
    List<WalkerKind> Collect()
    {
        if (World.I.Alive() is not { } w || w.VisitCount == visitsCounted) return kinds;
        visitsCounted = w.VisitCount;
        kinds.Clear();
        for (int visit = 1; visit <= Math.Min(visitsCounted, Slots.Length); visit++)
        {
            var kind = visit == 1 ? WalkerKind.Legs : w.VisitedAt(visit)?.Walker;
            kinds.Add(kinds.Contains(kind) ? null : kind);
        }
        while (demo && kinds.Count < OPEN_FROM_VISIT) kinds.Add(null);
        return kinds;
    }

    protected override void OnFrame()
    {
        if (!owner.Lives() || World.I.Alive() is not { } w || w.PlayerOf(seat: 0).Alive() is not { } a) return;
        var b = Seat.Two ? w.PlayerOf(seat: 1) : null;
        if (demo && !demoPlaced && SecretRoom.MayPlaceHero)
        {
            a.X = X + DEMO_AT;
            Log.Info("--hangar: герой у ворот главной базы, ангар открыт");
        }
        demoPlaced = true;

        Guests.Gate = owner.HangarGate;
        Keep(w, seat: 0, a);
        Keep(w, seat: 1, b);
        AskGate(w, a, b);
        Look(w, a, b);
    }

    /// <summary>Lets a seat's player in or out, and keeps a guest between the walls.</summary>
    void Keep(World w, int seat, PlayerBody body)
    {
        bool menuFree = SecretGuests.MenuFree(w, seat);
        bool inside = Guests.Step(seat, body, MayPass(seat, body), menuFree, Time.Delta, NAME);
        // Another pod will bring a pilot who is killed on his way here, and he is welcomed again then.
        if (inside || AstroEscape.SeatDead(seat) || ParkedWalker.WalkerOf(seat) is not { Vacant: true }) welcome[seat] = false;
        Steer(w, seat, inside ? body as Protagonist : null, menuFree);
        if (!inside) return;
        Secrets.Room(seat, Guests.Lo, Guests.Hi);
        SecretWalls.Hold(Guests.Key, origin: X, seat, body, Guests.Lo - WallPast, Guests.Hi + WallPast, Guests.DoorX);
    }

    bool AtDoor(PlayerBody p) => p.Lives() && p.SecretGuest && p.X > X + DoorL + DOOR_INSET && p.X < X + DoorR - DOOR_INSET;

    /// <summary>
    /// Whether a player is in the gate and may pass. Anybody may leave; a wreck may not enter, for the gate is where it is
    /// rebuilt.
    /// </summary>
    bool MayPass(int seat, PlayerBody p) =>
        AtDoor(p) && (Guests.Inside[seat] || OpenTo(seat) && p is not Protagonist { IsWhole: false });

    /// <summary>
    /// Whether a player outside would enter by pressing up, so that the gate shows him its arrow. An empty titan that is nearer
    /// takes him in instead.
    /// </summary>
    bool CanEnter(World w, int seat, PlayerBody p) =>
        SecretGuests.MenuFree(w, seat) && !Guests.Inside[seat] && MayPass(seat, Guests.Own(seat, p)) && !SecretGuests.IsLed(p) &&
        !TitanField.TakesIn(p as Protagonist, insteadOf: Guests.DoorX);

    /// <summary>Asks the headquarters, in every frame anew, to hold its gate open and to show the arrow or a welcome.</summary>
    void AskGate(World w, PlayerBody a, PlayerBody b)
    {
        bool welcoming = welcome[0] && OpenTo(seat: 0) || welcome[1] && OpenTo(seat: 1);
        if (welcoming || Guests.GateWanted(a, b, inDoor)) owner.HangarWant();
        if (CanEnter(w, seat: 0, a) || CanEnter(w, seat: 1, b)) owner.HangarArrow();
        if (welcoming) owner.HangarWelcome();
    }

    /// <summary>Shows or hides the halls for this frame.</summary>
    void Look(World w, PlayerBody a, PlayerBody b)
    {
        Guests.Report();
        var (first, second) = Layers(w, a, b);
        halls[0].Show(Collect(), first, a.X, Guests.Inside[0] && AtDoor(a));
        halls[1].Show(Collect(), second, (b.Alive() ?? a).X, Guests.Inside[1] && AtDoor(b));
    }

    /// <summary>
    /// Returns the layer of each player's copy: 0 is seen in every view, HIDDEN in none. One view can show only one of them.
    /// </summary>
    (int First, int Second) Layers(World w, PlayerBody a, PlayerBody b)
    {
        if (Guests.Enter[0] <= 0 || Guests.Enter[1] <= 0)
        {
            int layer = Guests.ViewLayer(a, b);
            return Guests.Enter[1] > 0 ? (HangarHall.HIDDEN, layer) : (layer, HangarHall.HIDDEN);
        }
        w.KeepApart(seat: 0);
        w.KeepApart(seat: 1);
        var (first, second) =
            w.ViewsSplit ? (World.ViewOnlyLayer(seat: 0), World.ViewOnlyLayer(seat: 1)) : (0, HangarHall.HIDDEN);
        Guests.TagBodies(a, b, first, Math.Max(second, 0));
        return (first, second);
    }
}
