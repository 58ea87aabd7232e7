namespace Tarnwel;

// One frame of the world. Everything that stands in it runs after it and sees its clock, its weather and its beam targets.
public partial class World
{
    protected override void OnFrame()
    {
        if (BootLoop.Running) return;
        UpdateBody();
    }

    protected override void OnLate()
    {
        if (BootLoop.Running) return;
        LateBody();
    }

    void UpdateBody()
    {
        ScreenSetup.Tick();
        Painter.I.BeginFrame();
        GroundJolt.Tick();
        SlowMotion.Tick(RealClock.Dt);
        Halt.Apply();
    }

    void LateBody()
    {
        Painter.I.EndFrame();
    }
}
