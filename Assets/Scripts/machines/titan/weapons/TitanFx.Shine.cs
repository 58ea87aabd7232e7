namespace Tarnwel;

// Shots light up the titan, the ground and those who stand there.
public sealed partial class TitanFx
{
    /// <summary>Flashes that can shine at once; a new one takes the place of the weakest.</summary>
    const int SHINES = 4;

    /// <summary>
    /// Brightness of a flash, and its reach as a multiple of <see cref="World.LIGHT_REACH"/>: of the cannon's muzzle, of a tube
    /// of the mortar, and of a bolt's blast.
    /// </summary>
    const float
        MUZZLE_SHINE = 2.6f, MUZZLE_REACH = 2.4f, TUBE_SHINE = 1.8f, TUBE_REACH = 1.7f, BOLT_SHINE = 3.2f, BOLT_SHINE_REACH = 3;

    /// <summary>How quickly a flash fades: after t seconds, e to the power of −SHINE_FADE · t is left of it.</summary>
    const float SHINE_FADE = 6;

    /// <summary>Brightness below which a flash is switched off.</summary>
    const float SHINE_LEAST = 0.03f;

    readonly List<Light2D> shines = [];

    void Shine(Vector2 at, Color color, float power, float reach)
    {
        Light2D light = null;
        foreach (var old in shines)
            if (light == null || old.Intensity < light.Intensity) light = old;
        if (shines.Count < SHINES && light is null or { Enabled: true })
            shines.Add(light = World.MakeLight(Object, default, intensity: 0, color, reach, managed: false));
        (light.Object.Position, light.Color, light.Intensity, light.Enabled) = (at, color, power, true);
        World.SetLightScale(light, reach);
    }

    void FadeShines(float dt)
    {
        foreach (var light in shines)
        {
            if (!light.Enabled) continue;
            light.Intensity *= Maths.Exp(-SHINE_FADE * dt);
            if (light.Intensity < SHINE_LEAST) (light.Intensity, light.Enabled) = (0, false);
        }
    }
}
