namespace Tarnwel;

/// <summary>The planet as seen from orbit: its turn, and how its biomes look.</summary>
public static class PlanetGlobe
{
    /// <summary>Biomes that the globe has room for: the length of the arrays in FlightSky.glsl.</summary>
    const int SLOTS = 8;

    /// <summary>Real seconds after which a shown oxygen level still has 41% of its way to its target to go.</summary>
    const float GLIDE = 0.4f;

    /// <summary>Real seconds after which levels that nobody asked for jump to their targets.</summary>
    const float STALE = 0.5f;

    /// <summary>The halos of good and of poisoned air, for a biome whose noon air has the reference colour.</summary>
    static readonly Color HALO_BLUE = new Color32(96, 166, 255), HALO_ACID = new Color32(168, 222, 78);

    /// <summary>The reference colours of good and of poisoned noon air.</summary>
    static readonly Color REF_BLUE = new Color32(101, 163, 243), REF_ACID = new Color32(160, 195, 124);

    /// <summary>
    /// True from the station's departure for another biome until its pod drops or the station is back, also after a load.
    /// </summary>
    [Party] public static bool Flying;

    /// <summary>Where the station is while <see cref="Flying"/>: a biome's index, with fractions. It may run past either end.</summary>
    [Party] public static float FlyAt;

    /// <summary>Pixels by which stars and air have moved past.</summary>
    [Party] public static float StarShift, AirShift;

    /// <summary>
    /// For each biome: the oxygen level shown, the speed at which it changes, and the level in its record (NaN for the current
    /// biome).
    /// </summary>
    [Party] static readonly float[] oxy = new float[SLOTS], oxyVel = new float[SLOTS], atlasAir = new float[SLOTS];
    [Party] static bool atlasRead;

    /// <summary>When the levels were last moved; the frame is −1 before the first time.</summary>
    [Party] static int easedFrame = -1;
    [Party] static double easedAt;
    [Party] static readonly Vector4[] haloBlue = new Vector4[SLOTS], haloAcid = new Vector4[SLOTS];
    [Lasting(Because.CATALOG)] static float[] looks;

    public static int Count => Biomes.All.Length;

    /// <summary>Index of the biome whose world is loaded. The station may hang above another one.</summary>
    public static int Home => Math.Max(Array.IndexOf(Biomes.All, Biomes.Current), 0);

    /// <summary>
    /// Where the station is: a biome's index, with fractions. After a flight round the planet it may lie past either end, so that
    /// the globe doesn't jump.
    /// </summary>
    public static float At => Flying || Maths.Repeat(FlyAt, Count) == Home ? FlyAt : Home;

    /// <summary>The globe's turn in radians.</summary>
    public static float Spin => 2 * Maths.PI * At / Math.Max(Count, 1);

    /// <summary>Returns the <see cref="GlobeLook"/> of each biome as a number, for the shader; always eight.</summary>
    public static float[] Looks() => looks ??= EachSlot(static card => (float)card.Globe);

    /// <summary>Reads the other biomes' air again, from the party's records of the biomes that it has left (the atlas).</summary>
    public static void Refresh()
    {
        if (!World.I.Lives()) return;
        atlasRead = true;
        EachSlot(static card => card.Number == World.Biome ? float.NaN : World.I.AirBlueOf(card)).CopyTo(atlasAir, 0);
        for (int k = 0; k < SLOTS; k++)
            if (!float.IsNaN(atlasAir[k])) (oxy[k], oxyVel[k]) = (atlasAir[k], 0);
    }

    /// <summary>Returns the oxygen level toward which a biome's shown level glides.</summary>
    public static float Target(int k) => !float.IsNaN(atlasAir[k]) ? atlasAir[k] : World.I.Alive()?.AirBlue ?? 0;

    /// <summary>Moves the shown oxygen levels on, once a frame, and returns them: 0 to 1 for each biome; always eight.</summary>
    public static float[] Oxygen()
    {
        if (!World.I.Lives()) return oxy;
        if (!atlasRead) Refresh();
        float passed = (float)(Time.RealNow - easedAt);
        bool jumps = easedFrame < 0 || passed > STALE;
        if (!jumps && easedFrame == Time.Frame) return oxy;
        (easedFrame, easedAt) = (Time.Frame, Time.RealNow);
        for (int k = 0; k < SLOTS; k++)
            if (jumps) (oxy[k], oxyVel[k]) = (Target(k), 0);
            else oxy[k] = Maths.Clamp01(Maths.Damp(oxy[k], Target(k), ref oxyVel[k], GLIDE, passed));
        return oxy;
    }

    // Colours of a biome's halo: in good air, in poisoned air, and at an oxygen level from 0 to 1.
    public static Color HaloBlue(int k) => Shift(HALO_BLUE, SkyGradients.NoonAir(k, SkyGradients.BLUE), REF_BLUE);
    public static Color HaloAcid(int k) => Shift(HALO_ACID, SkyGradients.NoonAir(k, SkyGradients.ACID), REF_ACID);
    public static Color Halo(int k, float level) => Color.Lerp(HaloAcid(k), HaloBlue(k), Maths.Clamp01(level));

    /// <summary>Returns a halo, changed by as much as the biome's own air differs from the reference.</summary>
    public static Color Shift(Color halo, Color own, Color reference)
    {
        float red = halo.R + own.R - reference.R, green = halo.G + own.G - reference.G, blue = halo.B + own.B - reference.B;
        return new(Maths.Clamp01(red), Maths.Clamp01(green), Maths.Clamp01(blue));
    }

    /// <summary>Returns both halos of each biome in linear light; always eight.</summary>
    public static void Halos(out Vector4[] blue, out Vector4[] acid)
    {
        static Vector4 Linear(Color c) => new(Maths.ToLinear(c.R), Maths.ToLinear(c.G), Maths.ToLinear(c.B), 1);
        (blue, acid) = (haloBlue, haloAcid);
        for (int k = 0; k < SLOTS; k++)
            (blue[k], acid[k]) = (Linear(k < Count ? HaloBlue(k) : HALO_BLUE), Linear(k < Count ? HaloAcid(k) : HALO_ACID));
    }

    /// <summary>Returns a value for each biome, and 0 for each slot without one.</summary>
    static float[] EachSlot(Func<BiomeCard, float> value)
    {
        var slots = new float[SLOTS];
        for (int k = 0; k < Math.Min(Count, SLOTS); k++) slots[k] = value(Biomes.All[k]);
        return slots;
    }
}
