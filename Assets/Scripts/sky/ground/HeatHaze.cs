namespace Tarnwel;

/// <summary>Hot air that shimmers under or over a thing.</summary>
[RunOrder(AFTER_OWNERS)]
public sealed class HeatHaze : Component
{
    /// <summary>Sorting layers: of the haze, of pictures in front of it, and of everything else.</summary>
    public const string LAYER = "Haze", FRONT = "HazeFront", WORLD = "Default";

    /// <summary>Run order after all things that may carry haze.</summary>
    const int AFTER_OWNERS = 900;

    /// <summary>Usual height in pixels from which on a hovering thing has haze.</summary>
    const float MIN_H = 6;

    /// <summary>Strength below which there is no haze.</summary>
    const float FAINT = 0.01f;

    /// <summary>Strength of fog, a dust storm or a blizzard, 0 to 1, at which the last haze has faded.</summary>
    const float THICK_AIR = 0.1f;

    /// <summary>Size of the hole in the haze, as a multiple of the picture that it spares.</summary>
    const float CUT_GROW = 1.25f;

    static readonly int AmpId = Shaders.Id("_Amp"), PxToUvId = Shaders.Id("_HazePxToUv"), TimeId = Shaders.Id("_HazeT");

    [Lasting(Because.ASSET)] static Sprite pixel;
    [Lasting(Because.PROGRAM)] static bool viewsHooked;

    /// <summary>Width of the haze in pixels.</summary>
    public float Width;

    /// <summary>
    /// Layer of the haze's object, by which cameras choose what they draw; −1 for the usual one, of the world outside all rooms.
    /// </summary>
    public int Layer = -1;

    /// <summary>Pixels from the thing's middle to the haze's.</summary>
    public float OffsetX;

    /// <summary>Pixels above the floor from which on the thing has haze, unless the haze rises.</summary>
    public float MinHeight = MIN_H;

    /// <summary>Pixels by which the haze rises from the thing; with 0 it reaches down to the floor.</summary>
    public float Rise;

    /// <summary>Height of the ground under the thing.</summary>
    public float Floor;

    /// <summary>Returns true for a picture that stays behind the haze.</summary>
    public Func<SpriteRenderer, bool> KeepInWorld;

    SceneObject owner;

    /// <summary>The functions that Attach and CutOut were given.</summary>
    Func<bool> on, cutWhen;
    Func<float> amp, top;
    SpriteRenderer sr, cutSource;
    SpriteRenderer[] front;

    /// <summary>True for each picture of "front" that is drawn in front of the haze now.</summary>
    bool[] lifted;
    SpriteMask cut;

    /// <summary>
    /// Share of the haze that dust, driving snow or fog over the street leaves. All of that is drawn behind the haze, so a thing
    /// in front of the haze would stand out of the storm.
    /// </summary>
    static float LeftByStorms
    {
        get
        {
            float storm = Weather.I.Alive() is { } weather ? Math.Max(weather.Dust, weather.Blizzard) : 0;
            return 1 - Maths.Clamp01(Math.Max(storm, Fog.I.Alive()?.Strength ?? 0) / THICK_AIR);
        }
    }

    static Sprite Pixel => pixel.Alive() ?? (pixel = Sprite.Whole(Texture.White, new(0.5f, 0), Texture.White.Width));

    /// <summary>Adds shimmering air to a thing.</summary>
    /// <param name="on">Returns true while the thing hovers or is hot.</param>
    /// <param name="strength">Returns the pixels by which the air shifts the picture behind it.</param>
    /// <param name="top">
    /// Returns the height from which the haze hangs down or, with <see cref="Rise"/>, goes up; null for the height of the thing.
    /// </param>
    /// <param name="front">Pictures that stand in front of the haze.</param>
    public static HeatHaze Attach(SceneObject thing, float width, Func<bool> on, Func<float> strength, Func<float> top = null,
        SpriteRenderer[] front = null)
    {
        var sr = thing.AddSprite("haze", Assets.Load<Material>("Materials/Haze"), 0, Pixel, shown: false);
        sr.SortingLayer = LAYER;
        var haze = sr.Object.Add<HeatHaze>();
        (haze.owner, haze.sr, haze.Width, haze.on, haze.amp, haze.top) = (thing, sr, width, on, strength, top);
        haze.front = front ?? [];
        haze.lifted = new bool[haze.front.Length];
        return haze;
    }

    /// <summary>Leaves the haze out where this picture is.</summary>
    public void CutOut(SpriteRenderer source, Func<bool> when)
    {
        (cutSource, cutWhen) = (source, when);
        cut = new SceneObject("haze_cut", source.Object) { Scale = new(CUT_GROW) }.Add<SpriteMask>();
        (cut.CustomRange, cut.FrontLayer, cut.FrontOrder, cut.BackLayer, cut.BackOrder) = (true, LAYER, 1, LAYER, -1);
        cut.Enabled = false;
        sr.Masking = Masking.Outside;
    }

    protected override void OnLate()
    {
        if (!owner.Lives())
        {
            Object.Discard();
            return;
        }
        float strength = (amp?.Invoke() ?? 0) * LeftByStorms, topY = top?.Invoke() ?? owner.Position.Y;

        // While a room or a screen covers one of two views, this is the layer of the other view alone; otherwise 0, for all views.
        // "front" isn't lifted then, because it shows in both views and would lie over that room.
        int street = Secrets.ScreenFront(out bool hidden);
        bool high = Rise > 0 || topY - Floor >= MinHeight;
        bool show = strength > FAINT && !hidden && sr.Material.Lives() && high && on != null && on();
        sr.Enabled = show;
        Object.Layer = Layer >= 0 ? Layer : street;
        Lift(show && street == 0);
        FollowCut(show);
        if (!show) return;
        Place(topY);
        sr.Values.Set(AmpId, strength);
        Shaders.Values.Set(TimeId, WorldTime.Now);
        HookViews();
    }

    /// <summary>
    /// Places the haze. Its picture is made to hang down from a thing, so haze that rises is drawn upside down.
    /// </summary>
    void Place(float topY)
    {
        float x = Maths.Round(owner.Position.X + OffsetX - Width / 2) + Width / 2, rise = Maths.Round(Rise);
        Object.Position = new(x, Rise > 0 ? rise + Maths.Round(topY) : Floor);
        Object.Scale = new(Width * Maths.Side(owner.WorldScale.X), Rise > 0 ? -rise : MathF.Floor(topY) - Floor);
    }

    /// <summary>Moves the pictures of "front" in front of the haze, or back into the world.</summary>
    void Lift(bool up)
    {
        for (int i = 0; i < front.Length; i++)
        {
            if (!front[i].Lives()) continue;
            bool wanted = up && KeepInWorld?.Invoke(front[i]) != true;
            if (wanted != lifted[i]) (lifted[i], front[i].SortingLayer) = (wanted, wanted ? FRONT : WORLD);
        }
    }

    void FollowCut(bool show)
    {
        if (!cut.Lives()) return;
        cut.Enabled = show && cutSource.Lives() && cutSource.Enabled && cutWhen != null && cutWhen();
        if (cut.Enabled) cut.Sprite = cutSource.Sprite;
    }

    /// <summary>Lets each camera tell the shader how wide it sees. Only the first call in a run does anything.</summary>
    static void HookViews()
    {
        if (viewsHooked) return;
        viewsHooked = true;
        Camera.Before += static eye => Shaders.Values.Set(PxToUvId, 1 / Math.Max(2 * eye.HalfWidth, 1));
    }
}
