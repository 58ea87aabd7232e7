namespace Tarnwel;

public sealed partial class World
{
    /// <summary>Pixels from the headquarters to the board on its left or right side.</summary>
    const float BOARD_LEFT = 250, BOARD_RIGHT = 235;

    /// <summary>Pixels from the board's x to the right end of its ground.</summary>
    const float BOARD_REACH = 131;

    /// <summary>
    /// Puts the board that counts the sols beside the headquarters. Side 0 draws one at random. The bank must still fit beside
    /// it.
    /// </summary>
    public void PlaceBoard(int side, float savedX)
    {
        if (side == 0) side = SharedRandom.Side;
        Board = Under<DayBoard>(Stage);
        Board.Init(side < 0 ? Hq.X - BOARD_LEFT : Hq.X + BOARD_RIGHT);
        float x = float.IsNaN(savedX) ? BoardSpot(side) : savedX;
        if (!float.IsNaN(x)) Board.X = x;
        Keep(BoardSpan(), Board);
        Log.Info($"Разметчик: табло солов@{Whole(Board.X)} — {SideWord(side)} от базы");
    }

    /// <summary>The ground that the board takes.</summary>
    (float lo, float hi) BoardSpan() => (DrawnSpan(Board, (Board.X - LEAST_HALF, Board.X)).lo, Board.X + BOARD_REACH);

    float BoardSpot(int side)
    {
        var drawn = DrawnSpan(Board, (Board.X, Board.X));
        float left = Board.X - drawn.lo, right = Math.Max(drawn.hi - Board.X, BOARD_REACH);
        var (segment, stand, band) = (BaseSegment(side), BaseStand(side, Board), ReactorBand(side));
        for (int pass = 0; pass < 2; pass++)
        {
            var places = new List<float>();
            for (float x = MathF.Ceiling(segment.lo + ROW_GAP + left); x <= segment.hi - ROW_GAP - right; x += ROW_STEP)
                if (OffKeys((x - left, x + right)) && BankFits((x - left, x + right), pass == 0)) places.Add(x);
            if (places.Count > 0) return OneOf(places);
        }
        return float.NaN;

        bool OffKeys((float lo, float hi) board)
        {
            foreach (var (lo, hi, owner) in keySpans)
                if (owner.Lives() && board.lo - ROW_GAP < hi && board.hi + ROW_GAP > lo) return false;
            return true;
        }

        bool BankFits((float lo, float hi) board, bool withWreck)
        {
            for (float x = MathF.Ceiling(band.lo); x <= band.hi; x += ROW_STEP)
            {
                var bank = SpanAround(x, BankHalf);
                if ((bank.hi + ROW_GAP <= board.lo || bank.lo - ROW_GAP >= board.hi) &&
                    KeySpansFree(x, BankHalf + ROW_GAP - CLEARANCE) &&
                    (!withWreck || WreckHole(stand, segment, board, bank))) return true;
            }
            return false;
        }
    }
}
