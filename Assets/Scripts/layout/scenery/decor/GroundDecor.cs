namespace Tarnwel;

/// <summary>
/// The small things that lie about on the ground, and the plants of the meadow. None has a record of its own: they follow from the
/// place, the meadow's also from the party's seed, so both players see the same ones, and find them again when they come back.
/// </summary>
public sealed partial class GroundDecor
{
    /// <summary>
    /// CELL: width in pixels of a place, which carries one thing at most. MARGIN: pixels outside a view from which things reach
    /// in.
    /// </summary>
    const int CELL = 26, MARGIN = 48;

    /// <summary>Sorting orders of things behind the walkers, and in front of them.</summary>
    const int ORDER_BACK = 0, ORDER_DECOR = Entity.BAND_DECOR;

    /// <summary>Pixels from a wall within which things lie behind it: half a scaffold and half the widest heap.</summary>
    const float WALL_CLEAR = 46;

    /// <summary>
    /// Maximum height in pixels, outline included, of a thing in front of the walkers. Higher things stand behind them, so that
    /// their feet stay in view.
    /// </summary>
    const int LOW = 6;

    /// <summary>
    /// Pixels from the titan's shaft that stay free: nothing lies over its mouth, or on the tracks of its lids.
    /// </summary>
    const float SHAFT_CLEAR = 200;

    // Which of a place's random numbers: whether it carries something, what, where in it, which way round, at which frame.
    const int CARRIES = 1, WHAT = 2, WHERE = 3, TURNED = 4, MOMENT = 5;

    /// <summary>How fast grass sways: 1 in still air, 2.5 in full wind.</summary>
    [Party] public static float WindK = 1;

    /// <summary>Seconds by which all plants have swayed; they pass faster in wind.</summary>
    [Party] static float flow;

    /// <summary>Whether the meadow's grass is drawn, and the flowers in it. The garden stand can switch them off.</summary>
    [Party] public static bool ShowLawn = true, ShowAccents = true;

    /// <summary>Seed with which the garden stand deals out the meadow's plants anew; 0 everywhere else.</summary>
    [Party] public static int StandSalt;

    readonly SceneObject root;

    /// <summary>The kinds of things that lie about in the biome, and how densely they lie.</summary>
    readonly Kit kit;

    /// <summary>Sum of the weights of the biome's things.</summary>
    readonly float total;
    readonly LawnFire fire;

    /// <summary>
    /// The places that the views show, from the left, each once: numbers of the first and the last place of each stretch.
    /// </summary>
    readonly List<(int from, int to)> spans = new(4);

    public GroundDecor(SceneObject parent, Kit kit)
    {
        (this.kit, total) = (kit, kit.Pieces.Sum(piece => piece.Weight));
        root = new("decor", parent);
        GroundFinds.Lay(root);
        fire = new(root);
    }

    /// <summary>Removes everything that was drawn. Don't draw with this object afterwards.</summary>
    public void Drop() => root.Discard();

    /// <summary>
    /// Draws what the views show, each given by its middle and its half width. The second middle is NaN when there is
    /// one view.
    /// </summary>
    /// <param name="more">Views of the developers' cameras at the walls; may be null.</param>
    public void Draw(float camX, float halfW, float camX2, float halfW2, IReadOnlyList<(float x, float half)> more)
    {
        long mark = FrameProf.Mark();
        flow += Time.Delta * WindK;
        spans.Clear();
        AddSpan(camX, halfW);
        if (!float.IsNaN(camX2)) AddSpan(camX2, halfW2);
        for (int i = 0; i < (more?.Count ?? 0); i++) AddSpan(more[i].x, more[i].half);

        used = 0;
        DrawLawn();
        mark = FrameProf.Sub("кромка: отрезки кадра и лужайка", mark);
        if (kit.Pieces.Length > 0)
            foreach (var (from, to) in spans)
                for (int cell = from; cell <= to; cell++) DrawCell(cell);
        mark = FrameProf.Sub("кромка: кустики биома", mark);
        HideUnused();
        mark = FrameProf.Sub("кромка: хвост запаса", mark);
        fire.Tick(Time.Delta);
        FrameProf.Sub("кромка: огонь травы", mark);
    }

