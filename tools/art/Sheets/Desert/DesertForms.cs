using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Shapes and steps that more than one thing of the desert is made of.</summary>
static class DesertForms
{
    /// <summary>A bent limb that tapers: a rib, a tusk, a neck.</summary>
    public static Form Horn(Vector2 root, Vector2 bend, Vector2 tip, float thick, float thin)
    {
        const int parts = 20;
        (Vector2 At, float Wide) On(int i)
        {
            float t = i / (float)parts;
            return (Vector2.Lerp(Vector2.Lerp(root, bend, t), Vector2.Lerp(bend, tip, t), t), float.Lerp(thick, thin, t));
        }
        return Union([.. Enumerable.Range(0, parts).Select(i => (From: On(i), To: On(i + 1))).Select(p => Capsule(p.From.At, p.To.At, p.From.Wide, p.To.Wide))]);
    }

    /// <summary>Several forms as one: of those that hit a point, the one nearest to the eye counts.</summary>
    public static Form Union(params Form[] forms) => new(forms.Select(f => f.Min).Aggregate(Vector2.Min), forms.Select(f => f.Max).Aggregate(Vector2.Max), p =>
    {
        Vector3? near = null;
        foreach (var form in forms) if (form.At(p) is { } n && n.Z > (near?.Z ?? -1)) near = n;
        return near;
    });

    /// <summary>The knee between two bones of given lengths: to the left of the way from hip to foot, or to the right with side -1.</summary>
    public static Vector2 Knee(Vector2 hip, Vector2 foot, float thigh, float shin, int side = 1)
    {
        var to = foot - hip;
        float d = Math.Min(to.Length(), thigh + shin - .1f), along = (thigh * thigh - shin * shin + d * d) / (2 * d);
        to /= to.Length();
        return hip + to * along + side * V(-to.Y, to.X) * MathF.Sqrt(Math.Max(0, thigh * thigh - along * along));
    }

    /// <summary>Where a foot is in a cycle: planted it glides back with the ground, so many pixels a frame; then it swings forward through the air.</summary>
    public static Foot Step(int frame, int frames, int planted, int pace, int reach, float lift)
    {
        int f = frame % frames;
        if (f < planted) return new(reach - pace * f);
        float t = (f - planted + 1f) / (frames - planted + 1);
        return new(MathF.Round(float.Lerp(reach - pace * (planted - 1), reach, Noise.Ease(t))), MathF.Round(lift * MathF.Sin(t * MathF.PI)));
    }

    /// <summary>A drift of sand on the ground: a long slope to the left, its crest at x, a steep lee to the right.</summary>
    public static Form Drift(float left, float x, float right, float height)
    {
        float Top(float px)
        {
            float t = px < x ? (px - left) / (x - left) : (right - px) / (right - x);
            return t <= 0 ? 0 : height * (px < x ? .3f * t + .7f * Noise.Ease(t) : MathF.Pow(t, 1.3f));
        }
        return new(V(left, 0), V(right, height), p =>
        {
            float deep = Top(p.X) - p.Y, crest = x - deep * .6f + MathF.Sin(deep / height * 4.6f) * height * .15f;   // it winds towards the eye
            if (deep < 0 || p.Y < 0) return null;
            if (p.X > crest) return V3(.75f, .1f, .4f + .6f * Math.Max(0, (p.X - crest) / height - .25f));
            float ripple = p.Y * .24f + Noise.At(p.X * .05f, 0, 191) * 3 + p.X * .02f;
            return deep < 2 || p.X > crest - 2 ? V3(-.4f, .6f, .7f) : ripple - MathF.Floor(ripple) < .24f && Noise.At(p.X * .08f, p.Y * .2f, 192) > .5f ? V3(.1f, .1f, .6f) : V3(-.05f, .3f, .9f);
        });
        static Vector3 V3(float x, float y, float z) => Vector3.Normalize(new(x, y, z));
    }
}
