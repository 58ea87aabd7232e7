namespace Tarnwel;

/// <summary>The empty walker that waits while its pilot is on foot.</summary>
public partial class ParkedWalker : Component
{
    /// <summary>The first player's.</summary>
    [Unbuilt] public static ParkedWalker I => null;
    [Unbuilt] public static ParkedWalker Of(int seat) => null;

    public SpriteRenderer sr;
    public int Face = -1;
    public bool inHangar;

    public float X => Object.Position.X;

    [Unbuilt] public static ParkedWalker Show(World w, float x, int face) => null;
    [Unbuilt] public static ParkedWalker Show(World w, int seat, float x, int face) => null;
    [Unbuilt] public static void Hide() { }
    [Unbuilt] public static void Hide(int seat) { }

    /// <summary>Taps its feet once.</summary>
    [Unbuilt] public void StepInPlace() { }
    [Unbuilt] public void Tint(Color c) { }
}
