namespace Tarnwel;

// Planned blood nights, when the sky is red. The seed and the last blood night decide on which sol one falls. Besides these, the
// fall of a cave turns a night red.
public static partial class RaidPlan
{
    /// <summary>Minimum number of sols without a planned blood night after each one.</summary>
    public static int Rest => Math.Max(1, Maths.RoundInt(GameConfig.I.world.bloodRest));

    /// <summary>Whether a sol ends in a planned blood night.</summary>
    /// <param name="lastBlood">Sol of the last blood night in this biome, planned or not; 0 if there was none.</param>
    public static bool Foretell(int seed, int sol, int lastBlood)
    {
        // The first sol never ends in a blood night.
        const int EARLIEST = 2;
        var world = GameConfig.I.world;
        int mostApart = Maths.RoundInt(world.bloodDays), last = Math.Max(0, lastBlood);
        if (sol < EARLIEST || mostApart < 1) return false;
        int from = Math.Max(EARLIEST, Maths.RoundInt(world.bloodFrom));
        if (last > 0) from = Math.Max(from, last + Rest + 1);
        int to = Math.Max(from, last + mostApart);
        // Negative, so that this seed differs from those of the nights, into which the sols themselves are mixed.
        return sol == Dice.Seeded(Mix(seed, -(last + 1))).Range(from, to + 1);
    }
}
