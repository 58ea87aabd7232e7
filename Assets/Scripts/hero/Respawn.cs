namespace Tarnwel;

/// <summary>
/// A player who has lost his life comes back. His screen goes black, and he wakes in a spare body on the orbital platform. If
/// nobody has been there before, a shuttle brings him down as soon as he is dressed; otherwise he has to find his own way. One
/// who dies on foot when no body is left comes down by shuttle at once, as long as his partner can go on.
/// </summary>
[NotSaved("пока герой возрождается, партия не пишется (World.Settled)")]
public partial class Respawn : Component
{
    /// <summary>
    /// Dark: his screen goes black. Wake: it clears, and he wakes on the platform. ToDrop: it goes black again. Drop: it clears,
    /// and the shuttle falls with him.
    /// </summary>
    public enum Phase { Dark, Wake, ToDrop, Drop }

    /// <summary>Number of spare bodies that a party begins with.</summary>
    public const int BODIES = 3;

    /// <summary>Seconds in which the screen goes black, stays so, and clears.</summary>
    const float DARK = 1.1f, HOLD = 0.4f, LIGHT = 1.2f;

    /// <summary>Seconds in which the screen goes black before the shuttle's fall.</summary>
    const float DROP_DARK = 1;

    [Party] static readonly Respawn[] seats = new Respawn[2];

    /// <summary>Whether the first and the second player are in space without the rocket, or in the shuttle that brings them down.</summary>
    [Party] public static bool HeroAway, SecondAway;

    Phase phase;
    World w;
    int seat;

    /// <summary>
    /// The black over the player's own screen; null for a second player at this screen, and for a partner at another machine who
    /// doesn't come along.
    /// </summary>
    Image veil;

    /// <summary>Seconds in this phase. They go on while the game is paused, but see <see cref="WaitsForView"/>.</summary>
    float t;

    /// <summary>
    /// drop: a shuttle takes the player down once he has woken; without it he stays on the platform. direct: the shuttle comes at
    /// once, and he doesn't wake in a capsule. joint: he takes his partner, who died too, along in it; false for that partner.
    /// </summary>
    bool drop, direct, joint;

    /// <summary>
    /// Whether the second player comes along in the shuttle. He has joined the game on the platform, while the first one woke.
    /// </summary>
    bool guest;

    /// <summary>True once both players' screens have gone black.</summary>
    bool together;

    /// <summary>Index of the capsule in which he wakes.</summary>
    int pod;

    /// <summary>The first player's return to life; null if there is none.</summary>
    public static Respawn I => Of(seat: 0);
    public static Respawn Of(int seat) => seat is 0 or 1 ? seats[seat].Alive() : null;

    /// <summary>Number of spare bodies that are taken but still lie asleep in their capsules.</summary>
    public static int SleepingBodies => (Sleeps(seat: 0) ? 1 : 0) + (Sleeps(seat: 1) ? 1 : 0);

    /// <summary>Whether a player is lost and not back on the ground yet, or <see cref="IsAway"/> for another reason.</summary>
    public static bool Reviving(int seat) => Of(seat) != null || IsAway(seat);

    /// <summary>Whether a player is in space without the rocket, or in the shuttle that brings him down, also when it has landed.</summary>
    public static bool IsAway(int seat) => seat == 1 ? SecondAway : HeroAway;

    /// <summary>Whether the first player's return to life darkens his screen, or hasn't cleared it yet.</summary>
    public static bool HidesView => I is { } revival && !(revival.phase is Phase.Wake or Phase.Drop && revival.Cleared);

    static bool Sleeps(int seat) => Of(seat) is { direct: false } revival
        && (revival.phase == Phase.Dark || PlatformVisit.Of(seat) is { Now: PlatformVisit.State.WakeWait });

    /// <summary>Notes that a player has gone up to space without the rocket, or comes down by shuttle.</summary>
    public static void Away(int seat)
    {
        RocketDock.LeaveBehind(seat);
        SetAway(seat, away: true);
    }

