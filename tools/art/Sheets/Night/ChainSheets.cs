using static Tarnwel.Art.ChainBones;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Timing;
using static Tarnwel.ChainData;

namespace Tarnwel.Art;

/// <summary>
/// The chain in each of its ten lengths, which are numbers of bones, the skull counted. On a path every vertebra follows where
/// the skull has been.
/// </summary>
static class ChainSheets
{
    /// <summary>Pixels that the chain crawls while one wave runs through it, more or less.</summary>
    const float Stride = 17;

    /// <summary>Pixels by which the way over a wall rises. Chains climb only walls of the first level.</summary>
    const float WallHigh = 20;

    /// <summary>Radius of a turn's hairpin in pixels.</summary>
    const float TurnRadius = 5;

    /// <summary>
    /// The way over a wall that stands at 0, a point for each pixel of it; it begins a whole chain before the climb.
    /// </summary>
    static readonly List<Vector2> Arch = LayArch();

    public static readonly Sheet[] All = [.. Enumerable.Range(1, 10).SelectMany(bones => (Sheet[])
    [
        Act("crawl", bones, high: 28,
            (c, frame) => Paint(c, Row(bones, phase: frame / (float)FRAMES), frame / (float)FRAMES, Pant(frame / (float)FRAMES))),
        Act("bite", bones, high: 34, (c, frame) => Bite(c, bones, frame / (FRAMES - 1f))),
        Act("regrow", bones, high: 28,
            (c, frame) => Paint(c, Row(bones, phase: 0), phase: 0, gape: .2f + .5f * Hump(frame / 8f - .9f),
                grown: Eased(frame, 0, 11))),
        Act("crumble", bones, high: 32, (c, frame) => Crumble(c, bones, frame / (FRAMES - 1f))),
        .. Path("climb", bones, CLIMB_FRAMES[bones],
            left: (int)CLIMB_FROM - Length(bones), right: CLIMB_TO[bones] + 16, high: 54,
            (c, k) => Climb(c, bones, k)),
        .. Path("turn", bones, TURN_FRAMES[bones], left: Math.Min(TURN_TO[bones] - 16, -Length(bones)), right: 26, high: 38,
            (c, k) => Turn(c, bones, k)),
    ])];

    public static readonly Sheet Portrait = new("portrait_chain", 48, 28, frames: 1, foot: (31, 2),
        (c, _) => Paint(c, Row(bones: 4, phase: 0), phase: 0, gape: .5f));

    /// <summary>
    /// Pixels from the skull back to a vertebra; the skull is 0. The game has them as Chain.HEAD_GAP and Chain.GAP.
    /// </summary>
    static float Behind(int i) => i == 0 ? 0 : 1 + 6.5f * i;

    /// <summary>Pixels from the skull back to the left edge of the picture.</summary>
    static int Length(int bones) => (int)Behind(bones - 1) + 14;

    /// <summary>Radians by which the jaw hangs as the chain pants.</summary>
    static float Pant(float phase) => .22f + .1f * MathF.Sin(phase * MathF.Tau);

    /// <summary>How far a bone is above its path: at the height of the cord, which a wave raises and lowers.</summary>
    static Vector2 Ripple(int i, float phase) => V(0, CordHeight + (i == 0 ? .7f : 1.3f) * MathF.Sin(phase * MathF.Tau - i * .95f));

    static Link[] Row(int bones, float phase) =>
        [.. Enumerable.Range(0, bones).Select(i => new Link(Ripple(i, phase) - V(Behind(i), 0)))];

    static Sheet Act(string name, int bones, int high, Action<Canvas, int> paint) =>
        new($"chain_{name}_{bones}", Length(bones) + 20, high, FRAMES, foot: (Length(bones), 2), paint);

    /// <param name="paint">Gets the share of the whole act that is over, 0 to 1; the act is split over several sheets.</param>
    static IEnumerable<Sheet> Path(string name, int bones, int frames, int left, int right, int high,
        Action<Canvas, float> paint) => Enumerable.Range(0, (frames + PART - 1) / PART).Select(part =>
            new Sheet($"chain_{name}_{bones}_p{part}", right - left, high, Math.Min(PART, frames - part * PART), foot: (-left, 2),
                (c, frame) => paint(c, (part * PART + frame) / (frames - 1f))));

