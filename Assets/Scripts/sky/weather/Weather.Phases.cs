namespace Tarnwel;

// What the kinds of weather have in common.
public partial class Weather
{
    /// <summary>Share of the sky that clouds cover when it is overcast, in rain, and in a storm.</summary>
    const float CLOUD_OVERCAST = 0.88f, CLOUD_RAIN = 0.92f, CLOUD_STORM = 1;

    /// <summary>
    /// Whether a phase brings rain or snow that may set in calmly or sharply. A blizzard isn't one
    /// of them: it always comes sharply.
    /// </summary>
    public static bool Falling(Phase p) => p is Phase.Rain or Phase.Storm or Phase.Snow or Phase.SnowStorm;

    /// <summary>
    /// Whether a phase is a gale that lasts a set time. <see cref="Now"/> already names it while it gathers, and still while it
    /// fades.
    /// </summary>
    public static bool Gale(Phase p) => p is Phase.Hurricane or Phase.Blizzard;

    /// <summary>The phase that takes a snowy one's place where it is too warm for snow.</summary>
    public static Phase Rainy(Phase p) => p switch
    {
        Phase.Snow => Phase.Rain,
        Phase.SnowStorm or Phase.Blizzard => Phase.Storm,
        _ => p,
    };

    /// <summary>Returns the share of the sky that clouds cover once a phase has fully set in.</summary>
    public static float FullCloud(Phase p) => p switch
    {
        Phase.Clear => 0,
        Phase.Overcast => CLOUD_OVERCAST,
        Phase.Rain or Phase.Snow => CLOUD_RAIN,
        _ => CLOUD_STORM,
    };

    /// <summary>Whether snow can fall here. Air that one can breathe is too warm for it, except in a benchmark.</summary>
    public static bool SnowFalls(World world) => Cfg.Snowy && (!world.Lives() || !world.Breathable || Bench.Snow);

    /// <summary>Whether snow can fall in the present world.</summary>
    public static bool Frosty => SnowFalls(World.I);

    /// <summary>Whether an eclipse brings a hurricane in place of blood rain.</summary>
    public static bool EclipseStorm => Cfg.EclipseDust;

    /// <summary>True while northern lights need an open sky.</summary>
    public static bool AuroraClears => Aurora.I.Alive()?.WantsClear ?? false;
}
