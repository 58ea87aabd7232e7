using static Tarnwel.World;

namespace Tarnwel;

/// <summary>Finds room beside the headquarters for the board that counts the sols, the days of the party.</summary>
sealed class BoardPlace(World w)
{
    /// <summary>Pixels from the headquarters to a board that finds no free place, on the left or on the right.</summary>
    const float LEFT = 250, RIGHT = 235;

    /// <summary>Pixels from the board's x to the right end of its ground.</summary>
    const float REACH = 131;

    /// <summary>Puts the board beside the headquarters.</summary>
    /// <param name="side">−1 for the left side, 1 for the right, 0 for either at random.</param>
    /// <param name="savedX">The board's x in a saved party; NaN if a place must be found.</param>
    public void PlaceBoard(int side, float savedX)
    {
        if (side == 0) side = SharedRandom.Side;
        w.Board = Under<DayBoard>(w.Stage);
        w.Board.Init(side < 0 ? w.Hq.X - LEFT : w.Hq.X + RIGHT);
        float x = float.IsNaN(savedX) ? BoardSpot(side) : savedX;
        if (!float.IsNaN(x)) w.Board.X = x;
        w.Keep(BoardSpan(), w.Board);
        Log.Info($"Разметчик: табло солов@{Whole(w.Board.X)} — {SideWord(side)} от базы");
    }

    /// <summary>The ground that the board takes.</summary>
    public (float lo, float hi) BoardSpan() =>
        (w.DrawnSpan(w.Board, (w.Board.X - LEAST_HALF, w.Board.X)).lo, w.Board.X + REACH);

    /// <summary>Returns a free x for the board, at random; NaN if there is none.</summary>
    float BoardSpot(int side)
    {
        var drawn = w.DrawnSpan(w.Board, (w.Board.X, w.Board.X));
        float left = w.Board.X - drawn.lo, right = Math.Max(drawn.hi - w.Board.X, REACH);
        // The row's ground on this side, what stands there already, and where the bank's middle may be.
        var (segment, stand, band) = (w.BaseSegment(side), w.BaseStand(side, w.Board), w.ReactorBand(side));
        for (int pass = 0; pass < 2; pass++)
        {
            var places = new List<float>();
            for (float x = MathF.Ceiling(segment.lo + ROW_GAP + left); x <= segment.hi - ROW_GAP - right; x += ROW_STEP)
                if (OnFreeGround((x - left, x + right)) && BankFits((x - left, x + right), withWreck: pass == 0)) places.Add(x);
            if (places.Count > 0) return WithRoomForCamels(OneOf(places), places);
        }
        return float.NaN;

        // Moves the board, as little as will do, if a beam couldn't tell the bank's lying camels from other things near them.
        float WithRoomForCamels(float spot, List<float> places)
        {
            if (Biomes.Current.Bank != BankKind.Caravan) return spot;
            foreach (float x in places.OrderBy(x => Math.Abs(x - spot)))
                if (BankFits((x - left, x + right), withWreck: false, w.CamelsFit)) return x;
            return spot;
        }

        // Whether no important thing has reserved the board's ground.
        bool OnFreeGround((float lo, float hi) board)
        {
            foreach (var (lo, hi, owner) in w.keySpans)
                if (owner.Lives() && board.lo - ROW_GAP < hi && board.hi + ROW_GAP > lo) return false;
            return true;
        }

        // Whether the energy bank still finds room beside the board, and if asked for, a robot's wreck beside both. "suits" tells
        // whether a place suits the bank; null if all do.
        bool BankFits((float lo, float hi) board, bool withWreck, Predicate<float> suits = null)
        {
            for (float x = MathF.Ceiling(band.lo); x <= band.hi; x += ROW_STEP)
            {
                var bank = SpanAround(x, BankHalf);
                if ((bank.hi + ROW_GAP <= board.lo || bank.lo - ROW_GAP >= board.hi) &&
                    w.KeySpansFree(x, BankHalf + ROW_GAP - CLEARANCE) && (suits == null || suits(x)) &&
                    (!withWreck || WreckHole(stand, segment, board, bank))) return true;
            }
            return false;
        }
    }
}
