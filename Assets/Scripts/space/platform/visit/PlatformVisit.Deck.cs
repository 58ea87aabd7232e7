namespace Tarnwel;

// Walking, and what one can do on the open deck.
public sealed partial class PlatformVisit
{
    /// <summary>Speeds in pixels per second, and the change of speed per second.</summary>
    const float WALK = 20, RUN = 44, ACCEL = 140;

    /// <summary>The deck's ends, from the platform's left end, and half a foot that stays on it.</summary>
    const float DECK_X0 = 32, DECK_X1 = 1206, FOOT_HALF = 5;

    /// <summary>Pixels: an astronaut's width, and a distance that counts as none.</summary>
    const float BODY_W = 9, TOUCH = 0.5f;

    const float DEAD_AXIS = 0.01f;

    /// <summary>Seconds that he has stood at an end of the deck.</summary>
    float brinkT;

    public static float DeckMin(OrbitalPlatform p) => p.PadX - OrbitalPlatform.PAD_X + DECK_X0 + FOOT_HALF;
    public static float DeckMax(OrbitalPlatform p) => p.PadX - OrbitalPlatform.PAD_X + DECK_X1 - FOOT_HALF;

    public float MinX => DeckMin(platform);
    public float MaxX => DeckMax(platform);

    /// <summary>He stands on the rocket's pad.</summary>
    public bool OnStep => OnDeck && y > platform.DeckY + TOUCH;

    public float FloorAt(float at) => platform.FloorAt(at);

    bool AtLeftEnd => x <= MinX + TOUCH;
    bool AtRightEnd => x >= MaxX - TOUCH;

    /// <summary>He goes there by himself; true on arrival.</summary>
    bool WalkTo(float dt, float tx, float ty, float speed = WALK)
    {
        if (tx != x) face = tx < x ? -1 : 1;
        (x, y) = (Maths.Toward(x, tx, speed * dt), ty);
        vx = x == tx ? 0 : face * speed;
        return x == tx;
    }

    /// <summary>The player walks him between two ends.</summary>
    void Steer(float dt, float lo, float hi)
    {
        float axis = Halt.WorldPaused ? 0 : Ctl.Axis(through: true);
        vx = Maths.Toward(vx, axis * (Ctl.Boost(through: true) ? RUN : WALK), ACCEL * dt);
        if (Math.Abs(axis) > DEAD_AXIS) face = axis < 0 ? -1 : 1;
        x += vx * dt;
        if (x < lo || x > hi) (x, vx) = (Math.Clamp(x, lo, hi), 0);
    }

    /// <summary>Up, down or action went down: the press is used up, and he stops.</summary>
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

    void LookOverBrink(float dt)
    {
        float was = brinkT;
        brinkT = AtLeftEnd || AtRightEnd ? brinkT + dt : 0;
        if (was < Achievements.BRINK_TIME && brinkT >= Achievements.BRINK_TIME) Achievements.Grant("brink", seat);
    }
}
