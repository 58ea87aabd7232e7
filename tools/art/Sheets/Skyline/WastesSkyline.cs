using static Tarnwel.Art.FarKit;

namespace Tarnwel.Art;

/// <summary>Far places of the wastes: what people built there last.</summary>
static class WastesSkyline
{
    public static readonly Sheet[] All =
    [
        .. DeadCities.All,
        Ark.Sheet,
        HeartMachine.Sheet,
        Far("bdrop_mining", 440, 210, WastesWorks.Mine, (-215, -140, -70, 26), (120, 170, 215, 16)),
        Far("bdrop_assembly", 460, 230, WastesWorks.Assembly, (-225, -170, -100, 10), (60, 150, 225, 13)),
        Far("bdrop_dead_garden", 440, 200, DeadGarden.Paint, (-215, -120, -10, 12), (40, 120, 215, 15)),
        Far("bdrop_robot_station", 480, 240, RobotStation.Paint, (-236, -186, -112, 9), (-60, 10, 84, 5), (104, 196, 238, 10)),
    ];

    /// <summary>What still burns in some of them.</summary>
    public static readonly Sheet[] Windows =
        [.. All.Where(place => place.Name is "bdrop_city1" or "bdrop_city2" or "bdrop_ark" or "bdrop_heart" or "bdrop_robot_station").Select(PlaneWindows.OfPlace)];
}
