namespace Tarnwel;

/// <summary>Repaints a button when its switch is flipped elsewhere.</summary>
public sealed partial class CheatWatch : Component
{
    [Unbuilt] public void Init(Func<bool> isOn, Func<bool> isDeep, Action onChanged) { }
}
