namespace Tarnwel;

// How a wall site looks from frame to frame. Empty sites and ruins are markers that rise out of the ground and sink back.
public partial class Wall
{
    /// <summary>Seconds in which a marker rises or sinks.</summary>
    const float MARK_TIME = 0.6f;

    /// <summary>Share of the marker below which it counts as gone.</summary>
    const float MARK_GONE = 0.001f;

    /// <summary>Seconds after which the antenna's foot still has 41% of its way to the wall's top to go.</summary>
    const float FOOT_SMOOTH = 0.12f;

    /// <summary>How quickly the red tint of a blow fades: per second, as a multiple of what is left of it.</summary>
    const float HURT_FADE = 6;

    /// <summary>Pixels from the wall's top to the antenna's foot.</summary>
    const float MAST_UP = 1;

    /// <summary>How far the marker is out of the ground, 0 to 1, and how many pixels of it are still in the ground.</summary>
    float mark, markDrop;

    /// <summary>Height in pixels and speed of the antenna's foot, which follows the wall's top smoothly.</summary>
    float footY, footV;
    bool footReady;

    /// <summary>
    /// Sorting band of a full-height wall and of a scaffold, behind the heroes. Markers and lower walls leave it for a band in
    /// front of the heroes.
    /// </summary>
    int homeBand;

    /// <summary>Whether the wall has the plain look of the planner's map.</summary>
    bool solidLook;

    bool Shown => IsActive || mark > MARK_GONE;

    /// <summary>The picture of an empty place or a ruin.</summary>
    Sprite MarkFrame
    {
        get
        {
            if (Level > 0 || RuinSheet(Ruin) is not { } sheet) return Picture(frame: 0);
            return sheet[crumbleT < 0 ? sheet.Length - 1 : Math.Clamp((int)(crumbleT * CRUMBLE_FPS), 0, sheet.Length - 1)];
        }
    }

    /// <summary>Height in pixels that the wall reaches now, also while a scaffold goes up or the old picture sinks.</summary>
    float VisualTop
    {
        get
        {
            float top = Pending ? PendingTop : Ruined ? MidHeight(MarkFrame) - 1 : TOP_Y[Level];
            if (scaffoldDir > 0) top = PendingTop * scaffoldRows / Math.Max(ArtHeight(scaffoldFrame), 1);
            return sinkT < 0 ? top : Math.Max(top, sinkTop * (1 - sinkDrop / Math.Max(sinkArt, 1)));
        }
    }

    public override float AntennaLen() => GameConfig.I.beam.wallMast;
    public override Vector2 AntennaFoot() => new(0, (footReady ? footY : VisualTop) + MAST_UP);

    /// <summary>The tip of the mast on the second tier, the highest one that takes energy.</summary>
    public override Vector2? LaterTip => new(0, TOP_Y[TIERS - 1] + MAST_UP + AntennaLen());

    /// <summary>Shows the wall's present state.</summary>
    public void Refresh()
    {
        if (!Spr.Lives()) return;
        if (solidLook)
        {
            LayoutSolid();
            return;
        }
        if (Level >= 1) (Ruin, crumbleT) = (0, -1);
        Spr.Enabled = Shown;
        Spr.Sprite = Pending ? Picture(PendingFrame) : ScarredNow();
        Spr.FlipX = Side < 0;
        Spr.Color = Spr.Color.WithAlpha(BodyAlpha);
        ApplyMark();
    }

    /// <summary>Like Refresh, but the marker stands or is gone at once, and the cracks are there already.</summary>
    public void Settle()
    {
        mark = Level < 1 && !Pending && (Open || Ruin >= 1) ? 1 : 0;
        scarShown = ScarStage;
        Refresh();
    }

    /// <summary>Draws the wall in the plain look of the planner's map. GameLook brings the usual look back.</summary>
    public void LayoutSolid()
    {
        solidLook = true;
        if (!Spr.Lives()) return;
        Spr.Object.LocalPosition = default;
        (Spr.Enabled, Spr.Sprite, Spr.Color) = (true, Picture(Math.Max(Level, 1)), Spr.Color.WithAlpha(1));
    }

    public void GameLook()
    {
        solidLook = false;
        Refresh();
    }

    protected override void OnFrame()
    {
        long from = FrameProf.Start();
        if (Spr.Lives()) UpdateTimed();
        FrameProf.Add(FrameProf.WALLS, from);
    }

    void UpdateTimed()
    {
        FrontByLevel();
        if (solidLook) return;
        float dt = Time.Delta;
        Spr.Color = Color.Lerp(Spr.Color, Color.White, HURT_FADE * dt).WithAlpha(BodyAlpha);
        UpdateCrumble(dt);
        UpdateMark(dt);
        UpdateRise();
        UpdateScars(dt);
        UpdateScaffold(dt);
        UpdateSink(dt);
        UpdateFoot(dt);
        UpdateAntennaLight();
        UpdateWhiten();
        TrackRepairCall(dt);
        if (!Spr.Enabled) return;
        DrawAntenna();
        DrawChase();
        if (CanAccept()) DrawCostPips();
        CallBuilderLamp();
        CallRepairLamp(dt);
    }

    /// <summary>Moves the wall in the drawing order: heroes pass behind low walls, in front of high ones and scaffolds.</summary>
    void FrontByLevel()
    {
        bool front = Level < TIERS && !Pending;
        if (front == IsFront) return;
        if (front) MoveBand(BAND_FRONT, FRONT_SLOTS);
        else MoveBandTo(homeBand);
        // The scaffold has moved along, but it always belongs behind the heroes.
        if (scaffold.Lives()) scaffold.Order = homeBand + SCAFFOLD_LAYER;
    }

    /// <summary>Lets the marker of an empty place or a ruin rise or sink.</summary>
    void UpdateMark(float dt)
    {
        bool wanted = Level < 1 && !Pending && (Ruin >= 1 || Open) && !(sinkT >= 0 && sinkCollapse);
        float old = mark;
        mark = Maths.Toward(mark, wanted ? 1 : 0, dt / MARK_TIME);
        if (old <= 0 && mark > 0 && Level < 1 && !Pending) Dust(strength: 0.25f);
        Spr.Enabled = Shown;
        ApplyMark();
    }

    void ApplyMark()
    {
        markDrop = 0;
        if (!Spr.Lives()) return;
        if (Level < 1 && !Pending)
        {
            var picture = MarkFrame;
            int high = ArtHeight(picture);
            markDrop = (1 - Ease.Smooth(mark)) * high;
            int gone = Math.Clamp(Maths.CeilInt(markDrop - 0.001f), 0, high);
            Spr.Sprite = gone == 0 ? picture : Top(picture, gone);
            Spr.Object.LocalPosition = new(0, gone - markDrop);
        }
        else Spr.Object.LocalPosition = default;
    }

    void UpdateFoot(float dt)
    {
        if (!footReady) (footY, footV, footReady) = (VisualTop, 0, true);
        else if (dt > 0) footY = Maths.Damp(footY, VisualTop, ref footV, FOOT_SMOOTH, dt);
    }
}
