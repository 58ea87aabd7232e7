namespace Tarnwel;

/// <summary>
/// The planet's way across the sun. It follows the sun's arc, and is exactly so fast that it touches the sun at both ends of the
/// eclipse. Distances are in heights of the view.
/// </summary>
sealed class Transit
{
    /// <summary>Steps of the search for the place where planet and sun touch.</summary>
    const int HALVINGS = 40;

    /// <summary>Place of the planet on the sun's arc, as the share of the day at which the sun is there.</summary>
    public float At;

    /// <summary>Share of the sun that the planet hides.</summary>
    public float Cover;

    /// <summary>How far the dim light that follows the eclipse has come, 0 to 1.</summary>
    public float After;

    /// <summary>The values for which speed was worked out.</summary>
    (float T0, float T1, float Radius, float Aspect, float Edge) speedFor;

    /// <summary>Speed of the planet along the arc, as a multiple of the sun's.</summary>
    float speed;

    /// <param name="t">The share of the day that is over; the eclipse lasts from t0 to t1.</param>
    /// <param name="radius">Radius of the disc that passes in front of the sun.</param>
    /// <param name="aspect">Width of the view, in its heights. In a day the sun crosses that way once.</param>
    /// <param name="edge">Distance of the sun from the top of the view when the day begins and ends.</param>
    public void Follow(float t, float t0, float t1, float radius, float aspect, float edge)
    {
        if (speedFor != (t0, t1, radius, aspect, edge))
        {
            speedFor = (t0, t1, radius, aspect, edge);
            speed = 1 + (Contact(t0, dir: -1) + Contact(t1, dir: 1)) / Math.Max(t1 - t0, 0.01f);
        }
        float middle = (t0 + t1) / 2;
        At = middle + (t - middle) * speed;
        Cover = Overlap(Dist(t, At), Eclipse.SUN_R, radius);
        // The share of the day at which the sun's edge begins to come out from behind the disc.
        float freed = middle + Math.Max(radius - Eclipse.SUN_R, 0) / Math.Max(aspect, 0.01f) / Math.Max(speed - 1, 0.001f);
        After = Ease.Smooth((t - freed) / Math.Max(t1 - freed, 0.01f));
    }

    /// <summary>
    /// Distance along the arc, in shares of the day, at which the disc just touches the sun. The sun is where it stands when the
    /// share tc of the day is over; the disc lies behind it on its way (dir −1) or ahead of it (1).
    /// </summary>
    float Contact(float tc, float dir)
    {
        float low = 0, high = 1;
        for (int i = 0; i < HALVINGS; i++)
        {
            float middle = (low + high) / 2;
            if (Dist(tc, tc + dir * middle) < speedFor.Radius + Eclipse.SUN_R) low = middle;
            else high = middle;
        }
        return (low + high) / 2;
    }

    /// <summary>Distance, in heights of the view, between the sun's places at two shares of the day.</summary>
    float Dist(float a, float b)
    {
        float dx = (a - b) * speedFor.Aspect, dy = Eclipse.Arc(a, speedFor.Edge) - Eclipse.Arc(b, speedFor.Edge);
        return MathF.Sqrt(dx * dx + dy * dy);
    }

    /// <summary>The share of a disc of radius r1 that one of radius r2 hides, with d between their middles.</summary>
    static float Overlap(float d, float r1, float r2)
    {
        if (d >= r1 + r2) return 0;
        if (d <= Math.Abs(r2 - r1)) return r1 <= r2 ? 1 : r2 * r2 / (r1 * r1);
        float kite = MathF.Sqrt(Math.Max(0, (d + r1 + r2) * (d - r1 + r2) * (r1 - d + r2) * (d + r1 - r2))) / 2;
        return Maths.Clamp01((Sector(r1, r2) + Sector(r2, r1) - kite) / (Maths.PI * r1 * r1));

        float Sector(float own, float other) =>
            own * own * Maths.Acos(Math.Clamp((d * d + own * own - other * other) / (2 * d * own), -1, 1));
    }
}
