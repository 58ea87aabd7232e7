namespace Tarnwel;

// Which kind comes: the least known, until the player has met them all often enough; from then on they mix.
public sealed partial class Fauna
{
    /// <summary>How often the player has met each kind.</summary>
    readonly OrderedDictionary<Kind, int> seen = [];

    /// <summary>Whether the player has met today's herd.</summary>
    bool metToday;

    /// <summary>Whether a launch key lets all kinds come, however little they are known.</summary>
    bool forceMix;

    /// <summary>The only kind of herd that may come, as a launch key asks; null for any.</summary>
    Kind only;

    public static IReadOnlyList<Kind> Kinds => Biomes.Current.Fauna;
    public static Kind Find(string key) => FaunaKinds.All.FirstOrDefault(kind => kind.Key == key);
    public static string Keys() => string.Join(", ", FaunaKinds.All.Select(static kind => kind.Key));

    /// <summary>Whether a herd mixes kinds: all have been met often enough, or a launch key says so.</summary>
    public bool Mixing => MixingOf(Haunt.Pasture);

    /// <summary>How often the player has met a kind.</summary>
    public int Met(Kind kind) => seen.TryGetValue(kind, out int times) ? times : 0;

    /// <summary>Whether any kind of a haunt may come, as all have been met often enough or a launch key says so.</summary>
    public bool MixingOf(Haunt home) => forceMix || LeastMet(home) >= Maths.RoundInt(Herd.mixAfter);

    /// <summary>Lets only this kind come to its haunt, whatever the biome; "mix" lets all kinds come.</summary>
    public void Force(string key)
    {
        if (key == "mix") forceMix = true;
        else if (Find(key) is not { } kind) Log.Warn($"--fauna: нет вида «{key}», есть: {Keys()}, mix");
        else if (LairOf(kind.Home) is { } lair) lair.Only = kind;
        else only = kind;
    }

    /// <summary>The only kind that may come to a haunt, as a launch key asks; null for any.</summary>
    Kind Forced(Haunt home) => home == Haunt.Pasture ? only : LairOf(home).Only;

    /// <summary>Draws any kind of this haunt at random, unless a launch key asks for one.</summary>
    Kind AnyKind(Haunt home) => Forced(home) ?? ByWeight(home, int.MaxValue);

    /// <summary>Like AnyKind, but draws only from the kinds that the player has met least often.</summary>
    Kind Stranger(Haunt home) => Forced(home) ?? ByWeight(home, LeastMet(home)) ?? AnyKind(home);

    /// <summary>Returns how often the player has met the least known kind of a haunt; int.MaxValue if no kind lives there.</summary>
    int LeastMet(Haunt home)
    {
        int least = int.MaxValue;
        for (int i = 0; i < Kinds.Count; i++)
            if (Kinds[i].Home == home) least = Math.Min(least, Met(Kinds[i]));
        return least;
    }

    /// <summary>Draws one of the haunt's kinds that were met at most this often; null if they have no weight.</summary>
    Kind ByWeight(Haunt home, int mostMet)
    {
        float sum = 0;
        for (int i = 0; i < Kinds.Count; i++) sum += WeightOf(Kinds[i]);
        if (sum <= 0) return null;
        float rest = Dice.value * sum;
        Kind drawn = null;
        for (int i = 0; i < Kinds.Count && (drawn == null || rest > 0); i++)
            if (WeightOf(Kinds[i]) > 0) (drawn, rest) = (Kinds[i], rest - Kinds[i].Weight);
        return drawn;

        float WeightOf(Kind kind) => kind.Home == home && Met(kind) <= mostMet ? Math.Max(0, kind.Weight) : 0;
    }

    /// <summary>Counts which kinds the players meet: herds once a day, and each lone animal once.</summary>
    void Meet(World w)
    {
        if (w == null) return;
        metToday = metToday || Saw(w, Haunt.Pasture);
        woods.Met = woods.Met || Saw(w, Haunt.Woods);
        dunes.Met = dunes.Met || Saw(w, Haunt.Dunes);
    }

    /// <summary>
    /// Returns whether a player is near an animal of this haunt. If so, counts a meeting with each kind that is out there.
    /// </summary>
    bool Saw(World w, Haunt home)
    {
        bool near = false;
        foreach (var beast in Beasts) near |= beast.kind.Home == home && CanBeMet(beast) && w.PlayerDistance(beast.X) < w.SeenHalf;
        if (!near) return false;
        foreach (var kind in Kinds)
            if (kind.Home == home && AnyToMeet(kind)) seen[kind] = Met(kind) + 1;
        return true;
    }

    /// <summary>Whether a meeting with an animal counts. Yesterday's herd counted yesterday.</summary>
    bool CanBeMet(Grazer beast) => beast.Lives() && !late.Contains(beast);

    bool AnyToMeet(Kind kind) => Beasts.Exists(beast => beast.kind == kind && CanBeMet(beast));

    int CountOf(Kind kind) => Beasts.Count(beast => beast.Lives() && beast.kind == kind);
}
