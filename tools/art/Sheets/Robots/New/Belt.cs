using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The belt of a track, which runs round wheels of one size.</summary>
/// <param name="radius">Pixels from a hub to the belt's outer side.</param>
/// <param name="pitch">Pixels from one lug to the next.</param>
/// <param name="hubs">The wheels' middles, counter-clockwise.</param>
sealed class Belt(float radius, float pitch, params Vector2[] hubs)
{
    /// <summary>The belt and all that it runs round.</summary>
    public Form Whole => Within(0);

    /// <summary>What the belt runs round.</summary>
    /// <param name="thick">Pixels from the belt's outer side to its inner one.</param>
    public Form Inside(float thick) => Within(thick);

    /// <summary>The lugs, when the belt has moved on by some pixels.</summary>
    public Form Lugs(float rolled, float thick)
    {
        // A whole number of them fits on the belt.
        float length = Length, step = length / MathF.Round(length / pitch);
        return Whole.Less(Inside(thick)).Only(p => (Place(p).Along + rolled * step / pitch + 2 * length) % step < step / 2);
    }

    Form Within(float inset)
    {
        var room = V(radius, radius);
        return new(hubs.Aggregate(Vector2.Min) - room, hubs.Aggregate(Vector2.Max) + room,
            p => Place(p).Out < radius - inset ? Vector3.UnitZ : null);
    }

    float Length => Enumerable.Range(0, hubs.Length).Sum(i => Vector2.Distance(hubs[i], Next(i))) + MathF.Tau * radius;

    Vector2 Next(int i) => hubs[(i + 1) % hubs.Length];

    /// <summary>Where a point lies: pixels along the belt, and pixels out from the line through the hubs.</summary>
    (float Along, float Out) Place(Vector2 p)
    {
        float passed = 0;
        for (int i = 0; i < hubs.Length; i++)
        {
            Vector2 way = Next(i) - hubs[i], along = Vector2.Normalize(way), outward = V(along.Y, -along.X), from = p - hubs[i];
            float at = Vector2.Dot(from, along), off = Vector2.Dot(from, outward);
            if (off > 0 && at >= 0 && at <= way.Length()) return (passed + at, off);
            passed += way.Length();

            // Round the next hub.
            var after = Vector2.Normalize(Next((i + 1) % hubs.Length) - Next(i));
            float bend = Angle(along, after), turned = Angle(outward, p - Next(i));
            if (turned >= 0 && turned <= bend) return (passed + turned * radius, Vector2.Distance(p, Next(i)));
            passed += bend * radius;
        }
        return (0, 0);
    }

    static float Angle(Vector2 from, Vector2 to) => MathF.Atan2(from.X * to.Y - from.Y * to.X, Vector2.Dot(from, to));
}
