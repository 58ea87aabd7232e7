namespace Tarnwel;

public partial class World
{
    /// <summary>One camera and all that it remembers: 0 and 1 are the seats' views, 2 and 3 the watch windows.</summary>
    public sealed class CamView(int index)
    {
        public readonly int Index = index;

        /// <summary>The view's camera; null as long as the view doesn't exist.</summary>
        public Camera Cam;

        // The values from here to "gone" aren't the first view's: its own are in World, LightCore, FlightCore and ZoomCore.

        /// <summary>What the view follows; null for the player's walker.</summary>
        public ICamTarget target;

        /// <summary>Pixels by which the view is raised above the ground, and the height whose sky it shows.</summary>
        public float lift, skyLift;

        /// <summary>How far the view shows outer space instead of the sky, from 0 to 1.</summary>
        public float spaceK;

        /// <summary>How high the planet's edge stands in the view of a flight; −1 for none. No material reads it.</summary>
        public float limb = -1;

        /// <summary>How much air there is for the sun's rays to show in, from 0 to 1; −1 on the ground.</summary>
        public float rayAir = -1;

        /// <summary>Factor by which what the player drives or visits widens the view; 0 for the walker's usual view.</summary>
        public float ownZoom;

        /// <summary>True once the second player has left and the view folds away.</summary>
        public bool gone;

        /// <summary>Pixels per unit of the world, on a screen of 1280 × 720.</summary>
        public float camZoom;

        /// <summary>X of the view's middle without a shake; NaN in a watch window that hasn't looked anywhere yet.</summary>
        public float camX;

        /// <summary>Change of camZoom per second.</summary>
        public float camZoomV;

        /// <summary>True to take the wanted zoom at once in the next frame.</summary>
        public bool zoomSnap;

        /// <summary>Progress of an eased change of the zoom, from 0 to 1; 1 while there is none.</summary>
        public float zoomT = 1;

        /// <summary>The lead: pixels by which the view runs ahead of what it follows, below 0 to the left.</summary>
        public float look;

        /// <summary>Factor on the lead, which follows the view's zoom smoothly, and its change per second.</summary>
        public float lookZoom = 1, lookZoomV;

        /// <summary>Side to which the view leads: −1 left, 1 right, 0 neither.</summary>
        public int leadFace;

        /// <summary>Seconds since the last turn, and since the view began to slide ahead after it.</summary>
        public float leadT, leadGo;

        /// <summary>True after a turn, until the view is back in the middle.</summary>
        public bool centering;

        /// <summary>Seconds for which the view has been sliding back to the middle, and the lead that it had at the turn.</summary>
        public float centerT, centerFrom;

        /// <summary>
        /// Where an open factory screen wants the view (x), and how many pixels high it should be; 0 for the usual height.
        /// </summary>
        public float screenX, screenFitH;

        /// <summary>
        /// Pixels from what the view follows to the view, positive to the right and without the lead; their change per second.
        /// </summary>
        public float camAway, camAwayV;

        // For catching up once everything has moved.
        /// <summary>True if the view is to catch up in this frame.</summary>
        public bool camChase;

        /// <summary>What the view followed when it first moved in this frame; null for the player's walker.</summary>
        public ICamTarget chaseTarget;

        /// <summary>Pixels from what the view followed then to the view: camAway and the lead.</summary>
        public float camOff;

        /// <summary>Distances from the middle of the map to which the view may go on the left and on the right.</summary>
        public float camSpanL, camSpanR;

        /// <summary>Height of the camera without its lift, and the lift with which it was placed last.</summary>
        public float camBaseY, camLiftShown;

        /// <summary>Pixels by which the view sinks (below 0: rises) because of its zoom, and their change per second.</summary>
        public float camDrop, camDropV;

        /// <summary>
        /// The smooth point that the view follows while the walker crawls by jerks or a creature shakes it, and its speed.
        /// </summary>
        public float crawlCamX, crawlCamV;

        // What was followed in the last frame; its x is NaN at first and after a jump of the view.
        public float lastFollowX = float.NaN, lastFollowVx;
        public bool lastCrawling;
        public ICamTarget lastTarget;

