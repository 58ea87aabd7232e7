using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;

namespace Tarnwel.Art;

/// <summary>
/// Something from under a bed: a grinning mask in a horned hood. The body has a rest and three moments of a blow.
/// The game shifts body and head by their mounts (AlienParts) from where they are painted here.
/// </summary>
static class BoogieSheets
{
    const int BodyFrames = 4;

    static readonly Skin Hide = SkinOf(Orchid).Lightened(.1f);

    /// <summary>Elbow and hand: at rest, drawn back, thrown forward, and come down.</summary>
    static readonly (Vector2 Elbow, Vector2 Hand)[] Swipe =
        [(V(7, 11), V(14, 13)), (V(-9, 24), V(-9, 35)), (V(12, 16), V(21, 24)), (V(11, 14), V(20, 8))];

    /// <summary>The head. Its frame reaches above the bodies'; otherwise the game's run with --fitcheck warns.</summary>
    public static readonly Sheet Head = new("head_boogie", 28, 50, frames: 1, foot: (14, 0), (canvas, _) =>
    {
        var c = ((Pose)canvas).Moved(-3, 5);
        c.Grow(Limb((X: 6, Y: 27, Radius: 2.4f), (10, 32, 1.8f), (9, 38, .5f)), Hide.Far());
        c.Grow(Egg(2, 22, 9.5f, 8).Melt(Limb((-3, 26, 3.4f), (-8, 31, 2.2f), (-7, 38, .5f)), over: 2), Hide.Wet());
        c.Grow(Egg(4.5f, 22, 7.8f, 6.8f), Mask, relief: Relief.Soft);
        c.Face(-2, 16,
            "..###....###.",
            ".#####...###.",
            ".##*p#...#*#.",
            ".##pp#...#p#.",
            "..###.....#..",
            "#...........#",
            ".##.......##.",
            ".#5#######5#.",
            "..#m5m5m5m#..",
            "...#pPPpp#...",
            "....#####....");
    });

    public static readonly Sheet[] Bodies =
    [
        Body("hunch", c =>
        {
            // The knobs of its spine.
            for (int i = 0; i < 4; i++) c.Turned(-8, 22, i * .55f).Grow(Egg(-10, 31, 2, 2.6f), Bone);
            c.Grow(Limb((-2, 12, 3.6f), (-7, 17, 5), (-9, 24, 7), (-1, 24, 5)), Hide.Wet());
        }),
        Body("sack", c =>
        {
            c.Grow(Limb((-11, 15, 3), (-18, 16, 1.6f), (-20, 22, .6f)), Hide);
            c.Grow(Egg(-2, 16, 13, 8), Hide.Wet());
            c.Grow(Egg(3, 13.5f, 8, 5), SkinOf(Gum).Lightened(.3f).Rings(step: 3.4f, deep: 0), relief: Relief.Soft);
        }),
        Body("spike", c =>
        {
            for (int i = 0; i < 4; i++)
                c.Turned(0, 18, .75f + i * .4f).Grow(Limb((0, 21, 2), (0, 29, 1.5f), (1, 39 - i, .5f)), Bone);
            c.Grow(Limb((-1, 11, 3), (-3, 16, 3.6f), (-1, 22, 4.6f)), Hide.Wet());
        }),
    ];

