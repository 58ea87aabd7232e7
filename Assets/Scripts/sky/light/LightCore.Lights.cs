namespace Tarnwel;

// Lights that things carry. LightCore, the light model, dims them by day.
public static partial class LightCore
{
    /// <summary>Strength below which a light isn't drawn.</summary>
    const float FAINT = 0.002f;

    /// <summary>Lights that are dimmed by day, each with its strength in full darkness.</summary>
    [Party] static readonly List<(Light2D Light, float Intensity)> managed = [];

    /// <summary>Floodlights, with the parameters with which <see cref="Flood"/> made them.</summary>
    [Party] static readonly List<(Light2D Light, float Power, float Width, bool Robot)> floods = [];

    /// <summary>Dims a light by day from now on.</summary>
    /// <param name="intensity">Its strength in full darkness.</param>
    public static void Manage(Light2D light, float intensity) => managed.Add((light, intensity));

    /// <summary>Forgets the lights of things that are gone.</summary>
    public static void Purge()
    {
        managed.RemoveAll(lamp => !lamp.Light.Lives());
        heroes.RemoveAll(hero => !hero.Beam.Lives());
        hosts.RemoveAll(lamps => !lamps.Host.Lives());
    }

    static void DimManaged()
    {
        for (int i = managed.Count - 1; i >= 0; i--)
        {
            var (light, intensity) = managed[i];
            if (light.Lives()) light.Intensity = LightK(light.Object.Position.X) * intensity;
            else managed.RemoveAt(i);
        }
    }

    /// <summary>A floodlight that comes on in the dark.</summary>
    /// <param name="angle">Direction of the cone in degrees: 0 is up, 180 down, 90 left.</param>
    /// <param name="width">The cone's opening in degrees; 360 shines everywhere.</param>
    /// <param name="power">Strength in full darkness, before the settings' factor.</param>
    /// <param name="core">Pixels from the lamp within which the light is full.</param>
    /// <param name="robot">Whether the settings for robots' lamps say how bright it is, and not those for buildings.</param>
    public static Light2D Flood(SceneObject owner, Vector2 at, float angle, float width, float range, Color col, float power,
        float core = 0, bool robot = false)
    {
        var light = NewLight(owner, at, col, "flood", falloff: 0.55f);
        light.OuterRadius = Math.Max(range, 1);
        light.InnerRadius = core < 0 ? 0 : Math.Min(core, light.OuterRadius - 1);
        // The inner angle holds only until Floods runs: then the settings say how soft the cone is.
        if (width < 360) (light.OuterAngle, light.InnerAngle) = (width, 0.4f * width);
        light.Object.LocalAngle = angle;
        floods.Add((light, power, width, robot));
        return light;
    }

    static void Floods()
    {
        float house = Math.Max(Cfg.floodPower, 0), robots = Math.Max(Cfg.robotLight, 0);
        float full = 1 - Maths.Clamp01(Cfg.floodSoft);
        for (int i = floods.Count - 1; i >= 0; i--)
        {
            var (light, power, width, robot) = floods[i];
            if (!light.Lives())
            {
                floods.RemoveAt(i);
                continue;
            }
            if (width < 360) light.InnerAngle = width * full;
            Shine(light, power * LightK(light.Object.Position.X) * (robot ? robots : house));
        }
    }

    /// <summary>Makes a light that stays dark until the light model first runs.</summary>
    static Light2D NewLight(SceneObject owner, Vector2 at, Color color, string name, float falloff)
    {
        var light = World.MakeLight(owner, at, intensity: 0, color, scale: 1, managed: false);
        light.Object.Name = name;
        light.Falloff = falloff;
        light.Enabled = false;
        return light;
    }

    static void Shine(Light2D light, float intensity)
    {
        light.Intensity = intensity;
        bool on = intensity > FAINT;
        if (light.Enabled != on) light.Enabled = on;
    }

    /// <summary>Returns how strongly a player's own light shines: "day" (0 to 1) in full daylight, 1 in the dark.</summary>
    static float OwnLightK(float day, int seat, Light2D light) =>
        Maths.Lerp(Maths.Clamp01(day), 1, Math.Max(SkyDark, PlaceDark(seat, light.Object.Position.X)));
}
