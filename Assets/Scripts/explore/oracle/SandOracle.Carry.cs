namespace Tarnwel;

// The outer pieces fly onto the middle one, and the eye's beam carries the backpack onto the hero's back.
public sealed partial class SandOracle
{
    /// <summary>Seconds for which a piece flies.</summary>
    const float H_MOVE = 2.6f;

    /// <summary>
    /// Seconds of the show: the beam comes, grips, carries (from, to), lowers the backpack onto its seat, and goes.
    /// </summary>
    const float H_BEAM = 23, H_GRIP = 24, H_CARRY = 24.2f, H_CARRY_END = 27.8f, H_SEAT = 28.8f, H_BEAM_OFF = 30.4f;

    /// <summary>
    /// Pixels: the arc of a flying piece, the lift of the grip, the arc of the carry, and the hover above the seat.
    /// </summary>
    const float MOVE_ARC = 16, GRIP_LIFT = 3, CARRY_ARC = 30, HOVER = 16;

    /// <summary>Index of the middle glass.</summary>
    const int CENTER = 1;

    /// <summary>Sorting order of the pieces' outlines.</summary>
    const int ORDER_OUTLINE = FRONT + 4;

    /// <summary>The pieces in the order in which they fly: the core first, then the rim.</summary>
    static readonly int[] H_MOVE_PART = [2, 0];

    /// <summary>Seconds of the show at which these pieces begin to fly.</summary>
    static readonly float[] H_MOVE_AT = [14.6f, 17.8f];

    /// <summary>For each glass how far up its piece lies in the backpack: the core lowest, the cover on top.</summary>
    static readonly int[] STACK = [2, 3, 1];

    /// <summary>For each glass the pixels around its piece, on the glass's canvas.</summary>
    readonly Vector2[][] outline = new Vector2[GLASSES][];

    /// <summary>The pixels around all three pieces together.</summary>
    Vector2[] wholeOutline;

    /// <summary>The backpack's middle on the glass's canvas.</summary>
    Vector2 packMid;

    /// <summary>World place of the corner of the backpack's canvas, and the one where it hovers over the hero.</summary>
    Vector2 packPos, hoverAt;

    /// <summary>Speed at which the hovering backpack follows the hero, in pixels per second.</summary>
    Vector2 packVel;

    static Vector2 Up(float pixels) => new(0, pixels);

    /// <summary>Returns where a piece floats in its glass.</summary>
    Vector2 Home(int i) => GlassCorner(i) + Up(pour[i].Levitation);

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

    static Vector2[] Outline(IEnumerable<Vector2> pixels) =>
        [.. pixels.SelectMany(p => new[] { p + Vector2.UnitX, p - Vector2.UnitX, p + Up(1), p - Up(1) }).Except(pixels)];

    static void Outline(Vector2[] pixels, Vector2 corner, Color color, float alpha, int order)
    {
        foreach (var pixel in pixels) Dot(corner + pixel + new Vector2(0.5f), color, alpha, order);
    }

    static float MoveAt(int piece) => Array.IndexOf(H_MOVE_PART, piece) is >= 0 and var j ? H_MOVE_AT[j] : float.PositiveInfinity;
    static bool Moving(int piece, float t) => t >= MoveAt(piece);

    Vector2 PartAt(int piece, float t)
    {
        float way = Maths.Clamp01((t - MoveAt(piece)) / H_MOVE);
        return Maths.Lerp(Home(piece), Home(CENTER), Ease.Smooth(way)) + Up(MOVE_ARC * Maths.Sin(way * Maths.PI));
    }

    void Pieces(float t, float dt)
    {
        bool whole = t >= H_MOVE_AT[^1] + H_MOVE;
        int ground = t >= H_SEAT && hand.Hero.Picture.Lives() ? hand.Hero.Picture.Order + 3 : FRONT;
        packPos = t < H_GRIP ? Home(CENTER) : Carry(t, dt);
        for (int i = 0; i < GLASSES; i++)
        {
            var (piece, at) = (pour[i].PartRenderer, whole ? packPos : PartAt(i, t));
            bool inGlass = i == CENTER ? t < H_MOVE_AT[0] : !Moving(i, t);
            (piece.Object.Position, piece.Order) = (at, inGlass ? Band + L_SAND : ground + STACK[i]);
            float pulse = 0.75f + 0.25f * Maths.Sin(6 * Now + i);
            float alpha = Ease.Smooth((t - H_CHARGE) / 0.8f) * (Moving(i, t) ? 0.6f : 0.5f) * pulse;
            if (!whole) Outline(outline[i], at, TEAL_HI, alpha, inGlass ? Band + L_PUPIL : ORDER_OUTLINE);
        }
        float glow = t < H_GRIP ? 0.35f + 0.15f * Maths.Sin(4 * Now) : 0.55f;
        if (whole) Outline(wholeOutline, packPos, TEAL_HI, glow, ORDER_OUTLINE);
    }

