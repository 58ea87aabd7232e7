namespace Tarnwel;

/// <summary>The shade behind a popup: a click on it closes the popup.</summary>
public sealed partial class ShadeClose : Component
{
    /// <summary>With passThrough the click also reaches what lies below.</summary>
    [Unbuilt] public void Init(Action onClose, bool passThrough = false) { }
}
