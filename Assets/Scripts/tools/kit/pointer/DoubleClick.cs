namespace Tarnwel;

/// <summary>Runs an action on a double click, and flashes.</summary>
public sealed partial class DoubleClick : Component
{
    [Unbuilt] public void Init(Action onDouble) { }
}
