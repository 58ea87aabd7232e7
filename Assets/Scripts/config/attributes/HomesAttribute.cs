namespace Tarnwel;

/// <summary>
/// Marks a float that tells in which biomes a creature lives: a mask with bit n − 1 for the biome with number n. Below 0, the
/// creature lives in all biomes, and also in those that are added later.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class HomesAttribute : Attribute
{
    /// <summary>Highest number of a biome that a mask has room for.</summary>
    const int LAST_BIOME = 30;

    public static bool Has(float mask, BiomeCard biome)
    {
        int homes = (int)MathF.Round(mask);
        return homes < 0 || biome is { Number: >= 1 and <= LAST_BIOME } && (homes & Bit(biome)) != 0;
    }

    /// <summary>Returns the mask with a biome added or removed. A mask below 0 first turns into one of today's biomes.</summary>
    public static float With(float mask, BiomeCard biome, bool on)
    {
        int homes = (int)MathF.Round(mask);
        if (homes < 0)
        {
            homes = 0;
            foreach (var card in Biomes.All) homes |= Bit(card);
        }
        return on ? homes | Bit(biome) : homes & ~Bit(biome);
    }

    static int Bit(BiomeCard biome) => 1 << (biome.Number - 1);
}
