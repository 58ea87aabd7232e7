using static Tarnwel.Art.Form;
using static Tarnwel.Art.SeedPod;

namespace Tarnwel.Art;

/// <summary>
/// The ground as the first landing heaves it up: slabs of its own layers, tilted, with a steep face toward the base. That face's
/// foot is 17 pixels from the left mound's middle, 18 from the right one's: about there the game stops the astronaut (FOOT_L and
/// FOOT_R of its own IntroMounds).
/// </summary>
static class IntroMounds
{
    const int RiseFrames = 16, FallFrames = 50;

    /// <summary>Pixels by which the slabs rise out of the ground.</summary>
    const int Tall = 31;

    public static readonly Sheet[] Sheets =
    [
        .. new[] { ("l", -1), ("r", 1) }.SelectMany(mound =>
        {
            var (name, side) = mound;
            var slabs = new Lazy<Piece[]>(() => Slabs(side));
            return new Sheet[]
            {
                new($"intro_mound_{name}_rise", 84, 70, RiseFrames, foot: (42, 0), (c, f) =>
                    Rise(c, slabs.Value, f / (RiseFrames - 1f))),
                new($"intro_mound_{name}_fall", 84, 70, FallFrames, foot: (42, 0), (c, f) => Fall(c, slabs.Value, f)),
            };
        }),
    ];

    /// <summary>Index of the scree among the pieces of a mound, behind those of the three slabs.</summary>
    const int Scree = 3;

    /// <summary>Paints three slabs, from back to front, and the scree at their feet.</summary>
    /// <param name="side">The side away from the base: −1 left, 1 right.</param>
    static Piece[] Slabs(int side)
    {
        var scree = Blank(seed: side);
        scree.Add(Sided(side, -18, 0, -13, 6, -4, 4, 8, 8, 22, 5, 35, 0), Ramp.Soil.Brighter(.5f));
        scree.Rubble(side < 0 ? -33 : -14, side < 0 ? 14 : 33, size: 6, Ramp.Rock);
        return
        [
            Slab(side, peakX: 6, peakY: 18 + side, 2, 0, 1, 15, 6, 19 + side, 11, 17, 19, 11, 24, 9, 33, 0),
            Slab(side, peakX: -9, peakY: 25 - side, -14, 0, -16, 9, -13, 14, -15, 20, -10, 27 - side,
                -5, 25 - side, 2, 18, 7, 14, 21, 0),
            Slab(side, peakX: -10, peakY: 10, -16, 0, -16, 7, -11, 12, -5, 10, 10, 0),
            scree,
        ];
    }

    /// <summary>An empty piece as large as a mound.</summary>
    static Piece Blank(int seed) => new(-42, 0, 84, Tall + 4, 5 + seed);

    /// <summary>The pale crust runs from the peak down the back; below it lie the layers of the soil.</summary>
    static Piece Slab(int side, float peakX, float peakY, params float[] outline)
    {
        var p = Blank(seed: side + (int)peakY);
        var form = p.Add(Sided(side, outline), Ramp.Soil.Brighter(.5f), relief: 2, bevel: 2);
        foreach (var (x, y) in Piece.Cells(form))
        {
            // deep: pixels below the crust, which slopes down from the peak away from the base.
            float along = x * side - peakX, deep = (peakY - y) * .64f - along * .77f + 2.4f * Noise.At(x * .2f, y * .2f, seed: 3);
            var cell = Box(x, y, 1, 1);
            if (deep < 3.2f) p.Coat(cell, Ramp.Dust.Brighter(.5f));
            else if (deep < 4.4f || MathF.Abs(deep - 11) < .6f || MathF.Abs(deep - 17) < .6f) p.Brighten(cell, -1);
            else p.Brighten(cell, deep < 11 ? .5f : deep < 17 ? 0 : -.5f);
        }
        for (int i = 0; i < peakY / 9; i++)
        {
            var at = V(side * (peakX - 1 + Noise.Roll(i, 1, (int)peakY) * 7), 5 + i * 6.5f);
            p.AddSmooth(Ball(at, 1.6f + Noise.Roll(i, 2), 1.5f).And(form), Ramp.Rock);
        }
        return p;
    }

    /// <summary>The slabs shoot up one after another and throw clods.</summary>
    static void Rise(Canvas c, Piece[] slabs, float t)
    {
        // Shares of the time after which each slab, and the scree, begins to rise.
        float[] late = [.18f, .05f, .3f, 0];
        for (int i = 0; i < slabs.Length; i++)
        {
            float toGo = 1 - Math.Clamp((t - late[i]) / .62f, 0, 1);
            slabs[i].Put(c, V(0, -Tall * toGo * toGo * (i == Scree ? .2f : 1)));
        }
        for (int i = 0; i < 12 && t is > 0 and < 1; i++)
        {
            var at = V((Noise.Roll(i, 4) * 2 - 1) * (10 + 26 * t), (25 + 38 * Noise.Roll(i, 5)) * 4 * t * (1 - t));
            c.Paint(Ball(at, 1 + 1.3f * Noise.Roll(i, 6)), (i % 3 == 0 ? Ramp.Dust : Ramp.Soil).Brighter(1), Relief.None);
        }
    }

    /// <summary>The slabs sink back into the ground with a tremble, the scree last.</summary>
    static void Fall(Canvas c, Piece[] slabs, int frame)
    {
        float t = frame / (FallFrames - 1f);
        for (int i = 0; i < slabs.Length; i++)
        {
            float tremble = frame > 0 && i < Scree && (frame + i) % 4 == 0 ? 1 : 0;
            slabs[i].Put(c, V(tremble, i < Scree ? -(Tall + 4) * t * (i == 1 ? 1 : .8f) : -11 * t * t * t));
        }
    }
}
