namespace Tarnwel;

public partial class World
{
    /// <summary>Frames follow the clock again.</summary>
    [Unbuilt] public void NetOff() { }
}
