namespace Tarnwel;

public sealed partial class World
{
    [Unbuilt] public Outpost MakeOutpost(float x, int side, bool built) => null;
    [Unbuilt] public OutpostDepot MakeOutpostDepot(float x) => null;

    /// <summary>One that was still being built when the party left goes on.</summary>
    [Unbuilt] public void OutpostPending(OutpostSave s) { }
}
