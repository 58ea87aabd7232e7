/*
 * Gives its walker kind the id "legs" and inherits all else from WalkerKind.
 */
namespace Tarnwel;

public sealed class LegsWalker : WalkerKind
{
    public override string Id => "legs";
}
