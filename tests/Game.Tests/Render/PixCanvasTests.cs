using Tarnwel;

namespace Game.Tests.Render;

public class PixCanvasTests
{
    static readonly Color32[] RAMP = [PixCanvas.C(0, 0, 1), PixCanvas.C(0, 0, 2), PixCanvas.C(0, 0, 3), PixCanvas.C(0, 0, 4)];

    /// <summary>Rows from the top; 0 to 3 are the ramp from its shadow up, Y and D the yellow and dark of stripes.</summary>
    static string Look(PixCanvas canvas)
    {
        var rows = canvas.Px.Chunk(canvas.W).Reverse();
        return string.Join(' ', rows.Select(row => string.Concat(row.Select(Letter))));
    }

    static char Letter(Color32 c) =>
        c.A == 0 ? '.' :
        c == PixCanvas.HAZ ? 'Y' :
        c == PixCanvas.HAZ_D ? 'D' :
        Array.IndexOf(RAMP, c) is >= 0 and var tone ? (char)('0' + tone) : '?';

    /// <summary>
    /// The canvas is 8 pixels wide and 4 high; its leftmost column is x = −2, its lowest row y = 0.
    /// A level run goes from x to x at y, and an upright one, at x, from y to y; whole numbers after these are thicknesses.
    /// The last number of a cable is the pixels by which it sags, and that of a box those that are cut off its corners.
    /// </summary>
    public static readonly TheoryData<string, Action<PixCanvas>, string> PAINTINGS = new()
    {
        { "points at halves go to even columns",       c => { c.Dot(2.5f, 0, RAMP[0]); c.Dot(3.5f, 1.5f, RAMP[1]); },  "........ ......1. ........ ....0..." },
        { "runs count whole pixels",                   c => c.HLine(2.5f, 3.5f, 0, RAMP[0]),                           "........ ........ ........ ....00.." },
        { "reversed runs are nothing",                 c => { c.HLine(3, 2, 0, RAMP[0]); c.VLine(1, 2, 1, RAMP[0]); }, "........ ........ ........ ........" },
        { "a pipe may run backwards, beyond the edge", c => c.PipeH(1, -9, 1, 3, RAMP),                                "........ 3333.... 2222.... 0000...." },
        { "an upright pipe has no highlight",          c => c.PipeV(1, 9, 1, 3, RAMP),                                 "..210... ..210... ..210... ........" },
        { "a bar of two pixels",                       c => c.Seg(-1, 1, 3, 1, RAMP, 2),                               "........ .33333.. .00000.. ........" },
        { "stripes begin with yellow",                 c => c.Hazard(5, -2, 1, 1),                                     "........ ........ YYDDYYDD ........" },
        { "a flat polygon shows its outline",          c => { c.Poly(new(0, 1), new(3, 1)); c.Fill(RAMP[2]); },        "........ ........ ..2222.. ........" },
        { "a polygon beyond the edge",                 c => { c.Poly(new(4, 2), new(9, 2), new(9, 9), new(4, 9)); c.Fill(RAMP[2]); }, "......22 ......22 ........ ........" },
        { "a shape far away replaces the last",        c => { c.Box(0, 0, 3, 3, 1); c.Poly(new(20, 20), new(30, 20), new(20, 30)); c.Shade(RAMP, round: true); }, "........ ........ ........ ........" },
        { "no points at all",                          c => { c.Box(0, 0, 3, 3, 1); c.Poly(); c.Fill(RAMP[0]); },      "........ ........ ........ ........" },
        { "light from above, dark to the right",       c => { c.Poly(new(-1, 0), new(4, 0), new(4, 3), new(-1, 3)); c.Shade(RAMP, round: false); }, ".333333. .211100. .211100. .000000." },
        { "a plumb cable",                             c => c.Wire(new(1.2f, 3), new(0.8f, 1), 2, RAMP[0]),            "...0.... ...0.... ...0.... ........" },
        { "a steep cable has no gaps",                 c => c.Wire(new(1, 3), new(0, 0), 0, RAMP[0]),                  "...0.... ...0.... ...0.... ..00...." },
    };

    [Theory]
    [MemberData(nameof(PAINTINGS))]
    public void Paints(string what, Action<PixCanvas> paint, string rows)
    {
        var canvas = new PixCanvas(8, 4, x0: -2);
        paint(canvas);
        Assert.Equal((what, rows), (what, Look(canvas)));
    }

    [Fact]
    public void APictureIsCopiedMirroredAndSeeThrough()
    {
        var canvas = new PixCanvas(3, 2, x0: 0);
        canvas.Rect(0, 0, 2, 1, new(100, 200, 0));
        canvas.Blit([new(1, 1, 1), new(200, 0, 0, 128), new(9, 9, 9, 0), new(7, 7, 7)], w: 4, h: 1, x: 2, bottom: 0, flip: true);
        Assert.Equal([new(7, 7, 7), new(100, 200, 0), new(150, 99, 0)], canvas.Px[..3]);
        canvas.Blit([new(5, 5, 5)], w: 1, h: 1, x: 9, bottom: -3, flip: false);
        Assert.All(canvas.Px[3..], p => Assert.Equal(new(100, 200, 0), p));
    }
}
