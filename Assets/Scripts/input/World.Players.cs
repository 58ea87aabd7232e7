namespace Tarnwel;

// Where the players are. A body may be a walker, a pilot on foot, or a machine that a player drives.
public partial class World
{
    /// <summary>Not inside a secret place and not away through a portal.</summary>
    [Unbuilt] public static bool InWorld(int seat) => true;

    [Unbuilt] public PlayerBody SecondBody => null;

    /// <summary>The second player's body, driven machines included.</summary>
    [Unbuilt] public PlayerBody SecondPlayer => null;

    /// <summary>The nearer player, driven machines included.</summary>
    [Unbuilt] public PlayerBody PlayerNear(float x) => null;

    /// <summary>The nearer player, in a walker or on foot.</summary>
    [Unbuilt] public PlayerBody HeroBodyNear(float x) => null;

    /// <summary>The same, if creatures can see it.</summary>
    [Unbuilt] public PlayerBody HeroInSightNear(float x) => null;

    [Unbuilt] public Protagonist ProtagonistNear(float x) => null;

    /// <summary>Both players' bodies, in a list that the next call fills anew.</summary>
    [Unbuilt] public List<PlayerBody> Heroes(bool inSight) => heroes;

    /// <summary>Both players' walkers, in a list that the next call fills anew.</summary>
    /// <param name="all">Also of players who are not in the world now.</param>
    [Unbuilt] public List<Protagonist> Walkers(bool all = false) => walkers;

    /// <summary>The other player is dead and isn't coming back yet.</summary>
    [Unbuilt] public bool PartnerDying(int seat) => false;

    /// <summary>Spare bodies left for this player.</summary>
    [Unbuilt] public int BodiesFor(int seat) => 0;
    [Unbuilt] public bool SeatOffGround(int seat) => false;

    readonly List<PlayerBody> heroes = [];
    readonly List<Protagonist> walkers = [];
}
