namespace Tarnwel;

/// <summary>
/// A living cloud as a pet. It puffs a small aurora over a group of creatures, which holds them spellbound. "The cloud" in its
/// code is that aurora, not the pet.
/// </summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed partial class PetAurora : Pet
{
    /// <summary>Frames per second of puffing, walking and running.</summary>
    const float PUFF_FPS = 14, WALK_FPS = 10, RUN_FPS = 18;

    /// <summary>Pixels from its post within which the pet puffs.</summary>
    const float RELEASE_DX = 10;

    /// <summary>Pixels from the pet's mouth forward to the new cloud.</summary>
    const float LAUNCH_AHEAD = 8;

    /// <summary>Distance from the target, in half widths of the cloud, within which others pull the cloud to them.</summary>
    const float GATHER_K = 0.8f;

    /// <summary>Greatest distance from the target to the cloud's middle, in half widths of the cloud.</summary>
    const float SHIFT_K = 0.6f;

    /// <summary>Pixels per second for each pixel that the pet is from its post, on its way and during the puff.</summary>
    const float PULL = 5, PULL_PUFFING = 3;

    /// <summary>Pixels beside the pet within which it doesn't turn to the creatures.</summary>
    const float BELOW_IT = 4;

    /// <summary>Minimum of TaskReach, in pixels.</summary>
    const float LEAST_REACH = 40;

    Enemy target;
    AuroraCloud cloud;

    /// <summary>World x at which the cloud's middle is to be.</summary>
    float centerX;

    /// <summary>puffing: the pet puffs now. released: the cloud has left its mouth.</summary>
    bool puffing, released;

    /// <summary>Seconds since the puff began.</summary>
    float puffT;

    public override string Key => "aurora";
    public bool CloudUp => cloud.Lives() && !cloud.Gone;
    protected override float RunSpeed => Cfg.auroraRun;
    protected override float WalkSpeed => Cfg.auroraWalk;
    protected override float TaskSpeed => RunSpeed;
    protected override float TaskReach => Math.Max(Cfg.auroraSight + Cfg.auroraShot - Cfg.taskRadius, LEAST_REACH);
    protected override float SeekEvery => 1f / 3;
    protected override bool SeekOnMove => true;
    protected override float HoverWant => Cfg.auroraHover;
    protected override float KeepGap => Cfg.keepGap + Cfg.auroraBack;

    /// <summary>Always true: the job begins with the way to the post, on which WorkPace leads the pet.</summary>
    protected override bool AtTask(float d) => true;

    /// <summary>World x from which the pet puffs the cloud.</summary>
    float Post => centerX - Cfg.auroraShot * taskFace;

    public static PetAurora Spawn(World w, float x, int seat)
    {
        var pet = Make<PetAurora>(w);
        pet.Init(x, seat);
        return pet;
    }

    /// <summary>Whether a creature can be caught: no cloud and no spell has it yet.</summary>
    static bool Free(Enemy e) => e.Lives() && e.Hp > 0 && e.Targetable && !e.Spellbound && !AuroraCloud.Holds(e);

    /// <summary>Looks for creatures. This pet sees farther than others, so it uses a radius of its own.</summary>
    protected override bool FindTask(World w, float ownerX, float radius, out float stand, out int lookTo)
    {
        (target, stand, lookTo) = (null, X, face);
        if (CloudUp || puffing) return false;
        foreach (var e in w.Enemies)
        {
            if (!Free(e) || Math.Abs(e.X - ownerX) > Cfg.auroraSight) continue;
            if (target == null || Math.Abs(e.X - X) < Math.Abs(target.X - X)) target = e;
        }
        if (target == null) return false;
        centerX = Gather(w, target);
        lookTo = Maths.Side(centerX - X);
        stand = centerX - Cfg.auroraShot * lookTo;
        return true;
    }

    /// <summary>Returns the middle of the free creatures around a target.</summary>
    static float Gather(World w, Enemy chosen)
    {
        float half = Cfg.auroraWidth / 2, aside = 0;
        int count = 0;
        foreach (var e in w.Enemies)
            if (Free(e) && Math.Abs(e.X - chosen.X) <= half * GATHER_K) (aside, count) = (aside + e.X - chosen.X, count + 1);
        return chosen.X + Math.Clamp(aside / Math.Max(count, 1), -half * SHIFT_K, half * SHIFT_K);
    }

    protected override float WorkPace()
    {
        if (puffing) return Math.Clamp((Post - X) * PULL_PUFFING, -WalkSpeed, WalkSpeed);
        if (Math.Abs(centerX - X) > BELOW_IT) taskFace = Maths.Side(centerX - X);
        return Math.Clamp((Post - X) * PULL, -RunSpeed, RunSpeed);
    }

    protected override bool Work(float dt)
    {
        if (puffing)
        {
            puffT += dt;
            if (!released && puffT * PUFF_FPS >= PetAuroraData.PuffAt) Release(World.I);
            return released && puffT * PUFF_FPS >= look.Work.Length && Done();
        }
        if (!Free(target) || CloudUp) return Done();
        centerX = Gather(World.I, target);
        if (Math.Abs(Post - X) <= RELEASE_DX) (puffT, puffing, released) = (0, true, false);
        return false;
    }

    void Release(World w)
    {
        released = true;
        if (target.Lives() && target.Hp > 0) centerX = Gather(w, target);
        var mouth = new Vector2((PetAuroraData.PuffFrom.X + LAUNCH_AHEAD) * face, PetAuroraData.PuffFrom.Y);
        cloud = AuroraCloud.Spawn(w, Spr.Object.Position + mouth, centerX, Cfg.auroraWidth, Cfg.auroraLife, Cfg.auroraBase);
        PlaySound("pet_aurora_puff");
    }

    protected override void DropTask() => (puffing, released, target) = (false, false, null);

    /// <summary>Ends the job; always true.</summary>
    bool Done()
    {
        DropTask();
        return true;
    }

    protected override Sprite WorkFrame(float t) => puffing ? Tex.Pick(look.Work, (int)(puffT * PUFF_FPS)) : FlyingFrame(t);
}
