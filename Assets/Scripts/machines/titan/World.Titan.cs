namespace Tarnwel;

public partial class World
{
    /// <summary>Where the titan's code is shown; none until it is placed.</summary>
    public TitanInstitute Institute;
}
