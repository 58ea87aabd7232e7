namespace Tarnwel.Art;

/// <summary>
/// Things of very different outlines, from a flat roof to a lattice, and the planes of the winter's land: on them the game shows how
/// snow comes to lie and thaws away.
/// </summary>
static class SnowTrial
{
    static IEnumerable<Sheet> Things =>
        [.. Pastimes.All, .. Homesteads.All, .. RoadWrecks.All, .. Fairground.All, .. Runabouts.All, .. Lookouts.All];

    public static readonly Sheet[] Sheets =
    [
        .. ((string[])["gazebo", "hut", "bus", "greenhouse", "tractor", "watchtower"])
            .Select(name => Again("thawtest_" + name, Things.First(sheet => sheet.Name == "prop_" + name))),
        Again("thawtest_bg_far", WinterPlanes.Far), Again("thawtest_bg_mid", WinterPlanes.Middle),
        Again("thawtest_bg_near", WinterPlanes.Near),
    ];

    /// <summary>The first frame of a sheet once more, under another name.</summary>
    static Sheet Again(string name, Sheet sheet) =>
        new(name, sheet.Width, sheet.Height, frames: 1, sheet.Foot, (c, _) => c.Lay(sheet.Paint(c.Thawed)[0]), sheet.Tile,
            outlined: false);
}
