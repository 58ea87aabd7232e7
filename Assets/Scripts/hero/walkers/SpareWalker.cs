namespace Tarnwel;

/// <summary>A walker without an owner, free to be taken.</summary>
public partial class SpareWalker : Component
{
    [Unbuilt] public static SpareWalker Spawn(World w, WalkerKind kind, float x, int face) => null;
}
