namespace Tarnwel;

// A save keeps no run half done: it gives the grams and the robots back, and the bays call them again.
public sealed partial class Smelter
{
    /// <summary>The run's clock of an engine that was finished long ago.</summary>
    const float LONG_AGO = 1000;

    /// <summary>What is saved of the smelter. Robots that it has melted are added to the list.</summary>
    public RocketFactorySave Capture(List<RobotSave> robots)
    {
        var s = new RocketFactorySave { ready = Ready || stage == Stage.Pickup && !CargoLifted };
        foreach (var b in bays)
        {
            bool owed = stage is Stage.Waiting or Stage.Running
                && (b.Who != null || b.Spent != null || b.Stage == BayStage.Calling);
            s.pay.Add(b.Pay.Energy + (owed ? b.Pay.Cost : 0));
            if (owed && b.Spent != null) robots.Add(b.Spent);
        }
        return s;
    }

    public void Restore(RocketFactorySave s)
    {
        if (s == null) return;
        for (int i = 0; i < bays.Length && i < s.pay?.Count; i++) bays[i].Pay.Energy = Math.Max(0, s.pay[i]);
        if (!s.ready || engPx == null) return;
        Reset();
        (stage, t) = (Stage.Done, LONG_AGO);
    }
}
