using static Tarnwel.Art.Form;
using static Tarnwel.Art.WinterRamps;

namespace Tarnwel.Art;

/// <summary>
/// Firs, more dead than alive, in three sizes. When one is shaken, a bough lets its load go and springs up; the last frame stays.
/// </summary>
[NotInGame]
static class WinterFirs
{
    const int Frames = 12;

    public static readonly Sheet
        Small = Fir("fir_small", 36, seed: 3), Middle = Fir("fir_middle", 64, seed: 5), Large = Fir("fir_large", 100, seed: 8);

    static Sheet Fir(string name, int height, int seed)
    {
        int half = (int)(height * .3f) + 10;
        return new(name, half * 2, height + 8, Frames, foot: (half, 2), (c, frame) =>
        {
            Paint(c, V(0, 0), height, seed, frame);
            WinterFrost.Heap(c, -half * .8f, half * .8f, 2 + height * .04f, seed);
        });
    }

    /// <summary>
    /// A thin trunk and boughs that hang under their loads; below them only sticks are left.
    /// The game's firs are painted by it, too.
    /// </summary>
    public static void Paint(Canvas c, Vector2 foot, float height, int seed, int frame = 0)
    {
        // "shaken" is the tier whose right bough lets its snow go.
        int tiers = 2 + (int)(height / 14), shaken = tiers / 2;
        float half = height * .3f;
        c.Paint(Capsule(foot, foot + V(0, height * .92f), 1 + height * .02f, .6f), Ramp.Bark.Darker(1));
        for (int side = -1; side <= 1; side += 2)
            for (int i = 0; i < 2; i++)
            {
                var root = foot + V(0, height * (.08f + .055f * i));
                c.Line(root, root + V(side * half * (.3f + .4f * Noise.Hash(i, side, seed)), -height * .02f), Ramp.Bark,
                    Tone.Shadow);
            }

        for (int i = 0; i < tiers; i++)
        {
            float t = i / (float)tiers, reach = half * MathF.Pow(1 - t, .8f) + 2, up = height * (.25f + .7f * t);
            float fall = height * .03f + reach * .42f, load = 2 + height * .045f * (1 - t * .6f);
            foreach (int side in (int[])[1, -1])
            {
                float luck = Noise.Hash(i, side + 5, seed);
                bool sheds = side == 1 && i == shaken && frame > 0;
                // Pixels by which the bough's tip has sprung up.
                int spring = sheds ? frame switch { 1 => -1, 3 => 4, 4 => 2, 5 => 4, > 5 => 3, _ => 0 } : 0;
                var root = foot + V(0, up + luck * height * .025f);
                float snow = sheds && frame > 2 ? 0 : load;
                Bough(c, root, side * reach * (.78f + .32f * luck), fall - spring, snow, seed * 31 + i * 2 + side);
            }
            if (i == tiers - 1) break;
            // A short bough that points to the viewer.
            float facing = Noise.Roll(i, 7, seed);
            var near = foot + V(-reach * (.05f + .6f * facing), up - fall * (.6f + .3f * facing));
            Bough(c, near, reach * (.45f + .3f * Noise.Roll(i, 8, seed)), fall: 0, load * .9f, seed * 17 + i);
        }
        c.Paint(Capsule(foot + V(0, height * .9f), foot + V(0, height), 1.8f, .7f), Snow.Brighter(1));
        if (frame > 1) Fall(c, foot + V(0, height * (.25f + .7f * shaken / tiers)), half * .62f, foot.Y, frame - 2);
    }

    /// <summary>Dark needles in tufts below a line that bends to the tip, snow on top of it.</summary>
    /// <param name="reach">Pixels from the root to the tip; below 0 the bough points to the left.</param>
    /// <param name="fall">Pixels by which the tip lies below the root.</param>
    /// <param name="load">Height of the snow in pixels; 0 for none.</param>
    static void Bough(Canvas c, Vector2 root, float reach, float fall, float load, int seed)
    {
        float left = Math.Min(root.X, root.X + reach), right = Math.Max(root.X, root.X + reach),
            deep = 2.5f + MathF.Abs(reach) * .1f;
        float HeightAt(float x) => root.Y - fall * MathF.Pow(Math.Clamp((x - root.X) / reach, 0, 1), 1.3f);
        c.Paint(new(V(left, root.Y - fall - deep * 2), V(right, root.Y + 1), p =>
        {
            float under = HeightAt(p.X) - p.Y, thinner = 1.1f - MathF.Pow((p.X - root.X) / reach, 4) * .8f;
            float tuft = deep * (.5f + Noise.Hash((int)MathF.Floor(p.X / 2), 1, seed)) * thinner;
            if (under < -1 || under > tuft) return null;
            return Vector3.Normalize(new(Noise.Hash((int)p.X, (int)p.Y / 2, seed) - .6f, .5f - under / deep * .6f, .7f));
        }), Needle, Relief.Strong);
        if (load > 0) WinterFrost.LaySnow(c, left + (reach < 0 ? 1 : 0), right - (reach < 0 ? 0 : 1), HeightAt, load, seed);
    }

    /// <summary>The load slides off the bough, comes down in lumps and ends as a cloud of powder.</summary>
    static void Fall(Canvas c, Vector2 root, float reach, float ground, int age)
    {
        for (int i = 0; i < 14; i++)
        {
            float along = Noise.Roll(i, 2, seed: 96), late = Noise.Roll(i, 1, seed: 96) * 2;
            float time = Math.Max(0, age - late), r = .8f + 1.8f * Noise.Roll(i, 3, seed: 96);
            var at = root + V(reach * (.3f + .7f * along) + time, reach * -.4f * along - time * time * 1.3f);
            if (at.Y > ground + 2) c.Paint(Ball(at, r), Snow.Brighter(1), Relief.None);
            else if (time < 7) c.Paint(Ball(V(at.X, ground + 2 + r), r * 2, r), WinterRamps.Steam.Brighter(1), Relief.None);
        }
    }
}
