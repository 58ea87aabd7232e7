namespace Tarnwel;

// Who sits in the titan. One seat's walker is bound to it at a time; PickWalker tells when the other seat takes it over.
// While swap is InHero, the titan stands empty.
public partial class TitanField
{
    /// <summary>A seat that sits down as soon as the saved titan is put back; −1 for none.</summary>
    [Party] public static int PilotDue = -1;

    /// <summary>True if the next frame is to act as if the pilot had pressed Up.</summary>
    bool debugUp;

    /// <summary>The seat whose walker is bound to the titan, also while nobody is in it; 0 if that walker is gone.</summary>
    public int PilotSeat => swap.Walker.Alive()?.SeatNo ?? 0;

    /// <summary>The titan as the body of the player who drives it. It is there without a pilot, too.</summary>
    public TitanPilot PilotBody { get; private set; }

    /// <summary>Whether a player drives the titan, or waits in it for his walker.</summary>
    public bool Pilot => !FirstOnFoot && swap.PilotInside;

    /// <summary>Whether somebody is in the titan or is changing over.</summary>
    public static bool Busy => I.Lives() && I.swap is { InHero: false };

    /// <summary>Whether a seat's player drives the titan, or waits in it for his walker.</summary>
    public static bool SeatIn(int seat) => I.Lives() && I.Pilot && I.PilotSeat == seat;

    /// <summary>Whether the titan is about to blow up.</summary>
    public static bool IsDying => I.Lives() && TitanBlast.Holds(I.rig);

    /// <summary>Whether a scene shows how this walker's pilot gets into the titan or out of it, also one on foot.</summary>
    public static bool ShowsPilotOf(Protagonist walker) => I.Lives() && I.swap is { InPlay: true } swap && swap.Walker == walker;

    /// <summary>Whether the titan is bound to the first player's walker while he is on foot, and so not in the titan.</summary>
    bool FirstOnFoot => PilotSeat == 0 && Astronaut.Active;
    GameInput.Controls Input => Seat.All[PilotSeat].Input;

    /// <summary>Puts a seat's player back into the titan, where a save had him.</summary>
    public static void ResumePilot(int seat)
    {
        if (I.Lives()) I.SeatPilot(seat);
        else PilotDue = seat;
    }

    /// <summary>Puts a seat's player into the titan at once, unless somebody is in it or changing over.</summary>
    public void SeatPilot(int seat)
    {
        if (!Bind(seat)) return;
        swap.Resume(X, rig.Facing, pilot: true);
        Log.Info($"Титан: {SeatName(seat)} снова в Титане (общая запись)");
    }

    /// <summary>
    /// Called when a seat's player leaves the party, or his walker is gone: frees the titan if that walker was bound to it.
    /// </summary>
    public void SeatLeft(int seat)
    {
        if (seat != PilotSeat) return;
        Vacate();
        Bind(seat: 0);
    }

    /// <summary>
    /// For developers' tools: puts a player who sits in the titan, or is changing over, back into his walker at once, even if that
    /// was wrecked. One who was on foot stays so.
    /// </summary>
    public void CheatLeave(int seat)
    {
        if (seat != PilotSeat || swap.InHero) return;
        swap.Walker.Alive()?.RebuildAtOnce();
        Vacate();
    }

    /// <summary>Puts the seat's walker in front of the titan and lets it ask to climb in.</summary>
    public void DebugBoard(int seat)
    {
        if (!Bind(seat)) return;
        swap.Walker.X = X + Math.Max(0, Cfg.swapFront / 2) * rig.Facing;
        debugUp = true;
    }

    void Vacate()
    {
        swap.Vacate();
        w.ClearViewTarget(this);
    }

    /// <summary>
    /// Binds a seat's walker to the titan; returns false while somebody is in it or changing over, and for a seat without a
    /// walker.
    /// </summary>
    bool Bind(int seat)
    {
        if (!swap.InHero || ParkedWalker.WalkerOf(seat) is not { } walker) return false;
        swap.SetWalker(walker);
        return true;
    }

