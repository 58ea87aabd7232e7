namespace Tarnwel;

/// <summary>Passes turns of the wheel over an icon on to the bar beside it.</summary>
public sealed class WheelRelay : Component, IScroll
{
    public ScrubBar Target;

    public void OnScroll(PointerEvent e)
    {
        if (Target.Lives()) Target.OnScroll(e);
    }
}
