namespace Tarnwel;

/// <summary>
/// What a traveller sees: a clear oval in the middle of his view, and crimson murk beyond it. Only his own camera draws it, and
/// it clears once he shares his picture with his partner.
/// </summary>
[RunOrder(AFTER_CAMERAS)]
public sealed class PortalScreen : Component
{
    /// <summary>Place in the order of updates, after the cameras.</summary>
    const int AFTER_CAMERAS = 900;

    /// <summary>Sorting orders of the murk, and of the blackout in front of it.</summary>
    internal const int ORDER = 30000, BLACK_ORDER = ORDER + 1;

    /// <summary>
    /// Size of the screen as a multiple of the view's, and size of its open oval as a multiple of what reaches the corners.
    /// </summary>
    const float OVERSIZE = 1.4f, PAST_CORNER = 1.05f;

    /// <summary>Strength up to which nothing is drawn.</summary>
    const float UNSEEN = 0.001f;

    /// <summary>Minimum half size of the oval, as a share of the view.</summary>
    const float SMALLEST = 0.01f;

    /// <summary>Remaining seconds of haze up to which it vanishes with the trip.</summary>
    const float SHORTEST_LINGER = 0.01f;

    /// <summary>Seconds in which the murk clears once both players share one picture.</summary>
    const float SHARING = 0.5f;

    /// <summary>Power of the curve by which the haze clears.</summary>
    const float CLEARING = 1.3f;

    static readonly int OVAL_ID = Shaders.Id("_Oval"), FX_ID = Shaders.Id("_Fx"), PX_ID = Shaders.Id("_Px");
    static readonly int SHAPE_ID = Shaders.Id("_Shape"), MURK_ID = Shaders.Id("_Murk"), DARK_ID = Shaders.Id("_Dark");

    /// <summary>A white square whose side is 1.</summary>
    [Lasting(Because.ASSET)] static Sprite unit;

    /// <summary>
    /// From 0 to 1: the haze, how dark the view is as the trip's time runs out, and the blackout over all. Without haze (K = 0)
    /// the other two show nothing.
    /// </summary>
    public float K, Dark, Blackout;

    /// <summary>Factor on the strength of the glitches.</summary>
    public float Jolt = 1;

    int seat;
    SpriteRenderer sr, black;
    Material mat;

    /// <summary>How far the oval has opened toward the corners, 0 to 1.</summary>
    float open;

    /// <summary>How far the murk may show, 0 to 1: not at all in a picture that the partner sees too.</summary>
    float own = 1;

    /// <summary>How clear the screen was when its trip ended, 0 to 1.</summary>
    float lingerFrom;

    /// <summary>Seconds after the trip until the screen is clear: those that are left (−1 during the trip), and all.</summary>
    float lingerLeft = -1, lingerTotal;

    static GameConfig.OutpostCfg Cfg => GameConfig.I.outpost;

    public static PortalScreen Make(SceneObject parent, int seat)
    {
        var screen = new SceneObject("PortalScreen", parent).Add<PortalScreen>();
        screen.Init(seat);
        return screen;
    }

    /// <summary>Sets how far the haze has cleared, 0 to 1.</summary>
    public void Fade(float cleared) => (open, K) = (Ease.Smooth(cleared), 1 - Maths.Pow(Maths.Clamp01(cleared), CLEARING));

    /// <summary>
    /// Lets the screen outlast its trip and clear by itself. Returns false if there is nothing left to clear: then it goes with
    /// the trip.
    /// </summary>
    /// <param name="from">How clear the screen is now, 0 to 1.</param>
    public bool Linger(float from, float seconds)
    {
        if (seconds <= SHORTEST_LINGER || from >= 1) return false;
        (lingerFrom, lingerLeft, lingerTotal, Jolt, Dark, Blackout) = (from, seconds, seconds, 1, 0, 0);
        Object.SetParent(World.I.Alive()?.Object);
        return true;
    }

