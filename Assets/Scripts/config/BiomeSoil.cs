namespace Tarnwel;

/// <summary>The sheets and colours of a biome's ground and distance.</summary>
public sealed class BiomeSoil
{
    /// <summary>
    /// Colour of ground that nobody has painted yet. In Deep and RidgeFill it stands for the colour of the sheet's lowest row.
    /// </summary>
    public static readonly Color32 STUB = new(100, 100, 100, 255);

    /// <summary>Name of the sheet with the ground's edge.</summary>
    public string Cut;

    /// <summary>Name of the sheet with the ridge in the foreground.</summary>
    public string Ridge;

    /// <summary>Colours below the two sheets: of the deep ground, and of the ridge.</summary>
    public Color32 Deep, RidgeFill;

    /// <summary>Names of the sheets with the mountains in the distance, from far to near.</summary>
    public string Far, Mid, Near;

    /// <summary>Colour of a dust storm.</summary>
    public Color32 Dust = new(140, 140, 140, 255);

    /// <summary>
    /// Colour of what feet, wheels and blasts throw up. Effects are coloured for the wastes;
    /// <see cref="Biomes.TintSoil"/> turns their colours into this biome's.
    /// </summary>
    public Color32 Loose = new(138, 126, 114, 255);

    /// <summary>Soil for a biome that nobody has painted yet; its sheets are named after the biome's key.</summary>
    public static BiomeSoil Unpainted(string key) => new()
    {
        Cut = "ground_" + key,
        Ridge = "foreground_" + key,
        Deep = STUB,
        RidgeFill = STUB,
        Far = "bg_far_" + key,
        Mid = "bg_mid_" + key,
        Near = "bg_near_" + key,
    };
}
