using static Tarnwel.FrameRuns;

namespace Tarnwel;

/// <summary>
/// Where the backpack sits on the sheets that carry it. Written by "dotnet run --project tools/art -- tables".
/// </summary>
public static class PackSaddleData
{
    /// <summary>
    /// Place of the backpack at rest, in pixels from the foot of the sheet, and how far it moves from there in each
    /// frame. X counts to where the walker looks, which is left on a sheet whose Face is −1.
    /// </summary>
    public sealed record Sheet(string Name, int Face, float PivotX, float PivotY, sbyte[] Dx, sbyte[] Dy);

    // A pair such as (-1, 11) is an offset of −1 that lasts for 11 frames.
    public static readonly Sheet[] Sheets =
    [
        new("hero_walker_idle", 1, -5, 51, Runs<sbyte>((0, 32)), Runs<sbyte>((0, 3), (1, 11), (0, 5), (-1, 11), (0, 2))),
        new("hero_walker_walk", 1, -5, 51, Runs<sbyte>((0, 72)), Runs<sbyte>((-4, 7), (-3, 6), (-2, 12), (-3, 6), (-4, 11), (-3, 7), (-2, 12), (-3, 5), (-4, 6))),
        new("hero_walker_start_up", 1, -5, 51, Runs<sbyte>((0, 19)), Runs<sbyte>((1, 3), (0, 4), (-1, 2), (-2, 3), (-3, 4), (-4, 3))),
        new("hero_walker_start_mid", 1, -5, 51, Runs<sbyte>((0, 19)), Runs<sbyte>((0, 3), (-1, 4), (-2, 4), (-3, 4), (-4, 4))),
        new("hero_walker_start_down", 1, -5, 51, Runs<sbyte>((0, 19)), Runs<sbyte>((-1, 4), (-2, 5), (-3, 5), (-4, 5))),
        new("hero_walker_stop_00", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-4, 8), (-3, 8), (-2, 7), (-1, 8), (0, 10))),
        new("hero_walker_stop_06", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-4, 6), (-3, 4), (-2, 4), (-1, 5), (0, 3), (1, 10), (0, 9))),
        new("hero_walker_stop_12", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-3, 6), (-2, 4), (-1, 5), (0, 4), (1, 7), (0, 15))),
        new("hero_walker_stop_18", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-2, 5), (-1, 6), (0, 3), (1, 7), (0, 20))),
        new("hero_walker_stop_24", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-2, 5), (-1, 5), (0, 4), (1, 6), (0, 21))),
        new("hero_walker_stop_30", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-3, 5), (-2, 5), (-1, 4), (0, 4), (1, 8), (0, 15))),
        new("hero_walker_stop_36", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-4, 5), (-3, 4), (-2, 4), (-1, 4), (0, 3), (1, 9), (0, 12))),
        new("hero_walker_stop_42", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-3, 6), (-2, 4), (-1, 5), (0, 4), (1, 7), (0, 15))),
        new("hero_walker_stop_48", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-3, 5), (-2, 4), (-1, 4), (0, 3), (1, 6), (0, 19))),
        new("hero_walker_stop_54", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-2, 5), (-1, 6), (0, 3), (1, 7), (0, 20))),
        new("hero_walker_stop_60", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-2, 6), (-1, 7), (0, 4), (1, 8), (0, 16))),
        new("hero_walker_stop_66", 1, -5, 51, Runs<sbyte>((0, 41)), Runs<sbyte>((-4, 5), (-3, 5), (-2, 4), (-1, 4), (0, 4), (1, 9), (0, 10))),
        new("hero_walker_tap", 1, -5, 51, Runs<sbyte>((0, 24), (1, 8)), Runs<sbyte>((0, 3), (-1, 10), (0, 6), (-1, 10), (0, 3))),
        new("hero_board", -1, -5, 51, Runs<sbyte>((0, 17)), Runs<sbyte>((0, 17))),
        new("spider_walker_idle", 1, -5, 46, Runs<sbyte>((0, 64)), Runs<sbyte>((0, 6), (1, 20), (0, 12), (-1, 20), (0, 6))),
        new("spider_walker_walk", 1, -5, 46, Runs<sbyte>((0, 48)), Runs<sbyte>((0, 5), (1, 4), (2, 8), (1, 3), (0, 8), (1, 5), (2, 7), (1, 5), (0, 3))),
        new("spider_walker_start_up", 1, -5, 46, Runs<sbyte>((0, 36)), Runs<sbyte>((1, 9), (0, 8), (1, 4), (2, 8), (1, 3), (0, 4))),
        new("spider_walker_start_mid", 1, -5, 46, Runs<sbyte>((0, 36)), Runs<sbyte>((0, 3), (1, 1), (0, 1), (1, 4), (0, 8), (1, 4), (2, 8), (1, 3), (0, 4))),
        new("spider_walker_start_down", 1, -5, 46, Runs<sbyte>((0, 36)), Runs<sbyte>((-1, 2), (0, 5), (1, 2), (0, 8), (1, 4), (2, 8), (1, 3), (0, 4))),
        new("spider_walker_stop_00", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((0, 21))),
        new("spider_walker_stop_06", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((1, 7), (0, 14))),
        new("spider_walker_stop_12", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((2, 5), (1, 4), (0, 12))),
        new("spider_walker_stop_18", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((1, 7), (0, 14))),
        new("spider_walker_stop_24", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((0, 21))),
        new("spider_walker_stop_30", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((1, 7), (0, 14))),
        new("spider_walker_stop_36", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((2, 5), (1, 4), (0, 12))),
        new("spider_walker_stop_42", 1, -5, 46, Runs<sbyte>((0, 21)), Runs<sbyte>((1, 7), (0, 14))),
        new("spider_walker_tap", 1, -5, 46, Runs<sbyte>((0, 32)), Runs<sbyte>((0, 32))),
        new("spider_walker_parked", 1, -5, 46, Runs<sbyte>((0, 1)), Runs<sbyte>((0, 1))),
        new("spider_walker_open", 1, -5, 46, Runs<sbyte>((0, 1)), Runs<sbyte>((0, 1))),
        new("tracks_walker_idle", 1, -4, 47, Runs<sbyte>((0, 16)), Runs<sbyte>((0, 4), (1, 2), (0, 6), (1, 2), (0, 2))),
        new("tracks_walker_walk", 1, -4, 47, Runs<sbyte>((0, 8)), Runs<sbyte>((0, 2), (1, 2), (0, 2), (1, 2))),
        new("tracks_walker_start_up", 1, -4, 47, Runs<sbyte>((0, 12)), Runs<sbyte>((1, 1), (0, 1), (-1, 2), (0, 1), (1, 2), (0, 3), (1, 2))),
        new("tracks_walker_start_mid", 1, -4, 47, Runs<sbyte>((0, 12)), Runs<sbyte>((0, 2), (-1, 2), (0, 1), (1, 2), (0, 3), (1, 2))),
        new("tracks_walker_start_down", 1, -4, 47, Runs<sbyte>((0, 12)), Runs<sbyte>((0, 2), (-1, 2), (0, 1), (1, 2), (0, 3), (1, 2))),
        new("tracks_walker_stop_00", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_01", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_02", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_03", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_04", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_05", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_06", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_stop_07", 1, -4, 47, Runs<sbyte>((0, 10)), Runs<sbyte>((0, 1), (-1, 3), (0, 2), (1, 1), (0, 3))),
        new("tracks_walker_tap", 1, -4, 47, Runs<sbyte>((0, 32)), Runs<sbyte>((0, 3), (-1, 10), (0, 6), (-1, 10), (0, 3))),
        new("tracks_walker_board", 1, -4, 47, Runs<sbyte>((0, 8)), Runs<sbyte>((0, 8))),
    ];
}
