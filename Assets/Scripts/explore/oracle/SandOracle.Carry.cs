namespace Tarnwel;

// The part of the show in which pieces fly: the outer two onto the middle one, and the finished backpack, in the eye's beam, onto
// the hero's back. Times (t) are seconds since the show began, as in its timetable.
public sealed partial class SandOracle
{
    /// <summary>Seconds for which a piece flies. Unlike the timetable's constants, this is no time of the show.</summary>
    const float H_MOVE = 2.6f;

    /// <summary>Pixels by which the ways of a flying piece and of the carried backpack bend upward.</summary>
    const float MOVE_ARC = 16, CARRY_ARC = 30;

    /// <summary>Pixels by which the beam lifts the backpack when it grips.</summary>
    const float GRIP_LIFT = 3;

    /// <summary>Pixels above its seat on the hero's back at which the backpack hovers.</summary>
    const float HOVER = 16;

    /// <summary>Index of the middle glass.</summary>
    const int CENTER = 1;

    /// <summary>Sorting order of the outlines of pieces that have left their glasses.</summary>
    const int ORDER_OUTLINE = FRONT + 4;

    /// <summary>The pieces in the order in which they fly: the core first, then the rim.</summary>
    static readonly int[] H_MOVE_PART = [2, 0];

    /// <summary>For each glass the sorting order of its piece in the backpack: the core behind, the cover in front.</summary>
    static readonly int[] STACK = [2, 3, 1];

    /// <summary>For each glass the pixels around its piece, on the glass's canvas.</summary>
    readonly Vector2[][] outline = new Vector2[GLASSES][];

    /// <summary>The pixels around all three pieces together.</summary>
    Vector2[] wholeOutline;

    /// <summary>The backpack's middle on the glass's canvas.</summary>
    Vector2 packMid;

    /// <summary>World place of the lower left corner of the glass's canvas on which the backpack is.</summary>
    Vector2 packPos;

    /// <summary>Like packPos, but for a backpack that hovers over the hero without bobbing. It follows him.</summary>
    Vector2 hoverAt;

    /// <summary>Speed of <see cref="hoverAt"/> in pixels per second.</summary>
    Vector2 packVel;

    static Vector2 Up(float pixels) => new(0, pixels);

    /// <summary>Returns the lower left corner of a piece's canvas while the piece floats in its glass.</summary>
    Vector2 Home(int i) => GlassCorner(i) + Up(pour[i].Levitation);

    /// <summary>Takes the finished pieces over from the glasses, and measures them.</summary>
    void HoldPieces()
    {
        for (int i = 0; i < GLASSES; i++)
        {
            pour[i].Hold();
            outline[i] = Outline(pour[i].PartPixels);
        }
        Vector2[] all = [.. pour.SelectMany(one => one.PartPixels)];
        wholeOutline = Outline(all);
        packMid = (all.Aggregate(Vector2.Min) + all.Aggregate(Vector2.Max) + Vector2.One) / 2;
        packPos = Home(CENTER);
    }

    /// <summary>Returns the pixels that lie next to these.</summary>
    static Vector2[] Outline(IEnumerable<Vector2> pixels) =>
        [.. pixels.SelectMany(p => new[] { p + Vector2.UnitX, p - Vector2.UnitX, p + Up(1), p - Up(1) }).Except(pixels)];

    /// <summary>Draws the pixels of an outline.</summary>
    /// <param name="corner">World place of the canvas's lower left corner.</param>
    static void Outline(Vector2[] pixels, Vector2 corner, Color color, float alpha, int order)
    {
        foreach (var pixel in pixels) Dot(corner + pixel + new Vector2(0.5f), color, alpha, order);
    }

    /// <summary>Returns the time at which a piece begins to fly. The middle one never does.</summary>
    static float MoveAt(int piece) => Array.IndexOf(H_MOVE_PART, piece) is >= 0 and var j ? H_MOVE_AT[j] : float.PositiveInfinity;

    /// <summary>Whether a piece has begun to fly. This stays true once it has arrived.</summary>
    static bool Moving(int piece, float t) => t >= MoveAt(piece);

    /// <summary>Returns the lower left corner of a piece's canvas, also on its way to the middle glass and there.</summary>
    Vector2 PartAt(int piece, float t)
    {
        float way = Maths.Clamp01((t - MoveAt(piece)) / H_MOVE);
        return Maths.Lerp(Home(piece), Home(CENTER), Ease.Smooth(way)) + Up(MOVE_ARC * Maths.Sin(way * Maths.PI));
    }

