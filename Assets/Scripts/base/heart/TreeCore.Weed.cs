namespace Tarnwel;

// The one weed that grows beside the tree's plinth.
public partial class TreeCore
{
    [Unbuilt] public Weed Weed { get; private set; }
    public bool WeedAlive => Weed.Lives() && Weed.Alive;

    [Unbuilt] public void WeedNow() { }
    [Unbuilt] void WeedTick(float dt) { }
    [Unbuilt] void CaptureWeed(TreeSave s) { }
    [Unbuilt] void RestoreWeed(TreeSave s) { }
}
