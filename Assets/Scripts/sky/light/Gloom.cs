namespace Tarnwel;

/// <summary>Stretches of the map that are darker than the sky, like forests and wrecks.</summary>
public static class Gloom
{
    [Party] static readonly List<(Destroyable Owner, Func<Vector3> Zone)> zones = [];

    /// <summary>Adds a dark stretch, which lasts as long as its owner.</summary>
    /// <param name="zone">Returns its left and right edge (world x) and its strength (0 to 1); called whenever At is.</param>
    public static void Add(Destroyable owner, Func<Vector3> zone) => zones.Add((owner, zone));

    /// <summary>Returns how dark a place is: 0 in the open (and for NaN), 1 in the deepest dark.</summary>
    public static float At(float x)
    {
        if (float.IsNaN(x)) return 0;
        float deepest = 0, ramp = Math.Max(GameConfig.I.light.gloomRamp, 1);
        for (int i = zones.Count - 1; i >= 0; i--)
        {
            if (!zones[i].Owner.Lives())
            {
                zones.RemoveAt(i);
                continue;
            }
            var zone = zones[i].Zone();
            float inside = Math.Min(x - zone.X, zone.Y - x);
            if (inside > 0) deepest = Math.Max(deepest, Maths.Clamp01(zone.Z) * Ease.Smooth(inside / ramp));
        }
        return deepest;
    }
}
