using System.Runtime.InteropServices;

namespace Tarnwel;

/// <summary>Stretches of the map that are darker than the sky, like forests and wrecks.</summary>
public static class Gloom
{
    [Party] static readonly List<(Destroyable Owner, float Left, float Right, Func<float> Strength)> zones = [];

    /// <summary>Adds a dark stretch, which lasts as long as its owner.</summary>
    /// <param name="left">World x of its left edge.</param>
    /// <param name="strength">Returns how dark it is, 0 to 1.</param>
    public static void Add(Destroyable owner, float left, float right, Func<float> strength)
    {
        zones.RemoveAll(static zone => !zone.Owner.Lives());
        zones.Add((owner, left, right, strength));
    }

    /// <summary>Returns how dark a place is: 0 in the open (and for NaN), 1 in the deepest dark.</summary>
    public static float At(float x)
    {
        if (float.IsNaN(x)) return 0;
        float deepest = 0, ramp = Math.Max(GameConfig.I.light.gloomRamp, 1);
        foreach (ref readonly var zone in CollectionsMarshal.AsSpan(zones))
        {
            float inside = Math.Min(x - zone.Left, zone.Right - x);
            if (inside > 0 && zone.Owner.Lives())
                deepest = Math.Max(deepest, Maths.Clamp01(zone.Strength()) * Ease.Smooth(inside / ramp));
        }
        return deepest;
    }
}
