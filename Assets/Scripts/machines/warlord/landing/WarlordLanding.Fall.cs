namespace Tarnwel;

// The first second: the body streaks down, the ground flashes, and the streak sinks after it.
public sealed partial class WarlordLanding
{
    /// <summary>Pixels: height at which the falling body appears, and to which its streak reaches.</summary>
    const float FALL_TOP = 620, SKY = 640;

    /// <summary>Pixels by which the streak reaches into the body.</summary>
    const float TAIL_TUCK = 3;

    /// <summary>Number of lines of rushing air.</summary>
    const int AIR_LINES = 16;

    /// <summary>
    /// Ranges for these lines, in pixels: how far aside they are, how far above the body they begin, and how long they are.
    /// </summary>
    static readonly Vector2 AIR_ASIDE = new(8, 200), AIR_ABOVE = new(0, 500), AIR_LENGTH = new(8, 30);

    /// <summary>Radius of the light on the ground under the falling body, when that is high up and when it lands.</summary>
    const float SPOT_FAR = 30, SPOT_NEAR = 90;

    /// <summary>Frames in which the impact's glow fades, at FPS frames per second.</summary>
    const float GLOW_FRAMES = 14;

    /// <summary>Pixels: radius of the glow, and how high above the ground its middle is.</summary>
    const float GLOW_RADIUS = 170, GLOW_Y = 4;

    /// <summary>Scale at which the flash is shown.</summary>
    const float FLASH_SCALE = 2;

    static readonly Color WHITE = new(0.988f, 0.992f, 1), AIR = new(0.78f, 0.86f, 1, 0.3f), SPOT = new(0.86f, 0.94f, 1, 0.6f),
        AFTERGLOW = new(1, 0.965f, 0.894f, 0.55f);

    /// <summary>
    /// FALL: height of the body in each of the HIT frames before the impact. TAIL_DOWN: height of the streak's top in each frame
    /// from TRAIL_IN on.
    /// </summary>
    [Lasting(Because.CATALOG)] static readonly float[] FALL = [FALL_TOP, 470, 330, 210, 110, 62, 32, 12],
        TAIL_DOWN = [560, 430, 320, 230, 165, 115, 78, 48, 24, 8];

    [Lasting(Because.CATALOG)] static readonly WarlordStreak TAIL = new(Core: 3, WHITE, Glow: [0.55f, 0.3f, 0.16f, 0.08f]);

    /// <summary>The falling body, a warlord's or a guest's, and the flash where it hits the ground.</summary>
    SpriteRenderer head, flash;
    Sprite[] flashF;

    static Painter Painter => Painter.I;

    void MakeFall()
    {
        head = Object.AddSprite("head", World.LitMaterial, ORDER_HEAD, guest?.Fall ?? Tex.One("warlord_head"), shown: false);
        flashF = Tex.Frames("warlord_flash");
        // The lower rows of the flash's picture lie below the ground.
        var below = new Vector2(0, (WarlordData.FlashGround - WarlordData.FlashH) * FLASH_SCALE);
        flash = Object.AddSprite("flash", Painter.UnlitMaterial, ORDER_FLASH, at: below, shown: false);
        flash.Object.Scale = new(FLASH_SCALE, FLASH_SCALE);
    }

    void DrawFall()
    {
        int sinceHit = frame - HIT, sinking = frame - TRAIL_IN;
        head.Enabled = sinceHit < 0;
        flash.Enabled = sinceHit >= 0 && sinking < 0 && sinceHit < flashF.Length;
        if (flash.Enabled) flash.Sprite = flashF[sinceHit];
        if (sinceHit < 0) DrawBody(FALL[frame]);
        else if (sinking >= 0 && sinking < TAIL_DOWN.Length) TAIL.Draw(X, 0, TAIL_DOWN[sinking], ORDER_TAIL);

        float heat = sinceHit < 0 ? 0 : Math.Max(0, 1 - sinceHit / GLOW_FRAMES);
        smoke.Warm = heat;
        var glow = AFTERGLOW.WithAlpha(AFTERGLOW.A * heat * MathF.Sqrt(heat));
        if (heat > 0) Painter.GlowLight(new(X, GLOW_Y), GLOW_RADIUS, glow, ORDER_GLOW);
    }

    void DrawBody(float y)
    {
        head.Object.LocalPosition = new(0, y);
        for (int i = 0; i < AIR_LINES; i++)
        {
            // The lines of air leap about as the landing's clock t runs, and stand still in a pause.
            float Luck(Vector2 range, int n) => Maths.Lerp(range.X, range.Y, Maths.Hash01(t + 4 * i + n));
            float x = X + (i % 2 == 0 ? -1 : 1) * Luck(AIR_ASIDE, 0);
            Painter.Rect(new(x, y + Luck(AIR_ABOVE, 1)), new(1, Luck(AIR_LENGTH, 2)), AIR, ORDER_AIR, unlit: true);
        }
        float near = 1 - y / FALL_TOP;
        Painter.Glow(new(X, 0), Maths.Lerp(SPOT_FAR, SPOT_NEAR, near), SPOT.WithAlpha(SPOT.A * near * near), ORDER_GLOW);
        TAIL.Draw(X, y + (head.Sprite?.Rect.H ?? 0) - TAIL_TUCK, SKY, ORDER_TAIL);
    }
}
