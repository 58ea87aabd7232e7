namespace Tarnwel.Art;

/// <summary>
/// A spot of the lines in the builders' beam (the game's BuildBeam). Its lower row is deeper, so that the lines are seen in front
/// of bright skies as well as dark walls.
/// </summary>
static class BuildBeamSpot
{
    static readonly Ramp Fire = Ramp.Lamp(0xA85A0A, 0xFF8A00, 0xFFC838, 0xFFF2B8);

    public static readonly Sheet Spot = new("build_beam_spot", 2, 2, frames: 1, foot: (0, 0),
        (c, _) => c.ToneRows(default, Fire, "33", "22"));
}
