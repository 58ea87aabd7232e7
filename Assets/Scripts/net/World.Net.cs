namespace Tarnwel;

// Whether two machines still have the same world.
public partial class World
{
    /// <summary>Frames follow the clock again.</summary>
    [Unbuilt] public void NetOff() { }

    /// <summary>A hash of all that a save would hold.</summary>
    [Unbuilt] public uint WorldHash(int tick) => 0;

    /// <summary>A line by which two runs can be compared.</summary>
    [Unbuilt] public string Fingerprint(int tick) => "";
}
