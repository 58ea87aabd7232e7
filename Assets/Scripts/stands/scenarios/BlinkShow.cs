namespace Tarnwel;

/// <summary>What --blink shows: the machines' lamps in every colour and every size.</summary>
static class BlinkShow
{
    const int BLINK_ORDER = 7100;

    /// <param name="sos">Whether they call for help.</param>
    public static void BlinkDemo(bool sos)
    {
        float x = -160, seed = 0;
        foreach (var color in (ReadOnlySpan<Color>)[Blinker.GARDENER, Blinker.BUILDER, Blinker.MINER, Blinker.ENERGY])
        {
            foreach (int height in (ReadOnlySpan<int>)[2, 3, 4, 6])
            {
                Blinker.Draw(new(x, 0), BLINK_ORDER, color, height, seed, call: true, fade: 1, steady: false, sos: sos);
                x += 26;
                seed += 0.4f;
            }
            x += 22;
        }
    }
}
