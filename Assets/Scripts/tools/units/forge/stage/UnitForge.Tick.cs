namespace Tarnwel;

// What happens on the stage in every frame.
public sealed partial class UnitForge
{
    /// <summary>Frames per second of a grazing animal.</summary>
    const float FEED_FPS = 3.5f;

    /// <summary>Seconds between two turns of a robot.</summary>
    const float TURN_REST = 1;

    UnitFit.Shape shape;

    /// <summary>Whether the shape is still the unit that the page shows.</summary>
    bool shapeOk;

    /// <summary>UnitFit.Version at which the shape was made.</summary>
    int shapeVersion = -1;

    /// <summary>The unit that stands on the stage now; null makes Dress put it together again.</summary>
    (string Chassis, string Body, string Head, Vector2 BodyAt, Vector2 HeadAt, Vector2 Lift, bool Mirror, bool New)? dressed;

    /// <summary>Number of frames, with a fraction, that a unit in one piece has played.</summary>
    float beastT;

    /// <summary>The unit's height in pixels that the page states.</summary>
    int tallShown = int.MinValue;

    public void Tick()
    {
        if (!on) return;
        fixedNote.Object.Active = Lockstep.Pair;
        Hover();
        if (!stage.Lives()) return;
        MakeFilm();
        zoomBar.Active = AtPlayerZoom;   // the window's size may have changed
        if (!shapeOk || shapeVersion != UnitFit.Version)
            (shape, shapeOk, shapeVersion) = (Kit.Make(), true, UnitFit.Version);
        Dress();
        float dt = Time.RealDelta;
        if (shape.Whole) PlayWhole(dt);
        else PlayRig(dt);
        ToStageLayer(unitRoot);
        MoveLand(dt);
        DrawEffects(dt);
        DragPan();
        AimEye();
        PlaceMarks();
        Roll();
    }

    /// <summary>
    /// Frames per second at which a walking unit's feet keep step with the ground. A unit without a stride has its own rate.
    /// </summary>
    float WalkFps
    {
        get
        {
            bool strides = shape.Stride > 0 && rig.WalkCycle > 0;
            return Math.Max(1, strides ? World.CapStepFps(shape.Speed * rig.WalkCycle / shape.Stride) : shape.Fps);
        }
    }

    /// <summary>Passes the unit's measures on to the rig, and builds the unit again if its parts have changed.</summary>
    void Dress()
    {
        (rig.StridePx, rig.DustAt, rig.DustShift) = (shape.Stride, shape.DustAt, shape.DustX);
        (rig.HazeRise, rig.HazeHalf, rig.FlameAlpha) = (shape.HazeRise, shape.HazeHalf, shape.FlameAlpha);
        (rig.LookShift, rig.TurnAxis, rig.BodyTurnShift) = (shape.LookShift, shape.TurnAxis, shape.BodyTurnShift);
        // Of a hovering unit, BobEvery is the height by which its body rises.
        if (shape.BobHover) rig.HoverLift = shape.BobEvery;
        else rig.BobEvery = shape.BobEvery;

        var wanted = (
            shape.Chassis, shape.Body, shape.Head, shape.BodyMount, shape.HeadMount, shape.Lift, shape.Mirror, RobotLook.IsNew);
        if (dressed == wanted) return;
        (dressed, beastT) = (wanted, 0);
        whole.Enabled = shape.Whole;
        rig.Visible = !shape.Whole;
        if (shape.Whole)
        {
            whole.FlipX = shape.Mirror;
            whole.Sprite = UnitFit.Frame(shape.Chassis) ?? whole.Sprite;
            return;
        }
        (rig.Facing, rig.Unscaled, rig.InstantVisor, rig.RestPause) = (1, true, true, 1);
        (rig.Raise, rig.GroundRaise) = (shape.Lift, shape.Lift.Y);
        rig.Assemble(shape.Head, shape.Body, shape.Chassis, shape.BodyMount, shape.HeadMount);
    }

