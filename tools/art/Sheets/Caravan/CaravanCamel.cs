using static Tarnwel.Art.CaravanRamps;
using static Tarnwel.Art.Mass;

namespace Tarnwel.Art;

/// <summary>
/// The camel looks left. Its trunk hangs from the hump point of the game's tables, its head from the nose point.
/// Its hump is a dome of glass with a sheet of its own. The game draws the sand in it, behind the glass and in front of the body.
/// </summary>
static class CaravanCamel
{
    /// <summary>Length of each of the two bones of a leg.</summary>
    const float Bone = 10.1f;

    /// <summary>
    /// Hump: the hump point of a standing camel, around which the trunk is drawn. Skull: the head's middle, seen from the nose.
    /// </summary>
    static readonly Vector2 Hump = new(5.5f, 30.5f), Skull = new(8.5f, 1);

    /// <summary>The camel walks one pixel a frame, so a cycle has as many frames as a stride has pixels.</summary>
    static readonly Tread Gait = new(Speed: 1, Fps: 1, CamelData.STRIDE, Planted: 9, Lift: 3);

    static readonly Skin Fur = Coat(Fawn, bright: .2f);

    static readonly CamelData.Sheet[] Moves = [CamelData.Walk, CamelData.Kneel, CamelData.Rise, CamelData.Idle, CamelData.Rest];

    public static readonly Sheet[] Bodies = [.. Moves.Select(data => Strip(data, "", (c, f) => Body(c, data, f)))];
    public static readonly Sheet[] Humps =
        [.. Moves.Select(data => Strip(data, "_glass", (c, f) => Glass(TrunkPose(c, data, f))))];

    static Sheet Strip(CamelData.Sheet data, string suffix, Action<Canvas, int> paint) =>
        new(data.Name + suffix, CamelData.W, CamelData.H, data.Count, foot: (CamelData.W / 2, 1), paint);

    static Skin Coat(Ramp ramp, float bright) => ((Skin)ramp).Lightened(bright);

    static Pose TrunkPose(Canvas c, CamelData.Sheet data, int f) =>
        new(c, Matrix3x2.CreateRotation(data.Tilt[f], Hump) * Matrix3x2.CreateTranslation(data.Hump[f] - Hump));

    static void Body(Canvas c, CamelData.Sheet data, int f)
    {
        var trunk = TrunkPose(c, data, f);
        var head = Vector2.Round(data.Nose[f] + Skull);
        // The walk's last frame, after the cycle, shows the camel standing.
        bool walks = data == CamelData.Walk && f < Gait.Frames, chews = data == CamelData.Idle || data == CamelData.Rest;
        // How far a foot is from its place of rest. early: frames by which it is ahead of the near foreleg.
        Vector2 Step(int early) => walks ? Gait[f + early] * new Vector2(-1, 1) : default;

        // Camels pace: both legs of one side swing almost together.
        Leg(c, trunk.OnCanvas(-3, 22), new Vector2(walks ? -4 : -2, 0) + Step(8), bend: -1, Fur.Far());
        Leg(c, trunk.OnCanvas(12, 22), new Vector2(walks ? 12 : 10, 0) + Step(9), bend: 1, Fur.Far());
        Tail(c, trunk.OnCanvas(17, 27), trunk.OnCanvas(20.5f, 25), data.Tail[f]);
        TrunkAndNeck(trunk, head);
        Leg(c, trunk.OnCanvas(-6, 22), new Vector2(-6, 0) + Step(0), bend: -1, Fur);
        Leg(c, trunk.OnCanvas(14, 22), new Vector2(walks ? 14 : 16, 0) + Step(1), bend: 1, Fur);
        Saddle(trunk);
        Head(((Pose)c).Moved(head.X, head.Y), jawDown: chews && f % 4 < 2, blinks: chews && f == 9);
    }

