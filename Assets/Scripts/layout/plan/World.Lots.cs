namespace Tarnwel;

// Ruined houses. Their ground is chosen before small things are placed, and they are built afterwards: a house that would stand
// close behind one of those things is left out.
public sealed partial class World
{
    /// <summary>Pixels above the ground up to which no house may stand behind a small thing.</summary>
    const float LOT_TOP = 64;

    /// <summary>Greatest gap in pixels between neighbouring houses of one quarter, a group that stands together.</summary>
    const float QUARTER_GAP = 64;

    /// <summary>Places for houses; null where there are no quarters, and once they are built.</summary>
    internal List<Layout.Spot> lots;

    public void ReserveLots() => lots = Biomes.Current.Quarters
        ? Layout.PlaceBackdrops(Backdrop.Silhouette, LayoutKeys(), LandmarkBulks(), LayoutEdge())
        : null;

    /// <summary>Whether a house is planned close behind a small thing at x.</summary>
    public bool LotTaken(float x, float half)
    {
        if (lots == null) return false;
        var keptFree = Layout.WindowOf(title: "", x - half, x + half, LOT_TOP);
        foreach (var lot in lots)
            if (lot.Bulk.Meets(keptFree) && lot.Bulk.Hides(keptFree)) return true;
        return false;
    }

    /// <summary>Builds the houses. A quarter that has lost too many of them isn't built at all.</summary>
    public void BuildLots()
    {
        if (lots == null) return;
        var (keptFree, taken) = (LayoutKeys(), LandmarkBulks());
        int fewest = Math.Max(1, Maths.RoundInt(GameConfig.I.layout.blockMin));
        var fitting = lots.FindAll(lot => Layout.Fits(lot.Bulk, keptFree, taken));
        string built = "", lost = "";
        foreach (var lot in lots)
        {
            string name = $" {lot.Kind}@{Maths.RoundInt(lot.X)}";
            if (!fitting.Contains(lot)) lost += $"{name} ({Layout.Blocker(lot.Bulk, keptFree) ?? "крупный предмет"})";
            else if (fitting.Count(other => other.Block == lot.Block) < fewest) lost += name + " (квартал поредел)";
            else
            {
                MakeBackdrop(lot.Kind, lot.X, lot.Seed, lot.Depth, keptFree);
                built += HouseName(lot);
            }
        }
        Log.Info("Разметчик, фоны:" + built + (lost == "" ? "" : " · уступили находкам:" + lost));
        lots = null;
        BackdropGloom();
        SpawnStrollers();
    }

    /// <summary>Houses that stand together, each group with its first one.</summary>
    public List<(float lo, float hi, int count, Backdrop first)> Quarters()
    {
        var quarters = new List<(float lo, float hi, int count, Backdrop first)>();
        foreach (var house in Backdrops.Where(static b => b.Lives() && b.Bulk != null).OrderBy(static b => b.Bulk.Lo))
        {
            var (lo, hi) = (house.Bulk.Lo, house.Bulk.Hi);
            if (quarters.Count == 0 || lo > quarters[^1].hi + QUARTER_GAP)
            {
                quarters.Add((lo, hi, 1, house));
                continue;
            }
            var last = quarters[^1];
            quarters[^1] = (last.lo, Math.Max(last.hi, hi), last.count + 1, last.first);
        }
        return quarters;
    }
}
