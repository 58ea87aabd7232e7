namespace Tarnwel;

public sealed partial class ForgeScene
{
    /// <summary>Added to a prop's order, as props lie in front of all backdrops.</summary>
    const int PROP_FIRST = 1000;

    /// <summary>Returns the foremost piece that has ink at a point; null if there is none, or below the ground.</summary>
    public Obj Hit(Vector2 point)
    {
        Obj best = null;
        int bestKey = 0;
        if (point.Y < 0) return null;
        foreach (var piece in objs)
        {
            int key = (piece.It.prop ? PROP_FIRST : 0) + piece.It.order;
            if (best != null && key < bestKey || !piece.Visible || !piece.Bounds.Covers(point)) continue;
            if (Inked(piece, point)) (best, bestKey) = (piece, key);
        }
        return best;
    }

    /// <summary>Returns a selected piece whose box holds a point, even if its picture is clear there.</summary>
    public Obj HitSelected(Vector2 point) =>
        point.Y >= 0 ? sel.FindLast(piece => piece.Visible && piece.Bounds.Covers(point)) : null;

    bool Inked(Obj piece, Vector2 point)
    {
        var box = piece.Bounds;
        int x = Maths.FloorInt(point.X - box.X), y = Maths.FloorInt(point.Y - box.Y);
        int width = Maths.RoundInt(piece.Body.Sprite.Rect.W);
        return art.Solid(piece.It.sheet, piece.It.flip ? width - 1 - x : x, y);
    }
}
