namespace Tarnwel;

// What is on the people's sheets, and the rail in front of them.
public sealed partial class Survivors
{
    /// <summary>The act and the frame in which a firework leaves the hand, and the hand's place relative to the foot.</summary>
    readonly record struct Shot(int Act, int Frame, Vector2 At);

    /// <summary>Number of different looks, and index of the girl's, which must be the last.</summary>
    const int SHEETS = 9, GIRL = 8;

    /// <summary>
    /// Acts by their numbers; FolkActs in tools/art tells what each of them shows. BRA is the girl's alone, and those from PAGE2
    /// on are on a look's second sheet. From FIRST_DEED on they are what people do while they stand. ACTS is the number of all
    /// acts.
    /// </summary>
    const int BREATHE = 0, WALK = 1, STROLL = 2, FIRST_DEED = 3, BRA = 26, PAGE2 = 27, ACTS = 30;

    /// <summary>Height of a rail, and distance between its posts, in pixels.</summary>
    const int RAIL_H = 7, RAIL_STEP = 4;

    /// <summary>
    /// Frames of each act, and the number of its first frame on its sheet. The last frame of a walk, in which the person stands,
    /// is counted but not shown.
    /// </summary>
    static readonly int[] ACT_LEN =
        [.. Enumerable.Range(0, ACTS).Select(act => act switch { WALK or STROLL => 9, BRA => 30, _ => 16 })];
    static readonly int[] ACT_AT = [.. Enumerable.Range(0, ACTS).Select(act => ACT_LEN[(act < PAGE2 ? 0 : PAGE2)..act].Sum())];

    /// <summary>Acts that are done at a rail's end, and those with which people come out.</summary>
    static readonly int[] EDGE = [12, 13, 14, 15, 21, 22, BRA, 27, 28, 29], ARRIVALS = [18, 16, 6, 3];

    static readonly Shot[] SHOTS =
    [
        new(27, 6,  new(4.5f, 16.9f)),
        new(28, 10, new(6.3f, 12.5f)),
        new(29, 5,  new(4.1f, 15.4f)),
        new(29, 10, new(4.1f, 15.4f)),
    ];

    [Lasting(Because.CACHE)] static readonly Sprite[][] sheets = new Sprite[SHEETS][], sheets2 = new Sprite[SHEETS][];

    static Sprite Frame(int sheet, int act, int k)
    {
        var page = act < PAGE2
            ? sheets[sheet] ??= Tex.Frames("survivor_" + sheet)
            : sheets2[sheet] ??= Tex.Frames("survivor_" + sheet + "_2");
        int frame = ACT_AT[act] + Math.Clamp(k, 0, ACT_LEN[act] - 1);
        return frame < page.Length ? page[frame] : null;
    }

    /// <summary>Paints a rail: a handrail, a bar below it, and posts, which are thicker at the ends.</summary>
    static Sprite RailSprite(int w, Color tint)
    {
        Color light = Color.Lerp(tint, Color.White, 0.38f), dark = (tint * 0.74f).WithAlpha(1),
            shade = (tint * 0.56f).WithAlpha(1);
        int gaps = Math.Max(1, Maths.RoundInt((w - 1f) / RAIL_STEP));
        int[] posts = [.. Enumerable.Range(0, gaps + 1).Select(i => Maths.RoundInt(i * (w - 1f) / gaps))];
        return Sprite.Painted("rail", w, RAIL_H, Vector2.Zero, (x, y) => At(x, RAIL_H - 1 - y));

        Color At(int x, int row)
        {
            bool end = x == 0 || x == w - 1;
            if (row == 0) return end ? tint : light;
            if (end && row == RAIL_H - 1) return shade;
            if (x == 0 || x == w - 2) return tint;
            if (x == 1 || x == w - 1 || row == 3) return dark;
            return row == 1 ? tint : posts.Contains(x) ? shade : Color.Clear;
        }
    }
}
