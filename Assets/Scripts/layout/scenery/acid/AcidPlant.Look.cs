namespace Tarnwel;

// The fruit throbs, glows and steams; the plant without it sags and fades.
public sealed partial class AcidPlant
{
    /// <summary>Frames per second of the throbbing fruit, and frames in one throb.</summary>
    const float FRUIT_FPS = 10, PULSE_FRAMES = 8;

    /// <summary>A rocked fruit: pixels of its swing, seconds for which it swings, and swings per second.</summary>
    const float SWAY_PX = 2, SWAY_TIME = 1.1f, SWAY_HZ = 2.6f;

    /// <summary>The glow's radius, and its strength in full light and in darkness.</summary>
    const float GLOW_R = 9, GLOW_DAY = 0.14f, GLOW_NIGHT = 0.38f;

    /// <summary>Seconds between two puffs of vapour.</summary>
    const float VAPOR_MIN = 1.4f, VAPOR_MAX = 3.6f;

    /// <summary>The height of the middle of a fruit that has no sheet.</summary>
    const float FRUIT_MID_Y = 4.6f;

    /// <summary>Pixels by which the fruit lies in the snow.</summary>
    const float SNOWED_IN = 2;

    const int L_FRUIT = L_MAIN + 1;

    /// <summary>GLOW: the fruit's light. STUB, STUB_LIT: the plain fruit that is drawn when its sheet is missing.</summary>
    static readonly Color GLOW = new(0.62f, 1, 0.24f), STUB = new(0.55f, 0.86f, 0.2f), STUB_LIT = new(0.9f, 1, 0.55f);

    SpriteRenderer fruit;
    Sprite[] fruitF, flatF;

    /// <summary>Frames that the fruit has throbbed.</summary>
    float fruitT;

    /// <summary>Seconds since the fruit was rocked.</summary>
    float swayT = float.PositiveInfinity;

    /// <summary>Seconds until the next puff.</summary>
    float vaporT;

    /// <summary>Side to which the fruit swings first, −1 or 1.</summary>
    int swayDir = 1;

    /// <summary>True for a fruit that lies pressed flat beside its plant. Only a saved party can bring one.</summary>
    bool flat;

    /// <summary>Height at which the fruit lies.</summary>
    float FruitY => Maths.Round(SnowCore.Carry(FruitX, SNOWED_IN));
    Vector2 FruitMid => fruit.Lives() ? fruit.Bounds.Center : new(FruitX + Sway(), FruitY + FRUIT_MID_Y);

    public override void SetBand(int band)
    {
        base.SetBand(band);
        if (fruit.Lives()) fruit.Order = band + L_FRUIT;
    }

    void MakeFruit()
    {
        (fruitF, flatF) = (Tex.Maybe("acid_fruit"), Tex.Maybe("acid_fruit_flat"));
        (fruitT, vaporT) = (Vary(0, PULSE_FRAMES), Vary(VAPOR_MIN, VAPOR_MAX));
        if (fruitF == null) return;
        fruit = Object.AddSprite("fruit", World.LitMaterial, Band + L_FRUIT, fruitF[0], new(FRUIT_AT[Variant], 0));
        LightCore.Attach(fruit, offset: 1, "acid_fruit", "acid_fruit_flat");
    }

    void ShowRipe(float dt)
    {
        fruitT += FRUIT_FPS * dt;
        swayT += dt;
        if (P == null || P.Unseen(Pos, 2 * HALF, 2 * HALF)) return;
        if (fruit.Lives())
        {
            fruit.Sprite = fruitF[(int)fruitT % fruitF.Length];
            fruit.Object.LocalPosition = new(FRUIT_AT[Variant] + Sway(), FruitY);
        }
        Shine();
        Vapor(dt);
    }

    float Sway()
    {
        if (swayT >= SWAY_TIME) return 0;
        return Maths.Round(Maths.Cos(2 * Maths.PI * SWAY_HZ * swayT) * SWAY_PX * Ease.InQuad(1 - swayT / SWAY_TIME) * swayDir);
    }

    void Shine()
    {
        float pulse = Maths.Sin(2 * Maths.PI * fruitT / PULSE_FRAMES) * 0.5f + 0.5f;
        float strength = Maths.Lerp(0.75f, 1, pulse) * Maths.Lerp(GLOW_DAY, GLOW_NIGHT, LightCore.Dark(FruitX));
        P.Glow(FruitMid, Maths.Lerp(0.9f, 1.1f, pulse) * GLOW_R, GLOW.WithAlpha(strength), Band + L_GLOW);
        if (fruit.Lives()) return;

        // Without its sheet the fruit must still be seen.
        float left = Maths.Round(FruitX + Sway()) - 3, low = FruitY;
        P.Rect(new(left + 1, low), new(5, 4), STUB, Band + L_FRUIT);
        P.Rect(new(left, low + 1), new(7, 2), STUB, Band + L_FRUIT);
        P.Rect(new(left + 2, low + 2), Vector2.One, Color.Lerp(STUB, STUB_LIT, pulse), Band + L_FRUIT + 1, unlit: true);
    }

    void Vapor(float dt)
    {
        if ((vaporT -= dt) > 0) return;
        vaporT = Vary(VAPOR_MIN, VAPOR_MAX);
        Motes.Emit(FruitMid + new Vector2(Vary(-2, 2), 2), vel: new(Vary(-3, 3), Vary(7, 13)), life: Vary(0.9f, 1.5f),
            AcidHiss.VAPOR.WithAlpha(Vary(0.18f, 0.3f)), size: 1.2f, Motes.Look.Puff, accel: new(0, 5), drag: 1.2f, grow: 2.4f,
            order: Band + L_GEAR);
    }

    void ShowWilting()
    {
        SagFrame(Ease.Smooth(Wilted / SAG_SHARE));
        var color = Color.White.WithAlpha(1 - Ease.Smooth((Wilted - SAG_SHARE) / (1 - SAG_SHARE)));
        if (Spr.Lives()) Spr.Color = color;
        if (!fruit.Lives()) return;
        fruit.Enabled = flat;
        if (flat) (fruit.Sprite, fruit.Color) = (flatF[^1], color);
    }

    /// <summary>
    /// Shows how far the plant has sagged, 0 to 1. Its first frame is the ripe plant, all others are its sagging.
    /// </summary>
    void SagFrame(float k) => Frame = Math.Min(1 + Maths.FloorInt((Frames - 1) * k), Frames - 1);
}
