namespace Tarnwel;

/// <summary>Runs TouchPad, the controls on a touch screen, in every frame of the whole run.</summary>
[NotSaved("сенсорное управление: живёт весь запуск")]
public sealed class TouchHost : Component
{
    protected override void OnFrame() => TouchPad.Tick();
    protected override void OnOverlay() => TouchPad.Draw();
}
