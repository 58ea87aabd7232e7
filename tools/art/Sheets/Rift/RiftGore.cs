using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.RiftRamps;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// The end of the rift boss: its sack tears and slumps in the maw, and the flood carries the eye out over the ground. There it
/// stays, caved in, in what is left of the pool. The game stands the pool's middle on RiftBoss.GORE_POOL_COL, and mirrors it at the
/// map's left end.
/// </summary>
static class RiftGore
{
    const int MeltFrames = 36, FlowFrames = 14, ShrinkFrames = 10;
    const int PoolWide = 360, PoolHigh = 40;

    /// <summary>
    /// Pixels from the pool's middle: where it leaves the maw, how far it runs, and where the eye comes to rest.
    /// </summary>
    const float Source = 176, Farthest = -170, EyeRests = -24;

    const float EyeRadius = 16;

    /// <summary>Direction in radians in which the eye looks once it has stopped rolling.</summary>
    const float RestingGaze = 2.5f;

    /// <summary>Depth of the pool in pixels when the flood has run out, before it dries up.</summary>
    const float PoolDeep = 9;

    /// <summary>
    /// The part of the lair that the melting sack covers: its first X, and its size. The game has its middle as
    /// RiftBoss.GORE_MELT_COL, which counts RiftArt.PAD columns more.
    /// </summary>
    const int SackLeft = 95, SackWide = 150, SackHigh = 210;

    /// <summary>Lumps of the sack that melt: all but the last two, which hardly stand out from the others.</summary>
    static readonly (float X, float Y, float RadiusX, float RadiusY)[] Lumps = RiftArt.BLOBS[..^2];

    public static readonly Sheet[] Sheets =
    [
        .. RiftEnds.Both("rift_gore_melt", SackWide, SackHigh, MeltFrames,
            (c, frame, side) => Melt(c, frame / (MeltFrames - 1f), side)),
        .. Strips("rift_gore_flow", parts: 3, FlowFrames, Flow),
        .. Strips("rift_gore_shrink", parts: 2, ShrinkFrames, Shrink),
    ];

    /// <summary>One movement that is split over several sheets.</summary>
    /// <param name="painter">Gets the share of the whole movement that is over, 0 to 1.</param>
    static IEnumerable<Sheet> Strips(string name, int parts, int frames, Action<Canvas, float> painter) =>
        Enumerable.Range(0, parts).Select(part => new Sheet(name + part, PoolWide, PoolHigh, frames, foot: (PoolWide / 2, 0),
            (c, frame) => painter(c, (part * frames + frame) / (parts * frames - 1f)), outlined: false));

    static void Melt(Canvas c, float time, int side)
    {
        var relief = new BossRelief(SackLeft, SackWide, SackHigh);
        var lumps = Lumps.Select((lump, i) =>
        {
            float sunk = Eased(time, Noise.Roll(i) * .25f - .05f, .8f + Noise.Roll(i, 1) * .2f);
            return (At: V(lump.X - sunk * 10, lump.Y * (1 - sunk * .95f)), Size: V(lump.RadiusX, lump.RadiusY * (1 - sunk * .62f)));
        }).ToArray();
        for (int i = 0; i < 7; i++) Strand(relief, i, time);
        // Flesh that shows through the torn sack is a part of its own, so that an outline runs around each tear.
        int sack = relief.NewPart(), flesh = relief.NewPart();
        relief.Each(V(SackLeft, 0), V(SackLeft + SackWide, SackHigh), (p, old) =>
        {
            // The lumps run together: the sack is where they add up to .36 or more.
            float heap = lumps.Sum(lump => MathF.Exp(-1.8f * ((p - lump.At) / lump.Size).LengthSquared()));
            if (heap < .36f || RiftLair.Opening.NormalAt(p) == null) return old;
            float slid = p.Y + time * time * 130, torn = .16f + time * .5f - Noise.At(p.X * .07f, slid * .03f, seed: 4);
            float fold = 1 - MathF.Abs(Noise.At(p.X * .16f + Noise.At(p.X * .08f, slid * .08f) * 2, slid * .07f, seed: 2) * 2
                - 1);
            float z = 20 + MathF.Sqrt(heap - .36f) * 20 + fold * fold * 4;
            float dark = .14f + (1 - time) * Math.Clamp(1 - p.Y / 90, 0, 1) * .35f;
            return torn > 0 ? new(Gum, z - Math.Min(torn * 40, 3), -dark, flesh) : new(Sack, z, -dark, sack);
        });
        RiftEnds.Facing(relief, SackLeft + SackWide / 2, side, c).Paint(c);
        float fallen = Math.Min(1, time * time * 3.4f);
        Eye(c, V((-2 - fallen * 12) * side, 135 - fallen * 156), V(22 - fallen * 4, 18),
            V(-.2f * side, .5f * Eased(time, from: .05f, to: .3f)), dry: 0);
    }

    /// <summary>Slime that hangs from the roof of the maw, thins, and snaps.</summary>
    static void Strand(BossRelief relief, int i, float time)
    {
        float x = 134 + i * 12 + Noise.Roll(i, 2) * 6, roof = 212 - MathF.Abs(x - 178) * .9f,
            snaps = .4f + Noise.Roll(i, 3) * .35f;
        float length = time < snaps ? 50 + time * 230
            : float.Lerp(50 + snaps * 160, 26 + Noise.Roll(i, 4) * 30, Eased(time, snaps, snaps + .2f));
        var strand = Limb((X: x, Y: roof, Radius: 6), (x + 1, roof - length * .3f, 2.4f),
            (x, roof - length * .8f, 1.2f), (x, roof - length, 2.6f));
        relief.Swell(strand, i % 2 == 0 ? Gum : Sack, z: 4, grain: _ => (0, .1f));
    }

