using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A scaly mole as heavy as a machine, with a lit star on its snout and claws like spades. What pushes it from behind is one of
/// three things, and gives the sheet its name.
/// </summary>
static class DiggerSheets
{
    /// <summary>Frames of a dive and of a rise.</summary>
    const int ActFrames = 12;

    /// <summary>Pixels below the ground at which nothing of the digger is seen any more.</summary>
    const float DeepEnough = 46;

    static readonly Skin Hide = SkinOf(Bruise).Lightened(.15f);

    /// <summary>Paints the hind part. It is called twice: for what lies behind the trunk, and for what is near.</summary>
    delegate void HindPart(Pose c, Tread tread, int frame, bool near);

    /// <summary>A kind of hind part.</summary>
    /// <param name="Key">Its word in the names of the sheets.</param>
    /// <param name="Tread">How the feet step with it.</param>
    sealed record Gear(string Key, Tread Tread, HindPart Hind);

    static readonly Gear[] Gears =
    [
        new("paws", new(Speed: 53, Fps: 8, Frames: 6, Planted: 3, Lift: 4), Paws),
        new("worm", new(Speed: 37, Fps: 8, Frames: 8, Planted: 4, Lift: 4), Worm),
        new("pusher", new(Speed: 71, Fps: 8, Frames: 4, Planted: 2, Lift: 5), Pushers),
    ];

    public static readonly Sheet[] All = [.. Gears.SelectMany(gear => new Sheet[]
    {
        new($"digger_{gear.Key}_walk", 100, 48, gear.Tread.Frames, foot: (58, 2), (c, frame) => Body(c, gear, frame)),
        new($"digger_{gear.Key}_dive", 100, 60, ActFrames, foot: (58, 2), (c, frame) => Dive(c, gear, frame)),
        new($"digger_{gear.Key}_rise", 100, 60, ActFrames, foot: (58, 2), (c, frame) => Rise(c, gear, frame)),
    })];

    /// <summary>Rears up, drives its claws into the ground and goes after them.</summary>
    static void Dive(Canvas c, Gear gear, int frame)
    {
        float k = frame / (ActFrames - 1f);
        float rear = Eased(k, from: -.05f, to: .2f) - Eased(k, .22f, .38f), down = Eased(k, .25f, 1.1f);
        var sunk = V(down * 10, rear * 5 - down * down * (DeepEnough + 18));
        Buried(c, gear, frame, sunk, tilt: rear * .4f - Eased(k, .25f, .7f) * 1.1f);
        Earth(c, 12, stir: Eased(k, .25f, .6f), time: k * 2);
    }

    static void Rise(Canvas c, Gear gear, int frame)
    {
        float k = frame / (ActFrames - 1f);
        Buried(c, gear, frame, V(0, (Eased(k, -.25f, .6f) - 1) * DeepEnough), tilt: (1 - Eased(k, .3f, .95f)) * 1.1f);
        Earth(c, 2, stir: 1 - Eased(k, .5f, 1), time: k * 2);
    }

    /// <summary>Paints only what is above the ground.</summary>
    /// <param name="at">Pixels by which the digger is moved; below 0 it sinks.</param>
    /// <param name="tilt">Radians by which its snout is raised.</param>
    static void Buried(Canvas c, Gear gear, int frame, Vector2 at, float tilt)
    {
        var layer = c.Layer();
        Body(((Pose)layer).Moved(at.X, at.Y).Turned(-4, 14, tilt), gear, frame);
        c.Take(layer, (_, y) => y >= 0);
        c.Lamps.AddRange(layer.Lamps.Where(lamp => lamp.At.Y > 0));
    }

    /// <summary>A heap where it goes through the ground, and clods in the air.</summary>
    /// <param name="stir">How large the heap is and how high the clods fly: 0 for none, to 1.</param>
    /// <param name="time">Time since the start, measured in flights of a clod.</param>
    static void Earth(Canvas c, float x, float stir, float time)
    {
        if (stir <= .02f) return;
        c.Grow(Egg(x, -1, 12 + 9 * stir, 2 + 6 * stir).Above(0), SkinOf(Ramp.Soil).Lightened(.15f).Spots(step: 4, radius: 1.3f));
        for (int i = 0; i < 11; i++)
        {
            float flown = (time + Noise.Roll(i, 1)) % 1, way = Noise.Roll(i) * 2 - 1;
            var at = V(x + way * (12 + 14 * flown), 3 + MathF.Sin(MathF.PI * flown) * stir * (9 + 16 * Noise.Roll(i, 2)));
            c.Paint(Ball(at, .8f + Noise.Roll(i, 3) * 1.5f), Ramp.Soil.Brighter(1), Relief.None);
        }
    }

