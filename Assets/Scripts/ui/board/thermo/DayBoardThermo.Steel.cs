using static Tarnwel.DayBoardData;

namespace Tarnwel;

// The metal and glass of the tubes that count the days in this biome, painted for each new day and while a tube slides in. Bare
// numbers are the thermometer's columns, the first of which is Canvas.FIRST_X, and its rows, counted downwards to GROUND. The
// columns belong to a first tube at TX = 127, and would have to move with it.
public sealed partial class DayBoardThermo
{
    /// <summary>Row of the rail on the ground.</summary>
    const int RAIL_Y = 106;

    static readonly Color GLASS_IN = Rgb(40, 46, 62), GLASS_LIT = Rgb(120, 150, 178), GLASS_DIM = Rgb(70, 84, 106);
    static readonly Color DAY_A = Rgb(50, 55, 73), DAY_B = Rgb(60, 66, 86);

    /// <summary>WIRE: the cable below the bracket. WIRES: those from the junction box to the tubes.</summary>
    static readonly Color WIRE = Rgb(62, 22, 28);
    static readonly Color[] WIRES = [Rgb(140, 40, 46), Rgb(84, 92, 116), Rgb(170, 108, 50), Rgb(70, 110, 146), Rgb(128, 62, 120)];

    /// <summary>Paints the tubes that stand still, and what is behind them all: the brackets, wires, rail and rams.</summary>
    /// <param name="units">Number of tubes, with the one that is sliding in.</param>
    /// <param name="still">Number of tubes that stand still.</param>
    /// <param name="wholeX">Whole pixels from the first tube's place to the one that is sliding in.</param>
    void PaintSteel(int units, int still, int wholeX)
    {
        backUnits = units;
        back.Clear(Width(units));
        steel.Clear(Width(units));
        Bracket();
        JunctionBox();

        // The sliding tube may stand up to a pixel right of wholeX, so what leads to it is painted a little longer.
        FloorRail(TX + Math.Max(STEP * (still - 1), wholeX + 1) + 7);
        for (int i = 0; i < units; i++) Wire(i, i < still ? STEP * i : wholeX + 1);
        for (int i = 1; i < units; i++) Ram(STEP * i + 121, i < still ? STEP * i + 121 : wholeX + 123);
        for (int i = 0; i < still; i++) PaintTube(steel, STEP * i);
        back.Push();
        steel.Push();
    }

    /// <summary>Paints a tube with its scale.</summary>
    /// <param name="ox">Pixels that the tube stands right of the first one's place.</param>
    static void PaintTube(Canvas canvas, int ox)
    {
        Scale(canvas, ox + 121);
        canvas.Column(ox + TX - 1, TOP, ZERO, GLASS_LIT);
        canvas.Box(ox + TX, ox + TX + 1, TOP, ZERO, GLASS_IN);
        canvas.Column(ox + TX + 2, TOP, ZERO, GLASS_DIM);
        Cap(canvas, ox + 125);
        for (int y = BULB_Y - 4; y <= BULB_Y + 4; y++)
            for (int x = TX - 3; x <= TX + 4; x++)
            {
                bool lit = y < BULB_Y && x <= TX;
                if (OffBulb(x, y) is > BULB_R and <= BULB_R + 1) canvas.Put(ox + x, y, lit ? GLASS_LIT : GLASS_DIM);
            }
        Foot(canvas, ox + 121);
    }

    /// <summary>Paints a tube's scale: a band for each day, and longer ticks at its ends and its middle.</summary>
    static void Scale(Canvas canvas, int left)
    {
        int right = left + 4;
        canvas.Row(left + 2, left + 3, TOP - 2, STEEL[4]);
        canvas.Box(left + 1, right, TOP - 1, ZERO + 1, STEEL[2]);
        canvas.Put(left + 1, TOP - 1, STEEL[4]);
        canvas.Column(left, TOP, ZERO, STEEL[4]);
        for (int y = TOP + 1; y <= ZERO; y++) canvas.Row(left + 1, right, y, (ZERO - y) / SEG % 2 == 0 ? DAY_A : DAY_B);
        canvas.Put(left + 1, ZERO + 1, STEEL[1]);
        canvas.Row(left + 2, left + 3, ZERO + 2, STEEL[1]);
        for (int day = 0; day <= DAYS; day++)
        {
            var (length, tone) = day % DAYS == 0 ? (5, 6) : day == DAYS / 2 ? (3, 5) : (2, 4);
            canvas.Row(right - length + 1, right, ZERO - SEG * day, STEEL[tone]);
        }
    }

