namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Seconds until the base's iron is looked at again.</summary>
    float stuckCheckT;

    /// <summary>A base that has no iron and nobody to fetch any finds a miner's wreck at its door.</summary>
    void GuardMiner(float delta)
    {
        if (PolygonOpen || LayoutScreen.Holds || !Factory.Lives() || !IronOut) return;
        stuckCheckT -= delta;
        if (stuckCheckT > 0) return;
        stuckCheckT = 1;
        if (CanGetIron()) return;
        DropMinerWreck();
        if (simLog) Log.Info("stuck: шахтёров нет, железа для дрона нет, обломка на базе нет — у завода вышел обломок шахтёра");
    }
}
