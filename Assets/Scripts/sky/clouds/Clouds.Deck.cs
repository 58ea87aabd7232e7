namespace Tarnwel;

// Under a heavy cover three endless layers come down one after another, with a plain fill above them.
public sealed partial class Clouds
{
    const int ORDER_DECK = -70;
    const float Z_DECK = 2, TINT_DECK = 0.9f, FLASH_DECK = 0.95f;

    /// <summary>The cover at which the deck is wanted, and below which it leaves again.</summary>
    const float DECK_ON = 0.75f, DECK_OFF = 0.7f;

    /// <summary>Seconds in which it comes down, and in which dust hides it.</summary>
    const float DECK_TIME = 20, DECK_DUST_TIME = 6;

    /// <summary>Its lowest line when it is just wanted and under a full cover; and where it waits out of sight.</summary>
    const float DECK_DOWN_HI = 221, DECK_DOWN_LO = 193, DECK_UP = 310;

    /// <summary>The share of the deck's way that one layer takes, and the share of its own in which it fades in.</summary>
    const float DECK_SPAN = 0.6f, DECK_FADE_IN = 0.5f;

    /// <summary>Pixels per second without any wind.</summary>
    const float DECK_CREEP = 0.5f;

    /// <summary>
    /// Pixels below the first layer's top at which the fill begins, and pixels of the sky's lift between which it fades.
    /// </summary>
    const float FILL_UNDER = 48, FILL_GONE_FROM = 250, FILL_GONE_AT = 1300, FILL_HIGH = 20000;

    /// <summary>The colour in which the first layer's picture ends.</summary>
    static readonly Color DECK_TOP = new Color32(150, 150, 134);

    /// <param name="Sink">How far its picture hangs below its line.</param>
    /// <param name="Rise">How far above the deck's lowest line it stops.</param>
    /// <param name="Drift">Pixels per second in a full wind.</param>
    /// <param name="Begins">The share of the deck's way at which it starts.</param>
    sealed record DeckKind(string Sheet, float Sink, float Rise, float K, float Drift, float Shade, float Begins);

    static readonly DeckKind[] DECK_LAYERS =
    [
        new("cloud_deck_0", 49, 34, 0.02f,  2.5f, 1,     0),
        new("cloud_deck_1", 14, 16, 0.035f, 4,    0.93f, 0.2f),
        new("cloud_deck_2", 16, 0,  0.05f,  6,    0.85f, 0.4f),
    ];

    sealed class DeckLayer
    {
        public DeckKind Kind;
        public SpriteRenderer Sr;
        public float Drift, Y = DECK_UP;
    }

    readonly DeckLayer[] decks = new DeckLayer[DECK_LAYERS.Length];
    SpriteRenderer deckFill;

    /// <summary>How far the deck has come down, and how much of it the dust lets through.</summary>
    float deckK, deckA;
    bool deckWant;

    void BuildDeck()
    {
        for (int i = 0; i < decks.Length; i++)
        {
            var kind = DECK_LAYERS[i];
            decks[i] = new() { Kind = kind, Sr = Picture($"deck_{i}", ORDER_DECK + i, Z_DECK - Z_STEP * i, Tex.One(kind.Sheet)) };
        }
        deckFill = Picture("deck_top", ORDER_DECK, Z_DECK + Z_STEP / 2, PixelSparks.Pixel(default));
    }

    void Canopy(float dt, Weather wx, float dustK)
    {
        deckWant = wx.Cloud >= (deckWant ? DECK_OFF : DECK_ON);
        deckK = Maths.Toward(deckK, deckWant ? 1 : 0, dt / DECK_TIME);
        deckA = Maths.Toward(deckA, dustK, dt / DECK_DUST_TIME);
        float lowest = Maths.Smooth(DECK_DOWN_HI, DECK_DOWN_LO, Maths.Share(DECK_ON, 1, wx.Cloud));
        foreach (var layer in decks)
        {
            float down = Maths.Clamp01((deckK - layer.Kind.Begins) / DECK_SPAN), alpha = deckA * Ease.Smooth(down / DECK_FADE_IN);
            layer.Y = Maths.Smooth(DECK_UP, lowest + layer.Kind.Rise, down);
            layer.Sr.Enabled = alpha > FAINT && layer.Sr.Sprite.Lives();
            if (!layer.Sr.Enabled) continue;
            layer.Drift += (layer.Kind.Drift * wx.WindNow + DECK_CREEP) * dt;
            layer.Sr.Color = Shade(TINT_DECK * layer.Kind.Shade, wx.Flash * FLASH_DECK, alpha);
        }
        var top = decks[0].Sr;
        deckFill.Enabled = top.Enabled;
        if (!top.Enabled) return;
        deckFill.Color =
            top.Color * DECK_TOP.WithAlpha(1 - Ease.Smooth(Maths.Share(FILL_GONE_FROM, FILL_GONE_AT, World.SkyLift)));
    }

    /// <summary>The strip jumps by whole tiles, so its picture glides on.</summary>
    void PlaceDeck(DeckLayer layer, in SkyEye eye, float anchor, float viewHalf, float drop)
    {
        var tile = layer.Sr.Sprite.Bounds;
        float s = eye.Scale, step = s * tile.W, wide = tile.W * MathF.Ceiling(2 * viewHalf / step + 2);
        var origin = eye.Spot(layer.Drift - anchor * layer.Kind.K, layer.Y - layer.Kind.Sink, drop);
        float left = origin.X + step * MathF.Floor((eye.At.X - viewHalf - origin.X) / step);
        layer.Sr.TiledSize = new(wide, tile.H);
        layer.Sr.Object.Position = new Vector2(left, origin.Y) + s * layer.Sr.TiledSize * layer.Sr.Sprite.Pivot;
        layer.Sr.Object.Scale = new(s);
        if (layer != decks[0]) return;
        deckFill.Object.Position = new(eye.At.X - s * wide / 2, origin.Y + s * (tile.H - FILL_UNDER));
        deckFill.Object.Scale = new(s * wide, FILL_HIGH);
    }
}
