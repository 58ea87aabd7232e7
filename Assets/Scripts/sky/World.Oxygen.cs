namespace Tarnwel;

// The tree frees oxygen, and a blue front spreads over the sky.
public partial class World
{
    /// <summary>Points across a view at which the blue of the sky is measured.</summary>
    const int BLUE_SAMPLES = 16;

    /// <summary>Pixels beyond SpanHalf that the blue front must also pass.</summary>
    const float PAST_EDGE = 2000;

    /// <summary>
    /// True once the tree has freed its oxygen, or a demonstration has. The whole biome can be breathed in from then on, also where
    /// the sky isn't blue yet.
    /// </summary>
    public bool OxygenFreed;

    /// <summary>How blue the sky is where the front has passed, 0 to 1.</summary>
    public float Oxygen;

    /// <summary>World x at which the blue front started.</summary>
    public float OxygenFrom;

    /// <summary>True while a cheat decides whether the air can be breathed.</summary>
    public bool OxyForced;

    /// <summary>What the cheat has decided: true for good air.</summary>
    public bool OxyForcedOn;

    /// <summary>Seconds played in this biome since the front left the opened tree. Moss and birds are timed by them.</summary>
    public float oxyRun;

    /// <summary>True if the front spreads as a demonstration, which needs no open tree.</summary>
    bool oxyShow;

    /// <summary>True if the whole sky is blue from the start, which a launch key can ask for.</summary>
    bool oxyEverywhere;

    /// <summary>Half the width in pixels of effects that cover the whole world.</summary>
    public static float SpanHalf => WORLD_HALF + BEYOND_WORLD;

    /// <summary>Pixels that such effects reach beyond either end of the world.</summary>
    const float BEYOND_WORLD = 3000;

    /// <summary>Seconds in which the sky behind the front turns blue.</summary>
    static float OxyTime => Math.Max(GameConfig.I.tree.skyTime, 1);

    /// <summary>Pixels per second of the front.</summary>
    static float OxyRush => Math.Max(GameConfig.I.tree.oxyRush, 1);
    float ForcedAir => OxyForcedOn ? 1 : 0;

    /// <summary>Pixels that the front must travel to have passed the whole world.</summary>
    float OxyReach => SpanHalf + Math.Abs(OxygenFrom) + PAST_EDGE;

    public bool Breathable => OxyForced ? OxyForcedOn : OxygenFreed;
    public float OxygenAge => oxyRun;

    /// <summary>
    /// How far the freed oxygen has turned the sky of this biome blue, 0 to 1. It rises slowly; whether the air can be breathed
    /// changes at once, and <see cref="Breathable"/> tells it.
    /// </summary>
    public float AirBlue => AirBlueBy(OxyForced, OxyForcedOn, OxygenFreed, Oxygen);

    /// <summary>Like AirBlue, but for any biome, told by these four values from its record.</summary>
    public static float AirBlueBy(bool forced, bool forcedOn, bool freed, float level)
    {
        if (forced) return forcedOn ? 1 : 0;
        return freed ? Maths.Clamp01(level) : 0;
    }

    /// <summary>Pixels that the front has travelled.</summary>
    public float OxyFront => oxyRun * OxyRush;

    /// <summary>Width of the front's soft edge in pixels.</summary>
    public float OxyEdgePx => Math.Max(Math.Max(GameConfig.I.tree.oxyBlend, 0.05f) * OxyRush, 1);

    /// <summary>Whether the whole sky is blue, far beyond the ends of the map.</summary>
    public bool SkyAllBlue => OxygenFreed && Oxygen >= 1 && (oxyEverywhere || OxyReach <= OxyFront - OxyEdgePx);

    /// <summary>How blue the sky over world x is, 0 to 1.</summary>
    public float SkyWaveAt(float x)
    {
        if (OxyForced) return ForcedAir;
        if (!OxygenFreed || Oxygen <= 0) return 0;
        return SkyAllBlue ? 1 : Oxygen * Ease.Smooth((OxyFront - Math.Abs(x - OxygenFrom)) / OxyEdgePx);
    }

    /// <summary>How blue the visible sky is on average, 0 to 1.</summary>
    public float FrameBlue
    {
        get
        {
            if (!OxygenFreed || Oxygen <= 0) return 0;
            if (SkyAllBlue) return 1;
            float sum = 0;
            int taken = 0;
            for (int i = 0; i < 2; i++)
                if (views[i].Cam.Lives() && views[i].Cam.Enabled)
                {
                    sum += BlueOver(views[i]);
                    taken++;
                }
            return taken > 0 ? sum / taken : SkyWaveAt(camX);
        }
    }

    float BlueOver(CamView view)
    {
        float width = Math.Max(2 * view.Cam.HalfWidth, 1), sum = 0;
        for (int i = 0; i < BLUE_SAMPLES; i++) sum += SkyWaveAt(view.camX + width * ((i + 0.5f) / BLUE_SAMPLES - 0.5f));
        return sum / BLUE_SAMPLES;
    }

    /// <summary>How red the sky is, 0 to 1.</summary>
    public float RedSkyK => BloodSun * Maths.Clamp01(GameConfig.I.rifts.skyBlood);

    /// <summary>Like FrameBlue, unless a cheat decides.</summary>
    public float SkyBlueHere => OxyForced ? ForcedAir : FrameBlue;

    /// <summary>The width of the current view as a multiple of its height.</summary>
    public float Aspect => V.Cam.Lives() ? V.Cam.Aspect : 16f / 9;

    /// <summary>Width of the current view in pixels, at least 1.</summary>
    float ViewWidthNow => V.Cam.Lives() ? Math.Max(2 * V.Cam.HalfWidth, 1) : 1;

    /// <summary>Where the front started, in widths of the current view from its left edge. A shake of the view counts.</summary>
    public float SkyFrontX => V.Cam.Lives() ? (OxygenFrom - V.Cam.Object.Position.X) / ViewWidthNow + 0.5f : 0.5f;

    /// <summary>How far the front has come, in widths of the current view; FRONT_ALL if the front has no edge in the sky.</summary>
    public float SkyFrontR =>
        OxyForced || SkyAllBlue ? SkyGradients.FRONT_ALL : Math.Min(OxyFront / ViewWidthNow, SkyGradients.FRONT_ALL);

    /// <param name="show">True for a demonstration, which needs no open tree and doesn't count in the statistics.</param>
    public void ReleaseOxygen(float fromX, bool show = false)
    {
        OxygenFrom = fromX;
        if (show) oxyShow = true;
        else if (!OxygenFreed && StatsHere) GameStats.Mark("oxygen");
        OxygenFreed = true;
    }

    /// <summary>Lets a cheat switch between good and bad air. It ends if the tree's own air and sky are already like that.</summary>
    public void ToggleOxygen()
    {
        bool good = !Breathable, same = good ? SkyAllBlue : !OxygenFreed;
        (OxyForcedOn, OxyForced) = (good, !same);
        Log.Info("Кислород (чит): " + (good ? "есть" : "нет") + (same ? ", как у дерева" : ""));
    }

    /// <summary>Moves the blue front on while the tree is open, or without a tree in a demonstration.</summary>
    public void Atmo(float delta)
    {
        if (oxygenDemo && Oxygen < 1) (OxygenFreed, Oxygen, oxyEverywhere) = (true, 1, true);
        if (!OxygenFreed || !oxyShow && Tree.Alive() is not { Freed: true }) return;
        oxyRun += delta;
        Oxygen = Maths.Toward(Oxygen, 1, delta / OxyTime);
    }
}
