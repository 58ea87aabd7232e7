namespace Tarnwel;

// The factory lets robots out, and the base never stays without iron.
public sealed partial class World
{
    /// <summary>The room that a rescue wreck wants, and how far from a crowded factory it is laid all the same.</summary>
    const float RESCUE_GAP = 60, RESCUE_BESIDE = 166;

    /// <summary>The wreck that was laid for a base without iron, until it is gone.</summary>
    public Wreck guardWreck;

    /// <summary>The factory has none, and none is on its way.</summary>
    public bool IronOut =>
        Factory.Lives() && Factory.Belt.Lives() && !Factory.loaded && !Factory.Belt.HasOre && !Factory.Belt.Delivering;

    /// <summary>Somebody can bring iron, or the player can raise somebody who can.</summary>
    public bool CanGetIron()
    {
        if (Cheats.FreeBuilds) return true;
        foreach (var robot in Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Miner && !robot.Sheltered) return true;
        if (Drone.Lives() && Drone.IronToFetch(this) || guardWreck.Lives()) return true;
        foreach (var wreck in Wrecks)
            if (wreck.Lives() && wreck.Job == Robot.Role.Miner && OnBase(wreck.X)) return true;
        return false;
    }

    /// <summary>Lays a miner's wreck near the factory, for the player to repair.</summary>
    public void DropMinerWreck()
    {
        float x = FreeGroundX(Factory.X, RESCUE_GAP, Wreck.HalfFor(Robot.Role.Miner));
        if (!(Math.Abs(x - Factory.X) <= Math.Max(0, GameConfig.I.robots.rescueDrop)))
        {
            string nearest = float.IsNaN(x) ? "нигде" : $"ближняя @{Whole(x)}";
            x = Maths.Round(Factory.X + (Factory.X > 0 ? -RESCUE_BESIDE : RESCUE_BESIDE));
            Log.Warn($"Страховка шахтёра: у завода нет свободной земли под обломок ({nearest}) — кладу вплотную @{Whole(x)}");
        }
        guardWreck = LayWreck(x, Robot.Role.Miner);
        guardWreck.Emerge();
    }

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
}
