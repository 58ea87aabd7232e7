/*
 * Paints one still sheet of coral: eleven forked branches fan out from a narrow foot, and the dune
 * goes on last to cover their roots.
 */
using static Tarnwel.Art.Form;
using static Tarnwel.Art.DesertRamps;
using static Tarnwel.Art.Relic;

namespace Tarnwel.Art;

/// <summary>What the dunes give back for a while.</summary>
static class DesertRelics
{
    public static readonly Sheet[] All =
    [
        Still("coral", 140, 92, c =>
        {
            for (int i = 0; i < 11; i++)
            {
                float x = -54 + i * 10.8f, h = 40 + Noise.Hash(i, 1, 1211) * 44;
                Ramp ramp = i % 3 == 0 ? Bone : i % 3 == 1 ? Ramp.Flesh : Clay;
                // The root stands at half of x and the tip at 1.08 of it, so the first branch, at
                // x = -54, leans from -27 out to about -58.
                c.Paint(DesertForms.Horn(V(x * .5f, 0), V(x, h * .5f), V(x * 1.08f, h), 5, 2.4f), ramp, 0, Join.Deep);
                foreach (int s in (int[])[-1, 1]) c.Paint(Capsule(V(x * .9f, h * .56f), V(x * .9f + s * 8, h * .8f), 2.6f, 2), ramp, 0, Join.Deep);
            }
            Dune(c, -70, -20, 70, 12);
        }),
    ];

    static void Dune(Canvas c, float left, float crest, float right, float height) => Relic.Sand(c, left, crest, right, height, DesertRamps.Sand);
}