    static string SeatName(int seat) => seat == 1 ? "второй" : "первый";

    /// <summary>
    /// Binds the walker that has come to the empty titan, which then invites it. Of two, the one whose player asks to climb in
    /// counts; when neither or both ask, the one that is bound keeps the titan.
    /// </summary>
    void PickWalker()
    {
        int bound = PilotSeat, other = 1 - bound;
        if (!swap.Walker.Lives()) SeatLeft(bound);
        else if (swap.InHero && MayBoard(other) && (!MayBoard(bound) || AsksIn(other) && !AsksIn(bound))) Bind(other);
    }

    /// <summary>Whether a player steers his walker and stands by the titan.</summary>
    bool MayBoard(int seat) =>
        ParkedWalker.WalkerOf(seat) is { Steered: true } walker && World.InWorld(seat) && swap.NearOf(walker);

    /// <summary>Whether this walker's pilot can climb into the empty titan, which is nearer to him than a door at another x.</summary>
    public static bool TakesIn(Protagonist walker, float insteadOf) =>
        I.Lives() && I.swap is { InHero: true } swap && I.rig.Shown && !TitanBlast.Holds(I.rig) && swap.NearOf(walker) &&
        Math.Abs(walker.X - swap.Zone.Center.X) < Math.Abs(walker.X - insteadOf);

    /// <summary>Whether a player presses up to climb in.</summary>
    static bool AsksIn(int seat) => Presses(seat, GameInput.Command.Up) && !UpLeadsAway(seat);

    /// <summary>
    /// Whether up takes a player's walker up to the rocket, on whose lift it stands, or leads him through a portal or a door that
    /// is nearer to his walker than the titan.
    /// </summary>
    static bool UpLeadsAway(int seat)
    {
        var walker = Seat.All[seat].Hero;
        if (RocketDock.TakesUp(seat)) return true;
        if (World.I.Factory.Alive()?.TakesIn(walker) == true) return true;
        return (SecretGuests.DoorInReach(seat) ?? Outpost.DoorInReach(walker)) is { } door && !TakesIn(walker, insteadOf: door);
    }

    /// <summary>Whether up lets a pilot change into the machine that waits for him, from the other one or on foot.</summary>
    public bool Invites =>
        swap.CanSwap && !UpLeadsAway(PilotSeat) || swap.AstroCanBoard && AstroEscape.I is { OffersTitan: true };

    /// <summary>Whether a player presses a key, and not for a screen that he has open while his partner plays on.</summary>
    static bool Presses(int seat, GameInput.Command key) => !Halt.SeatInputBlocked(seat) && Seat.All[seat].Input.Pressed(key);

    /// <summary>Returns the pilot's steering, −1 to 1, and whether he wants to change over.</summary>
    (float Axis, bool Up) ReadPilot()
    {
        bool up = debugUp || AsksIn(PilotSeat) || swap.InTitan && Presses(PilotSeat, GameInput.Command.Down);
        debugUp = false;
        if (up && swap.CanSwap && !FirstOnFoot)
        {
            Input.EatEnter();
            if (swap.InHero) Log.Info($"Титан: садится {SeatName(PilotSeat)}");
        }
        return (swap.InTitan && !Halt.WorldPaused ? Input.Axis() : 0, up);
    }

    /// <summary>
    /// Returns the range in which the empty walker follows the titan: only as far as the outermost walls shelter it.
    /// </summary>
    (float Lo, float Hi) WalkerBounds()
    {
        float lo = w.HomeX, hi = lo, gap = Wall.HALF_W + Math.Max(0, Cfg.walkerWallGap);
        foreach (var wall in w.Walls)
        {
            if (!wall.Lives() || !wall.Solid) continue;
            if (wall.X < w.HomeX) lo = Math.Min(lo, wall.X + gap);
            else hi = Math.Max(hi, wall.X - gap);
        }
        return (lo, hi);
    }
}
