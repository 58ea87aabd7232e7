namespace Tarnwel;

/// <summary>The colours of the sky around the clock: eight states for each biome, each with three moods of the air.</summary>
public static partial class SkyGradients
{
    /// <summary>Number of states around the clock.</summary>
    public const int COUNT = 8;

    /// <summary>Number of the sky's bands: its top, its middle and the horizon.</summary>
    public const int BANDS = 3;

    /// <summary>Number of colours in a palette.</summary>
    public const int COLS = 5;

    /// <summary>Number of moods, each of which has a palette.</summary>
    public const int PALS = 3;

    /// <summary>
    /// Slots in a palette: the sky's three bands lie in 0 to 2, from the top down, then the light and the haze.
    /// </summary>
    public const int LIGHT = 3, HAZE = 4;

    /// <summary>The moods, each of which has a palette (pal): air that can be breathed, air that can't, a red sky.</summary>
    public const int BLUE = 0, ACID = 1, RED = 2;

    /// <summary>The blue front's radius when the whole sky is blue, in widths of a view.</summary>
    public const float FRONT_ALL = 1000;

    public static readonly string[] PAL_IDS = ["blue", "acid", "red"];

    /// <summary>Height of the sun, 0 to 1, from which on it counts as high.</summary>
    const float HIGH = 0.7f;

    /// <summary>
    /// Factor from a red sky's colour to that of its haze: the far land is darker and redder than the sky behind it.
    /// </summary>
    static readonly Color CRIMSON = new(0.88f, 0.85f, 0.62f);

    /// <summary>Value of RedHorizonNow before the first frame has worked it out.</summary>
    static readonly Color BLOOD = new Color32(141, 46, 99);

    /// <summary>The colours at this moment, by mood and slot.</summary>
    static readonly Color[][] now = [new Color[COLS], new Color[COLS], new Color[COLS]];

    /// <summary>The sky's bands at this moment in linear light, by mood.</summary>
    static readonly Vector4[][] bands = [new Vector4[BANDS], new Vector4[BANDS], new Vector4[BANDS]];

    /// <summary>True once the first frame's colours have been worked out.</summary>
    [Lasting(Because.ASSET)] static bool ticked;

    /// <summary>Mood to show whatever the air is like; negative to follow the air.</summary>
    [Lasting(Because.TOOL)] public static int ForceVariant = -1;

    /// <summary>
    /// Time of day to show whatever the clock says; NaN to follow the clock. Nothing sets a time yet: the sky's editor moves the
    /// clock itself.
    /// </summary>
    [Lasting(Because.TOOL)] public static float Preview = float.NaN;

    /// <summary>How blue and how red the sky really is, 0 to 1, whatever mood the editor shows.</summary>
    [Party] public static float LiveBlue, LiveRed;

    /// <summary>How much the blue and the red mood count in this frame's sky, 0 to 1.</summary>
    [Party] public static float BlueK, RedK;

    /// <summary>How much the red mood counts in this frame's light, 0 to 1.</summary>
    [Party] public static float RedLightK;

    /// <summary>Colour of this frame's sunlight.</summary>
    [Party] public static Color LightNow = Color.White;

    /// <summary>Colour of this frame's haze between the hills.</summary>
    [Party] public static Color HazeNow = new(0.95f, 0.94f, 0.66f);

    /// <summary>Colours of this frame's sky from the top down, in linear light.</summary>
    [Party] public static Vector4 TopNow, MidNow, BotNow;

    /// <summary>How high the sun stands: 0 at sunrise and sunset, 1 for half the day around noon, −1 likewise at night.</summary>
    [Party] public static float SunHigh;

    /// <summary>Time of day: 0 to 1 through the day, 1 to 2 through the night.</summary>
    public static float Now(World w) => w.Lives() ? w.SkyPhase : 0.5f;

    /// <summary>Time of day that the sky shows: that of the clock, unless <see cref="Preview"/> is set.</summary>
    public static float Shown(World w) => float.IsNaN(Preview) ? Now(w) : Preview;

