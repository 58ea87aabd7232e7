namespace Tarnwel;

public partial class World
{
    /// <summary>The building where the titan's code is shown; null until it is placed.</summary>
    public TitanInstitute Institute;
}
