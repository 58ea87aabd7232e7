namespace Tarnwel;

// Flashes, and the path that glows for a moment after a bolt.
public sealed partial class TitanFx
{
    /// <summary>
    /// Cannon, Hole: the flash at the cannon's muzzle, and that at a tube of the mortar. WhiteOut: dazzles the whole view. Channel:
    /// the glowing path of a bolt.
    /// </summary>
    enum BlinkKind : byte { Burst, PlasmaBurst, Cannon, Hole, PlasmaRing, WhiteOut, Channel }

    const int WHITE_OUT_ORDER = 7605;
    static readonly Color WHITE_OUT = new(0.9f, 0.97f, 1);

    /// <param name="P">Place of the flash.</param>
    /// <param name="R">Radius of the flash; for a white-out, its opacity.</param>
    /// <param name="D">Direction of the flash; for a channel, which is a bolt's glowing path, its far end.</param>
    record struct Blink(BlinkKind K, Vector2 P, float Life, float R = 1, Vector2 D = default, float Age = 0);

    readonly List<Blink> blinks = [];

    void AgeBlinks(float dt)
    {
        for (int i = blinks.Count - 1; i >= 0; i--)
        {
            var blink = blinks[i] with { Age = Fx.Older(blinks[i].Age, blinks[i].Life, dt) };
            if (blink.Age < blink.Life) blinks[i] = blink;
            else blinks.RemoveAt(i);
        }
    }

    static void DrawBlink(Painter painter, in Blink b)
    {
        float left = 1 - b.Age / b.Life, glow = left * left;
        switch (b.K)
        {
            case BlinkKind.Burst: Flash.Burst(b.P, b.R, FIRE[1], ORDER + 2, left, soft: true); break;
            case BlinkKind.PlasmaBurst: Flash.Burst(b.P, b.R, PLASMA[1], ORDER + 2, left, soft: true); break;
            case BlinkKind.Cannon: CannonFlash(painter, b.P, b.D.X, left); break;
            case BlinkKind.Hole: HoleFlash(painter, b.P, b.D, left); break;
            case BlinkKind.PlasmaRing: Ring(painter, b.P, b.R, left); break;
            case BlinkKind.WhiteOut: ViewFlash.Cover(WHITE_OUT.WithAlpha(b.R * glow), WHITE_OUT_ORDER); break;
            case BlinkKind.Channel:
                painter.PixelLine(b.P, b.D, PLASMA[1].WithAlpha(0.8f * glow), ORDER, unlit: true);
                painter.PixelLine(b.P + Vector2.UnitY, b.D + Vector2.UnitY, PLASMA[1].WithAlpha(0.35f * glow), ORDER,
                    unlit: true);
                break;
        }
    }

    /// <summary>Draws the cannon's flash: three tapering streaks out of a white core.</summary>
    static void CannonFlash(Painter painter, Vector2 at, float dir, float strength)
    {
        painter.Glow(at + new Vector2(10 * dir, 0), 60 * strength, PLASMA[1].WithAlpha(0.6f * strength), ORDER + 2);
        for (int streak = -1; streak <= 1; streak++)
        {
            float length = Maths.Lerp(0.5f, 1, strength) * (streak == 0 ? 30 : 20);
            for (int x = 0; x < length; x++)
            {
                float thick = Math.Max(1, Maths.Round(5 * strength * (1 - x / length)));
                var corner = Maths.Floor(at + new Vector2(x * dir, 2.5f * streak - thick / 2));
                painter.Rect(corner, new(1, thick), Ramp(PLASMA, 0.8f * x / length).WithAlpha(strength), ORDER + 3, unlit: true);
            }
        }
        var core = Maths.Floor(at) - new Vector2(dir > 0 ? 0 : 4, 4);
        painter.Rect(core, new(5, 9), Color.White.WithAlpha(strength), ORDER + 4, unlit: true);
    }

    /// <summary>Draws a tapering jet out of a tube of the mortar.</summary>
    static void HoleFlash(Painter painter, Vector2 at, Vector2 dir, float strength)
    {
        const int SQUARES = 9;
        painter.Glow(at + 5 * dir, 20 * strength, FIRE[1].WithAlpha(0.65f * strength), ORDER + 2);
        for (int i = 0; i < SQUARES; i++)
        {
            var size = new Vector2(Math.Max(1, Maths.Round(4 - 0.4f * i)));
            var color = Ramp(FIRE, (float)i / SQUARES).WithAlpha(strength);
            painter.Rect(Maths.Floor(at + 1.6f * i * dir), size, color, ORDER + 3, unlit: true);
        }
    }

    /// <summary>Draws a flat ring of dots that grows fast and then slows.</summary>
    static void Ring(Painter painter, Vector2 at, float reach, float left)
    {
        const float FLAT = 0.6f, DOTS_A_PIXEL = 4;
        float radius = Maths.Lerp(3, reach, 1 - left * left);
        int dots = Maths.RoundInt(DOTS_A_PIXEL * radius);
        for (int i = 0; i < dots; i++)
        {
            var dot = Maths.Floor(at + Maths.Direction(2 * Maths.PI * i / dots) * new Vector2(radius, radius * FLAT));
            if (dot.Y >= 0) painter.Rect(dot, Vector2.One, PLASMA[1].WithAlpha(0.75f * left), ORDER + 1, unlit: true);
        }
    }
}