    void PlayWhole(float dt)
    {
        if (!string.IsNullOrEmpty(shape.Aura))
        {
            CrawlDemo(dt);
            return;
        }
        bool feeds = mode == Mode.Feed && !string.IsNullOrEmpty(shape.Feed);
        var frames = Tex.Frames(feeds ? shape.Feed : shape.Chassis);
        if (frames.Length == 0) return;
        if (shape.Flicker) beastT += dt * WalkFps;
        else if (feeds) beastT += dt * FEED_FPS;
        else beastT = mode == Mode.Walk ? beastT + dt * WalkFps : 0;
        whole.Sprite = frames[shape.Flicker ? ToAndFro((int)beastT, frames.Length) : (int)beastT % frames.Length];
    }

    /// <summary>Counts 0, 1, 2, 1, 0, … through a number of frames.</summary>
    static int ToAndFro(int tick, int frames)
    {
        int round = Math.Max(1, 2 * frames - 2), k = tick % round;
        return k < frames ? k : round - k;
    }

    void PlayRig(float dt)
    {
        if (mode != Mode.Turn) rig.Facing = 1;
        rig.EpisodeKind = mode == Mode.Look ? Rig.ONLY_LOOK : Rig.ONLY_STRETCH;
        switch (mode)
        {
            case Mode.Walk:
                rig.Walk(dt, WalkFps);
                break;
            case Mode.Work:
                var job = JobOfBody(shape.Body);
                if (workFrame < 0 || rig.WorkLength == 0) rig.Work(dt, Robot.WorkFpsOf(job), Robot.ToolOf(job));
                else rig.WorkAt(workFrame, Robot.ToolOf(job));
                break;
            case Mode.Turn:
                turnT += dt;
                float perTurn = UnitFit.TurnFrameTime() * rig.TurnLen + TURN_REST;
                rig.Facing = (int)(turnT / perTurn) % 2 == 0 ? 1 : -1;
                rig.Idle(live: false);
                break;
            default:
                rig.Idle(mode is Mode.Idle or Mode.Look);
                break;
        }
    }

    /// <summary>Points the camera at the unit's middle. If the unit is too tall, its top is cut off.</summary>
    void AimEye()
    {
        const float MARGIN = 2;
        float tall = Tall(), top = Top(tall), half = film.Height / zoom / 2;
        if (Maths.RoundInt(tall) != tallShown)
        {
            tallShown = Maths.RoundInt(tall);
            tallText.Text = $"габаритная высота {tallShown} пикс";
        }
        eye.HalfHeight = half;
        // At y the ground is just above the view's lower edge, and at "least" the unit's top just below the upper one.
        float y = half - MARGIN, least = top + MARGIN - half;
        if (least <= y) y = Math.Clamp(top / 2, least, y);
        eye.Object.LocalPosition = new(Maths.Round(pan.X), y + Maths.Round(pan.Y));
    }

    /// <summary>Height of the whole unit in pixels.</summary>
    float Tall()
    {
        float chassis = High(shape.Chassis);
        if (shape.Whole) return chassis;
        // Some bodies have empty room above them, for what they throw into the air.
        float bodyTop = shape.BodyMount.Y + Tex.Ink(UnitFit.Frame(shape.Body)).Last + 1;
        float headTop = shape.HeadMount.Y + High(shape.Head);
        return Math.Max(chassis, Math.Max(bodyTop, headTop));
    }

    /// <summary>How high the unit's top is above the ground. Creatures that fly are drawn above it.</summary>
    float Top(float tall) => shape.Whole && UnitFit.Frame(shape.Chassis) is { } frame ? tall - frame.PivotPixels.Y : tall;

    /// <summary>Height in pixels of a part; 0 if its sheet is missing.</summary>
    static float High(string sheet) => UnitFit.Frame(sheet)?.Rect.H ?? 0;
}
