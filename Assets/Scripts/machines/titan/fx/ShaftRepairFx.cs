namespace Tarnwel;

/// <summary>Welding in the titan's shaft.</summary>
public sealed partial class ShaftRepairFx
{
    public int Order;

    [Unbuilt] public void Tick(World w, object owner, float x, float dt) { }
    [Unbuilt] public void TickSparks(float dt) { }

    /// <summary>How far the repair has come.</summary>
    [Unbuilt] public static void LoadBar(float x, float k) { }
}
