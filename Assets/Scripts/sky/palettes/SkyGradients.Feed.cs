namespace Tarnwel;

// What the sky's shader is told.
public static partial class SkyGradients
{
    /// <summary>Highest horizon, as a share of the view's height.</summary>
    const float HORIZON_MAX = 0.9f;

    /// <summary>Lowest end of the sun's way, in heights of the view from its top.</summary>
    const float ARC_LOW = 0.73f;

    static readonly int SunEdgeId = Shaders.Id("_SunEdge"), OmenId = Shaders.Id("_Omen"), HorizonId = Shaders.Id("_Horizon");
    static readonly int OxygenId = Shaders.Id("_Oxygen"), RedKId = Shaders.Id("_RedK");
    static readonly int LightNowId = Shaders.Id("_LightNow"), HazeNowId = Shaders.Id("_HazeNow");
    static readonly int DayCloudsId = Shaders.Id("_DayClouds"), StormAirId = Shaders.Id("_StormAir");
    static readonly int SunHighId = Shaders.Id("_SunHigh"), SunAtId = Shaders.Id("_SunAt");

    /// <summary>The shader's values for the sky's bands, by the air's mood (BLUE, ACID, RED) and band.</summary>
    static readonly int[][] BAND_IDS =
    [
        [Shaders.Id("_BlueTop"), Shaders.Id("_BlueMid"), Shaders.Id("_BlueBot")],
        [Shaders.Id("_SkyTop"),  Shaders.Id("_SkyMid"),  Shaders.Id("_SkyBot")],
        [Shaders.Id("_RedTop"),  Shaders.Id("_RedMid"),  Shaders.Id("_RedBot")],
    ];

    /// <summary>Where the sun meets the horizon, in heights of the view from its top.</summary>
    public static float SunEdge => Math.Min(ARC_LOW, 1 - Math.Min(Horizon, HORIZON_MAX));

    /// <summary>Gives the sky's material its colours for this frame.</summary>
    /// <param name="oxygen">How blue good air has made the sky, 0 to 1. Overruled by ForceVariant.</param>
    public static void Feed(Material sky, World w, float oxygen)
    {
        if (!ticked) Tick(w, blue: 0, red: 0, redLight: 0);
        if (ForceVariant >= 0)
        {
            Shaders.Values.Set(OmenId, RedK); // No material reads it so far.
            oxygen = ForceVariant == BLUE ? 1 : 0;
        }
        var values = sky.Values;
        for (int pal = 0; pal < PALS; pal++)
            for (int band = 0; band < BANDS; band++)
                values.Set(BAND_IDS[pal][band], bands[pal][band]);
        var biome = Biomes.Current;
        values.Set(DayCloudsId, (Vector4)biome.CloudShade.WithAlpha(biome.CloudTower));
        values.Set(LightNowId, Pre(LightNow));
        values.Set(HazeNowId, Pre(HazeNow));
        values.Set(RedKId, RedK);
        values.Set(OxygenId, Maths.Clamp01(oxygen));
        values.Set(HorizonId, Math.Clamp(Horizon, 0, HORIZON_MAX));
        Shaders.Values.Set(StormAirId, (Vector4)biome.StormAir);
        Shaders.Values.Set(SunEdgeId, SunEdge);
        Shaders.Values.Set(SunHighId, SunHigh);
        // By day, how far the sun has come from the left edge of the view (0) to the right one (1); −1 by night.
        float hour = Shown(w);
        Shaders.Values.Set(SunAtId, hour < 1 ? hour : -1);
    }
}
