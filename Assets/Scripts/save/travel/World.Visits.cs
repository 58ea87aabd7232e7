namespace Tarnwel;

// The biomes of the party's journey: the one where it is, and those that it has left.
public sealed partial class World
{
    /// <summary>Whether a biome can be chosen on the orbital platform: only once all players have come up to it.</summary>
    public static bool BiomeChoice => PlatformVisit.SeatOn(0) && (!Seat.Two || PlatformVisit.SeatOn(1));

    /// <summary>Number of biomes that the party has been in, this one included.</summary>
    public int BiomesVisited => atlas.Count + 1;

    /// <summary>The highest number that a visited biome has; biomes are numbered in the order of the first visits.</summary>
    public int VisitCount
    {
        get
        {
            int most = BiomeVisit;
            foreach (var past in atlas) most = Math.Max(most, past.visit);
            return most;
        }
    }

    /// <summary>Returns the biome that has this number in the order of the first visits, from 1; null for none.</summary>
    public BiomeCard VisitedAt(int visit)
    {
        if (visit == BiomeVisit) return Biomes.Current;
        return atlas.Find(past => past.visit == visit) is { } found ? Biomes.ByKey(found.key) : null;
    }

    public bool Visited(BiomeCard card) => card != null && (card.Number == Biome || atlas.Exists(past => past.key == card.Key));

    public List<BiomeCard> VisitOrder()
    {
        var visits = new List<(int Visit, BiomeCard Card)> { (BiomeVisit, Biomes.Current) };
        foreach (var past in atlas)
            if (Biomes.ByKey(past.key) is { } card) visits.Add((past.visit, card));
        return [.. visits.OrderBy(v => v.Visit).Select(v => v.Card)];
    }

    /// <summary>Returns the biome with this key, title or number; null for none.</summary>
    public static BiomeCard BiomeArg(string word)
    {
        word = Normalized(word);
        return Array.Find(Biomes.All, Named);

        bool Named(BiomeCard card) =>
            card.Key == word || card.Title.ToLowerInvariant() == word || card.Number.ToString() == word;
    }
}
