using Tarnwel.Tools;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The covers of the music packs: small posters in the game's ramps. Each method returns the colour at a point, Y up, and asks first
/// what lies in front.
/// </summary>
static class Covers
{
    const int Side = 96;

    static readonly Dictionary<string, Func<Vector2, Rgb>> All = new()
    {
        ["yard"] = Yard, ["beacon"] = Beacon, ["tarnwel"] = Dome, ["orbit"] = Orbit, ["roads"] = Roads,
    };

    /// <summary>The clumps of the tree's crown, front first: middle and radius.</summary>
    static readonly (Vector2 At, float Radius)[] Clumps =
        [(V(47, 47), 7), (V(35, 44), 7), (V(61, 43), 7), (V(41, 53), 8), (V(55, 52), 8), (V(48, 58), 6)];

    public static void Make()
    {
        foreach (var (pack, paint) in All)
        {
            var picture = new Picture(Side, Side);
            picture.Each((x, y, _) => paint(V(x + .5f, Side - y - .5f)));
            string folder = Directory.CreateDirectory(Path.Combine(Project.Made, "Music", pack)).FullName;
            picture.Save(Path.Combine(folder, "cover.png"), 1);
        }
    }

    /// <summary>A marimba and its mallets in front of a cogwheel that rises like the sun.</summary>
    static Rgb Yard(Vector2 p)
    {
        // The mallets, then the wooden bars with the rails below them, then the cogwheel.
        foreach (var (head, hand) in ((Vector2, Vector2)[])[(V(31, 50), V(66, 88)), (V(63, 45), V(34, 90))])
        {
            if (Vector2.Distance(p, head) < 6.5f) return Lit(Ramp.RedCloth, (p - head) / 6.5f);
            if (FromLine(p, head, hand) < 1.3f)
                return Ramp.Bark[FromLine(p + V(0, 1), head, hand) < 1.3f ? Tone.Outline : Tone.Base];
        }
        // Every 12 pixels a bar begins, the first at X = 6. across: the column within it. half: half its length. rail: pixels
        // from the nearer of the two rails.
        int bar = (int)(p.X + 6) / 12 - 1, across = (int)(p.X + 6) % 12;
        float half = 17 - bar * 1.5f, rail = MathF.Abs(MathF.Abs(p.Y - 23) - (11 - (p.X - 11) / 12));
        if (bar is >= 0 and < 7 && across < 10 && MathF.Abs(p.Y - 23) < half)
        {
            if (rail < 1 && across is 4 or 5) return Ramp.Ivory[Tone.High];
            bool lit = across == 0 || p.Y > 22 + half, dark = across == 9 || p.Y < 25 - half;
            return Ramp.Copper[dark ? Tone.Shadow : lit ? Tone.High : Noise.At(p.X, p.Y / 9, bar) > .7f ? Tone.Base : Tone.Lit];
        }
        if (rail < 1.5f) return Ramp.Deep[Tone.Shadow];
        var from = p - V(48, 52);
        // rim: the cogwheel's radius in this direction, larger at a tooth than between two.
        float wheel = from.Length(), rim = MathF.Cos(MathF.Atan2(from.Y, from.X) * 12) > 0 ? 38 : 32;
        if (p.Y > 30 && wheel < rim)
            return Ramp.Hazard[wheel is > 24 and < 26 ? Tone.Base : p.Y > 66 + Grain(p) * 6 ? Tone.High : Tone.Lit];
        return Bands(p, p.Y / Side, Ramp.Teal[Tone.Outline], Ramp.Teal[Tone.Shadow], Ramp.Teal[Tone.Base], Ramp.Teal[Tone.Lit]);
    }

