namespace Tarnwel;

// The players' heroes and what they steer.
public sealed partial class World
{
    /// <summary>The first player's walker, also while he is somewhere else: see <see cref="Player"/>.</summary>
    public Protagonist hero;

    /// <summary>The hero for the game's rules: null on the raid range, and while another test stand is open without him.</summary>
    public Protagonist Protagonist => RaidRange.On || HeroOffStand ? null : hero;

    /// <summary>Whether a test stand is open and the hero isn't on it.</summary>
    public bool HeroOffStand => (OpenStand.Lives() || SandboxOpen) && !HeroOnStand;

    /// <summary>The first player's walker, or the pilot who has left it.</summary>
    public PlayerBody HeroBody => Astronaut.Active && Astronaut.I.Lives() ? Astronaut.I : Protagonist;

    /// <summary>HeroBody if enemies may aim at it; null otherwise.</summary>
    public PlayerBody HeroInSight => HeroBody is { } body && body.Lives() && body.Exposed ? body : null;

    /// <summary>What the first player steers, war machines included.</summary>
    public PlayerBody Player
    {
        get
        {
            if (Astronaut.Active) return Astronaut.I;
            return WarMachineOf(seat: 0) ?? Protagonist;
        }
    }

    /// <summary>The titan or the colossus that a seat's player drives; null if he drives neither.</summary>
    static PlayerBody WarMachineOf(int seat)
    {
        if (TitanField.SeatIn(seat) && TitanField.I.PilotBody.Lives()) return TitanField.I.PilotBody;
        return ColossusField.SeatIn(seat) && ColossusField.I.Lives() ? ColossusField.I.body.Alive() : null;
    }

    /// <summary>What a seat's player steers now: his walker, a war machine, or himself on foot.</summary>
    public PlayerBody PlayerOf(int seat) => seat < 1 ? Player : SecondPlayer;

    /// <summary>
    /// Returns where the cheats put a thing: the world x at this many pixels in front of the player, or the view's middle without him.
    /// </summary>
    public float PickerSpot(float ahead)
    {
        var p = Player;
        if (!p.Lives()) return CameraX;
        return p.Facing >= 0 ? p.X + ahead : p.X - ahead;
    }

    /// <summary>Returns a thing of the second player while he is in the world; null otherwise.</summary>
    public static T Second<T>(T b) where T : class => InWorld(seat: 1) ? b : null;

    /// <summary>Returns the one that is nearer to x, or the only one that lives. If neither does, returns "a".</summary>
    public static T Nearer<T>(T a, T b, float x) where T : Entity
    {
        if (!b.Lives()) return a;
        if (!a.Lives()) return b;
        return Math.Abs(b.X - x) < Math.Abs(a.X - x) ? b : a;
    }

    /// <summary>Returns the nearest of the players who see the ground. Check that it lives: perhaps none does.</summary>
    public PlayerBody ViewerNear(float x) => Nearer(Viewer(seat: 0), Viewer(seat: 1), x);

    /// <summary>
    /// Returns what a player looks at on the ground: also his wreck, and the street around a secret room that he is in. Null for
    /// one of two who is in space, until his pod has crashed.
    /// </summary>
    PlayerBody Viewer(int seat)
    {
        if (!Seat.Two) return seat == 0 ? Player : null;
        if (InOrbit(seat) || Respawn.IsAway(seat) && ShuttleDrop.Of(seat) is not { Falling: false }) return null;
        return seat == 0 ? Player : SecondPlayer ?? Seat.Second.Hero;
    }

    /// <summary>Returns the pixels from x to the nearest player who sees the ground; infinity if none does.</summary>
    public float PlayerDistance(float x)
    {
        var viewer = ViewerNear(x);
        return viewer.Lives() ? Math.Abs(x - viewer.X) : float.PositiveInfinity;
    }
}
