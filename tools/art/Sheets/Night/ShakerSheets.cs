using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A flightless bird as tall as a gate, with a hooked beak that doesn't let go. The game holds its victim 22 pixels ahead of it
/// (Shaker.HELD_X), and hangs the heads of robots on the spikes of its back.
/// </summary>
static class ShakerSheets
{
    /// <summary>Frames in which it shakes a victim, flings a robot's head onto its own back, and lies down to die.</summary>
    const int ShakeFrames = 6, TrophyFrames = 10, DropFrames = 10;

    static readonly Tread Strut = new(Speed: 75, Fps: 9, Frames: 8, Planted: 5, Lift: 11);
    static readonly Skin Plumes = SkinOf(DeepTeal).Lightened(.15f), Red = SkinOf(Wine).Lightened(.2f);

    /// <param name="Head">The middle of its head, in pixels from the sheet's foot point.</param>
    /// <param name="Tilt">Radians by which its beak points up.</param>
    /// <param name="Gape">How far its beak is open, from 0 to 1.</param>
    /// <param name="Sunk">Pixels by which its trunk has sunk.</param>
    /// <param name="Step">The frame of its walk; null while it stands.</param>
    sealed record Posture(Vector2 Head, float Tilt, float Gape, float Sunk = 0, int? Step = null);

    public static readonly Sheet
        Walk = Act("walk", Strut.Frames, (frame, _) =>
            new(V(15 + (frame % 4) switch { 0 => 2, 1 => 0, 2 => -2, _ => 1 }, 56),
                Tilt: 0, Gape: .3f, Sunk: -Strut.Bob(frame) * 2, frame)),
        Shake = Act("shake", ShakeFrames, (frame, _) =>
        {
            float swing = frame % 2 * 2 - 1;
            return new(V(6 + swing * 2, 49 + frame % 3), Tilt: -.45f + swing * .2f, Gape: .7f, Sunk: 2 + frame % 2);
        }),
        // Head up and back, then down with all its weight: this is also how the bird strikes whatever it doesn't grab.
        Trophy = Act("trophy", TrophyFrames, (_, k) =>
        {
            float back = Eased(k, from: -.1f, to: .22f) - Eased(k, .3f, .44f), down = Eased(k, .3f, .44f) - Eased(k, .55f, 1.05f);
            return new(V(15 - back * 14 + down * 7, 56 + back * 4 - down * 27),
                Tilt: back * .8f - down * .5f, Gape: .3f + back * .7f, Sunk: down * 4);
        }),
        Drop = Act("drop", DropFrames, (_, k) =>
        {
            float fall = Eased(k, .25f, .95f);
            return new(V(12 + fall * 14, 56 - fall * 47), Tilt: (1 - fall) * .7f, Gape: 1 - fall, Sunk: Eased(k, .1f, .7f) * 19);
        });

    static Sheet Act(string name, int frames, Func<int, float, Posture> posture) =>
        new($"shaker_one_{name}", 96, 88, frames, foot: (40, 2), (c, frame) => Body(c, posture(frame, frame / (frames - 1f))));

