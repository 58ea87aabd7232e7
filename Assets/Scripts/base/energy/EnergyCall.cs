namespace Tarnwel;

/// <summary>The sign "pour energy in here": blue chevrons that light up one after the other, downwards into what wants it.</summary>
public static class EnergyCall
{
    const int CHEVRONS = 3, HALF = 3;
    const float STEP = 6, PERIOD = 1.5f, TAIL = 0.55f;
    static readonly Color DEEP = new(0, 0.64f, 1), HOT = new(0.6f, 0.94f, 1);

    /// <param name="at">Where the lowest chevron points.</param>
    /// <param name="shown">0 to 1; a mast that stands there takes the sign's place.</param>
    public static void Draw(Vector2 at, int order, float shown = 1)
    {
        if (shown <= 0.01f || Painter.I is not { } p) return;
        float t = Maths.Repeat(WorldTime.Now, PERIOD) / PERIOD;
        for (int i = 0; i < CHEVRONS; i++)
        {
            float late = Maths.Repeat(t - i * 0.2f, 1), lit = late < TAIL ? 1 - Ease.Smooth(late / TAIL) : 0;
            var tip = Maths.Round(at + new Vector2(0, (CHEVRONS - 1 - i) * STEP));
            var color = Color.Lerp(DEEP, HOT, lit).WithAlpha((0.35f + 0.65f * lit) * shown);
            p.GlowLight(tip + new Vector2(0.5f, 1), 9, Entity.ENERGY.WithAlpha((0.15f + 0.6f * lit) * shown), order);
            for (int x = -HALF; x <= HALF; x++) p.Rect(tip + new Vector2(x, Math.Abs(x)), new(1, 2), color, order + 1, unlit: true);
        }
    }
}