    /// <summary>Notes that a player is back on the ground, and out of his shuttle.</summary>
    public static void Landed(int seat)
    {
        if (World.I.Lives()) World.I.ClearDeath(seat);
        SetAway(seat, away: false);
    }

    static void SetAway(int seat, bool away)
    {
        if (seat == 1) SecondAway = away;
        else HeroAway = away;
    }

    Protagonist Walker => !w.Lives() ? null : seat == 1 ? Seat.Second.Hero : w.hero;
    Respawn Other => Of(1 - seat);
    bool Cleared => t >= HOLD + LIGHT;
    bool Suited => RocketFlight.Of(seat).Alive()?.visit.Alive() is { Suited: true };

    /// <summary>Whether the player wakes in a capsule and the shuttle that takes him down hasn't come yet.</summary>
    bool WaitsDrop => drop && !direct && phase < Phase.ToDrop;

    /// <summary>Whether the player still has to put on his suit before a shuttle can take him down.</summary>
    bool Dressing => drop && !direct && (phase == Phase.Dark || phase == Phase.Wake && !Suited);

    /// <summary>Whether this player leads the shuttle that both share.</summary>
    bool LeadsJoint => joint && phase == Phase.ToDrop;
    /// <summary>Called by the partner who leads the shared shuttle, once it falls with both.</summary>
    void JoinedDrop() => Go(Phase.Drop);

    void Go(Phase next)
    {
        phase = next;
        t = 0;
    }

    /// <summary>Starts a player's return to life. direct: he comes down by shuttle at once, which needs no spare body.</summary>
    public static void Begin(World w, int seat, bool direct)
    {
        if (!w.Lives() || Of(seat) != null || !(seat == 1 ? Seat.Second.Hero : w.hero).Lives()) return;
        var revival = new SceneObject(seat == 0 ? "Respawn" : "Respawn 2", w.OrbitRoot).Add<Respawn>();
        seats[seat] = revival;
        (revival.w, revival.seat, revival.direct) = (w, seat, direct);
        revival.drop = !w.PlatformVisited;
        revival.pod = Math.Clamp(w.UsedBodies - 1, 0, BODIES - 1);
        if (!revival.drop && !direct) w.MarkDeath(seat);
        revival.MakeVeil();
        revival.Tell();
    }

    void MakeVeil()
    {
        // A partner who comes along and is alone at this computer sees his whole screen go black, too.
        if (guest || seat == (World.NetSolo ? Lockstep.LocalSeat : 0)) veil = FlightCore.Veil(Object);
        DivideScreen();
    }

    /// <summary>
    /// Gives each of two players at this screen a half of his own, so that only the dead one's goes black. Called again when the
    /// other player joins meanwhile.
    /// </summary>
    public void DivideScreen()
    {
        if (!Seat.Two) return;
        // The partner's emotes and flares must stay visible above the black.
        const int BELOW_SIGNALS = 0;
        if (veil.Lives()) veil.Object.Parent.Get<Canvas>().Order = BELOW_SIGNALS;
        if (!World.NetSolo) w.HoldApart(seat, on: true);
    }

    void Tell()
    {
        string who = seat == 0 ? "Возрождение: герой погиб" : "Кооп: второй погиб";
        string next = drop ? "потом челноком вниз" : "дальше сам по платформе";
        if (direct) Log.Info(who + " пешком, тел нет, напарник на ногах — новенький челноком из космоса");
        else Log.Info($"{who}, запасных тел {w.SpareBodies} — пробуждение в анабиозе, {next}");
        GameTrace.Ev("возрождение", (seat == 1 ? "второй, " : "") + (direct ? "без тела" : $"тел осталось {w.SpareBodies}"));
    }

    protected override void OnGone()
    {
        if (seats[seat] == this) seats[seat] = null;
        if (!w.Lives()) return;
        w.HoldApart(seat, on: false);
        // The half of a second player who has left stays dark until it has folded away.
        if (!veil.Lives() && !w.views[1].gone) w.SecondVeil(0);
    }
}
