namespace Tarnwel;

// What is painted inside these scopes goes to one view alone, is lifted above the rest, or belongs to the orbit's scene.
public partial class World
{
    [Party] static int scopeViewLayer = -1;
    [Party] static int scopeOrderLift;
    [Party] static int orbitDepth;

    public static int ScopeViewLayer => scopeViewLayer;
    public static int ScopeOrderLift => scopeOrderLift;
    public static bool InOrbitScope => orbitDepth > 0;

    public readonly struct OrbitScope : IDisposable
    {
        public void Dispose() => orbitDepth--;
    }

    public readonly struct ViewScope(int was) : IDisposable
    {
        public void Dispose() => scopeViewLayer = was;
    }

    public readonly struct LiftScope(int was) : IDisposable
    {
        public void Dispose() => scopeOrderLift = was;
    }
}
