namespace Tarnwel;

// The pilot's view follows the titan, and widens while it stands up.
public partial class TitanField
{
    /// <summary>X of the middle of the titan's picture in the last frame.</summary>
    float lastTitanX;

    /// <summary>The seat whose view the titan has widened, and must still set back; −1 for none.</summary>
    int widened = -1;

    public float CamX { get; private set; }
    public float CamVx { get; private set; }
    public int CamFace { get; private set; }

    /// <summary>Pixels per second at which the view is widest: it widens the faster its target moves.</summary>
    public float CamTop => 80;

    /// <param name="x">World x of the titan, without its tremble as it dies: else the ground would shake, and not the titan.</param>
    void FollowCam(float dt, float x)
    {
        float focus = rig.Center(x), vx = dt > 0 ? (focus - lastTitanX) / dt : 0;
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
        w.ClaimTransfer(focus, swap.PlayRemaining, swap.DestZoom, PilotSeat);
    }

    void Zoom()
    {
        float view = swap.View;
        if (PilotSeat == 0 && Astronaut.Out) widened = -1;
        else if (view > 0 || widened == PilotSeat)
        {
            string mode = view > 0.5f ? ZoomCore.Titan : ZoomCore.Walker;
            w.SetSeatZoom(PilotSeat, mode, Maths.Lerp(1, GameConfig.I.camera.titanZoom, view));
            widened = view > 0 ? PilotSeat : -1;
        }
    }
}
