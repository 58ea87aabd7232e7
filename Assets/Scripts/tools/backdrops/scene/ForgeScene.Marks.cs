namespace Tarnwel;

// Frames, guides and handles, drawn over the pieces with plain rectangles. They come from a pool that only grows.
public sealed partial class ForgeScene
{
    const int ORDER_MARK = 32000;
    const float MARK_Z = -5;

    /// <summary>Smallest width and height of a mark in world units, so that its scale is never 0.</summary>
    const float LEAST_MARK = 0.01f;

    /// <summary>
    /// Screen pixels. THIN, THICK: lines around the piece under the mouse, and around selected ones. KNOB, KNOB_HOT: side of a
    /// handle, and of the one under the mouse.
    /// </summary>
    const float THIN = 1, THICK = 2, KNOB = 7, KNOB_HOT = 11;

    /// <summary>
    /// SEL: frames of single pieces, and the rectangle that selects (band). SEL_GROUP: frames of grouped pieces, and handles.
    /// PAD_GHOST: strips by which a sheet's canvas is to grow. GUIDE: edges to which a moved piece has snapped.
    /// </summary>
    static readonly Color
        SEL       = new(0.98f, 0.82f, 0.35f),
        SEL_GROUP = new(0.4f, 0.85f, 1),
        PAD_GHOST = new(0.4f, 0.85f, 1, 0.35f),
        GUIDE     = new(1, 0.35f, 0.85f, 0.9f);

    readonly Sprite white = Sprite.Whole(Texture.White, new(0.5f), Texture.White.Width);
    readonly List<SpriteRenderer> marks = [];
    int marksUsed;

    /// <summary>
    /// Places the pieces and what is drawn over them, in every frame. pixel: width of a screen pixel in world units.
    /// </summary>
    public void Place(Camera cam, float pixel)
    {
        float cx = cam.Object.Position.X;
        Pose(cx);
        marksUsed = 0;
        if (!HideFrames)
            foreach (var piece in sel)
                if (piece.Visible) Frame(piece.Bounds, THICK * pixel, FrameColor(piece));
        if (PointerOnMap && !pressed && !Placing) FrameHovered(cam, pixel);
        if (pressed && moving || Placing) DrawGuides(cam, pixel);
        DrawHandles(cam, pixel);
        if (band) Frame(BandBox, THICK * pixel, SEL);
        for (int i = marksUsed; i < marks.Count; i++)
            if (marks[i].Enabled) marks[i].Enabled = false;
    }

    /// <summary>Colour of a piece's frame, which tells whether the piece belongs to a group.</summary>
    static Color FrameColor(Obj piece) => string.IsNullOrEmpty(piece.It.gi) ? SEL : SEL_GROUP;

    void FrameHovered(Camera cam, float pixel)
    {
        if (Hit(MouseWorld(cam)) is not { } over || sel.Contains(over)) return;
        foreach (var piece in Mates(over, alone: false))
            if (piece.Visible) Frame(piece.Bounds, THIN * pixel, FrameColor(piece));
    }

    void DrawGuides(Camera cam, float pixel)
    {
        Vector2 at = cam.Object.Position, half = new(cam.HalfWidth, cam.HalfHeight);
        if (!float.IsNaN(guideX)) Mark(guideX - pixel / 2, at.Y - half.Y, pixel, 2 * half.Y, GUIDE);
        if (!float.IsNaN(guideY)) Mark(at.X - half.X, guideY - pixel / 2, 2 * half.X, pixel, GUIDE);
    }

    /// <summary>Draws the handles that pull a sheet's canvas larger, and the strips that it is to get at its sides.</summary>
    void DrawHandles(Camera cam, float pixel)
    {
        var target = PadTarget();
        if (target != padObj)
        {
            padObj = target;
            CancelPad();
        }
        if (target == null) return;
        int hot = padding ? padSide : HandleAt(target, MouseWorld(cam), pixel);
        for (int side = LEFT; side <= TOP; side++)
        {
            Vector2 at = HandlePlace(target, side);
            float size = (side == hot ? KNOB_HOT : KNOB) * pixel;
            Mark(at.X - size / 2, at.Y - size / 2, size, size, side == hot ? Color.White : SEL_GROUP);
        }
        var box = target.Bounds;
        if (padL > 0) Mark(box.X - padL, box.Y, padL, box.H, PAD_GHOST);
        if (padR > 0) Mark(box.Right, box.Y, padR, box.H, PAD_GHOST);
        if (padT > 0) Mark(box.X - padL, box.Top, box.W + padL + padR, padT, PAD_GHOST);
    }

    /// <summary>Draws four bars inside a box.</summary>
    void Frame(Rect box, float thick, Color color)
    {
        Mark(box.X, box.Y, box.W, thick, color);
        Mark(box.X, box.Top - thick, box.W, thick, color);
        Mark(box.X, box.Y, thick, box.H, color);
        Mark(box.Right - thick, box.Y, thick, box.H, color);
    }

    void Mark(float x, float y, float width, float height, Color color)
    {
        if (marksUsed == marks.Count) marks.Add(root.AddSprite("mark", Unlit, ORDER_MARK, white));
        var mark = marks[marksUsed++];
        (mark.Enabled, mark.Color) = (true, color);
        mark.Object.Position = new(x + width / 2, y + height / 2);
        mark.Object.Z = MARK_Z;
        mark.Object.Scale = new(Math.Max(width, LEAST_MARK), Math.Max(height, LEAST_MARK));
    }
}
