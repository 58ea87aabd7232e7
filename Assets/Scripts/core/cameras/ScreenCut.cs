namespace Tarnwel;

/// <summary>
/// Shows the views of two players on one screen, each on its side of a straight line. Nothing is drawn on that line: the two
/// pictures meet there. While it slants, and always in a land with water, the second camera draws into a texture, which the
/// interface shows on its side of the line, within a large turned rectangle.
/// </summary>
public sealed class ScreenCut
{
    /// <summary>Order of the canvas among the others on the screen; higher ones lie over it.</summary>
    const int CUT_ORDER = 1;

    /// <summary>Lies over the second view's picture, to darken it.</summary>
    public Image cutVeil;

    Canvas cutCanvas;
    UiObject cutHalf;
    RawImage cutPic;
    readonly CamPicture view2Rt = new("CoopView2", Filtering.Point);

    /// <summary>Direction across the line, into the second view's half.</summary>
    Vector2 cutNormal = Vector2.UnitX;

    /// <summary>Pixels from the middle of the screen to the line, along the normal.</summary>
    float cutShift;

    /// <summary>
    /// Whether the line lies along the screen's rows or columns, so that each camera can draw its own side of the screen. The
    /// second side then has no picture that would hide what the interface draws below it. Water mirrors the whole view, and needs
    /// a picture of its own for that.
    /// </summary>
    bool Straight => Math.Min(Math.Abs(cutNormal.X), Math.Abs(cutNormal.Y)) < 0.0001f && !Water.Here;

    public bool Built => cutCanvas.Lives();

    public bool Shown
    {
        get => cutCanvas.Lives() && cutCanvas.Enabled;
        set
        {
            if (cutCanvas.Lives()) cutCanvas.Enabled = value;
        }
    }

    /// <summary>Direction from the line into a seat's half.</summary>
    public Vector2 SideOf(int seat) => seat == 1 ? cutNormal : -cutNormal;

    public void BuildCut(SceneObject parent)
    {
        cutCanvas = Canvas.Make("CoopCut", CUT_ORDER, parent);
        cutCanvas.Enabled = false;
        cutHalf = MakeHalf("half", cutCanvas.Object);
        cutPic = new UiObject("view2", cutHalf).Add<RawImage>();
        cutPic.Material = Assets.Load<Material>("Materials/UiOpaque");
        cutVeil = new UiObject("veil2", cutHalf).Add<Image>();
        cutVeil.Color = default;
        cutPic.CatchesPointer = cutVeil.CatchesPointer = false;
    }

    /// <summary>Makes an invisible rectangle; what lies below it in the tree shows only inside it.</summary>
    public static UiObject MakeHalf(string name, SceneObject parent)
    {
        var half = new UiObject(name, parent);
        half.Add<ClipMask>();
        return half;
    }

    /// <summary>Lays a rectangle from <see cref="MakeHalf"/> over all that lies beyond a line through the screen.</summary>
    /// <param name="normal">Points from the line to the covered side.</param>
    /// <param name="shift">Pixels from the middle of the screen to the line, along the normal.</param>
    public static void CoverHalf(UiObject half, Vector2 normal, float shift)
    {
        float reach = Display.Size.Length();
        half.Pivot = new(0, 0.5f);
        half.Size = new(2 * reach, 2 * reach);
        half.Place = normal * shift;
        half.LocalAngle = Maths.Atan2(normal.Y, normal.X) * Maths.TO_DEGREES;
    }

    /// <summary>Moves the line. Its values are those of <see cref="CoverHalf"/>, which covers the second view's side.</summary>
    public void SetCut(Vector2 normal, float shift)
    {
        (cutNormal, cutShift) = (normal, shift);
        CoverHalf(cutHalf, cutNormal, shift);
        FillScreen(cutPic.Box);
        FillScreen(cutVeil.Box);
    }

    /// <summary>
    /// Lets each camera draw only what lies on its side of the line, and a little beyond it for air that shimmers there. Water
    /// mirrors the whole view, so in a land with water each camera draws its whole view.
    /// </summary>
    /// <param name="cut">Whether the line is shown; without it each camera draws its whole view.</param>
    public void DrawOnlySides(Camera first, Camera second, bool cut)
    {
        // Pixels beyond the line that are drawn too.
        const float MARGIN = 16;
        var whole = new Rect(0, 0, 1, 1);
        cut &= !Water.Here;

        // If both draw straight onto the screen, the first camera draws last, so its side must end at the line.
        first.SeenPart = cut ? Side(-cutNormal, -cutShift, Straight ? 0 : MARGIN) : whole;
        second.SeenPart = cut ? Side(cutNormal, cutShift, MARGIN) : whole;
    }

    /// <summary>
    /// The smallest part of the screen, 0..1, that holds all beyond a line through it. If nothing lies there, the whole screen.
    /// </summary>
    /// <param name="margin">Pixels in front of the line that belong to it too.</param>
    static Rect Side(Vector2 normal, float shift, float margin)
    {
        Vector2 size = Display.Size, low = size, high = default;
        ReadOnlySpan<Vector2> corners = [default, new(size.X, 0), size, new(0, size.Y)];
        for (int i = 0; i < 4; i++)
        {
            Vector2 a = corners[i], b = corners[(i + 1) % 4];
            float inA = Vector2.Dot(normal, a - size / 2) - shift + margin;
            float inB = Vector2.Dot(normal, b - size / 2) - shift + margin;
            if (inA >= 0) Hold(a);
            if (inA >= 0 != inB >= 0) Hold(a + (b - a) * (inA / (inA - inB)));
        }

        // A hair more, or rounding would add a row of the other side.
        low = Vector2.Max(Maths.Floor(low + new Vector2(0.01f)), default);
        if (high.X <= low.X || high.Y <= low.Y) return new(0, 0, 1, 1);
        return Rect.Between(low.X / size.X, low.Y / size.Y, high.X / size.X, high.Y / size.Y);

        void Hold(Vector2 p) => (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
    }

    /// <summary>Makes a picture fill the screen, upright, however the half that it lies in is turned.</summary>
    static void FillScreen(UiObject picture)
    {
        picture.Size = Display.Size;
        picture.Angle = 0;
        picture.Position = Display.Size / 2;
    }

    /// <summary>
    /// Lets the second camera draw into a texture as large as the screen, or straight onto it where that is enough.
    /// </summary>
    public void FitView2Rt(Camera second)
    {
        cutPic.Enabled = !Straight;
        if (Straight) view2Rt.Drop(second);
        else view2Rt.Fit(second, cutPic, Display.Width, Display.Height);
    }

    /// <summary>Lets the second camera draw onto the screen.</summary>
    public void DropView2Rt(Camera second) => view2Rt.Drop(second);

    /// <summary>Takes the line away and frees the second view's texture: the first camera fills the screen.</summary>
    public void DropCut(Camera first)
    {
        view2Rt.Drop(eye: null);
        first.Alive()?.SeenPart = new(0, 0, 1, 1);
        Shown = false;
    }

    /// <summary>Like <see cref="World.SeatPart"/>, for a screen that two players share.</summary>
    public int SeatPart(int seat, out Vector2 normal, out float shift)
    {
        (normal, shift) = (default, 0);
        if (!Shown) return World.PART_WHOLE;
        (normal, shift) = (SideOf(seat), seat == 1 ? cutShift : -cutShift);
        return World.PART_HALF;
    }

    /// <summary>The seat that sees this point of the screen.</summary>
    public int ViewAt(Vector2 point) => Shown && Vector2.Dot(cutNormal, point - Display.Size / 2) > cutShift ? 1 : 0;
}
