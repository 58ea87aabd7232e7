using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>A sad beast on four pillars under a heap of eggs. One sees the leeches glow and turn in them.</summary>
static class BrooderSheets
{
    /// <summary>Frames of a blow, all frames of the burst, and those of them in which the eggs only swell, before they tear.</summary>
    const int HitFrames = 8, BurstFrames = 12, SwellFrames = 7;

    static readonly Tread Plod = new(Speed: 50, Fps: 7, Frames: 6, Planted: 3, Lift: 6);
    static readonly Skin Hide = SkinOf(Bruise).Lightened(.15f);

    static readonly (int X, int Y, float R)[] Eggs =
        [(-25, 38, 6), (-12, 48, 8), (-26, 46, 7), (1, 41, 6.4f), (-36, 34, 7.4f), (-16, 36, 9), (-27, 26, 7), (-5, 30, 6.4f)];

    /// <summary>
    /// How high its front is raised in each frame of a blow. It rears up at once, since the game does the damage as the blow
    /// begins.
    /// </summary>
    static readonly float[] Rear = [.7f, 1, .2f, -.45f, -.35f, -.15f, 0, 0];

    public static readonly Sheet
        Walk = new("brooder_one_walk", 100, 66, Plod.Frames, foot: (50, 2), (c, frame) => Body(c, frame, raised: 0, swell: 0)),
        Hit = new("brooder_one_hit", 100, 72, HitFrames, foot: (50, 2), (c, frame) => Body(c, step: null, Rear[frame], swell: 0)),
        Burst = new("brooder_one_burst", 140, 92, BurstFrames, foot: (76, 2), (c, frame) =>
        {
            if (frame < SwellFrames) Body(c, step: null, raised: frame * -.06f, swell: frame / (SwellFrames - 1f));
            else Rags(c, fly: (frame - SwellFrames + 1f) / (BurstFrames - SwellFrames));
        });

    /// <param name="step">The frame of its walk; null while it stands.</param>
    /// <param name="raised">How high its front is raised: 1 at most, and below 0 when it is bowed.</param>
    /// <param name="swell">How near its eggs are to bursting, from 0 to 1.</param>
    static void Body(Pose c, int? step, float raised, float swell)
    {
        var trunk = c.Moved(0, Sway(step)).Turned(-22, 16, raised * .24f);
        Vector2 Foot(float home, int lag) => V(home, 0) + (step is { } frame ? Plod[frame + lag] : default);
        var footRaised = V(6, 11) * Math.Max(0, raised);
        Pillar(c, trunk.OnCanvas(-15, 18), Foot(-16, lag: 1), Hide.Far());
        Pillar(c, trunk.OnCanvas(14, 21), Foot(17, lag: 3) + footRaised, Hide.Far());
        // The eggs follow the trunk a frame later.
        Brood(trunk.Moved(0, Sway(step - 1) - Sway(step)), step, swell);
        trunk.Grow(Limb((X: -31, Y: 18, Radius: 1.5f), (-16, 16, 4.6f), (0, 19, 7), (10, 26, 10), (18, 27, 8)),
            Hide.Plates(step: 7, lift: 2.4f).Belly(Gum, side: -.65f));
        (Vector2, Vector2)[] nearLegs = [(trunk.OnCanvas(-22, 16), Foot(-25, lag: 4)),
            (trunk.OnCanvas(7, 21), Foot(6, lag: 0) + footRaised)];
        foreach (var (root, foot) in nearLegs)
        {
            Pillar(c, root, foot, Hide);
            c.Teeth(foot.X - 1, foot.Y, step: 2.5f, slope: 0, 2, 3, 2);
        }
        var head = trunk.OnCanvas(27, 24);
        Head(c.Moved(head.X, head.Y), gape: (int)(Math.Max(Math.Abs(raised), swell) * 4));
    }

    /// <summary>Pixels by which the trunk is raised: it sinks into each step and comes up again.</summary>
    static int Sway(int? step) => step is { } frame ? (frame + Plod.Frames) % 3 - 1 : 0;

    /// <summary>The knee goes forward and up with a raised foot.</summary>
    static void Pillar(Pose c, Vector2 root, Vector2 foot, Skin skin) =>
        c.Grow(
            Leg(Knot(root, 5.6f), Knot((root + foot) / 2 + V(foot.Y * .9f - 3.5f, 1), 4.2f),
                Knot(foot + V(0, 1), 3.6f)).Above(foot.Y),
            skin, seamless: 1);

