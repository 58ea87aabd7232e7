namespace Tarnwel;

/// <summary>
/// A biome's own air in clear weather, while the sun is high or far below the horizon. The palettes colour the hours between.
/// </summary>
public sealed class ClearAir
{
    /// <summary>
    /// By biome, each from the top of the sky down to the glow at its horizon, then the haze between the hills.
    /// </summary>
    static readonly (string Biome, string Day, string Night)[] ROWS =
    [
        ("wastes",    "3F7CB4 74AACB AFD0D2 E4DEC2 C6CCC8", "09102D 0F1839 182347 2A4270 181E33"),
        ("desert",    "1A78A2 52AEC2 B6E0D4 FFF8E4 FFF2D8", "0A1130 151C44 2A2C56 5A4868 241E3C"),
        ("winter",    "5484BC 92B6DA CADDEC F4ECEA DCE4EE", "0A1030 16265A 38508E 9C86AE 2C3A66"),
        ("islands",   "2258A0 569EC8 ACDEDC FFEACC A6CED0", "07122E 0E2448 1B4264 327086 163C54"),
        ("megapolis", "2F66A0 6498BC A2C6D0 E6DAC4 B4C6CE", "091032 122C60 1C4E8C 3482AA 1C4468"),
    ];

    /// <summary>The lower sky of the wastes at night: their third colour in ROWS.</summary>
    static readonly Color NIGHT_LOW = new Color32(24, 35, 71);

    /// <summary>
    /// By biome, the shaded side of a cloud by day, how high clouds tower compared with those of the wastes, and what a
    /// hurricane fills the air with: sand, snow or spray.
    /// </summary>
    static readonly (string Biome, string Shade, float Tower, string Storm)[] CLOUDS =
    [
        ("wastes",    "BCD2E0", 1,     "CC9E6B"),
        ("desert",    "C8E2DE", 0.22f, "D8A066"),
        ("winter",    "B0C2E0", 0.8f,  "C4D0DC"),
        ("islands",   "86A0C6", 0.75f, "8CA6AC"),
        ("megapolis", "A4BCD0", 0.9f,  "A69C92"),
    ];

    static readonly (Vector4 Day, Vector4 Storm)[] clouds = [.. Biomes.All.Select(static card =>
    {
        var (_, shade, tower, storm) = Array.Find(CLOUDS, row => row.Biome == card.Key);
        return ((Vector4)SkyGradients.Hexes(shade)[0].WithAlpha(tower), (Vector4)SkyGradients.Hexes(storm)[0]);
    })];

    static readonly ClearAir[] days = All(static row => row.Day), nights = All(static row => row.Night);

    /// <summary>The sky's colours from the top down, in linear light.</summary>
    public readonly Vector4[] Bands;

    /// <summary>The haze between the hills, in sRGB.</summary>
    public readonly Color Haze;

    /// <summary>
    /// How much lighter this biome's clouds are at night than those of the wastes, for each colour channel. Only Night's is used.
    /// </summary>
    public readonly Vector4 CloudGain;

    ClearAir(Color[] colors)
    {
        Bands = Array.ConvertAll(colors[..^1], SkyGradients.Pre);
        Haze = colors[^1];
        var low = colors[2];
        CloudGain = new(MathF.Sqrt(low.R / NIGHT_LOW.R), MathF.Sqrt(low.G / NIGHT_LOW.G), MathF.Sqrt(low.B / NIGHT_LOW.B), 1);
    }

    /// <summary>The current biome's clear air.</summary>
    /// <param name="sunHigh">Above 0 by day, below it by night.</param>
    public static ClearAir Here(float sunHigh) => sunHigh < 0 ? Night : days[SkyGradients.HereBiome];

    /// <summary>The shaded side of the current biome's clouds by day, in sRGB; W is how high they tower.</summary>
    public static Vector4 DayClouds => clouds[SkyGradients.HereBiome].Day;

    /// <summary>The air in the current biome's hurricanes, in sRGB.</summary>
    public static Vector4 Storm => clouds[SkyGradients.HereBiome].Storm;

    public static ClearAir Night => nights[SkyGradients.HereBiome];

    static ClearAir[] All(Func<(string Biome, string Day, string Night), string> text) =>
        [.. Biomes.All.Select(card => new ClearAir(SkyGradients.Hexes(text(Array.Find(ROWS, row => row.Biome == card.Key)))))];
}
