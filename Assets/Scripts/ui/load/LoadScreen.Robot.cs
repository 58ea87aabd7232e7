namespace Tarnwel;

// The robot is put together at random from parts of the catalogue. It shows the progress while a world boots; else it rides for
// a set time.
public sealed partial class LoadScreen
{
    /// <summary>Frames per second of a hovering chassis.</summary>
    const float NO_STRIDE_FPS = 10;

    /// <summary>Height of the rail's upper edge.</summary>
    const float RAIL_TOP = RAIL_Y + RAIL_H;

    Image chassis, body, head;
    Sprite[] legs;

    /// <summary>
    /// In pixels: places of the body and the head above the chassis, and how far the whole robot is raised off the rail.
    /// </summary>
    Vector2 bodyAt, headAt, raise;

    /// <summary>Pixels that the chassis reaches behind its middle and in front of it.</summary>
    float legsBack, legsFront;

    /// <summary>Pixels that the robot covers in one cycle of its legs, tracks or wheels; 0 if it hovers.</summary>
    float stride;

    /// <summary>Number of pictures in a cycle.</summary>
    int walkFrames = 1;

    /// <summary>Walk cycles that the robot makes in one ride.</summary>
    int cycles;

    /// <summary>Place of the robot in the last frame; NaN at the start of a ride.</summary>
    float lastX;

    /// <summary>Pixels that the robot rides in all.</summary>
    float Way => Math.Max(0, TRACK_W - legsBack - legsFront);

    void MakeRobot()
    {
        chassis = NewImage("chassis", Color.White);
        body = NewImage("body", Color.White);
        head = NewImage("head", Color.White);
        chassis.Box.Pivot = body.Box.Pivot = head.Box.Pivot = new(0.5f, 0);
    }

    void PickRobot()
    {
        var headPart = SharedRandom.Pick(RobotParts.Heads);
        var bodyPart = SharedRandom.Pick(headPart.Bodies);
        var chassisPart = SharedRandom.Pick(headPart.Chassis);

        legs = Tex.Maybe(RobotLook.Sheet(chassisPart.Sheet)) ?? [];
        walkFrames = RobotLook.WalkFrames(chassisPart.Sheet);
        Dress(chassis, legs.Length > 0 ? legs[0] : null);
        Dress(body, Picture(RobotLook.Sheet(bodyPart.Sheet)));
        Dress(head, Picture(RobotLook.Sheet(Rig.VisorSheet(headPart.Sheet, bodyPart.Sheet))));

        Vector2 Fit(string joint, float x, float y) =>
            UnitFit.Fit(headPart.Sheet, joint, chassisPart.Sheet, bodyPart.Sheet, new(x, y));
        bodyAt = Fit("body", chassisPart.Side, bodyPart.Sit < 0 ? chassisPart.Mount : bodyPart.Sit);
        headAt = bodyAt + Fit("head", bodyPart.Side, bodyPart.Mount);
        raise = Fit("lift", 0, chassisPart.Lift);

        (legsBack, legsFront) = SpanOf(legs);
        stride = RobotLook.Stride(chassisPart.Sheet, chassisPart.Stride);
        float steps = stride > 0 ? Math.Max(1, Way) / stride : Ride * NO_STRIDE_FPS / walkFrames;
        cycles = Math.Max(1, Maths.RoundInt(steps));
    }

    /// <summary>Returns the first picture of a sheet; null if it is missing, as this is only decoration.</summary>
    static Sprite Picture(string sheet) => Tex.Maybe(sheet) is [var picture, ..] ? picture : null;

    static void Dress(Image part, Sprite sprite)
    {
        part.Sprite = sprite;
        part.Enabled = sprite.Lives();
    }

    /// <summary>Returns how far the feet reach back and forward in any frame, so that none ever leaves the rail.</summary>
    static (float Back, float Front) SpanOf(Sprite[] frames)
    {
        float back = float.NegativeInfinity, front = float.NegativeInfinity;
        foreach (var frame in frames)
        {
            var (first, last) = Tex.InkX(frame);
            if (first < 0) continue;
            back = Math.Max(back, frame.PivotPixels.X - first);
            front = Math.Max(front, last + 1 - frame.PivotPixels.X);
        }
        if (back > float.NegativeInfinity) return (back, front);
        return frames is [var only, ..] ? (only.PivotPixels.X, only.Rect.W - only.PivotPixels.X) : default;
    }

    /// <summary>Places the robot and lights the rail behind it.</summary>
    /// <param name="k">Share of the way that is done, 0 to 1.</param>
    void PlaceRobot(float k, float dt)
    {
        // The player may resize the window at any time.
        if (px != PixelNow) Layout();
        float x = TRACK_X + legsBack + Way * k;
        // Body and head rise by a pixel twice in a cycle of the legs.
        int frame = FrameAt(k), bob = frame * 4 / walkFrames % 2;
        if (legs.Length > 0) chassis.Sprite = legs[frame];
        var foot = new Vector2(MathF.Round(x - raise.X), RAIL_TOP) + raise;
        chassis.Box.Place = foot * px;
        body.Box.Place = (foot + bodyAt + new Vector2(0, bob)) * px;
        head.Box.Place = (foot + headAt + new Vector2(0, bob)) * px;

        float lit = MathF.Round(k * TRACK_W);
        Put(fill, TRACK_X, RAIL_Y, lit, RAIL_H);
        Put(glow, TRACK_X, RAIL_Y - 1, lit, RAIL_H + 2);
        fill.Enabled = glow.Enabled = lit > 0;

        if (k > 0 && k < 1 && dt > 0) ThrowDust(x, lit, dt);
        lastX = x;
    }

    /// <summary>Returns the chassis' frame: it depends on the distance, or on the clock if the robot hovers.</summary>
    int FrameAt(float k)
    {
        if (k <= 0 || k >= 1) return 0;
        float share = stride > 0 ? k : Maths.Clamp01((t - FADE_IN) / Ride);
        return (int)(share * cycles * walkFrames) % walkFrames;
    }
}
