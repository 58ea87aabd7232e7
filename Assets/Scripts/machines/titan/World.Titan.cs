namespace Tarnwel;

public partial class World
{
    /// <summary>The building where players find the code of the titan's shaft; null in a world without one.</summary>
    public TitanInstitute Institute;
}
