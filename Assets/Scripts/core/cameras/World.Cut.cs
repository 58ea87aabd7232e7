namespace Tarnwel;

/// <summary>
/// The second view's picture, cut along a line across the screen: the camera draws into a texture, which the
/// interface shows within a large turned rectangle.
/// </summary>
public partial class World
{
    const int CUT_ORDER = 1;

    /// <summary>Over the second view's picture; darkens it.</summary>
    public Image cutVeil;

    Canvas cutCanvas;
    UiObject cutHalf;
    RawImage cutPic;
    RenderTexture view2Rt;

    /// <summary>Points into the second view's half.</summary>
    Vector2 cutNormal = Vector2.UnitX;

    /// <summary>From the screen's middle along the normal, in pixels.</summary>
    float cutShift;

    bool CutShown => cutCanvas.Lives() && cutCanvas.Enabled;

    public void BuildCut()
    {
        cutCanvas = Canvas.Make("CoopCut", CUT_ORDER, Object);
        cutCanvas.Enabled = false;
        cutHalf = MakeHalf("half", cutCanvas.Object);
        cutPic = new UiObject("view2", cutHalf).Add<RawImage>();
        cutPic.Material = Assets.Load<Material>("Materials/UiOpaque");
        cutVeil = new UiObject("veil2", cutHalf).Add<Image>();
        cutVeil.Color = default;
        cutPic.CatchesPointer = cutVeil.CatchesPointer = false;
    }

    /// <summary>A rectangle that cuts what is below it and doesn't show itself.</summary>
    static UiObject MakeHalf(string name, SceneObject parent)
    {
        var half = new UiObject(name, parent);
        half.Add<Image>().CatchesPointer = false;
        half.Add<ShapeMask>().ShowGraphic = false;
        return half;
    }

    /// <summary>Lays a rectangle over all that lies beyond a line through the screen, its normal pointing inside.</summary>
    static void CoverHalf(UiObject half, Vector2 normal, float shift)
    {
        float reach = ScreenSize.Length();
        half.Pivot = new(0, 0.5f);
        half.Size = new(2 * reach, 2 * reach);
        half.Place = normal * shift;
        half.LocalAngle = Maths.Atan2(normal.Y, normal.X) * Maths.TO_DEGREES;
    }

    static Vector2 ScreenSize => new(Display.Width, Display.Height);

    void SetCut(float nx, float ny, float shift)
    {
        (cutNormal, cutShift) = (new(nx, ny), shift);
        CoverHalf(cutHalf, cutNormal, shift);
        FillScreen(cutPic.Box);
        FillScreen(cutVeil.Box);
    }

    /// <summary>
    /// Of each view only what lies on its side of the cut is drawn, and a little beyond it for air that shimmers there. Water mirrors
    /// the whole view.
    /// </summary>
    void DrawOnlySides(bool cut)
    {
        var whole = new Rect(0, 0, 1, 1);
        cut &= !Water.Here;
        views[0].Cam.Window = cut ? Side(-cutNormal, -cutShift) : whole;
        views[1].Cam.Window = cut ? Side(cutNormal, cutShift) : whole;
    }

    /// <summary>The smallest part of the screen, 0..1, that holds all beyond a line through it.</summary>
    static Rect Side(Vector2 normal, float shift)
    {
        const float MARGIN = 16;
        Vector2 size = ScreenSize, low = size, high = default;
        ReadOnlySpan<Vector2> corners = [default, new(size.X, 0), size, new(0, size.Y)];
        for (int i = 0; i < 4; i++)
        {
            Vector2 a = corners[i], b = corners[(i + 1) % 4];
            float inA = Vector2.Dot(normal, a - size / 2) - shift + MARGIN, inB = Vector2.Dot(normal, b - size / 2) - shift + MARGIN;
            if (inA >= 0) Hold(a);
            if (inA >= 0 != inB >= 0) Hold(a + (b - a) * (inA / (inA - inB)));
        }
        low = Vector2.Max(Maths.Floor(low), default);
        return high.X <= low.X || high.Y <= low.Y ? new(0, 0, 1, 1) : Rect.Between(low.X / size.X, low.Y / size.Y, high.X / size.X, high.Y / size.Y);

        void Hold(Vector2 p) => (low, high) = (Vector2.Min(low, p), Vector2.Max(high, p));
    }

    /// <summary>The picture stays upright and in its place, however its half is turned.</summary>
    static void FillScreen(UiObject picture)
    {
        picture.Size = ScreenSize;
        picture.Angle = 0;
        picture.Position = ScreenSize / 2;
    }

    void FitView2Rt()
    {
        if (PictureFits(view2Rt, Display.Width, Display.Height)) return;
        DropPicture(views[1].Cam, ref view2Rt);
        view2Rt = MakePicture("CoopView2", Display.Width, Display.Height, Filtering.Point);
        views[1].Cam.Target = view2Rt;
        cutPic.Texture = view2Rt;
    }

    static bool PictureFits(RenderTexture picture, int width, int height) =>
        picture.Lives() && picture.Width == Math.Max(width, 1) && picture.Height == Math.Max(height, 1);

    static RenderTexture MakePicture(string name, int width, int height, Filtering filter)
    {
        var picture = new RenderTexture(width, height, depth: true) { Name = name, Filter = filter };
        picture.Create();
        return picture;
    }

    static void DropPicture(Camera eye, ref RenderTexture picture)
    {
        if (eye.Lives()) eye.Target = null;
        picture.DiscardNow();
        picture = null;
    }

    void DropCut()
    {
        DropPicture(null, ref view2Rt);
        views[0].Cam.Alive()?.Window = new(0, 0, 1, 1);
        if (cutCanvas.Lives()) cutCanvas.Enabled = false;
    }

    /// <summary>0: the seat sees the whole screen; 1: the side of the cut that n points to; 2: nothing on this machine.</summary>
    public int SeatPart(int seat, out Vector2 n, out float shift)
    {
        (n, shift) = (default, 0);
        if (NetSolo) return seat == OwnSeat ? 0 : 2;
        if (!CutShown) return 0;
        (n, shift) = seat == 1 ? (cutNormal, cutShift) : (-cutNormal, -cutShift);
        return 1;
    }

    /// <summary>The seat that sees this point of the screen.</summary>
    public int ViewAt(float sx, float sy)
    {
        if (NetSolo) return views[1].Cam.Lives() ? OwnSeat : 0;
        if (!CutShown) return 0;
        return Vector2.Dot(cutNormal, new Vector2(sx, sy) - ScreenSize / 2) > cutShift ? 1 : 0;
    }
}
