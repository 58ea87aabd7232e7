namespace Tarnwel;

/// <summary>Where small things find room.</summary>
public sealed partial class World
{
    /// <summary>How good each place of the map is for a kind of thing, measured ahead.</summary>
    public sealed partial class SpotAtlas;
}
