namespace Tarnwel;

// The pictures of the planes, and what fills the gaps below them.
public sealed partial class World
{
    /// <summary>The ridge stays below the ground line.</summary>
    const float FORE_TOP = -6;

    const int BLANK_WIDTH = 64;

    /// <summary>An unpainted sheet is as tall as the first biome's, or as this when that one is missing too.</summary>
    static readonly (string Name, int Height)[] PAINTED =
        [("ground", 132), ("foreground", 120), ("bg_far", 184), ("bg_mid", 138), ("bg_near", 104)];

    [Lasting(Because.ASSET)] static readonly Dictionary<string, Sprite> blankSoil = [];

    static float ForeHeight => SoilSprite(Biomes.Current.Soil.Ridge).Bounds.H;

    /// <summary>It begins just below the view at rest.</summary>
    public static float ForeBottom => Math.Min(-HALF_SCREEN / BaseZoom + CAMERA_Y - 30, FORE_TOP - ForeHeight);

    /// <summary>The picture of a plane. Without its sheet the ground is grey, and any other plane can't be seen.</summary>
    public static Sprite SoilSprite(string name)
    {
        string cut = Biomes.Current.Soil.Cut;
        if (name == cut && !string.IsNullOrEmpty(Cheats.GroundTry)) name = Cheats.GroundTry;
        if (Tex.Maybe(name) is [var painted, ..]) return painted;
        if (!blankSoil.TryGetValue(name, out var blank) || !blank.Lives()) blankSoil[name] = blank = BlankSoil(name, name == cut);
        return blank;
    }

    /// <summary>A biome that shares its distance with another may have a painting of its own: "bg_far_islands" in place of "bg_far".</summary>
    static string OwnPlane(string name) => $"{name}_{Biomes.Current.Key}" is var own && Tex.Maybe(own) != null ? own : name;

    static Sprite BlankSoil(string name, bool ground)
    {
        int like = Math.Max(Array.FindIndex(PAINTED, p => name.StartsWith(p.Name, StringComparison.Ordinal)), 0);
        if (!name.StartsWith(PAINTED[like].Name, StringComparison.Ordinal)) like = PAINTED.Length - 1;
        int height = Tex.Maybe(PAINTED[like].Name) is [var first, ..] ? Maths.RoundInt(first.Bounds.H) : PAINTED[like].Height;
        return Sprite.Painted(name, BLANK_WIDTH, height, new(0, 1), (_, _) => ground ? BiomeSoil.STUB : default);
    }

    /// <summary>Below a sheet its biome's colour goes on; where none was chosen, the one in which the sheet ends.</summary>
    static Color32 FillUnder(string sheet, Color32 chosen)
    {
        if (chosen != BiomeSoil.STUB || Tex.Maybe(sheet) is not [var painted, ..]) return chosen;
        return Tex.Pixels(painted, out _, out _) is [var lowest, ..] ? lowest : chosen;
    }

    /// <summary>Only what has a picture of its snow takes on snow.</summary>
    public static Material PlaneMaterial(Sprite sprite) => sprite.Lives() && sprite.HasSeconds ? Pallor.Winter : Pallor.Land;

    /// <summary>A plane's lowest row, stretched down to the ground when the plane rises.</summary>
    public void Foot(SpriteRenderer sr)
    {
        var sprite = sr.Sprite;
        if (!feet.TryGetValue(sr, out var foot)) feet[sr] = foot = sr.Object.AddSprite("foot", null, 0, null);
        foot.Sprite?.Discard();
        foot.Sprite = new(sprite, new(sprite.Rect.X, sprite.Rect.Y, sprite.Rect.W, 1), new(0, 1)) { Name = sprite.Name + "_foot" };
        (foot.Material, foot.Order, foot.Color) = (sr.Material, sr.Order, sr.Color);
        foot.TiledSize = new(sr.TiledSize.X, 1);
        foot.Values.CopyFrom(sr.Values);
        foot.Object.LocalPosition = new(0, -sprite.Bounds.H);
        foot.Enabled = false;
    }

    /// <summary>The ridge goes down with its lower edge when the zoom at rest changes.</summary>
    public void PlaceFore()
    {
        float bottom = ForeBottom;
        if (foreLayer.Lives()) LightCore.ForeTop = bottom + foreLayer.Sprite.Bounds.H;
        if (!foreFillSr.Lives()) return;
        var fill = foreFillSr.Object;
        if (Math.Abs(fill.Position.Y - (bottom - FORE_FILL)) > 0.01f) fill.Position = new(fill.Position.X, bottom - FORE_FILL);
    }
}
