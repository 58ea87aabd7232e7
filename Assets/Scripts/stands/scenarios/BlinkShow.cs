namespace Tarnwel;

/// <summary>What --blink shows: lamps that call robots, in each of their colours and sizes.</summary>
static class BlinkShow
{
    const int BLINK_ORDER = 7100;

    /// <param name="sos">Whether the lamps blink in SOS, as they do while no robot is outdoors.</param>
    public static void BlinkDemo(bool sos)
    {
        // Pixels; but RHYTHM_STEP shifts each lamp's rhythm, so that no two blink together.
        const float FIRST_X = -160, LAMP_STEP = 26, COLOR_GAP = 22, RHYTHM_STEP = 0.4f;
        float x = FIRST_X, rhythm = 0;
        foreach (var color in (ReadOnlySpan<Color>)[Blinker.GARDENER, Blinker.BUILDER, Blinker.MINER, Blinker.ENERGY])
        {
            foreach (int height in Blinker.LEVELS)
            {
                Blinker.Draw(new(x, 0), BLINK_ORDER, color, height, rhythm, call: true, fade: 1, steady: false, sos: sos);
                x += LAMP_STEP;
                rhythm += RHYTHM_STEP;
            }
            x += COLOR_GAP;
        }
    }
}
