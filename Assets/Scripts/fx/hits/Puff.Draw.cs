namespace Tarnwel;

// Draws the effect. Constants without a declaration here are the effects designer's, in Puff.Knobs.cs.
public sealed partial class Puff
{
    const int ORDER = Entity.ORDER_OVERLAY;

    /// <summary>
    /// Share of their fall that thrown things have behind them: the square of t, the share of the effect's life that is over.
    /// </summary>
    float Fallen => t * t;

    void Draw(Painter painter)
    {
        if (smoke) DrawSmoke(painter);
        else if (ground) DrawGround(painter);
        else if (spark) DrawSparks(painter);
        else if (small) DrawTiny(painter);
        else DrawGlow(painter);
    }

    void DrawSmoke(Painter painter)
    {
        for (int i = 0; i < Math.Max(1, SMOKE_PUFFS); i++)
        {
            // Each cloud starts a little after the one before it. From the third on, they are cut off before they have faded.
            float gone = Maths.Clamp01(1.25f * t - 0.2f * i), up = Ease.OutQuad(gone);
            if (gone <= 0) continue;
            var place = at + new Vector2(2 * (i - 0.5f) + up * drift, up * SMOKE_RISE);
            var color = SMOKE.WithAlpha(Maths.Clamp01(6 * gone) * SMOKE_INK);
            Cloud.Draw(painter, place, SMOKE_R + up * SMOKE_GROW, color, 1 - gone, ORDER);
        }
    }

    /// <summary>Draws dust from the ground, and pebbles that fall back.</summary>
    void DrawGround(Painter painter)
    {
        var stone = Biomes.TintSoil(STONE).WithAlpha(1 - t);
        for (int i = 0; i < Math.Max(1, GROUND_PUFFS); i++)
        {
            float gone = Maths.Clamp01(1.4f * t - 0.1f * i);
            // The second cloud rises on the spot; those beside it also drift away from it.
            var place = at + new Vector2(6 * (i - 1) * (gone + 0.5f), GROUND_R + gone * GROUND_RISE);
            var color = Biomes.TintSoil(DUST).WithAlpha((1 - 0.5f * gone) * GROUND_INK);
            Cloud.Draw(painter, place, GROUND_R + gone * GROUND_GROW, color, 1 - t * t, ORDER);
        }
        foreach (var flight in motes)
        {
            var offset = flight * t - new Vector2(0, GROUND_FALL * Fallen);
            if (offset.Y >= 0) painter.Rect(at + offset, new(GROUND_MOTE), stone, ORDER, unlit: true);
        }
    }

    void DrawSparks(Painter painter)
    {
        // Infection keeps violet for creatures.
        var young = Infection.Guard(weld ? WELD_YOUNG : hot ? SPARK_HOT : SPARK_COLD, owner: null, "Puff: искры");
        var old = Infection.Guard(weld ? WELD_OLD : hot ? SPARK_HOT_OLD : SPARK_COLD, owner: null, "Puff: искры");
        var color = Color.Lerp(young, old, t).WithAlpha(1 - t);
        if (hot || weld) DrawFlare(painter);
        foreach (var flight in motes)
        {
            var place = at + 1.1f * t * flight - new Vector2(0, SPARK_FALL * Fallen);
            painter.Rect(place, new(SPARK_SIZE * (2 - t)), color, ORDER, unlit: true);
            if (hot || weld) DrawEmber(painter, flight);
        }
    }

    /// <summary>Draws the light where hot or welding sparks start.</summary>
    void DrawFlare(Painter painter)
    {
        float left = Math.Max(0, 1 - 2.2f * t), ink = left * FLARE_INK;
        // A wide halo, and its bright middle.
        if (weld)
        {
            painter.Glow(at, 7 * left + 5, new(0.35f, 0.72f, 1, 0.5f * ink), ORDER);
            painter.Glow(at, 2.5f * left + 2, new(0.9f, 0.99f, 1, 0.62f * ink), ORDER);
        }
        else
        {
            painter.Glow(at, 11 * left + 7, new(1, 0.72f, 0.3f, 0.5f * ink), ORDER);
            painter.Glow(at, 4 * left + 3, new(1, 0.98f, 0.85f, 0.55f * ink), ORDER);
        }
    }

    /// <summary>Draws what drops off a spark and glows on behind it.</summary>
    void DrawEmber(Painter painter, Vector2 flight)
    {
        // Pixels by which embers fall in the effect's whole life.
        const float WELD_FALL = 46, HOT_FALL = 22;
        var color = weld ? new Color(0.66f, 0.9f, 1, 1 - 1.5f * t) : new Color(1, 0.85f, 0.5f, 1 - 1.8f * t);
        if (color.A <= 0) return;
        var place = at + 0.55f * t * flight - new Vector2(0, (weld ? WELD_FALL : HOT_FALL) * Fallen);
        painter.Rect(place, new(0.75f), color, ORDER, unlit: true);
    }

    /// <summary>Draws a few dots, as from a tiny creature that dies.</summary>
    void DrawTiny(Painter painter)
    {
        var color = FLASH.WithAlpha(1 - t);
        foreach (var flight in motes)
        {
            var place = at + t * SMALL_SPREAD * flight - new Vector2(0, SMALL_FALL * Fallen);
            painter.Rect(place, new(SMALL_SIZE), color, ORDER, unlit: true);
        }
    }

    /// <summary>Draws the light behind a burst, which has pictures of its own.</summary>
    void DrawGlow(Painter painter)
    {
        float left = Maths.Clamp01(1 - 3 * t);
        if (left > 0) painter.Glow(at, glowSize * (GLOW_R + GLOW_GROW * t), glow.WithAlpha(left * GLOW_INK), burst.Order - 1);
    }
}