    /// <summary>Works out the sky's colours for this frame.</summary>
    /// <param name="blue">Share of the views that lies under a blue sky.</param>
    /// <param name="red">How red the sky is, 0 to 1.</param>
    /// <param name="redLight">How red the light is, 0 to 1.</param>
    public static void Tick(World w, float blue, float red, float redLight)
    {
        (LiveBlue, LiveRed) = (Maths.Clamp01(blue), Maths.Clamp01(red));
        if (ForceVariant < 0) (BlueK, RedK, RedLightK) = (LiveBlue, LiveRed, Maths.Clamp01(redLight));
        else
        {
            BlueK = ForceVariant == BLUE ? 1 : 0;
            RedK = RedLightK = ForceVariant == RED ? 1 : 0;
        }

        float p = Shown(w);
        for (int pal = 0; pal < PALS; pal++)
        {
            Eval(p, pal, now[pal]);
            for (int band = 0; band < BANDS; band++) bands[pal][band] = Pre(now[pal][band]);
        }
        ticked = true;
        LightNow = Blend(LIGHT, RedLightK).WithAlpha(1);
        HazeNow = Blend(HAZE, RedLightK).WithAlpha(1);
        (TopNow, MidNow, BotNow) = (BandNow(0), BandNow(1), BandNow(2));
        SunHigh = HeightOfSun(p);
    }

    static float HeightOfSun(float p)
    {
        float way = Maths.Repeat(p, 1) * 2 - 1, height = Ease.Smooth((1 - way * way) / HIGH);
        return Maths.Repeat(p, 2) < 1 ? height : -height;
    }

    /// <summary>One of this moment's colours, the moods mixed as the air is.</summary>
    public static Color Blend(int slot, float red) =>
        Color.Lerp(Color.Lerp(now[ACID][slot], now[BLUE][slot], BlueK), now[RED][slot], red);

    /// <summary>One of the sky's bands in linear light.</summary>
    public static Vector4 BandNow(int band)
    {
        var air = bands[ACID][band] + (bands[BLUE][band] - bands[ACID][band]) * BlueK;
        return air + (bands[RED][band] - air) * RedK;
    }

    /// <summary>The band at the horizon under a red sky.</summary>
    public static Color RedHorizonNow => ticked ? now[RED][2].WithAlpha(1) : BLOOD;

    /// <summary>
    /// Colour of the haze in front of the far land. Under a red sky it has nearly the sky's colour, so the land fades into it.
    /// </summary>
    public static Color FarHazeNow =>
        Color.Lerp(Blend(HAZE, red: 0), Color.Lerp(now[RED][1], now[RED][2], 0.5f) * CRIMSON, RedLightK).WithAlpha(1);

    /// <summary>Colour of this frame's haze in one of the moods.</summary>
    public static Color HazeOf(int mood) => now[mood][HAZE].WithAlpha(1);

    /// <summary>The mood that rules the sky.</summary>
    public static int LivePal => LiveRed > 0.5f ? RED : LiveBlue > 0.5f ? BLUE : ACID;

    /// <summary>Converts a colour for the sky's shader: to linear light, multiplied by its opacity.</summary>
    public static Vector4 Pre(Color c) => new(Maths.ToLinear(c.R) * c.A, Maths.ToLinear(c.G) * c.A, Maths.ToLinear(c.B) * c.A, 1);

    /// <summary>The world's light at midnight.</summary>
    /// <param name="blood">From 0, a usual night, to 1, a blood night.</param>
    public static Color NightLight(float blood)
    {
        Load();
        var pals = States[NIGHT_I].Pal;
        return Color.Lerp(Color.Lerp(pals[ACID][LIGHT], pals[BLUE][LIGHT], BlueK), pals[RED][LIGHT], blood).WithAlpha(1);
    }

    /// <summary>The light of a blood night.</summary>
    public static Color BloodTone => NightLight(blood: 1);

    /// <summary>The middle of a biome's sky at noon.</summary>
    /// <param name="biome">The biome's index in the catalog: one less than its number.</param>
    public static Color NoonAir(int biome, int pal)
    {
        Load();
        if (biome < 0 || biome >= Biomes.All.Length) return new(0.5f, 0.5f, 0.5f);
        return States[NOON_I].PalIn(biome == HereBiome ? Here : biome)[pal][1].WithAlpha(1);
    }
}
