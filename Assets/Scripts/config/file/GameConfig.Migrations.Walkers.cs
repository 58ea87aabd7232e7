namespace Tarnwel;

// Takes over from old files how walkers move. At first there was one set of numbers for the hero, then one for each kind of
// walker. Now the numbers are common to all kinds, and each kind has its percentages of them.
public partial class GameConfig
{
    static void MoveToWalkers(string json, GameConfig to)
    {
        if (Old<WalkerFrom>(json, "protagonist") is not { } old) return;
        if (old.cruiseSpeed <= 0 && old.turnAccel <= 0 && old.coast <= 0) return;
        foreach (var (key, _) in WalkerKind.Names)
        {
            var box = (WalkerCfg)BiomeSectionAttribute.OfKey(to.walkers, key);
            box.cruiseSpeed = Given(old.cruiseSpeed, box.cruiseSpeed);
            box.turnAccel = Given(old.turnAccel, box.turnAccel);
            box.coast = Given(old.coast, box.coast);
            if (key != WalkerKind.Spider.Id) continue;
            // The spider's old values were shares already, hence the basis of 1.
            box.turnPct = Percent(old.spiderTurn, basis: 1, box.turnPct);
            box.coastPct = Percent(old.spiderCoast, basis: 1, box.coastPct);
        }
        Log.Info("Config: характер хода из «Протагониста» перенесён в «Шагоходы» общими числами");
    }

    static void WalkersToPercent(string json, GameConfig to)
    {
        string walkers = Block(json, "walkers");
        if (Old<WalkerWhole>(walkers, "legs") is not { cruiseSpeed: > 0 } legs) return;
        foreach (var (key, _) in WalkerKind.Names)
        {
            var box = (WalkerCfg)BiomeSectionAttribute.OfKey(to.walkers, key);
            box.cruiseSpeed = legs.cruiseSpeed;
            box.cruiseGrip = Given(legs.cruiseGrip, box.cruiseGrip);
            box.turnAccel = Given(legs.turnAccel, box.turnAccel);
            box.coast = Given(legs.coast, box.coast);
            if (Old<WalkerWhole>(walkers, key) is not { } old) continue;
            box.cruisePct = Percent(old.cruiseSpeed, legs.cruiseSpeed, box.cruisePct);
            box.gripPct = Percent(old.cruiseGrip, legs.cruiseGrip, box.gripPct);
            box.turnPct = Percent(old.turnAccel, legs.turnAccel, box.turnPct);
            box.coastPct = Percent(old.coast, legs.coast, box.coastPct);
        }
        Log.Info("Config: «Шагоходы» — числа ног стали общими, у прочих видов проценты к ним");
    }

    /// <summary>Returns a number as a percentage of another, or the present percentage if the old file lacks either.</summary>
    internal static float Percent(float own, float basis, float was) =>
        own > 0 && basis > 0 ? Maths.Round(own / basis * 100) : was;

    static float Given(float old, float was) => old > 0 ? old : was;
}