    /// <summary>Paints the trunk and the neck that grows out of it, its pale beard, and the collar with its bell.</summary>
    static void TrunkAndNeck(Pose trunk, Vector2 head)
    {
        Vector2 root = trunk.OnCanvas(-7, 24), low = trunk.OnCanvas(-15, 24.5f), top = head + new Vector2(1.5f, -2),
            middle = trunk.OnCanvas(4, 24);
        var bend = new Vector2(top.X, float.Lerp(low.Y, top.Y, .42f));
        var barrel = Egg(middle.X, middle.Y, 14.6f, 7.6f, MathF.Asin(trunk.Place.M12));
        var c = trunk.Canvas;
        c.Grow(barrel.Melt(Limb((X: root.X, Y: root.Y, Radius: 5.4f), (low.X, low.Y, 4), (bend.X, bend.Y, 3.2f),
            (top.X, top.Y, 3)), over: 3),
            Fur);
        c.Grow(Limb((bend.X - 2.5f, bend.Y + 3, 1.2f), (bend.X - 2, bend.Y - 3.5f, 2.6f), (low.X - 2, low.Y - 3, 2.8f),
            (low.X + 3, low.Y - 5, 1)), Coat(Cream, bright: .35f).Fur(length: 4, shag: 2.4f), relief: Relief.Soft);
        var collar = ((Pose)c).Moved(bend.X, bend.Y - 1);
        collar.Stroke(Ramp.Teal, Tone.Base, (3, 2), (0, 0), (-4, 0));
        Set(collar, -8, -5, Brass, "...1.", "..43.", ".443.", ".4332", "..#..");
    }

    /// <summary>The knee points forward with a bend of −1. As the hip sinks, the foot is tucked under the belly.</summary>
    static void Leg(Canvas c, Vector2 hip, Vector2 foot, int bend, Skin skin)
    {
        float folded = Math.Clamp((20 - hip.Y) / 10, 0, 1);
        foot.X = MathF.Round(float.Lerp(foot.X, hip.X - bend * 5, folded));
        var ankle = foot + new Vector2(0, 2);
        var knee = Form.Knee(hip, ankle, Bone - folded, Bone - folded, bend);
        c.Grow(Mass.Leg((hip.X, hip.Y, 4.4f), (knee.X, Math.Max(knee.Y, 2.1f), 2.1f), (ankle.X, ankle.Y, 1.5f))
            .Melt(Egg(foot.X - 1, foot.Y + 1, 3.4f, 2).Above(foot.Y), over: 1), skin, seamless: 5);
        c.ToneRows(foot - new Vector2(4, 0), Cocoa, "3.3", "212");
    }

    static void Tail(Canvas c, Vector2 root, Vector2 bend, Vector2 tuft)
    {
        c.Grow(Limb((root.X, root.Y, 1.2f), (bend.X, bend.Y, .9f), (tuft.X, tuft.Y + 1, .9f)), Fur);
        c.Grow(Limb((tuft.X, tuft.Y + 2, 1), (tuft.X + .4f, tuft.Y - 1, 1.9f), (tuft.X, tuft.Y - 4, .5f)),
            Coat(Hazel, bright: .1f).Fur(length: 5, shag: 2));
    }

    /// <summary>The cloth with its tassels, and the brass rim that holds the hump's glass over a dark hollow.</summary>
    static void Saddle(Pose trunk)
    {
        Set(trunk, -2, 19, Poppy,
            "4333333333333324",
            "4322222222222214",
            "43222222w2222214",
            "4322222w1w222214",
            "432w22w141w2w214",
            "4322222w1w222214",
            "43222222w2222114",
            "4322222222222114",
            ".43222222222114.",
            "..444444444444..");
        for (int x = -1; x < 12; x += 4) Set(trunk, x, 15, Ramp.Teal, "3.", "43", "32", "32");
        Dome(trunk, (x, y, _) => trunk.Canvas.Dot(x, y, Hollow, Tone.Shadow));
        trunk.Grow(Limb((-4, 30.4f, 1.6f), (15, 30.4f, 1.6f)), Coat(Brass, bright: .3f));
        Set(trunk, -2, 30, Ramp.Teal, "2...2...2...2...2");
    }

