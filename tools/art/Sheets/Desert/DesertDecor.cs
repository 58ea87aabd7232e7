/*
 * Draws two desert sheets on a canvas: a bush that sways over eight frames and a still heap of
 * bones. The bush grows from recursive calls of Twig, while the bones layer RibCage, Skull and a
 * sand drift, later paint covering earlier. RibCage also serves the foreground ridge in
 * DesertGround, so changes to it show there too.
 */
using static Tarnwel.Art.DesertForms;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>What grows in the sand, and what is left there of huge beasts.</summary>
[NotInGame]
static class DesertDecor
{
    public static readonly Sheet
        Bush = new("desert_bush", 48, 28, frames: 8, foot: (24, 3), (c, frame) =>
        {
            for (int i = 0; i < 5; i++) Twig(c, V(i - 2, 0), 2.6f - i * .5f, 6 + i * 3 % 4, frame);
        }),
        Bones = new("desert_bones", 74, 40, frames: 1, foot: (37, 3), (c, _) =>
        {
            RibCage(c, V(-8, 3), count: 5, gap: 7, height: 30, thick: 1.8f, DesertRamps.Bone);
            Skull(c, V(-24, 7), DesertRamps.Bone);
            // Painted last, so that the sand buries the feet of the ribs and the skull's
            // underside.
            c.Paint(Drift(left: -36, crest: 6, right: 36, height: 6), DesertRamps.Sand, Relief.None);
        });

    /// <summary>A dry branch that forks and shivers in the wind.</summary>
    static void Twig(Canvas c, Vector2 from, float angle, float length, int frame, int forks = 2)
    {
        // The sine repeats after 8 frames, as many as the sheet has, so the loop closes. Swing
        // grows towards the tips: .12, .24, then .36 radians.
        float wind = .12f * MathF.Sin((frame + forks) * MathF.Tau / 8) * (3 - forks);
        var to = from + Toward(angle - wind) * length;
        c.Line(from, to, Ramp.Bark, 2 + forks % 2);
        if (forks == 0) return;
        // Branches get the angle without the wind, so bends don't add up along the twig.
        Twig(c, to, angle + .55f, length * .6f, frame, forks - 1);
        Twig(c, to, angle - .35f, length * .75f, frame, forks - 1);
    }

    /// <summary>Ribs that stand in the sand, the longest in the middle.</summary>
    public static void RibCage(Canvas c, Vector2 at, int count, float gap, float height, float thick, Ramp ramp)
    {
        for (int i = 0; i < count; i++)
        {
            // With 5 ribs of height 30, the first is about 21 high, the middle one 30 and the last
            // 19.
            float h = height * (.42f + .58f * MathF.Sin((i + .9f) / (count + .6f) * MathF.PI));
            var root = at + V(i * gap, 0);
            c.Paint(Horn(root, root + V(-.34f * h, h * .95f), root + V(h * .16f, h), thick, thick * .3f), ramp, Relief.Strong);
        }
    }

    /// <summary>A long skull with two horns, half sunk.</summary>
    static void Skull(Canvas c, Vector2 at, Ramp ramp)
    {
        c.Paint(Horn(at + V(4, 5), at + V(12, 16), at + V(2, 22), 2.4f, .6f), ramp.Darker(1), Relief.Strong);
        c.Paint(Capsule(at + V(3, 1), at + V(-8, -4), 6, 3.4f), ramp, Relief.Strong);
        c.Paint(Ball(at + V(1, 2), 2), Ramp.Rubber.Darker(1), Relief.None);
        c.Paint(Horn(at + V(6, 4), at + V(18, 12), at + V(11, 22), 2.6f, .6f), ramp, Relief.Strong);
    }
}
