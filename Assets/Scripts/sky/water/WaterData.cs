/*
 * Pairs the id of each shader value with a function that computes it from a WaterCfg, so a caller
 * can walk one table and set the values one after another without knowing their names. The ids are
 * looked up once, when the table is built, but the functions run only when they are called, so a
 * later change to a setting shows at the next call and not before. Functions that ignore their
 * argument read Water or return a constant. No result is kept and no material is touched here: a
 * value reaches the shader only when a caller reads it and passes it on.
 */
namespace Tarnwel;

/// <summary>
/// The values of the water's shader that follow from its settings and from the land's picture. Of waves, sparkles and foam, "Len"
/// is the length along the shore in pixels, and "Rows" the depth in rows of pixels out from it.
/// </summary>
static class WaterData
{
    /// <summary>
    /// No entry depends on another, so their order is free. Lower limits keep lengths, depths,
    /// sizes and durations above zero even if a setting is 0 or negative; values without a limit
    /// pass through as they are set. _BwRate turns a period in seconds into radians per second: 4
    /// gives 2π / 4, about 1.57, while 0 counts as 0.5 and gives about 12.57 instead of a division
    /// by zero. One size sets both sides of a sparkle or streak: sparkleSize 1 gives 5 by 0.7, and
    /// 0 counts as 0.1 and gives 0.5 by 0.07. capFrom is held from 0 to 0.95, so it stays below 1.
    /// </summary>
    public static readonly (int Id, Func<WaterCfg, float> Read)[] SETTINGS =
    [
        (Shaders.Id("_Level"),        _ => Water.Level),
        (Shaders.Id("_Axis"),         _ => Water.Level),   // the height around which the water mirrors
        (Shaders.Id("_FarTop"),       _ => Water.FarTop),
        (Shaders.Id("_FarShore"),     _ => Water.FarShore),
        (Shaders.Id("_Wet"),          _ => Water.WetRows),
        (Shaders.Id("_WetDark"),      c => c.wetDark),
        (Shaders.Id("_SeamMist"),     c => c.seamMist),
        (Shaders.Id("_SeamRows"),     c => c.seamMistHeight),
        (Shaders.Id("_HorizonOff"),   c => c.horizon),
        (Shaders.Id("_Deep"),         c => c.deep),
        (Shaders.Id("_Shore"),        c => c.shore),
        (Shaders.Id("_ShoreRows"),    c => c.shoreRows),

        // Ripples in four sizes, the big waves (_Bw…), and how all of them bend the mirror
        (Shaders.Id("_Flow"),         c => c.flow),
        (Shaders.Id("_Swing"),        c => c.swing),
        (Shaders.Id("_Lift"),         c => c.lift),
        (Shaders.Id("_Strands"),      c => c.strands),
        (Shaders.Id("_BigLen"),       c => Math.Max(c.bigLen, 1)),
        (Shaders.Id("_BigRows"),      c => Math.Max(c.bigRows, 0.1f)),
        (Shaders.Id("_BigFlow"),      c => c.bigFlow),
        (Shaders.Id("_SmallLen"),     c => Math.Max(c.smallLen, 1)),
        (Shaders.Id("_SmallRows"),    c => Math.Max(c.smallRows, 0.1f)),
        (Shaders.Id("_SmallFlow"),    c => c.smallFlow),
        (Shaders.Id("_SmallShare"),   c => c.smallShare),
        (Shaders.Id("_SwayLen"),      c => Math.Max(c.swayLen, 0.5f)),
        (Shaders.Id("_SwayRows"),     c => Math.Max(c.swayRows, 0.05f)),
        (Shaders.Id("_SwayFlow"),     c => c.swayFlow),
        (Shaders.Id("_SwayGain"),     c => c.swayGain),
        (Shaders.Id("_FineLen"),      c => Math.Max(c.fineLen, 0.5f)),
        (Shaders.Id("_FineRows"),     c => Math.Max(c.fineRows, 0.05f)),
        (Shaders.Id("_FineFlow"),     c => c.fineFlow),
        (Shaders.Id("_FineShare"),    c => c.fineShare),
        (Shaders.Id("_BwAmp"),        c => c.bigWave),
        (Shaders.Id("_BwLen"),        c => Math.Max(c.bigWaveLen, 1)),
        (Shaders.Id("_BwRows"),       c => Math.Max(c.bigWaveRows, 0.1f)),
        (Shaders.Id("_BwFlow"),       c => c.bigWaveFlow),
        (Shaders.Id("_BwRock"),       c => c.bigWaveRock),
        (Shaders.Id("_BwRamp"),       c => c.bigWaveRamp),
        (Shaders.Id("_BwRate"),       c => 2 * Maths.PI / Math.Max(c.bigWavePeriod, 0.5f)),

        // Sparkles and foam
        (Shaders.Id("_FoamPixel"),    c => c.foamPixel),
        (Shaders.Id("_SparkLen"),     c => Math.Max(c.sparkleSize, 0.1f) * 5),
        (Shaders.Id("_SparkRows"),    c => Math.Max(c.sparkleSize, 0.1f) * 0.7f),
        (Shaders.Id("_SparkBright"),  c => c.sparkleBright),
        (Shaders.Id("_SparkFlow2"),   c => c.sparkleFlow2),
        (Shaders.Id("_StreakLen"),    c => Math.Max(c.streakSize, 0.1f) * 34),
        (Shaders.Id("_StreakRows"),   c => Math.Max(c.streakSize, 0.1f) * 0.45f),
        (Shaders.Id("_StreakBright"), c => c.streakBright),
        (Shaders.Id("_CapShare"),     c => c.capShare),
        (Shaders.Id("_CapFrom"),      c => Math.Clamp(c.capFrom, 0, 0.95f)),
        (Shaders.Id("_Foam"),         c => c.foam),
        (Shaders.Id("_FoamLen"),      c => Math.Max(c.foamLen, 1)),
        (Shaders.Id("_Lap"),          c => c.lap),
        (Shaders.Id("_PlantFoam"),    c => c.plantFoam),
        (Shaders.Id("_SwashPeriod"),  c => Math.Max(c.swashPeriod, 0.5f)),
        (Shaders.Id("_Caust"),        c => c.caust),
        (Shaders.Id("_CaustTh"),      c => c.caustTh),

        // Rain
        (Shaders.Id("_RainDens"),     c => c.rainDrops),
        (Shaders.Id("_RainCellX"),    _ => 16),            // width and depth of a cell, which has one ring at a time
        (Shaders.Id("_RainCellD"),    _ => 5),
        (Shaders.Id("_RainLife"),     c => Math.Max(c.rainRingLife, 0.1f)),
        (Shaders.Id("_RainRmax"),     c => c.rainRingSize),
        (Shaders.Id("_RainSquash"),   c => c.rainRingFlatness),
        (Shaders.Id("_RainRing"),     c => c.rainRingBright),
        (Shaders.Id("_RainSplash"),   c => c.rainSplash),
        (Shaders.Id("_RainRough"),    c => c.rainRough),
        (Shaders.Id("_RainMurk"),     c => c.rainMurk),
        (Shaders.Id("_RainVariety"),  c => c.rainRingVariety),

        // Puffs of morning fog
        (Shaders.Id("_PuffCover"),    c => c.puffCount),
        (Shaders.Id("_PuffAlpha"),    c => c.puffAlpha),
        (Shaders.Id("_PuffSize"),     c => Math.Max(c.puffSize, 0.2f)),
        (Shaders.Id("_PuffLife"),     c => Math.Max(c.puffLife, 1)),
        (Shaders.Id("_PuffDrift"),    c => c.puffDrift),
    ];
}
