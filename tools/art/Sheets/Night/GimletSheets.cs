using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A fish of the sand with a drill for a snout. It swims stretched out with only its fin showing, and stands on its curled tail
/// to strike. The sheets reach into the ground, where the game shows them as a shadow.
/// </summary>
static class GimletSheets
{
    /// <summary>
    /// Under: pixels of a sheet that lie under the ground line. Deep: pixels by which the fish swims lower than it stands.
    /// </summary>
    const int Under = 26, Deep = 23;

    static readonly Skin Hide = SkinOf(Blue).Lightened(.15f).Wet(), Fin = SkinOf(Orchid).Rays(angle: .5f).Lightened(.35f);

    /// <summary>
    /// The spine from the tip of the tail to the head. Curled: a point's place while the fish stands. Stretched: its x while the
    /// fish swims.
    /// </summary>
    static readonly (Vector2 Curled, float Stretched, float Radius)[] Spine =
    [
        (V(-23, 12), -30, 1.4f), (V(-22, 5), -24, 2.6f), (V(-15, 3.6f), -17, 3.8f), (V(-9, 9), -10, 5), (V(-3, 15), -3, 6.4f),
        (V(4, 14.5f), 4, 7),
    ];

    /// <param name="At">Pixels by which the whole fish has moved.</param>
    /// <param name="Tilt">Radians by which its head is raised.</param>
    /// <param name="Curl">0 stretched out, 1 on its tail.</param>
    /// <param name="Armed">How far drill and fin are put out: 1 to strike, a bit more for a moment.</param>
    /// <param name="Lunge">Pixels by which the head goes ahead of the tail.</param>
    /// <param name="Sand">How high the sand is heaped over the fish: 1 while it swims.</param>
    readonly record struct Fish(Vector2 At, float Tilt = 0, float Curl = 1, float Armed = 1, float Lunge = 0, float Sand = 0);

    static readonly Fish Swims = new(V(0, -Deep), Curl: 0, Armed: 0, Sand: 1);

    public static readonly Sheet[] All =
    [
        Loop("swim", frames: 12, _ => Swims),
        Loop("retreat", frames: 8, _ => Swims with { Tilt = .05f, Sand = .7f }),
        Loop("hold", frames: 8, k => new(default, Lunge: MathF.Sin(k * MathF.Tau))),
        Act("rise", frames: 12, k => new(V(3 * k, Deep * (Eased(k, from: -.1f, to: .7f) - 1) + 5 * Hump(k * 1.6f - .6f)),
            Tilt: .6f * Hump(k), Curl: Eased(k, .4f, 1), Armed: 0, Sand: 1.6f * (1 - Eased(k, .4f, 1)))),
        Act("form", frames: 6, k => new(default, Armed: k + .25f * Hump(k))),
        Act("hop", frames: 10, k => new(V(28 * k, 11 * Hump(k)), Tilt: .3f * MathF.Sin(k * MathF.Tau), Curl: 1 - .8f * Hump(k)),
            ahead: 62),
        Act("strike", frames: 16, Striking),
        Act("dive", frames: 12, k => new(V(8 * k, 5 * Hump(k * 2.5f) - Deep * Eased(k, .2f, .9f)),
            Tilt: -.6f * Hump(k), Curl: 1 - Eased(k, 0, .6f), Armed: 1 - k, Sand: Eased(k, .15f, .5f) + .6f * Hump(k))),
        Act("alert", frames: 6, k => new(V(-2.5f * k, 0), Tilt: .45f * Hump(k * .9f), Armed: 1 + .3f * Hump(k),
            Lunge: -3 * Hump(k))),
        Act("peek", frames: 14, k => Peeking(Eased(k, .05f, .3f) - Eased(k, .7f, .95f))),
    ];

    public static readonly Sheet Portrait = new("portrait_gimlet", 66, 36, frames: 1, foot: (33, 2),
        (c, _) => Body(c, new(default), time: 0));

    static Sheet Loop(string name, int frames, Func<float, Fish> at) =>
        new($"gimlet_{name}", 80, 62, frames, foot: (44, 0),
            (c, frame) => Paint(c, at(frame / (float)frames), time: frame / (float)frames));

