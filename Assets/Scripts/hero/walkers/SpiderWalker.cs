/*
 * Describes the spider kind of walker: its sheet layout, its cabin, and the sounds and dust of its
 * steps. Sheet joins measurements from SpiderWalkerData with values written here, so a redrawn
 * sheet may need changes in both. Passed reacts to single walk frames and leaves the stamping and
 * sparks to the hero it is given.
 */
using Data = Tarnwel.SpiderWalkerData;

namespace Tarnwel;

public sealed class SpiderWalker : WalkerKind
{
    /// <summary>Frames of the walk in which the joints hum.</summary>
    const int FIRST_HUM = 6, SECOND_HUM = 30;

    /// <summary>Number of toes that stamp as they land: the two ahead of the body, which Data.LandFrame has first.</summary>
    const int TOES = 2;

    public override string Id => "spider";

    /// <summary>
    /// Built once per instance, so each read returns the same object. The five Bit arrays have six
    /// entries each; keep their lengths equal when adding or removing one.
    /// </summary>
    public override WalkerSheet Sheet { get; } = new()
    {
        Prefix = Data.Prefix, Board = "spider_walker_parked",
        Tap = "spider_walker_tap", TapLegs = "spider_walker_legs_tap", Invite = InviteLightsData.Spider,

        Walk = Data.Walk, Stride = Data.Stride, Idle = Data.Idle, IdleFps = Data.IdleFps,
        StopEvery = Data.StopEvery, StopFps = Data.StopFps,
        StartFrom = Data.StartFrom, StartTo = Data.StartTo, StartLen = Data.StartLen,
        WalkDy = Data.WalkDy, IdleDy = Data.IdleDy, StopReal = Data.StopReal, StopDy = Data.StopDy, StartDy = Data.StartDy,
        JointsWalk = Data.JointsWalk, JointsIdle = Data.JointsIdle, JointsStop = Data.JointsStop, JointsStart = Data.JointsStart,

        HipY = Data.HipY, Visor = new(14, 12), Jet = new(19, 34), JetOverBody = true, Halo = new(0, 30), PilotHead = new(0, 0),
        HoloPoint = new(-4, 52), Perch = 50, MastFoot = 52,

        Wreck = Data.Prefix, CrawlArm = "spider_walker_crawl_arm", CrawlGrow = "spider_walker_crawl_grow",
        HullX = 0, HullBottom = 8, HullH = 45, HullW = 34,
        FarLeg = new(0, 20), Hatch = new(6.5f, 18.5f), WreckMast = new(42, 22),
        WreckBits = "spider_walker_wreck_legs",
        BitX    = [21, 15, -14, 24, 18, -11],
        BitY    = [12, 12, 13, 12, 12, 12],
        BitFly  = [34, 16, -22, 42, 24, -30],
        BitSpin = [382, -338, -236, 388, 388, -224],
        BitRest = [7, 7, 8, 7, 7, 9],
    };

    public override WalkerCabin NewCabin(SceneObject root, int glass) => new SpiderCabin(root, glass);

    /// <summary>Lets the joints hum and the front toes stamp, with dust and, in a boost, sparks.</summary>
    public override void Passed(Protagonist hero, int frame, float k, int back, bool boost)
    {
        if (frame is FIRST_HUM or SECOND_HUM) Sfx.At("spider_legs", hero.X);
        // Searches only the first TOES entries, so landings listed later stay silent. The result,
        // 0 or 1, also indexes LandX, so both arrays must keep the same order; −1 means no front
        // toe lands now.
        int toe = Array.IndexOf(Data.LandFrame, frame, 0, TOES);
        if (toe < 0) return;
        Sfx.At("spider_step", hero.X);
        // Facing mirrors the offset: with the hero at 100 and an offset of 20, the toe lands at
        // 120 facing right and at 80 facing left.
        float at = hero.X + hero.Facing * Data.LandX[toe];
        hero.Stomp(at, back, k, boost);
        if (boost) hero.JointSparks(at, back);
    }
}
