namespace Tarnwel;

/// <summary>
/// Saves a base that has no iron and nobody to fetch any: lays a miner's wreck, which the player can repair, near the factory.
/// </summary>
sealed class MinerRescue(World w)
{
    /// <summary>Minimum pixels from the wreck's middle to those of its neighbours.</summary>
    const float GAP = 60;

    /// <summary>
    /// Pixels from the factory, towards the middle of the map, at which the wreck lies if no free ground near it can be reached.
    /// </summary>
    const float BESIDE = 166;

    /// <summary>The wreck that was laid for a base without iron, until it is gone.</summary>
    public Wreck guardWreck;

    /// <summary>Seconds until GuardMiner looks again for somebody who can bring iron. They pass only without iron.</summary>
    float stuckCheckT;

    /// <summary>Whether there is no iron in the factory, on its belt, or in the claw that takes it in. False without a factory.</summary>
    bool IronOut =>
        w.Factory.Lives() && w.Factory.Belt.Lives() && !w.Factory.loaded && !w.Factory.Belt.HasOre && !w.Factory.Belt.Delivering;

    /// <summary>
    /// Call this when the base's iron has changed: if it has run out, GuardMiner acts at once instead of within a second.
    /// </summary>
    public void IronChanged()
    {
        if (IronOut) stuckCheckT = 0;
    }

    /// <summary>
    /// While the base has no iron, looks once in a second whether anybody can bring some, and lays a wreck if nobody can.
    /// </summary>
    public void GuardMiner(float delta)
    {
        if (w.PolygonOpen || LayoutScreen.Holds || !w.Factory.Lives() || !IronOut) return;
        stuckCheckT -= delta;
        if (stuckCheckT > 0) return;
        stuckCheckT = 1;
        if (CanGetIron()) return;
        DropMinerWreck();
        if (w.simLog) Log.Info("stuck: шахтёров нет, железа для дрона нет, обломка на базе нет — у завода вышел обломок шахтёра");
    }

    /// <summary>Whether somebody can bring iron, or the player can raise somebody who can.</summary>
    bool CanGetIron()
    {
        if (Cheats.FreeBuilds) return true;
        // A miner that has gone into the smelter is melted there.
        foreach (var robot in w.Robots)
            if (robot.Lives() && robot.Job == Robot.Role.Miner && !robot.Sheltered) return true;
        if (w.Drone.Lives() && w.Drone.IronToFetch(w) || guardWreck.Lives()) return true;
        foreach (var wreck in w.Wrecks)
            if (wreck.Lives() && wreck.Job == Robot.Role.Miner && w.OnBase(wreck.X)) return true;
        return false;
    }

    void DropMinerWreck()
    {
        float x = w.FreeGroundX(w.Factory.X, GAP, Wreck.HalfFor(Robot.Role.Miner));
        // Rubble closes a new player's base, and he couldn't get to a wreck behind it.
        bool shutOut = Blockade.HoldHero(x) != x;
        // x is NaN if there is no free ground at all; that counts as too far.
        if (shutOut || !(Math.Abs(x - w.Factory.X) <= Math.Max(0, GameConfig.I.robots.rescueDrop)))
        {
            string nearest = float.IsNaN(x) ? "нигде" : $"ближняя @{World.Whole(x)}";
            x = Maths.Round(w.Factory.X + (w.Factory.X > 0 ? -BESIDE : BESIDE));
            Log.Warn($"Страховка шахтёра: у завода нет свободной земли под обломок ({nearest}) — " +
                $"кладу вплотную @{World.Whole(x)}");
        }
        guardWreck = w.UnearthWreck(x, Robot.Role.Miner);
    }
}
