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
