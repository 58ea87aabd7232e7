namespace Tarnwel;

/// <summary>Turns of the wheel over an icon work the bar beside it.</summary>
public sealed class WheelRelay : Component, IScroll
{
    public ScrubBar Target;

    public void OnScroll(PointerEvent e)
    {
        if (Target.Lives()) Target.OnScroll(e);
    }
}
