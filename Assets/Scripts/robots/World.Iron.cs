namespace Tarnwel;

// The factory lets robots out.
public sealed partial class World
{
    /// <summary>The factory makes the ordered robot from its iron and its energy, unless it lacks either.</summary>
    public void ReleaseRobot(RobotParts.Head head, RobotParts.Part body, RobotParts.Part chassis)
    {
        var job = RobotParts.JobOf(head, body);
        if (!Factory.CanRelease)
        {
            Log.Warn($"factory: заказ {job} без заготовки или платы — {Factory.Report()}");
            return;
        }
        float energy = Factory.Annex.Lives() ? Factory.Annex.Energy : 0;
        string iron = Factory.HasMaterial ? "из цеха" : "НЕ взято";
        SpawnUnit(job == Robot.Role.Gunner ? WeakerSide() : Dice.value < 0.5f ? -1 : 1, Factory.X, head, body, chassis);
        Sfx.At("robot_out", Factory.X);
        Factory.SpendMaterial();
        Factory.Annex.Alive()?.Spend();
        if (!simLog) return;
        string free = Cheats.FreeBuilds ? " (чит: даром)" : "";
        Log.Info(FormattableString.Invariant(
            $"factory: выехал {job} — энергия {energy:F1} г, железо {iron}{free}; после: {Factory.Report()}"));
    }

    /// <summary>The side with fewer gunners.</summary>
    public int WeakerSide()
    {
        int balance = 0;
        foreach (var robot in Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner) balance += Maths.Side(robot.Side);
        return balance > 0 ? -1 : 1;
    }

    MinerRescue MinerRescue => field ??= new(this);
    void GuardMiner(float dt) => MinerRescue.GuardMiner(dt);

    /// <summary>The wreck that was laid for a base without iron, until it is gone.</summary>
    public Wreck guardWreck
    {
        get => MinerRescue.guardWreck;
        set => MinerRescue.guardWreck = value;
    }

    /// <summary>Tells that the world's iron has changed. When it has run out, the party may be stuck.</summary>
    public void IronChanged() => MinerRescue.IronChanged();
}
