namespace Tarnwel;

/// <summary>
/// The sea that the islands lie in: one wide picture below the ground line, which mirrors what stands above it.
/// </summary>
[NotSaved("вода: проливы считаются заново из плана мира")]
[RunOrder(AFTER_WORLD)]
public sealed partial class Water : Component
{
    /// <summary>Place in the order of components that are updated: after the world.</summary>
    const int AFTER_WORLD = 900;

    /// <summary>Sorting orders of the water, and of the mist on its far edge.</summary>
    const int ORDER = -1000, MIST_ORDER = -15;

    /// <summary>Rows of the mist's picture.</summary>
    const int MIST_ROWS = 64;

    /// <summary>Pixels that the picture reaches below the water line.</summary>
    const float DEPTH = 2000;

    /// <summary>Brightness of the mist, as a share of the day's light.</summary>
    const float MIST_LIGHT = 0.92f;

    /// <summary>Blackness of the water around a secret room, 0 to 1, above which the ridge stands behind it again.</summary>
    const float RIDGE_LOST = 0.8f;

    static readonly int ViewSkyId = Shaders.Id("_ViewSky"), FilmId = Shaders.Id("_UnderFilm"),
        BlackId = Shaders.Id("_SecretBlack");

    public static Water I;

    SpriteRenderer sr, mist;
    Material mat;
    WaterPlants plants;
    World viewWorld;
    float clock;

    static WaterCfg Cfg => GameConfig.I.water;

    /// <summary>Whether the current biome has water.</summary>
    public static bool Here => Biomes.Current.Water;

    /// <summary>Height at which the water's surface meets the shore.</summary>
    public static float Level => -Maths.Round(Cfg.level);

    /// <summary>Top of the water far back when it lies lowest: <see cref="FarShore"/> is never below this height.</summary>
    public static float FarTop => Maths.Round(Level / 2);

    /// <summary>Height at which a strait's water ends far back, at the distant land.</summary>
    public static float FarShore => Math.Min(0, Math.Max(FarTop, World.NearFoot));

    /// <summary>Rows of the shore that are wet.</summary>
    public static float WetRows => Math.Max(0, Math.Min(Maths.Round(Cfg.wet), -Level));

    /// <summary>Makes, keeps or removes the water, as the biome has it, and lays out the straits again.</summary>
    public static void Sync(SceneObject root, SpriteRenderer ground)
    {
        if (I.Lives() && (!Here || I.Object.Parent != root))
        {
            I.Object.Discard();
            I = null;
        }
        Straits.Clear();
        if (ground.Lives()) ground.Masking = Masking.None;
        if (Here)
        {
            PlanStraits();
            if (!I.Lives()) (I = new SceneObject("Water", root).Add<Water>()).Build();
        }
        ShareStraits();
    }

    /// <summary>Draws the plants that the players' views show, and the windows of <see cref="WallCams"/>.</summary>
    /// <param name="camX2">Middle of the second player's view; NaN without one.</param>
    /// <param name="more">Middle and half the width of each window; null while they are closed.</param>
    public static void DrawPlants(float camX, float halfW, float camX2, float halfW2, IReadOnlyList<(float X, float Half)> more)
    {
        if (I.Lives()) I.plants?.Draw(camX, halfW, camX2, halfW2, more);
    }

    void Build()
    {
        if (Assets.Load<Material>("Materials/Water") is not { } shared)
        {
            Log.Error("Water: нет материала Materials/Water");
            return;
        }
        mat = new(shared, "Water");
        mat.Values.Set("_Noise", Ripples);
        mat.Values.Set("_PuffNoise", PuffNoise);
        plants = new(Object.Parent);
        viewWorld = World.I.Alive();
        viewWorld?.ViewPlaced += OnView;

        sr = Object.Add<SpriteRenderer>();
        sr.Sprite = Sprite.Whole(Texture.White, new(0, 1), Texture.White.Width);
        (sr.Material, sr.SortingLayer, sr.Order) = (mat, HeatHaze.LAYER, ORDER);

        var fade = Sprite.Painted("water_mist", 1, MIST_ROWS, default,
            static (_, y) => Color.White.WithAlpha(1 - Ease.Smooth((y + 0.5f) / MIST_ROWS)));
        fade.Texture.Filter = Filtering.Smooth;
        mist = Object.Parent.AddSprite("water_mist", World.UnlitMaterial, MIST_ORDER, fade);
        OwnedAssets.Hold(Object, mat, sr.Sprite, fade, fade.Texture, mist.Object);
        Place();
    }

    protected override void OnGone()
    {
        viewWorld?.ViewPlaced -= OnView;
        plants?.Drop();
        if (!I.Lives() || I == this) LiftRidge(up: false);
        if (I == this) I = null;
    }

    protected override void OnLate()
    {
        if (!mat.Lives()) return;
        UpdateAcid();
        // ViewPlaced tells of the first view only after another one was drawn.
        OnView(0);
        if (World.I.Alive() is { ScreenStopsWorld: true }) return;
        Place();
        clock += Time.Delta;
        Feed();
    }

    void Place()
    {
        Object.Position = new(World.GroundLeft, 0);
        Object.Scale = new(World.GROUND_SPAN, DEPTH - Level);

        // The water mirrors only what stands above its line. Two more rows make up for rounding.
        sr.SolidBelow = Math.Floor(Level) - 2;
        float foot = FarTop - 2;
        mist.Object.Position = new(World.GroundLeft, foot);
        mist.Object.Scale = new(World.GROUND_SPAN, (Math.Max(Cfg.hazeHeight, 1) - foot) / MIST_ROWS);
        Lighten(LightCore.Lit);
    }

    /// <summary>Puts the dark ridge in front of the water, or back. It is the near bank.</summary>
    void LiftRidge(bool up)
    {
        if (!viewWorld.Lives()) return;
        viewWorld.SortRidge(up ? HeatHaze.FRONT : HeatHaze.WORLD);
    }

    /// <summary>
    /// Adapts the water to a view. It lies in front of the factory's screen, so a view that shows the screen goes without water.
    /// It also lies in front of the film that darkens the street around a secret room, so it must darken by itself, like the
    /// plants in front of it. The murk below portals hides it.
    /// </summary>
    /// <param name="view">0 or 1 for a player's view, 2 or 3 for a window of <see cref="WallCams"/>.</param>
    void OnView(int view)
    {
        if (!mat.Lives()) return;
        bool inScreen = AssemblyScreen.ViewDim(view) > 0, covered = inScreen || OutpostTrip.InMurk(view);
        sr.Enabled = mist.Enabled = !inScreen;
        float dim = view <= 1 ? Secrets.ViewDim(view) : 0;
        LiftRidge(!covered && Black(dim) <= RIDGE_LOST);
        plants.Tint(covered ? Color.Clear : Color.Lerp(Color.White, Color.Black, Black(dim)));
        mat.Values.Set(ViewSkyId, World.I.Alive()?.SkyOffYOf(view) ?? 0);
        mat.Values.Set(FilmId, (1 - dim) * (1 - dim));
        mat.Values.Set(BlackId, Black(dim));
    }

    /// <summary>Blackness of the water, 0 to 1, in a view that a secret room has darkened by "dim".</summary>
    static float Black(float dim) => Maths.Clamp01(dim / Math.Max(GameConfig.I.light.secretDark, 0.01f));
}
