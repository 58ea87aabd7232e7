namespace Tarnwel;

// What a view does each frame: it follows, runs ahead, widens with speed, and glides wherever it would jump.
public partial class World
{
    /// <summary>Seconds after which the view still has 41% of its way to a crawling walker to go.</summary>
    const float CRAWL_CAM_SMOOTH = 0.6f;

    /// <summary>Difference up to which two shares count as equal.</summary>
    const float SAME = 0.0001f;

    /// <summary>Seconds in which a view glides to another machine or target.</summary>
    static float SwapTime => Math.Max(Cam.swapTime, 0.2f);

    /// <summary>Smoothing times in seconds: of the zoom, and of a view's movement while it follows the same thing.</summary>
    static float ZoomSmooth => Math.Max(Cam.zoomTime, 0.02f);
    static float CenterSmooth => Math.Max(Cam.centerTime, 0.01f);

    /// <summary>Moves the current view (V) by one frame. What must not slow down with the game goes by real time.</summary>
    void UpdateView(float delta)
    {
        var target = LiveTarget();
        bool crawling = FollowCrawl(delta);
        float x = target != null ? target.CamX : crawling ? V.crawlCamX : Me.X;
        float vx = target != null ? target.CamVx : crawling ? V.crawlCamV : Me.Vx;

        if (target != V.lastTarget) FollowAnother(target, x);
        else if (crawling != V.lastCrawling) AbsorbJump(x, vx);
        V.targetSeen = true;
        (V.lastFollowX, V.lastFollowVx, V.lastCrawling) = (x, vx, crawling);

        if (HoldForTransfer(x)) (x, vx) = (V.transferX, 0);
        if (!ViewScreen && !V.inTransfer)
        {
            if (V.zoomT < 1 || V.settleT < SwapTime) ResetLead();
            else Lead(delta);
        }
        StepZoom(WantedZoom(vx, target?.CamTop ?? Me.TopSpeed));
        Stand(x + V.look);

        V.camChase = !crawling && !V.inTransfer && !(HandCam && V.handSnap);
        V.chaseTarget = target;
        V.camOff = V.look + V.camAway;
        ApplyCamera();
    }

    /// <summary>What the view follows instead of its player's walker; null for none. A destroyed target is forgotten.</summary>
    ICamTarget LiveTarget()
    {
        var target = Target;
        if (target == null || target.Lives()) return target;
        // The first view (vi is the view's index) has its target in CamTarget.
        if (vi == 0) CamTarget = null;
        else V.target = null;
        return null;
    }

    /// <summary>
    /// Moves the smooth point that the view follows instead of a walker that crawls by jerks, or that a creature shakes. Returns
    /// whether it does so.
    /// </summary>
    bool FollowCrawl(float delta)
    {
        var me = Me;
        if (me.Grabbed || me.Status is Protagonist.Life.Crawling or Protagonist.Life.Docking)
        {
            // A view that has followed nothing yet (as after the load of a party) begins at the walker.
            if (float.IsNaN(V.lastFollowX)) (V.crawlCamX, V.crawlCamV) = (me.CrawlCamX, 0);
            V.crawlCamX = Maths.Damp(V.crawlCamX, me.CrawlCamX, ref V.crawlCamV, CRAWL_CAM_SMOOTH, delta);
            return true;
        }
        (V.crawlCamX, V.crawlCamV) = (me.X, me.Vx);
        return false;
    }

    /// <summary>
    /// Called when the view gets something else to follow: it glides there from where it is. Behind the load screen it is there
    /// at once, so that a player who was saved away from his walker doesn't have to wait for it.
    /// </summary>
    void FollowAnother(ICamTarget target, float x)
    {
        V.lastTarget = target;
        if (V.inTransfer || !V.targetSeen) return;
        ResetLead();
        if (Veiled) (V.camAway, V.camAwayV, V.zoomSnap) = (0, 0, true);
        else (V.camAway, V.camAwayV, V.glideT) = (OwnX - x, 0, 0);
    }

    /// <summary>
    /// Called when the walker begins or stops crawling: the point that the view follows jumps then, but the view doesn't.
    /// </summary>
    void AbsorbJump(float x, float vx)
    {
        if (V.inTransfer || float.IsNaN(V.lastFollowX)) return;
        V.camAway += V.lastFollowX - x;
        V.camAwayV += V.lastFollowVx - vx;
        V.glideT = 0;
    }

    /// <summary>
    /// Holds the view while the pilot changes machines, and lets it go on from there afterwards. Returns whether it is held; only
    /// its zoom may begin to change then.
    /// </summary>
    bool HoldForTransfer(float x)
    {
        if (V.transferFrame >= Time.ScriptFrame - 1 && !ViewScreen)
        {
            if (!V.inTransfer)
            {
                V.inTransfer = true;
                (V.transferX, V.transferV) = (OwnX, 0);
                (V.camAway, V.camAwayV) = (0, 0);
                ResetLead();
            }
            // If the remaining time isn't known (NaN), the zoom changes only once the pilot sits in the next machine.
            if (!V.earlyZoom && !float.IsNaN(V.transferDest) && V.transferRemain <= Math.Max(Cam.zoomLead, 0))
                (V.earlyZoom, V.zoomT) = (true, 0);
            KeepTransferInSight();
            return true;
        }
        if (!V.inTransfer) return false;
        V.inTransfer = false;
        (V.camAway, V.camAwayV, V.settleT) = (V.transferX - x, 0, 0);
        ResetLead();
        if (!V.earlyZoom) V.zoomT = 0;
        V.earlyZoom = false;
        return false;
    }

