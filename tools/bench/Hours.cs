using Tarnwel;
using Tally = System.Collections.Generic.Dictionary<string, int>;

namespace Bench;

/// <summary>
/// Finds what piles up for good in hours of settled play. Even then there are now more things, now fewer: creatures, or a turret
/// that the hero has paid for. So each kind is judged by the least that there was of it in an hour. If that rises from each hour
/// to the next, the kind piles up, and is named on the terminal.
/// </summary>
static class Hours
{
    /// <summary>Frames in an hour, and how often in it everything is counted.</summary>
    const int HOUR = 60 * 60 * 60, LOOKS = 12;
    const string OBJECT = "object";

    /// <summary>The ground's pictures on the screen. There are as many as the fullest view so far has needed.</summary>
    const string POOL = $"{OBJECT} decor/piece";

    /// <summary>Hours until pictures have been needed once, and pools have reached their size.</summary>
    const int SETTLING = 2;

    /// <summary>
    /// The sol at which nights are kept from getting harder still: larger raids rightly have more of everything.
    /// </summary>
    const int HARDEST = 10;

    /// <summary>The least megabytes that were in use during the hour that was played last.</summary>
    static double memory;

    /// <summary>Plays SETTLING hours and three more; returns what piled up in those: objects, assets, megabytes.</summary>
    public static double[] Play()
    {
        Rows.Begin("-batchmode", "--seed=5", "--gather", "--soak=600");
        // Without Soak's own notes, which would pile up. The world drives the hero for the soak run all the same.
        Soak.I.Enabled = false;
        // Some creatures stay by day until they are killed.
        GameConfig.I.enemies.sunProof = [];
        Pass(SETTLING * HOUR);
        Tally first = Hour();
        double before = memory;
        Tally second = Hour(), third = Hour();
        double more = memory - before;

        int objects = 0, assets = 0;
        foreach (var (kind, now) in third)
        {
            int was = first.GetValueOrDefault(kind), between = second.GetValueOrDefault(kind);
            if (was >= between || between >= now || kind == POOL) continue;
            Console.Error.WriteLine($"hours: {kind} {was} → {between} → {now}");
            if (kind.StartsWith(OBJECT)) objects += now - was;
            else assets += now - was;
        }
        return [objects, assets, more - Weight(ref first) - Weight(ref second)];
    }

    /// <summary>Megabytes of a tally, which lay in memory during the last hour but not yet during the first.</summary>
    static double Weight(ref Tally tally)
    {
        double with = Rows.Census()[^1];
        tally = null!;
        return with - Rows.Census()[^1];
    }

    /// <summary>Plays frames, and keeps the difficulty from rising above HARDEST.</summary>
    static void Pass(int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            App.Frame();
            World.I.DifficultyIndex = Math.Min(World.I.DifficultyIndex, HARDEST);
        }
    }

    /// <summary>Plays an hour; returns the least that there was of each kind at any count.</summary>
    static Tally Hour()
    {
        Tally least = [];
        memory = double.PositiveInfinity;
        for (int look = 0; look < LOOKS; look++)
        {
            Pass(HOUR / LOOKS);
            memory = Math.Min(memory, Rows.Census()[^1]);
            var now = Scenes.Objects().Select(thing => $"{OBJECT} {thing.Parent?.Name}/{thing.Name}")
                .Concat(Scenes.LoadedAssets<Asset>().Select(NameOf)).CountBy(kind => kind);
            least = now.Where(kind => look == 0 || least.ContainsKey(kind.Key))
                .ToDictionary(kind => kind.Key, kind => Math.Min(kind.Value, look == 0 ? int.MaxValue : least[kind.Key]));
        }
        return least;
    }

    /// <summary>Parts that were cut out of a picture are each made once, so each is a kind of its own.</summary>
    static string NameOf(Asset asset) => asset is Sprite { Name: "" } part
        ? $"part {part.Texture?.Name} {part.Rect}" : $"{asset.GetType().Name} {asset.Name}";
}
