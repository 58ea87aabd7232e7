namespace Tarnwel;

// Under the northern lights a creature forgets the base: it stands and looks, strolls a little, and gathers with others.
// When one turns round, its neighbours often do so, too.
public abstract partial class Enemy
{
    /// <summary>Seconds of looking one way: usually from MIN to MAX, for a glance AWE_GLANCE.</summary>
    const float AWE_LOOK_MIN = 2.2f, AWE_LOOK_MAX = 5.5f, AWE_GLANCE = 0.7f;
    const float AWE_GLANCE_CHANCE = 0.12f;

    /// <summary>Minimum seconds between two turns.</summary>
    const float AWE_TURN_GAP = 1.8f;

    /// <summary>Chance of a stroll, which is called a run in these names, and then that it leads back.</summary>
    const float AWE_RUN_CHANCE = 0.3f;

    /// <summary>Pixels of a stroll.</summary>
    const float AWE_RUN_MIN = 4, AWE_RUN_MAX = 14;

    /// <summary>Speed of a stroll, as a share of the usual speed.</summary>
    const float AWE_RUN_PACE = 0.9f;

    /// <summary>
    /// Pixels: RANGE is the distance between two middles within which a neighbour attracts; with a free GAP it is close enough.
    /// </summary>
    const float AWE_HUDDLE_RANGE = 90, AWE_HUDDLE_GAP = 5;
    const float AWE_HUDDLE_CHANCE = 0.65f;

    /// <summary>Pixels that a creature goes towards its neighbour at a time, unless it is there before.</summary>
    const float AWE_HUDDLE_RUN_MIN = 4, AWE_HUDDLE_RUN_MAX = 21;

    /// <summary>Pixels within which a neighbour may turn, too.</summary>
    const float AWE_ECHO_RANGE = 46;
    const float AWE_ECHO_CHANCE = 0.5f;

    /// <summary>Seconds until the neighbour turns.</summary>
    const float AWE_ECHO_MIN = 0.25f, AWE_ECHO_MAX = 0.6f;

    /// <summary>Whether the aurora in the sky, or a cloud of its light from a pet, holds the creature in this frame.</summary>
    bool awed;

    /// <summary>Seconds that the creature still looks, after any stroll, before it chooses again; −1 when it isn't in awe.</summary>
    float aweT = -1;

    /// <summary>Pixels that are left of a stroll, and its direction.</summary>
    float aweRun;
    int aweDir;

    /// <summary>Seconds until the creature turns because a neighbour did, −1 for not at all, and the direction.</summary>
    float aweEchoT = -1;
    int aweEchoDir;

    /// <summary>The world's time of the last turn.</summary>
    float aweTurnAt = -99;

    /// <summary>Whether an aurora holds the creature, which makes it harmless.</summary>
    public virtual bool Spellbound => awed;

    /// <summary>Whether the legs should keep still, since the creature only looks, or poses for a show.</summary>
    protected bool AweStill => !Flies && (Posed || aweT >= 0 && aweRun <= 0);

    bool AweMayTurn => WorldTime.Now - aweTurnAt >= AWE_TURN_GAP;

    /// <summary>Runs a frame in which an aurora holds the creature: it neither attacks nor flees.</summary>
    /// <param name="was">World x in this frame after pushes and leaps, before the creature walks.</param>
    protected virtual void Awed(float dt, World w, float was)
    {
        Evicted(dt);   // most kinds break off what they were doing
        if (aweT < 0) BeginAwe();
        if (aweEchoT >= 0) EchoTurn(dt, w);
        // Nobody strolls through a wall towards the base.
        if (aweRun > 0 && aweDir != Side && w.BlockingWall(this) != null) aweRun = 0;
        if (aweRun > 0)
        {
            float step = Math.Min(aweRun, speed * AWE_RUN_PACE * dt);
            MoveX(step * aweDir);
            aweRun -= step;
        }
        else
        {
            aweT -= dt;
            if (aweT <= 0) ChooseInAwe(w);
        }
        HoldAtDome(was);
        if (aweRun <= 0 || aweDir == facing) return;
        FaceTo(aweDir);
        // Some can't turn on the spot, and don't stroll backwards either.
        if (aweDir != facing) aweRun = 0;
    }

