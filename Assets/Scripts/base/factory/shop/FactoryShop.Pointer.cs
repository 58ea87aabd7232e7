namespace Tarnwel;

// How a finger pulls a row along, and how a click or a tap takes a part.
public partial class FactoryShop
{
    /// <summary>How far a row can be pulled past its end, as a share of a step.</summary>
    const float DRAG_EDGE = 0.3f;

    /// <summary>Speed in pixels per second above which a row that is let go moves on by a step.</summary>
    const float FLING = 220;

    /// <summary>How quickly a row settles after it was pulled, per second.</summary>
    const float SETTLE = 14;

    /// <summary>The row that is being pulled or still settles; −1 for none.</summary>
    int dragRow = -1;

    /// <summary>Pixels by which that row is off its place: above 0 to the right.</summary>
    float dragOff;

    /// <summary>
    /// Pixels by which dragOff differs from the finger's way: how far the row was off when the finger came down, and the whole
    /// steps since then.
    /// </summary>
    float dragShift;

    /// <summary>Whether the finger is still down.</summary>
    bool dragHeld;

    protected override bool CanDrag => true;

    protected override void Drag(int row, float dx)
    {
        if (row is < 0 or >= ROWS) return;
        if (!dragHeld) BeginDrag(row, dx);
        float off = dragShift + dx;
        while (off > RACK_STEP / 2 && CanStep(row, dir: 1)) Passed(-1);
        while (off < -RACK_STEP / 2 && CanStep(row, dir: -1)) Passed(1);
        if (!CanStep(row, dir: 1)) off = Math.Min(off, DRAG_EDGE * RACK_STEP);
        if (!CanStep(row, dir: -1)) off = Math.Max(off, -DRAG_EDGE * RACK_STEP);
        dragOff = off;

        // The next part (move as in Launch) is now nearer to the middle than the selected one, and is selected instead.
        void Passed(int move)
        {
            QuietStep(row, move);
            dragShift += move * RACK_STEP;
            off += move * RACK_STEP;
        }
    }

    void BeginDrag(int row, float dx)
    {
        // Ends all slides at once.
        Array.Fill(slideT, SLIDE);
        (rush, queueRow) = (1, -1);
        dragShift = dragRow == row ? dragOff - dx : 0;
        (dragRow, dragHeld) = (row, true);
    }

    /// <summary>
    /// Takes a step without a slide, as the finger has already pulled the parts there. move: change of the index, as in Launch.
    /// </summary>
    void QuietStep(int row, int move)
    {
        Launch(row, move);
        slideT[row] = SLIDE;
    }

    protected override void DragEnd(int row, float speed)
    {
        dragHeld = false;
        if (row != dragRow) return;
        // The side to which the parts fly on: −1 left, 1 right, 0 for neither.
        int dir = speed < -FLING && dragOff <= 0 ? -1 : speed > FLING && dragOff >= 0 ? 1 : 0;
        if (dir == 0 || !CanStep(row, dir)) return;
        QuietStep(row, -dir);
        dragOff -= dir * RACK_STEP;
    }

    void SettleDrag()
    {
        if (dragRow < 0 || dragHeld) return;
        dragOff *= Maths.Exp(-SETTLE * RealClock.Dt);
        if (Math.Abs(dragOff) < 0.2f) (dragRow, dragOff) = (-1, 0);
    }

    void ShowDragged(int row)
    {
        for (int k = -2; k <= 2; k++)
        {
            // How many places to the right of the middle the part is.
            float place = dragOff / RACK_STEP + k;
            float alpha = Maths.Clamp01(2 - Math.Abs(place)), middle = Maths.Clamp01(1 - Math.Abs(place));
            if (alpha > 0) Show(row, k, PlaceAt(row, place), alpha, middle, locked: middle);
        }
    }

    protected override int RowAt(Vector2 world)
    {
        if (!preview.Lives()) return -1;
        float y = World.I.Stage.ToLocal(world).Y, nearest = float.PositiveInfinity;
        int found = -1;
        for (int row = 0; row < ROWS; row++)
        {
            var face = Face(row, RowIndex(row));
            if (!face.Lives()) continue;
            float away = Math.Abs(Place(row, 0).Y + face.Bounds.Y + face.Bounds.H / 2 - y);
            if (away < nearest) (found, nearest) = (row, away);
        }
        return found;
    }

    protected override void PointerPick(Vector2 world)
    {
        if (!preview.Lives()) return;
        var at = World.I.Stage.ToLocal(world);
        for (int row = 0; row < ROWS; row++)
            if (Take(row, -1, at) || Take(row, 1, at)) return;
        for (int row = 0; row < ROWS; row++)
            if (Take(row, 0, at)) return;
    }

    /// <summary>
    /// Takes the part k places from the middle if it was hit: selects its row and brings it to the middle. False if it wasn't
    /// hit.
    /// </summary>
    bool Take(int row, int k, Vector2 at)
    {
        int index = Neighbour(row, k);
        if (index < 0 || Face(row, index) is not { } face || !face.Bounds.Contains(at - Place(row, k))) return false;
        Ask(row, Turn(-k));
        return true;
    }
}
