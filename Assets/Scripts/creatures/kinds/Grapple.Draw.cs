namespace Tarnwel;

// The pictures of a grapple. The last frame of a looping sheet repeats the first and is never shown.
public sealed partial class Grapple
{
    /// <summary>
    /// Frames per second of the looping sheets: walking, hauling, pulling, and the rest between two pulls. They run twice as
    /// fast while the grapple steals a tree, or paces for a show: Think then calls Animate a second time in each frame.
    /// </summary>
    const float WALK_FPS = 8, HAUL_FPS = 6, PULL_FPS = 14, PULL_REST_FPS = 7;

    /// <summary>Shares of the climb sheet between which the body goes up to the deck.</summary>
    const float LIFT_FROM = 0.3f, LIFT_TO = 0.8f;
    static readonly Color GLOW = new(0.95f, 0.72f, 0.3f);

    /// <summary>The sheets. turnFrames belong to Task.About, not to Task.Turn.</summary>
    Sprite[] walkFrames, climbFrames, rearFrames, grabFrames, pullFrames, loadFrames, haulFrames, turnFrames;

    /// <summary>Seconds that the looping sheets have run; they count double when a frame calls Animate twice.</summary>
    float loopT;

    /// <summary>The frame of the haul sheet that is shown, −1 for another sheet.</summary>
    int haulShown = -1;

    /// <summary>
    /// Whether the legs keep still: while it looks at northern lights, which also stop its work, and when a test stand has it stand.
    /// </summary>
    bool Still => AweStill || (MidAct ? Spellbound : Mode == Drill.Stand);

    /// <summary>Pixels by which the body has sunk in the shown frame of the haul.</summary>
    float HaulBob => haulShown is 1 or 2 or 5 or 6 ? 1 : 0;

    /// <summary>Pixels by which the plinth raises the load; 0 while the grapple climbs up, still without a load.</summary>
    float Lift
    {
        get
        {
            if (aloft) return DECK;
            if (Doing != Task.Down || climbFrames.Length <= 1) return 0;
            float up = Timed(climbFrames, 1 - stateT / CLIMB_TIME) / (climbFrames.Length - 1f);
            return Maths.Round(DECK * Ease.Smooth(Maths.Share(LIFT_FROM, LIFT_TO, up)));
        }
    }

    protected override void Build()
    {
        TakeBand(BAND_ENEMY, ENEMY_SLOTS);
        (walkFrames, climbFrames) = (Tex.Frames("grapple_walk"), Tex.Frames("grapple_climb"));
        (rearFrames, grabFrames) = (Tex.Frames("grapple_rear"), Tex.Frames("grapple_grab"));
        (pullFrames, loadFrames) = (Tex.Frames("grapple_pull"), Tex.Frames("grapple_load"));
        (haulFrames, turnFrames) = (Tex.Frames("grapple_haul"), Tex.Frames("grapple_turn"));
        MakeSprite(walkFrames, Band + L_MAIN);
        World.MakeLight(Object, new(0, 24), intensity: 0.7f, GLOW, scale: 0.5f);
    }

    protected override void Animate(float dt)
    {
        if (!Spr.Lives()) return;
        if (!Still) loopT += dt;
        var (sheet, frame) = Doing switch
        {
            Task.Climb => (climbFrames, Timed(climbFrames, stateT / CLIMB_TIME)),
            Task.Rear  => (rearFrames, Timed(rearFrames, stateT / REAR_TIME)),
            Task.Grab  => (grabFrames, Timed(grabFrames, stateT / GRAB_TIME)),
            Task.Pull  => (pullFrames, Looped(pullFrames, stateT < TUG_PULL ? PULL_FPS : PULL_REST_FPS)),
            Task.Load  => (loadFrames, Timed(loadFrames, stateT / LOAD_TIME)),
            Task.Turn  => (loadFrames, Timed(loadFrames, share: 1)),
            Task.Down  => (climbFrames, Timed(climbFrames, 1 - stateT / CLIMB_TIME)),
            Task.Haul  => (haulFrames, Looped(haulFrames, HAUL_FPS)),
            Task.About => (turnFrames, Timed(turnFrames, stateT / ABOUT_TIME)),
            _          => (walkFrames, Looped(walkFrames, WALK_FPS)),
        };
        if (sheet.Length > 0) Spr.Sprite = sheet[frame];
        Spr.FlipX = facing < 0;
        haulShown = Doing == Task.Haul ? frame : -1;
        if (carrying && !pacing) World.I.Tree.Alive()?.FollowCarrier(this);
    }

    static int Timed(Sprite[] sheet, float share) => Math.Min(sheet.Length - 1, (int)(Maths.Clamp01(share) * sheet.Length));

    int Looped(Sprite[] sheet, float fps) => (int)(fps * loopT) % Math.Max(sheet.Length - 1, 1);
}
