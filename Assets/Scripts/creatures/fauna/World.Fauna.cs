namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The herds of peaceful animals.</summary>
    public Fauna fauna;
}
