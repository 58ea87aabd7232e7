namespace Tarnwel;

/// <summary>
/// Which creatures come out in a night, when, and on which side. The same seeds give the same nights. Sols count from the arrival
/// in the present biome here (World.DifficultyIndex), not from the party's first morning (World.Day).
/// </summary>
public static partial class RaidPlan
{
    /// <summary>Minimum seconds between two creatures that come out.</summary>
    const float LEAST_STEP = 0.02f;

    [Lasting(Because.CACHE)]
    static Breed[] breeds;

    /// <summary>
    /// Every kind that can be made, aliens first. Nights are drawn in this order: with another one the same seeds would give other
    /// nights.
    /// </summary>
    public static IReadOnlyList<Breed> Breeds => breeds ??= FindBreeds();

    [Lasting(Because.CACHE)]
    static RaidKind[] kinds;

    static RaidKind[] Kinds =>
        kinds ??= [.. AlienParts.Kinds.Concat<RaidKind>(BeastParts.Kinds).Where(kind => kind.Make != null)];

    static Breed[] FindBreeds()
    {
        foreach (var biome in Biomes.All)
            if (!Kinds.Any(kind => kind.Weight > 0 && kind.LivesOn(biome)))
                Log.Error($"Твари: на биоме «{biome.Title}» не водится ни одна тварь — " +
                    "отметьте биом у тварей в «Тварях» → «Индивидуальные»");
        return [.. Kinds.Select(kind => new Breed(kind))];
    }

    /// <summary>Makes a new seed of a seed and a number.</summary>
    public static int Mix(int seed, int n) => unchecked(seed * 73856093 ^ n * 19349663);

    /// <summary>Returns a night in which nothing comes out, for a world that has had none yet.</summary>
    public static Night Empty() => new(seed: 0, sol: 1, blood: false, total: 0, crowdAt: 0, firstSide: 1);

    /// <summary>Begins the night of a sol, which <see cref="World.RaidSeed"/> decides.</summary>
    /// <param name="lastBlood">Sol of the last blood night in this biome; 0 if there was none.</param>
    public static Night Open(int seed, int sol, int lastBlood)
    {
        int own = Mix(seed, sol);
        return Head(own, sol, Foretell(seed, sol, lastBlood), Dice.Seeded(own));
    }

    /// <summary>Begins a night from its own seed, when it is known whether it is a blood night.</summary>
    public static Night Reopen(int own, int sol, bool blood) => Head(own, sol, blood, Dice.Seeded(own));

    /// <summary>Makes a night with its number of creatures, its start and its first side. Plan draws the creatures.</summary>
    /// <param name="own">The night's own seed, mixed from World.RaidSeed and the sol.</param>
    static Night Head(int own, int sol, bool blood, Dice dice)
    {
        // The first throw decides nothing any more, but saved nights were drawn with it.
        dice.Value();
        var rifts = GameConfig.I.rifts;
        // Wave is the number for each of the two sides.
        int total = 2 * GameConfig.I.hardness.Wave(sol, blood);
        float crowdAt = dice.Range(rifts.firstSpawnDelay, Math.Max(rifts.firstSpawnDelay, rifts.crowdDelayMax));
        return new(own, sol, blood, total, crowdAt, dice.Value() < 0.5f ? -1 : 1);
    }

    /// <summary>
    /// Returns a saved night without its exits. It stands in while a party is loaded, until the whole night is drawn again.
    /// </summary>
    /// <param name="left">Number of creatures that are still to be drawn.</param>
    /// <param name="born">Number of those that were drawn.</param>
    public static Night Resume(int own, int sol, bool blood, int left, int born, int firstSide) =>
        new(own, sol, blood, left + born, crowdAt: 0, firstSide) { Left = Math.Max(0, left), Born = Math.Max(0, born) };

    /// <summary>Draws all creatures of a night, and returns that night.</summary>
    public static Night Plan(Night night)
    {
        float at = night.CrowdAt, step = Step(night.Left + night.Born);
        for (; night.Left > 0; night.Left--, at += step)
        {
            if (night.Next() is not { } exit) continue;
            exit.At = exit.Base = at;
            night.Exits.Add(exit);
        }
        return night;
    }

    /// <summary>Seconds between two exits; a crowd of any size pours out in the same time.</summary>
    static float Step(int crowd) => Math.Max(LEAST_STEP, GameConfig.I.rifts.crowdPour / Math.Max(1, crowd));

    /// <summary>Gives a creature the parts that were drawn for it, before it is started.</summary>
    public static void Dress(Enemy enemy, Exit exit)
    {
        if (enemy is Alien alien) (alien.ForcedBody, alien.ForcedChassis) = (exit.Body, exit.Chassis);
        if (enemy is Beast beast) beast.Forced = exit.Gear;
    }

    /// <summary>Returns the share of a kind among all creatures that raid, from 0 to 1, whatever biome they live in.</summary>
    public static float ShareOf(string title)
    {
        float all = 0, own = 0;
        foreach (var kind in Kinds)
        {
            all += kind.Weight;
            if (kind.Title == title) own += kind.Weight;
        }
        return all <= 0 ? 0 : own / all;
    }

    /// <summary>The shares of all kinds of a biome, the largest first.</summary>
    public static List<(int Number, float Share)> SharesOn(BiomeCard b)
    {
        var here = Kinds.Where(kind => kind.Weight > 0 && kind.LivesOn(b)).ToArray();
        float all = here.Sum(kind => kind.Weight);
        return [.. here.Select(kind => (kind.Number, kind.Weight / all)).OrderByDescending(share => share.Item2)];
    }
}