    Vector2 Carry(float t, float dt)
    {
        var gripped = Home(CENTER) + Up(GRIP_LIFT * Ease.Smooth(Maths.Share(H_GRIP, H_CARRY, t)));
        var seat = hand.Hero.PackCenter - packSize / 2 - pour[CENTER].PackOrigin;
        if (t < H_CARRY_END)
        {
            float way = Ease.Smooth(Maths.Share(H_CARRY, H_CARRY_END, t));
            (hoverAt, packVel) = (seat + Up(HOVER), default);
            return Maths.Lerp(gripped, hoverAt, way) + Up(CARRY_ARC * Maths.Sin(way * Maths.PI));
        }
        if (t >= H_SEAT) return Maths.Lerp(hoverAt, seat, Ease.OutBack(Maths.Share(H_SEAT, H_SEAT_END, t), 1.4f));
        hoverAt = Maths.Damp(hoverAt, seat + Up(HOVER), ref packVel, 0.15f, dt);
        return hoverAt + Up(0.8f * Maths.Sin(3 * (t - H_CARRY_END)));
    }

    void Beam(float t)
    {
        const int CORE_STEP = 3;
        float grown = t < H_BEAM_OFF ? Ease.Smooth(t - H_BEAM) : 1 - Ease.Smooth(t - H_BEAM_OFF);
        Vector2 from = Pupil, tip = Maths.Lerp(from, packPos + packMid, grown);
        Sfx.Hold(this, "oracle_beam", tip.X);
        float length = (tip - from).Length();
        if (length < 1) return;
        for (int step = 0; step < length; step += CORE_STEP)
            Dot(Maths.Lerp(from, tip, step / length), TEAL_HI, 0.25f, ORDER_MAGIC);
        BeamRings(from, tip, (tip - from) / length);
        if (t < H_SEAT_END && grown >= 1) Grip(tip);
        P.Glow(from, 7, TEAL_HI.WithAlpha(0.5f * grown), Band + L_MAGIC);
    }

    static void BeamRings(Vector2 from, Vector2 tip, Vector2 ahead)
    {
        const int RINGS = 6, DOTS = 36;
        for (int ring = 0; ring < RINGS; ring++)
        {
            float way = ((float)ring / RINGS + 0.7f * Now) % 1, radius = 2 + 8.5f * Maths.Pow(way, 0.7f);
            for (int k = 0; k < DOTS; k++)
            {
                var on = Maths.Direction(TURN * k / DOTS);
                var at = Maths.Lerp(from, tip, way) + radius * (new Vector2(-ahead.Y, ahead.X) * on.X + ahead * (0.3f * on.Y));
                Dot(at, on.Y > 0 ? Color.White : TEAL_HI, (1 - 0.3f * way) * (on.Y > 0 ? 0.75f : 0.3f), ORDER_MAGIC);
            }
        }
    }

    /// <summary>Draws three hoops that spin around the backpack.</summary>
    static void Grip(Vector2 middle)
    {
        const int HOOPS = 3, DOTS = 45;
        for (int hoop = 0; hoop < HOOPS; hoop++)
        {
            var axis = Maths.Direction(1.05f * hoop + (1.4f + 0.3f * hoop) * Now);
            for (int k = 0; k < DOTS; k++)
            {
                var on = Maths.Direction(TURN * k / DOTS);
                var at = middle + axis * (13 * on.X) + new Vector2(-axis.Y, axis.X) * (4 * on.Y);
                Dot(at, on.Y > 0 ? TEAL_HI : TEAL, on.Y > 0 ? 0.6f : 0.25f, ORDER_MAGIC);
            }
        }
    }
}
