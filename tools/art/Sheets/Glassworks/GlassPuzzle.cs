using static Tarnwel.Art.Form;
using static Tarnwel.Art.Landmark;
using static Tarnwel.Art.LandmarkRamps;
using static Tarnwel.Art.Shapes;
using static Tarnwel.GlassworksKit;

namespace Tarnwel.Art;

/// <summary>
/// The puzzle at the glassworks: mirrors, dials, gears, the lens, and the plug of glass in the arch, which the lens melts. Names
/// that end in N are GlassworksKit's numbers of frames.
/// </summary>
static class GlassPuzzle
{
    /// <summary>A mirror's hinge, measured from its sheet's foot.</summary>
    static readonly Vector2 Pivot = V(.5f, 27.5f);

    /// <summary>
    /// Angle at which the first dead mirror hangs, in radians clockwise from straight up. The others hang a little lower.
    /// </summary>
    const float Hanging = 2.15f;

    public static readonly Sheet
        Dead = Arms("glass_mirror_dead", 3, i => (Hanging + i * .12f, 0)),
        Waking = Arms("glass_mirror_wake", 3 * WakeN, frame => Wake(mirror: frame / WakeN, (frame % WakeN + 1f) / WakeN)),
        Turning = Arms("glass_mirror_turn", TurnN, frame => (TurnA0 + TurnStep * frame, 1)),
        Cabinet = new("glass_mirror_box", 13, 15, NeedleN, foot: (6, 0), Dialled, outlined: false, midPixel: true),
        GearA = Wheel("glass_gears_a", way: 1), GearB = Wheel("glass_gears_b", way: -1),
        Burning = new("glass_lens", 32, 32, HeatN, foot: (16, 3), (c, frame) => HeatedLens(c, frame / (HeatN - 1f)),
            outlined: false),
        Stopper = new("glass_plug", 96, 80, MeltN, foot: (48, 2), (c, frame) => Melted(c, step: frame * 23f / (MeltN - 1)),
            outlined: false);

    /// <summary>
    /// A mirror wakes: it jerks, swings up a little too far, and shakes off its dust. Returns its angle, and how clean it is by then.
    /// </summary>
    static (float, float) Wake(int mirror, float t)
    {
        // After a fifth of the time, u goes from -1 to 0, and "way" from 0 a little beyond 1 and back to it.
        float u = Math.Max(0, t - .2f) / .8f - 1, way = 1 + u * u * (2.2f * u + 1.2f) + (t < .2f ? .06f * MathF.Sin(t * 40) : 0);
        return (float.Lerp(Hanging + mirror * .12f, PosAngle[mirror][Start[mirror]], way), t);
    }

    /// <summary>Makes a sheet of a mirror on its arm.</summary>
    /// <param name="pose">
    /// Returns for a frame the arm's angle, in radians clockwise from straight up, and how clean the mirror is, 0 to 1.
    /// </param>
    static Sheet Arms(string name, int frames, Func<int, (float Angle, float Clean)> pose) =>
        new(name, 64, 62, frames, foot: (32, 4), (c, i) =>
    {
        var (angle, clean) = pose(i);
        var p = new Piece(-32, -4, 64, 62);
        Form Swung(Form form) => form.Moved(Pivot.X, Pivot.Y).Turned(Pivot, -angle);
        p.AddSmooth(Swung(Drum(-1.5f, -8, 3, 26)), Brass.Brighter(.5f));
        p.Add(Swung(Ball(V(0, -9), 3.6f)), Ramp.Steel.Brighter(.5f));
        p.Add(Swung(Ball(V(0, 18.5f), 15, 6.5f)), Brass.Brighter(clean - .5f), relief: 2);
        SetTones(p, Swung(Ball(V(0, Arm), 13, 4.2f)), Cobalt, (q, _) => 1.6f + clean * 2.6f - MathF.Pow((q.X - 10) / 14, 2) * clean);
        p.PivotPin(Pivot, 3.6f);
        p.Put(c, relief: 0);
    });

    static void Dialled(Canvas c, int frame)
    {
        float needle = float.DegreesToRadians(NeedleA0 + NeedleStep * frame);
        var (p, dial) = (new Piece(-6, 0, 13, 15), V(-.5f, 7.5f));
        p.Mark(Poly(-6, 0, -6, 15, 3, 15, 4, 14, 7, 14, 7, 0), Gloom.Darker(1));
        p.Add(Box(-5, 1, 11, 12).Or(Box(-5, 12, 7, 2)), RedPaint.Brighter(.5f), relief: 0);
        // The dial with its green mark and the needle.
        p.Mark(Ball(dial, 4.4f).Flat(), Ramp.Ivory.Brighter(2));
        p.Dot(-3, 10, Ramp.Leaf, Tone.Base);
        p.Wire(dial, dial + 3 * V(MathF.Sin(needle), MathF.Cos(needle)), Gloom, Tone.Shadow);
        p.Put(c, relief: 0);
    }

