namespace Tarnwel;

public sealed partial class World
{
    /// <summary>The peaceful animals: a herd, and lone ones.</summary>
    public Fauna fauna;
}
