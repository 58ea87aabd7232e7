using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>Where the skull or a vertebra is, and how it is turned.</summary>
/// <param name="At">Its middle.</param>
/// <param name="Pitch">Radians by which its front is raised.</param>
/// <param name="Facing">1 while it looks to the right, −1 to the left, and between them while it turns round.</param>
readonly record struct Link(Vector2 At, float Pitch = 0, float Facing = 1)
{
    /// <summary>A bone seen end-on is still this share of its length.</summary>
    const float EndOn = .55f;

    /// <summary>Returns a pose that moves and turns a bone, painted as at rest, to where this link is.</summary>
    public Pose On(Canvas c, float size = 1) => new(c, Matrix3x2.CreateScale(size) * Matrix3x2.CreateRotation(Pitch) *
        Matrix3x2.CreateScale(MathF.CopySign(Math.Max(EndOn, Math.Abs(Facing)), Facing), 1)
            * Matrix3x2.CreateTranslation(Vector2.Round(At)));
}

/// <summary>A horned skull and thorny vertebrae, each on a leg of its own, strung on a glowing cord.</summary>
static class ChainBones
{
    /// <summary>Pixels from the ground up to the cord.</summary>
    public const float CordHeight = 8.5f;

    /// <param name="phase">Share of the first leg's stride that is over; each further leg is .37 of a stride later.</param>
    /// <param name="gape">Radians by which the jaw hangs.</param>
    /// <param name="grown">Size of the skull as it grows out of a vertebra: from 0 to 1, its full size.</param>
    public static void Paint(Canvas c, Link[] links, float phase, float gape = .2f, float grown = 1)
    {
        if (links.Length > 1)
            c.Grow(Limb([.. links.Select((link, i) => Knot(link.At, 2.2f - i * .1f))]), SkinOf(Ramp.Maw).Far().Lightened(.2f));
        for (int i = links.Length - 1; i >= 0; i--)
        {
            var bone = links[i].On(c);
            Stilt(bone, phase - i * .37f, links.Length);
            // The first link is a vertebra until the skull has grown over it.
            if (i > 0 || grown < .6f) Vertebra(bone, i, last: i > 0 && i == links.Length - 1);
            if (i % 3 == 2) bone.Glow(0, 0, lightScale: .2f);
        }
        // A skull that is left alone walks on two legs.
        if (links.Length == 1) Stilt(links[0].On(c).Moved(-3, 0), phase + .5f, length: 1);
        if (grown > .2f) Skull(links[0].On(c, grown), gape, grown > .75f);
    }

    /// <summary>
    /// A vertebra's leg. While its foot is planted it goes back by 9.6 pixels; the shorter the chain, the smaller is the share of
    /// the stride for which it is planted.
    /// </summary>
    /// <param name="length">Number of bones in the chain, 1 to 10.</param>
    static void Stilt(Pose c, float phase, int length)
    {
        float planted = .6f - .15f * (10 - length) / 9, t = phase - MathF.Floor(phase), swung = (t - planted) / (1 - planted);
        var foot = t < planted ? V(4.8f - 9.6f * t / planted, 0)
            : V(9.6f * Noise.Ease(swung) - 4.8f, 2.5f * MathF.Sin(swung * MathF.PI));
        foot.Y -= CordHeight;
        c.Grow(Leg((0, -2, 1), Knot(foot * .5f - V(2, .5f), .8f), Knot(foot, .5f)), SkinOf(Plum).Lightened(.45f),
            relief: Relief.None);
    }

    /// <param name="i">Its place in the chain: the further back, the smaller it is.</param>
    /// <param name="last">Whether it bears the tail.</param>
    public static void Vertebra(Pose c, int i, bool last = false)
    {
        float r = 4.6f - i * .17f;
        if (last) c.Grow(Limb((X: 0, Y: 0, Radius: 1.6f), (-4, 0, 1.1f), (-7, 2.5f, .5f)), Bone);
        c.Grow(Egg(0, 0, 2.2f, r).Melt(Limb((0, 2, 1.6f), (-1, r + 2, 1), (-3.5f, r * 2.1f, .5f)), over: 1.5f), Bone);
    }

    /// <param name="gape">Radians by which the jaw hangs.</param>
    /// <param name="alive">Whether an eye glows in it.</param>
    public static void Skull(Pose c, float gape, bool alive)
    {
        var jaw = c.Turned(-2, -1, -gape);
        var chin = Vector2.Transform(V(9, -3), Matrix3x2.CreateRotation(-gape, V(-2, -1)));
        if (alive) c.Maw(Shape((-3, 2), (10, 2), (chin.X - 1, chin.Y), (0, -3)), 1, -1, reach: 5);
        jaw.Grow(Limb((-3, -1, 1.9f), (1, -3.6f, 1.7f), (9, -3.6f, 1.2f)), Bone);
        c.Grow(Shape((-5, 4), (-7, 13), (-1, 9.5f), (4, 9), (7, 6), (12, 4.5f), (11, 1), (4, 1.5f), (-2, 0)), Mask);
        // The upper teeth, a lower one, and the nostril.
        foreach (var (x, length) in ((float, float)[])[(4, 1), (7, 1), (10, 2.6f)])
            c.Stroke(Pale, Tone.High, (x, .6f), (x, .6f - length));
        jaw.Stroke(Pale, Tone.High, (5.5f, -2.4f), (5.5f, -1.4f));
        c.Stroke(Plum, Tone.Outline, (9.5f, 3), (10, 3));
        if (alive) c.Eye(1.5f, 4.8f, 3, ember: 1.4f, lid: .12f, slant: .45f);
        else c.Grow(Egg(1.5f, 4.8f, 2.2f), SkinOf(Plum).Far(), relief: Relief.None);
    }
}