    /// <param name="at">The pose at a share of the sheet, from 0 in its first frame to 1 in its last.</param>
    /// <param name="ahead">Pixels of the sheet in front of the fish's place.</param>
    static Sheet Act(string name, int frames, Func<float, Fish> at, int ahead = 44) =>
        new($"gimlet_{name}", 44 + ahead, 74, frames, foot: (44, 0),
            (c, frame) => Paint(c, at(frame / (frames - 1f)), time: frame / 6f));

    /// <summary>Draws back, lands with frame 6 (Gimlet.HIT_FRAME), and bores on.</summary>
    static Fish Striking(float k)
    {
        float back = Eased(k, 0, .25f) - Eased(k, .25f, .38f), thrust = Eased(k, .25f, .38f) - Eased(k, .72f, 1);
        return new(V(2 * thrust, -2 * thrust), Tilt: .12f * back - .06f * thrust, Curl: 1 - .35f * thrust,
            Lunge: 7 * thrust - 5 * back);
    }

    static Fish Peeking(float up) => Swims with { At = V(0, 14 * up - Deep), Tilt = .42f * up, Sand = 1 - .3f * up };

    /// <param name="time">Number of tail beats since the sheet's start. The drill turns twice in each.</param>
    static void Paint(Canvas canvas, Fish fish, float time)
    {
        var c = ((Pose)canvas).Moved(0, Under);
        Body(c.Moved(fish.At.X, fish.At.Y).Turned(2, 14, fish.Tilt), fish, time);
        if (fish.Sand < .1f) return;
        foreach (var (x, r, lag) in ((float, float, float)[])[(-15, 6, .6f), (-5, 7, .3f), (8, 10, 0)])
            c.Grow(Egg(x + fish.At.X, 0, r, fish.Sand * r * (.3f + .07f * MathF.Sin((time - lag) * MathF.Tau))).Above(0),
                SkinOf(DesertRamps.Sand).Lightened(.15f), relief: Relief.Soft);
    }

    static void Body(Pose c, Fish fish, float time)
    {
        // The spine: straight and waving while it swims, or curled.
        var knots = Spine.Select((knot, i) =>
        {
            var swimming = V(knot.Stretched, 14.5f + (5 - i) * .8f * MathF.Sin(time * MathF.Tau + i * 1.1f));
            return Knot(Vector2.Lerp(swimming, knot.Curled, fish.Curl) + V(fish.Lunge * Eased(i, 1, 4), 0), knot.Radius);
        }).ToArray();
        var (tailX, tailY, _) = knots[0];
        var head = c.Moved(fish.Lunge, 0);
        float flare = 2 * fish.Armed - 2, flick = .2f * MathF.Sin(time * MathF.Tau);
        // Tail and back fin.
        c.Moved(tailX, tailY).Turned(0, 0, 1.1f * (1 - fish.Curl) + flick)
            .Grow(Shape((1, -2), (-7, 1), (-7, 7), (-2, 4), (2, 9), (4, 3)), Fin);
        head.Grow(Shape((-3, 15), (-16, 18), (-12, 21), (-14 + flare, 27), (-7, 25), (-5 + 2 * flare, 33), (2, 21)), Fin);
        c.Grow(Limb(knots), Hide.Plates(step: 5).Belly(Bone, side: -.5f));
        head.Grow(Egg(3.5f, 14.5f, 7.5f, 7.4f), Hide.Belly(Bone, side: -.55f));
        // The drill, and the fin below.
        head.Grow(Shape((10, 13.5f), (10, 19 + fish.Armed), (24 + 6 * fish.Armed, 13), (10, 8 - fish.Armed)), Thread(time * 2));
        head.Turned(-2, 10, flick).Grow(Shape((-2, 10), (0, 5), (-3, 1), (-8, 3), (-5, 8)), Fin);
        head.Eye(4.5f, 16.5f, 3.8f, ember: 2.3f, lid: .2f, slant: .5f);
        head.Stroke(Plum, Tone.Outline, (1, 10), (3, 9), (8, 9));
        head.Teeth(4, 8, step: 2, slope: 0, -1, -1);
    }

    /// <summary>The drill's thread after this number of turns.</summary>
    static Skin Thread(float turns)
    {
        const float pitch = 4.4f;
        var screw = Mask.Rings(pitch, twist: .55f, deep: 2, Plum);
        return new((s, light) => screw.DabAt(s with { Place = s.Place + V(turns * pitch, 0) }, light));
    }
}
