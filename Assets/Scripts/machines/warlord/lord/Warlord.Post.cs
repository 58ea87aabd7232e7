namespace Tarnwel;

// What the warlord does between two attacks: he stands at his post, strolls about it, or hides behind his gunners.
public partial class Warlord
{
    /// <summary>Pixels from a place within which he counts as being there.</summary>
    const float ARRIVED_WITHIN = 20;

    /// <summary>Pixels from his post beyond which he may run to it.</summary>
    const float RUN_TO_POST = 120;

    /// <summary>He hides behind those gunners who are within this many pixels of their post.</summary>
    const float HIDE_GUARD = 140;

    /// <summary>Seconds that he holds still between two shuffles.</summary>
    const float HOLD_MIN = 1, HOLD_MAX = 5;

    /// <summary>Frames per second of his shuffling.</summary>
    internal const float IDLE_FPS = 12;

    /// <summary>Minimum length of a stroll, as a share of the longest.</summary>
    const float STROLL_LEAST = 0.3f;

    /// <summary>
    /// Pixels that his goals and his landings keep from a strait: half his width and a stride beyond his goal, or half the width
    /// of the cracks that his fall leaves in the ground.
    /// </summary>
    const float SHORE_KEEP = 64;

    /// <summary>Chance that he runs instead of strolling.</summary>
    const float STROLL_RUNS = 0.3f;

    /// <summary>Places of the stroll that are still ahead.</summary>
    readonly List<float> route = [];

    /// <summary>strollRun: he runs the stroll. shuffling: he shuffles his feet.</summary>
    bool strollRun, shuffling;

    /// <summary>
    /// strollSpeed: pixels per second. pauseT: seconds left of a pause in the stroll. holdT: seconds until he shuffles his feet again.
    /// </summary>
    float strollSpeed, pauseT, holdT;

    /// <summary>Seconds until the next stroll; negative while none is planned.</summary>
    float strollT = -1;

    ISideBoss Boss => SideBosses.On(Side).Alive();
    bool BossLives => Boss is { Alive: true };

    /// <summary>Whether it is night and his side's raid isn't over.</summary>
    bool Night(World w) => w.IsNight && !w.RaidCleared(Side);

    /// <summary>Whether all that is left to attack on his side is a boss against whom an attack has failed.</summary>
    bool FearsBoss(World w) => BossFeared && BossLives && FrontCave(w) == null;

    /// <summary>Whether he hides behind his gunners instead of standing at his post.</summary>
    bool Scared(World w) => Night(w) || w.WallThreat(Side) || FearsBoss(w);

    /// <summary>World x of his post.</summary>
    float PostX(World w) => BeforeWall(w, Cfg.postAhead);

    /// <summary>World x at which he salutes after a victory over a boss.</summary>
    float ParadeX(World w) => BeforeWall(w, Math.Max(0, Cfg.saluteAhead));

    /// <summary>World x to which he returns: his post, or the parade's place while a victory is still to be celebrated.</summary>
    float HomeX(World w) => ParadePending ? ParadeX(w) : PostX(w);

    /// <summary>Returns the place this many pixels outside the outermost wall; without a wall, the gunners' post.</summary>
    float BeforeWall(World w, float ahead) =>
        w.OuterWallX(Side) is > 0 and var wall ? Ashore(w, (wall + ahead) * Side) : w.GunnerPost(Side);

    /// <summary>Returns x if he can stand there, else the place on the bank in front of the strait.</summary>
    public static float Ashore(World w, float x) => Water.Ashore(x, w.HomeX, SHORE_KEEP);

    bool At(float x) => Math.Abs(x - X) <= ARRIVED_WITHIN;

    /// <summary>Returns the place behind the rearmost gunner.</summary>
    float HideX(World w)
    {
        float post = w.GunnerPost(Side), rear = post;
        foreach (var r in w.Robots)
            if (Free(r) && Math.Abs(r.X - post) <= HIDE_GUARD && r.X * Side < rear * Side) rear = r.X;
        return rear - Cfg.hideBehind * Side;
    }

    /// <summary>Whether a robot is a gunner of his side that is in no squad.</summary>
    bool Free(Robot r) => r.Lives() && r.Job == Robot.Role.Gunner && r.Side == Side && !r.Squad.Lives();

    void Stand(float dt, World w)
    {
        Idle(dt);
        if (treadmill)
        {
            LeaveTreadmillEnd(dt);
            return;
        }
        Face = Side;
        if (EscortWanted(w)) MusterEscort(w);
        else if (ParadePending) GoToParade(w);
        else if (Scared(w)) Flee(w);
        else if (route.Count > 0) PauseOnStroll(dt);
        else if (At(PostX(w))) KeepPost(dt, w);
        else Go(RunToPost && Math.Abs(PostX(w) - X) > RUN_TO_POST ? Mode.Run : Mode.Walk, PostX(w));
    }

    void Hidden(float dt, World w)
    {
        Idle(dt);
        Face = Side;
        if (EscortWanted(w)) MusterEscort(w);
        else if (ParadePending || !Scared(w)) Go(Mode.Walk, HomeX(w));
        // The wall has fallen since, and his gunners stand far behind him.
        else if ((X - w.GunnerPost(Side)) * Side > ARRIVED_WITHIN) Flee(w);
    }

    void GoToParade(World w)
    {
        route.Clear();
        Go(At(ParadeX(w)) ? Mode.Attend : Mode.Walk, ParadeX(w));
    }

    void Flee(World w)
    {
        route.Clear();
        Go(Mode.Hide, HideX(w));
    }

    void KeepPost(float dt, World w)
    {
        RunToPost = false;
        PlaceMast(w);
        if (strollT < 0) strollT = NextStroll();
        strollT -= dt;
        if (strollT <= 0 && !BeamChosen() && paid <= 0 && !PayOpen(w))
        {
            strollT = NextStroll();
            PlanStroll(w, PostX(w));
        }
        else if (PaidUp && PayOpen(w)) Muster(w);
    }

    static float NextStroll() => Cfg.strollEvery * Dice.Range(0.8f, 1.2f);

    void PlanStroll(World w, float post)
    {
        float reach = Math.Max(10, Cfg.strollReach);
        float outward = Ashore(w, post + Dice.Range(STROLL_LEAST * reach, reach) * Side);
        float inward = post - Dice.Range(STROLL_LEAST * reach, reach) * Side;
        int plan = Dice.Range(0, 4);
        bool outFirst = plan % 2 == 0, bothWays = plan >= 2;
        route.Clear();
        route.Add(outFirst ? outward : inward);
        if (bothWays) route.Add(outFirst ? inward : outward);
        route.Add(post);
        strollRun = Dice.value < STROLL_RUNS;
        strollSpeed = WarlordGait.Of(strollRun).Speed * (strollRun ? Dice.Range(0.6f, 1f) : Dice.Range(0.55f, 1.2f));
        Go(Mode.Stroll, route[0]);
    }

    void PauseOnStroll(float dt)
    {
        pauseT -= dt;
        if (pauseT <= 0) Go(Mode.Stroll, route[0]);
    }

    void Idle(float dt)
    {
        if (!shuffling)
        {
            holdT -= dt;
            shuffling = holdT <= 0;
        }
        else if (!Advance(dt, IDLE_FPS)) HoldStill();
    }

    void HoldStill() => (ft, shuffling, holdT) = (0, false, Dice.Range(HOLD_MIN, HOLD_MAX));
}