    static void Body(Pose c, Posture p)
    {
        var trunk = c.Moved(0, -p.Sunk);
        // Far leg, tail, and three spikes on the back.
        Shank(c, V(0, 26 - p.Sunk), p.Step is { } far ? Strut.OtherFoot(far) : V(8, 0), far: true);
        foreach (int i in (int[])[2, 1, 0])
            trunk.Grow(Limb((X: -12, Y: 30, Radius: 2), (-22, 33 - i * 3, 3.2f), (-32 - i, 43 - i * 9 + p.Sunk % 3, .6f)),
                Plumes.Tip(Red, 16, ragged: 2));
        trunk.Grow(Limb((-6, 35, 2), (-9, 43, 1.4f), (-13, 53, .5f)), Bone);
        trunk.Grow(Limb((-12, 33, 2), (-16, 39, 1.3f), (-21, 44, .5f)), Bone);
        trunk.Grow(Limb((1, 35, 2), (0, 41, 1.2f), (-2, 46, .5f)), Bone);
        // Neck and trunk.
        Vector2 chest = V(7, 31 - p.Sunk), nape = p.Head - V(2, 2);
        var neck = Limb(Knot(chest, 5.5f), Knot(Vector2.Lerp(chest, nape, .35f) + V(4, 0), 3.4f),
            Knot(Vector2.Lerp(chest, nape, .7f) - V(2, -1), 2.8f), Knot(nape, 4));
        c.Grow(neck, Red.Rings(step: 3.4f));
        trunk.Grow(Limb((6, 30, 8), (-3, 29, 9), (-15, 30, 4)), Plumes.Fur(length: 7, shag: 3));
        // Near leg and wing.
        Shank(c, V(-2, 25 - p.Sunk), p.Step is { } near ? Strut[near] : V(-8, 0), far: false);
        trunk.Grow(Shape((7, 33), (4, 27), (-3, 24), (-10, 23), (-6, 27), (-14, 27), (-9, 31), (-16, 33), (-2, 37)),
            Plumes.Lightened(.15f).Tip(Red, 16, ragged: 2), seamless: 3);
        Head(c.Moved(p.Head.X, p.Head.Y).Turned(0, 0, p.Tilt), p.Gape);
    }

    /// <summary>A feathered thigh, a scaly leg that bends backwards, and a foot whose toes hang while it is lifted.</summary>
    static void Shank(Pose c, Vector2 hip, Vector2 foot, bool far)
    {
        Skin Side(Skin skin) => far ? skin.Far() : skin;
        var ankle = foot + V(-1, 2);
        var hock = WalkerKit.Bend(hip, ankle, bone: 14, way: -1);
        hock.Y = Math.Max(2.5f, hock.Y);
        c.Grow(Leg(Knot(hip, 2), Knot(hock, 2.4f), Knot(ankle, 1.8f)),
            Side(SkinOf(Rust).Lightened(.15f).Rings(step: 3, deep: 0)));
        var toes = c.Moved(ankle.X, ankle.Y).Turned(0, 0, foot.Y * -.08f);
        var claw = Side(SkinOf(Rust).Lightened(.15f).Tip(Bone, 5));
        toes.Grow(Limb((0, 0, 1.7f), (6, .4f, 1.6f), (11, -1.5f, .6f)), claw, seamless: 1);
        toes.Grow(Limb((0, 0, 1.5f), (-6, -1.4f, .6f)), claw, seamless: 1);
        c.Grow(Limb(Knot(hip + V(0, 1), 6), Knot(Vector2.Lerp(hip, hock, .75f), 2.6f)).Above(0),
            Side(Plumes.Fur(length: 6, shag: 2)), seamless: 3);
    }

    static void Head(Pose c, float gape)
    {
        // Crest, mouth with its tongue, lower jaw, skull and beak.
        foreach (int i in (int[])[2, 1, 0])
            c.Grow(Limb((-2, 1, 2.4f), (-8, 5 - i * 3, 1.8f), (-13 - i, 11 - i * 6, .5f)), Plumes.Tip(Wine, 10));
        var jaw = c.Turned(1, -5, .3f - gape * .7f);
        c.Maw(Shape((1, -3), (15, -2), (10, -5), (12, -6 - gape * 7), (3, -9)), 6, -6, reach: 4);
        jaw.Grow(Limb((7, -7, 1.2f), (12, -7, 1), (16, -8, .5f)), Ramp.Maw, relief: Relief.None);
        jaw.Grow(Shape((0, -5), (7, -9), (19, -13), (11, -15), (2, -11)), Bone);
        c.Grow(Egg(.5f, 0, 7, 6), Plumes);
        c.Grow(Shape((6, 1), (7, 6), (15, 7), (22, 2), (24, -9), (19, -3), (12, -2), (5, -4)), Bone.Wet());
        c.Stroke(Plum, Tone.Shadow, (10, 3), (12, 4));
        c.Eye(1.5f, .5f, 3.9f, ember: 2.3f, lid: .2f, slant: .5f);
    }
}
