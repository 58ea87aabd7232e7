using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>One crystal of the salt den: its root, its lean to the right in radians, its length and half its width.</summary>
readonly record struct SaltPrism(float X, float Y, float Angle, float Length, float Half)
{
    /// <summary>Decides its point, chips and flaws. A mirrored crystal keeps it.</summary>
    public int Seed { get; } = (int)(X * 7 + Length);

    /// <summary>1, or −1 for a prism that is mirrored.</summary>
    public int MirrorSign { get; private init; } = 1;

    public Vector2 Root => V(X, Y);
    public Vector2 Axis { get; private init; } = V(MathF.Sin(Angle), MathF.Cos(Angle));
    public Vector2 Tip => Root + Axis * Length;

    /// <summary>The prism mirrored within a width. The light still comes from the left.</summary>
    public SaltPrism Mirrored(float width) =>
        this with { X = width - X, Angle = -Angle, Axis = V(-Axis.X, Axis.Y), MirrorSign = -MirrorSign };

    /// <summary>Turns a point of the sheet into pixels across the crystal, from its axis, and along it, from its root.</summary>
    public Vector2 ToLocal(Vector2 p) => V(Vector2.Dot(p - Root, V(Axis.Y, -Axis.X)), Vector2.Dot(p - Root, Axis));

    /// <summary>Half its width at a distance from its root: it widens towards its point.</summary>
    float Girth(float along) => Half * (.8f + .2f * along / Length);

    /// <summary>Where its faces meet in the tip, from −1 to 1 across the crystal.</summary>
    float Apex => (Noise.Roll(Seed) < .5f ? -.3f : .3f) * MirrorSign - Math.Clamp(Angle, -.3f, .3f);

    /// <summary>Pixels at its end over which it narrows to the tip.</summary>
    float Point => Math.Min(Length * .5f, Half * (Half < 4 ? 3.6f : 1.2f + Noise.Roll(Seed, 2) * 1.3f));

    /// <summary>
    /// From −1 to 1 across the crystal, beyond that outside it. The edges are at −1 and 1 also where they run together in the
    /// point.
    /// </summary>
    float Across(Vector2 place)
    {
        float side = place.X / Girth(place.Y);
        // The share of the point that lies above this place.
        float rest = (Length - place.Y) / (Point * (side < Apex ? 1 + Apex * .6f : 1 - Apex * .6f));
        return rest <= 0 ? 9 : rest >= 1 ? side : Apex + (side - Apex) / rest;
    }

    public bool Has(Vector2 p)
    {
        if (p.Y <= 0) return false;
        var at = ToLocal(p);
        return at.Y > -Half && MathF.Abs(at.X) <= Half && MathF.Abs(Across(at)) <= 1 && !Chipped(at);
    }

    /// <summary>Whether a chip has come off there. Thick crystals lack a few, each 13 pixels long, along their edges.</summary>
    bool Chipped(Vector2 at) => Half > 8 && Noise.Hash((int)(at.Y / 13), Math.Sign(at.X) * MirrorSign, Seed) > .87f
        && MathF.Abs(at.X) > Girth(at.Y) - at.Y % 13 * .26f;

    /// <summary>0 to 2 are the long faces from the left, 3 to 5 those of the point.</summary>
    int Face(Vector2 p)
    {
        var at = ToLocal(p);
        // The height at which the point's faces begin; it varies across the crystal.
        float side = Across(at), shoulder = Length - Point * (1 + .16f * (1 - MathF.Abs(side)) - Apex * .6f * side);
        return (side < -.42f ? 0 : side < .36f ? 1 : 2) + (at.Y > shoulder ? 3 : 0);
    }

    /// <summary>
    /// How bright the crystal is at a point, from about 0 to 1. It is dark at its foot, and a face in shadow lights up towards
    /// its far edge.
    /// </summary>
    public float Light(Vector2 p)
    {
        var (at, face) = (ToLocal(p), Face(p));
        float side = Across(at), high = at.Y / Length, turn = Math.Clamp(Angle + .25f, -.7f, .5f);
        // Each face has its own light. A crystal that leans to the right turns its left faces to the light.
        float light = ((float[])[.6f, .36f, .15f, .86f, .62f, .3f])[face] + (face % 3 - 1) * -turn * .24f + (high - .6f) * .3f;
        if (Half < 4) return light + .1f;
        if (face % 3 == 2 && side > .8f) light += .12f;
        // Slanting streaks, angular lines across the middle face, flaws within, and bright edges between the faces.
        float slant = at.Y + at.X * (face == 1 ? 1.5f : -1.1f) + face * 9 + Seed;
        if (face < 3 && Noise.At(slant * .11f, 0, Seed) > .72f) light += .13f;
        if (face == 1 && (at.Y + MathF.Abs(at.X - Apex * 3) * 2.2f + Seed) % (Half * 2.4f) < 2.2f && high > .35f) light += .13f;
        if (Half > 10 && face < 3 && BossRelief.NearestPoint(V(at.X + at.Y * .4f, at.Y) / V(46, 34), Seed).Border is var flaw)
            light += Noise.At(at.Y * .03f, 1, Seed) < .55f ? 0 : flaw < .03f ? .24f : flaw < .12f ? .09f : 0;
        if (face != Face(p + V(-1, 0)) || face != Face(p + V(0, 1)))
            light = Math.Max(light + .14f, face % 3 == 0 ? 0 : high * .9f);
        return light;
    }
}
