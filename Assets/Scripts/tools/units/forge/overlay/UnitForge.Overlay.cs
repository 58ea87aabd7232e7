using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Marks over the film: a line and a tick at each joint, the tool's and the visor's points, and the stripe over a frightened
// robot's face. The lamp lies on the stage, below the marks.
public sealed partial class UnitForge
{
    /// <summary>Height of the tick at a joint.</summary>
    const float TICK = 9;

    /// <summary>Colours of the lines and ticks. SEAM_ON is for the joint that the wheel moves.</summary>
    static readonly Color SEAM = new(0.35f, 0.95f, 1, 0.28f), SEAM_ON = new(0.35f, 0.95f, 1, 0.85f);
    static readonly Color VISOR_DOT = new(0.35f, 0.95f, 1), SPARK_DOT = new(1, 0.85f, 0.3f);

    /// <summary>What holds all marks, and the outline of the part whose joint the wheel moves.</summary>
    UiObject overlay, box;
    readonly (Image Seam, Image Tick)[] crosses = new (Image, Image)[SLOTS];
    Image visorDot, sparkDot;

    /// <summary>Units of the overlay for one pixel of the stage.</summary>
    Vector2 filmScale;

    void BuildOverlay(UiObject frame)
    {
        overlay = Put(new UiObject("overlay", frame), BOTTOM_LEFT, 1, 1, PICTURE_W, PICTURE_H);
        overlay.Add<ClipMask>();
        box = BoxOf("box", ACCENT);
        hazeBox = BoxOf("hazeBox", HAZE_LINE);
        visorDot = Dot("visor", VISOR_DOT);
        sparkDot = Dot("spark", SPARK_DOT);
        BuildFear();
        for (int i = 0; i < SLOTS; i++)
            crosses[i] = (Line(overlay, "seam", LEFT, PICTURE_W, 1), Line(overlay, "tick", MIDDLE, 1, TICK));
    }

    static Image Line(UiObject parent, string name, Vector2 pivot, float w, float h)
    {
        var line = Panel(parent, name, SEAM);
        At(line, BOTTOM_LEFT, pivot, Vector2.Zero, new(w, h));
        var image = line.Get<Image>();
        image.CatchesPointer = false;
        return image;
    }

    Image Dot(string name, Color color)
    {
        var dot = Line(overlay, name, MIDDLE, 1, 1);
        (dot.Color, dot.Object.Active) = (color, false);
        return dot;
    }

    UiObject BoxOf(string name, Color color)
    {
        var made = Panel(overlay, name, CLEAR);
        made.Stretch();
        for (int i = 0; i < 4; i++) Line(made, "side", BOTTOM_LEFT, 1, 1).Color = color;
        made.Active = false;
        return made;
    }

    static void Outline(UiObject box, Rect r)
    {
        Lay(side: 0, new(r.X, r.Y, r.W, 1));
        Lay(side: 1, new(r.X, r.Top - 1, r.W, 1));
        Lay(side: 2, new(r.X, r.Y, 1, r.H));
        Lay(side: 3, new(r.Right - 1, r.Y, 1, r.H));

        void Lay(int side, Rect line)
        {
            var image = (UiObject)box.Children[side];
            (image.Size, image.Place) = (line.Size, line.Min);
        }
    }

    /// <summary>Converts a point of the stage to the overlay.</summary>
    Vector2 OnFilm(Vector2 at) => Snap(new Vector2(PICTURE_W, PICTURE_H) / 2 + (at - eye.Object.LocalPosition) * filmScale);

    /// <summary>Pixels by which the unit is raised in this frame: by its gait, and by the lift that is set for it.</summary>
    Vector2 Raised => new(0, rig.Bobbed + shape.Lift.Y);

    /// <summary>The place of a slot's mark on the stage, on the side to which the unit faces.</summary>
    Vector2 PointOf(int slot)
    {
        var at = slot switch
        {
            BODY => shape.BodyMount + Raised,
            HEAD => shape.HeadMount + Raised,
            // Where the head of a unit at rest would be without its lift: the distance to the head's mark is the lift.
            LIFT => shape.HeadMount,
            LAMP => shape.LampMount + Raised,
            VISOR => shape.VisorMount + Raised + new Vector2(0.5f),
            _ => SparkNow + Raised + new Vector2(0.5f),
        };
        return at with { X = at.X * Maths.Side(rig.VisFacing) };
    }

    /// <summary>Where the tool's tip is in the present frame of work.</summary>
    Vector2 SparkNow
    {
        get
        {
            int frame = rig.WorkFrame;
            bool moved = frame >= 1 && frame < shape.SparkShift?.Length;
            return moved ? shape.SparkMount + shape.SparkShift[frame] : shape.SparkMount;
        }
    }

    void PlaceMarks()
    {
        filmScale = new(zoom * PICTURE_W / film.Width, zoom * PICTURE_H / film.Height);
        PlaceHaze(shape);

        // In a small window a unit is less than a pixel, and a line that lies between the middles of two pixels isn't drawn.
        float pixel = canvas.Lives() ? 1 / canvas.ScaleFactor : 1, thin = Math.Max(1, pixel), aside = pixel > 1 ? pixel / 2 : 0;
        for (int i = 0; i < SLOTS; i++)
        {
            var (seam, tick) = crosses[i];
            seam.Object.Active = tick.Object.Active = !hideSeams && !shape.Whole && Joint(shape, i) != null;
            if (!seam.Object.Active) continue;
            var at = OnFilm(PointOf(i));
            (seam.Box.Size, tick.Box.Size) = (new(PICTURE_W, thin), new(thin, TICK));
            (seam.Box.Place, tick.Box.Place) = (new(0, at.Y + aside), at + new Vector2(aside, 0));
        }
        PlaceDot(visorDot, shape.VisorJoint != null, VISOR);
        PlaceDot(sparkDot, shape.SparkJoint != null && mode == Mode.Work, SPARK);
        PlaceFear();
        PlaceLamp();
        Aim();
    }

    void PlaceDot(Image dot, bool shown, int slot)
    {
        dot.Object.Active = shown;
        if (shown) (dot.Box.Place, dot.Box.Size) = (OnFilm(PointOf(slot)), filmScale);
    }

    /// <summary>Draws the lamp as the game draws that of a called robot, but by real time.</summary>
    void PlaceLamp()
    {
        if (shape.LampJoint == null) return;
        using var onStage = new World.ViewScope(World.ViewOnly(STAGE_LAYER));
        var corner = stage.Position + PointOf(LAMP) - new Vector2(Robot.LAMP_HEIGHT / 2);
        float ahead = (float)(Time.RealNow - WorldTime.Now);
        Blinker.Draw(corner, Entity.L_GEAR, shape.LampTint, Robot.LAMP_HEIGHT, seed: ahead, call: false);
    }
}