    /// <summary>Rears with open jaws, shuts them by frame 6, the game's Chain.BITE_FRAME, and shakes what it has got.</summary>
    static void Bite(Canvas c, int bones, float k)
    {
        float rear = Eased(k, from: 0, to: .27f) - Eased(k, .3f, .4f), lunge = Eased(k, .3f, .4f) - Eased(k, .7f, 1);
        float shake = lunge * MathF.Sin(k * 32) * .2f;
        var links = Row(bones, phase: 0);
        for (int i = 0; i < Math.Min(bones, 4); i++)
            links[i] = new(links[i].At + V(4 * lunge - 3 * rear, 6 * rear) * (1 - i / 4f) * (1 - i / 4f),
                (.35f * rear + shake) / (1 + i));
        Paint(c, links, phase: 0, .2f + .75f * rear - .25f * lunge);
    }

    /// <summary>The cord between the bones is gone; they jump apart, fall and sink into the sand.</summary>
    static void Crumble(Canvas c, int bones, float k)
    {
        var layer = c.Layer();
        for (int i = bones - 1; i >= 0; i--)
        {
            float fall = Math.Clamp(k * 2.2f - i * .05f, 0, 1), way = Noise.Roll(i, 4) * 2 - 1;
            var at = V(4 * way * fall - Behind(i), CordHeight + 5 * Hump(fall) - 6 * fall - Eased(k, .6f, 1.05f) * (i == 0 ? 14 : 8));
            var bone = new Link(at, fall * (i == 0 ? -.3f : MathF.CopySign(1.4f, way))).On(layer);
            if (i == 0) Skull(bone, .2f + .5f * Hump(fall), alive: k < .25f);
            else Vertebra(bone, i);
        }
        c.Take(layer, (_, y) => y >= 0);
    }

    static List<Vector2> LayArch()
    {
        List<Vector2> points = [V(-100, 0)];
        for (float x = -100; x < 120; x += .02f)
        {
            var p = V(x, WallHigh * (1 - Eased(Math.Abs(x), 9, -CLIMB_FROM)));
            if (Vector2.Distance(p, points[^1]) >= 1) points.Add(p);
        }
        return points;
    }

    static void Climb(Canvas c, int bones, float k)
    {
        float head = float.Lerp(Arch.FindIndex(p => p.X >= CLIMB_FROM), Arch.FindIndex(p => p.X >= CLIMB_TO[bones]), k);
        float phase = float.Lerp(CLIMB_PHASE[bones] / (float)FRAMES,
            MathF.Round(CLIMB_FRAMES[bones] * PATH_STEP / Stride), k);
        Paint(c, [.. Enumerable.Range(0, bones).Select(i =>
        {
            int at = (int)MathF.Round(head - Behind(i));
            var along = Arch[at + 3] - Arch[at - 3];
            return new Link(Arch[at] + Ripple(i, phase), MathF.Atan2(along.Y, along.X) * .85f);
        })], phase, Pant(phase));
    }

    /// <summary>A hairpin towards the viewer, in which it rears up, and then back along its own body.</summary>
    static void Turn(Canvas c, int bones, float k)
    {
        // Pixels: the skull's whole way, the hairpin, and the straight way ahead before it.
        float all = (TURN_FRAMES[bones] - 1) * PATH_STEP, bend = MathF.PI * TurnRadius;
        float ahead = (all + TURN_TO[bones] - bend) / 2;
        // A whole number of waves, so that the chain ends as a crawl begins.
        float phase = k * MathF.Round(all / Stride);
        Paint(c, [.. Enumerable.Range(0, bones).Select(i =>
        {
            float s = k * all - Behind(i), angle = Math.Clamp((s - ahead) / TurnRadius, 0, MathF.PI);
            float x = Math.Min(s, ahead) + TurnRadius * MathF.Sin(angle) - Math.Max(0, s - ahead - bend);
            // Long chains rear up higher.
            return new Link(V(x, (bones > 5 ? 9 : 4) * Hump(s / (2 * ahead + bend))) + Ripple(i, phase), 0, MathF.Cos(angle));
        })], phase, Pant(phase));
    }
}
