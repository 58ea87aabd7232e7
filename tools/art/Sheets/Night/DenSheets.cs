using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// The den that a night's creatures come from: a horned mask with an open throat in a mound, sixty pixels wide, that breathes
/// while it is awake.
/// </summary>
static class DenSheets
{
    /// <summary>Pixels that the blast reaches below the ground; the game hangs it there (Cave.BLAST_Y).</summary>
    const int BlastDeep = 30;

    /// <summary>Frames of a breath awake and asleep, of the collapse, and of the blast.</summary>
    const int BreathFrames = 8, NodFrames = 6, RuinFrames = 8, BlastFrames = 14;

    /// <summary>
    /// Bone that is darker and yellower than a creature's mask, which the den's own strong violet light would make look like sugar.
    /// </summary>
    static readonly Skin OldBone = CreatureRamps.Driftwood.Stained(CreatureRamps.Pale), Brow = OldBone.Lightened(.25f);

    static readonly Mass Mouth = Egg(0, 7, 14, 17.5f);

    public static readonly Sheet
        Den = new("cave", 92, 62, BreathFrames, foot: (46, 4), (c, frame) => Mound(c, Timing.Wave(frame, BreathFrames), ruin: 0)),
        Sleep = new("cave_sleep", 92, 62, NodFrames, foot: (46, 4), Lids, outlined: false),
        Ruin = new("cave_ruin", 92, 62, RuinFrames, foot: (46, 4), (c, frame) => Mound(c, breath: 0, frame / (RuinFrames - 1f))),
        Blast = new("cave_blast", 160, 120, BlastFrames, foot: (80, BlastDeep), Burst, outlined: false);

    /// <summary>Stones that shore the den up on both sides of its mouth.</summary>
    static readonly (float X, float Size)[] Stones = [(-37, 5), (-21, 5), (-29, 8), (22, 6), (38, 4), (31, 8)];

    /// <param name="breath">From −1, breathed out, to 1.</param>
    /// <param name="ruin">0 for whole, 1 for a heap.</param>
    static void Mound(Canvas canvas, float breath, float ruin)
    {
        var layer = canvas.Layer();
        var c = ((Pose)layer).Moved(0, -ruin * 21).Turned(0, 10, ruin * -.2f);
        foreach (int side in (int[])[-1, 1])
        {
            // Two horns, which break off as the den falls.
            var horn = Limb((X: side * 17, Y: 32, Radius: 4.4f), (side * 28, 39, 3.4f), (side * 31, 48, 2), (side * 26, 55, .5f));
            c.Grow(horn.Less(Egg(side * 30, 55, 1 + ruin * (16 + side * 5))), OldBone.Rings(step: 4, deep: 0));
        }
        // The body, its claws at the sides, and the mask in front of it.
        c.Grow(Egg(0, 4, 33 + breath * .8f, 42 + breath * .7f), SkinOf(CreatureRamps.Bruise).Lightened(.05f).Veins(step: 9));
        foreach (int side in (int[])[-1, 1])
            foreach (int i in (int[])[1, 0])
                c.Grow(Limb((side * (18 + i * 2), 13 + i * 10, 2.6f), (side * (24 + i * 7), 10 + i * 8, 2.2f),
                    (side * (26 + i * 10), 0, 1)), OldBone);
        c.Grow(
            Shape((0, 41), (13, 39), (21, 32), (20, 25), (16, 21), (18, 10), (16, -3), (-16, -3), (-18, 10), (-16, 21), (-20, 25),
                (-21, 32), (-13, 39)),
            OldBone);
        Face(c, breath, ruin);
        Tusks(c);
        canvas.Take(layer, (_, y) => y >= 0);
        canvas.Lamps.AddRange(layer.Lamps);
        foreach (var (x, size) in Stones)
            Cave.Boulder(canvas, V(x, 1), size * 1.25f, size * (.8f + ruin * .5f), seed: 40 + (int)x);
    }

    /// <summary>The light in the throat follows the breath; in a ruin it goes out, and a crack in the brow grows.</summary>
    static void Face(Pose c, float breath, float ruin)
    {
        c.Maw(Mouth, 0, -2, Math.Max(.1f, (12 + breath * 2) * (1 - ruin)));
        // Two folds of the throat, one behind the other.
        foreach (int fold in (int[])[0, 1])
            c.Stroke(Ramp.Maw, Tone.Outline, (-11 + fold * 3, 2), (-7 + fold * 2, 12 - fold * 4), (0, 15 - fold * 5),
                (7 - fold * 2, 12 - fold * 4), (11 - fold * 3, 2));
        UpperTeeth(c);
        foreach (int side in (int[])[-1, 1])
        {
            c.Grow(Socket(side), SkinOf(CreatureRamps.Plum).Far(), relief: Relief.Soft);
            if (ruin < .5f) c.Eye(side * 10, 30.5f, 4, ember: 1.7f);
            // A nostril.
            c.Stroke(CreatureRamps.Plum, Tone.Outline, (side * 2, 28), (side * 3, 25));
        }
        // A heavy, cracked brow hangs down to the nose, over both eyes.
        c.Grow(Shape((0, 45), (14, 43), (24, 37), (21, 34), (11, 33.5f), (3, 29), (0, 26.5f), (-3, 29), (-11, 33.5f), (-21, 34),
            (-24, 37), (-14, 43)), Brow);
        c.Stroke(CreatureRamps.Plum, Tone.Shadow, (2, 44), (3, 40), (0, 37), (2, 33));
        c.Stroke(CreatureRamps.Plum, Tone.Shadow, (-15, 41), (-12, 39), (-13, 36));
        if (ruin > .2f) c.Stroke(CreatureRamps.Plum, Tone.Outline, (2, 33), (-1, 30), (2, 24));
    }

