namespace Tarnwel;

public partial class World
{
    /// <summary>One camera and all that it remembers: 0 and 1 are the seats' views, 2 and 3 the watch windows.</summary>
    public sealed class CamView(int index)
    {
        public readonly int Index = index;

        /// <summary>The view's camera; null as long as the view doesn't exist.</summary>
        public Camera Cam;

        // Used by the second view. The first one keeps these values in statics of World.
        public ICamTarget target;
        public float lift, skyLift, spaceK, limb = -1, rayAir = -1;
        public float ownZoom;

        /// <summary>True once the second player has left and the view folds away.</summary>
        public bool gone;

        /// <summary>Pixels per unit of the world, on a screen of 1280 × 720.</summary>
        public float camZoom;
        public float camX;
        public float camZoomV;
        public bool zoomSnap;

        /// <summary>Progress of an eased change of the zoom, from 0 to 1.</summary>
        public float zoomT = 1;

        // The lead: how far the view runs ahead of what it follows.
        public float look;
        public float lookZoom = 1, lookZoomV;
        public int leadFace;
        public float leadT, leadGo;
        public float centerT, centerFrom;
        public bool centering;

        // Where an open factory screen wants the view, and how high it wants it to be.
        public float screenX, screenFitH;

        /// <summary>Pixels between the view and what it follows, not counting the lead, and how fast that changes.</summary>
        public float camAway, camAwayV;

        // For catching up once everything has moved.
        public bool camChase;
        public float camOff, camSpanL, camSpanR;
        public ICamTarget chaseTarget;

        public float camBaseY, camLiftShown;
        public float camDrop, camDropV;

        // What was followed last.
        public float crawlCamX, crawlCamV;
        public float lastFollowX = float.NaN, lastFollowVx;
        public bool lastCrawling;
        public ICamTarget lastTarget;
        public bool targetSeen;

        /// <summary>Seconds since the view got something else to follow.</summary>
        public float glideT = 999;

        // Used while a pilot changes from one machine to another.
        public int transferFrame = -10;
        public float transferFocus;
        public bool inTransfer;
        public float transferX;
        public float transferRemain = float.NaN, transferDest = float.NaN;
        public bool earlyZoom;

        /// <summary>Seconds since the last change of machines ended.</summary>
        public float settleT = 999;

        public bool shakeSwell;
        public float shakePeak = SWELL_PEAK, shakeFreq = 1, shakeVert = SHAKE_VERT;
        public float shakeAmp, shakeTime = 1, shakeLeft;
        public int shakeFrame = -1;
        public float shakeX;

        // Where the split screen puts this view's picture.
        public float partDy, offY, skyOffY;

        /// <summary>Where the view would stand if it were alone.</summary>
        public float soloX;

        /// <summary>Where an inspecting developer holds the view (x); null if none does.</summary>
        public float? handAt;
        public bool handSnap;

        /// <summary>How far the second view has come away from the first, and the common zoom toward the wider of both.</summary>
        public float fold, join = 1;
        public bool entering;

        /// <summary>How far the second view's half has slid in from the screen's edge, from 0 to 1.</summary>
        public float rise = 1;

        /// <summary>
        /// Whether the views must stay apart, whether the first one has the left half, and whether they must stay apart even
        /// without a difference in height.
        /// </summary>
        public bool apart, firstLeft = true, levels;

        /// <summary>How far the line between the halves is turned level because the views must stay apart, from 0 to 1.</summary>
        public float forced;
    }
}
