/*
 * Draws simple shapes and path texts with IconArt and looks at single pixels of the result. Each
 * row of DRAWINGS brings a drawing and two lists of points, and InkIsWhereItWasDrawn turns it into
 * a picture, then expects full alpha at the first points and none at the second. Pictures are kept
 * under their key, so the cases share a counter that gives each one a key of its own.
 */
using Tarnwel;

namespace Game.Tests.Render;

public class IconArtTests
{
    /// <summary>
    /// Raised for each case, because a key that was used before would bring back the older picture
    /// and leave the new drawing untested.
    /// </summary>
    static int icons;

    /// <summary>
    /// Points in hundredths: first those with ink, then those without. A line goes from x, y to x, y. A ring has its middle and its
    /// radius, and an arc also its ends, in turns counterclockwise from the right. The last number of each is the stroke's width.
    /// </summary>
    public static readonly TheoryData<string, Action<IconArt.Ink>, string, string> DRAWINGS = new()
    {
        { "nothing",                       _ => { },                                                  "",                         "50,50 1,1" },
        { "a line with round ends",        i => i.Line(0.3f, 0.5f, 0.7f, 0.5f, 0.2f),                 "50,50 50,58 22,50 78,50",  "18,50 21,60 50,62" },
        { "a line of no length",           i => i.Line(0.5f, 0.5f, 0.5f, 0.5f, 0.4f),                 "50,50 67,50",              "73,50 66,66" },
        { "a ring",                        i => i.Circle(0.5f, 0.5f, 0.4f, 0.1f),                     "90,50 10,50 50,90 50,10",  "50,50" },
        { "the right half of a ring",      i => i.Arc(0.5f, 0.5f, 0.4f, 0.75f, 0.25f, 0.1f),          "90,50 50,90 47,90 47,10",  "10,50 40,88" },
        { "the upper half, turned",        i => i.Arc(0.5f, 0.5f, 0.4f, 0, 0.5f, 0.1f).Turn(0.25f),   "10,50 50,90 50,10",        "90,50 60,88" },
        { "a whole ring, turned",          i => i.Circle(0.5f, 0.5f, 0.4f, 0.1f).Turn(0.3f),          "90,50 10,50 50,90 50,10 78,78 22,22 78,22 22,78", "50,50" },
        { "a polygon through itself",      i => i.Fill([0.1f, 0.1f, 0.9f, 0.1f, 0.9f, 0.9f, 0.1f, 0.9f, 0.1f, 0.1f, 0.3f, 0.3f, 0.7f, 0.3f, 0.7f, 0.7f, 0.3f, 0.7f, 0.3f, 0.3f]), "80,20 20,80", "50,50 5,5" },
        { "what is drawn later stays",     i => i.Dot(0.9f, 0.5f, 0.08f).Turn(0.25f).Dot(0.9f, 0.5f, 0.08f), "50,90 90,50",       "10,50 50,10" },
        { "path text, clockwise",          i => i.Strokes("M12 2a10 10 0 0 1 10 10"),                 "79,79 91,51 51,91",        "62,62 21,79 50,50" },
        { "path text, the other way",      i => i.Strokes("M12 2a10 10 0 0 0 10 10"),                 "62,62 91,51 51,91",        "79,79 50,50" },
        { "path text, the long way",       i => i.Strokes("M12 2A10 10 0 1 0 22 12"),                 "21,21 21,79 79,21",        "79,79 50,50" },
        { "steps in path text",            i => i.Strokes("m4 4 8 8-8 8h16V4z"),                      "50,50 33,67 83,50 50,17",  "20,50 60,50" },
        { "a frame",                       i => i.Box(0.2f, 0.2f, 0.6f, 0.4f, 0.1f),                  "20,20 80,60 50,20 20,40",  "50,40 50,80" },
    };

    [Theory]
    [MemberData(nameof(DRAWINGS))]
    public void InkIsWhereItWasDrawn(string what, Action<IconArt.Ink> draw, string ink, string clear)
    {
        string key = $"test {what} {++icons}";
        var picture = IconArt.Get(key, draw).Texture;
        // Empty entries are dropped, so a list without points checks nothing instead of failing in
        // int.Parse.
        foreach (var (points, alpha) in ((string, int)[])[(ink, 255), (clear, 0)])
            foreach (string point in points.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                // The picture is 128 pixels wide and high.
                int[] at = [.. point.Split(',').Select(int.Parse)];
                // Whole-number division turns hundredths into a pixel: 50 becomes 64 and 91
                // becomes 116, with y counted from the bottom. A point must stay below 100, which
                // would be pixel 128, beyond the edge. It must also keep off a stroke's soft rim,
                // as only alpha 255 or 0 passes. The point stands on both sides so that a failure
                // names it.
                Assert.Equal((point, alpha), (point, picture[at[0] * 128 / 100, at[1] * 128 / 100].A));
            }
        // The same key with another drawing must give the very same texture, so the big dot is
        // never seen.
        Assert.Same(picture, IconArt.Get(key, i => i.Dot(0.5f, 0.5f, 0.5f)).Texture);
    }
}
