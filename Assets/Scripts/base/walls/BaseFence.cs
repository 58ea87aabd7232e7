namespace Tarnwel;

/// <summary>The fence along the base. It grows link by link as the base spreads.</summary>
public sealed partial class BaseFence : Component
{
    [Unbuilt] public void Init(World world) { }
    [Unbuilt] public void Tick(float dt) { }

    /// <summary>Puts it where it wants to be at once.</summary>
    [Unbuilt] public void Snap() { }

    /// <summary>How far it goes from the headquarters on a side.</summary>
    [Unbuilt] public float ReachOf(int dir) => 0;
    [Unbuilt] public FenceSave Capture() => new();
    [Unbuilt] public void Restore(FenceSave s) { }
}