    static Sheet Wheel(string name, int way) => new(name, 28, 28, GearN, foot: (14, 14), (c, frame) =>
    {
        var p = new Piece(-14, -14, 28, 28);
        p.Add(Ball(default, 12).Flat().Only(IsMetal), Ramp.Copper.Brighter(.5f));
        p.Put(c, relief: 0);

        // Ten teeth outside, a rim, five spokes and a hub.
        bool IsMetal(Vector2 q)
        {
            float r = q.Length(), angle = Bearing(q) + way * frame * MathF.Tau / 5 / GearN;
            return r > 9.5f ? MathF.Sin(angle * 10) > 0 : r is > 6.5f or < 3 || MathF.Sin(angle * 5) > .5f;
        }
    });

    static void HeatedLens(Canvas c, float heat)
    {
        var (p, at) = (new Piece(-16, -3, 32, 32), Lens - LensSprite);
        p.AddSmooth(Ring(at, 13.5f, 9), Brass.Brighter(.5f + MathF.Floor(heat * 2) / 2), relief: 2);
        BlownGlass(p, Ball(at, 9.5f), Aqua);
        if (heat > 0) SetTones(p, Ball(at, 1 + 8.5f * heat), Ember, (_, n) => 1.2f + heat + n.Z * (.6f + 1.4f * heat));
        p.Put(c, relief: 0);
    }

    /// <summary>
    /// The plug melts in steps from 0 to 23, like the game's glow (GlassMelt.STEPS): the cracks light up, the top sinks, the
    /// puddle spreads and sets.
    /// </summary>
    static void Melted(Canvas c, float step)
    {
        float Between(float from, float to) => Noise.Ease(Math.Clamp((step - from) / (to - from), 0, 1));
        float melt = Between(6, 17), bowl = 7 * MathF.Sin(MathF.PI * Math.Min(1, 1.2f * melt)), hot = Between(0, 5);
        // Pixels below the glass's upper edge, which sags as it sinks.
        float Depth(Vector2 q) => ArchH - 73 * melt - bowl * (1 - q.X * q.X / ArchW / ArchW) - q.Y;
        var p = new Piece(-48, -2, 96, 80);
        var glass = RoundArch(0, 0, ArchW, ArchH).Only(q => Depth(q) > 0);
        SetTones(p, glass, Cobalt, (q, _) => Facet(q).Tone);
        SetTones(p, glass.Only(q => Depth(q) < hot * (Facet(q).Crack ? 60 : 6 + 12 * Noise.At(q.X * .3f, step * .1f))), Ember,
            (q, _) => Math.Max(1.5f, 4 - Depth(q) / 9));
        if (step == 0) Twinkle(p, V(-14, 60), arm: 3);
        if (step >= 8)
        {
            float half = 32 + 12 * Between(8, 20), set = Between(18, 23);
            var puddle = Box(-half, -1, 2 * half, 5).Only(q => q.Y < 3.6f - 3 * MathF.Pow(q.X / half, 4));
            SetTones(p, puddle, Cobalt, (q, _) => q.Y > 2 && Noise.At(q.X * .2f) > .5f ? 4 : 1.5f + q.Y * .5f);
            SetTones(p, puddle.Only(q => MathF.Abs(q.X) < half * (1 - set)), Ember, (q, _) => 3 - set * 2 + q.Y * .2f);
        }
        p.Put(c, relief: 0);
    }

    /// <summary>The plug is cracked into facets, one around each of these points.</summary>
    static readonly Vector2[] FacetMiddles =
        [.. Enumerable.Range(0, 15).Select(i => V(-32 + (i % 3 + Noise.Roll(i)) * 21, (i / 3 + Noise.Roll(i, 1)) * 16))];

    static (float Tone, bool Crack) Facet(Vector2 q)
    {
        var (near, first, second) = (FacetMiddles[0], float.MaxValue, float.MaxValue);
        foreach (var middle in FacetMiddles)
        {
            float far = (middle - q).Length();
            if (far < first) (near, first, second) = (middle, far, first);
            else second = Math.Min(second, far);
        }
        float tone = .8f + near.Y / 80 + Noise.Hash((int)near.X) * .8f + (q.X - near.X - q.Y + near.Y) * .035f;
        return second - first < 1.1f ? (tone + 1.4f, true) : (tone, false);
    }
}