    static void Head(Pose p, bool jawDown, bool blinks)
    {
        // The ear, which twitches as the camel chews, the head and the pale muzzle.
        p.Grow(Limb((3, 2, 1.2f), (6, 3, 1.5f), (8.5f, jawDown ? 2 : 1.5f, .6f)), Fur);
        p.Grow(Egg(0, 0, 5.4f, 5.2f).Melt(Egg(-5.4f, -1.6f, 4.2f, 3.6f), over: 2), Coat(Fawn, bright: .45f), seamless: 3);
        p.Grow(Egg(-6.6f, -2, 3.2f, 3.2f), Coat(Cream, bright: .5f), relief: Relief.None);
        // A tuft of hair, the eye, nostril and mouth, and an apricot cheek.
        Set(p, -2, 4, Hazel, ".4.3..", "44433.", "3.3222");
        Set(p, -2, -1, Fawn, blinks ? ["....", "#..#", ".##.", "...."] : ["2##2#", "#w##.", "####.", "2##2."]);
        Set(p, -9, -6, Cream, jawDown
            ? [".1.....", "......0", ".00000.", "..0002.", ".3332..", "......."]
            : [".1.....", "......0", ".00000.", ".......", ".......", "......."]);
        Set(p, 1, -3, Poppy, "44");
    }

    /// <summary>The dome's pane with a glint on it, and the brass cap on top.</summary>
    static void Glass(Pose trunk)
    {
        Dome(trunk, (x, y, far) => trunk.Canvas.Dot(x, y, far > .88f ? Ramp.Rim : Ramp.Pane,
            far < .88f ? Tone.Base : x < 7 ? Tone.Lit : Tone.Shadow));
        Set(trunk, -1, 34, Ramp.Shine, "..44", ".4..", "4...");
        Set(trunk, 3, 39, Brass, ".443.", "34321");
    }

    /// <summary>Every pixel under the glass, and how far out it lies, 0 to 1.</summary>
    static void Dome(Pose trunk, Action<int, int, float> pixel) => Over(trunk, (x, y, at) =>
    {
        if (at.Y <= Hump.Y + CamelData.CAVITY_FLOOR) return;
        if (((at - Hump) / new Vector2(10.2f, 9.4f)).Length() is < 1 and var far) pixel(x, y, far);
    });

    /// <summary>Pixels set by hand, top row first, that lean with their part. Digits are tones, # is black, w is cream.</summary>
    static void Set(Pose p, int left, int low, Ramp ramp, params string[] rows) => Over(p, (x, y, at) =>
    {
        int column = (int)MathF.Floor(at.X) - left, row = rows.Length - 1 - ((int)MathF.Floor(at.Y) - low);
        if (row < 0 || row >= rows.Length || column < 0 || column >= rows[row].Length) return;
        char sign = rows[row][column];
        if (sign == '#') p.Canvas.Dot(x, y, Coal, Tone.Shadow);
        else if (sign == 'w') p.Canvas.Dot(x, y, Cream, Tone.High);
        else if (char.IsDigit(sign)) p.Canvas.Dot(x, y, ramp, sign - '0');
    });

    /// <summary>Every pixel of the frame, with the point of the resting part that comes to lie there.</summary>
    static void Over(Pose p, Action<int, int, Vector2> pixel)
    {
        Matrix3x2.Invert(p.Place, out var back);
        for (int y = 0; y < CamelData.H; y++)
            for (int x = -CamelData.W / 2; x < CamelData.W / 2; x++) pixel(x, y, Vector2.Transform(new(x + .5f, y + .5f), back));
    }
}
