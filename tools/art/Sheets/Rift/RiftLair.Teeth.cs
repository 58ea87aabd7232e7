using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.RiftRamps;

namespace Tarnwel.Art;

// What rims the maw.
static partial class RiftLair
{
    /// <summary>Smaller teeth in the shade behind the fangs.</summary>
    static void InnerRow(BossRelief relief)
    {
        var line = Curve([.. RiftArt.MAW.Select(p => new Vector3(p, 0))], closed: false);
        for (int i = 1; i < line.Length - 1; i++)
        {
            Vector2 root = V(line[i].X, line[i].Y), along = Vector2.Normalize(V(line[i + 1].X, line[i + 1].Y) - root);
            // None at the very top and bottom of the maw, and in its lower part only every other one.
            if (root.Y > 150 || root.Y < 12 || root.Y < 60 && i % 2 == 0) continue;
            var tip = root + V(along.Y, -along.X) * (13 + Noise.Roll(i) * 7) + V(0, (70 - root.Y) * .07f);
            relief.Swell(Limb((X: root.X, Y: root.Y, Radius: 4), (tip.X, tip.Y, .5f)), Fang, z: 36, grain: _ => (0, -.2f));
        }
    }

    static void Gums(BossRelief relief)
    {
        var gums = Limb([.. RiftArt.MAW.Select(p => (p.X, p.Y, 6.5f))]);
        relief.Swell(gums, Gum, z: 44, grain: s =>
            (MathF.Abs(MathF.Sin(s.Place.X * .3f + Noise.At(s.Place.X * .1f) * 4)) * 2.2f
                + Noise.At(s.Place.X * .2f, s.Side * 2) * 2 - 1, -.23f));
    }

    /// <summary>
    /// The fangs, which keep clear of the boss's eye and of the root of its arm. X, Y: the fang's root. ToX, ToY: its tip. R:
    /// half the thickness at the root. Bow: how strongly the fang bows, above 0 to the left as seen from its root.
    /// </summary>
    static void Fangs(BossRelief relief)
    {
        (float X, float Y, float ToX, float ToY, float R, float Bow)[] fangs =
        [
            (171, 205, 174, 184, 3.4f, -1), (187, 205, 184, 186, 3.2f, 1), (158, 195, 168, 163, 5.4f, -4),
            (198, 193, 187, 160, 5.4f, 4), (143, 177, 154, 159, 3.8f, 2), (207, 172, 196, 157, 3.4f, -2),
            (130, 160, 143, 112, 7.4f, -7), (214, 154, 194, 104, 8, 7), (114, 126, 131, 108, 4, 3),
            (221, 112, 204, 97, 4, -3), (108, 104, 139, 88, 5.4f, 5), (225, 92, 199, 78, 5.6f, -4),
            (102, 80, 121, 72, 3.8f, 2), (229, 68, 211, 62, 3.8f, -2), (98, 52, 130, 62, 6, -6),
            (234, 44, 207, 52, 5.6f, 4), (101, 30, 117, 36, 3.6f, -2), (100, 6, 119, 44, 7, -9),
            (236, 10, 206, 42, 8, 8),
        ];
        foreach (var (x, y, toX, toY, thick, bow) in fangs) Tooth(relief, V(x, y), V(toX, toY), thick, bow);
    }

    static void Tooth(BossRelief relief, Vector2 root, Vector2 tip, float thick, float bow)
    {
        Vector2 ahead = Vector2.Normalize(tip - root), middle = (root + tip) / 2 + V(-ahead.Y, ahead.X) * bow * .6f;
        // The way that the tooth starts from its root, a point deep in the gum behind the root, and the gum's surface there.
        Vector2 start = Vector2.Normalize(middle - root), sunk = root - start * (thick * 2.6f + 4);
        var bed = relief[root.X - start.X * (thick + 2), root.Y - start.Y * (thick + 2)];
        float length = (tip - root).Length(), z = Math.Max(50, bed.Z - thick * .5f);
        var ridge = Limb((sunk.X, sunk.Y, 1), (root.X, root.Y, thick + 3.5f));
        var tooth = Limb((root.X, root.Y, thick), (middle.X, middle.Y, thick * .68f), (tip.X, tip.Y, .5f));
        // The flesh swells around the root.
        relief.Each(ridge.Min, ridge.Max, (p, old) => old.Stuff == Fang || old.Stuff == null ? old
            : old with { Z = old.Z + Math.Max(0, z + thick + 1 - old.Z)
            * Noise.Ease(Math.Clamp(-ridge.SpotAt(p).Gap / (thick + 3), 0, 1)) });
        int part = relief.NewPart();
        relief.Each(tooth.Min, tooth.Max, (p, old) =>
        {
            if (tooth.SpotAt(p) is not { Gap: <= 0 } spot || Vector2.Dot(p - root, start) < -2.4f + spot.Side * spot.Side * 3)
                return old;
            float round = MathF.Sqrt(Math.Max(0, -spot.Gap * (2 * spot.Girth + spot.Gap))),
                groove = Noise.At(spot.Place.X * .05f, spot.Side * 3, part);
            return new(Fang, z + round + groove * 1.1f + Math.Min(spot.Place.X, 14) * .4f,
                Math.Min(.16f, spot.Place.X / length - .26f), part);
        });
    }

    /// <summary>Threads from fang to fang, and drops. They hang from the tips that <see cref="Fangs"/> lists.</summary>
    static void Slaver(Canvas c)
    {
        c.Stroke(Sack.Around[5], Tone.Lit, (143, 112), (141, 102), (138, 96), (138, 90));
        c.Stroke(Sack.Around[4], Tone.Lit, (194, 104), (195, 94), (198, 86), (199, 79));
        c.Stroke(Sack.Around[4], Tone.Lit, (129, 61), (126, 50), (122, 46), (119, 44));
        foreach (var (x, y, length) in ((int, int, int)[])[(209, 52, 7), (121, 71, 6), (204, 97, 9)])
            c.Line(V(x, y), V(x, y - length), Sack.Around[4], Tone.Lit);
    }
}
