namespace Tarnwel;

// Moved pieces snap to the edges of their neighbours. Only painted pixels count, at the places where the camera shows them.
public sealed partial class ForgeScene
{
    /// <summary>
    /// MAGNET_REACH: screen pixels within which an edge is caught. NEAR_REACHES: such reaches within which a piece is a
    /// neighbour.
    /// </summary>
    const float MAGNET_REACH = 8, NEAR_REACHES = 5;

    /// <summary>x and y of the edges that caught the moved pieces; NaN if none did.</summary>
    float guideX = float.NaN, guideY = float.NaN;

    /// <summary>The nearest edge that was found so far along one axis.</summary>
    /// <param name="Shift">Pixels by which the moved pieces must still move to touch it; 0 before one is found.</param>
    /// <param name="Guide">x or y of the edge; NaN before one is found.</param>
    /// <param name="Reach">Distance that the next edge must undercut.</param>
    record struct SnapEdge(float Shift, float Guide, float Reach)
    {
        public void Try(float d, float edge)
        {
            if (Math.Abs(d) < Reach) (Shift, Guide, Reach) = (d, edge, Math.Abs(d));
        }
    }

    /// <summary>Moves pieces to the nearest edge of a neighbour, if one is near enough.</summary>
    /// <param name="cx">The camera's x, from which the parallax of far pieces counts.</param>
    /// <param name="pixel">Size of a screen pixel in the world.</param>
    /// <param name="vertical">Whether the pieces may also move up and down.</param>
    void Magnet(List<Obj> moved, float cx, float pixel, bool vertical)
    {
        var shown = moved.FindAll(static piece => piece.Body.Sprite.Lives());
        if (shown.Count == 0) return;
        var boxes = shown.ConvertAll(piece => InkBox(piece, cx));
        float left = boxes.Min(static b => b.X), low = boxes.Min(static b => b.Y);
        Rect box = Rect.Between(left, low, boxes.Max(static b => b.Right), boxes.Max(static b => b.Top));
        float reach = MAGNET_REACH * pixel, near = NEAR_REACHES * reach;
        SnapEdge x = new(0, float.NaN, reach), y = x;
        // Far pieces snap only to far ones, and props to props.
        foreach (var piece in objs)
        {
            if (moved.Contains(piece) || !piece.Visible || piece.It.prop != shown[^1].It.prop) continue;
            var other = InkBox(piece, cx);
            if (box.Y - near <= other.Top && box.Top + near >= other.Y)
            {
                x.Try(other.X - box.Right, other.X);
                x.Try(other.Right - box.X, other.Right);
                x.Try(other.X - box.X, other.X);
                x.Try(other.Right - box.Right, other.Right);
            }
            if (box.X - near > other.Right || box.Right + near < other.X) continue;
            y.Try(other.Top - box.Y, other.Top);
            y.Try(other.Y - box.Top, other.Y);
            y.Try(other.Y - box.Y, other.Y);
            y.Try(other.Top - box.Top, other.Top);
        }
        guideX = x.Guide;
        if (vertical) guideY = y.Guide;
        foreach (var piece in moved)
        {
            piece.It.x += x.Shift * OwnPerShown(piece.It);
            if (vertical) piece.It.y += y.Shift;
        }
    }

    /// <summary>Returns the box around a piece's painted pixels, at the place where a camera at cx shows it.</summary>
    Rect InkBox(Obj piece, float cx)
    {
        Vector2 size = piece.Body.Sprite.Rect.Size;
        var ink = art.Ink(piece.It.sheet, Maths.RoundInt(size.X), Maths.RoundInt(size.Y));
        float left = piece.It.flip ? size.X - ink.Right : ink.X;
        return new(ShownX(piece.It, cx) - size.X / 2 + left, piece.It.y + ink.Y, ink.W, ink.H);
    }
}
