namespace Tarnwel;

// The frame's second half for the world: everything has moved, and cameras, sky and lights follow.
public partial class World
{
    readonly SecretDrawn secretDrawn = new();

    void LateBody()
    {
        secretDrawn.Late(this);
        float camWas = camX;
        CatchUpLift();
        FrameProf.Mem("поздний: CatchUpLift");
        CatchUpCamera();
        FrameProf.Mem("поздний: CatchUpCamera");
        TickWatch();
        FrameProf.Mem("поздний: TickWatch");
        SkyView();
        FrameProf.Mem("поздний: SkyView");
        FeedSun();
        if (sky.Lives()) SkyReal.Frame(skyMat, skySr, sky.Scale, camX, Time.Delta, 0);
        FrameProf.Mem("поздний: SkyReal.Frame");
        SecondSkyFrame();
        FrameProf.Mem("поздний: SecondSkyFrame");
        PlaceEclipse(true);
        FrameProf.Mem("поздний: PlaceEclipse");
        if (CamTrace) TraceCamera(camWas);
        clouds?.Place();
        FrameProf.Mem("поздний: clouds.Place");
        birds?.Place();
        FrameProf.Mem("поздний: birds.Place");
        LightCore.Late(this);
        FrameProf.Mem("поздний: LightCore.Late");
        InviteLights.Tick();
        FrameProf.Mem("поздний: InviteLights.Tick");
        Painter.I.EndFrame();
        FrameProf.Mem("поздний: Painter.I.EndFrame");
    }
}
