namespace Tarnwel;

/// <summary>Two players on one screen: one picture while they are close, a cut between two when they part.</summary>
public partial class World
{
    /// <summary>A view's things have been placed for its camera.</summary>
    public event Action<int> ViewPlaced;

    /// <summary>By seat: keep the views apart until this is cleared.</summary>
    public readonly bool[] apartHold = new bool[2];

    /// <summary>The next second view slides in.</summary>
    public bool glideIn;

    /// <summary>Over the second view's picture; darkens it.</summary>
    public Image cutVeil;

    [Unbuilt] void FoldViews() { }
    [Unbuilt] void ComposeViews() { }
    [Unbuilt] public void BuildCut() { }
    [Unbuilt] void HookViews() { }
    [Unbuilt] void UnhookViews() { }
    [Unbuilt] void CloseSecondView() { }
    [Unbuilt] public void SnapSecondView(float x) { }

    /// <summary>Places what goes with the camera for another view, until view 0 is placed again.</summary>
    [Unbuilt] public void PlaceView(int i) => ViewPlaced?.Invoke(i);

    [Unbuilt] public bool ViewsSplit => false;
    [Unbuilt] public Camera Second2 => null;
    [Unbuilt] public bool CutTurned => true;

    /// <summary>Asks for this frame; call it every frame.</summary>
    [Unbuilt] public void KeepApart(int seat) { }

    /// <summary>0: the seat sees the whole screen; 1: the side of the cut that n points to; 2: nothing on this machine.</summary>
    [Unbuilt]
    public int SeatPart(int seat, out Vector2 n, out float shift)
    {
        (n, shift) = (default, 0);
        return 0;
    }

    /// <summary>The seat that sees this point of the screen.</summary>
    [Unbuilt] public int ViewAt(float sx, float sy) => 0;

    /// <summary>Calls back once for each view on this machine; what is painted then only that view shows.</summary>
    [Unbuilt] public static void EachView(Action<int, Camera> draw) { }

    [Unbuilt] public static float ViewDistance(float x) => 0;
    [Unbuilt] public float ViewSpread(float half) => 1;
    [Unbuilt] public bool InViews(float x, float cx, float half) => false;
    [Unbuilt] public float RandomViewX(float cx, float half) => cx;

    /// <summary>Each view's x, y, half width and half height; answers how many.</summary>
    [Unbuilt] public int ViewFrames(Vector4[] into) => 0;
}