    /// <summary>The pool spreads over the ground and carries the eye along.</summary>
    static void Flow(Canvas c, float t)
    {
        float run = Math.Clamp((t - .12f) / .88f, 0, 1), slowing = 1 - (1 - run) * (1 - run);
        float carried = Math.Clamp((t - .42f) / .58f, 0, 1), x = float.Lerp(EyeRests, 156, (1 - carried) * (1 - carried));
        float roll = (EyeRests - x) / EyeRadius + RestingGaze;
        if (carried > 0)
            Eye(c, V(x, EyeRadius + 2 - 22 * (1 - Eased(carried, 0, .14f))), V(EyeRadius, EyeRadius), Gaze(roll), dry: 0);
        Pool(c, float.Lerp(Source - 6, Farthest, slowing), float.Lerp(22, PoolDeep, slowing) * Eased(t, .08f, .24f),
            slowing, dry: 0);
    }

    /// <summary>The pool shrinks, and the eye caves in.</summary>
    static void Shrink(Canvas c, float t)
    {
        float dry = Eased(t, 0, 1), high = float.Lerp(EyeRadius, 11, dry);
        Eye(c, V(EyeRests, high + 2 - dry * 4), V(EyeRadius + dry * 3, high), Gaze(RestingGaze), dry);
        Pool(c, float.Lerp(Farthest, -84, dry), float.Lerp(PoolDeep, 4.4f, dry), run: 1, dry);
    }

    /// <summary>Where the iris lies, in radii of the eye, if it looks in a direction in radians.</summary>
    static Vector2 Gaze(float roll) => Toward(roll) * .45f;

    /// <param name="front">The X that the flood has reached.</param>
    /// <param name="deep">About how many pixels deep it is.</param>
    /// <param name="run">How far the flood has run, from 0 to 1: waves, clots and gleams travel with it.</param>
    /// <param name="dry">How far it has dried up, from 0 to 1.</param>
    static void Pool(Canvas c, float front, float deep, float run, float dry)
    {
        for (int x = (int)front; x < Source; x++)
        {
            float carried = x + run * 260, behind = x - front;
            float ends = MathF.Sqrt(Math.Clamp(behind / 12, 0, 1)) * MathF.Sqrt(Math.Clamp((Source - x) / 30, 0, 1));
            float crest = (1 - run) * .6f * MathF.Exp(-MathF.Pow((behind - 16) / 14, 2));
            int top = (int)(deep * ends
                * (.55f + crest + Noise.At(carried * .045f) * .6f + Noise.At(carried * .17f, 0, seed: 1) * .16f));
            for (int y = 0; y <= top && deep > .5f; y++)
            {
                float swirl = Noise.At(carried * .05f, (top - y) * .3f, seed: 2),
                    gleam = Noise.At(carried * .16f, 0, seed: 3) - dry * .2f;
                int sunk = (int)((top - y) * 2.6f / (top + 1) + swirl % .2f * 3);
                int step = y == top ? 1 : y < top - 1 ? 4 - sunk : gleam > .6f ? 6 : 5;
                (swirl > .55f ? Sack : Gum)
                    .Dot(c, x, y, step - (y < top && dry > Noise.At(x * .05f, y * .3f, seed: 5) + .1f ? 1 : 0));
            }
        }
    }

    /// <param name="gaze">Where the iris lies, in radii.</param>
    /// <param name="dry">How far the eye has wrinkled and clouded over, from 0 to 1.</param>
    static void Eye(Canvas c, Vector2 at, Vector2 radii, Vector2 gaze, float dry)
    {
        Vector2 along = Vector2.Normalize(gaze), back = -along * radii;
        // The torn nerve, opposite the iris.
        for (int i = 0; i < 12; i++)
            for (int k = -1; k <= 1; k++) Gum.Dot(c, at.X + back.X * (1 + i * .04f) + k, at.Y + back.Y - i * i * .06f, 3 - k);
        for (float y = -radii.Y - 1; y <= radii.Y + 1; y++)
            for (float x = -radii.X - 1; x <= radii.X + 1; x++)
            {
                Vector2 q = V(x, y) / radii, iris = (q - gaze) / .5f;
                float rim = q.Length() + dry * (Noise.At(x * .25f + 9, 0, seed: 6) - .3f) * .2f;
                if (rim > 1) continue;
                float light = -q.X * .45f + q.Y * .55f + MathF.Sqrt(Math.Max(0, 1 - rim * rim)) * .6f;
                float turn = MathF.Atan2(iris.Y, iris.X) - MathF.Atan2(along.Y, along.X), far = iris.Length();
                bool vein = far > 1.4f && MathF.Sin(turn * 9 + Noise.At(far * 3, turn + 9) * 4) > .9f;
                bool slit = MathF.Abs(Vector2.Dot(iris, along)) < .24f * (1 - far * far) + .02f;
                var (stuff, step) =
                    rim > .93f ? (White, 0) :
                    far > 1 ? (vein ? Gum : White, (int)(3 + light * 3 - dry * Noise.At(x * .5f, y * .12f, seed: 7) * 2)) :
                    slit || far > .82f ? (Sack, slit ? 0 : 2) :
                    (dry > Noise.At(x * .3f, y * .3f, seed: 8) + .35f ? White : Sack,
                        (int)(3.6f + light * 1.6f + MathF.Sin(turn * 11) * .7f));
                stuff.Dot(c, at.X + x, at.Y + y, step);
            }
    }
}
