/*
 * Sets the id for Move's lookup; Flies stays false, as it isn't "hover".
 */
namespace Tarnwel;

public sealed class TracksWalker : WalkerKind
{
    public override string Id => "tracks";
}
