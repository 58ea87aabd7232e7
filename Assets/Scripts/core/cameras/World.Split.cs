namespace Tarnwel;

// Two players in front of one screen share one picture while they are close. When they part, a line cuts the screen. It stands
// upright at first and turns level as they move on, with each player in the middle of a half.
public partial class World
{
    /// <summary>
    /// Seconds in which the second view moves out of the first or slides in from the edge, and in which the line turns level when
    /// the views must stay apart.
    /// </summary>
    const float FOLD_TIME = 1.2f, CUT_TURN_TIME = 1;

    /// <summary>For each seat, true to keep the views apart until it is set to false.</summary>
    public readonly bool[] apartHold = new bool[2];

    /// <summary>For each seat, the last frame in which it asked to keep the views apart.</summary>
    readonly int[] apartAsked = [-10, -10];

    /// <summary>True if the next second view is to come in gradually, and not at once.</summary>
    public bool glideIn;

    /// <summary>
    /// Whether the players see two pictures: a line cuts the screen, or each sits at a computer of his own.
    /// </summary>
    public bool ViewsSplit => Seat.Two && views[1].Cam.Lives() && (views[1].Cam.Enabled || NetSolo);

    /// <summary>The second camera while its picture is shown beside the first one's; null otherwise.</summary>
    public Camera Second2 => !NetSolo && views[1].Cam.Lives() && views[1].Cam.Enabled ? views[1].Cam : null;

    /// <summary>True once the line lies level because the views must stay apart, or if no two players share the screen.</summary>
    public bool CutTurned => NetSolo || !views[1].Cam.Lives() || views[1].forced >= 1;

    /// <summary>Keeps the views apart for this frame only, so call it every frame.</summary>
    public void KeepApart(int seat) => apartAsked[seat] = Time.ScriptFrame;
    bool AskedApart(int seat) => apartAsked[seat] >= Time.ScriptFrame - 1;

    /// <summary>Opens the second view, moves it out of the first or back into it, and closes it.</summary>
    void FoldViews()
    {
        bool two = Seat.Two;
        var (first, second) = (views[0], views[1]);
        if (two && !second.Cam.Lives())
        {
            OpenSecondView();
            second = views[1];
        }
        if (!second.Cam.Lives()) return;
        if (two) second.gone = false;
        else if (second.entering)
        {
            // The second player has left before anybody saw his view, so there is nothing to fold away.
            CloseSecondView();
            return;
        }
        RideAlong();

        // Only one player is in the air, or somebody asked to keep the views apart.
        second.levels = FirstAloft != SecondAloft || apartHold[0] || apartHold[1] || AskedApart(0) || AskedApart(1);
        float liftGap = Math.Abs(CamLift - second.lift), halfView = HalfHeightAt(Math.Min(first.camZoom, second.camZoom));
        second.apart = second.levels || Cheats.Inspect || liftGap > halfView;
        if (second.entering) EnterSecondView(second);

        // Behind the load screen the views are where they belong at once.
        float dt = Veiled ? float.MaxValue : RealClock.Dt, goal = two ? 1 : 0;
        // The view of a player who leaves folds back into his partner's if it is near, and slides out otherwise.
        bool slidesOut = !two && !Near(first, second);
        if (!Halt.Paused)
        {
            // At 1 the second view has moved wholly out of the first, at 0 back into it.
            second.fold = Maths.Toward(second.fold, slidesOut ? 1 : goal, dt / FOLD_TIME);
            second.rise = Maths.Toward(second.rise, slidesOut ? 0 : 1, dt / FOLD_TIME);
            second.join = Maths.Toward(second.join, goal, dt / Math.Max(GameConfig.I.coop.coopJoinZoom, 0.05f));
        }
        second.forced = Maths.Toward(second.forced, second.apart ? 1 : 0, dt / CUT_TURN_TIME);
        // The view of a player who has left is closed once it has slid out, or has folded back and given up its part of the zoom.
        if (!two && (second.rise == 0 || second.fold == 0 && second.join == 0)) CloseSecondView();
    }

    /// <summary>
    /// Whether the views lie so close together that one can unfold from the other. coopTurn is the distance in pixels that
    /// players move on, once they don't fit into one picture, until the line between them lies level.
    /// </summary>
    static bool Near(CamView a, CamView b)
    {
        float wide = a.Cam.Aspect * HalfHeightAt(Math.Min(a.camZoom, b.camZoom));
        return !b.apart && Math.Abs(a.soloX - b.soloX) < wide + Math.Max(GameConfig.I.coop.coopTurn, 1);
    }

    /// <summary>Near the first player the new view unfolds from his; far away its half slides in from the edge.</summary>
    void EnterSecondView(CamView b)
    {
        b.entering = false;
        if (Near(views[0], b)) return;
        (b.rise, b.fold, b.forced) = (0, 1, b.apart ? 1 : 0);
    }

    void CloseSecondView()
    {
        var camera = views[1].Cam;
        views[1] = new(1);
        views[0].partDy = views[0].partUp = 0;
        riding = false;
        SecondVeil(0);
        camera.Object.Discard();
        cut.DropCut(views[0].Cam);
        SosGlow.HideSignals();
        ShowSecondEye(null);
    }

    /// <summary>Puts the second view at x without a glide.</summary>
    public void SnapSecondView(float x)
    {
        if (!views[1].Cam.Lives()) return;
        int was = vi;
        vi = 1;
        SnapCamera(x, zoom: false);
        vi = was;
    }
}
