namespace Tarnwel;

/// <summary>Which creatures come out in a night, when, and on which side. The same seeds give the same nights.</summary>
public static partial class RaidPlan
{
    [Lasting("кэш: строится из рисунков и каталогов, мир его не меняет")]
    static Breed[] breeds;

    /// <summary>Every kind that can be made, aliens first.</summary>
    public static IReadOnlyList<Breed> Breeds => breeds ??=
        [.. AlienParts.Kinds.Concat<RaidKind>(BeastParts.Kinds).Where(kind => kind.Make != null).Select(kind => new Breed(kind))];

    public static int Mix(int seed, int n) => unchecked(seed * 73856093 ^ n * 19349663);

    /// <summary>Sols between two blood nights.</summary>
    [Unbuilt] public static int Rest => 0;

    /// <summary>That sol ends in a blood night.</summary>
    [Unbuilt] public static bool Foretell(int seed, int sol, int lastBlood) => false;

    [Unbuilt] public static Night Empty() => new();
    [Unbuilt] public static Night Open(int seed, int sol, int lastBlood) => new();
    [Unbuilt] public static Night Reopen(int own, int sol, bool blood) => new();
    [Unbuilt] public static Night Resume(int own, int sol, bool blood, int left, int born, int firstSide) => new();

    /// <summary>The same night, with all its creatures drawn.</summary>
    [Unbuilt] public static Night Plan(Night n) => n;

    /// <summary>Who comes out when; a lead lets a side begin before dusk.</summary>
    [Unbuilt] public static List<Exit> Schedule(Night plan, float leadLeft, float leadRight, float dayLength) => [];

    [Unbuilt] public static float SpeedOf(Exit x) => 0;

    /// <summary>Gives a creature the parts that were drawn for it, before it is started.</summary>
    [Unbuilt] public static void Dress(Enemy e, Exit x) { }

    /// <summary>The share of a kind among all that raid, and the shares of all kinds of a biome, the largest first.</summary>
    [Unbuilt] public static float ShareOf(string title) => 0;
    [Unbuilt] public static List<(int Number, float Share)> SharesOn(BiomeCard b) => [];
}
