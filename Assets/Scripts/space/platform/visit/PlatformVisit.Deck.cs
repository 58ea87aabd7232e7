namespace Tarnwel;

// Walking, and what a visitor can do on the open deck.
public sealed partial class PlatformVisit
{
    /// <summary>Pixels per second of walking and of running, and the change of speed per second.</summary>
    const float WALK = Astronaut.WALK, RUN = Astronaut.RUN, ACCEL = 140;

    /// <summary>The deck's ends, in pixels from the platform's left end.</summary>
    const float DECK_X0 = 32, DECK_X1 = 1206;

    /// <summary>Pixels of half a foot, which must stay on the deck.</summary>
    const float FOOT_HALF = 5;

    /// <summary>Pixels: a visitor's width, and a distance that counts as touching.</summary>
    const float BODY_W = 9, TOUCH = 0.5f;

    /// <summary>Movement of the stick up to which a visitor doesn't turn round.</summary>
    const float DEAD_AXIS = 0.01f;

    /// <summary>Seconds for which the visitor has stood at an end of the deck.</summary>
    float brinkT;

    /// <summary>World x of the leftmost and the rightmost place on the deck where a visitor can stand.</summary>
    public static float DeckMin(OrbitalPlatform p) => p.PadX - OrbitalPlatform.PAD_X + DECK_X0 + FOOT_HALF;
    public static float DeckMax(OrbitalPlatform p) => p.PadX - OrbitalPlatform.PAD_X + DECK_X1 - FOOT_HALF;

    public float MinX => DeckMin(platform);
    public float MaxX => DeckMax(platform);

    /// <summary>Whether the visitor stands on the rocket's pad or on its slopes.</summary>
    public bool OnStep => OnDeck && y > platform.DeckY + TOUCH;

    public float FloorAt(float at) => platform.FloorAt(at);

    bool AtLeftEnd => x <= MinX + TOUCH;
    bool AtRightEnd => x >= MaxX - TOUCH;

    /// <summary>Walks the visitor to a place without the player's help; returns true on arrival.</summary>
    /// <param name="ty">Height of the floor on which he walks; he is put there at the first step.</param>
    bool WalkTo(float dt, float tx, float ty, float speed = WALK)
    {
        if (tx != x) face = tx < x ? -1 : 1;
        (x, y) = (Maths.Toward(x, tx, speed * dt), ty);
        vx = x == tx ? 0 : face * speed;
        return x == tx;
    }

    /// <summary>Lets the player walk the visitor between two ends.</summary>
    void Steer(float dt, float lo, float hi)
    {
        float axis = Halt.WorldPaused ? 0 : Ctl.Axis(through: true);
        vx = Maths.Toward(vx, axis * (Ctl.Boost(through: true) ? RUN : WALK), ACCEL * dt);
        if (Math.Abs(axis) > DEAD_AXIS) face = axis < 0 ? -1 : 1;
        x += vx * dt;
        if (x < lo || x > hi) (x, vx) = (Math.Clamp(x, lo, hi), 0);
    }

    /// <summary>Returns whether up, down or action was pressed. The press is then used up, and the visitor stops.</summary>
    bool TakeEnter()
    {
        if (!Ctl.EnterPressed()) return false;
        Ctl.EatEnter();
        vx = 0;
        return true;
    }

    void WalkDeck(float dt)
    {
        if (!SealedDone) SealTick(dt);
        float oldX = x;
        Steer(dt, MinX, MaxX);
        KeepApartAtEdge(oldX);
        y = FloorAt(x);
        LookOverBrink(dt);
        foreach (var room in rooms)
            if (room.AtDoor(x)) lounge = room;

        if (AtPodDoor && TakeEnter()) Go(State.PodIn);
        else if (lounge.AtDoor(x) && TakeEnter()) Go(State.ToDoor);
    }

    /// <summary>Keeps two players apart at an end of the deck, where they would look like one.</summary>
    void KeepApartAtEdge(float oldX)
    {
        if (Other is not { OnDeck: true } other) return;
        float gap = GameConfig.I.space.edgeGap + BODY_W;
        if (other.AtLeftEnd && x < oldX && x >= other.x && x < other.x + gap) (x, vx) = (Math.Min(oldX, other.x + gap), 0);
        else if (other.AtRightEnd && x > oldX && x <= other.x && x > other.x - gap) (x, vx) = (Math.Max(oldX, other.x - gap), 0);
    }

    /// <summary>
    /// Returns where a visitor comes onto the deck so as not to cover the other one: at the place, or on the side towards the deck's
    /// middle if the other one stands there.
    /// </summary>
    float BesideOther(float place)
    {
        if (Other is not { OnDeck: true } other || Math.Abs(place - other.x) >= BODY_W) return place;
        return other.x + Maths.Side((MinX + MaxX) / 2 - other.x) * (GameConfig.I.space.edgeGap + BODY_W);
    }

    /// <summary>Grants an achievement to a visitor who has stood at an end of the deck for long enough.</summary>
    void LookOverBrink(float dt)
    {
        float was = brinkT;
        brinkT = AtLeftEnd || AtRightEnd ? brinkT + dt : 0;
        if (was < Achievements.BRINK_TIME && brinkT >= Achievements.BRINK_TIME) Achievements.Grant("brink", seat);
    }
}
