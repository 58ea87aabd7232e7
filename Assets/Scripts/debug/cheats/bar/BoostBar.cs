namespace Tarnwel;

/// <summary>A thin line under the developers' bar that shows how much boost the first player has left.</summary>
public sealed class BoostBar : Component
{
    const float HEIGHT = 1;

    /// <summary>
    /// How fast the line follows the boost. FOLLOW: share of the difference per second. FOLLOW_MIN: its minimum speed, as a share
    /// of the full line per second.
    /// </summary>
    const float FOLLOW = 7, FOLLOW_MIN = 0.5f;

    /// <summary>Share of the locked boost's colour that comes or goes per second.</summary>
    const float LOCK_RATE = 4;

    /// <summary>Width below which the line isn't drawn.</summary>
    const float LEAST_WIDTH = 0.5f;

    /// <summary>Seconds from one flash to the next while the boost is locked.</summary>
    const float FLASH_GAP = 1.4f;

    /// <summary>Seconds that a flash takes.</summary>
    const float FLASH_TIME = 0.45f;

    /// <summary>How fast the acid's colours change, in radians per second.</summary>
    const float ACID_RATE = 3.1f;

    /// <summary>How far a boost and a flash brighten the line, from 0 to 1.</summary>
    const float BOOST_SPARK = 0.35f, FLASH_SPARK = 0.8f;

    /// <summary>
    /// EMPTY, EMPTY_DENY: what is used up, and its flashes while the boost is locked. LIVE, DEAD: what is left, free or locked.
    /// SPARK: what the line brightens to. ACID_GREEN, ACID_GOLD: what is left wavers between them while acid feeds the flame.
    /// </summary>
    static readonly Color
        EMPTY      = new(0.02f, 0.02f, 0.03f, 0.92f),
        EMPTY_DENY = new(0.34f, 0.05f, 0.05f, 0.95f),
        LIVE       = new(0.35f, 0.95f, 1),
        DEAD       = new(1, 0.3f, 0.22f),
        SPARK      = new(1, 0.86f, 0.72f),
        ACID_GREEN = new(0.5f, 1, 0.16f),
        ACID_GOLD  = new(1, 0.9f, 0.2f);

    UiObject fill;
    Image fillImg, backImg;

    /// <summary>Share of the line that is filled.</summary>
    float shown = 1;

    /// <summary>How far the line has turned to the red of a locked boost, from 0 to 1.</summary>
    float lockK;

    /// <summary>Seconds since a flash began.</summary>
    float flashT;

    public static BoostBar Attach(UiObject row)
    {
        var strip = new UiObject("boost", row)
        {
            AnchorMin = Vector2.Zero, AnchorMax = new(1, 0), Pivot = new(0.5f, 1), Place = Vector2.Zero, Size = new(0, HEIGHT),
        };
        var bar = strip.Add<BoostBar>();
        bar.backImg = Layer(strip, "empty", EMPTY);
        bar.fillImg = Layer(strip, "left", LIVE);
        bar.fill = bar.fillImg.Box;
        return bar;
    }

    static Image Layer(UiObject strip, string name, Color color)
    {
        var layer = CheatIcons.Rect(strip, name, color);
        layer.Stretch();
        return layer.Get<Image>();
    }

    protected override void OnFrame()
    {
        var hero = Cheats.ShowBoost ? World.I.Alive()?.hero.Alive() : null;
        backImg.Enabled = hero is { Vacant: false };
        if (!backImg.Enabled)
        {
            fillImg.Enabled = false;
            return;
        }
        float dt = Time.RealDelta, left = Maths.Clamp01(hero.BoostLeft);
        shown = Maths.Toward(shown, left, Math.Max(FOLLOW * Math.Abs(left - shown), FOLLOW_MIN) * dt);
        lockK = Maths.Toward(lockK, hero.BoostLocked ? 1 : 0, LOCK_RATE * dt);
        float flash = Flash(dt);
        fillImg.Enabled = ((UiObject)Object).Rect.W * shown > LEAST_WIDTH;
        fill.AnchorMax = new(shown, 1);
        fillImg.Color = Color.Lerp(Tint(hero), Color.Lerp(DEAD, SPARK, FLASH_SPARK * flash), lockK);
        backImg.Color = Color.Lerp(EMPTY, EMPTY_DENY, flash * lockK);
    }

    float Flash(float dt)
    {
        flashT = lockK > 0.5f ? Maths.Repeat(flashT + dt, FLASH_GAP) : 0;
        return flashT < FLASH_TIME ? Maths.Sin(Maths.PI * flashT / FLASH_TIME) : 0;
    }

    static Color Tint(Protagonist hero)
    {
        var tint = LIVE;
        if (hero.AcidBoost > 0)
        {
            float gold = Maths.Clamp01(0.5f + 0.5f * Maths.Sin((float)(ACID_RATE * Time.RealNow % (2 * Maths.PI))));
            tint = Color.Lerp(tint, Color.Lerp(ACID_GREEN, ACID_GOLD, gold), Maths.Clamp01(hero.AcidBoost));
        }
        return hero.Boosting ? Color.Lerp(tint, SPARK, BOOST_SPARK) : tint;
    }
}
