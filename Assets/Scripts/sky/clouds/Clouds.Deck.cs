namespace Tarnwel;

// Under a heavy cover three endless layers of cloud come down one after another, with a plain fill above them.
public sealed partial class Clouds
{
    const int ORDER_DECK = -70;

    /// <summary>Depth of the first layer. Of clouds with the same sorting order, the one with less depth is in front.</summary>
    const float Z_DECK = 2;

    /// <summary>Grey of the deck, and how far lightning turns it white, 0 to 1.</summary>
    const float TINT_DECK = 0.9f, FLASH_DECK = 0.95f;

    /// <summary>Cloud cover, 0 to 1, at which the deck comes down, and below which it leaves again.</summary>
    const float DECK_ON = 0.75f, DECK_OFF = 0.7f;

    /// <summary>Seconds in which the deck comes down or leaves, and in which dust hides it or gives it back.</summary>
    const float DECK_TIME = 20, DECK_DUST_TIME = 6;

    /// <summary>
    /// Height at which the lowest layer hangs under the lightest cover that brings the deck (DECK_ON), and under a full one. All
    /// heights of the deck are those in the usual view, from the ground.
    /// </summary>
    const float DECK_DOWN_HI = 221, DECK_DOWN_LO = 193;

    /// <summary>Height at which the deck waits out of sight.</summary>
    const float DECK_UP = 310;

    /// <summary>Share of the deck's way down for which a single layer moves.</summary>
    const float DECK_SPAN = 0.6f;

    /// <summary>Share of a layer's own way in which it fades in.</summary>
    const float DECK_FADE_IN = 0.5f;

    /// <summary>Pixels per second at which the deck drifts without any wind.</summary>
    const float DECK_CREEP = 0.5f;

    /// <summary>Pixels below the first layer's top at which the plain fill begins.</summary>
    const float FILL_UNDER = 48;

    /// <summary>
    /// Pixels that the view has risen into the sky when the fill begins to fade, and when it is gone. Meanwhile a flight's own
    /// sky takes over.
    /// </summary>
    const float FILL_GONE_FROM = FlightSky.FROM, FILL_GONE_AT = FlightSky.FULL;

    /// <summary>Height of the fill in pixels.</summary>
    const float FILL_HIGH = 20000;

    /// <summary>Colour of the fill: that of the top row in the first layer's picture.</summary>
    static readonly Color DECK_TOP = new Color32(150, 150, 134);

    /// <param name="Sink">Pixels that the picture's lower edge hangs below the layer's height.</param>
    /// <param name="Rise">Pixels above the lowest layer at which this one stops.</param>
    /// <param name="Parallax">Share of the camera's movement by which the layer shifts on the screen.</param>
    /// <param name="Drift">Pixels per second in a full wind.</param>
    /// <param name="Shade">Factor on the layer's brightness.</param>
    /// <param name="Begins">Share of the deck's way down at which the layer starts, at most 1 − DECK_SPAN.</param>
    sealed record DeckKind(string Sheet, float Sink, float Rise, float Parallax, float Drift, float Shade, float Begins);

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

        /// <summary>Drift: pixels that the layer has drifted so far. Y: height at which it hangs.</summary>
        public float Drift, Y = DECK_UP;
    }

    readonly DeckLayer[] decks = new DeckLayer[DECK_LAYERS.Length];
    SpriteRenderer deckFill;

    /// <summary>How far the deck has come down, 0 to 1.</summary>
    float deckK;

    /// <summary>Opacity that dust leaves to the deck, 0 to 1.</summary>
    float deckA;

    /// <summary>True while the cover is heavy enough for the deck.</summary>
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

    /// <summary>Moves the deck down or up, and tints it.</summary>
    /// <param name="dustK">Opacity that dust leaves to clouds: 1 in clear air, 0 in thick dust.</param>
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
        deckFill.Enabled = decks[0].Sr.Enabled;
    }

    /// <summary>Places a layer in the current view. Its strip moves by whole tiles, so that the picture seems endless.</summary>
    /// <param name="anchor">X of this machine's own camera, against which the layer shifts in every view.</param>
    /// <param name="viewHalf">Half the view's width in pixels of the world.</param>
    /// <param name="drop">Pixels by which the clouds hang lower: the view has risen, or is the lower half of a screen.</param>
    void PlaceDeck(DeckLayer layer, in SkyEye eye, float anchor, float viewHalf, float drop)
    {
        var tile = layer.Sr.Sprite.Bounds;
        float s = eye.Scale, step = s * tile.W, wide = tile.W * MathF.Ceiling(2 * viewHalf / step + 2);
        var origin = eye.Spot(layer.Drift - anchor * layer.Kind.Parallax, layer.Y - layer.Kind.Sink, drop);
        float left = origin.X + step * MathF.Floor((eye.At.X - viewHalf - origin.X) / step);
        layer.Sr.TiledSize = new(wide, tile.H);
        layer.Sr.Object.Position = new Vector2(left, origin.Y) + s * layer.Sr.TiledSize * layer.Sr.Sprite.Pivot;
        layer.Sr.Object.Scale = new(s);
        if (layer != decks[0]) return;

        // Whoever flies sees what lies above the clouds, while his partner still stands below them.
        float gone = Ease.Smooth(Maths.Share(FILL_GONE_FROM, FILL_GONE_AT, Math.Max(World.SkyLiftNow, World.LiftNow)));
        deckFill.Color = layer.Sr.Color * DECK_TOP.WithAlpha(1 - gone);
        deckFill.Object.Position = new(eye.At.X - s * wide / 2, origin.Y + s * (tile.H - FILL_UNDER));
        deckFill.Object.Scale = new(s * wide, FILL_HIGH);
    }
}