    static void Brood(Pose c, int? step, float swell)
    {
        c.Grow(Egg(-16, 33, 24, 18, turn: -.1f), SkinOf(Gum).Veins(step: 7, Wine));
        for (int i = 0; i < Eggs.Length; i++)
        {
            var (x, y, r) = Eggs[i];
            float wobble = step is { } frame ? Plod.Wave(frame, i * .37f) : MathF.Sin(swell * 17 + i * 2) * swell;
            var egg = c.Moved(x + (x + 16) * swell * .2f, y + (y - 28) * swell * .35f + wobble * .7f);
            r *= 1 + swell * .3f;
            egg.Grow(Egg(0, 0, r, r * .92f), SkinOf(Pale).Lightened(.3f).Wet(), relief: Relief.Soft);
            // As they swell, one after another begins to shine.
            egg.Grow(Egg(.5f, -.8f, r * .68f, r * .62f), SkinOf(swell * Eggs.Length > i + 1 ? Ramp.Maw : Gum)
                .With((_, d) => d with { Light = .8f }), relief: Relief.None);
            var young = Limb((r * -.3f, r * -.5f, .6f), (r * -.35f, 0, r * .2f), (r * .2f, r * .1f, r * .3f));
            egg.Grow(young.Turned(0, -.8f, x * .7f + wobble * .5f), SkinOf(Ramp.Maw).Far().Lightened(.3f), relief: Relief.None);
            egg.Glow(0, 0, .16f + swell * .2f);
        }
    }

    /// <param name="gape">Pixels by which its jaw has dropped.</param>
    static void Head(Pose c, int gape)
    {
        c.Grow(Egg(0, 0, 9.5f, 9).Melt(Egg(3, -7 - gape, 6, 4.4f), over: 2), Hide);
        c.Maw(Egg(3.5f, -5 - gape / 2f, 5.4f, 4 + gape / 2f), 4, -8 - gape, 3 + gape / 2f);
        c.Grow(Shape((-5, 1), (-3, 7), (4, 8), (10, 4), (11, -2), (8, -4), (3, -3), (-3, -4)), Mask);
        c.Teeth(0, -5, step: 2, slope: 0, -3, -1, -1, -1, -3);
        c.Eye(.5f, 1.5f, 3.3f, ember: 1.5f, lid: .22f, slant: -.45f);
        c.Eye(7.5f, 1.5f, 2.5f, ember: 1.1f, lid: .22f, slant: .45f);
    }

    /// <summary>Shells and hide fly apart around a flash, and the mask drops to the ground.</summary>
    static void Rags(Pose c, float fly)
    {
        c.Grow(Egg(-6, 0, 26 + fly * 6, 20 * (1 - fly) + 3).Above(0), Hide.Plates(step: 7, lift: 2.4f));
        Head(c.Moved(27 + fly * 4, 9 + 10 * (1 - fly * fly)), gape: 0);
        // Pieces of shell, and every third of flesh.
        for (int i = 0; i < 26; i++)
        {
            float angle = MathF.PI * Noise.Roll(i, 0, seed: 93), far = (18 + 32 * Noise.Roll(i, 1, seed: 93)) * MathF.Sqrt(fly);
            float r = (3 + 4 * Noise.Roll(i, 2, seed: 93)) * (1 - fly * .55f);
            var rag = c.Moved(-14 + MathF.Cos(angle) * far, Math.Max(r, 34 + MathF.Sin(angle) * far - fly * fly * 56));
            if (i % 3 == 0) rag.Grow(Egg(0, 0, r * .7f), SkinOf(Gum).Wet());
            else rag.Turned(0, 0, i + fly * 4).Grow(Egg(0, 0, r).Less(Egg(r * .6f, 0, r)), Mask);
        }
        // The rays of the flash.
        for (int i = 0; i < 12 && fly < .7f; i++)
        {
            var way = V(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f) * .8f) * (10 + 16 * Noise.Roll(i, 3, seed: 93));
            c.Moved(-14, 36).Grow(Limb(Knot(way * fly * 1.6f, 7 * (.7f - fly)), Knot(way * (.8f + fly * 1.4f), .6f)),
                SkinOf(Ramp.Maw).Lightened(.6f), relief: Relief.None);
        }
        c.Canvas.Lamps.Add(new(V(-14, 30), Ramp.Maw[Tone.Base], 1.6f * (1 - fly), 1 - fly));
    }
}
