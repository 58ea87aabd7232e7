namespace Tarnwel;

/// <summary>Tells a tip's text while the pointer is over a control, and an empty one after that.</summary>
public sealed class HoverTip : Component
{
    [Unbuilt] public void Init(string tip, Action<string> onShow) { }
    [Unbuilt] public void Retip(string tip) { }
}
