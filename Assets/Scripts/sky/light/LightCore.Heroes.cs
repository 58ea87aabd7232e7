namespace Tarnwel;

// The headlight and the glow around each hero.
public static partial class LightCore
{
    /// <summary>Seconds in which a hero's lamp goes from off to on.</summary>
    const float HERO_FADE = 0.35f;

    /// <summary>Pixels from the visor up to the top of the hero.</summary>
    const float OVER_VISOR = 12;

    sealed class HeroLamp
    {
        /// <summary>The headlight, and the glow around the hero.</summary>
        public Light2D Beam, Halo;

        /// <summary>Return whether each of them should shine; null means always.</summary>
        public Func<bool> BeamOn, HaloOn;

        /// <summary>Returns the index of the hero's seat; null stands for the first one.</summary>
        public Func<int> Seat;

        /// <summary>How far each of them is switched on, 0 to 1.</summary>
        public float BeamK, HaloK;
    }

    [Party] static readonly List<HeroLamp> heroes = [];

    /// <summary>Gives a hero a headlight (beam) and a glow around him (halo).</summary>
    public static void HeroLights(SceneObject hero, Vector2 beamAt, Vector2 haloAt, Color beamCol, Color haloCol,
        Func<bool> beamOn, Func<bool> haloOn, Func<int> seat, out Light2D beam, out Light2D halo)
    {
        beam = NewLight(hero, beamAt, beamCol, "hero_beam", falloff: Cfg.beamFade);
        halo = NewLight(hero, haloAt, haloCol, "hero_halo", falloff: 0.65f);
        heroes.Add(new()
        {
            Beam = beam, BeamOn = beamOn, BeamK = Wanted(beamOn),
            Halo = halo, HaloOn = haloOn, HaloK = Wanted(haloOn),
            Seat = seat,
        });
        // New lights are dark until these two have run, and they may have had their turn in this frame already.
        Heroes();
        Floods();
    }

    /// <summary>Where a hero's headlight starts, from his place: behind its lamp, so that the beam leaves the walker wide.</summary>
    /// <param name="visor">Place of the lamp, the walker's Visor, on the side that the hero faces.</param>
    public static Vector2 LampAt(Vector2 visor, int facing) => new(
        visor.X - Maths.Side(facing) * Math.Max(Cfg.beamBack, 0),
        Maths.Round((visor.Y + OVER_VISOR) * Maths.Clamp01(Cfg.beamHeight)));

    /// <summary>Degrees by which the headlight's cone is turned, counterclockwise. At 0 a cone points upward.</summary>
    public static float BeamAngle(int facing) => -Maths.Side(facing) * (Cfg.beamTilt + 90);

    static float Wanted(Func<bool> on) => on == null || on() ? 1 : 0;

    /// <summary>Switches a light smoothly on or off. Returns its strength, 0 to 1.</summary>
    static float Gate(ref float k, Func<bool> on, float dt)
    {
        k = Maths.Toward(k, Wanted(on), dt / HERO_FADE);
        return Ease.Smooth(k);
    }

    /// <summary>Updates the lights of all heroes, and forgets those of heroes that are gone.</summary>
    static void Heroes()
    {
        for (int i = heroes.Count - 1; i >= 0; i--)
            if (heroes[i].Beam.Lives()) Run(heroes[i]);
            else heroes.RemoveAt(i);
    }

    static void Run(HeroLamp hero)
    {
        var (cfg, beam, halo) = (Cfg, hero.Beam, hero.Halo.Alive());
        int seat = hero.Seat?.Invoke() ?? 0;
        if (Secrets.SeatEnter(seat) <= 0) ShowOutside(seat, beam, halo);

        float dark = OwnLightK(cfg.heroDay, seat, beam);
        beam.InnerRadius = 0;
        beam.OuterRadius = Math.Max(cfg.beamRange, 1);
        SetCone(beam, cfg.beamWidth, cfg.beamSoft);
        beam.Falloff = Maths.Clamp01(cfg.beamFade);
        Shine(beam, dark * cfg.beamPower * Gate(ref hero.BeamK, hero.BeamOn, Time.Delta));

        if (halo == null) return;
        halo.OuterRadius = Math.Max(cfg.haloRadius, 1);
        halo.InnerRadius = Math.Clamp(cfg.haloCore, 0, halo.OuterRadius - 1);
        Shine(halo, dark * cfg.haloPower * Gate(ref hero.HaloK, hero.HaloOn, Time.Delta));
    }

    /// <summary>Hides the lights of a hero who is outside from the other player while that one is in a secret room.</summary>
    static void ShowOutside(int seat, Light2D beam, Light2D halo)
    {
        int layer = Secrets.OutsideLayer(seat);
        if (beam.Object.Layer != layer) beam.Object.Layer = layer;
        if (halo != null && halo.Object.Layer != layer) halo.Object.Layer = layer;
    }

    static void SetCone(Light2D light, float width, float soft)
    {
        light.OuterAngle = Math.Clamp(width, 1, 179);
        light.InnerAngle = light.OuterAngle * (1 - Maths.Clamp01(soft));
    }
}
