namespace Tarnwel;

// Free ground: where a small thing may stand, and what keeps its place.
public sealed partial class World
{
    /// <summary>Ground that things of importance keep, for as long as their owner lives.</summary>
    public readonly List<(float lo, float hi, object owner)> keySpans = [];

    /// <summary>Empty ground between two things, and around large ones.</summary>
    [Unbuilt] public static float CLEARANCE => 0;
    public static float BIG_GAP => Math.Max(GameConfig.I.layout.readSide, 0);

    [Unbuilt] public void ReserveKey(Entity e) { }
    [Unbuilt] public bool KeySpansFree(float x, float half) => true;

    /// <summary>A thing of this half width may stand there, so far from the middle of others.</summary>
    [Unbuilt] public bool GroundFree(float x, float gap, float half = 0, float heapHalf = -1) => false;

    /// <summary>The free place nearest to the wanted one.</summary>
    [Unbuilt] public float FreeGroundX(float want, float gap, float half = 0, bool crystal = false) => float.NaN;
    [Unbuilt] public float FreeGroundXOnSide(float want, int sign, float gap, float half = 0) => float.NaN;

    /// <summary>Nothing that never moves stands there.</summary>
    [Unbuilt] public bool StaticFree(float x, float half) => false;

    /// <summary>Shoves what can move out of the way.</summary>
    [Unbuilt] public void PushAside(float x, float half) { }

    /// <summary>The place is on the base.</summary>
    [Unbuilt] public bool OnBase(float x) => false;
    [Unbuilt] public static bool NearFactory(float x) => false;

    /// <summary>The ends of the ore belt and of the charge station.</summary>
    [Unbuilt] public static float ConveyorLeft => 0;
    [Unbuilt] public static float ConveyorRight => 0;
    [Unbuilt] public float StationHi() => 0;

    /// <summary>The world's iron has changed; when it has run out, the party may be stuck.</summary>
    [Unbuilt] public void IronChanged() { }
}