    protected override void OnLate()
    {
        if (lingerLeft > 0)
        {
            lingerLeft -= Time.Delta;
            Fade(Maths.Lerp(1, lingerFrom, lingerLeft / lingerTotal));
            if (lingerLeft <= 0) Object.Discard();
        }
        var camera = World.I.Alive()?.ViewCamera(seat);
        bool shared = Seat.Two && World.I.Alive() is { ViewsSplit: false };
        own = Maths.Toward(own, shared ? 0 : 1, Time.Delta / SHARING);
        sr.Enabled = mat != null && camera.Lives() && own * K > UNSEEN;
        black.Enabled = sr.Enabled && Blackout > UNSEEN;
        black.Color = Color.Black.WithAlpha(own * Maths.Clamp01(Blackout));
        if (!sr.Enabled) return;
        var view = 2 * camera.HalfHeight * new Vector2(camera.Aspect, 1);
        (Object.Position, Object.Scale) = (camera.Object.Position, OVERSIZE * view);
        Feed(view);
    }

    void Init(int seatNo)
    {
        seat = seatNo;
        if (!unit.Lives()) unit = Sprite.Whole(Texture.White, new(0.5f), Texture.White.Width);
        if (Assets.Load<Material>("Materials/PortalScreen") is { } shared) OwnedAssets.Hold(Object, mat = new(shared));
        sr = Object.Add<SpriteRenderer>();
        (sr.Sprite, sr.Material, sr.SortingLayer, sr.Order, sr.Enabled) = (unit, mat, HeatHaze.FRONT, ORDER, false);
        black = Object.AddSprite("blackout", World.UnlitMaterial, BLACK_ORDER, unit, shown: false);
        black.SortingLayer = HeatHaze.FRONT;
        Object.Layer = black.Object.Layer = World.ViewOnlyLayer(seat);
    }

    /// <summary>
    /// Returns the clear oval's middle and half size, as shares of the view. On a split screen it lies in the player's half.
    /// </summary>
    (Vector2 Middle, Vector2 Half) Oval()
    {
        Vector2 middle = new(0.5f), half = new(Cfg.fxRx, Cfg.fxRy);
        if (World.I.SeatPart(seat, out var normal, out float shift) == World.PART_HALF)
        {
            float across = Math.Max(Vector2.Dot(Vector2.Abs(normal), Display.Size), 1);
            middle += normal * (0.25f + 0.5f * shift / across);
            half *= Vector2.One - Vector2.Abs(normal) / 2;
        }
        return (middle, Vector2.Max(half, new(SMALLEST)));
    }

    /// <summary>Gives the shader its values for a view of this size.</summary>
    void Feed(Vector2 view)
    {
        var (middle, half) = Oval();
        float corner = (Vector2.Max(middle, Vector2.One - middle) / half).Length();
        float grow = Maths.Lerp(1, PAST_CORNER * corner, open);
        float pattern = MathF.Floor(WorldTime.Now * PortalGlitchCover.PATTERN_RATE);
        mat.Values.Set(OVAL_ID, new Vector4(middle.X, middle.Y, grow * half.X, grow * half.Y));
        // The shader divides by the last value less 1, so that must stay above 0.
        mat.Values.Set(FX_ID, new Vector4(own * K, Jolt, pattern, Math.Max(corner / grow, 1 + UNSEEN)));
        mat.Values.Set(PX_ID, new Vector4(1 / view.X, 1 / view.Y, 0, 0));
        mat.Values.Set(SHAPE_ID, new Vector4(Cfg.fxRamp, Cfg.fxMurkFull, Cfg.fxBlur, Cfg.fxGlitch));
        mat.Values.Set(MURK_ID, Cfg.fxMurk);
        mat.Values.Set(DARK_ID, new Vector4(own * Dark, Cfg.darkCentre, 0, 0));
    }
}
