using Scene = Tarnwel.BoardingData.Scene;

namespace Tarnwel;

/// <summary>
/// The canopy and the ladder of the walker on legs. It plays the walker's part of the long scenes with the titan, which are
/// drawn for a walker that looks left.
/// </summary>
public sealed partial class LegsCabin(SceneObject root, int glass) : WalkerCabin(glass)
{
    /// <summary>Frames of the scene "down" in which the ladder comes out, but for its first bit, which shows a little earlier.</summary>
    const int LADDER_FROM = 17, LADDER_TO = 103;

    /// <summary>Frames of the scene "down" in which the pilot climbs down.</summary>
    const int OUT_FROM = 104, OUT_TO = 264;

    /// <summary>Frame of the scene "up" in which the pilot begins to climb up.</summary>
    const int CLIMB_FROM = 616;

    /// <summary>Frames per second; a ladder that is waited for moves at double speed.</summary>
    const float FPS = BoardingData.Fps, HASTE_FPS = 2 * FPS;

    /// <summary>Seconds that lowering the ladder takes, unless it is out already.</summary>
    const float LEAD = (LADDER_TO - LADDER_FROM) / HASTE_FPS;

    /// <summary>Sorting orders by which the ladder is drawn in front of the walker.</summary>
    const int LADDER_ABOVE = 4;

    /// <summary>
    /// The pilot's way down and up. The scenes are called after the titan: to board it, he climbs down from the walker.
    /// </summary>
    static readonly Scene down = BoardingData.Board, up = BoardingData.Leave;

    /// <summary>The first frame in which the canopy is shut over the pilot.</summary>
    static readonly int climbEnd = Array.FindIndex(up.Canopy, CLIMB_FROM, drawing => drawing < 0);

    readonly SpriteRenderer ladder = Layer(root, "walker_ladder"), pilot = Layer(root, "astro_board");
    readonly Sprite[] ladders = Tex.Frames(WalkerKind.Legs.Sheet.Ladder);

    /// <summary>
    /// boarding: the pilot has begun to climb in. awaited, prepared: a scene with the titan has already lowered the ladder, for a
    /// pilot who comes or for one who leaves.
    /// </summary>
    bool boarding, awaited, prepared;

    /// <summary>Seconds for lowering the ladder before the pilot climbs out, and before he climbs in.</summary>
    float ExitLead => prepared ? 0 : LEAD;
    float BoardLead => awaited ? 0 : LEAD;

    public override float ExitTime => ExitLead + (OUT_TO + 1 - OUT_FROM) / FPS;
    public override float ExitForward => -down.X[down.Astro[OUT_TO]];
    public override float BoardTime => BoardLead + (climbEnd - CLIMB_FROM) / FPS;

    /// <summary>Pixels in front of the walker at which the pilot begins to climb in.</summary>
    public override float Foot => 24;

    public override void Prepare(Spot s, float t)
    {
        prepared = true;
        ShowLadder(s, down.Ladder[Math.Min((int)(t * FPS), OUT_FROM)]);
    }

    public override bool Exit(Spot s, float t, out float at)
    {
        at = float.NaN;
        if (t < ExitLead)
        {
            ShowCanopy(s, down.Canopy[OUT_FROM]);
            ShowLadder(s, down.Ladder[LADDER_FROM + (int)(t * HASTE_FPS)]);
            ShowPilot(s, down, OUT_FROM, rounded: true);
            return true;
        }
        int frame = OUT_FROM + (int)((t - ExitLead) * FPS);
        PlayFootfalls(s, Math.Min(frame, OUT_TO));
        if (frame > OUT_TO)
        {
            Off(pilot);
            ShowCanopy(s, 0);
            at = PilotX(s, down, OUT_TO);
            return false;
        }
        MoveCanopy(s, down.Canopy[frame]);
        ShowLadder(s, down.Ladder[frame]);
        ShowPilot(s, down, frame, rounded: true);
        if (down.Astro[frame] >= 0) at = PilotX(s, down, frame);
        return true;
    }

    public override bool AfterExit(Spot s, float t) => Retract(s, Math.Max(0, Maths.FloorInt((t - ExitTime) * FPS)));

    /// <summary>Draws the cabin as it gets ready for a pilot who is coming.</summary>
    public override void Await(Spot s, float t)
    {
        awaited = true;
        ShowCanopy(s, 0);
        ShowLadder(s, up.Ladder[Math.Min((int)(t * FPS), CLIMB_FROM - 1)]);
    }

    public override bool Board(Spot s, float t)
    {
        if (!boarding) (boarding, canopyPrev, canopyDir) = (true, -1, 0);
        int frame = t < BoardLead ? LADDER_FROM + (int)(t * HASTE_FPS) : CLIMB_FROM + (int)((t - BoardLead) * FPS);
        if (frame >= climbEnd)
        {
            Off(pilot);
            return false;
        }
        MoveCanopy(s, up.Canopy[frame]);
        // In the scene "up" the ladder comes out more slowly, and wouldn't be down yet when the pilot begins to climb.
        ShowLadder(s, (t < BoardLead ? down : up).Ladder[frame]);
        ShowPilot(s, up, Math.Max(frame, CLIMB_FROM), rounded: false);
        return true;
    }

    public override bool AfterBoard(Spot s, float t)
    {
        ShowCanopy(s, 0);
        ShowPilot(s, up, climbEnd - 1, rounded: true);
        if (Retract(s, (int)(t * HASTE_FPS))) return true;
        Off(pilot);
        return false;
    }

    public override void Hide(Spot s)
    {
        Off(ladder, pilot);
        ShowCanopy(s, 0);
    }

    /// <summary>Shows the ladder after some frames of going in; false once it is in.</summary>
    bool Retract(Spot s, int frames)
    {
        int drawing = climbEnd + frames < up.Ladder.Length ? up.Ladder[climbEnd + frames] : 0;
        ShowLadder(s, drawing);
        return drawing > 0;
    }

    void ShowCanopy(Spot s, int drawing) =>
        ShowBody(s, GlassPaint.Frame(WalkerKind.Legs.Sheet.Board, drawing, this.glass), s.Face > 0);

    void ShowLadder(Spot s, int drawing)
    {
        var at = new Vector2(s.X - BoardingData.LadderX * s.Face, BoardingData.LadderBottom);
        if (drawing > 0) Put(ladder, Tex.Pick(ladders, drawing), at, s.Face > 0, s.Picture.Order + LADDER_ABOVE);
        else Off(ladder);
    }

    void ShowPilot(Spot s, Scene scene, int frame, bool rounded)
    {
        int pose = scene.Astro[frame];
        if (pose < 0)
        {
            Off(pilot);
            return;
        }
        float x = PilotX(s, scene, frame);
        var at = s.OnSnow(new(rounded ? Maths.Round(x) : x, scene.Y[pose]));
        var picture = GlassPaint.HelmetFrame(scene == up ? "astro_leave" : "astro_board", pose, this.glass);
        Put(pilot, picture, at, s.Face > 0, PackSaddle.Front(s.Picture.Order));
    }

    static float PilotX(Spot s, Scene scene, int frame) => s.X - scene.X[scene.Astro[frame]] * s.Face;
}
