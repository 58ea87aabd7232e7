namespace Tarnwel;

// The two moments of a frame in which the cameras move: once before heroes and machines do, and again when everything has moved.
// V is the view that is being moved, vi its index, and Me its player's walker. A view's lift is how high it is raised.
public partial class World
{
    internal void UpdateCamera(float delta)
    {
        if (LayoutScreen.Holds)
        {
            HoldLayoutCamera();
            return;
        }
        if (CamPaused())
        {
            // The cameras stand still, but the window may change its shape. A wider one mustn't look past the end of the map.
            if (Views == 1) ShiftView(ClampViewX(V.soloX, V.Cam.HalfWidth));
            PlaceSky();
            return;
        }
        for (vi = Views - 1; vi >= 0; vi--)
        {
            if (Me.Lives()) UpdateView(delta);
            else V.lastFollowX = float.NaN;
        }
        vi = 0;
        FoldViews();
        ComposeViews();
    }

    /// <summary>Moves the cameras to the lifts that flights have changed since UpdateCamera.</summary>
    internal void CatchUpLift()
    {
        // While the second player rides in the first one's craft, both see one picture. The craft has risen since the cameras'
        // first step, so the second view takes over the first one's new height.
        if (SecondLooksAlong) views[1].lift = CamLift;
        for (vi = Views - 1; vi >= 0; vi--) CatchUpLiftView();
        vi = 0;
    }

    /// <summary>Lets the views follow their players once more, now that everything has moved.</summary>
    internal void CatchUpCamera()
    {
        if (Views == 1)
        {
            CatchUpView();
            return;
        }
        for (vi = Views - 1; vi >= 0; vi--)
            if (Me.Lives()) CatchUpView();
        vi = 0;
        ComposeViews();
        PlaceLayers();
    }
}
