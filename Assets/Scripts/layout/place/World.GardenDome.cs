namespace Tarnwel;

// The broken flask where idle gardeners sit stands halfway between the base and the tree.
public sealed partial class World
{
    internal float Home => Hq.Lives() ? Hq.X : 0;
}
