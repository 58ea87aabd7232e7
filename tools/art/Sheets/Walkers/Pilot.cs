using static Tarnwel.Art.Form;

namespace Tarnwel.Art;

/// <summary>The pilot in the cabins: the body belongs to the cabin's picture, the helmet turns and is a sheet of its own.</summary>
static class Pilot
{
    /// <summary>Where the spider's pilot has the middle of the helmet.</summary>
    public static readonly Vector2 SpiderHead = V(8, 29);

    public static readonly Sheet[] Heads =
    [
        new("hero_walker_pilot", 17, 17, 3, (8, 8), (c, i) => Helmet(c, V(.5f, 0), i), half: true),
        new("spider_walker_pilot", 18, 17, 5, (9 - (int)SpiderHead.X, 8 - (int)SpiderHead.Y), (c, i) => Helmet(c, SpiderHead, i)),
        new("tracks_walker_pilot", 18, 17, 5, (9, 8), (c, i) => Helmet(c, default, i)),
    ];

    /// <summary>From a look ahead over one at the viewer to one over the shoulder.</summary>
    static void Helmet(Canvas c, Vector2 at, int turn)
    {
        c.Paint(Ball(at, 6.3f, 6), Ramp.Ivory, 1);
        var (left, face) = turn switch
        {
            0 => (-1, new[] { ".000000", "0111110", "0114410", "0111140", ".000000" }),
            1 => (-2, [".000000.", "01111110", "01141410", "01111110", ".000000."]),
            2 => (-4, [".000000.", "01111110", "01411410", "01111110", ".000000."]),
            3 => (-6, [".000000.", "01111110", "01414110", "01111110", ".000000."]),
            _ => (-6, ["000000.", "0111110", "0144110", "0411110", "000000."]),
        };
        c.Stamp(at + V(left, -3), Ramp.Glass, face);
        if (turn < 2) c.Stamp(at + V(-4 - turn, -2), Ramp.Cloth, "33", "32");
        if (turn > 2) c.Stamp(at + V(turn, -2), Ramp.Cloth, "33", "32");
    }
}
