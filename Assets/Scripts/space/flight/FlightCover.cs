using System.Collections;

namespace Tarnwel;

/// <summary>A photo that covers the screen while one world goes and the next one comes.</summary>
[NotSaved("обложка перелёта: живёт, пока мир грузится")]
public sealed partial class FlightCover : Component
{
    public static FlightCover I;

    public static bool Active => I.Lives();

    /// <summary>A photo waits for the next world.</summary>
    [Unbuilt] public static bool Pending => false;

    /// <summary>The loader's frame, or -1.</summary>
    [Unbuilt] public static float HeldAt => -1;

    /// <summary>Takes the photo, in steps.</summary>
    /// <param name="span">The share of the way that this load is.</param>
    [Unbuilt] public static IEnumerator Shoot(World w, ShuttleBay bay, OrbitalPlatform platform, float span) { yield break; }
    [Unbuilt] public static void Depart() { }
    [Unbuilt] public static void Cancel() { }

    /// <summary>Covers one more load.</summary>
    [Unbuilt] public static void Relay() { }

    /// <summary>Shows what waits; false when nothing does.</summary>
    [Unbuilt] public static bool Raise(SceneObject parent) => false;
    [Unbuilt] public void Step(float k, float dt) { }

    /// <summary>There is nothing under the cover to go on with.</summary>
    [Unbuilt] public static void Abandon() { }
}
