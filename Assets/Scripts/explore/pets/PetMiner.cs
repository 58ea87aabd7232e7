namespace Tarnwel;

/// <summary>
/// A pet that digs ore deposits and crystal rocks, whether they are paid for or not. Its work adds to that of the robots.
/// </summary>
[NotSaved("питомец: дом, плату и хозяина пишет зал питомцев (PetHall.Capture)")]
public sealed class PetMiner : Pet
{
    /// <summary>
    /// Pixels from a deposit's middle at which the pet stands, on the left and on the right of ore and of a rock.
    /// </summary>
    const float ORE_LEFT = 29, ORE_RIGHT = 33, ROCK_LEFT = 37, ROCK_RIGHT = 41;

    /// <summary>Pixels by which the pet is drawn ahead of its place.</summary>
    public const float BODY_SHIFT = 2;

    Deposit deposit;

    public override string Key => "miner";
    protected override float RunSpeed => Cfg.minerRun;
    protected override float WalkSpeed => Cfg.minerWalk;

    public static PetMiner Spawn(World w, float x, int seat)
    {
        var pet = Make<PetMiner>(w);
        pet.Init(x, seat);
        return pet;
    }

    void Init(float x, int seat) => Setup(x, seat, new()
    {
        Idle = Tex.Frames("pet_miner_idle"), BodyShift = BODY_SHIFT,
        Breath = Tex.Frames("pet_miner_breath"), BreathFps = 10,
        Walk = Tex.Frames("pet_miner_walk"), WalkFrames = 8, WalkStride = 16, StepSound = "pet_miner_step",
        Run = Tex.Frames("pet_miner_run"), RunFrames = 16, RunStride = 48,
        Work = Tex.Frames("pet_miner_drill"), WorkFps = 24, WorkSound = "pet_miner_drill",
        Joy = Tex.Frames("pet_miner_joy"), JoyFps = 16, JoySound = "pet_miner_joy",
        Fidget = [Tex.Frames("pet_miner_tap"), Tex.Frames("pet_miner_shake")],
        FidgetFps = [12, 16], FidgetSound = ["pet_miner_tap", "pet_miner_shake"],
    });

    protected override bool FindTask(World w, float ownerX, float radius, out float stand, out int lookTo)
    {
        (deposit, stand, lookTo) = (null, X, 1);
        foreach (var ore in w.OreNodes) Weigh(ore, ownerX, radius);
        foreach (var rock in w.Rocks) Weigh(rock, ownerX, radius);
        if (deposit == null) return false;

        var (left, right) = deposit is Rock ? (ROCK_LEFT, ROCK_RIGHT) : (ORE_LEFT, ORE_RIGHT);
        lookTo = Maths.Side(deposit.X - X);
        stand = lookTo > 0 ? deposit.X - left : deposit.X + right;
        return true;
    }

    /// <summary>Takes a deposit as the pet's next one if it is nearer than the best so far.</summary>
    void Weigh(Deposit other, float ownerX, float radius)
    {
        if (!other.Lives() || !other.Diggable || Math.Abs(other.X - ownerX) > radius) return;
        if (deposit == null || Math.Abs(other.X - X) < Math.Abs(deposit.X - X)) deposit = other;
    }

    protected override bool Work(float dt)
    {
        // The setting minerDig is in percent of a mining robot's pace.
        if (!deposit.Lives() || !deposit.Diggable || deposit.Dig(Math.Max(Cfg.minerDig / 100, 0) * dt)) deposit = null;
        return deposit == null;
    }

    protected override void DropTask() => deposit = null;
}
