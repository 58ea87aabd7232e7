namespace Tarnwel;

// When the colossus's lift comes down for a hero, whom it takes, and when it goes up.
public partial class ColossusRig
{
    /// <summary>Pixels within which a hero calls the lift down, and beyond which it goes up without him.</summary>
    const float OPEN_REACH = 240, CLOSE_REACH = 380;

    /// <summary>Seconds that the lowered lift waits while the nearest hero is between OPEN_REACH and CLOSE_REACH away.</summary>
    const float CLOSE_WAIT = 2.5f;

    /// <summary>Seconds that a hero must stand on the deck before the lift takes everybody who is there.</summary>
    const float STAND = 0.6f;

    /// <summary>Pixels per second below which a hero counts as standing.</summary>
    const float STILL = 4;

    /// <summary>Pixels from his spot, and pixels per second, below which he has reached it.</summary>
    const float ARRIVED = 0.5f, ARRIVED_SPEED = 1;

    /// <summary>
    /// Two paths along which lights run, from the ends of the deck's edge towards its middle: pixels ahead of the machine's middle,
    /// and above the deck's top.
    /// </summary>
    static readonly Vector2[][] DECK_LIGHTS = [[new(-33, -1), new(-11, -1)], [new(17, -1), new(-5, -1)]];

    /// <summary>Seconds that the lowered lift has waited with nobody on it or within OPEN_REACH.</summary>
    float farT;

    /// <summary>Whether the machine stands still and players drive neither it nor, on a test stand, another one.</summary>
    bool Free => !Manned && !Elsewhere && state == State.Idle;

    /// <summary>Whether a seat's hero could board: he steers his walker in the world, and is on no other lift.</summary>
    static bool Ready(Rider rider) =>
        rider.Seat.Hero.Alive() is { Steered: true } hero && !hero.OnLift.Lives() && World.InWorld(rider.Seat.Index);

    float FromLift(Rider rider) => Math.Abs(rider.Seat.Hero.X - LiftMid);

    /// <summary>Whether the lift may take this seat's hero and he is at most this many pixels away from it.</summary>
    bool Awaited(Rider rider, float reach) => rider is { R: Ride.None, Armed: true } && Ready(rider) && FromLift(rider) <= reach;

    void RideTick(float dt)
    {
        float nearest = float.PositiveInfinity;
        foreach (var rider in riders)
        {
            if (rider.R != Ride.None) Carry(rider);
            else if (Free && Ready(rider)) nearest = Math.Min(nearest, MeetOnDeck(rider, dt));
            else rider.StandT = 0;
        }
        if (lift == Lift.Down) WaitBelow(nearest, dt);
        else if (state == State.Idle) Answer(called: nearest < OPEN_REACH);
        Ring(dt);
    }

    /// <summary>
    /// Takes all heroes on the deck once this one has stood there long enough or asks for it; returns how far from the lift he
    /// is.
    /// </summary>
    float MeetOnDeck(Rider rider, float dt)
    {
        float away = FromLift(rider);
        if (away > DECK_HALF) rider.Armed = true;
        bool onDeck = lift == Lift.Down && away <= DECK_HALF && rider.Armed;
        // Whoever uses his beam there, as to repair his wrecked partner, isn't waiting for the lift.
        rider.StandT = onDeck && Math.Abs(rider.Seat.Hero.Vx) < STILL && rider.Seat.Hero.BeamDir == 0 ? rider.StandT + dt : 0;
        bool asks = onDeck && rider.Seat.Hero.AsksIn;
        if (asks) rider.Seat.Input.EatEnter();
        if (asks || rider.StandT >= STAND) TakeOnDeck();
        return away;
    }

    /// <summary>Takes every hero on the deck; false when there is none.</summary>
    bool TakeOnDeck()
    {
        bool took = false;
        foreach (var rider in riders)
        {
            if (!Awaited(rider, DECK_HALF)) continue;
            Take(rider);
            took = true;
        }
        return took;
    }

    /// <summary>
    /// Keeps the lowered lift down until all whom it has taken stand on their places, somebody in the hull wants out, or nobody
    /// is coming.
    /// </summary>
    /// <param name="nearest">Pixels from the lift to the nearest hero who could ride, even one just let out; infinity for none.</param>
    void WaitBelow(float nearest, float dt)
    {
        bool loaded = Any(Ride.OnDeck);
        farT = loaded || nearest < OPEN_REACH ? 0 : farT + dt;
        bool due = loaded ? AllArrived() : Any(Ride.Exiting) || farT >= CLOSE_WAIT || nearest > CLOSE_REACH;
        if (!due) return;

        // Whoever stands on the deck by now comes along, and first has to walk to his place.
        if (Free && TakeOnDeck() || Blocked()) return;
        Become(Ride.OnDeck, Ride.Rising);
        Next(Lift.LipsUp);
    }

    /// <summary>
    /// Lets the lift down for a hero who has come near, or for riders who want out. If it is still closing, it opens again.
    /// </summary>
    /// <param name="called">Whether a hero has come near.</param>
    void Answer(bool called)
    {
        if (lift != Lift.Shut)
        {
            if (called && !Any(Ride.Rising) && !Any(Ride.Exiting)) Reverse();
            return;
        }
        farT = 0;
        if (called || Any(Ride.Exiting)) Next(Lift.Opening);
        Become(Ride.Exiting, Ride.Sinking);
    }

    bool AllArrived()
    {
        foreach (var rider in riders)
            if (rider.R == Ride.OnDeck && (Math.Abs(rider.H.X - SpotX(rider)) > ARRIVED || Math.Abs(rider.H.Vx) >= ARRIVED_SPEED))
                return false;
        return true;
    }

    /// <summary>
    /// Whether a hero who wasn't taken stands on the deck or on a ramp. A wrecked walker there doesn't count: only the partner can
    /// repair it, and if the lift already holds him, it would wait for ever.
    /// </summary>
    bool Blocked()
    {
        // Those who sit in the machine have the lift's x, but don't stand in its way.
        if (Manned) return false;
        foreach (var rider in riders)
            if (rider.R == Ride.None && rider.Seat.Hero.Alive() is { IsWhole: true } hero && !hero.OnLift.Lives()
                && World.InWorld(rider.Seat.Index) && FromLift(rider) <= DECK_HALF + Ramp)
                return true;
        return false;
    }

    /// <summary>Draws the lights that run along the deck's edge while the lift may take somebody or carries him.</summary>
    void InviteLift()
    {
        float reach = Math.Max(0, GameConfig.I.space.liftInvite) + DECK_HALF;
        bool invites = lift == Lift.Down && Free && (Awaited(riders[0], reach) || Awaited(riders[1], reach));
        if (invites || Any(Ride.OnDeck) || Any(Ride.Rising) || Any(Ride.Sinking))
            InviteLights.Draw(this, Object.Position + new Vector2(0, DeckTop), DECK_LIGHTS, Facing < 0, deck.Order + 1);
    }
}
