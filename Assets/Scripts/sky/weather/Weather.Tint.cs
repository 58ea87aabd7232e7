namespace Tarnwel;

// What falls: water, acid or blood, in its colour; and how much light is left below.
public partial class Weather
{
    /// <summary>Seconds in which an eclipse turns the dust red.</summary>
    const float DUST_BLOOD_TURN = 2;

    /// <summary>Share of the daylight that the thickest dust, and the thickest blizzard, keep off the ground.</summary>
    const float DUST_SHADE = 0.8f, BLIZZARD_SHADE = 0.5f;

    /// <summary>Sets what falls and its colour, how red the dust is, and how much daylight reaches the ground.</summary>
    void Tint(World world, float dt)
    {
        Unfreeze(world);
        HoldAcid(world);
        bool redDust = eclipseOn && EclipseStorm;
        bool bleeds = world.IsNight && world.BloodNight || eclipseOn && !redDust;
        Kind = bleeds ? RainKind.Blood : plannedKind;
        RainColor = Color.Lerp(RainColor, ColorOf(Kind), 0.5f * dt);

        // Dust keeps its colour until it has settled.
        if (Dust < 0.01f) DustBlood = redDust ? 1 : 0;
        else if (redDust) DustBlood = Maths.Toward(DustBlood, 1, dt / DUST_BLOOD_TURN);

        float light = world.Daylight * (1 - Cloud * Maths.Clamp01(Cfg.cloudCut));
        Sunlight = light * (1 - DUST_SHADE * Maths.Clamp01(Dust)) * (1 - BLIZZARD_SHADE * Maths.Clamp01(Blizzard));
    }

    static Color ColorOf(RainKind kind) => kind switch
    {
        RainKind.Acid => ACID,
        RainKind.Blood => BLOOD,
        _ => WATER,
    };

    /// <summary>Turns snow into rain once good air has made it too warm.</summary>
    void Unfreeze(World world)
    {
        if (forced || !Cfg.Snowy || !world.Breathable) return;
        planned = Rainy(planned);
        if (Now == Phase.Blizzard) Now = stage == Stage.Body ? Phase.Storm : Phase.Overcast;
        else Now = Rainy(Now);
    }

    /// <summary>Lets acid rain fall as water while the air is good.</summary>
    void HoldAcid(World world)
    {
        if (plannedKind == RainKind.Acid && !forced && world.Breathable)
        {
            plannedKind = RainKind.Water;
            acidHeld = true;
        }
        else if (acidHeld && !world.Breathable)
        {
            acidHeld = false;
            plannedKind = RainKind.Acid;
        }
    }

    /// <summary>Tints a colour as red as the dust is now.</summary>
    public Color Dusty(Color c)
    {
        float k = Maths.Clamp01(DustBlood);
        if (k == 0) return c;
        float strongest = Math.Max(c.R, Math.Max(c.G, c.B)), share = strongest / Math.Max(BLOOD.R, Math.Max(BLOOD.G, BLOOD.B));
        return Color.Lerp(c, (BLOOD * share).WithAlpha(c.A), k);
    }
}
