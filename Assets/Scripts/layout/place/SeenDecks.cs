namespace Tarnwel;

/// <summary>
/// Remembers which scenery earlier parties have shown, so that new ones get the rest first. A deck is a list of pieces to choose
/// from; once all of them have been shown, all count as new again. Only parties whose seed was drawn here choose by it: a
/// given seed must make one world everywhere.
/// </summary>
public static class SeenDecks
{
    const string FILE = "seen_backdrops.json";

    [Lasting(Because.SETTING)] static HashSet<string> seen;

    [Serializable]
    public sealed class Data
    {
        public List<string> seen = [];
    }

    /// <summary>Whether this party's scenery depends on earlier ones. On a tape it doesn't: the replay gets its seed only.</summary>
    static bool Matters => World.SeedFromClock && InputTape.Kind == InputTape.Mode.Off;

    static string PathOf => Path.Combine(Folders.Persistent, FILE);

    /// <summary>Where developers' copies once kept the file, with the settings; null elsewhere.</summary>
    static string OldPath =>
        GameConfig.Project == null || GameConfig.Snapshot ? null : Path.Combine(GameConfig.Project, "settings", FILE);

    static HashSet<string> Seen => seen ?? Load();

    /// <summary>Puts pieces that no party has shown yet in front; does nothing if the seed was given.</summary>
    public static void Order<T>(List<T> deck, Func<T, string> name)
    {
        if (!Matters) return;
        Refill(deck, name);
        List<T> ordered = [.. deck.Where(one => !Seen.Contains(name(one))), .. deck.Where(one => Seen.Contains(name(one)))];
        deck.Clear();
        deck.AddRange(ordered);
    }

    /// <summary>Returns the index of a random piece that no party has shown yet; of any piece, if the seed was given.</summary>
    public static int Pick<T>(List<T> deck, Func<T, string> name)
    {
        if (Matters) Refill(deck, name);
        var unseen = new List<int>();
        for (int i = 0; i < deck.Count; i++)
            if (!Matters || !Seen.Contains(name(deck[i]))) unseen.Add(i);
        return unseen[SharedRandom.Range(0, unseen.Count)];
    }

    /// <summary>Lets all pieces of a deck count as new again if all have been shown.</summary>
    static void Refill<T>(List<T> deck, Func<T, string> name)
    {
        if (deck.TrueForAll(one => Seen.Contains(name(one)))) Seen.ExceptWith(deck.Select(name));
    }

    /// <summary>Notes that a party shows these pieces.</summary>
    public static void Commit(IEnumerable<string> shown)
    {
        Seen.UnionWith(shown);
        try
        {
            Write();
        }
        catch (Exception e)
        {
            Log.Error($"Колоды фонов: не записать {PathOf}: {e.Message}");
        }
    }

    static void Write() =>
        PlayerFiles.Write(PathOf, Json.Write(new Data { seen = [.. Seen.Order(StringComparer.Ordinal)] }, pretty: true));

    static HashSet<string> Load()
    {
        seen = [.. PlayerFiles.Read<Data>(PathOf, "Колоды фонов")?.seen ?? []];
        if (OldPath is { } old && !App.Batch && File.Exists(old)) Move(old);
        return seen;
    }

    static void Read(string path) => seen.UnionWith(Json.Read<Data>(File.ReadAllText(path))?.seen ?? []);

    /// <summary>Adds what an older file remembers, and deletes that file.</summary>
    static void Move(string old)
    {
        try
        {
            Read(old);
            Write();
            File.Delete(old);
            Log.Info($"Колоды фонов: виденное из {old} влито в {PathOf}");
        }
        catch (Exception e)
        {
            Log.Error($"Колоды фонов: не влить {old}: {e.Message}");
        }
    }
}