    public static readonly Sheet[] Chassis =
    [
        // The game plays this walk by the ground it covers: its stride in AlienParts is 20 pixels, those of one round.
        Gait("legs", new(Speed: 20, Fps: 6, Frames: 6, Planted: 4, Lift: 4), (c, tread, frame) =>
        {
            foreach (var (foot, skin) in ((Vector2, Skin)[])[(tread.OtherFoot(frame), Hide.Far()), (tread[frame], Hide)])
            {
                Vector2 hip = V(-1, 16), heel = foot + V(-2, 1.4f);
                c.Grow(Leg(Knot(hip, 2.6f), Knot(WalkerKit.Bend(hip, heel, bone: 8.4f, way: 1), 1.9f), Knot(heel, 1.4f),
                    Knot(heel + V(5, 0), 1.4f)), skin);
                c.Teeth(heel.X + 5, foot.Y, step: 2, slope: 0, 2, 1);
            }
        }),
        Gait("crawl", new(Speed: 57, Fps: 8, Frames: 6, Planted: 6, Lift: 0), (c, tread, frame) =>
        {
            var frill = SkinOf(Gum).Lightened(.2f).With((s, d) => d with { Swell = tread.Wave(frame, s.Place.X / 8) * .9f });
            c.Grow(Limb((-19, 1, 1), (-6, 1, 2.4f), (8, 1, 2.4f)).Above(0), frill);
            c.Grow(Limb((-1, 17, 3.4f), (3, 8, 4.4f), (-6, 4.5f, 3.4f), (-16, 3.5f + tread.Wave(frame), 2),
                (-22, 8 + tread.Wave(frame, lag: .2f) * 2, .6f)), Hide.Wet(), relief: Relief.Soft);
        }),
        Gait("hop", new(Speed: 99, Fps: 8, Frames: 4, Planted: 2, Lift: 5), (c, tread, frame) =>
        {
            foreach (var (x, skin) in ((int, Skin)[])[(3, Hide.Far()), (-1, Hide)])
            {
                // Just off the ground, the feet still trail behind.
                var toes = tread[frame] + V(x + (frame == 2 ? -12 : 0), 1.2f);
                // As it lands and just before, the heel is near the ground; in the other frames it is raised.
                Vector2 hip = V(x - 3, 15), heel = toes + (frame % 3 == 0 ? V(-11, .4f) : V(-8, 7));
                var knee = WalkerKit.Bend(hip, heel, bone: 9.5f, way: 1);
                c.Grow(Leg(Knot(knee, 2), Knot(heel, 1.4f), Knot(toes, 1.5f)), skin.Tip(Bone, 12));
                c.Grow(Limb(Knot(hip, 4.4f), Knot(knee, 2.4f)), skin.Wet());
            }
        }),
        Gait("tentacles", new(Speed: 69, Fps: 8, Frames: 6, Planted: 2, Lift: 4), (c, tread, frame) =>
        {
            // For each tentacle the x around which its foot steps, and the frames by which it is ahead in its round.
            foreach (var (home, ahead) in ((int, int)[])[(-13, 1), (6, 3), (-8, 4), (10, 0), (0, 2)])
            {
                var foot = tread[frame + ahead] + V(home, 1.5f);
                float way = home > 0 ? 1 : -1;
                var skin = ahead % 2 == 1 ? Hide.Far() : Hide.Belly(Gum, side: -.45f);
                c.Grow(Limb((home * .15f - 1, 16, 3), Knot(V(foot.X * .45f, 7 + foot.Y * .5f), 2.1f), Knot(foot, 1.5f),
                    Knot(foot + V(4 * way, 2), 1), Knot(foot + V(3 * way, 5), .6f)), skin, seamless: 3);
            }
        }),
    ];

    /// <summary>
    /// A chassis and its walk. The last frame is for machines that brace themselves to fire; this creature never does, so it
    /// repeats the first.
    /// </summary>
    static Sheet Gait(string kind, Tread tread, Action<Pose, Tread, int> paint) =>
        new($"chassis_boogie_{kind}", 52, 24, tread.Frames + 1, foot: (26, 2),
            (c, frame) => paint(c, tread, frame % tread.Frames));

    static Sheet Body(string kind, Action<Pose> trunk) => new($"body_boogie_{kind}", 54, 50, BodyFrames, foot: (24, 2),
        (canvas, frame) =>
    {
        var c = ((Pose)canvas).Moved(-1, 4);
        trunk(c);
        var (elbow, hand) = Swipe[frame];
        var claws = c.Moved(hand.X, hand.Y).Turned(0, 0, MathF.Atan2(hand.Y - elbow.Y, hand.X - elbow.X));
        foreach (int i in (int[])[1, -1]) claws.Grow(Limb((0, i, 1.1f), (3, i * 2.6f, 1), (6, i * 1.6f, .5f)), Mask);
        c.Grow(Limb((0, 17, 2.2f), Knot(elbow, 1.6f), Knot(hand, 1.7f)), Hide, seamless: 2);
    });
}
