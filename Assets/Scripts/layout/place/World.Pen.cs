namespace Tarnwel;

// A new player's base is a pen: on either side there is the site of a wall, and beyond it a pile of rubble.
public sealed partial class World
{
    /// <summary>Width in pixels that counts for a pile whose sheet is missing.</summary>
    const float PLAIN_PILE = 132;

    /// <summary>Pixels from the middle of a pen's wall outward to its pile.</summary>
    public const float PILE_AT = 40;

    /// <summary>Pixels that the pen's walls and piles keep from other things, on top of CLEARANCE.</summary>
    const float PEN_GAP = 8;

    /// <summary>Pixels from a cave outward to its sign.</summary>
    const float SIGN_AT = 106;

    /// <summary>Slot of the pen's walls: they are nearer to the base than the first of the planned ones, which has slot 0.</summary>
    const int PEN_SLOT = -1;

    /// <summary>How often a pen's wall may make way for other things.</summary>
    const int PEN_PASSES = 32;

    /// <summary>True if this world has a pen and a tutorial, also once the tutorial is over.</summary>
    [Party] public static bool Tutorial;

    public bool TutorialRunning;

    /// <summary>True before the first sol: until the dawn after the tutorial, days and nights aren't counted.</summary>
    public bool ZeroSol;

    TrainingPen TrainingPen => field ??= new(this);

    /// <summary>World x of the far ends of the two piles of rubble, left and right; NaN without a pen.</summary>
    [Party] public static float PenLo = float.NaN, PenHi = float.NaN;

    /// <summary>The pen's walls, left and right. Once one stands, its pile comes down.</summary>
    public readonly Wall[] PenWalls = new Wall[2];

    public void PlacePen()
    {
        PenLo = PenHi = float.NaN;
        Array.Clear(PenWalls);
        if (!Tutorial || !Factory.Lives() || !Factory.Belt.Lives() || !Station.Lives()) return;
        PenLo = ClosePen(side: -1, ConveyorLeft, out string left);
        PenHi = ClosePen(side: 1, StationHi(), out string right);
        // Ground needs an owner that stays: either wall would do. FreePenGround gives it up.
        Keep((PenLo, PenHi), PenWalls[0]);
        PlaceCaveSigns();
        Log.Info("Разметчик: загон обучения —" + left + right);
    }

    /// <summary>
    /// Builds one side of the pen. Returns the x of its pile's far end, also if the wall stands already and the pile is gone.
    /// </summary>
    float ClosePen(int side, float edge, out string note)
    {
        float width = Tex.Raw(Blockade.SheetOf(side)) is { } sheet ? sheet.Width : PLAIN_PILE;
        if (WallAt(side, PEN_SLOT) is not { } wall)
        {
            wall = Under<Wall>(Stage);
            wall.Init(side, PEN_SLOT, PenWallSpot(side, edge, width));
            Walls.Add(wall);
        }
        PenWalls[side < 0 ? 0 : 1] = wall;
        float near = wall.X + PILE_AT * side, far = near + width * side;
        if (wall.Level == 0) Blockade.Create(Stage, side, near);
        Keep(Joined(SpanAround(wall.X, WALL_HALF), (Math.Min(far, wall.X), Math.Max(far, wall.X))), wall);
        note = $" {SideWord(side)} стена@{Whole(wall.X)} завал до {Whole(far)}";

        float[] distances = WallSlots(side);
        if (distances.Length > 0 && Math.Abs(far) + CLEARANCE > Math.Abs(WallSpot(distances[0] * side)) - WALL_HALF)
            Log.Error($"Разметчик: завал загона {SideWord(side)} налез на первую стену ({Whole(far)})");
        return far;
    }

    /// <summary>
    /// Gives up the ground inside the pen, which is kept free only while the map is laid out: a miner's wreck may lie there
    /// later. The ground of the pen's walls and piles stays kept.
    /// </summary>
    void FreePenGround() => keySpans.RemoveAll(static span => span.lo == PenLo && span.hi == PenHi);

    /// <summary>Whether x lies between the far ends of the two piles; false everywhere in a world without a pen.</summary>
    public static bool InPen(float x) => PenLo < x && x < PenHi;

    /// <summary>Finds the x at which a pen's wall has room, with a pile in front of it.</summary>
    /// <param name="edge">The x from which to look outward.</param>
    /// <param name="pile">The pile's width in pixels.</param>
    public float PenWallSpot(int side, float edge, float pile)
    {
        float gap = CLEARANCE + PEN_GAP, x = edge + side * (gap + Wall.HALF_W);
        for (int i = 0; i < PEN_PASSES; i++)
        {
            float inner = x - side * (Wall.HALF_W + gap), outer = x + side * (PILE_AT + pile + gap), next = x;
            foreach (var (lo, hi, owner) in keySpans)
                if (owner.Lives() && Math.Min(inner, outer) < hi && Math.Max(inner, outer) > lo)
                    next = side < 0 ? Math.Min(next, lo - gap - Wall.HALF_W) : Math.Max(next, hi + gap + Wall.HALF_W);
            if (next == x) break;
            x = next;
        }
        return Maths.Round(x);
    }

    /// <summary>Puts up a sign beyond the first cave of each side.</summary>
    public void PlaceCaveSigns()
    {
        for (int side = -1; side <= 1; side += 2)
            if (Caves.Find(cave => cave.Lives() && Maths.Near(cave.X, side * CaveAt(1))) is { } cave)
                CaveSign.Create(Stage, side, cave, cave.X + side * SIGN_AT);
    }
}
