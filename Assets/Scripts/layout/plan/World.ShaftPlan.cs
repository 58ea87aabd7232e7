namespace Tarnwel;

// The titan's shaft, and on which side the rocket's tower stands.
public sealed partial class World
{
    /// <summary>Pixels on each side of the shaft's middle that must stay in clear view.</summary>
    const float SHAFT_CORE = 100;

    /// <summary>Heights in pixels that must stay in clear view, of the shaft and of a titan's piece.</summary>
    const float SHAFT_TOP = 180, WRECK_TOP = 48;

    /// <param name="planned">World x that the planner has found for the shaft; NaN for none.</param>
    public void PlanShaft(float planned)
    {
        TitanShaftX = Biomes.Current.Shaft ? planned : float.NaN;
        if (!Biomes.Current.Shaft) return;
        if (float.IsNaN(planned))
        {
            Log.Error("Разметчик: шахте Титана список крупного места не дал");
            return;
        }
        Keep(SpanAround(planned, SHAFT_HALF), this);
        Log.Info($"Разметчик: шахта Титана@{Whole(planned)}");
    }

    /// <summary>
    /// Adds the areas that must stay in clear view: the titan's shaft and, until the titan's pieces lie in the world, the places
    /// planned for them.
    /// </summary>
    internal void AddShaftWindow(List<Layout.Window> windows)
    {
        if (float.IsNaN(TitanShaftX)) return;
        windows.Add(Layout.WindowOf("шахта Титана", TitanShaftX - SHAFT_CORE, TitanShaftX + SHAFT_CORE, SHAFT_TOP));
        if (wreckPlaced) return;
        string title = Layout.Find(nameof(TitanWreckPart)).Title;
        foreach (var (sheet, x) in wreckPlan)
            windows.Add(Layout.WindowOf(title, x - WreckHalf(sheet), x + WreckHalf(sheet), WRECK_TOP));
    }

    /// <summary>Returns the side of the base on which the rocket's tower stands, −1 or 1.</summary>
    public int ChooseLaunchSide(SaveData resume)
    {
        if (resume?.world.places.launchSide is { } side && side != 0) return side;
        // Saves of older parties lack the side, but the power bank stands on the other one.
        return resume?.reactor is { has: true } bank ? bank.x < 0 ? 1 : -1 : SharedRandom.Side;
    }
}