    void DrawLawn()
    {
        MeadowGap.ViewsClear();
        foreach (var (from, to) in spans) MeadowGap.View(from * CELL, (to + 1) * CELL);
        var w = World.I;
        var meadow = !w.Lives() ? null : w.GardenOpen ? w.Garden.Meadow : w.Meadow;
        if (meadow == null || !meadow.Prepare(w)) return;
        foreach (var (from, to) in spans) DrawMeadow(from, to, meadow);
    }

    /// <summary>Adds the places that a view shows, and joins them with those of other views that they meet.</summary>
    void AddSpan(float x, float half)
    {
        int from = (int)MathF.Floor((x - half - MARGIN) / CELL), to = (int)MathF.Ceiling((x + half + MARGIN) / CELL);
        int at = 0;
        while (at < spans.Count && spans[at].to + 1 < from) at++;
        while (at < spans.Count && spans[at].from <= to + 1)
        {
            (from, to) = (Math.Min(from, spans[at].from), Math.Max(to, spans[at].to));
            spans.RemoveAt(at);
        }
        spans.Insert(at, (from, to));
    }

    void DrawCell(int cell)
    {
        if (Rnd(cell, CARRIES) > kit.Density) return;
        var piece = Pick(cell);
        if (Frame(piece, cell) is not { } sprite) return;
        float x = (cell + Rnd(cell, WHERE)) * CELL;
        if (Math.Abs(x - World.TitanShaftX) < SHAFT_CLEAR) return;
        if (Water.Over(x - sprite.Bounds.W / 2) || Water.Over(x + sprite.Bounds.W / 2)) return;
        bool front = piece.Front && Tex.Ink(Tex.One(piece.Sheet)).Last < LOW;
        if (front && AtGate(x)) return;
        Show(sprite, x, y: 0, front && !AtWall(x) ? ORDER_DECOR : ORDER_BACK, flip: Rnd(cell, TURNED) > 0.5f);
    }

    /// <summary>Whether x is at a wall. Things lie behind it there, as a heap would hide the first rows of a scaffold.</summary>
    static bool AtWall(float x)
    {
        if (!World.I.Lives()) return false;
        foreach (var wall in World.I.Walls)
            if (wall.Lives() && Math.Abs(wall.X - x) < WALL_CLEAR) return true;
        return false;
    }

    /// <summary>Whether x is at the base's gate, where nothing lies in front of the walkers.</summary>
    static bool AtGate(float x) =>
        World.I.Lives() && World.I.Hq.Lives() && Math.Abs(World.I.Hq.X - x) < Hq.DOOR_HALF + CELL / 2;

    Piece Pick(int cell) => Weighted(kit.Pieces, Rnd(cell, WHAT) * total);

    /// <param name="left">A random number from 0 to the sum of the pieces' weights.</param>
    static Piece Weighted(Piece[] pieces, float left)
    {
        foreach (var piece in pieces)
            if ((left -= piece.Weight) <= 0) return piece;
        return pieces[^1];
    }

    /// <summary>Returns the frame that a thing shows now. Everything sways in its own time.</summary>
    static Sprite Frame(in Piece piece, int salt)
    {
        if (piece.Frames < 2) return Tex.One(piece.Sheet);
        var frames = Tex.Frames(piece.Sheet);
        if (frames.Length == 0) return null;
        int frame = (int)MathF.Floor(flow * piece.Fps + Rnd(salt, MOMENT) * frames.Length);
        return frames[Maths.Repeat(frame, frames.Length)];
    }

    /// <summary>A random number from 0 to 1, always the same for the same salt and "which".</summary>
    /// <param name="salt">Stands for the place: the number of its cell, or the salt of its plant.</param>
    /// <param name="which">Tells apart the several numbers that a place needs.</param>
    internal static float Rnd(int salt, int which) => Maths.HashBits(unchecked((uint)(salt * 73856093 ^ which * 19349663)));
}
