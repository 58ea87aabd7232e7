namespace Tarnwel;

/// <summary>The planet as seen from orbit: its turn, and how its biomes look.</summary>
public static partial class PlanetGlobe
{
    /// <summary>The station hangs above another biome, this one.</summary>
    [Party] public static bool Flying;
    [Party] public static float FlyAt;

    /// <summary>How far stars and air have moved past.</summary>
    [Party] public static float StarShift, AirShift;

    public static int Count => Biomes.All.Length;
    [Unbuilt] public static float Spin => 0;

    /// <summary>For each biome its look and its oxygen; always eight.</summary>
    [Unbuilt] public static float[] Looks() => new float[8];
    [Unbuilt] public static float[] Oxygen() => new float[8];
    [Unbuilt] public static void Halos(out Vector4[] blue, out Vector4[] acid) => (blue, acid) = (new Vector4[8], new Vector4[8]);
}
