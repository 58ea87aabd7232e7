namespace Tarnwel;

// What a new player finds first: crystal beside the headquarters, iron beside the factory. Both buildings make room.
public sealed partial class World
{
    /// <summary>Usual world x of the factory and of the charge station.</summary>
    public const float FACTORY_HOME = -630, STATION_HOME = 630;

    /// <summary>World x of the factory and of the charge station in this party.</summary>
    public static float FACTORY_X = FACTORY_HOME, STATION_X = STATION_HOME;
}
