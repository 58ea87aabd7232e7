using static Tarnwel.GlassworksKit;

namespace Tarnwel;

/// <summary>
/// The glow of the glass plug as it melts in its arch, the drops, and the bubbles of the puddle. All follows the plug's frames.
/// </summary>
public sealed class GlassMelt : Component
{
    /// <summary>Maximum number of drops at a time.</summary>
    const int DROPS = 40;

    /// <summary>Sorting orders of the glow and of the drops.</summary>
    const int ORDER_GLOW = 7051, ORDER_DROPS = 7056;

    /// <summary>Number of steps into which a melt is divided, whatever the number of its frames.</summary>
    const float STEPS = 23;

    /// <summary>Steps at which the glass begins to sink, to spread and to cool, and at which it stops bubbling.</summary>
    const float SINK_AT = 6, SPREAD_AT = 8, COOL_AT = 17, CALM_AT = 21;

    /// <summary>Steps in which the puddle spreads.</summary>
    const float SPREAD_STEPS = 12;

    /// <summary>Seconds in which the glow dies after the last frame.</summary>
    const float TAIL = 5;

    /// <summary>Pixels of glow beside, above and below the arch.</summary>
    const float PAD_SIDE = 34, PAD_TOP = 30, PAD_LOW = 8;

    /// <summary>Pixels by which the melting front sags, and height at which it ends.</summary>
    const float BOWL = 7, LOWEST = 3;

    /// <summary>Half the puddle's width at first and at last, in pixels.</summary>
    const float PUDDLE = 32, PUDDLE_END = 44;

    /// <summary>Drops and bubbles per second.</summary>
    const float SPLASH_RATE = 24, BUBBLE_RATE = 7;

    /// <summary>Pixels per second squared by which drops fall, and the air's drag on them.</summary>
    const float DROP_GRAVITY = 220, DROP_DRAG = 0.6f;

    /// <summary>Depth at which the glow is drawn; what is nearer to the viewer has a lower one.</summary>
    const float GLOW_Z = -0.03f;

    /// <summary>Colours that a drop goes through, and the shares of its life at which the second and later ones begin.</summary>
    static readonly Color[] DROP_STEPS =
        [new(1, 0.98f, 0.88f), new(1, 0.86f, 0.4f), new(1, 0.62f, 0.2f), new(0.86f, 0.42f, 0.14f)];
    static readonly float[] DROP_AT = [0.15f, 0.4f, 0.7f];

    SpriteRenderer glow;
    PixelSparks drops;

    /// <summary>World x of the plug's middle.</summary>
    float x;

    /// <summary>Seconds since the melt reached its last frame.</summary>
    float tail;

    /// <summary>Drops and bubbles that are due.</summary>
    float splashAcc, bubbleAcc;

    /// <summary>Step of the melt a frame ago; −1 before the melt.</summary>
    float lastS = -1;

    public void Init(SceneObject parent, float at)
    {
        Object.SetParent(parent);
        x = at;
        // ArchW is only half the arch's width, but ArchH its whole height.
        var half = new Vector2(ArchW + PAD_SIDE, (ArchH + PAD_TOP + PAD_LOW) / 2);
        glow = GlassRay.Quad(Object, "melt glow", ORDER_GLOW, GlassRay.Mode.Melt, seed: 0);
        (glow.Object.Position, glow.Object.Z, glow.Object.Scale) = (new(x, half.Y - PAD_LOW), GLOW_Z, 2 * half);
        Set("_Len", half.X);
        Set("_Wid", half.Y);
        Set("_Floor", half.Y - PAD_LOW);
        Set("_ArchW", ArchW);
        Set("_ArchH", ArchH);
        var paint = PixelSparks.Paint();
        OwnedAssets.Hold(Object, paint);
        drops = new(Object, "melt drop", DROPS, ORDER_DROPS, paint, glow.Sprite, DROP_STEPS, DROP_AT, DROP_GRAVITY, DROP_DRAG);
    }

    void Set(string name, float value) => glow.Material.Values.Set(name, value);

    /// <summary>Shows the melt at a frame of the plug.</summary>
    /// <param name="frame">Frame of the plug; negative to show nothing.</param>
    public void Step(float frame, float dt)
    {
        drops.Step(dt);
        if (frame < 0)
        {
            (glow.Enabled, tail, lastS) = (false, 0, -1);
            return;
        }
        float step = Math.Min(frame / (MeltN - 1), 1) * STEPS;
        if (lastS < 0) Sfx.At("glass_plug_melt", x);
        if (lastS < SPREAD_AT && step >= SPREAD_AT) Sfx.At("glass_puddle_spread", x);
        lastS = step;
        if (step >= STEPS) tail += dt;
        glow.Enabled = tail < TAIL;
        if (glow.Enabled) Glow(step, dt);
    }

    /// <summary>Shows the glow at a step of the melt, and throws the drops and bubbles that are due.</summary>
    void Glow(float step, float dt)
    {
        float sunk = Maths.Share(SINK_AT, COOL_AT, step), melt = Ease.Smooth(sunk),
            cool = Ease.Smooth(Maths.Share(COOL_AT, STEPS, step));
        float front = Maths.Lerp(ArchH, LOWEST, melt), bowl = BOWL * Maths.Sin(Maths.PI * Math.Min(1, 1.2f * melt));
        float spread = step < SPREAD_AT ? 0 : Maths.Smooth(PUDDLE, PUDDLE_END, (step - SPREAD_AT) / SPREAD_STEPS);
        Set("_Power", Ease.Smooth(step / 1.5f) * (1 - Ease.Smooth(tail / TAIL)));
        Set("_Pre", step < COOL_AT + 1 ? Ease.Smooth(step / (SINK_AT - 1)) : 1 - 0.8f * cool);
        Set("_Melt", melt);
        Set("_Front", front);
        Set("_Bowl", bowl);
        Set("_Spread", spread);
        Set("_Cool", cool);
        Set("_Clock", WorldTime.Now);

        if (step is >= SINK_AT and < COOL_AT) splashAcc += dt * SPLASH_RATE * Maths.Sin(0.15f + 0.9f * Maths.PI * sunk);
        if (step is >= SPREAD_AT and < CALM_AT) bubbleAcc += dt * BUBBLE_RATE * (1 - cool);
        for (; splashAcc >= 1; splashAcc--) Splash(Vary(-28, 28) / ArchW, front, bowl);
        for (; bubbleAcc >= 1; bubbleAcc--) Bubble(Vary(2 - spread, spread - 2), cool);
    }

    /// <param name="side">Place across the arch, from −1 to 1.</param>
    void Splash(float side, float front, float bowl) => drops.Emit(new(x + side * ArchW, front - bowl * (1 - side * side)),
        new(Vary(-35, 35) + 25 * side, Vary(40, 90)), Vary(0.7f, 1.2f), big: SharedRandom.Chance(0.55f), splash: true);

    /// <summary>Throws the drop of a bubble that bursts in the puddle.</summary>
    /// <param name="cool">How far the glass has cooled, from 0 to 1: the drop begins darker and lasts less.</param>
    void Bubble(float dx, float cool) =>
        drops.Emit(new(x + dx, 2), new(Vary(-12, 12), Vary(18, 38)), Vary(0.35f, 0.55f), big: false, splash: true,
            startU: 0.5f * cool + 0.15f);
}