    /// <summary>A mast on a hill at night, and its waves.</summary>
    static Rgb Beacon(Vector2 p)
    {
        var lamp = V(58, 66);
        // far: pixels from the lamp. x: pixels beside the mast's axis. half: half the mast's width there.
        float far = Vector2.Distance(p, lamp), x = MathF.Abs(p.X - lamp.X), half = (lamp.Y - p.Y) * .17f;
        // The lamp, the hut's window, mast, hut and hill in one dark colour, the hills behind them, the waves, stars and sky.
        if (far < 3.6f) return Ramp.Alarm[far < 1.6f ? Tone.High : Tone.Base];
        bool brace = MathF.Abs(x - half * MathF.Abs(p.Y % 10 / 5 - 1)) < .8f;
        bool mast = p.Y < lamp.Y && x < half + .8f && (x > half - .8f || brace);
        bool hut = p is { X: > 26 and < 44 } && p.Y < 27 - MathF.Abs(p.X - 35) * .3f;
        if (p is { X: > 31 and < 35, Y: > 19 and < 23 }) return Ramp.Amber[Tone.Base];
        if (mast || hut || p.Y < 19 - (p.X - 52) * (p.X - 52) / 260) return Ramp.Violet[Tone.Outline];
        if (p.Y < 13 + 9 * Noise.At(p.X / 14, 0, seed: 3)) return Ramp.Violet[Tone.Shadow];
        if (far > 6 && far % 11 < 1.3f && x > MathF.Abs(p.Y - lamp.Y) * 1.1f)
            return Ramp.Energy[far < 15 ? Tone.High : far < 36 ? Tone.Base : Tone.Shadow];
        if (p.Y > 50 && Star(p)) return Ramp.Lightning[Tone.Base];
        return Bands(p, (p.Y - 14) / 70, Ramp.Flesh[Tone.Lit], Ramp.Violet[Tone.Lit], Ramp.Violet[Tone.Base],
            Ramp.Violet[Tone.Shadow]);
    }

    /// <summary>The tree under its dome, with dawn behind.</summary>
    static Rgb Dome(Vector2 p)
    {
        // x: pixels beside the picture's middle. glass: pixels from the middle of the dome, whose glass is at 35.
        float x = MathF.Abs(p.X - 48), glass = Vector2.Distance(p, V(48, 36));
        // The ground, the dome's pedestal with a row of lights, the crown, the trunk, the glass and a gleam on it, hills and sky.
        if (p.Y < 10) return Ramp.Deep[p.Y > 9 ? Tone.High : Tone.Shadow];
        if (p.Y < 20 && x < 54 - p.Y)
            return p.Y is > 13 and < 15 && x < 26 && x % 9 < 3 ? Ramp.Energy[Tone.Base]
                : Ramp.SteelDark[p.Y > 18 ? Tone.High : Tone.Shadow];
        foreach (var (at, radius) in Clumps)
        {
            var inside = (p - at) / (radius + 2.5f * Noise.At(p.X / 2, p.Y / 2, seed: 5));
            if (inside.Length() < 1) return Lit(Ramp.Leaf, inside);
        }
        // Pixels to the right of the winding trunk's middle, and half of its width.
        float trunk = p.X - 48 - 1.5f * MathF.Sin(p.Y / 4), thick = 2.2f + 14 / (p.Y - 17);
        if (p.Y is > 19 and < 46 && MathF.Abs(trunk) < thick) return Ramp.Bark[trunk < -thick / 3 ? Tone.Base : Tone.Shadow];
        if (p.Y > 19 && MathF.Abs(glass - 35) < .6f) return Ramp.Glass[p.X < 56 ? Tone.High : Tone.Lit];
        if (MathF.Abs(glass - 31) < .9f && p is { X: < 38, Y: > 52 }) return Ramp.Enamel[Tone.High];
        var back = p.Y < 16 + 16 * Noise.At(p.X / 9, 0, seed: 8) ? Ramp.Flesh[Tone.Base]
            : Bands(p, (p.Y - 22) / 70, Ramp.Amber[Tone.Lit], Ramp.RedCloth[Tone.High], Ramp.Flesh[Tone.Lit],
                Ramp.Violet[Tone.Lit], Ramp.Violet[Tone.Base]);
        return glass < 35 ? back.Mix(Ramp.Glass[Tone.High], .3f) : back;
    }

    /// <summary>The sun comes over the planet's edge; a small ship hangs above it.</summary>
    static Rgb Orbit(Vector2 p)
    {
        Vector2 sun = p - V(66, 39), ship = p - V(30, 68);
        // height: pixels above the planet's edge. glare: distance from the sun, measured so that it has four spikes.
        float height = Vector2.Distance(p, V(34, -52)) - 96,
            glare = MathF.Sqrt(MathF.Abs(sun.X) * .5f) + MathF.Sqrt(MathF.Abs(sun.Y));
        if (glare < 3.9f) return Ramp.Amber[glare < 3.1f ? Tone.High : Tone.Base];
        // The ship is a ball between two solar panels, which lie along the X of "turned".
        var turned = V(ship.X * .92f + ship.Y * .39f, ship.Y * .92f - ship.X * .39f);
        if (ship.Length() < 4) return Lit(Ramp.Ivory, ship / 4);
        if (MathF.Abs(turned.X) is > 5 and < 16 && MathF.Abs(turned.Y) < 3)
            return Ramp.Glass[MathF.Abs(turned.X) % 4 < 1 ? Tone.Shadow : Tone.Lit];
        if (height < 0)
        {
            var ground = Noise.At(p.X / 13, height / 3.5f, seed: 2) > .55f ? Ramp.Rock : Ramp.Teal;
            return Bands(p, sun.Length() / 62, ground[Tone.High], ground[Tone.Lit], ground[Tone.Base], ground[Tone.Shadow],
                ground[Tone.Outline]);
        }
        if (height > 10 && Star(p)) return Ramp.Lightning[Tone.Lit];
        return Bands(p, height / 9 + sun.Length() / 130, Ramp.Cyan[Tone.Lit], Ramp.Glass[Tone.Base], Ramp.Glass[Tone.Shadow],
            Ramp.Violet[Tone.Outline]);
    }