    static void Cap(Canvas canvas, int left)
    {
        canvas.Put(left + 2, TOP - 5, STEEL[4]);
        canvas.Put(left + 3, TOP - 5, STEEL[2]);
        canvas.Row(left, left + 5, TOP - 4, STEEL[5]);
        canvas.Box(left, left + 5, TOP - 3, TOP - 2, STEEL[3]);
        canvas.Row(left, left + 5, TOP - 1, STEEL[1]);
        canvas.Column(left + 5, TOP - 3, TOP - 1, STEEL[2]);
    }

    /// <summary>Paints a tube's foot, which slides on the rail.</summary>
    static void Foot(Canvas canvas, int left)
    {
        canvas.Row(left, left + 9, 101, STEEL[4]);
        canvas.Box(left, left + 9, 102, 103, STEEL[1]);
        canvas.Row(left, left + 8, 102, STEEL[3]);
        for (int x = left + 2; x <= left + 8; x += 6)
        {
            canvas.Box(x, x + 1, 104, 105, STEEL[2]);
            canvas.Put(x, 104, STEEL[3]);
            canvas.Put(x + 1, 105, STEEL[1]);
        }
    }

    /// <summary>Paints the bracket that holds the first tube to the board, and a cable that sags below it.</summary>
    void Bracket()
    {
        for (int i = 0; i < 3; i++) back.Row(110, 125, 62 + i, STEEL[5 - 2 * i]);
        for (int x = 110; x <= 124; x += 14)
        {
            back.Column(x, 61, 65, STEEL[4]);
            back.Column(x + 1, 61, 65, STEEL[2]);
        }
        for (int i = 0; i <= 10; i++) back.Put(112 + i, 66 + Maths.Round(1.5f * Maths.Sin(MathF.PI * i / 10)), WIRE);
    }

    void JunctionBox()
    {
        back.Box(111, 118, 98, GROUND, STEEL[1]);
        back.Box(111, 117, 98, GROUND - 1, STEEL[2]);
        back.Row(111, 118, 97, STEEL[4]);
        for (int x = 113; x <= 116; x += 3) back.Column(x, 99, 105, STEEL[1]);
        // Two studs on its lid, a red and a grey one.
        back.Put(112, 96, Rgb(190, 40, 40));
        back.Put(113, 96, Rgb(120, 24, 28));
        back.Put(116, 96, STEEL[1]);
        back.Put(117, 96, STEEL[0]);
    }

    void FloorRail(int right)
    {
        back.Row(119, right, RAIL_Y, STEEL[4]);
        back.Row(119, right, RAIL_Y + 1, STEEL[1]);
        for (int x = 120; x <= right; x += 4) back.Put(x, RAIL_Y + 1, STEEL[2]);
    }

    /// <summary>Paints the cable from the junction box to the foot of a tube. That of a later tube sags more.</summary>
    /// <param name="ox">Pixels that the tube stands right of the first one's place.</param>
    void Wire(int unit, int ox)
    {
        int length = Math.Max(ox + 2, 2), start = 100 + unit % 3;
        for (int i = 0; i <= length; i++)
        {
            float along = i / (float)length, sag = (1.5f + 0.6f * unit) * Maths.Sin(MathF.PI * along);
            back.Put(119 + i, Math.Min(Maths.Lerp(start, 103, along) + sag, 105), WIRES[unit % WIRES.Length]);
        }
    }

    /// <summary>Paints the ram on which a new tube slides in: a barrel, and the rod that comes out of it.</summary>
    /// <param name="from">Column at which the barrel begins.</param>
    /// <param name="to">Column at which the rod ends, at the tube.</param>
    void Ram(int from, int to)
    {
        int rod = from + Math.Min((to - from) / 2, 6);
        back.Row(from, rod - 1, 102, STEEL[5]);
        back.Row(from, rod - 1, 103, STEEL[2]);
        for (int x = rod; x <= to; x++) back.Put(x, 102, STEEL[5 + x % 2]);
    }
}
