namespace Tarnwel;

/// <summary>Short bright lights, drawn for one frame: bursts, hits, muzzles, beams. The power runs from 0 to 1.</summary>
public static partial class Flash
{
    /// <param name="soft">Its core glows instead of being a square.</param>
    [Unbuilt] public static void Burst(Vector2 at, float radius, Color col, int order, float power = 1, bool soft = false) { }

    /// <param name="dir">+1 points to the right.</param>
    [Unbuilt] public static void Muzzle(Vector2 at, float dir, Color col, int order, float power = 1) { }
    [Unbuilt] public static void Hit(Vector2 at, Color col, int order, float power = 1) { }

    /// <summary>The walker's energy beam.</summary>
    /// <param name="reach">How far it has grown toward its end.</param>
    /// <param name="crystalFade">As <paramref name="fade"/> when negative.</param>
    [Unbuilt]
    public static void Beam(Vector2 from, Vector2 to, Color col, float phase, int order, float reach = 1, float fade = 1,
        float crystalFade = -1) { }
}
