using Data = Tarnwel.HeroWalkerData;

namespace Tarnwel;

public sealed class LegsWalker : WalkerKind
{
    /// <summary>Frames of the walk in which the near and the far boot land.</summary>
    const int NEAR_LANDS = 0, FAR_LANDS = 36;

    /// <summary>Frames halfway between the landings: the far or the near boot swings forward, and the joints hum.</summary>
    const int FAR_SWINGS = 18, NEAR_SWINGS = 54;

    /// <summary>Pixels from the ball of a boot forward to its toe.</summary>
    const float TOE = 5;

    public override string Id => "legs";

    public override WalkerSheet Sheet { get; } = new()
    {
        Prefix = Data.Prefix, Board = "hero_board", Ladder = "hero_ladder", BoardFace = -1,
        Tap = "hero_walker_tap", TapLegs = "hero_walker_legs_tap", TapAhead = 1, TapDip = 1, Invite = InviteLightsData.Walker,

        Walk = Data.Walk, Stride = Data.Stride, Idle = Data.Idle, IdleFps = Data.IdleFps,
        StopEvery = Data.StopEvery, StopFps = Data.StopFps,
        StartFrom = Data.StartFrom, StartTo = Data.StartTo, StartLen = Data.StartLen,
        WalkDy = Data.WalkDy, IdleDy = Data.IdleDy, StopReal = Data.StopReal, StopDy = Data.StopDy, StartDy = Data.StartDy,
        JointsWalk = Data.JointsWalk, JointsIdle = Data.JointsIdle, JointsStop = Data.JointsStop, JointsStart = Data.JointsStart,

        HipY = Data.HipY, Visor = Data.Visor, Jet = Data.Jet, Halo = new(0, 40), PilotHead = new(3.5f, 51),
        HoloPoint = new(5, 64), Perch = 66, MastFoot = 57,

        Wreck = Data.Prefix, CrawlArm = "hero_crawl_arm", HatchStrip = "hero_walker_wreck_hatch",
        WreckStand = "hero_walker_wreck_leg",
        HullX = Data.HullX, HullBottom = Data.HullBottom, HullH = Data.HullH, HullW = Data.HullW,
        FarLeg = Data.FarLeg, Hatch = Data.Hatch, WreckMast = new(5.5f, 3),
    };

    public override WalkerCabin NewCabin(SceneObject root, int glass) => new LegsCabin(root, glass);

    /// <summary>Lets the joints hum and the boots land, with dust and, in a boost, sparks.</summary>
    public override void Passed(Protagonist hero, int frame, float k, int back, bool boost)
    {
        if (frame is NEAR_SWINGS or FAR_SWINGS) Sfx.At("hero_legs", hero.X);
        if (frame is not (NEAR_LANDS or FAR_LANDS)) return;
        Sfx.At("hero_walk", hero.X);
        float foot = hero.X + hero.Facing * (frame == NEAR_LANDS ? Data.LandNear : Data.LandFar);
        hero.Stomp(foot + TOE * hero.Facing, back, k, boost);
        if (boost) hero.JointSparks(foot, back);
    }
}
