using Tally = System.Collections.Generic.Dictionary<string, int>;

namespace Tarnwel;

// Counts everything that exists, and tells what there is more of than before.
public sealed partial class Soak
{
    /// <summary>Maximum number of names in a list of what has grown: after each count, and at the end.</summary>
    const int TOP = 14, SUMMARY_TOP = 24;
    const double MEGABYTE = 1 << 20;

    /// <summary>Number of scene objects by name, and of components by class: at the first count and at the latest.</summary>
    Tally firstNames, firstTypes, lastNames, lastTypes;

    /// <summary>Number of objects and of loaded pictures at the first count, for the summary at the end.</summary>
    string firstLine;

    /// <summary>At the last count: frames since the run began; collections and real seconds since the program started.</summary>
    int framesAtCensus, gcAtCensus;
    double realAtCensus;

    void Census()
    {
        double real = Time.SinceStart;
        int collections = Counters.Collections(generation: 0);
        bool first = firstNames == null;
        var objects = Scenes.Objects();
        var names = objects.CountBy(thing => thing.Name).ToDictionary();
        var types = Scenes.All<Component>(inactiveToo: true).CountBy(part => part.GetType().Name).ToDictionary();
        string pictures = $"{Loaded<Texture>()} {Loaded<Sprite>()} {Loaded<Material>()}";
        var w = World.I.Alive();

        Log.Info($"soak t={gameT / 60:F1}мин sol={w?.Day ?? 0} {(w?.IsNight == true ? 'N' : 'D')} " +
            $"кадр={frames} (+{frames - framesAtCensus}) реально={real - realAtCensus:F0}с | {TakeFrameTimes()} " +
            $"сборок мусора={(first ? 0 : collections - gcAtCensus)}" +
            $" | объектов={objects.Count} (активных {objects.Count(thing => thing.ActiveInTree)}) " +
            $"компонентов={types.Values.Sum()}" +
            $" | {pictures} {Loaded<Mesh>()} {Loaded<AudioClip>()} | {Memory()}" +
            (Painter.I == null ? "" : $" | рисовалка: пул={Painter.I.Pool} в кадре={Painter.I.Drawn}") +
            $" | огни: {LightCore.Census()}{(w == null ? "" : Rosters(w))} | {Sfx.Census()}");
        if (first) (firstNames, firstTypes, firstLine) = (names, types, $"объектов={objects.Count} {pictures}");
        else
        {
            Log.Info("soak рост имён: " + Growth(lastNames, names, TOP));
            Log.Info("soak рост типов: " + Growth(lastTypes, types, TOP));
        }
        (lastNames, lastTypes, realAtCensus, gcAtCensus, framesAtCensus) = (names, types, real, collections, frames);
        nextAt += every * 60;

        // The time that the counting takes belongs to no frame.
        lastReal = Time.SinceStart;
    }

    string TakeFrameTimes()
    {
        if (frameMs.Count == 0) frameMs.Add(0);
        frameMs.Sort();
        float p95 = frameMs[Math.Min((int)Math.Round(frameMs.Count * 0.95), frameMs.Count - 1)];
        string times = $"кадр мс: ср={frameMs.Average():F2} p95={p95:F2} худш={frameMs[^1]:F1}";
        frameMs.Clear();
        return times;
    }

    static string Loaded<T>() where T : Asset
    {
        var all = Scenes.LoadedAssets<T>();
        return $"{typeof(T).Name}={all.Length}(безымянных {all.Count(asset => asset.Name == "")})";
    }

    /// <summary>
    /// Tells the size of the heap now, what the runtime kept for it at the last collection, and all memory of the process.
    /// </summary>
    static string Memory() =>
        $"память: куча={Counters.HeapBytes / MEGABYTE:F1}МБ CLR={GC.GetGCMemoryInfo().HeapSizeBytes / MEGABYTE:F1}МБ " +
        $"движок={Environment.WorkingSet / MEGABYTE:F1}МБ";

    static string Rosters(World w) =>
        $" | мир: врагов={w.Enemies.Count} роботов={w.Robots.Count} стадо={w.fauna.Alive()?.Beasts.Count ?? 0} " +
        $"обломков={w.Wrecks.Count}";

    void Summary()
    {
        Log.Info("soak итог: в начале " + firstLine);
        Log.Info("soak итог рост имён: " + Growth(firstNames, lastNames, SUMMARY_TOP));
        Log.Info("soak итог рост типов: " + Growth(firstTypes, lastTypes, SUMMARY_TOP));
    }

    static string Growth(Tally was, Tally now, int top)
    {
        var grown = now.Select(kind => (Name: kind.Key, More: kind.Value - was.GetValueOrDefault(kind.Key), Now: kind.Value))
            .Where(kind => kind.More > 0).OrderByDescending(kind => kind.More).ToList();
        if (grown.Count == 0) return "никто";
        return string.Join(", ", grown.Take(top).Select(kind => $"{kind.Name} +{kind.More} (={kind.Now})")) +
            (grown.Count > top ? $" … ещё {grown.Count - top}" : "");
    }
}
