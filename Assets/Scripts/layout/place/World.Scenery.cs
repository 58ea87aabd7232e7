namespace Tarnwel;

// Far pictures behind the land. They move slower than the ground, so they stand as far apart as they look.
public sealed partial class World
{
    const string ROBOT_STATION = "bdrop_robot_station";
    const float SCENERY_GAP = 150, SCENERY_STEP = 20, UNPAINTED_HALF = 500, SCENERY_SUNK = 4;
    const int SCENERY_ORDER = -16;

    /// <summary>The far pictures with the places that their middles belong to.</summary>
    public readonly List<(SpriteRenderer Sr, float X, string Kind)> scenery = [];

    [Lasting(Because.TOOL)] public static bool HideScenery;

    /// <summary>The sheets of the biome's far pictures.</summary>
    public static string[] Scenery => Biomes.Current.Scenery ?? [];

    static float SceneryScroll => Math.Clamp(GameConfig.I.light.sceneryParallax, 0.05f, 1);

    float BaseBackdropX => Hq.Lives() ? Hq.X : 0;

    public void RebuildScenery() => PlaceScenery(null, null);

    public void PlaceScenery(List<string> savedKinds, List<float> savedXs)
    {
        foreach (var (sr, _, _) in scenery)
        {
            windows.Remove(sr);
            if (sr.Lives()) sr.Object.Discard();
        }
        scenery.Clear();
        bool saved = savedKinds is { Count: > 0 } && savedXs != null;
        Log.Info("Разметчик: задники —" + (saved ? RestoreScenery(savedKinds, savedXs) : SpreadScenery()));
    }

    string RestoreScenery(List<string> kinds, List<float> xs)
    {
        string line = "", home = Biomes.Current.BaseBackdrop;
        for (int i = 0; i < Math.Min(kinds.Count, xs.Count); i++)
            if (kinds[i] == ROBOT_STATION || kinds[i] == home || Scenery.Contains(kinds[i])) line += MakeScenery(kinds[i], xs[i]);
        // Older parties know no picture behind the base.
        return home != null && !kinds.Contains(home) ? line + MakeScenery(home, BaseBackdropX) : line;
    }

    string SpreadScenery()
    {
        List<string> deck = [.. Scenery];
        Shuffle(deck);
        SeenDecks.Order(deck, static sheet => sheet);
        var still = FixedScenery(deck);
        List<(float x, float half)> taken = still.ConvertAll(static one => (one.x, SceneryHalf(one.sheet)));
        string line = "";
        foreach (string sheet in deck)
        {
            float x = ScenerySpot(SceneryHalf(sheet), taken);
            if (float.IsNaN(x))
            {
                line += $" {ShortName(sheet)} (нет места)";
                continue;
            }
            taken.Add((x, SceneryHalf(sheet)));
            line += MakeScenery(sheet, Maths.Round(x));
        }
        foreach (var (sheet, x) in still) line += MakeScenery(sheet, x);
        return line;
    }

    /// <summary>Behind the titan's shaft, the base and the boss's end of the map. What stands there leaves the deck.</summary>
    List<(string sheet, float x)> FixedScenery(List<string> deck)
    {
        var still = new List<(string sheet, float x)>();
        string home = Biomes.Current.BaseBackdrop;
        if (!float.IsNaN(TitanShaftX) && Tex.Maybe(ROBOT_STATION) != null) still.Add((ROBOT_STATION, TitanShaftX));
        if (home != null && Tex.Maybe(home) != null) still.Add((home, BaseBackdropX));
        if (deck.Count == 0 || string.IsNullOrEmpty(Biomes.Current.Boss)) return still;
        int end = SeenDecks.Pick(deck, static sheet => sheet);
        if (Tex.Maybe(deck[end]) == null) return still;
        still.Add((deck[end], Maths.Round(HalfOf(BossSide) * BossSide)));
        deck.RemoveAt(end);
        return still;
    }

    float ScenerySpot(float half, List<(float x, float half)> taken)
    {
        float scroll = SceneryScroll;
        var places = new List<float>();
        for (float x = WorldLo + half / scroll; x <= WorldHi - half / scroll; x += SCENERY_STEP)
            if (taken.TrueForAll(other => scroll * Math.Abs(x - other.x) >= half + other.half + SCENERY_GAP) &&
                !(sandOracle.Lives() && scroll * Math.Abs(x - sandOracle.X) < half + ORACLE_HALF)) places.Add(x);
        return OneOf(places);
    }

    static float SceneryHalf(string sheet) => Tex.Maybe(sheet) is [var picture, ..] ? picture.Rect.W / 2 : UNPAINTED_HALF;

    static string ShortName(string sheet) => sheet.Replace("bdrop_", "");

    /// <summary>Answers its name and place for the log, nothing for a sheet that isn't painted.</summary>
    string MakeScenery(string sheet, float x)
    {
        if (Tex.Maybe(sheet) is not { Length: > 0 } frames) return "";
        var sr = Object.AddSprite("scenery_" + sheet, Pallor.Far, SCENERY_ORDER, frames[0]);
        SunShafts.Block(sr.Object);
        AddWindows(sr, sheet);
        if (frames.Length > 1) sr.Object.Add<SceneryMotion>().Frames = frames;
        scenery.Add((sr, x, sheet));
        return $" {ShortName(sheet)}@{Whole(x)}";
    }

    /// <summary>Puts them where a camera sees them.</summary>
    public void PlaceScenery(float camX)
    {
        float scroll = LayoutScreen.Holds ? 1 : SceneryScroll;
        bool shown = !HideScenery && !RaidRange.On && !PolygonOpen && (!BackdropForge.On || BackdropForge.WorldScenery);
        foreach (var (sr, x, _) in scenery)
        {
            if (!sr.Lives()) continue;
            if (sr.Enabled != shown) sr.Enabled = shown;
            ShowWindows(sr);
            var pivot = sr.Sprite.PivotPixels;
            sr.Object.Position = new(scroll * (x - camX) + camX + pivot.X - sr.Sprite.Rect.W / 2, pivot.Y - SCENERY_SUNK);
        }
    }
}
