namespace Tarnwel;

/// <summary>The large things between the caves.</summary>
public sealed partial class World
{
    public enum Big { Derelict, Forest, Shaft, Institute, Factory, Pile, Glassworks, Dunes }
}
