namespace Tarnwel;

// The pilot's view follows the titan. The first player's also widens while it stands up.
public partial class TitanField
{
    float lastTitanX;

    /// <summary>True if the titan has widened the first player's view, and must give the walker's back.</summary>
    bool zoomed;

    public float CamX { get; private set; }
    public float CamVx { get; private set; }
    public int CamFace { get; private set; }
    public float CamTop => 80;

    /// <summary>
    /// How far the pilot's view is zoomed out once he has changed over. The second player's stays as it is in the titan, too.
    /// </summary>
    public float DestZoom => PilotSeat != 0 && swap.AstroPart != TitanSwap.OnFoot.Out ? 1 : swap.DestZoom;

    void FollowCam(float dt)
    {
        float focus = rig.Center(X), vx = dt > 0 ? (focus - lastTitanX) / dt : 0;
        lastTitanX = focus;
        if (swap.InTitan)
        {
            (CamX, CamVx, CamFace) = (focus, vx, rig.Facing);
            w.SetViewTarget(PilotSeat, this);
            return;
        }
        w.ClearViewTarget(this);

        // A pilot who has climbed down has a view of his own, although the titan is still rising.
        if (!swap.Playing || swap.AstroPart == TitanSwap.OnFoot.Out && swap.AstroReleased) return;
        if (swap.AstroPart == TitanSwap.OnFoot.No && !swap.AstroWalking) focus = (focus + swap.HeroX) / 2;
        w.ClaimTransfer(focus, swap.PlayRemaining, DestZoom, PilotSeat);
    }

    void Zoom()
    {
        if (Astronaut.Out)
        {
            zoomed = false;
            return;
        }
        float view = PilotSeat == 0 ? swap.View : 0;
        if (view > 0 || zoomed)
            ZoomCore.SetMode(view > 0.5f ? ZoomCore.Titan : ZoomCore.Walker, Maths.Lerp(1, GameConfig.I.camera.titanZoom, view));
        zoomed = view > 0;
    }
}
