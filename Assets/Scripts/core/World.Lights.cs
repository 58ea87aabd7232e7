namespace Tarnwel;

public partial class World
{
    /// <summary>Radius in pixels of a light of scale 1.</summary>
    public const float LIGHT_REACH = 96;

    /// <summary>The light that falls everywhere.</summary>
    public Light2D globalLight;

    void BuildLight()
    {
        globalLight = new SceneObject("GlobalLight", Object).Add<Light2D>();
        globalLight.Kind = LightKind.Global;
        OrbitView.Body(globalLight.Object);
        LightCore.Bind(Object, globalLight);
    }

    /// <summary>Makes a point light on an object. A managed light is the brighter, the darker its place is.</summary>
    public static Light2D MakeLight(SceneObject parent, Vector2 offset, float intensity, Color color, float scale, bool managed = true)
    {
        var light = new SceneObject("light", parent) { LocalPosition = offset }.Add<Light2D>();
        light.Color = color;
        light.Intensity = intensity;
        light.InnerRadius = 0;
        light.Falloff = 0.6f;
        SetLightScale(light, scale);
        if (managed) LightCore.Manage(light, intensity);
        return light;
    }

    /// <summary>Sets how far a light reaches, as a multiple of LIGHT_REACH.</summary>
    public static void SetLightScale(Light2D light, float scale) => light.OuterRadius = scale * LIGHT_REACH;

    /// <summary>Forgets the lights of things that are gone.</summary>
    public static void PurgeLights() => LightCore.Purge();
}