    static void Body(Pose c, Gear gear, int frame)
    {
        var trunk = c.Moved(-4, gear.Tread.Bob(frame));
        gear.Hind(c, gear.Tread, frame, near: false);
        Spade(c, gear.Tread.OtherFoot(frame) + V(2, 0), Hide.Far(), SkinOf(Pale).Far());
        // Belly, neck and snout.
        trunk.Grow(Egg(-3, 16, 15, 7), SkinOf(Gum).Rings(step: 4));
        trunk.Grow(Limb((X: 8, Y: 22, Radius: 7.5f), (17, 24, 6.4f), (24, 26, 3.4f), (30, 29, 1.8f)),
            Hide.Tip(SkinOf(Gum).Lightened(.2f).Rings(step: 2.6f), 16));
        // The near hind part lies under the shell; only a cricket's legs lie over it.
        if (gear.Hind != Pushers) gear.Hind(c, gear.Tread, frame, near: true);
        // The shell, which ends in a tail on those with paws.
        var shell = gear.Hind == Paws
            ? Limb((-37, 11, .8f), (-29, 11, 3), (-20, 17, 6), (-10, 23, 9.5f), (2, 25, 9.5f), (9, 28, 6))
            : Limb((-17, 19, 5), (-9, 23, 8.6f), (2, 25, 9.5f), (9, 28, 6));
        trunk.Grow(shell.Less(Egg(17, 20, 8, 9)), SkinOf(Rust).Lightened(.1f).Scales(8));
        if (gear.Hind == Pushers) gear.Hind(c, gear.Tread, frame, near: true);
        Spade(c, gear.Tread[frame], Hide, Mask);
        // The mask with eye and mouth.
        trunk.Grow(Shape((13, 25), (16, 30), (22, 30), (26, 27), (21, 22), (16, 21)), Mask, relief: Relief.Soft);
        trunk.Eye(18.5f, 25.5f, 3.2f, ember: 1.5f, lid: .1f, slant: -.3f);
        trunk.Stroke(Plum, Tone.Outline, (15, 21), (17, 20), (21, 21), (26, 24));
        trunk.Teeth(22, 21, step: 2, slope: .5f, -3, -3);
        // The feelers on the snout, which twitch.
        if (frame % 4 < 2) trunk.Face(28, 26, "..p..p.", "p.p.p..", ".pPPp..", "..P*Ppp", "..pPp..", "...p.p.", "...p..p");
        else trunk.Face(28, 26, "...p...", ".p.p..p", "..pPpp.", "..P*P..", "..pPppp", "..p.p..", "..p..p.");
    }

    /// <summary>An arm that walks on its wrist and the tips of three claws.</summary>
    static void Spade(Pose c, Vector2 foot, Skin hide, Skin claw)
    {
        var wrist = foot + V(4, 6);
        c.Grow(Limb((0, 16, 5), Knot((wrist + V(0, 16)) / 2 - V(3, 1), 3.4f), Knot(wrist, 4)), hide, seamless: 2);
        c = c.Moved(wrist.X, wrist.Y);
        c.Grow(Limb((1, -3, 1.8f), (5, -3.5f, 1.6f), (8, -5.5f, .5f)), claw);
        c.Grow(Limb((3, 0, 2), (9, -.5f, 2), (14, -5.5f, .5f)), claw);
        c.Grow(Limb((2, 3.5f, 2.2f), (10, 5, 2.4f), (17, 1, 1.7f), (20, -5.5f, .5f)), claw);
        c.Grow(Egg(0, 0, 4.2f, 5.6f), hide, seamless: 4);
    }

    static void Paws(Pose c, Tread tread, int frame, bool near)
    {
        var heel = (near ? tread.OtherFoot(frame) : tread[frame]) + V(-20, 0);
        c.Grow(Leg((-19, 14, 5.5f), Knot(heel + V(0, 3), 2.6f), Knot(heel + V(5, 1.7f), 1.8f)), near ? Hide : Hide.Far());
        if (near) c.Teeth(heel.X + 6, heel.Y, step: 2, slope: 0, 2, 1);
    }

    /// <summary>A fat ringed tail through which a hump runs.</summary>
    static void Worm(Pose c, Tread tread, int frame, bool near)
    {
        if (!near) return;
        (float, float, float) Ring(float x, float r, float lag) => (x, r + 2.5f + 2.5f * tread.Wave(frame, lag), r);
        var tail = Limb((-12, 15, 7), Ring(-22, 6.4f, lag: 0), Ring(-32, 5.2f, lag: .33f), Ring(-41, 3.6f, lag: .66f),
            (-47, 11 + tread.Wave(frame), 2), (-46, 18, .7f)).Above(0);
        c.Grow(tail, SkinOf(Gum).Lightened(.15f).Rings(step: 4, deep: 1.2f).Wet());
    }

    /// <summary>A cricket's legs, with their knees above its back.</summary>
    static void Pushers(Pose c, Tread tread, int frame, bool near)
    {
        Vector2 hip = V(-16, 15), heel = (near ? tread.OtherFoot(frame) : tread[frame]) + V(near ? -39 : -34, 1.5f);
        var knee = V(heel.X * .6f - 4, 37 + heel.Y * .6f);
        var (hide, shin) = near ? (Hide, Bone) : (Hide.Far(), SkinOf(Pale).Far());
        // Thorns on the shin.
        foreach (float along in (float[])[.3f, .55f, .8f])
            c.Grow(Limb(Knot(Vector2.Lerp(knee, heel, along), 1.3f), Knot(Vector2.Lerp(knee, heel, along) + V(-4, -1), .5f)),
                shin);
        c.Grow(Leg(Knot(knee, 2.4f), Knot(heel, 1.6f), Knot(heel + V(6, -.4f), 1.1f)), shin, relief: Relief.None);
        c.Grow(Limb(Knot(hip, 4.4f), Knot(Vector2.Lerp(hip, knee, .4f), 4.6f), Knot(knee, 2)), hide.Lightened(.15f).Wet());
    }
}
