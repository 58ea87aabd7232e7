namespace Tarnwel;

// Diamond dust: in a hard frost crystals twinkle in the air, and when it is dark, pillars of light stand over lamps and heroes.
public partial class SnowCore
{
    /// <summary>Maximum number of crystals and pillars of light at once.</summary>
    const int CRYSTALS = 420, PILLARS = 48;

    /// <summary>Sorting orders of the crystals and of the pillars.</summary>
    const int ORDER_CRYSTAL = 7510, ORDER_PILLAR = -12;

    /// <summary>Pixels from a hero's lamp within which crystals catch its light.</summary>
    const float NEAR_GLINT = 150;

    /// <summary>Height of the lamp above the hero's feet.</summary>
    const float LAMP_HEIGHT = 30;

    /// <summary>Height and width of a pillar over a lamp of usual brightness.</summary>
    const float PILLAR_H = 170, PILLAR_W = 4;

    /// <summary>Pixels below the lamp at which its pillar begins.</summary>
    const float PILLAR_FOOT = 6;

    /// <summary>Strength up to which diamond dust, or a blizzard's veil, isn't drawn.</summary>
    const float TRACE = 0.001f;

    static readonly int DiamondId = Shaders.Id("_Diamond");

    static readonly Color32[] GLINT_COLS = [new(255, 255, 255), new(200, 238, 255), new(255, 214, 238), new(255, 240, 196)];

    /// <param name="Phase">Random number that sets the crystal's swaying and flashing off from that of others.</param>
    /// <param name="Period">Seconds between two flashes.</param>
    /// <param name="Drift">How readily the crystal moves; 1 is average.</param>
    /// <param name="On">Whether the crystal is in the air; else a new one takes its slot.</param>
    record struct Crystal(Vector2 P, float Phase, float Period, float Drift, Color32 Color, bool On);

    readonly Crystal[] crystals = new Crystal[CRYSTALS];
    readonly List<(Vector2 At, Color Color, float Intensity)> glows = [];
    DotBatch crystalDots, pillarDots;
    bool diamondShown;

    /// <param name="level">Strength of the weather's diamond dust, from 0 to 1.</param>
    void Diamond(float dt, float level, float wind)
    {
        float dust = level * World.MostAir * world.RainShareHeard();
        Shaders.Values.Set(DiamondId, dust);
        if (dust <= TRACE && !diamondShown) return;
        diamondShown = dust > TRACE;
        crystalDots ??= new(Object, "SnowCrystals", ORDER_CRYSTAL, inOrbit: false);
        pillarDots ??= new(Object, "SnowPillars", ORDER_PILLAR, inOrbit: false);
        Crystals(dt, diamondShown ? dust : 0, wind);
        pillarDots.Begin();
        if (diamondShown) Pillars(dust);
        pillarDots.End();
    }

    void Crystals(float dt, float dust, float wind)
    {
        int shown = Maths.RoundInt(Maths.Clamp01(dust) * CRYSTALS);
        crystalDots.Begin();
        foreach (ref var crystal in crystals.AsSpan(shown)) crystal.On = false;
        foreach (ref var crystal in crystals.AsSpan(0, shown))
        {
            float sway = 2 * Maths.Sin(0.4f * WorldTime.Now + crystal.Phase);
            crystal.P += new Vector2(9 * wind * crystal.Drift + sway, -2.5f * crystal.Drift) * dt;
            if (!crystal.On || !Seen(crystal.P, SPAWN_PAD) || crystal.P.Y < Top(crystal.P.X)) crystal = NewCrystal();
            Twinkle(crystal, dust);
        }
        crystalDots.End();
    }

    Crystal NewCrystal()
    {
        int v = SharedRandom.Range(0, Views.Length);
        // Whoever flies leaves the dust to his partner below.
        if (Views.Length > 1 && !SharedRandom.Chance(FallShareIn(v))) v = 1 - v;
        var view = Views[v];
        var at = new Vector2(view.X + Vary(-view.HalfW, view.HalfW), Vary(Math.Max(2, view.Y - view.HalfH), view.Top));
        return new(at, Phase: Vary(0, 100), Period: Vary(1.6f, 4.5f), Drift: Vary(0.6f, 1.4f), SharedRandom.Pick(GLINT_COLS),
            On: true);
    }

    void Twinkle(in Crystal crystal, float dust)
    {
        float turn = Maths.Repeat(WorldTime.Now / crystal.Period + crystal.Phase, 1);
        float flash = Maths.Pow(Math.Max(0, Maths.Sin(Maths.PI * turn)), 18);
        float lamp = Math.Max(Shine(world.PlayerOf(seat: 0), crystal.P), Shine(world.PlayerOf(seat: 1), crystal.P));
        float alpha = Maths.Clamp01((Maths.Lerp(0.35f, 1, world.Daylight) + 1.6f * lamp) * Maths.Lerp(0.12f, 1, flash) * dust);
        var (x, y) = (crystal.P.X, crystal.P.Y);
        crystalDots.Put(x, y, 1, 1, WithOpacity(crystal.Color, alpha));
        if (flash <= 0.5f) return;
        var cross = WithOpacity(crystal.Color, 0.6f * (2 * flash - 1) * alpha);
        crystalDots.Put(x - 1, y, 3, 1, cross);
        crystalDots.Put(x, y - 1, 1, 3, cross);

        static float Shine(PlayerBody hero, Vector2 at) =>
            hero.Lives() ? Maths.Clamp01(1 - Vector2.Distance(hero.Pos + new Vector2(0, LAMP_HEIGHT), at) / NEAR_GLINT) : 0;
    }

    /// <summary>Draws pillars of light above lamps in the dark, as ice dust in the air makes them.</summary>
    void Pillars(float dust)
    {
        LightCore.Glows(glows);
        int left = PILLARS;
        foreach (var (at, color, intensity) in glows)
        {
            float dark = LightCore.Dark(at.X);
            if (dark <= 0.02f || !Seen(at.X, 20) || left-- <= 0) continue;
            float bright = Math.Clamp(intensity, 0.2f, 2), alpha = Maths.Clamp01(0.32f * dark * bright * dust);
            float height = PILLAR_H * (0.6f + 0.4f * bright), width = PILLAR_W * (0.7f + 0.3f * bright);
            Column(at, width, height, Maths.ToLinear(color), alpha);
            Column(at, 3 * width, 0.75f * height, Maths.ToLinear(color), 0.35f * alpha);
        }
    }

    /// <summary>Draws a column of light that stands on a lamp.</summary>
    void Column(Vector2 lamp, float width, float height, Color32 color, float alpha) =>
        pillarDots.Put(lamp.X - width / 2, lamp.Y - PILLAR_FOOT, width, height, WithOpacity(color, alpha), WithOpacity(color, 0));
}
