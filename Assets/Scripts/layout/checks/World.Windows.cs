namespace Tarnwel;

// What must stay in clear view on the map, and whether it does.
public sealed partial class World
{
    internal static (float lo, float hi) Joined((float lo, float hi) a, (float lo, float hi) b) =>
        (Math.Min(a.lo, b.lo), Math.Max(a.hi, b.hi));
}
