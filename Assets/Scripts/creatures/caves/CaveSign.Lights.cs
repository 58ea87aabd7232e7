namespace Tarnwel;

// Bulbs of the sign: they stutter on, run along the arrow, and burst once a player has gone past this sign or the other one.
public sealed partial class CaveSign
{
    /// <summary>Pixels from the foot of the right and of the left sign to the arrow's tip, where the sparks fly.</summary>
    static readonly Vector2 TIP_RIGHT = new(35, 84), TIP_LEFT = new(-42, 60);
    static readonly Color SPARK = new(1, 0.86f, 0.5f);
    const int SPARKS = 26;

    void Glow(float dt)
    {
        glowT += LIT_FPS * dt;
        Show(lit, (int)glowT);
        wake = Math.Min(1, wake + dt / WAKE_T);
        glow.Color = Color.White.WithAlpha(wake >= 1 ? 1 : Flicker(wake));
    }

    void Show(Sprite[] lights, int frame)
    {
        if (lights.Length > 0) glow.Sprite = lights[frame % lights.Length];
    }

    /// <summary>Returns the brightness of bulbs that stutter on.</summary>
    /// <param name="k">How far they have come on, 0 to 1.</param>
    internal static float Flicker(float k)
    {
        float full = Ease.Smooth(k);
        // They go dim seven times on the way, each time more briefly.
        return Maths.Repeat(7.3f * k, 1) < 0.35f + 0.65f * k ? full : 0.15f * full;
    }

    void Blow(float dt)
    {
        blowT += BLOW_FPS * dt;
        int frame = (int)blowT;
        if (frame >= blow.Length)
        {
            Now = State.Dead;
            glow.Enabled = false;
            return;
        }
        Show(blow, frame);
        if (burst || frame < BURST_FRAME) return;
        burst = true;
        SetSheet(dead);
        ThrowSparks(Pos + (Side < 0 ? TIP_LEFT : TIP_RIGHT));
        Sfx.At("cave_sign_blow", X);
    }

    static void ThrowSparks(Vector2 tip)
    {
        for (int i = 0; i < SPARKS; i++)
            Motes.Emit(tip, new(Vary(-70, 70), Vary(-10, 80)), life: Vary(0.4f, 0.9f),
                Color.Lerp(SPARK, Color.White, 0.5f * SharedRandom.Value), size: 1, accel: new(0, -260), drag: 0.6f, twinkle: 14,
                unlit: true, floor: 0.5f);
    }
}
