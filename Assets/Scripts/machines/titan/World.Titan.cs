namespace Tarnwel;

public partial class World
{
    /// <summary>The building where players find the code of the titan's shaft; null until it is placed.</summary>
    public TitanInstitute Institute;
}
