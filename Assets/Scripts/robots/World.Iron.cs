namespace Tarnwel;

// How the factory releases robots, and what happens when its iron runs out.
public sealed partial class World
{
    /// <summary>Makes the ordered robot from the factory's iron and energy, unless either is missing.</summary>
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

    /// <summary>Returns the side with fewer gunners: −1 is left, 1 is right, also if both have equally many.</summary>
    public int WeakerSide()
    {
        int balance = 0;
        foreach (var robot in Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Gunner) balance += Maths.Side(robot.Side);
        return balance > 0 ? -1 : 1;
    }

    MinerRescue MinerRescue => field ??= new(this);

    /// <summary>Looks at the base's iron once in a second, and lays a wreck when it has run out for good.</summary>
    void GuardMiner(float dt) => MinerRescue.GuardMiner(dt);

    /// <summary>The wreck that was laid for a base without iron, until it is gone.</summary>
    public Wreck guardWreck
    {
        get => MinerRescue.guardWreck;
        set => MinerRescue.guardWreck = value;
    }

    /// <summary>Call this when the base's iron has changed: if it has run out, GuardMiner looks at once.</summary>
    public void IronChanged() => MinerRescue.IronChanged();
}
