namespace Tarnwel;

/// <summary>Gives the touch pad its frames, for the whole run.</summary>
[NotSaved("сенсорное управление: живёт весь запуск")]
public sealed class TouchHost : Component
{
    protected override void OnFrame() => TouchPad.Tick();
    protected override void OnOverlay() => TouchPad.Draw();
}
