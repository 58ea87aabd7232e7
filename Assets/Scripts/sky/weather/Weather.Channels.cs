namespace Tarnwel;

// How strong each kind of weather is: it follows what the phase and its stage ask for.
public partial class Weather
{
    /// <summary>Seconds in which a storm grows to full strength, or dies down.</summary>
    const float STORM_RAMP = 10;

    /// <summary>Seconds in which dust grows to full strength, and in which it settles.</summary>
    const float DUST_UP = 16, DUST_DOWN = 30;

    /// <summary>Seconds in which a blizzard grows to full strength, and in which it dies down.</summary>
    const float BLIZZARD_UP = 14, BLIZZARD_DOWN = 25;

    /// <summary>Time in which a sharp rain grows to full strength, as a share of a calm one's.</summary>
    const float RUSH_RAMP = 0.06f;

    /// <summary>Greatest cloud cover during a lull, 0 to 1.</summary>
    const float CALM_CLOUD = 0.15f;

    /// <summary>Strength of rain, clouds and dust that an eclipse brings, 0 to 1.</summary>
    const float ECLIPSE_RAIN = 0.75f, ECLIPSE_CLOUD = 0.15f, ECLIPSE_DUST = 0.75f;

    /// <summary>Seconds in which clouds make way for northern lights.</summary>
    const float AURORA_CLEAR = 8;

    /// <summary>Seconds in which rain, snow, dust and storms stop for northern lights, or for a fall of pollen.</summary>
    const float HUSH = 2;

    /// <summary>Seconds in which the ground gets wet, and in which it dries.</summary>
    const float WET_SOAK = 30, WET_DRY = 150;

    /// <summary>Wetness of the ground at which <see cref="Wetstone"/> begins, and below which it ends.</summary>
    const float STONE_ON = 0.35f, STONE_OFF = 0.2f;

    record struct Channels(float Cloud, float Rain = 0, float Storm = 0, float Snow = 0, float Blizzard = 0, float Dust = 0);

    /// <summary>Strength of the thunderstorm in a dust storm: 1, or 0 if the settings want none.</summary>
    static float DustThunder => Cfg.StormInDust ? 1 : 0;

    /// <summary>Strengths that the sol's weather has in its present stage.</summary>
    Channels Asked() => (stage, planned) switch
    {
        (Stage.Body, Phase.Rain)        => new(CLOUD_RAIN, Rain: 0.75f),
        (Stage.Body, Phase.Storm)       => new(CLOUD_STORM, Rain: 1, Storm: 1),
        (Stage.Body, Phase.Hurricane)   => new(CLOUD_STORM, Storm: DustThunder, Dust: 1),
        (Stage.Body, Phase.Snow)        => new(CLOUD_RAIN, Snow: 0.75f),
        (Stage.Body, Phase.SnowStorm)   => new(CLOUD_STORM, Storm: 1, Snow: 1),
        (Stage.Body, Phase.Blizzard)    => new(CLOUD_STORM, Snow: 1, Blizzard: 1),
        (Stage.Gather, Phase.Hurricane) => new(0.85f, Storm: 0.2f * DustThunder, Dust: 0.3f),
        (Stage.Gather, Phase.Blizzard)  => new(0.9f, Snow: 0.45f, Blizzard: 0.3f),
        (Stage.Body or Stage.Gather, _) => new(FullCloud(planned)),
        _                               => default,
    };

    /// <summary>Strengths to which the weather moves now, with a lull and an eclipse taken into account.</summary>
    Channels Targets()
    {
        var to = Asked();
        to.Cloud *= Maths.Clamp01(Cfg.cloudPower);
        to.Cloud = Maths.Lerp(to.Cloud, Math.Min(to.Cloud, CALM_CLOUD), Lull);
        if (!eclipseOn) return to;
        to.Cloud = ECLIPSE_CLOUD;
        if (EclipseStorm) return to with { Dust = Math.Max(to.Dust, ECLIPSE_DUST), Storm = DustThunder };
        return to with { Rain = Math.Max(to.Rain, ECLIPSE_RAIN), Storm = 0 };
    }

    void MoveChannels(World world, float dt)
    {
        var to = Targets();
        bool clears = AuroraClears, hush = !forced && world.Lives() && (world.PollenFalling || clears);
        float cloudTime = Math.Max(Cfg.cloudTime, 1);
        float ramp = Math.Max(1, Maths.Lerp(Cfg.rainRamp, RUSH_RAMP * Cfg.rainRamp, rush));

        Cloud = Maths.Toward(Cloud, to.Cloud, dt / (clears ? Math.Min(cloudTime, AURORA_CLEAR) : cloudTime));
        Move(ref Rain, to.Rain, ramp, ramp);
        Move(ref Storm, to.Storm, STORM_RAMP, STORM_RAMP);
        Move(ref Dust, to.Dust, DUST_UP, DUST_DOWN);
        float snowRamp = planned == Phase.Blizzard ? BLIZZARD_UP : ramp;
        Move(ref Snow, to.Snow, snowRamp, snowRamp);
        Move(ref Blizzard, to.Blizzard, BLIZZARD_UP, BLIZZARD_DOWN);

        void Move(ref float channel, float target, float up, float down) =>
            channel = Maths.Toward(channel, target, dt / (hush ? HUSH : target > channel ? up : down));
    }

    /// <summary>Lets the ground get wet or dry.</summary>
    void Soak(float dt)
    {
        bool rains = Rain > 0.05f;
        Wet = Maths.Toward(Wet, rains ? Maths.Clamp01(1.2f * Rain) : 0, dt / (rains ? WET_SOAK : WET_DRY));
        Wetstone = Wet >= (Wetstone ? STONE_OFF : STONE_ON);
    }
}
