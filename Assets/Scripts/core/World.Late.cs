namespace Tarnwel;

// The frame's second half for the world: everything has moved, and cameras, sky and lights follow.
public partial class World
{
    readonly SecretDrawn secretDrawn = new();

    /// <summary>The steps in order, with their names in the profiler. One without a name is measured with the next.</summary>
    [Lasting(Because.CATALOG)]
    static readonly FrameStep[] LATE = FrameStep.List("поздний: ",
        ("CatchUpLift", (w, _) => w.CatchUpLift()),
        ("CatchUpCamera", (w, _) => w.CatchUpCamera()),
        ("TickWatch", (w, _) => w.TickWatch()),
        ("SkyView", (w, _) => w.SkyView()),
        (null, (w, _) => w.SkyViewProps()),
        (null, (w, _) => w.UpdateCloudSun()),
        ("SkyReal.Frame", (w, dt) => w.MoveFirstSky(dt)),
        ("SecondSkyFrame", (w, _) => w.SecondSkyFrame()),
        ("PlaceEclipse", (w, _) => w.PlaceEclipse(step: true)),
        (null, (w, _) => { if (CamTrace) w.PerfLog.TraceCamera(w.camWas); }),
        ("clouds.Place", (w, _) => w.clouds?.Place()),
        ("birds.Place", (w, _) => w.birds?.Place()),
        ("CoverViews", (w, _) => w.CoverViews()),
        ("LightCore.Late", (_, _) => LightCore.Late()),
        ("InviteLights.Tick", (_, _) => InviteLights.Tick()),
        ("Painter.I.EndFrame", (_, _) => Painter.I.EndFrame()));

    /// <summary>Where the camera looked before it caught up in this frame; its trace compares both.</summary>
    float camWas;

    void MoveFirstSky(float dt)
    {
        if (!sky.Lives()) return;
        // On a split screen the first player sees only a part of this sky. The developers' small windows show all of it.
        var painted = WatchSpans() == null ? cam.SeenPart : new(0, 0, 1, 1);
        SkyReal.Frame(skyMat, skySr, sky.Scale, camX, dt, slot: 0, painted);
        // The ringed planet shows through the sky's picture, which is a new one when the game's window has changed its shape.
        ringedPlanet.Place(this);
    }

    void LateBody()
    {
        secretDrawn.Late(this);
        camWas = camX;
        FrameStep.Run(LATE, this, Time.Delta);
    }
}