    /// <summary>
    /// Places the three pieces, and draws their glowing outlines: one for each, and one for all once they are together.
    /// </summary>
    void Pieces(float t, float dt)
    {
        bool whole = t >= H_MOVE_AT[^1] + H_MOVE;
        bool onBack = t >= H_SEAT && hand.Hero.Picture.Lives();
        int lowest = onBack ? PackSaddle.OnBack(hand.Hero.Picture.Order) : FRONT;
        packPos = t < H_GRIP ? Home(CENTER) : Carry(t, dt);
        for (int i = 0; i < GLASSES; i++)
        {
            var (piece, at) = (pour[i].PartRenderer, whole ? packPos : PartAt(i, t));
            bool inGlass = i == CENTER ? t < H_MOVE_AT[0] : !Moving(i, t);
            (piece.Object.Position, piece.Order) = (at, inGlass ? Band + L_IN_GLASS : lowest + STACK[i]);
            float pulse = 0.75f + 0.25f * Maths.Sin(6 * Now + i);
            float alpha = Ease.Smooth((t - H_CHARGE) / 0.8f) * (Moving(i, t) ? 0.6f : 0.5f) * pulse;
            if (!whole) Outline(outline[i], at, TEAL_HI, alpha, inGlass ? Band + L_OVER_GLASS : ORDER_OUTLINE);
        }
        float glow = t < H_GRIP ? 0.35f + 0.15f * Maths.Sin(4 * Now) : 0.55f;
        if (whole) Outline(wholeOutline, packPos, TEAL_HI, glow, ORDER_OUTLINE);
    }

    /// <summary>
    /// Returns where the beam has carried the backpack. It is lifted, flies to the hero, hovers over him, and sinks onto his
    /// back.
    /// </summary>
    Vector2 Carry(float t, float dt)
    {
        var seat = hand.Hero.PackCenter - packSize / 2 - pour[CENTER].PackOrigin;
        if (t < H_CARRY_END)
        {
            var gripped = Home(CENTER) + Up(GRIP_LIFT * Ease.Smooth(Maths.Share(H_GRIP, H_CARRY, t)));
            float way = Ease.Smooth(Maths.Share(H_CARRY, H_CARRY_END, t));
            (hoverAt, packVel) = (seat + Up(HOVER), default);
            return Maths.Lerp(gripped, hoverAt, way) + Up(CARRY_ARC * Maths.Sin(way * Maths.PI));
        }
        if (t >= H_SEAT) return Maths.Lerp(hoverAt, seat, Ease.OutBack(Maths.Share(H_SEAT, H_SEAT_END, t), swing: 1.4f));
        hoverAt = Maths.Damp(hoverAt, seat + Up(HOVER), ref packVel, 0.15f, dt);
        return hoverAt + Up(0.8f * Maths.Sin(3 * (t - H_CARRY_END)));
    }

    /// <summary>
    /// Draws the beam from the eye to the backpack: a dotted line, rings that run along it, and a glow at the eye.
    /// </summary>
    void Beam(float t)
    {
        // Pixels from one dot of the line to the next.
        const int DOT_EVERY = 3;

        // How far the beam reaches, from 0 to 1.
        float grown = t < H_BEAM_OFF ? Ease.Smooth(t - H_BEAM) : 1 - Ease.Smooth(t - H_BEAM_OFF);
        Vector2 from = Pupil, tip = Maths.Lerp(from, packPos + packMid, grown);
        Sfx.Hold(this, "oracle_beam", tip.X);
        float length = (tip - from).Length();
        if (length < 1) return;
        for (int step = 0; step < length; step += DOT_EVERY)
            Dot(Maths.Lerp(from, tip, step / length), TEAL_HI, 0.25f, ORDER_MAGIC);
        BeamRings(from, tip, (tip - from) / length);
        if (t < H_SEAT_END && grown >= 1) Grip(tip);
        P.Glow(from, 7, TEAL_HI.WithAlpha(0.5f * grown), Band + L_MAGIC);
    }

    /// <summary>Draws rings that run along the beam and widen. They are seen slantwise, with the near half brighter.</summary>
    /// <param name="ahead">Direction of the beam, of length 1.</param>
    static void BeamRings(Vector2 from, Vector2 tip, Vector2 ahead)
    {
        const int RINGS = 6, DOTS = 36;
        var across = new Vector2(-ahead.Y, ahead.X);
        for (int ring = 0; ring < RINGS; ring++)
        {
            float way = ((float)ring / RINGS + 0.7f * Now) % 1, radius = 2 + 8.5f * Maths.Pow(way, 0.7f);
            for (int k = 0; k < DOTS; k++)
            {
                var on = Maths.Direction(TURN * k / DOTS);
                bool near = on.Y > 0;
                var at = Maths.Lerp(from, tip, way) + radius * (across * on.X + ahead * (0.3f * on.Y));
                Dot(at, near ? Color.White : TEAL_HI, (1 - 0.3f * way) * (near ? 0.75f : 0.3f), ORDER_MAGIC);
            }
        }
    }

    /// <summary>Draws three hoops that spin around the backpack, with the near half brighter.</summary>
    static void Grip(Vector2 middle)
    {
        const int HOOPS = 3, DOTS = 45;

        // Half a hoop's length and width in pixels.
        const float LONG = 13, NARROW = 4;
        for (int hoop = 0; hoop < HOOPS; hoop++)
        {
            var axis = Maths.Direction(1.05f * hoop + (1.4f + 0.3f * hoop) * Now);
            for (int k = 0; k < DOTS; k++)
            {
                var on = Maths.Direction(TURN * k / DOTS);
                bool near = on.Y > 0;
                var at = middle + axis * (LONG * on.X) + new Vector2(-axis.Y, axis.X) * (NARROW * on.Y);
                Dot(at, near ? TEAL_HI : TEAL, near ? 0.6f : 0.25f, ORDER_MAGIC);
            }
        }
    }
}
