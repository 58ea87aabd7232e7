namespace Tarnwel;

// What lives under the dome: the crown glows now and then, leaves fall, the lamp falters, dust floats.
public sealed partial class DomeLounge
{
    /// <summary>Random seed of the garden.</summary>
    const int SEED = 17;

    /// <summary>Number of tries to find a random place for dust inside the dome.</summary>
    const int DUST_TRIES = 8;

    /// <summary>Seconds of one glow of the crown and of one dip of the lamp.</summary>
    const float GLOW_TIME = 2.6f, LAMP_DIP = 0.9f;

    /// <summary>Radius in pixels of the crown's glow and of the lamp's.</summary>
    const float GLOW_RADIUS = 30, LAMP_RADIUS = 18;

    /// <summary>Sparks per second when the crown glows brightest.</summary>
    const float SPARKS_A_SECOND = 9;

    /// <summary>Opacity of the lamp's glow.</summary>
    const float LAMP_GLOW = 0.28f;

    /// <summary>Speed of the lamp's flicker, in radians per second.</summary>
    const float LAMP_FLICKER = 37;

    /// <summary>The odds of two leaves at once, of a blue one, and of a blue or pale green one (LEAF_A).</summary>
    const float TWO_LEAVES = 0.25f, BLUE_ODDS = 0.15f, PALE_ODDS = 0.6f;

    static readonly Color
        LEAF_A = new(0.47f, 0.82f, 0.47f), LEAF_B = new(0.27f, 0.63f, 0.35f), LEAF_BLUE = new(0.43f, 0.75f, 0.9f),
        GLOW = new(0.55f, 1, 0.75f), SPARK = new(0.75f, 1, 0.85f), WARM = new(1, 0.86f, 0.58f), DUST = new(1, 0.96f, 0.84f);

    /// <summary>Pixels from the lamp's place to its bulb and to its shade, and the shade's size.</summary>
    static readonly Vector2 BULB = new(0.5f, -3), SHADE = new(-2.5f, -2), SHADE_SIZE = new(6, 2);

    readonly Random rnd = new(SEED);

    /// <summary>glowT, lampT: seconds into a glow or a dip, negative between them. …Wait: seconds until the next event.</summary>
    float glowT = -1, lampT = -1, glowWait = 2.5f, leafWait = 1.5f, lampWait = 4, dustWait = 0.3f;

    /// <summary>Sparks that are due; the fraction waits for the next frame.</summary>
    float sparkAcc;

    /// <summary>The platform's left end, at the deck's height.</summary>
    Vector2 Corner => new(left, deckY);

    /// <summary>Returns a random number between the two.</summary>
    float Between(float from, float to) => from + (to - from) * rnd.NextSingle();

    /// <param name="shown">How far the inside has come into view, 0 to 1.</param>
    void AnimateGarden(float dt, float shown)
    {
        GlowCrown(dt, shown);
        DropLeaves(dt, shown);
        BurnLamp(dt, shown);
        RaiseDust(dt, shown);
    }

    /// <summary>Returns a random place in the tree's crown.</summary>
    /// <param name="top">Share of the crown's upper half that counts too.</param>
    Vector2 InCrown(float top) => Corner + spec.Crown + new Vector2(Between(-1, 1), Between(-1, top)) * spec.CrownHalf;

    void GlowCrown(float dt, float shown)
    {
        if (glowT < 0 && (glowWait -= dt) > 0) return;
        glowT = Math.Max(glowT, 0) + dt;
        float swell = Maths.Sin(MathF.PI * Maths.Clamp01(glowT / GLOW_TIME));
        swell *= swell;
        Painter.I?.Glow(Corner + spec.Crown, GLOW_RADIUS, GLOW.WithAlpha(swell * shown / 2), insideOrder);
        for (sparkAcc += dt * SPARKS_A_SECOND * swell; sparkAcc >= 1; sparkAcc--)
            Motes.Emit(InCrown(top: 1), vel: new(Between(-2, 2), Between(1, 5)), life: Between(0.6f, 1.2f),
                SPARK.WithAlpha(0.9f * shown), size: 1, Motes.Look.Glow, drag: 0.5f, twinkle: 3, order: insideOrder, unlit: true);
        if (glowT >= GLOW_TIME) (glowT, glowWait) = (-1, Between(5, 11));
    }

    void DropLeaves(float dt, float shown)
    {
        if ((leafWait -= dt) > 0) return;
        leafWait = Between(1.8f, 5);
        for (int n = Between(0, 1) < TWO_LEAVES ? 2 : 1; n > 0; n--)
        {
            var leaf = Between(0, 1) switch { < BLUE_ODDS => LEAF_BLUE, < PALE_ODDS => LEAF_A, _ => LEAF_B };
            Motes.Emit(InCrown(top: 0), vel: new(Between(-7, 7), Between(-2, 3)), life: Between(4.5f, 6.5f),
                leaf.WithAlpha(shown), size: 1, accel: new(Between(-2, 2), -9), drag: 0.9f,
                order: insideOrder, unlit: true, floor: Floor);
        }
    }

    void BurnLamp(float dt, float shown)
    {
        float heat = 1;
        if (lampT >= 0 || (lampWait -= dt) <= 0)
        {
            lampT = Math.Max(lampT, 0) + dt;
            heat -= (0.75f + 0.25f * Maths.Sin(LAMP_FLICKER * lampT)) / 2 * Maths.Sin(MathF.PI * Maths.Clamp01(lampT / LAMP_DIP));
            if (lampT >= LAMP_DIP) (lampT, lampWait) = (-1, Between(4, 10));
        }
        var lamp = Corner + spec.Lamp;
        Painter.I?.Glow(lamp + BULB, LAMP_RADIUS, WARM.WithAlpha(LAMP_GLOW * heat * shown), insideOrder);
        if (heat >= 0.99f) return;
        Painter.I?.Rect(lamp + SHADE, SHADE_SIZE, Color.Black.WithAlpha((1 - heat) * 0.9f * shown), insideOrder + 1);
    }

    void RaiseDust(float dt, float shown)
    {
        if ((dustWait -= dt) > 0) return;
        dustWait = Between(0.2f, 0.6f);
        Motes.Emit(Corner + DustSpot(), vel: new(Between(-2, 2), Between(-1, 1.5f)), life: Between(2.5f, 4.5f),
            DUST.WithAlpha(0.55f * shown), size: 1, drag: 0.3f, twinkle: 0.4f, order: insideOrder, unlit: true);
    }

    Vector2 DustSpot()
    {
        for (int i = 0; i < DUST_TRIES; i++)
        {
            Vector2 at = new(Between(spec.DustMin.X, spec.DustMax.X), Between(spec.DustMin.Y, spec.DustMax.Y));
            if (spec.DustRadius <= 0 || Vector2.Distance(at, spec.DustCenter) <= spec.DustRadius) return at;
        }
        // In the middle, a little above the floor.
        return spec.DustCenter + new Vector2(0, spec.DustMin.Y);
    }
}
