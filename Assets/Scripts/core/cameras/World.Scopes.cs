namespace Tarnwel;

// What is painted inside these scopes goes to another layer, is lifted above the rest, or belongs to the orbit's scene.
public partial class World
{
    /// <summary>The layers of things that only the first or only the second seat's camera shows.</summary>
    const int FIRST_ONLY = 24, SECOND_ONLY = 25;

    [Party] static int scopeViewLayer = -1;
    [Party] static int scopeOrderLift;

    /// <summary>Number of open orbit scopes, each within the one before.</summary>
    [Party] static int orbitDepth;

    /// <summary>The open orbit scopes' heights, from the outermost in. Scopes that don't fit share the last one's height.</summary>
    static readonly float[] orbitYs = new float[16];

    /// <summary>The layer of all that is painted now, as <see cref="ViewOnly"/> set it; −1 if nothing did.</summary>
    public static int ScopeViewLayer => scopeViewLayer;

    /// <summary>Added to the sorting order of all that is painted now.</summary>
    public static int ScopeOrderLift => scopeOrderLift;
    public static bool InOrbitScope => orbitDepth > 0;

    /// <summary>Height at which the innermost open orbit scope is heard and felt; NaN for every height, and outside such a scope.</summary>
    public static float OrbitY => orbitDepth > 0 ? orbitYs[Math.Min(orbitDepth, orbitYs.Length) - 1] : float.NaN;

    /// <summary>The layer of things that only this seat's camera shows.</summary>
    public static int ViewOnlyLayer(int seat) => seat == 1 ? SECOND_ONLY : FIRST_ONLY;
    public static bool IsViewOnlyLayer(int layer) => layer is FIRST_ONLY or SECOND_ONLY;

    /// <summary>
    /// Moves all that is painted from now on to a layer: to that of one view (<see cref="ViewOnlyLayer"/>), or to any other, which
    /// more views may show; −1 changes nothing. Returns the layer from before, for the <see cref="ViewScope"/> that puts it back.
    /// </summary>
    public static int ViewOnly(int layer)
    {
        int was = scopeViewLayer;
        if (layer >= 0) scopeViewLayer = layer;
        return was;
    }

    /// <summary>
    /// Raises the sorting order of what is painted from now on. Returns the lift from before, for the <see cref="LiftScope"/>
    /// that puts it back.
    /// </summary>
    public static int OrderLift(int lift)
    {
        int was = scopeOrderLift;
        scopeOrderLift += lift;
        return was;
    }

    /// <summary>
    /// Begins a scope whose things belong to the orbit's scene, at height y. If y is NaN, the height is that of the scope around
    /// it.
    /// </summary>
    public static OrbitScope Orbit(float y)
    {
        if (float.IsNaN(y) && orbitDepth > 0) y = OrbitY;
        if (orbitDepth < orbitYs.Length) orbitYs[orbitDepth] = y;
        orbitDepth++;
        return default;
    }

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
