/*
 * Changes only the id, by which the inherited Move finds its settings.
 */
namespace Tarnwel;

public sealed class SpiderWalker : WalkerKind
{
    public override string Id => "spider";
}
