using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>Sand, and the steps of what walks on it.</summary>
static class DesertForms
{
    /// <summary>
    /// Where a foot is in a cycle: planted it glides back with the ground, then it swings forward through the air.
    /// </summary>
    /// <param name="planted">Frames for which it stands.</param>
    /// <param name="pace">Pixels per frame by which the ground goes back.</param>
    /// <param name="reach">The x at which it lands, ahead of the leg's root.</param>
    public static Foot Step(int frame, int frames, int planted, int pace, int reach, float lift)
    {
        int f = frame % frames;
        if (f < planted) return new(reach - pace * f);
        float t = (f - planted + 1f) / (frames - planted + 1);
        float x = float.Lerp(reach - pace * (planted - 1), reach, Noise.Ease(t));
        return new(MathF.Round(x), MathF.Round(lift * MathF.Sin(t * MathF.PI)));
    }

    /// <summary>A drift of sand on the ground: a long slope to the left, a crest, a steep lee to the right.</summary>
    public static Form Drift(float left, float crest, float right, float height)
    {
        float Top(float x)
        {
            float t = x < crest ? (x - left) / (crest - left) : (right - x) / (right - crest);
            return t <= 0 ? 0 : height * (x < crest ? .3f * t + .7f * Noise.Ease(t) : MathF.Pow(t, 1.3f));
        }
        return new(V(left, 0), V(right, height), p =>
        {
            // The crest winds towards the eye.
            float deep = Top(p.X) - p.Y, edge = crest - deep * .6f + MathF.Sin(deep / height * 4.6f) * height * .15f;
            if (deep < 0 || p.Y < 0) return null;
            if (p.X > edge) return Normal(.75f, .1f, .4f + .6f * Math.Max(0, (p.X - edge) / height - .25f));
            if (deep < 2 || p.X > edge - 2) return Normal(-.4f, .6f, .7f);
            float ripple = p.Y * .24f + Noise.At(p.X * .05f, 0, seed: 191) * 3 + p.X * .02f;
            bool rippled = ripple - MathF.Floor(ripple) < .24f && Noise.At(p.X * .08f, p.Y * .2f, seed: 192) > .5f;
            return rippled ? Normal(.1f, .1f, .6f) : Normal(-.05f, .3f, .9f);
        });
        static Vector3 Normal(float x, float y, float z) => Vector3.Normalize(new(x, y, z));
    }
}
