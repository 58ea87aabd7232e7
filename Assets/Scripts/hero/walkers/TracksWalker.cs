/*
 * Describes the walker on tracks to the code that handles every kind: its id finds the motion
 * settings, its sheet gathers the layout numbers from the data class, and it makes its own cabin.
 * As the drive runs through its eight frames, Passed turns each one into dirt, sound and, under
 * boost, sparks.
 */
using Data = Tarnwel.TracksWalkerData;

namespace Tarnwel;

public sealed class TracksWalker : WalkerKind
{
    /// <summary>
    /// Frames of the drive in which links of the tracks thump on the ground, and frames between them in which the drive hums.
    /// </summary>
    const int FIRST_THUMP = 0, SECOND_THUMP = 4, FIRST_HUM = 2, SECOND_HUM = 6;

    /// <summary>
    /// Has to equal the id in Names, since the launch key and the settings are both looked up by
    /// it.
    /// </summary>
    public override string Id => "tracks";

    /// <summary>
    /// Built once per instance, and its arrays are those of Data, not copies. The Bit arrays go
    /// together by index: piece 0 starts at (22.5, 17.5), flies 38 forward, turns 300 degrees and
    /// rests at 4.
    /// </summary>
    public override WalkerSheet Sheet { get; } = new()
    {
        Prefix = Data.Prefix, Board = "tracks_walker_board",
        Tap = "tracks_walker_tap", TapLegs = "tracks_walker_legs_tap", TapDip = 1, Invite = InviteLightsData.Tracks,

        Walk = Data.Walk, Stride = Data.Stride, Idle = Data.Idle, IdleFps = Data.IdleFps,
        StopEvery = Data.StopEvery, StopFps = Data.StopFps,
        StartFrom = Data.StartFrom, StartTo = Data.StartTo, StartLen = Data.StartLen,
        WalkDy = Data.WalkDy, IdleDy = Data.IdleDy, StopReal = Data.StopReal, StopDy = Data.StopDy, StartDy = Data.StartDy,
        JointsWalk = Data.JointsWalk, JointsIdle = Data.JointsIdle, JointsStop = Data.JointsStop, JointsStart = Data.JointsStart,

        HipY = Data.HipY, Visor = new(15, 33), Jet = new(17, 41), Halo = new(0, 38), PilotHead = new(6, 41),
        HoloPoint = new(4, 55), Perch = 57, MastFoot = 54,

        Wreck = Data.Prefix, CrawlArm = "spider_walker_crawl_arm", CrawlGrow = "spider_walker_crawl_grow",
        HullX = 0, HullBottom = 4, HullH = 50, HullW = 40,
        FarLeg = new(0, 20), Hatch = new(8, 18), WreckMast = new(27, 16),
        WreckBits = "tracks_walker_wreck_bits",
        BitX    = [22.5f, -3.5f, 8.5f, 11.5f],
        BitY    = [17.5f, 3.5f, 3.5f, 1],
        BitFly  = [38, -22, 30, 26],
        BitSpin = [300, 520, -480, -260],
        BitRest = [4, 3, 3, 1.5f],
    };

    public override WalkerCabin NewCabin(SceneObject root, int glass) => new TracksCabin(root, glass);

    /// <summary>
    /// The frame is compared as it comes, so it must already be wrapped to 0–7: 8 would throw dirt
    /// but never thump.
    /// </summary>
    public override void Passed(Protagonist hero, int frame, float k, int back, bool boost)
    {
        // Four times a cycle, so every 6 of its 24 pixels. TrackBack is negative, which puts the
        // dirt behind the hero whichever way he faces.
        if (frame % 2 == 0) hero.Churn(hero.X + hero.Facing * Data.TrackBack, back, k, boost);
        if (frame is FIRST_HUM or SECOND_HUM) Sfx.At("tracks_drive", hero.X);
        // Only frames 0 and 4 get further, so sparks too come at most twice a cycle.
        if (frame is not (FIRST_THUMP or SECOND_THUMP)) return;
        Sfx.At("tracks_walk", hero.X);
        // The first number is the x of the driving wheel, which never moves.
        if (boost) hero.JointSparks(hero.X + hero.Facing * Sheet.JointsWalk[0], back);
    }
}
