namespace Tarnwel;

/// <summary>The pictures of the land's planes, and the colours that go on below them.</summary>
static class SoilSheets
{
    /// <summary>Width of a sheet that isn't painted, in pixels.</summary>
    const int BLANK_WIDTH = 64;

    /// <summary>
    /// Heights in pixels of missing sheets, by how their names begin; any other name gets the last one. If there is a sheet of
    /// just the listed name, its height counts.
    /// </summary>
    static readonly (string Name, int Height)[] USUAL_HEIGHTS =
        [("ground", 132), ("foreground", 120), ("bg_far", 184), ("bg_mid", 138), ("bg_near", 104)];

    [Lasting(Because.ASSET)] static readonly Dictionary<string, Sprite> blankSoil = [];

    /// <summary>The picture of a plane. Without its sheet the ground is grey, and any other plane can't be seen.</summary>
    public static Sprite SoilSprite(string name)
    {
        string groundSheet = Biomes.Current.Soil.Cut;
        if (name == groundSheet && !string.IsNullOrEmpty(Cheats.GroundTry)) name = Cheats.GroundTry;
        if (Tex.Maybe(name) is [var painted, ..]) return painted;
        if (!blankSoil.TryGetValue(name, out var blank) || !blank.Lives())
            blankSoil[name] = blank = BlankSoil(name, ground: name == groundSheet);
        return blank;
    }

    /// <summary>
    /// Returns the sheet that only the current biome has for a plane, such as "bg_far_islands" for "bg_far"; without one, name.
    /// </summary>
    public static string OwnPlane(string name)
    {
        string own = $"{name}_{Biomes.Current.Key}";
        return Tex.Maybe(own) != null ? own : name;
    }

    /// <summary>The sheet of what lies below a ridge.</summary>
    public static string Below(string ridge) => ridge + "_below";

    static Sprite BlankSoil(string name, bool ground)
    {
        int row = Array.FindIndex(USUAL_HEIGHTS, usual => name.StartsWith(usual.Name, StringComparison.Ordinal));
        var like = USUAL_HEIGHTS[row >= 0 ? row : ^1];
        int height = Tex.Maybe(like.Name) is [var first, ..] ? Maths.RoundInt(first.Bounds.H) : like.Height;
        return Sprite.Painted(name, BLANK_WIDTH, height, new(0, 1), (_, _) => ground ? BiomeSoil.STUB : default);
    }

    /// <summary>The colour that goes on below a sheet: the biome's choice, else that of the sheet's lower left pixel.</summary>
    public static Color32 FillUnder(string sheet, Color32 chosen)
    {
        if (chosen != BiomeSoil.STUB || Tex.Maybe(sheet) is not [var painted, ..]) return chosen;
        return Tex.Pixels(painted, out _, out _) is [var lowest, ..] ? lowest : chosen;
    }

    /// <summary>The material of a plane. A picture with extra textures would take on snow; none has any now.</summary>
    public static Material PlaneMaterial(Sprite sprite) =>
        sprite.Lives() && sprite.HasExtraTextures ? Pallor.Winter : Pallor.Land;
}
