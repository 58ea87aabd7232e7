using Tally = System.Collections.Generic.Dictionary<string, int>;

namespace Tarnwel;

// Finds out whether something piles up for good. Many things may grow: raids get larger, pools reach their size, and pictures are
// made when they are first needed. So everything is counted at each nightfall, when the world is quiet, and only what keeps
// rising is a leak.
public sealed partial class Soak
{
    /// <summary>Number of groups in which nights are compared. The first group is ignored: in it the world settles.</summary>
    const int GROUPS = 4;

    /// <summary>Minimum number of nights from which leaks can be told. An hour has 15; in fewer, pools still fill up.</summary>
    const int FEWEST_NIGHTS = 14;

    /// <summary>
    /// Factor by which a leak has grown at least. What many things have, such as sprites, rises a little for hours, because one
    /// pool after the other reaches its size.
    /// </summary>
    const float GROWN = 1.1f;

    /// <summary>Megabytes in which the heap is counted. A smaller growth is no leak.</summary>
    const int HEAP_PART = 2;

    readonly List<Tally> nights = [];

    /// <summary>Whether it was night in the last frame.</summary>
    bool dark;

    void CountNight()
    {
        bool was = dark;
        dark = World.I.Alive() is { IsNight: true };
        if (was || !dark) return;
        // These names exist anyway, so that the counts themselves take hardly any memory.
        var all = Scenes.Objects().CountBy(thing => thing.Name)
            .Concat(Scenes.All<Component>(inactiveToo: true).CountBy(part => part.GetType().FullName))
            .Concat(Scenes.LoadedAssets<Asset>().CountBy(asset => asset.GetType().FullName));
        var night = all.ToDictionary();
        night[$"куча по {HEAP_PART} МБ"] = (int)(GC.GetTotalMemory(forceFullCollection: true) / (HEAP_PART * MEGABYTE));
        nights.Add(night);
        // The time that the counting takes belongs to no frame.
        lastReal = Time.SinceStart;
    }

    /// <summary>Logs what never stopped rising; returns whether anything did.</summary>
    bool TellLeaks()
    {
        if (nights.Count < FEWEST_NIGHTS)
        {
            Log.Info($"soak утечки: судить рано, ночей {nights.Count} из {FEWEST_NIGHTS}");
            return false;
        }
        var before = nights[nights.Count / GROUPS];
        Tally now = new(nights[^1].Where(kind => kind.Value > GROWN * before.GetValueOrDefault(kind.Key) && Rises(kind.Key)));
        Log.Info("soak утечки: " + Growth(before, now, SUMMARY_TOP));
        return now.Count > 0;
    }

    /// <summary>Whether each group of nights always had more of a kind than the group before it ever had.</summary>
    bool Rises(string kind)
    {
        int most = int.MaxValue;
        for (int group = 1; group < GROUPS; group++)
        {
            var counts = nights.Take((group * nights.Count / GROUPS)..((group + 1) * nights.Count / GROUPS))
                .Select(night => night.GetValueOrDefault(kind)).ToArray();
            if (group > 1 && counts.Min() <= most) return false;
            most = counts.Max();
        }
        return true;
    }
}
