namespace Tarnwel;

/// <summary>
/// The gauge above a walker that a developer drags with the mouse: a chevron for each gear, on the side that it is pulled to.
/// </summary>
public sealed class DragGauge : Component
{
    const int ORDER = 9;

    /// <summary>Number of speeds, and so of chevrons on each side. SIDE and HEAT need an entry for each.</summary>
    const int GEARS = 4;

    /// <summary>Canvas units from one chevron's edge to the next one's, and from the hub's middle to the first chevron.</summary>
    const float GAP = 4, HUB_GAP = 6;

    /// <summary>Size of the hub in canvas units, and the units by which the gauge lies lower before it has faded in.</summary>
    const float HUB_W = 3, HUB_H = 9, SINK = 4;

    /// <summary>Pixels of the world from the walker's foot up to the gauge.</summary>
    const float HEAD = 92;

    /// <summary>
    /// Seconds in which the gauge fades in and out, in which a chevron lights up, and in which it shrinks from its swelling.
    /// </summary>
    const float SHOW_IN = 0.12f, SHOW_OUT = 0.2f, LIGHT = 0.14f, POP_TIME = 0.22f;

    /// <summary>Share by which a chevron swells as it lights up.</summary>
    const float POP = 0.4f;

    /// <summary>Strength of the outermost lit chevron's pulse, and half waves of it per second.</summary>
    const float BREATH = 0.14f, BREATH_HZ = 5;

    /// <summary>Light from which a chevron counts as fully lit.</summary>
    const float FULLY_LIT = 0.99f;

    /// <summary>Sizes of the chevrons in canvas units, from the inside out.</summary>
    static readonly float[] SIDE = [7, 9, 11, 13];
    static readonly Color[] HEAT = [new(0.37f, 0.88f, 1), new(1, 0.76f, 0.29f), new(1, 0.42f, 0.29f), new(1, 0.96f, 0.86f)];
    static readonly Color DIM = new(0.17f, 0.21f, 0.27f), HUB = new(0.78f, 0.86f, 0.95f), SHADE = new(0, 0, 0, 0.8f);
    static readonly Vector2 SHADE_AT = new(1, -1);

    /// <summary>One chevron: how far it is lit, shown, and swollen from lighting up, each 0 to 1.</summary>
    /// <param name="Gear">The speed from which on it is lit, from 1 for the innermost.</param>
    /// <param name="Side">−1 left of the hub, 1 right of it.</param>
    sealed record Wing(UiObject Box, Image Shade, Image Art, int Gear, int Side)
    {
        public float Lit, Seen, Pop;
    }

    readonly List<Wing> wings = [];
    Canvas canvas;
    UiObject root;
    Image hubArt, hubShade;

    /// <summary>How far the gauge has faded in, 0 to 1.</summary>
    float shown;

    public static DragGauge Create(SceneObject parent)
    {
        var gauge = new UiObject("DragGauge", parent).Add<DragGauge>();
        gauge.Build();
        return gauge;
    }

    void Build()
    {
        canvas = Object.Add<Canvas>();
        (canvas.Order, canvas.Scaling, canvas.Match) = (ORDER, CanvasScaling.WithScreen, 0.5f);
        root = new("body", Object) { AnchorMin = default, AnchorMax = default, Pivot = default, Size = default, Active = false };
        (hubShade, hubArt) = (Part("hubShade", root, SHADE_AT, new(HUB_W, HUB_H)), Part("hub", root, default, new(HUB_W, HUB_H)));
        var chevron = IconArt.Get("gauge_chevron", ink => ink.Path(0.2f, [0.28f, 0.84f, 0.74f, 0.5f, 0.28f, 0.16f]));
        for (int side = -1; side <= 1; side += 2)
        {
            float inner = HUB_GAP;
            for (int gear = 1; gear <= GEARS; gear++)
            {
                var size = new Vector2(SIDE[gear - 1]);
                var box = new UiObject("wing", root) { Size = size, Place = new((inner + size.X / 2) * side, 0) };
                var shade = Part("art", box, SHADE_AT, size, chevron);
                wings.Add(new(box, shade, Part("art", box, default, size, chevron), gear, side));
                inner += size.X + GAP;
            }
        }
    }

    static Image Part(string name, UiObject parent, Vector2 at, Vector2 size, Sprite sprite = null)
    {
        var image = new UiObject(name, parent) { Size = size, Place = at }.Add<Image>();
        (image.Sprite, image.CatchesPointer) = (sprite, false);
        return image;
    }

    protected override void OnLate()
    {
        var hero = World.I.Alive()?.hero.Alive();
        bool dragging = hero is { dragging: true };
        if (!dragging && shown <= 0) return;
        shown = Maths.Toward(shown, dragging ? 1 : 0, Time.RealDelta / (dragging ? SHOW_IN : SHOW_OUT));
        root.Active = shown > 0;
        int gear = hero?.DragGear ?? 0;
        foreach (var wing in wings) Shift(wing, gear, Time.RealDelta);
        foreach (var wing in wings) Paint(wing);
        hubArt.Color = Color.Lerp(HUB, Color.White, gear != 0 ? 0.4f : 0).WithAlpha(shown);
        hubShade.Color = SHADE.WithAlpha(SHADE.A * shown);
        if (hero == null || Camera.Main is not { } cam) return;
        float scale = canvas.ScaleFactor > 0.01f ? canvas.ScaleFactor : 1;
        var head = cam.ToScreen(new(hero.X, hero.Pos.Y + HEAD)) / scale;
        root.Place = new(head.X, head.Y - SINK * (1 - shown));
    }

    /// <summary>Lights or dims a chevron for the present gear.</summary>
    /// <param name="gear">The walker's speed, 1 to 4; negative to the left, 0 at rest.</param>
    void Shift(Wing wing, int gear, float dt)
    {
        bool onSide = Math.Sign(gear) == wing.Side, lit = onSide && Math.Abs(gear) >= wing.Gear;
        wing.Pop = Maths.Toward(lit && wing.Lit <= 0 ? 1 : wing.Pop, 0, dt / POP_TIME);
        wing.Seen = Maths.Toward(wing.Seen, onSide ? 1 : 0, dt / LIGHT);
        wing.Lit = Maths.Toward(wing.Lit, lit ? 1 : 0, dt / LIGHT);
        if (shown <= 0) wing.Lit = wing.Seen = wing.Pop = 0;
    }

    /// <summary>Draws a chevron; the outermost lit one pulses.</summary>
    void Paint(Wing wing)
    {
        float dip = wing.Lit > FULLY_LIT && !Higher(wing)
            ? 0.5f + 0.5f * Maths.Sin(BREATH_HZ * MathF.PI * (float)Time.RealNow) : 0;
        wing.Art.Color = Color.Lerp(DIM, HEAT[wing.Gear - 1], wing.Lit).WithAlpha((1 - BREATH * dip) * shown * wing.Seen);
        wing.Shade.Color = SHADE.WithAlpha(SHADE.A * shown * wing.Seen);
        wing.Box.Scale = new Vector2(wing.Side, 1) * (1 + POP * Ease.Smooth(wing.Pop));
    }

    /// <summary>Whether a chevron farther out on the same side is lit.</summary>
    bool Higher(Wing wing)
    {
        foreach (var other in wings)
            if (other.Side == wing.Side && other.Gear > wing.Gear && other.Lit > FULLY_LIT) return true;
        return false;
    }
}
