using static Tarnwel.Art.FarKit;

namespace Tarnwel.Art;

/// <summary>Far places of the wastes: what people built there last.</summary>
static class WastesSkyline
{
    // The tuples after the painter's name are drifts of sand that half bury the place.
    public static readonly Sheet[] All =
    [
        .. DeadCities.All,
        Ark.Sheet,
        HeartMachine.Sheet,
        Far("bdrop_mining", 440, 210, WastesWorks.Mine, (Left: -215, Crest: -140, Right: -70, High: 26), (120, 170, 215, 16)),
        Far("bdrop_assembly", 460, 230, WastesWorks.Assembly, (Left: -225, Crest: -170, Right: -100, High: 10),
            (60, 150, 225, 13)),
        Far("bdrop_dead_garden", 440, 200, DeadGarden.Paint, (Left: -215, Crest: -120, Right: -10, High: 12), (40, 120, 215, 15)),
        RobotStation.Sheet,
    ];

    /// <summary>The lights that still burn in some of them.</summary>
    public static readonly Sheet[] Windows =
    [
        .. new[] { Ark.Sheet, HeartMachine.Sheet, RobotStation.Sheet }.Concat(DeadCities.All).Select(PlaneWindows.OfPlace),
    ];
}
