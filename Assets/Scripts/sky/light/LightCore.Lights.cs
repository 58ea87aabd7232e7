namespace Tarnwel;

// Lights that things carry. The model dims them by day.
public static partial class LightCore
{
    /// <summary>A mast's own cone of light.</summary>
    public sealed class MastLamp
    {
        [Unbuilt] public void Aim(Vector2 tip, float length, float open) { }
    }

    [Unbuilt] public static MastLamp Mast(SceneObject owner, int seat = 0, bool hero = false) => null;
    [Unbuilt] public static void Manage(Light2D light, float intensity) { }
    [Unbuilt] public static void Purge() { }

    /// <summary>A floodlight that comes on in the dark.</summary>
    /// <param name="width">The cone's opening in degrees; 360 shines everywhere.</param>
    /// <param name="core">Up to here the light is full.</param>
    [Unbuilt]
    public static Light2D Flood(SceneObject owner, Vector2 at, float angle, float width, float range, Color col, float power,
        float core = 0, bool robot = false) => null;

    /// <summary>The headlight and the glow around a hero.</summary>
    [Unbuilt]
    public static void HeroLights(SceneObject hero, Vector2 beamAt, Vector2 haloAt, Color beamCol, Color haloCol,
        Func<bool> beamOn, Func<bool> haloOn, Func<int> seat, out Light2D beam, out Light2D halo)
    {
        beam = null;
        halo = null;
    }

    [Unbuilt] public static Vector2 LampAt(Vector2 visor, int facing) => default;
    [Unbuilt] public static float BeamAngle(int facing) => 0;
}