    /// <summary>A road that winds through sand and grass to the snow.</summary>
    static Rgb Roads(Vector2 p)
    {
        // end: height at which the road vanishes. near: from 0 there to 1 at the lower edge. off: pixels from the road's middle.
        const float end = 50;
        float near = 1 - p.Y / end, off = MathF.Abs(p.X - 50 - 24 * near * MathF.Sin(2.6f / (near + .2f))),
            half = .6f + 13 * near * near;
        if (p.Y < end && off < half + 1) return off < half ? Ramp.Dust[Tone.High] : Ramp.Soil[Tone.Base];
        // Sand, grass, and a wood with pointed treetops, which has a gap where the road vanishes.
        (Ramp Ramp, float Top)[] lands =
        [
            (Ramp.Hazard, 19 + 5 * MathF.Sin(p.X / 15 + 1)),
            (Ramp.Leaf, 36 + 4 * MathF.Sin(p.X / 12 + 3.5f)),
            (Ramp.Teal, end + 2 * MathF.Sin(p.X / 8) + (off > 8 ? 3 - MathF.Abs(p.X % 4 - 2) * 2 : 0)),
        ];
        foreach (var (ramp, top) in lands)
            if (p.Y < top) return Bands(p, (top - p.Y) / 17, ramp[Tone.Lit], ramp[Tone.Base], ramp[Tone.Shadow]);
        foreach (var peak in (Vector2[])[V(20, 74), V(80, 70), V(38, 63)])
        {
            if (p.Y > peak.Y - MathF.Abs(p.X - peak.X) * .9f) continue;
            bool snow = p.Y > peak.Y - 6 - 5 * Noise.At(p.X / 2, 0, seed: 4), lit = p.X < peak.X + MathF.Sin(p.Y);
            return snow ? Ramp.Enamel[lit ? Tone.High : Tone.Shadow] : Ramp.Violet[lit ? Tone.Lit : Tone.Base];
        }
        if (Vector2.Distance(p, V(56, 64)) < 11) return Ramp.Amber[Tone.High];
        return Bands(p, (p.Y - end) / 46, Ramp.Amber[Tone.Base], Ramp.Amber[Tone.Lit], Ramp.Teal[Tone.High],
            Ramp.Glass[Tone.Lit]);
    }

    /// <summary>The colour at a share of the way through several; neighbours are woven together where they meet.</summary>
    static Rgb Bands(Vector2 p, float share, params Rgb[] colours) =>
        colours[Math.Clamp((int)(share * colours.Length + Grain(p) * .5f), 0, colours.Length - 1)];

    /// <summary>The weave by which two colours mix, from −0.5 to 0.5.</summary>
    static float Grain(Vector2 p) => Dither.Weave((int)p.X, (int)p.Y) / 15f - .5f;

    /// <summary>A ball's tone at a point of its unit disc, lit from the upper left.</summary>
    static Rgb Lit(Ramp ramp, Vector2 at) => ramp[Math.Clamp((int)(2.7f + 1.5f * (at.Y - at.X * .7f)), Tone.Shadow, Tone.High)];

    static bool Star(Vector2 p) => Noise.At(MathF.Floor(p.X), MathF.Floor(p.Y), seed: 11) > .988f;

    /// <summary>Distance of a point from the line between a and b.</summary>
    static float FromLine(Vector2 p, Vector2 a, Vector2 b) =>
        Vector2.Distance(p, Vector2.Lerp(a, b, Math.Clamp(Vector2.Dot(p - a, b - a) / (b - a).LengthSquared(), 0, 1)));
}