    /// <summary>Lets the creature take a few steps to a random side and look for a moment before it first chooses.</summary>
    void BeginAwe()
    {
        aweEchoT = -1;
        aweT = Dice.Range(0.05f, 0.5f);
        aweDir = Dice.value < 0.5f ? -1 : 1;
        aweRun = Flies ? 0 : Dice.Range(3f, 7f);
        if (aweDir != facing) aweTurnAt = WorldTime.Now;
    }

    void EchoTurn(float dt, World w)
    {
        aweEchoT -= dt;
        if (aweEchoT >= 0 || aweRun > 0) return;
        AweTurn(aweEchoDir, w);
        aweT = LookTime();
    }

    /// <summary>Returns a random time in seconds for which the creature stands and looks.</summary>
    static float LookTime() => Dice.Range(AWE_LOOK_MIN, AWE_LOOK_MAX);

    /// <summary>Sends the creature to a neighbour or for a stroll, or else turns it round.</summary>
    void ChooseInAwe(World w)
    {
        if (!Flies && (Huddle(w) || Stroll())) return;
        AweTurn(-facing, w);
        aweT = Dice.value < AWE_GLANCE_CHANCE ? AWE_GLANCE : LookTime();
    }

    /// <summary>Often brings the creature closer to its nearest neighbour if there is a gap; returns whether it goes.</summary>
    bool Huddle(World w)
    {
        float gap = HuddleGap(w, out int toward);
        if (gap <= AWE_HUDDLE_GAP || Dice.value >= AWE_HUDDLE_CHANCE) return false;
        if (toward != facing)
        {
            if (!AweMayTurn) return false;
            aweTurnAt = WorldTime.Now;
        }
        aweDir = toward;
        aweRun = Math.Min(gap - AWE_HUDDLE_GAP / 2, Dice.Range(AWE_HUDDLE_RUN_MIN, AWE_HUDDLE_RUN_MAX));
        aweT = LookTime();
        return true;
    }

    /// <summary>Now and then sends the creature for a stroll; returns whether it goes.</summary>
    bool Stroll()
    {
        if (Dice.value >= AWE_RUN_CHANCE) return false;
        bool back = Dice.value < AWE_RUN_CHANCE && AweMayTurn;
        if (back) aweTurnAt = WorldTime.Now;
        aweDir = back ? -facing : facing;
        aweRun = Dice.Range(AWE_RUN_MIN, AWE_RUN_MAX);
        aweT = LookTime();
        return true;
    }

    /// <summary>Turns the creature to a side unless it has just turned. Neighbours may turn that way soon after.</summary>
    void AweTurn(int dir, World w)
    {
        if (dir == 0 || dir == facing || !AweMayTurn) return;
        FaceTo(dir);
        aweTurnAt = WorldTime.Now;
        foreach (var other in w.Enemies)
        {
            if (other == this || !other.Lives() || other.aweT < 0 || other.aweEchoT >= 0 || other.facing == dir) continue;
            if (!other.AweMayTurn || Math.Abs(other.X - X) >= AWE_ECHO_RANGE || Dice.value >= AWE_ECHO_CHANCE) continue;
            other.aweEchoT = Dice.Range(AWE_ECHO_MIN, AWE_ECHO_MAX);
            other.aweEchoDir = dir;
        }
    }

    /// <summary>Returns the free pixels up to the nearest other creature in awe on the ground, and its direction; 0 without one.</summary>
    float HuddleGap(World w, out int toward)
    {
        Enemy nearest = null;
        float best = AWE_HUDDLE_RANGE;
        foreach (var other in w.Enemies)
        {
            if (other == this || !other.Lives() || other.Flies || other.aweT < 0) continue;
            float d = Math.Abs(other.X - X);
            if (d >= best) continue;
            nearest = other;
            best = d;
        }
        toward = nearest == null ? 0 : nearest.X > X ? 1 : -1;
        return nearest == null ? 0 : Math.Max(0, best - (Width + nearest.Width) / 2);
    }
}
