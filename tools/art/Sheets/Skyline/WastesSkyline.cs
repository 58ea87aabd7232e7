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
        RobotStation.Sheet,
    ];

    /// <summary>The lights that still burn in some of them.</summary>
    public static readonly Sheet[] Windows =
    [
        .. new[] { Ark.Sheet, HeartMachine.Sheet, RobotStation.Sheet }.Concat(DeadCities.All).Select(PlaneWindows.OfPlace),
    ];
}
