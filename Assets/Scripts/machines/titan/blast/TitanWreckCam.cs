namespace Tarnwel;

/// <summary>
/// After the boom the pilot's view glides from the wreck to where play goes on: to himself in the fallen head, or to the
/// walker. An empty titan's wreck is only heard.
/// </summary>
public sealed class TitanWreckCam : Component, World.ICamTarget
{
    /// <summary>Seconds that the view glides.</summary>
    const float MOVE = 2.6f;

    /// <summary>Seconds until the wreck's pops, and then its quake, are heard.</summary>
    const float POPS_AT = 0.3f, QUAKE_AT = 0.5f;

    /// <summary>Seat number of a titan without a pilot.</summary>
    public const int NOBODY = -1;

    World w;

    /// <summary>x: place of the wreck. t: seconds since the boom.</summary>
    float x, t;

    /// <summary>Seat of the titan's pilot, or NOBODY.</summary>
    int seat;

    /// <summary>True once the head has landed with the pilot in it.</summary>
    bool settled;

    public float CamX { get; private set; }
    public float CamVx => 0;
    public int CamFace => 0;

    /// <summary>Has no effect, since the view widens with CamVx, which is 0.</summary>
    public float CamTop => 80;

    static GameConfig.CameraCfg Cfg => GameConfig.I.camera;

    /// <summary>Plays the sounds of a titan's end at x and shows it to its pilot. seat: his, or NOBODY.</summary>
    public static void Start(World w, float x, int seat)
    {
        var cam = new SceneObject("TitanWreckCam", w.Stage).Add<TitanWreckCam>();
        (cam.w, cam.x, cam.seat) = (w, x, seat);
        if (seat != NOBODY) cam.Look(x, Cfg.titanZoom);
        Sfx.At("titan_blast", x);
    }

    protected override void OnFrame()
    {
        if (!w.Lives() || seat == NOBODY && t > QUAKE_AT)
        {
            Object.Discard();
            return;
        }
        float was = t;
        t += Time.Delta;
        if (was <= POPS_AT && t > POPS_AT) Sfx.At("titan_wreck_pops", x);
        if (was <= QUAKE_AT && t > QUAKE_AT) Sfx.At("titan_wreck_quake", x);
        if (seat != NOBODY) Glide();
    }

    void Glide()
    {
        if (ParkedWalker.WalkerOf(seat) is not { } walker)
        {
            Object.Discard();
            return;
        }
        var escape = AstroEscape.Of(seat);
        if (!settled && escape is { HeadDown: true })
        {
            settled = true;
            escape.Settle();
        }
        float way = Ease.OutQuad(t / MOVE), zoom = escape != null ? Cfg.astroZoom : 1;
        Look(Maths.Lerp(x, escape?.FocusX ?? walker.X, way), Maths.Lerp(Cfg.titanZoom, zoom, way));
        if (t >= MOVE && (settled || escape == null)) Arrive(escape);
    }

    void Look(float at, float zoom)
    {
        CamX = at;
        w.SetViewTarget(seat, this);
        w.SetSeatZoom(seat, ZoomCore.Wreck, zoom);
    }

    void Arrive(AstroEscape escape)
    {
        // A zoom of 0 brings back the walker's usual one.
        if (escape != null) w.SetSeatZoom(seat, ZoomCore.Astro, Cfg.astroZoom);
        else w.SetSeatZoom(seat, ZoomCore.Walker, zoom: 0);
        escape?.CameraArrived();
        Object.Discard();
    }

    protected override void OnGone() => w.Alive()?.ClearViewTarget(this);
}