        /// <summary>False until the view has followed anything.</summary>
        public bool targetSeen;

        /// <summary>Seconds since the view got something else to follow. Begins at 999, as if that were long ago.</summary>
        public float glideT = 999;

        // Used while a pilot changes from one machine to another.
        /// <summary>The last frame in which the pilot was changing machines.</summary>
        public int transferFrame = -10;

        /// <summary>Where the change of machines happens (x).</summary>
        public float transferFocus;
        public bool inTransfer;

        /// <summary>
        /// Where the view stands while the pilot changes machines (x), and its speed. It moves only if he would be out of sight.
        /// </summary>
        public float transferX, transferV;

        /// <summary>
        /// Seconds until the pilot has changed machines, and the factor by which the next one widens the view; NaN if unknown.
        /// </summary>
        public float transferRemain = float.NaN, transferDest = float.NaN;

        /// <summary>True once the zoom has begun to change, before the pilot sits in the next machine.</summary>
        public bool earlyZoom;

        /// <summary>Seconds since the last change of machines ended. Begins at 999, as if that were long ago.</summary>
        public float settleT = 999;

        /// <summary>True for a shake that grows first and then fades.</summary>
        public bool shakeSwell;

        /// <summary>Share of its time after which a swelling shake is strongest.</summary>
        public float shakePeak = SWELL_PEAK;

        /// <summary>Speed of the shake, compared with a usual one.</summary>
        public float shakeFreq = 1;

        /// <summary>Strength of the shake up and down, compared with that sideways.</summary>
        public float shakeVert = SHAKE_VERT;

        /// <summary>Maximum pixels by which the view is shaken.</summary>
        public float shakeAmp;

        /// <summary>Seconds of the whole shake, and seconds that are left of it.</summary>
        public float shakeTime = 1, shakeLeft;

        /// <summary>The frame in which the shake last aged.</summary>
        public int shakeFrame = -1;

        /// <summary>Pixels by which the view is shaken sideways now.</summary>
        public float shakeX;

        /// <summary>
        /// Pixels by which the common zoom raises the camera, less those by which it sinks to show the ground in half a screen.
        /// </summary>
        public float partDy;

        /// <summary>The part of partDy that shows a walker which a lift has carried up. The clouds rise with it.</summary>
        public float partUp;

        /// <summary>
        /// Pixels by which the split screen raises the camera in all, and the part of them that puts what the view follows into
        /// the middle of its half.
        /// </summary>
        public float offY, skyOffY;

        /// <summary>
        /// Share of the camera's height that the player sees: 1, or down to 0.5 as the split line turns level. What hangs in the
        /// sky keeps within it.
        /// </summary>
        public float SeenHeight => Cam.Lives() ? 1 - Math.Min(Math.Abs(skyOffY) / Math.Max(Cam.HalfHeight, 1), 0.5f) : 1;

        /// <summary>Where the view would stand if it were alone, and the map had no end.</summary>
        public float soloX;

        /// <summary>Where an inspecting developer holds the view (x); null if none does.</summary>
        public float? handAt;

        /// <summary>True to put the view at handAt without a glide.</summary>
        public bool handSnap;

        // From here on only the second view's values count.
        /// <summary>How far the second view has parted from the first: 0 at the same place, 1 at its own.</summary>
        public float fold;

        /// <summary>How far the common zoom has changed from the first view's to the wider one of both, from 0 to 1.</summary>
        public float join = 1;

        /// <summary>True until it is decided how the new view appears.</summary>
        public bool entering;

        /// <summary>How far the second view's half has slid in from the screen's edge, from 0 to 1.</summary>
        public float rise = 1;

        /// <summary>True while the views may not share one picture.</summary>
        public bool apart;

        /// <summary>
        /// True while the views stay apart because only one player is in the air, or because somebody asked for it.
        /// </summary>
        public bool levels;

        /// <summary>True if the first player has the left half, not the right one, while the line stands upright.</summary>
        public bool firstLeft = true;

        /// <summary>Whether that line lay level in the last frame.</summary>
        public bool wasLevel;

        /// <summary>How far the line between the halves lies level because the views must stay apart, from 0 to 1.</summary>
        public float forced;
    }
}
