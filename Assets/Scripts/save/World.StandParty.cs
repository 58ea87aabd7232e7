namespace Tarnwel;

// What stands on an open test stand, as a party's record. Unlike the world's things, a stand's were put down by hand, so their
// places are kept too.
public sealed partial class World
{
    /// <summary>A new thing on the stage, named after its kind.</summary>
    public T New<T>(Action<T> init) where T : Component, new()
    {
        var thing = Under<T>(Stage);
        init(thing);
        return thing;
    }
}
