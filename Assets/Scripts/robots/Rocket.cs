namespace Tarnwel;

/// <summary>A gunner's missile.</summary>
public partial class Rocket : Component
{
    /// <summary>Counts what becomes of missiles at creatures that leap.</summary>
    [Lasting("ключ запуска")]
    public static bool Trace;

    /// <summary>Runs once when a shot at a point lands.</summary>
    public Action OnLand;

    [Unbuilt] public void Init(Vector2 start, Enemy target, float dmg, float aimDx = 0, bool miss = false) { }
    [Unbuilt] public void InitAt(Vector2 start, Vector2 point, float dmg) { }
    [Unbuilt] public static string TraceSummary() => "";
}
