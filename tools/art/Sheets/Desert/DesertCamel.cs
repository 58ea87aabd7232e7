using static Tarnwel.Art.DesertForms;
using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>
/// The caravan's beast: a camel in front, a machine behind, and on its back two humps of glass in which sand never rests.
/// The game's is <see cref="CaravanCamel"/>.
/// </summary>
[NotInGame]
static class DesertCamel
{
    /// <summary>In 16 frames the ground passes by 48 pixels, three a frame.</summary>
    const int Frames = 16;

    public static readonly Sheet Walk = new("desert_camel_walk", 96, 74, Frames, foot: (44, 3), (c, frame) =>
    {
        // The body sinks with each step, and the head two frames later.
        int bob = frame % 8 is 2 or 3 or 4 ? -1 : 0, nod = (frame + 14) % 8 is 2 or 3 or 4 ? -1 : 0;
        // Camels pace: both legs of one side swing together.
        Hind(c, V(-15, 33 + bob), Pace(frame + 7), brighter: -1);
        Fore(c, V(14, 33 + bob), Pace(frame + 8), brighter: -1);
        Trunk(c, V(0, 38 + bob), frame);
        Hind(c, V(-18, 33 + bob), Pace(frame + 15), brighter: 0);
        Fore(c, V(10, 33 + bob), Pace(frame), brighter: 0);
        Neck(c, V(14, 39 + bob), V(31, 58 + nod));
    });

    static Foot Pace(int frame) => Step(frame, Frames, planted: 10, pace: 3, reach: 13, lift: 6);

    /// <summary>An animal's leg: a long shin, a knobbly knee, a soft broad foot.</summary>
    static void Fore(Canvas c, Vector2 shoulder, Foot foot, int brighter)
    {
        var heel = V(shoulder.X + foot.X, foot.Lift + 3);
        var knee = Knee(shoulder, heel, thigh: 15.2f, shin: 15.2f);
        c.Paint(Capsule(knee, heel, 2, 1.6f), DesertRamps.CamelWool.Brighter(brighter), Relief.Strong);
        c.Paint(Capsule(shoulder, knee, 5, 2.4f), DesertRamps.CamelWool.Brighter(brighter), Relief.Strong);
        c.Paint(Ball(knee, 2.8f), DesertRamps.CamelWool.Brighter(brighter));
        c.Paint(Pod(heel + V(1, -1), 4.4f, 2.2f, boxy: 2.6f), Ramp.Bark.Brighter(brighter), Relief.Strong);
    }

    /// <summary>A machine's leg: a piston along it, a steel hoof.</summary>
    static void Hind(Canvas c, Vector2 hip, Foot foot, int brighter)
    {
        var heel = V(hip.X + foot.X, foot.Lift + 3);
        var hock = Knee(hip, heel, thigh: 15.6f, shin: 15.8f, side: -1);
        c.Paint(Capsule(hock, heel, 1.8f), Ramp.Steel.Brighter(brighter), Relief.Strong);
        c.Paint(Capsule(hip + V(3, -2), Vector2.Lerp(hock, heel, .5f) + V(1, 0), 1), Ramp.SteelLight.Brighter(brighter));
        c.Paint(Capsule(hip, hock, 4, 2.6f), Ramp.Steel.Brighter(brighter), Relief.Strong);
        c.Paint(Ball(hock, 2.8f), Ramp.Copper.Brighter(brighter), Relief.Strong);
        c.Paint(Slab(heel + V(-4, -3), heel + V(-3, 1), heel + V(2, 1), heel + V(5, -3)), Ramp.SteelDark.Brighter(brighter + 1),
            Relief.Strong);
    }

