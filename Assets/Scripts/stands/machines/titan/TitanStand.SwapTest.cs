namespace Tarnwel;

// "--swaptest": the pilot boards the titan, climbs out at his walker, boards again, and climbs out from behind the walker.
public sealed partial class TitanStand
{
    enum SwapStep { Approach, Board, Return, Leave, BoardAgain, Pass, LeaveBehind, Over }

    const string SWAP = "Пересадка, проверка";

    /// <summary>
    /// Maximum seconds for boarding, for going back and climbing out, and for walking past the walker and climbing out.
    /// </summary>
    const float BOARD_LIMIT = 60, LEAVE_LIMIT = 70, BEHIND_LIMIT = 80;

    /// <summary>Seconds for which the titan walks on past the walker.</summary>
    const float PASS_TIME = 4.5f;

    SwapStep swapStep;

    /// <summary>
    /// Seconds since the test began or since the last <see cref="Go"/>. A step that <see cref="Ask"/> began goes on counting.
    /// </summary>
    float swapT;

    string Places => $"Титан x={Whole(lead.BodyX)}, шагоход x={Whole(lead.Swap.HeroX)}";

    /// <summary>Runs a frame of the test; returns the steering from −1 to 1, and whether the pilot changes machines.</summary>
    (float Axis, bool Up) RunSwapTest(float dt)
    {
        swapT += dt;
        var swap = lead.Swap;
        switch (swapStep)
        {
            case SwapStep.Approach when swap.Near: return Ask(SwapStep.Board);
            case SwapStep.Board when swap.InTitan:
                Log.Info($"{SWAP}: в Титане, {Places}");
                Go(SwapStep.Return);
                return default;
            case SwapStep.Return when swap.Near && swap.CanSwap: return Ask(SwapStep.Leave);
            case SwapStep.Leave when swap.InHero:
                Log.Info($"{SWAP}: обратно в шагоходе, {Places}");
                Go(SwapStep.BoardAgain);
                return default;
            case SwapStep.BoardAgain when swap.InHero && swap.Near: return (0, true);
            case SwapStep.BoardAgain when swap.InTitan:
                Go(SwapStep.Pass);
                return default;
            case SwapStep.Pass when swapT >= PASS_TIME && swap.Near && swap.CanSwap:
                Log.Info($"{SWAP}: Титан за шагоходом, x={Whole(lead.BodyX)}");
                Go(SwapStep.LeaveBehind);
                return (0, true);
            case SwapStep.LeaveBehind when swap.InHero:
                Log.Info($"{SWAP} окончена: со спины — в шагоходе, {Places}");
                swapStep = SwapStep.Over;
                App.Quit();
                return default;
        }
        CheckSwapTime();
        return (swapStep switch
        {
            SwapStep.Approach => -1,
            SwapStep.BoardAgain when swap.InHero => -1,
            SwapStep.Return when !swap.Near => 1,
            SwapStep.Pass when swapT < PASS_TIME => 1,
            SwapStep.Pass when !swap.Near => -1,
            _ => 0,
        }, false);
    }

    /// <summary>Goes on to the next step with a press of "up". Its clock runs on: the two steps share one limit.</summary>
    (float, bool) Ask(SwapStep next)
    {
        swapStep = next;
        return (0, true);
    }

    void Go(SwapStep next) => (swapStep, swapT) = (next, 0);

    void CheckSwapTime()
    {
        var (limit, why) = swapStep switch
        {
            SwapStep.Approach or SwapStep.Board or SwapStep.BoardAgain => (BOARD_LIMIT, "в Титана не пересел"),
            SwapStep.Return or SwapStep.Leave => (LEAVE_LIMIT, "обратно не пересел"),
            SwapStep.Pass or SwapStep.LeaveBehind => (BEHIND_LIMIT, "со спины не пересел"),
            _ => (float.PositiveInfinity, ""),
        };
        if (swapT <= limit) return;
        swapStep = SwapStep.Over;
        Fail($"{SWAP}: {why}");
    }
}
