using static Tarnwel.World;

namespace Tarnwel;

/// <summary>
/// Which far places a world has, and where. They pass by more slowly than the ground, so two of them look nearer to each other
/// than they stand.
/// </summary>
sealed class SceneryPlan(World w)
{
    /// <summary>The sheet of the place behind the titan's shaft.</summary>
    public const string ROBOT_STATION = "bdrop_robot_station";

    /// <summary>Pixels that a camera sees at least between the edges of two places.</summary>
    const float GAP = 150;

    /// <summary>Pixels between two spots that are tried for a place.</summary>
    const float STEP = 20;

    /// <summary>Half the width, in pixels, of a place that isn't painted.</summary>
    const float UNPAINTED_HALF = 500;

    /// <summary>The sheets of the biome's far places.</summary>
    static string[] Scenery => Biomes.Current.Scenery ?? [];

    float BaseBackdropX => w.Hq.Lives() ? w.Hq.X : 0;

    /// <summary>Puts up new far places at random.</summary>
    public void RebuildScenery() => PlaceScenery(savedKinds: null, savedXs: null);

    /// <summary>Takes all far places away, and puts up those of a save or, without one, new ones.</summary>
    public void PlaceScenery(List<string> savedKinds, List<float> savedXs)
    {
        w.FarPlaces.Clear();
        bool saved = savedKinds is { Count: > 0 } && savedXs != null;
        Log.Info("Разметчик: задники —" + (saved ? Restore(savedKinds, savedXs) : Spread()));
    }

    string Restore(List<string> kinds, List<float> xs)
    {
        string line = "", home = Biomes.Current.BaseBackdrop;
        for (int i = 0; i < Math.Min(kinds.Count, xs.Count); i++)
            if (kinds[i] == ROBOT_STATION || kinds[i] == home || Scenery.Contains(kinds[i]))
                line += w.FarPlaces.MakeScenery(kinds[i], xs[i]);
        // Older parties know no picture behind the base.
        return home != null && !kinds.Contains(home) ? line + w.FarPlaces.MakeScenery(home, BaseBackdropX) : line;
    }

    string Spread()
    {
        List<string> deck = [.. Scenery];
        SharedRandom.Shuffle(deck);
        // There may not be room for all, so those come first that no earlier party has shown.
        SeenDecks.Order(deck, static sheet => sheet);
        var settled = Fixed(deck);
        List<(float x, float half)> taken = settled.ConvertAll(static one => (one.x, HalfOf(one.sheet)));
        string line = "";
        foreach (string sheet in deck)
        {
            float x = Spot(HalfOf(sheet), taken);
            if (float.IsNaN(x))
            {
                line += $" {FarPlaces.ShortName(sheet)} (нет места)";
                continue;
            }
            taken.Add((x, HalfOf(sheet)));
            line += w.FarPlaces.MakeScenery(sheet, Maths.Round(x));
        }
        foreach (var (sheet, x) in settled) line += w.FarPlaces.MakeScenery(sheet, x);
        return line;
    }

    /// <summary>
    /// Chooses what stands behind the titan's shaft, behind the base and at the boss's end of the map. What stands at the
    /// boss's end is taken out of the deck.
    /// </summary>
    List<(string sheet, float x)> Fixed(List<string> deck)
    {
        var settled = new List<(string sheet, float x)>();
        string home = Biomes.Current.BaseBackdrop;
        if (!float.IsNaN(TitanShaftX) && Tex.Maybe(ROBOT_STATION) != null) settled.Add((ROBOT_STATION, TitanShaftX));
        if (home != null && Tex.Maybe(home) != null) settled.Add((home, BaseBackdropX));
        if (deck.Count == 0 || string.IsNullOrEmpty(Biomes.Current.Boss)) return settled;
        int pick = SeenDecks.Pick(deck, static sheet => sheet);
        if (Tex.Maybe(deck[pick]) == null) return settled;
        settled.Add((deck[pick], Maths.Round(World.HalfOf(BossSide) * BossSide)));
        deck.RemoveAt(pick);
        return settled;
    }

    /// <summary>Returns a free x at random, NaN if there is none. half: half the width of the place's picture.</summary>
    float Spot(float half, List<(float x, float half)> taken)
    {
        float scroll = FarPlaces.SceneryScroll;
        var places = new List<float>();
        for (float x = WorldLo + half / scroll; x <= WorldHi - half / scroll; x += STEP)
            if (taken.TrueForAll(other => scroll * Math.Abs(x - other.x) >= half + other.half + GAP) &&
                !(w.sandOracle.Lives() && scroll * Math.Abs(x - w.sandOracle.X) < half + ORACLE_HALF)) places.Add(x);
        return OneOf(places);
    }

    static float HalfOf(string sheet) => Tex.Maybe(sheet) is [var picture, ..] ? picture.Rect.W / 2 : UNPAINTED_HALF;

    /// <summary>Moves the far places to where a camera at camX sees them.</summary>
    public void FollowCamera(float camX)
    {
        bool shown = !SceneryHidden && !RaidRange.On && !w.PolygonOpen && (!BackdropForge.On || BackdropForge.WorldScenery);
        w.FarPlaces.FollowCamera(camX, shown, w.Daylight);
    }
}
