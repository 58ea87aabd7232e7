namespace Tarnwel;

/// <summary>
/// The tree's oxygen goes into the sky: pollen gathers in seven vents of the crown, which turn blue and burst into clouds, rings
/// and a gale, and a blue bloom spreads behind it all. The object then discards itself.
/// </summary>
public sealed partial class Oxygen : Component
{
    const int VENTS = 7;

    static readonly Color LEAF = new(0.42f, 0.95f, 0.5f), LEAF_PALE = new(0.72f, 1, 0.76f),
        SKY = new(0.55f, 0.82f, 1), SKY_PALE = new(0.82f, 0.95f, 1);

    static GameConfig.TreeCfg Cfg => GameConfig.I.tree;
    static Painter P => Painter.I;

    /// <summary>Seconds of the ceremony. The bloom may outlast it.</summary>
    static float Life => Math.Max(3, Cfg.oxyTime);

    /// <summary>Share of the ceremony after which the pollen is gathered in the vents.</summary>
    static float GatheredAt => Math.Clamp(Cfg.oxyGather, 0.05f, 0.7f);

    /// <summary>Greatest value of <see cref="BlueAt"/>. With some settings the ceremony would otherwise end before its sound.</summary>
    const float LATEST_BLUE = 0.9f;

    /// <summary>Share of the ceremony after which the vents are all blue, the first rings spread and the sound begins.</summary>
    static float BlueAt => Math.Min(GatheredAt + Math.Clamp(Cfg.oxyFacet, 0.05f, 0.5f), LATEST_BLUE);

    /// <summary>
    /// SpreadK, RiseK, SizeK: factors for how far the clouds spread and rise, and for their size. WaveK: pixels by which they sway.
    /// </summary>
    static float SpreadK => Math.Max(0.2f, Cfg.oxySpread);
    static float RiseK => Math.Max(0.2f, Cfg.oxyRise);
    static float WaveK => Math.Max(0, Cfg.oxyWave);
    static float SizeK => Math.Max(0.2f, Cfg.oxySize);

    /// <summary>Places of the vents, seen from the crown's middle.</summary>
    readonly Vector2[] vents = new Vector2[VENTS];

    /// <summary>Place of the crown's middle in the world.</summary>
    Vector2 crown;

    /// <summary>Pixels: the crown's radius, and the height over which clouds and gale spread.</summary>
    float crownR, rise;

    /// <summary>Time since the ceremony began, as a share of its length; above 1 while the bloom outlasts it.</summary>
    float passed;

    /// <summary>True once the sound of the release has begun.</summary>
    bool sounded;

    /// <param name="at">Middle of the crown; <paramref name="r"/> is its radius.</param>
    /// <param name="height">Pixels of height over which clouds and gale spread.</param>
    /// <param name="back">The sorting order of the blue bloom.</param>
    public void Init(Vector2 at, float r, float height, int back)
    {
        (crown, crownR, rise, bloomOrder) = (at, Math.Max(12, r), Math.Max(60, height), back);
        for (int i = 0; i < VENTS; i++)
        {
            float angle = 2 * Maths.PI * i / VENTS + Vary(-0.3f, 0.3f);
            float off = i == 0 ? 0.15f : Vary(0.45f, 0.95f);
            // None hangs in the air below the crown.
            vents[i] = new Vector2(Maths.Cos(angle), Math.Max(0.78f * Maths.Sin(angle), -0.2f)) * off * crownR;
        }
        MakeMotes();
        MakeGale();
        MakeGas();
    }

    protected override void OnFrame()
    {
        passed += Time.Delta / Life;
        if (P == null || passed >= End)
        {
            Object.Discard();
            return;
        }
        if (passed >= BlueAt && !sounded)
        {
            sounded = true;
            Sfx.At("oxygen", crown.X);
        }
        DrawMotes();
        DrawVents();
        Blow(Time.Delta);
        ShineOnTree();
        DrawRings();
        DrawGale();
        DrawBloom();
    }

    static void Glow(Vector2 at, float r, Color tint, float alpha, int order) => P.Glow(at, r, tint.WithAlpha(alpha), order);
    static void Box(Vector2 at, float w, float h, Color tint, float alpha, int order) =>
        P.Rect(at, new(w, h), tint.WithAlpha(alpha), order, unlit: true);

    /// <summary>Draws a glittering grain: a cross of two lines.</summary>
    static void Star(Vector2 at, float side, Color tint, float alpha, int order)
    {
        Box(at - new Vector2(side / 2, 0), side, 1, tint, alpha, order);
        Box(at - new Vector2(0, side / 2), 1, side, tint, alpha, order);
    }
}
