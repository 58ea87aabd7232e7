using static Tarnwel.LightCore.Pulse;

namespace Tarnwel;

// The lamps of the rocket and its tower.
public static partial class LightCore
{
    const int ENGINE_BLUE = 0x00C3FF;

    static Dictionary<string, Lamp[]> RocketLamps() => new()
    {
        ["starship_eng"] =      EngineLamps(top: 0),
        ["starship_cmd"] =      CabinLamps(top: 0),
        ["starship_cmd_gate"] = [.. CabinLamps(top: 0), L("ангар", 29, 15, 10, 62, WINDOW, 70, 0.6f, from: 5)],
        ["starship_nose"] =     [L("огни", 60, 1, 4, 4, RED, 16, 0.5f, Blink)],
        ["starship_full"] =     [L("огни", 60, 1, 4, 4, RED, 16, 0.5f, Blink), .. CabinLamps(top: 91), .. EngineLamps(top: 167)],
        ["launch_tower_pit"] =  [L("огни", 70, 293, 14, 10, AMBER, 200, 0.9f)], // the ground under the rocket
        ["launch_tower_lights"] =
        [
            // tag    x  y    w   h    colour radius power
            L("огни", 0, 0,   50, 190, COLD,  0,     0,    pick: Pick.All,  from: 1),   // all tubes
            L("огни", 4, 20,  4,  24,  COLD,  170,   1.5f, pick: Pick.None, from: 1),   // their light on the rocket
            L("огни", 4, 110, 4,  24,  COLD,  170,   1.5f, pick: Pick.None, from: 1),
        ],
        ["launch_tower"] =
        [
            // tag    x    y    w   h   colour  radius power
            L("огни", 212, 5,   4,  4,  RED,    26,  0.7f, Blink),      // beacon
            L("огни", 200, 66,  40, 14, WINDOW, 60,  0.5f, Flicker),    // cab
            L("огни", 202, 96,  6,  2,  AMBER,  170, 1.1f),             // the floodlight under it
            L("огни", 228, 155, 9,  11, WINDOW),                        // lift
            L("огни", 231, 145, 4,  4,  AMBER,  40,  0.4f),             // balconies
            L("огни", 231, 190, 4,  4,  AMBER,  40,  0.4f),
            L("огни", 231, 235, 4,  4,  AMBER,  40,  0.4f),
            L("огни", 250, 296, 23, 6,  WINDOW, 44,  0.4f, Flicker),    // bunker
        ],
    };

    /// <param name="top">The row of the sheet in which the module begins.</param>
    static Lamp[] EngineLamps(int top) => [L("огни", 44, top + 36, 35, 13, ENGINE_BLUE, 60, 0.5f, Breathe)];

    static Lamp[] CabinLamps(int top) =>
        [L("огни", 54, top + 21, 22, 22, WINDOW, 50, 0.4f), L("огни", 79, top + 72, 2, 2, GREEN, pick: Pick.All)];
}