    /// <summary>
    /// Moves the held view if the change of machines happens beyond the edge of what its player sees, as it can in half a screen or
    /// in a narrow window. It moves no farther than it must.
    /// </summary>
    void KeepTransferInSight()
    {
        // Pixels from the middle of the change to the far side of the walker, which stands in front of the titan.
        const float REACH = 105;
        float room = Math.Max(V.Cam.HalfWidth - Aside() - REACH, 0);
        float wanted = Math.Clamp(V.transferX, V.transferFocus - room, V.transferFocus + room);
        V.transferX = Maths.Damp(V.transferX, wanted, ref V.transferV, CenterSmooth, Time.RealDelta);
    }

    /// <param name="vx">Speed of what the view follows, in pixels per second.</param>
    /// <param name="top">Speed from which the view is as wide as it gets by speed.</param>
    float WantedZoom(float vx, float top)
    {
        // transferDest is the factor by which the pilot's next machine widens the view.
        if (V.inTransfer && V.earlyZoom) return BaseZoom / Math.Max(V.transferDest * ViewScale, 0.05f);
        if (ViewScreen) return V.screenFitH > 1 ? SCREEN_H / V.screenFitH : BaseZoom / ViewZoom;
        // The day board's show over a lost game needs at least the usual view. The player may have driven something with a closer
        // view.
        if (GameOver && Board.Lives()) return BaseZoom / Math.Max(ViewZoom, 1);
        float speed = top > 0 ? Maths.Clamp01(Math.Abs(vx) / top) : 0;
        return BaseZoom / (speed * (Cam.wideFactor - 1) + 1) / ViewZoom;
    }

    void StepZoom(float wanted)
    {
        float dt = Time.RealDelta;
        if (V.zoomSnap)
        {
            V.zoomSnap = false;
            (V.camZoom, V.camZoomV, V.zoomT) = (wanted, 0, 1);
            (V.lookZoom, V.lookZoomV) = (ViewZoom, 0);
        }
        else if (V.inTransfer && !V.earlyZoom) V.camZoomV = 0;
        else if (V.zoomT < 1) EaseZoom(wanted, dt);
        else V.camZoom = Maths.Damp(V.camZoom, wanted, ref V.camZoomV, ZoomSmooth, dt);
        V.Cam.HalfHeight = HALF_SCREEN / V.camZoom;
        V.lookZoom = Maths.Damp(V.lookZoom, ViewZoom, ref V.lookZoomV, ZoomSmooth, dt);
    }

    /// <summary>
    /// Moves the zoom along an eased way. Each step covers its share of what is left, so a target that changes on the way makes
    /// no jump.
    /// </summary>
    void EaseZoom(float wanted, float dt)
    {
        float was = Ease.Smooth(V.zoomT);
        V.zoomT = Math.Min(1, V.zoomT + dt / SwapTime);
        if (1 - was > SAME && V.zoomT < 1) V.camZoom += (Ease.Smooth(V.zoomT) - was) * (wanted - V.camZoom) / (1 - was);
        else V.camZoom = wanted;
        V.camZoomV = 0;
    }

    /// <summary>Moves the view toward where it is wanted. How fast depends on why it is somewhere else.</summary>
    void Stand(float x)
    {
        float dt = Time.RealDelta;
        // Smoothing times: a move is nearly done after three of them, so a change of machines or targets takes about SwapTime.
        float time = ViewScreen || HandCam ? CenterSmooth / 1.5f : CenterSmooth;
        if (V.settleT < SwapTime && !ViewScreen)
        {
            V.settleT += dt;
            time = SwapTime / 3;
        }
        if (V.glideT < SwapTime)
        {
            V.glideT += dt;
            time = Math.Max(time, SwapTime / 3.2f);
        }
        float wanted = WantedX(x) - x;
        if (HandCam && V.handSnap) (V.camAway, V.camAwayV) = (wanted, 0);
        else V.camAway = Maths.Damp(V.camAway, wanted, ref V.camAwayV, time, dt);

        float half = V.Cam.HalfWidth;
        (V.camSpanL, V.camSpanR) = (ViewSpan(side: -1, half), ViewSpan(side: 1, half));
        V.soloX = x + V.camAway;
        V.camX = Math.Clamp(V.soloX, -V.camSpanL, V.camSpanR);
    }

    float WantedX(float followed)
    {
        if (ViewScreen) return V.screenX;
        if (HandCam) return V.handAt.Value;
        return GameOver && Board.Lives() ? Board.X : followed;
    }

    /// <summary>Follows once more when everything has moved, so that the view doesn't lag a frame behind a fast walker.</summary>
    void CatchUpView()
    {
        bool chase = V.camChase;
        V.camChase = false;
        var target = Target;
        bool transfer = V.transferFrame == Time.ScriptFrame;
        if (!chase || transfer || target != V.chaseTarget || !Followed.Lives() || !V.Cam.Lives()) return;
        V.soloX = (target?.CamX ?? Followed.X) + V.camOff;
        if (Views == 1) ShiftView(Math.Clamp(V.soloX, -V.camSpanL, V.camSpanR));
    }

    /// <summary>Moves a view that fills the screen to x, and what moves with it.</summary>
    void ShiftView(float x)
    {
        if (x == V.camX) return;
        V.Cam.Object.Position += new Vector2(x - V.camX, 0);
        V.camX = x;
        Painter.I?.Refocus();
        PlaceLayers();
    }
}
