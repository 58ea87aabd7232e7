using static Tarnwel.Art.GrazerRamps;

namespace Tarnwel.Art;

/// <param name="Phase">Walk cycles that are over; whole numbers look alike.</param>
/// <param name="Stride">Pixels of ground in one walk cycle; 0 while it stands.</param>
/// <param name="Stoop">From 0, upright, to 1, grazing.</param>
/// <param name="Bob">Pixels that the head is lifted by as it bites.</param>
/// <param name="Rise">Pixels that the body is lifted by as it passes over its feet.</param>
/// <param name="Sway">From −1 to 1, for tails, ears and leaves.</param>
/// <param name="Trick">How far it is in its kind's trick, such as a sting or a crouch, from 0 to 1.</param>
readonly record struct HerdPose(
    float Phase = 0, float Stride = 0, float Stoop = 0, int Bob = 0, int Rise = 0, float Sway = 0, float Trick = 0,
        bool Blink = false);

/// <summary>Paints around a joint that has moved by whole pixels, so that a head keeps its face wherever it goes.</summary>
/// <param name="X">X and Y: pixels from the sheet's foot point to that joint.</param>
readonly record struct HerdPen(Canvas Canvas, HerdPose Pose = default, int X = 0, int Y = 0)
{
    /// <summary>Brightest in the middle, as a thing lit from within.</summary>
    public static readonly Skin LitWithin =
        new((s, _) => new(Organ, Math.Max(.3f, 1.3f - (s.Facing - new Vector2(-.1f, .1f)).Length())));

    public static Skin Coat(Ramp ramp, float bright = .2f) => ((Skin)ramp).Lightened(bright);

    public HerdPen At(int x, int y) => this with { X = X + x, Y = Y + y };

    /// <summary>A head that rests at a place, and for grazing comes "down" pixels lower and "ahead" pixels forward.</summary>
    public HerdPen Head(int x, int y, int down = 0, int ahead = 0) =>
        At(x + (int)MathF.Round(ahead * Pose.Stoop), y - (int)MathF.Round(down * Pose.Stoop) + Pose.Bob);

    /// <summary>The knot of a neck that ends a pixel behind a head's middle, and "up" pixels above it.</summary>
    public (float X, float Y, float Radius) NeckEnd(HerdPen head, float r, float up) => (head.X - X - 1, head.Y - Y + up, r);

    /// <summary>Paints a part that is set off deeply from what lies behind it; Soft does so softly, Mark not at all.</summary>
    public void Grow(Mass mass, Skin skin, float seamless = Canvas.Unrooted) =>
        Canvas.Grow(mass.Moved(X, Y), skin, seamless: seamless);
    public void Soft(Mass mass, Skin skin) => Canvas.Grow(mass.Moved(X, Y), skin, relief: Relief.Soft);
    public void Mark(Mass mass, Skin skin) => Canvas.Grow(mass.Moved(X, Y), skin, relief: Relief.None);

    public void Stroke(Ramp ramp, int tone, params (float X, float Y)[] knots)
    {
        var (x, y) = (X, Y);
        Canvas.Stroke(ramp, tone, [.. knots.Select(k => (k.X + x, k.Y + y))]);
    }

    /// <summary>
    /// Where a foot is that rests at x. Planted, it goes back as fast as the ground. Its height counts from the sheet's foot
    /// point, while all that the pen paints counts from its joint.
    /// </summary>
    /// <param name="early">Share of a stride by which it is ahead of a foot with 0.</param>
    public Vector2 Foot(float x, float early)
    {
        // A foot is on the ground in the first half of its cycle, and swings forward in the second.
        float t = (Pose.Phase + early) % 1, lift = t > .5f ? -MathF.Sin(t * MathF.Tau) * Math.Min(3, Pose.Stride / 4) : 0;
        return new(x + MathF.Round((MathF.Abs(t - .5f) - .25f) * Pose.Stride), MathF.Round(lift));
    }

    /// <summary>Paints a leg. Its knee stands out by "bend", its toe by "toe".</summary>
    /// <param name="seamless">Pixels from the hip over which it has no line against the body.</param>
    /// <param name="foot">X at which the foot rests.</param>
    /// <param name="early">Share of a stride by which it steps before a leg with 0.</param>
    /// <param name="wide">Radius at the foot.</param>
    public void Leg((float X, float Y, float Radius) hip, float foot, float early, float wide, Skin skin, float bend = 0,
        float toe = 1, float seamless = 2)
    {
        var sole = Foot(foot, early) + new Vector2(0, wide - Y);
        var knee = (new Vector2(hip.X, hip.Y) + sole) / 2 + new Vector2(bend, 0);
        var shin = Mass.Limb(hip, (X: knee.X, Y: knee.Y, Radius: float.Lerp(wide, hip.Radius, .3f)), (sole.X, sole.Y, wide));
        Grow(shin.Melt(Mass.Limb((sole.X, sole.Y, wide), (sole.X + toe, sole.Y, wide)), over: .5f), skin, seamless);
    }

    /// <summary>
    /// Paints rows of pixels, the top one first; x and y are their lower left corner. Digits are tones of the ramp, # is ink, * a
    /// glint, o an iris, b a cheek, v and w are cream, + darkens, and a c C ! go from the rim of an organ to its core.
    /// </summary>
    public void Set(int x, int y, Ramp ramp, params string[] rows)
    {
        Canvas.ToneRows(new(X + x, Y + y), ramp, rows);
        for (int r = 0; r < rows.Length; r++)
            for (int i = 0; i < rows[r].Length; i++)
                if (rows[r][i] == '+') Canvas.Brighten(X + x + i, Y + y + rows.Length - 1 - r, by: -1);
                else if (Sign(rows[r][i]) is ({ } other, var tone))
                    Canvas.Dot(X + x + i, Y + y + rows.Length - 1 - r, other, tone);
    }

    static (Ramp?, int) Sign(char sign) => sign switch
    {
        '#' => (Coal, 1), '*' => (Glint, 4), 'o' => (Coal, 3), 'b' => (Poppy, 4), 'v' => (Cream, 2), 'w' => (Cream, 4),
        'a' => (Organ, 1), 'c' => (Organ, 2), 'C' => (Organ, 3), '!' => (Organ, 4), _ => (null, 0),
    };

    /// <summary>The family's eye: dark all over, with a white glint. It is 2, 3 or 4 wide; size 5 is taller.</summary>
    public void Eye(int x, int y, int size = 4) => Set(x, y, Coal, size switch
    {
        2 when Pose.Blink => ["##", ".."],
        3 when Pose.Blink => [".#.", "#.#", "..."],
        _ when Pose.Blink => [".##.", "#..#", "...."],
        2 => ["##", "*#", "##", "++"],
        3 => ["+##", "#*#", "###", "+##"],
        4 => ["+##+", "#*##", "####", "+##+"],
        _ => ["+##+", "#*##", "####", "##o#", "+##+"],
    });
}
