namespace Tarnwel;

/// <summary>
/// A satellite that falls from the sky: it crosses one player's view, breaks up, and flies on toward the place where it will lie.
/// It lands when its time is up, whether anybody could watch or not. Its places are those of the far sky, which moves along with
/// the camera.
/// </summary>
public sealed partial class Skyfall : Component
{
    /// <summary>Seconds of the whole flight.</summary>
    const float FLY_TIME = 9;

    /// <summary>Share of the flight after which the satellite breaks up.</summary>
    const float BREAK = 0.55f;

    /// <summary>Seconds after the break in which the burning head cools, and for which the break flashes.</summary>
    const float COOL_TIME = 0.8f, FLASH_TIME = 1.5f;

    /// <summary>Share of the camera's movement that the far sky follows.</summary>
    const float PARALLAX = 0.94f;

    /// <summary>Exponent by which the path bends down; 1 is a straight line.</summary>
    const float DIVE = 1.6f;

    /// <summary>Pixels beyond the view's edges at which the flight begins and ends.</summary>
    const float MARGIN = 40;

    /// <summary>Height at which it begins and ends: 0 is the middle of what the player sees, 1 the upper edge.</summary>
    const float ENTER_Y = 0.97f, EXIT_Y = 0.18f;

    /// <summary>Where in the far sky the flight begins and ends.</summary>
    float startX, exitX, startY, exitY;

    /// <summary>Seconds since the flight began, and the second in which the satellite broke up.</summary>
    float clock, breakAt;
    Vector2 breakSpot;

    /// <summary>True if the satellite has a path across a view. Without a camera there is none.</summary>
    bool aimed;

    /// <summary>True once it has broken up.</summary>
    bool broken;

    /// <summary>True once its flight is over.</summary>
    bool gone;
    Action onLand;

    /// <summary>The player whose view shows the fall; −1 for the only view of this machine.</summary>
    int view;

    /// <summary>The player who sees the fall.</summary>
    int Watcher => view < 0 ? World.OwnSeat : view;
    public Camera Cam => view >= 0 && World.I.Lives() ? World.I.ViewCamera(view) : Camera.Main;

    /// <param name="landX">World x where the satellite will lie. Only its side of the view counts here: the flight goes there.</param>
    /// <param name="land">Called once, when it has landed.</param>
    /// <param name="seat">The player whose view shows it; −1 for the only view of this machine.</param>
    public void Init(float landX, Action land, int seat)
    {
        (onLand, view) = (land, seat);
        aimed = World.I.Lives() && Cam.Lives();
        if (!aimed) return;
        float eye = Cam.Object.Position.X;
        float across = (Cam.HalfWidth + MARGIN) * Maths.Side(landX == eye ? landX : landX - eye);
        (startX, exitX) = ((1 - PARALLAX) * eye - across, (1 - PARALLAX) * eye + across);
        var (middle, half) = World.I.SeenHeights(Watcher);
        (startY, exitY) = (middle + ENTER_Y * half, middle + EXIT_Y * half);
    }

    /// <summary>Where the satellite is after the share k of its flight.</summary>
    public Vector2 Arc(float k) => new(Maths.Lerp(startX, exitX, k), Maths.Lerp(startY, exitY, Maths.Pow(k, DIVE)));

    protected override void OnFrame()
    {
        float dt = Time.Delta;
        clock += dt;
        float flown = Math.Min(1, clock / FLY_TIME);
        if (!broken && flown >= BREAK) Break(Arc(flown));
        bool visible = aimed && Painter.I != null && Cam.Lives() && !World.SeatInSpace(Watcher);
        if (visible)
            using (new World.ViewScope(World.ViewOnly(view >= 0 ? World.ViewOnlyLayer(view) : -1)))
                Show(Painter.I, new(PARALLAX * Cam.Object.Position.X, 0), Arc(flown), dt);
        if (flown >= 1 && !gone) Land();
        if (gone && !(visible && Lingers)) Object.Discard();
    }

    void Land()
    {
        gone = true;
        onLand?.Invoke();
        onLand = null;
    }
}
