namespace Tarnwel;

// Ruined houses behind the ground that is walked on.
public sealed partial class World
{
    public readonly List<Backdrop> Backdrops = [];

    /// <param name="windows">Areas that no rubble of the house may hide; null to find them out.</param>
    /// <param name="depth">Place in its group of houses, from 0, the foremost.</param>
    /// <param name="rubble">
    /// Which rubble lies around the house: bit i for its i-th piece, as in <see cref="BackdropSave"/>; −1 to find out.
    /// </param>
    public Backdrop MakeBackdrop(string kind, float x, int seed, int depth, List<Layout.Window> windows = null, int rubble = -1)
    {
        if (rubble < 0) windows ??= LayoutKeys();
        var house = Under<Backdrop>(Stage);
        house.Init(kind, x, seed, depth, Pallor.Big,
            (i, piece) => rubble < 0
                ? Layout.Clear(piece, windows) && Layout.ClearOfProps(piece, propBulks)
                : (rubble >> i & 1) != 0);
        Backdrops.Add(house);
        return house;
    }

    /// <summary>Plans and builds new houses, for an old saved party whose own can't be built any more.</summary>
    public void PlaceBackdrops()
    {
        if (!Biomes.Current.Quarters) return;
        var windows = LayoutKeys();
        string built = "";
        foreach (var spot in Layout.PlaceBackdrops(Backdrop.Silhouette, windows, LandmarkBulks(), LayoutEdge()))
        {
            MakeBackdrop(spot.Kind, spot.X, spot.Seed, spot.Depth, windows);
            built += HouseName(spot);
        }
        Log.Info("Разметчик, фоны:" + built);
        BackdropGloom();
        SpawnStrollers();
    }

    static string HouseName(Layout.Spot spot) =>
        $" {spot.Kind}@{Maths.RoundInt(spot.X)}" + (spot.Depth > 0 ? "/" + spot.Depth : "");

    /// <summary>Makes it darker in front of each group of houses, and adds the sounds that are heard there.</summary>
    public void BackdropGloom()
    {
        foreach (var (lo, hi, count, first) in Quarters())
        {
            float share = count >= 3 ? 1 : count == 2 ? 0.5f : 0.2f;
            Gloom.Add(first, lo, hi, () => GameConfig.I.light.backdropGloom * share);
            BackgroundSounds.Add(first, "quarters", "bg_quarters", () => (lo, hi), varies: true);
        }
    }
}
