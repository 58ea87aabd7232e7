using static Tarnwel.PackWorkshopKit;

namespace Tarnwel;

// The workshop's two lights: a warm one that fills the tent, with dust in it, and one at the machine that is working.
public partial class PackWorkshop
{
    /// <summary>Pixels over which the tent's light fades at its edge.</summary>
    const float ZONE_SOFT = 34;

    /// <summary>Strength of the tent's light, as a share of the workshop's setting.</summary>
    const float ZONE_LIGHT = 0.35f;

    /// <summary>Share of their strength that both lights keep in full daylight.</summary>
    const float DAY_LIGHT = 0.2f;
    const float DUST_PER_SECOND = 4;

    /// <summary>Strength up to which a light is switched off.</summary>
    const float FAINTEST = 0.01f;

    /// <summary>Outline of the tent's light, in pixels from the workshop's foot.</summary>
    static readonly Vector2[] ZONE =
        [new(-118, 6), new(118, 6), new(126, 60), new(106, 128), new(40, 140), new(-40, 140), new(-108, 128), new(-128, 60)];

    /// <summary>
    /// zone: the tent's light. work: the one at the machine that is working, and at the press once all are done.
    /// </summary>
    Light2D zone, work;

    /// <summary>How much of the wait for the next grain of dust is left, from 1 down to 0.</summary>
    float dustT;

    void BuildLights()
    {
        zone = World.MakeLight(Object, default, intensity: 0, WARM_LIGHT, scale: 1, managed: false);
        zone.Object.Name = "zone_light";
        (zone.Kind, zone.Shape, zone.ShapeFade, zone.Falloff) = (LightKind.Freeform, ZONE, ZONE_SOFT, 0.5f);
        work = World.MakeLight(Object, Window, intensity: 0, WORK, scale: 0.9f, managed: false);
        zone.Enabled = work.Enabled = false;
    }

    /// <param name="section">The machine at work: FORGE, PRESS, FLASK, or 0 for none; PRINTED once the backpack is done.</param>
    /// <param name="up">How far the lights are up, from 0 to 1.</param>
    void PaintLight(float dt, int section, float up)
    {
        if (!seen)
        {
            zone.Enabled = work.Enabled = false;
            return;
        }
        float strength = Maths.Lerp(DAY_LIGHT, 1, LightCore.Dark(X)) * Cfg.workshopLight * up;
        float burst = WakeBurst(WakeShare) * Cfg.workshopFlash;
        float breath = 0.95f + 0.05f * Maths.Sin(1.7f * clock) * Maths.Sin(0.6f * clock + 1);
        (zone.Enabled, zone.Intensity) = (Math.Max(up, burst) > FAINTEST, burst + breath * ZONE_LIGHT * strength);

        var (at, color, power) = WorkLight(section);
        (work.Enabled, work.Intensity) = (power * up > FAINTEST, power * strength);
        (work.Object.LocalPosition, work.Color) = (at, color);

        if (up <= FAINTEST) return;
        for (dustT -= DUST_PER_SECOND * up * dt; dustT <= 0; dustT++)
            Motes.Emit(ToWorld(new(Vary(-120, 120), Vary(4, 70))), new(Vary(-3, 3), Vary(-1.5f, 2.5f)), life: Vary(3, 6),
                DUST.WithAlpha(0.5f), size: 1, twinkle: 1.5f, order: Band + L_MOTES, unlit: true);
    }

    /// <summary>
    /// Returns the light at a machine. RimSlot, CoreSlot and Window, which is the press's, are places on the workshop's picture.
    /// </summary>
    (Vector2 At, Color Color, float Power) WorkLight(int section)
    {
        var (at, color, power) = section switch
        {
            FORGE   => (RimSlot + Up(6),  WORK,        0.7f + 0.3f * WeldFlicker),
            PRESS   => (Window,           WORK,        0.25f + 1.4f * flash),
            FLASK   => (CoreSlot + Up(6), FLASK_LIGHT, 0.6f + 0.25f * Pulse(2)),
            PRINTED => (Window + Up(6),   Color.Lerp(READY_LIGHT, WORK, flash), 0.4f + 0.12f * Pulse(0.5f) + 1.4f * flash),
            _       => (Window,           WORK,        0),
        };
        return (at, color, Starting(section) ? 0.5f * StartWarm + 1.8f * startFlare : power);
    }
}
