namespace Tarnwel;

/// <summary>How each biome looks on the hologram's globe: its ground, and the skyline on its rim.</summary>
static partial class GlobeSurface
{
    /// <summary>Four tones each, from light to dark.</summary>
    static readonly Color32[]
        WASTES  = [new(220, 156, 102), new(182, 116,  76), new(134,  84,  62), new( 92,  60,  50)],
        DESERT  = [new(244, 214, 140), new(220, 180, 104), new(180, 138,  78), new(132,  98,  60)],
        WINTER  = [new(244, 248, 254), new(208, 224, 240), new(164, 186, 214), new(116, 136, 170)],
        ISLANDS = [new( 94, 162, 204), new( 68, 128, 174), new( 50,  98, 142), new( 36,  70, 106)],
        CITY    = [new(164, 162, 184), new(124, 122, 148), new( 86,  84, 108), new( 44,  42,  60)];

    /// <summary>The islands' plants and the rocks of the wastes, from light to dark.</summary>
    static readonly Color32[]
        GREEN = [new(140, 178, 102), new(108, 144, 80), new(80, 110, 64)],
        ROCK  = [new(100, 86, 96),   new(68, 58, 72)];
    static readonly Color32 GREEN_LIVE = new(152, 212, 116), SAND = new(220, 204, 148);
    static readonly Color32 DUNE_HI = new(252, 232, 166), ICE = new(176, 214, 244);

    /// <summary>Returns a biome's four tones.</summary>
    static Color32[] Pal(GlobeLook look) => look switch
    {
        GlobeLook.Desert => DESERT,
        GlobeLook.Winter => WINTER,
        GlobeLook.Islands => ISLANDS,
        GlobeLook.City => CITY,
        _ => WASTES,
    };

    /// <summary>Returns the ground's colour at a point (u, v) of the globe's map, in pixels.</summary>
    /// <param name="biome">The biome's index, which gives it a relief of its own.</param>
    /// <param name="tone">The light there, from 0, the brightest, to 3.</param>
    public static Color32 Surface(GlobeLook look, int biome, float u, float v, int tone)
    {
        float relief = Noise(97 * biome + u, 61 * biome + v);
        return look switch
        {
            GlobeLook.Wastes when Math.Abs(relief - 0.5f) < 0.014f => WASTES[^1],
            GlobeLook.Desert when Maths.Sin(0.9f * v + 2 * Maths.Sin(0.15f * u)) > 0.82f => DUNE_HI,
            GlobeLook.Winter when Math.Abs(relief - 0.47f) < 0.012f => ICE,
            GlobeLook.Islands => Sea(u, v, tone),
            GlobeLook.City => Streets(Maths.FloorInt(u), Maths.FloorInt(v), tone),
            _ => Pal(look)[Math.Clamp(tone + (relief < 0.35f ? 1 : relief > 0.63f ? -1 : 0), 0, 3)],
        };
    }

    /// <summary>Returns the skyline's height in pixels at a place along the rim, which is also given in pixels.</summary>
    public static int FeatureH(GlobeLook look, float along)
    {
        int k = Maths.FloorInt(along);
        return look switch
        {
            GlobeLook.Wastes => BlockNoise(k / 4) < 0.45f ? (int)(BlockNoise(k / 4 + 77) * 4) + 2 : 1,
            GlobeLook.Desert => Maths.FloorInt(1.4f * Maths.Sin(0.3f * along) + 2 + 0.7f * Maths.Sin(0.12f * along + 1)),
            GlobeLook.Winter => Maths.FloorInt(1.6f * Maths.Sin(0.18f * along) + 2 + (BlockNoise(k / 3 + 300) < 0.12f ? 3 : 0)),
            GlobeLook.Islands => Math.Max(Maths.CeilInt(4 * Maths.Sin(0.14f * along) - 1.2f), 0),
            _ => (int)(Maths.Pow(BlockNoise(k / 3 + 900), 1.6f) * 8) + (k % 3 == 1 && BlockNoise(k / 3 + 901) < 0.25f ? 4 : 2),
        };
    }

    /// <summary>Returns the skyline's colour at a place along the rim.</summary>
    /// <param name="up">Pixels over the rim.</param>
    public static Color32 FeatureCol(GlobeLook look, float along, float up, bool lit)
    {
        int column = (int)along, floor = (int)up, tone = lit ? 0 : 1;
        return look switch
        {
            GlobeLook.City when column % 2 == 0 && floor % 2 == 0 && BlockNoise(floor + 7 * column) < 0.6f => CITY[^1],
            GlobeLook.Islands => up <= 1 ? SAND : GREEN[tone],
            GlobeLook.Wastes => up <= 1 ? WASTES[1] : ROCK[tone],
            _ => Pal(look)[tone],
        };
    }

    /// <summary>Returns a pixel of the islands' planet: sea, beach or land.</summary>
    static Color32 Sea(float u, float v, int tone) => Noise(2.6f * u + 500, 2.6f * v + 300) switch
    {
        > 0.6f => Noise(4.1f * u + 77, 4.1f * v + 13) > 0.55f ? GREEN_LIVE : GREEN[Math.Min(tone, 2)],
        > 0.555f => SAND,
        _ => ISLANDS[PixelNoise(u, v) < 0.04f ? 0 : tone],
    };

    /// <summary>Returns a city's colour. In each block lie a dark street, a lit edge, a roof, and sometimes a yard.</summary>
    static Color32 Streets(int u, int v, int tone)
    {
        // Size of a block in pixels.
        const int BLOCK_W = 5, BLOCK_H = 4;
        int across = Maths.Repeat(u, BLOCK_W), down = Maths.Repeat(v, BLOCK_H);
        float block = BlockNoise(31 * ((u - across) / BLOCK_W) + 17 * ((v - down) / BLOCK_H));
        if (across == 0 || down == 0 || across >= 2 && down >= 2 && block < 0.12f) return CITY[3];
        if (across == BLOCK_W - 1) return CITY[2];
        if (across == 1 || down == 1) return CITY[0];
        // Roofs are dark from tone 2 on, and in about half the blocks from tone 1 on.
        int roof = block <= 0.5f ? tone + 1 : tone;
        return CITY[roof > 1 ? 2 : 1];
    }
}