    static void UpperTeeth(Pose c)
    {
        c.Teeth(-10, 18, step: 3, slope: 1, -6, -4);
        c.Teeth(-4, 23, step: 3, slope: 0, -8, -5, -8);
        c.Teeth(5, 21, step: 3, slope: -1, -4, -6);
    }

    static Mass Socket(int side) => Egg(side * 10, 30.5f, 6.4f, 5, side * .3f);

    /// <summary>Tusks of the lower jaw, which lies in the ground.</summary>
    static void Tusks(Pose c)
    {
        foreach (int side in (int[])[-1, 1])
            c.Grow(Limb((X: side * 15, Y: -4, Radius: 3.6f), (side * 18, 6, 2.8f), (side * 16, 13, 1.6f),
                (side * 12.5f, 18, .5f)), Bone);
    }

    /// <summary>
    /// What the game lays over a sleeping den: shut eyes, and behind the teeth two lids over its throat, which rise and
    /// fall a little.
    /// </summary>
    static void Lids(Canvas c, int frame)
    {
        float nod = Timing.Wave(frame, NodFrames), slit = 7 + nod;
        var lid = SkinOf(CreatureRamps.Plum);
        c.Grow(Mouth.Above(0), lid.Far().Veins(step: 7), relief: Relief.None);
        c.Grow(Mouth.Above(slit), lid.Lightened(-.35f).Veins(step: 7), relief: Relief.None);
        c.Stroke(CreatureRamps.Plum, Tone.Outline, (-14, slit + 2), (-7, slit - 1), (0, slit + 1), (7, slit - 1), (13, slit + 2));
        c.Stroke(CreatureRamps.Plum, Tone.Base, (-12, slit), (-7, slit - 2), (0, slit), (7, slit - 2), (11, slit));
        UpperTeeth(c);
        foreach (int side in (int[])[-1, 1])
        {
            c.Grow(Egg(side * 10.5f, 29.5f, 6, 3.6f, side * .3f), OldBone.Far().Lightened(.3f), relief: Relief.None);
            c.Stroke(CreatureRamps.Plum, Tone.Outline, (side * 5, 28), (side * 10, 27), (side * 15, 30));
        }
        var tusks = c.Layer();
        Tusks(tusks);
        tusks.Repaint((_, y, ramp) => y < 0 ? null : ramp);
        c.Lay(tusks);
    }

    /// <summary>
    /// The den bursts from within: a white flash, a ball of pink fire that tears apart, and smoke that hangs on.
    /// </summary>
    static void Burst(Canvas c, int frame)
    {
        float done = frame / (BlastFrames - 1f), size = 14 + 42 * (1 - (1 - done) * (1 - done));
        var middle = V(0, 30 + done * 10);
        // Three passes: the rims of all clouds, then their bodies, then their hearts, so that they run into each other.
        for (int pass = 0; pass < 3; pass++)
            for (int i = 0; i < 34; i++)
            {
                // "cold" is the share of the blast after which a cloud is smoke instead of fire.
                float turn = i * 2.4f, far = size * MathF.Sqrt(Noise.Roll(i, 0, seed: 61)),
                    cold = .3f + Noise.Roll(i, 3, seed: 61) * .35f;
                float r = size * .36f * (.5f + Noise.Roll(i, 1, seed: 61) * .7f) * MathF.Sqrt(Math.Max(0, 1 - done))
                    - pass * (2 + done * 2);
                var at = middle + V(MathF.Cos(turn) * far, MathF.Sin(turn) * far * .8f) + V(-pass, pass);
                var ramp = done < cold ? Ramp.Maw : NightRamps.Shell;
                if (r >= 1) c.Paint(Ball(at, r).Flat(), ramp.Brighter(pass - (done < cold * .6f ? 0 : 1)), Relief.None);
            }
        if (done < .3f) c.Paint(Ball(middle, size * (.62f - done * 1.6f)).Flat(), Ramp.Maw.Brighter(2), Relief.None);
        c.Lamps.Add(new(middle, Ramp.Maw[Tone.Base], 1.6f * (1 - done), 1 - done, Halo: 40));
    }
}
