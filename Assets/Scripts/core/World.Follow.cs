namespace Tarnwel;

public partial class World
{
    /// <summary>One frame of the current view: follows, runs ahead, widens, glides.</summary>
    [Unbuilt] void UpdateView(float delta) { }

    /// <summary>After everything has moved, so that the view doesn't lag behind a fast walker.</summary>
    [Unbuilt] void CatchUpView() { }

    [Unbuilt] void BuildCamera() { }
    [Unbuilt] void ApplyCamera() { }

    /// <summary>The camera rests this frame.</summary>
    [Unbuilt] bool CamPaused() => false;
    [Unbuilt] public void HoldLayoutCamera() { }
    [Unbuilt] public float ViewSpan(int side, float halfW) => 0;
    [Unbuilt] public float HalfOf(int side) => 0;

    [Unbuilt] public void SnapCamera(float x, bool zoom) { }
    [Unbuilt] public void PlaceCamera(float x, float zoom) { }
    [Unbuilt] public void ReturnCamera() { }
    [Unbuilt] public void FollowHero(float delta) { }
    [Unbuilt] public void ResetLead() { }
    [Unbuilt] public float TakeLook() => 0;

    /// <summary>A pilot changes machines: call it every frame while that lasts.</summary>
    [Unbuilt] public void ClaimTransfer(float focusX, float remain, float destZoomOut, int seat) { }

    [Unbuilt] public void SetViewTarget(int seat, ICamTarget t) { }
    [Unbuilt] public ICamTarget ViewTargetOf(int seat) => null;
    [Unbuilt] public void ClearViewTarget(ICamTarget t) { }

    [Unbuilt] public void EnterScreen(float x, int seat) { }
    [Unbuilt] public void LeaveScreen(int seat) { }
    [Unbuilt] public void ScreenFit(float viewH, int seat) { }

    [Unbuilt] public float? InspectAt { get; set; }
    [Unbuilt] public bool InspectSnap { get; set; }
    [Unbuilt] public void InspectView(int i, float? at, bool snap) { }
    [Unbuilt] public float InspectViewX(int i) => float.NaN;

    /// <summary>No zoom, or 0, is the walker's own.</summary>
    [Unbuilt] public void SetSeatZoom(int seat, string key, float zoom) { }
    public void SetFlightZoom(int seat, float zoom) => SetSeatZoom(seat, "flight", zoom);

    [Unbuilt] public void ShowOraclePreview() { }
    [Unbuilt] public void DropOraclePreview() { }
}
