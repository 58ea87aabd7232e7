using static Tarnwel.Art.EnergyRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;

namespace Tarnwel.Art;

/// <summary>A shining sac in violet sepals, on a crook that sways. The game draws a grain of light in it for each gram.</summary>
static class CocoonSheets
{
    /// <summary>Frames in which the stalk sways once, and in which the sac breathes once, gives one gulp, and bursts.</summary>
    const int SwayFrames = 16, BreathFrames = 8, GulpFrames = 6, BurstFrames = 6;

    public static readonly Sheet[] Stalks =
        [.. "abc".Select((letter, size) =>
            new Sheet("cocoon_stalk_" + letter, 44, 68, SwayFrames, foot: (24, 0), (c, frame) => Stalk(c, size, frame)))];

    public static readonly Sheet
        Idle = Shell("cocoon_idle", BreathFrames,
            (c, frame) => Full(c, swell: .3f * Timing.Wave(frame, BreathFrames), wave: frame / (float)BreathFrames)),
        Drink = Shell("cocoon_drink", GulpFrames, (c, frame) =>
            Full(c, swell: -.5f + .8f * Timing.Wave(frame, GulpFrames), wave: -frame / (float)GulpFrames)),
        Burst = Shell("cocoon_burst", BurstFrames, (c, frame) =>
        {
            if (frame == 0) Full(c, swell: .6f, wave: 0);
            else Empty(c, open: 1 - (frame - 1) / (BurstFrames - 2f));
        }),
        Husk = Shell("cocoon_husk", 1, (c, _) => Empty(c, open: 0));

    static Sheet Shell(string name, int frames, Action<Canvas, int> paint) =>
        new(name, Cocoon.COCOON_W, Cocoon.COCOON_H, frames, foot: (Cocoon.COCOON_W / 2, 0), paint);

    static void Stalk(Canvas c, int size, int frame)
    {
        float top = Cocoon.TIP_Y[size], off = Cocoon.TIP_X[size][frame] - Cocoon.TIP_X[size][0], bow = size == 1 ? 3 : -1;
        var skin = ((Skin)Ramp.Violet).Lightened(.2f).Rings(step: 5).Tip(Sepal, top * .95f, ragged: 2);
        // Two roots, a thorn at each node, and the stalk that bends over at its top.
        c.Grow(Limb((X: -8, Y: 3, Radius: 2.4f), (-14, 2, 1.6f), (-19, 0, 1)), Ramp.Violet);
        c.Grow(Limb((-6, 3, 2.4f), (0, 2, 1.6f), (5, 0, 1)), Ramp.Violet);
        for (int i = 0; i <= size; i++)
        {
            float y = 13 + 11 * i + size, x = -9 + bow * .6f + off * y / top * .5f;
            c.Grow(Limb((x, y, 1.6f), (x - 4, y + 2, 1.3f), (x - 6, y + 7, .6f)), Sepal);
        }
        c.Grow(Limb((-7, 0, 3.6f), (-9 + bow, top * .35f, 2.2f), (-9 + off * .5f, top * .75f, 1.9f), (-5 + off, top + 3, 1.7f),
            (3 + off, top + 6, 1.5f), (8 + off, top + 3, 1.3f), (9.5f + off, top - 1, 1.2f)), skin, seamless: 4);
    }

    /// <param name="swell">Pixels by which the sac is wider than at rest.</param>
    /// <param name="wave">How far its folds have crept down, as a share of the way to the next fold; negative for up.</param>
    static void Full(Canvas c, float swell, float wave)
    {
        var sac = Ball(V(.3f, 13), 7.6f + swell, 10.5f).Or(Capsule(V(0, 15), V(0, 25), 6, 2.5f));
        foreach (var (x, y) in Piece.Cells(sac))
        {
            float off = V((x + .2f) / 7.6f, (y - 12) / 10.5f).Length();
            bool fold = ((y - .08f * x * x) / 5 + 4 + wave) % 1 < .2f;
            c.Dot(x, y, BlueGlow, (off < .3f ? Tone.High : off < .68f ? Tone.Lit : Tone.Base) - (fold ? 1 : 0));
        }
        c.Lamps.Add(new(V(.5f, 12.5f), BlueGlow[Tone.Lit], Scale: .55f));
        // A sepal on either side, the rim that holds the sac from below, and a pink bud under it.
        foreach (int side in (int[])[-1, 1])
            c.Grow(Limb((side, 28, 1.8f), (side * 5.6f, 21, 2), (side * (7.4f + swell), 13 + side, .7f)),
                ((Skin)Sepal).Lightened(.15f), relief: Relief.None);
        c.Grow(Limb((-5.6f, 6.5f, .7f), (-3, 3.8f, 1.2f), (0, 3, 1.5f), (3, 3.8f, 1.2f), (5.6f, 6.5f, .7f)),
            Sepal, relief: Relief.None);
        c.Paint(Ball(V(0, 2.4f), 1.3f), Ramp.Maw, Relief.None);
        Calyx(c, Sepal);
    }

    /// <param name="open">1 just after the burst, 0 when the sepals hang dry.</param>
    static void Empty(Canvas c, float open)
    {
        var dry = open > .6f ? Sepal : open > .2f ? Sepal.Stained(Ramp.Dust) : Ramp.Dust.Stained(Ramp.Violet);
        // The sepal at the back, which the sac hid, and one on either side.
        c.Grow(Limb((0, 27, 2), (0, 20, 3.4f), (1, 14 + 3 * open, 2), (0, 9 + 6 * open, .6f)), ((Skin)dry).Far());
        foreach (int side in (int[])[-1, 1])
            c.Grow(Limb((side, 28, 1.8f), (side * (4.4f + open), 22, 2), (side * (5 + 2 * open), 16 + open, 1.5f),
                (side * (3.4f + 4.6f * open), 10 + side + 4 * open, .6f)), ((Skin)dry).Lightened(.15f));
        Calyx(c, dry);
    }

    static void Calyx(Canvas c, Ramp ramp) =>
        c.Grow(Limb((0, 30, 1.2f), (0, 27, 3.2f), (0, 23.5f, .8f)), ((Skin)ramp).Lightened(.3f), relief: Relief.Soft);
}
