namespace Tarnwel;

// Three handles on a selected piece pull its sheet's canvas larger.
public sealed partial class ForgeScene
{
    /// <summary>The handles.</summary>
    const int LEFT = 1, RIGHT = 2, TOP = 3;

    /// <summary>Screen pixels around a handle within which it is caught.</summary>
    const float HANDLE_REACH = 9;

    /// <summary>The handle that the mouse holds while "padding" is true.</summary>
    int padSide;

    /// <summary>Pixels that are to be added at the left, the right and the top, as the piece is seen.</summary>
    int padL, padR, padT;

    /// <summary>The piece that shows handles; null for none.</summary>
    Obj padObj;

    /// <summary>Returns the selected piece if it is the only one and its sheet can be grown, else null.</summary>
    Obj PadTarget()
    {
        if (sel is not [var only] || Placing || !only.Visible) return null;
        string sheet = only.It.sheet;
        bool still = string.IsNullOrEmpty(KindOf(sheet)?.Live) && ForgeArt.FramesOf(sheet) == 1;
        return still && ForgeArt.Paintable(sheet) ? only : null;
    }

    Vector2 HandlePlace(Obj piece, int side)
    {
        var box = piece.Bounds;
        return side switch
        {
            LEFT => new(box.X - padL, box.Center.Y),
            RIGHT => new(box.Right + padR, box.Center.Y),
            _ => new(box.Center.X + (padR - padL) / 2f, box.Top + padT),
        };
    }

    /// <summary>Returns the handle at a point; 0 if there is none.</summary>
    /// <param name="pixel">Size of a screen pixel in the world.</param>
    int HandleAt(Obj piece, Vector2 point, float pixel)
    {
        for (int side = LEFT; side <= TOP; side++)
        {
            Vector2 away = Vector2.Abs(point - HandlePlace(piece, side));
            if (away.X < HANDLE_REACH * pixel && away.Y < HANDLE_REACH * pixel) return side;
        }
        return 0;
    }

    /// <summary>Drags the held handle to a point; it can't go inside the piece.</summary>
    void PullHandle(Vector2 point)
    {
        if (PadTarget()?.Bounds is not { } box) return;
        if (padSide == RIGHT) padR = Math.Max(0, Maths.RoundInt(point.X - box.Right));
        else if (padSide == LEFT) padL = Math.Max(0, Maths.RoundInt(box.X - point.X));
        else padT = Math.Max(0, Maths.RoundInt(point.Y - box.Top));
    }

    /// <summary>
    /// Whether a canvas has been pulled larger, which is yet to be applied or cancelled. Tells the sheet, its frame's size before
    /// and after, and the upper handle's place.
    /// </summary>
    public bool PadPending(out string sheet, out (int W, int H) was, out (int W, int H) will, out Vector2 top)
    {
        (sheet, was, will, top) = ("", default, default, default);
        if (padObj == null || padL + padR + padT == 0 || !padObj.Visible) return false;
        var box = padObj.Bounds;
        sheet = padObj.It.sheet;
        was = (Maths.RoundInt(box.W), Maths.RoundInt(box.H));
        will = (was.W + padL + padR, was.H + padT);
        top = HandlePlace(padObj, TOP);
        return true;
    }

    /// <summary>Grows the sheet by the pulled pixels. On a mirrored piece the sheet's own left is at the right.</summary>
    public void ApplyPad()
    {
        if (padObj == null || padL + padR + padT == 0) return;
        var (left, right, top) = padObj.It.flip ? (padR, padL, padT) : (padL, padR, padT);
        CancelPad();
        forge.PadCanvas(padObj.It.sheet, left, right, top);
    }

    /// <summary>Takes back how far the canvas was pulled.</summary>
    public void CancelPad() => padL = padR = padT = 0;
}
