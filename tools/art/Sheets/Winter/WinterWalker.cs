using static Tarnwel.Art.Form;
using static Tarnwel.Art.Ramp.Winter;

namespace Tarnwel.Art;

/// <summary>
/// The hero's machine for the snow, 72 wide and 62 high: the same cockpit on two wide rubber tracks, in parts like <see cref="Hero"/>.
/// In 8 frames the ground passes by 24 pixels, and with it each link that touches it.
/// </summary>
static class WinterWalker
{
    public enum Part { FarTrack, Pack, Body, Helmet, Glass, NearTrack, Steam }

    public const int WalkFrames = 8, Stride = 24;
    public static readonly Vector2 Seat = V(6, 31), Stack = V(-12, 59);

    static readonly (Part Part, string Name, int W, int H, (int, int) Foot, Action<Canvas, Pose> Paint)[] Parts =
    [
        (Part.FarTrack, "winter_track_far", 80, 26, (36, 2), (c, p) => TracksWalker.Track(c, V(2, 1), p.Far.X - 5, -1)),
        (Part.Pack, "winter_backpack", 36, 44, (40, -16), (c, p) => Backpack.Paint(c, V(-22, 36 - p.Lag), p.Beat)),
        (Part.Body, "winter_body", 78, 56, (40, -11), (c, p) => Body(c, p)),
        (Part.Helmet, "winter_helmet", 18, 20, (-5, -23), (c, p) => Hero.Helmet(c, Seat + V(8 + (p.Beat is 3 or 4 or 5 ? 1 : 0), 3 - p.Drop))),
        (Part.Glass, "winter_glass", 26, 30, (-3, -20), (c, p) => Glass(c, Seat - V(0, p.Drop))),
        (Part.NearTrack, "winter_track_near", 80, 26, (40, 2), (c, p) => TracksWalker.Track(c, V(0, 0), p.Near.X, 0)),
    ];

    public static readonly Sheet[]
        Walk = Strip("walk", WalkFrames, Roll, V(-26, 18), WalkFrames),
        Idle = Strip("idle", Gait.IdleFrames, Gait.Idle, V(-9, 34), Gait.IdleFrames / 2);

    /// <summary>All parts, and above them the exhaust: where its steam drifts, and in how many frames one puff follows another.</summary>
    static Sheet[] Strip(string act, int frames, Func<int, Pose> pose, Vector2 drift, int breath) =>
    [
        .. Parts.Select(p => new Sheet($"{p.Name}_{act}", p.W, p.H, frames, p.Foot, (c, i) => p.Paint(c, pose(i)))),
        new($"winter_steam_{act}", 50, 52, frames, (46, -56), (c, i) => WinterFrost.Steam(c, Stack - V(0, pose(i).Drop), drift, 7, i % breath / (float)breath)),
    ];

    /// <summary>A track is a foot that never lifts. The machine trembles once for each link.</summary>
    static Pose Roll(int frame)
    {
        var planted = new Foot(-frame * Stride / WalkFrames);
        return new(planted, planted, Tremble(frame), Tremble(frame - 1), frame);
    }

    static int Tremble(int frame) => (frame + WalkFrames) % 4 is 1 or 2 ? 1 : 0;

    static void Body(Canvas c, Pose pose)
    {
        var at = Seat - V(0, pose.Drop);
        var stack = Stack - V(0, pose.Drop);
        c.Paint(Drum(stack.X - 2, stack.Y - 18, 4, 17), Ramp.Steel);
        c.Paint(Drum(stack.X - 3, stack.Y - 10, 6, 6), Ramp.Copper);
        c.Line(stack + V(-3, -1), stack + V(1, 1), Ramp.Light, 3);

        var hull = Pod(at + V(-1, 4), 21, 17.5f, 2.9f);
        c.Paint(Box(-26, 13, 52, 8), Ramp.SteelDark);
        c.Paint(hull, Signal, 0, Join.Deep);
        c.Paint(hull.And(Box(at.X - 30, at.Y - 20, 60, 17)), Ramp.SteelDark, 0, Join.None);
        c.Seam(at + V(-17, 6), at + V(-17, -3));
        c.Seam(at + V(-5, 19), at + V(-5, -7));
        c.Stamp(at + V(-15, 3), Ramp.Ivory, "...4...", ".4.4.4.", "..444..", "4444444", "..444..", ".4.4.4.", "...4...");
        Hero.Cockpit(c, at);

        // A rack with a lamp that looks ahead, and what the snow has left on it.
        c.Paint(Box(at.X - 14, at.Y + 21, 26, 2), Ramp.Steel, 0, Join.Deep);
        WinterFrost.Load(c, at + V(-14, 23), at + V(6, 23), 4, 6, Join.None);
        c.Paint(Ball(at + V(11, 25), 3.4f), Ramp.SteelDark, 1, Join.Deep);
        c.Light(at + V(12.5f, 25), 2.2f, Ramp.Amber, .7f, 1);
        c.Lamps.Add(new(at + V(62, -24), Ramp.Amber[Ramp.Base], .8f, 1));   // where its beam meets the snow

        // Wings above the tracks.
        var wing = V(0, 22 - pose.Drop);
        c.Paint(Slab(wing + V(-34, -3), wing + V(-29, 3), wing + V(29, 3), wing + V(36, -4), wing + V(33, -4), wing + V(28, 0), wing + V(-28, 0), wing + V(-32, -3)), Ramp.Light, 0, Join.Deep);
    }

    /// <summary>The pane, with frost flowers in its corners.</summary>
    static void Glass(Canvas c, Vector2 at)
    {
        Hero.Glass(c, at);
        c.Stamp(at + V(-1, 12), Ramp.Shine, "454.4..", ".54.4..", "..5....", "..4....");
        c.Stamp(at + V(17, -6), Ramp.Shine, "....4", "..4.4", ".4454", "45545");
    }
}
