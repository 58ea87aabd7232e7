namespace Tarnwel;

// How a crawling wreck looks: body, arm, aura and price, which is the energy that revives the robot, shown as dots. The metal dulls
// as the time for a rescue runs out.
public partial class Crawler
{
    /// <summary>Places in the drawing order, counted from the wreck's sorting band.</summary>
    const int L_ARM_BACK = 4, L_BODY = 5, L_ARM_FRONT = 6, L_AURA = 7;

    /// <summary>Pixels: size of the dots that show the price, and from one to the next.</summary>
    const float NEED_SIZE = 2, NEED_STEP = 3;

    /// <summary>Seconds in which the dots of the price fade in or out.</summary>
    const float PIPS_FADE = 0.5f;

    /// <summary>Pixels by which the arm is pulled back when it is tucked away.</summary>
    const float ARM_TUCK = 8;

    /// <summary>Pixels by which the wreck sinks into snow.</summary>
    const float SNOWED_IN = 2;

    /// <summary>Pixels up and down by which a body shakes that scrapes over the ground.</summary>
    const float SCRAPE_AMP = 0.5f;

    /// <summary>Colour of the metal while all the time for a rescue is left; it turns into FADING as that runs out.</summary>
    public static readonly Color ALIVE = new(0.86f, 0.86f, 0.9f);
    static readonly Color FADING = new(0.64f, 0.64f, 0.7f), DEAD = new(0.45f, 0.45f, 0.5f), WHITE_HOT = new(1, 0.96f, 0.86f);

    /// <summary>Parent of body and arm, by which both are mirrored.</summary>
    SceneObject root;
    SpriteRenderer arm;
    Sprite[] armFrames, dieFrames;
    CrawlerAura aura;

    /// <summary>Half the body's width, and its height, in pixels.</summary>
    float hullHalf, hullH;

    /// <summary>
    /// All from 0 to 1. appear: opacity as the wreck comes into view. fade: opacity as it vanishes. hot: how much it glows. deadK: how
    /// much it has darkened. armIn: how far the arm has come out; 0 is tucked away. pipsA: opacity of the price.
    /// </summary>
    float appear = 1, fade = 1, hot, deadK, armIn, pipsA;

    /// <summary>scrapeK: how hard the body scrapes over the ground, 0 to 1. scrapeT: clock of its shaking.</summary>
    float scrapeK, scrapeT;

    /// <param name="bodySheet">Sheet of the robot's body, which is shown if the wreck's own is missing.</param>
    void Dress(string bodySheet)
    {
        var body = Tex.Maybe(kind.Sheet);
        if (body == null) Missing(kind.Sheet, $"кадр покоя корпуса «{bodySheet}»");
        root = new SceneObject("body", Object);
        MakeSprite(body ?? Tex.Frames(bodySheet), Band + L_BODY).Object.SetParent(root, keepWorld: false);
        Spr.Material = Pallor.Thawing;
        if (Spr.Sprite.Lives()) (hullHalf, hullH) = (Spr.Sprite.Rect.W / 2f, Spr.Sprite.Rect.H);

        (armFrames, dieFrames) = (Tex.Maybe(kind.ArmSheet), Tex.Maybe(Biomes.Current.Tinted(kind.Sheet + "_die")));
        if (armFrames == null)
        {
            Missing(kind.ArmSheet, "рука развалин героя");
            (kind, armFrames) = (WithHeroArm(kind), Tex.Frames(ARM_FALLBACK));
        }
        arm = root.AddSprite("arm", World.LitMaterial, Band + (kind.ArmFront ? L_ARM_FRONT : L_ARM_BACK), shown: false);
    }

    protected override float SnowLift => Maths.Round(SnowCore.Carry(X, SNOWED_IN));

    void Place()
    {
        float y = SnowLift + bodyY - sink + SCRAPE_AMP * scrapeK * (2 * Maths.Perlin(scrapeT, 3.7f) - 1);
        Spr.Object.LocalPosition = new(shift, y);
        if (armFrames.Length == 0) return;
        (arm.Sprite, var at) = ArmPose(kind, armFrames, crawlU, (handX - X) * Facing, shift);
        arm.Object.LocalPosition = at + new Vector2(-ARM_TUCK * (1 - Ease.Smooth(armIn)), y);
    }

    void Paint()
    {
        var metal = phase == Phase.Crumble && dieFrames != null ? Color.White : Color.Lerp(FADING, ALIVE, Life);
        if (CanBeRescued)
        {
            float flicker = 0.93f + 0.14f * Maths.Perlin(2.2f * WorldTime.Now, 0.01f * X + 0.37f);
            metal = new(metal.R * flicker, metal.G * flicker, metal.B * flicker);
        }
        metal = Color.Lerp(Color.Lerp(metal, DEAD, deadK), WHITE_HOT, hot);
        Spr.Color = metal.WithAlpha(appear * fade);
        arm.Color = metal.WithAlpha(appear * fade * Ease.Smooth(armIn));
        arm.Enabled = arm.Color.A > 0.01f;
    }

    void DrawNeed()
    {
        if (pipsA <= 0.01f) return;
        Vector2 exact = Spr.Object.Position, whole = Maths.Round(exact);
        Beacon.NeedPips(whole + new Vector2(kind.Need.X * Facing, kind.Need.Y), Cost, paid, NEED_SIZE, NEED_STEP,
            Band + L_ARM_FRONT, pipsA * appear * fade, drift: exact - whole);
    }

    void Shimmer(float dt)
    {
        if (P == null || P.Unseen(Pos, 2 * hullHalf, 2 * hullH)) return;
        aura ??= NewAura();
        aura.Tick(dt, WorldTime.Now, power: 0.35f + 0.65f * Life);
    }

    CrawlerAura NewAura()
    {
        var made = new CrawlerAura(kind.Weapon)
        {
            Cell = point => Spr.Object.Position + point * new Vector2(Facing, 1) - new Vector2(0.5f),
            Px = (cell, color, layer) => P.Rect(cell, Vector2.One, color, Band + L_AURA + layer, unlit: true),
            Line = (a, b, color, layer) => P.PixelLine(a, b, color, Band + L_AURA + layer, unlit: true),
            Spark = (at, speed, life, color) => Motes.Emit(at, speed, life, color, size: 1,
                accel: new(0, -CrawlerAura.SPARK_FALL), drag: CrawlerAura.SPARK_DRAG, twinkle: CrawlerAura.SPARK_TWINKLE,
                order: Band + L_AURA, unlit: true, floor: Pos.Y + 0.5f),
        };
        made.Build(Spr.Sprite);
        return made;
    }
}