    static void Trunk(Canvas c, Vector2 at, int frame)
    {
        // The tail, the animal's half and the machine's, and the humps.
        c.Line(at + V(-26, 3), at + V(-31, -12 + frame / 4 % 2), Ramp.Rubber, Tone.Lit, sag: -2);
        c.Paint(Ball(at + V(-31, -13 + frame / 4 % 2), 2), DesertRamps.CamelWool.Darker(1));
        c.Paint(Capsule(at + V(-2, 0), at + V(12, 1), 10, 9), DesertRamps.CamelWool, Relief.Strong);
        c.Paint(Pod(at + V(-16, 0), 13, 10, boxy: 2.8f), Ramp.Ivory, Relief.Strong);
        c.Paint(Box(at.X - 26, at.Y + 1, 5, 3), Ramp.RedCloth, Relief.None);
        c.Seam(at + V(-14, 9), at + V(-14, -2));
        c.Rivets(at + V(-12, 6), at + V(-8, 6), at + V(-12, -4), at + V(-8, -4));
        // Each hump is in another frame of its loop, so that they don't sway together.
        foreach (int x in (int[])[-15, 9]) Hump(c, at + V(x, 9), frame + x);
        c.Paint(Capsule(at + V(-5, -8), at + V(-5, 8), 1.6f), Ramp.Copper, Relief.Strong);

        // A blanket and what it carries.
        c.Paint(Slab(at + V(-4, 10), at + V(-5, -6), at + V(7, -6), at + V(6, 10)), Ramp.RedCloth, Relief.Strong);
        c.Paint(Box(at.X - 5, at.Y - 4, 12, 2), Ramp.Hazard, Relief.None);
        for (int x = -4; x < 7; x += 3) c.Dot(at.X + x, at.Y - 7, Ramp.Hazard, Tone.Lit);
        c.Paint(Pod(at + V(1, 3), 5, 4, boxy: 3), Ramp.Bark.Brighter(1), Relief.Strong);
        c.Seam(at + V(-3, 4), at + V(5, 4));
    }

    /// <summary>Glass full of sand that sways with each step; single grains keep falling.</summary>
    static void Hump(Canvas c, Vector2 at, int frame)
    {
        var glass = Pod(at, 9.5f, 15, boxy: 2.1f).And(Box(at.X - 10, at.Y, 20, 20));
        float lean = .4f * Timing.Wave(frame, period: 8);
        float Top(float x) => at.Y + 8 + lean * (x - at.X);
        c.Paint(glass, Ramp.Glass.Darker(1), Relief.Strong);
        c.Paint(glass.And(new(at - V(8, 0), at + V(8, 15), p => p.Y < Top(p.X) ? Vector3.UnitZ : null)), DesertRamps.Sand,
            Relief.None);
        for (int x = -7; x < 8; x++) c.Dot(at.X + x, Top(at.X + x), DesertRamps.Sand, Tone.High);
        // Five grains, which fall a pixel a frame and begin again after 8. The frame may be below 0.
        for (int i = 0; i < 5; i++)
            c.Dot(at.X - 3 + Noise.Roll(i, 0, seed: 161) * 6, at.Y + 13 - (i * 3 + frame + 32) % 8, DesertRamps.Sand, Tone.High);
        c.ToneRows(at + V(-7, 6), Ramp.Glass, "...4", "..4.", ".4..", ".4..");
        c.Paint(Capsule(at + V(-9, 0), at + V(9, 0), 1.6f), Ramp.Copper, Relief.Strong);
        c.Paint(Box(at.X - 2, at.Y + 14, 4, 2), Ramp.Copper);
    }

    static void Neck(Canvas c, Vector2 root, Vector2 head)
    {
        c.Paint(Horn(root, V(root.X + 16, root.Y - 10), head + V(-3, 0), 6, 3.4f), DesertRamps.CamelWool, Relief.Strong);
        // Ear, head, muzzle and mouth.
        c.Paint(Capsule(head + V(-4, 3), head + V(-6, 6), 1.4f, .8f), DesertRamps.CamelWool, Relief.Strong);
        c.Paint(Capsule(head + V(-1, 1), head + V(7, -1), 4.4f, 3), DesertRamps.CamelWool, Relief.Strong);
        c.Paint(Pod(head + V(9, -2), 3.6f, 3, boxy: 2.6f), Ramp.Ivory, Relief.Soft);
        c.Line(head + V(8, -4), head + V(12, -3), Ramp.Bark, Tone.Shadow);
        // The eye and the bridle.
        c.ToneRows(head + V(0, 0), Ramp.Rubber, ".00", "000", "000");
        c.ToneRows(head + V(1, 1), Ramp.Enamel, "4");
        c.Line(head + V(5, 3), head + V(6, -4), Ramp.RedCloth, Tone.Base);
        // The mane.
        for (int hair = 0; hair < 7; hair++)
        {
            float x = root.X + 11 + hair * .8f, y = root.Y - 2 + hair * 2.5f;
            c.Line(V(x, y), V(x + 2, y - 3), DesertRamps.CamelWool, Tone.Shadow);
        }
        // The collar with its bell.
        c.Line(V(root.X + 7, root.Y + 6), V(root.X + 16, root.Y + 3), Ramp.RedCloth, Tone.Base);
        c.Paint(Drum(root.X + 13, root.Y - 1, 4, 4), Ramp.Hazard, Relief.Strong);
    }
}
