namespace Tarnwel;

// Where the players are. A body may be a walker, a pilot on foot, or a machine that a player drives.
public partial class World
{
    /// <summary>Pixels between the walkers of two players that the game puts side by side.</summary>
    internal const float SECOND_WALKER = 34;

    readonly List<PlayerBody> heroes = [];
    readonly List<Protagonist> walkers = [];

    /// <summary>Whether a player is neither inside a secret place, nor away through a portal, nor <see cref="InOrbit"/>.</summary>
    public static bool InWorld(int seat) => !Secrets.SeatInside(seat) && !OutpostTrip.SeatAway(seat) && !InOrbit(seat);

    /// <summary>
    /// Like InWorld, but for a player's walker. It may wait in the street while he is in a secret place on foot, and the other way
    /// round.
    /// </summary>
    public static bool WalkerInWorld(int seat) => ParkedWalker.Of(seat) is { } parked ? !parked.InHangar : InWorld(seat);

    /// <summary>
    /// Whether a player is on the platform, or went up in the rocket and isn't back on the ground yet. False in the pod that
    /// brings down somebody who was revived in space.
    /// </summary>
    public static bool InOrbit(int seat) => PlatformVisit.SeatOn(seat) || RocketDock.RocketAway && RocketDock.SeatAboard(seat);

    /// <summary>
    /// Returns this body of the first player; null while he isn't in the world. When two play, it is also null while he is dead
    /// or lies broken.
    /// </summary>
    PlayerBody First(PlayerBody body) => FirstGone || !InWorld(seat: 0) ? null : body.Alive();

    /// <summary>The second player's pilot on foot, his walker, or the empty one that goes home after he has left.</summary>
    public PlayerBody SecondBody => SecondOnFoot ?? SecondWalker ?? (homing.Lives() && homing.IsWhole ? homing : null);

    PlayerBody SecondOnFoot =>
        Astronaut.Second is { IsActive: true } pilot && pilot.Lives() && !Respawn.Reviving(seat: 1) ? pilot : null;

    /// <summary>The second player's body, or the machine that he drives.</summary>
    public PlayerBody SecondPlayer
    {
        get
        {
            if (SecondOnFoot is { } pilot) return pilot;
            if (SecondWalker == null) return SecondBody;
            return WarMachineOf(seat: 1) ?? SecondBody;
        }
    }

    /// <summary>Returns the player nearest to x, driven machines included.</summary>
    public PlayerBody PlayerNear(float x) => Nearer(First(Player), Second(SecondPlayer), x);

    /// <summary>The nearest of those players who pass a test, driven machines included; null if none does.</summary>
    public PlayerBody PlayerNear(float x, Func<PlayerBody, bool> ok) => Nearer(First(Player), Second(SecondPlayer), x, ok);

    /// <summary>The nearer player, in a walker or on foot.</summary>
    public PlayerBody HeroBodyNear(float x) => Nearer(First(HeroBody), Second(SecondBody), x);

    /// <summary>The nearest of those players who pass a test, in a walker or on foot; null if none does.</summary>
    public PlayerBody HeroBodyNear(float x, Func<PlayerBody, bool> ok) => Nearer(First(HeroBody), Second(SecondBody), x, ok);

    static PlayerBody Nearer(PlayerBody a, PlayerBody b, float x, Func<PlayerBody, bool> ok) =>
        Nearer(a.Lives() && ok(a) ? a : null, b.Lives() && ok(b) ? b : null, x);

    /// <summary>The player's body nearest to x that creatures can see.</summary>
    public PlayerBody HeroInSightNear(float x) => Nearer(First(HeroInSight), Second(SecondInSight), x);

    PlayerBody SecondInSight => SecondBody is { Exposed: true } body ? body : null;

    /// <summary>The nearest walker of a player, also while its pilot is on foot or sits in the titan.</summary>
    public Protagonist ProtagonistNear(float x) => Nearer(First(Protagonist) as Protagonist, Second(SecondWalker), x);

    /// <summary>The bodies of all players who are in the world, in a list that the next call refills.</summary>
    public List<PlayerBody> Heroes(bool inSight)
    {
        heroes.Clear();
        if (First(inSight ? HeroInSight : HeroBody) is { } first) heroes.Add(first);
        if (Second(inSight ? SecondInSight : SecondBody) is { } second) heroes.Add(second);
        return heroes;
    }

    /// <summary>
    /// The players' walkers, in a list that the next call refills. One whose pilot is on foot or sits in the titan is there, too. Of
    /// two walkers, one that is down is left out.
    /// </summary>
    /// <param name="all">Whether to include those in a secret place, beyond a portal, in space or aboard the colossus.</param>
    public List<Protagonist> Walkers(bool all = false)
    {
        walkers.Clear();
        if (Protagonist.Lives() && !FirstGone && (all || Outside(Protagonist))) walkers.Add(Protagonist);
        if (SecondWalker is { } second && (all || Outside(second))) walkers.Add(second);
        return walkers;

        static bool Outside(Protagonist walker) => InWorld(walker.SeatNo) && !walker.Aboard;
    }

    /// <summary>
    /// Returns where a player's walker comes to stand so as not to cover his partner's: at x, or beside the other one if that stands
    /// there.
    /// </summary>
    /// <param name="way">Direction in which it moves aside if both sides are as near, −1 or 1.</param>
    internal float BesidePartner(float x, int seat, int way)
    {
        int other = 1 - seat;
        if (ParkedWalker.WalkerOf(other) is not { IsWhole: true, Aboard: false } walker || !WalkerInWorld(other) ||
            Respawn.Reviving(other) || Math.Abs(x - walker.X) >= SECOND_WALKER / 2)
            return x;
        int side = x == walker.X ? way : Maths.Side(x - walker.X);
        return walker.X + side * SECOND_WALKER;
    }

    /// <summary>Whether a player's partner is dead and isn't coming back yet.</summary>
    /// <param name="seat">The player himself: 0 asks about the second one.</param>
    public bool PartnerDying(int seat)
    {
        int other = 1 - seat;
        var walker = other == 0 ? hero : Seat.Second.Hero;
        if (!walker.Lives() || Respawn.Reviving(other)) return false;
        return walker.Status == Protagonist.Life.Dead || AstroEscape.SeatDead(other);
    }

    /// <summary>
    /// Returns the number of spare bodies that are left for a player: one is kept for a partner who has died. On a test stand
    /// they never run out.
    /// </summary>
    public int BodiesFor(int seat)
    {
        if (!NoStandOpen) return Respawn.BODIES;
        return PartnerDying(seat) ? SpareBodies - 1 : SpareBodies;
    }

    /// <summary>
    /// Whether a player can't act on the ground, nor soon will: he has no walker, or it lies wrecked, or he is being revived or
    /// on the platform, and nothing brings him down yet.
    /// </summary>
    public bool SeatOffGround(int seat)
    {
        var walker = seat == 0 ? hero : Seat.Second.Hero;
        if (!walker.Lives() || walker.lying) return true;
        bool gone = Respawn.Reviving(seat) || PlatformVisit.SeatOn(seat);
        if (!gone || ShuttleDrop.Of(seat).Lives() || RocketLanding.Active) return false;
        // The second player may come down in the first one's pod.
        return seat != 1 || ShuttleDrop.I is not { HasSecond: true };
    }
}
