namespace Tarnwel;

/// <summary>
/// The material that the meadow, the lawn on the tree's plinth, moss and green water plants share: it shows them as dry as the
/// biome makes them.
/// </summary>
public static class GrassDry
{
    static readonly Color STRAW = new(1.2f, 1, 0.55f);

    [Lasting(Because.ASSET)] static Material mat;

    /// <summary>True once the log has said that the material is missing.</summary>
    [Lasting(Because.ASSET)] static bool missed;

    /// <summary>The frame for which the dryness was set.</summary>
    [Party] static int paintedFrame = -1;

    /// <summary>Reads the dryness of a biome from the settings.</summary>
    [Party] static (BiomeCard Biome, Func<GameConfig.TreeCfg, float> Read) dryness;

    public static Material Material
    {
        get
        {
            if (!mat.Lives() && !Make()) return World.LitMaterial;
            Tick();
            return mat;
        }
    }

    /// <summary>Shows the grass as dry as the settings have it for this biome.</summary>
    public static void Tick()
    {
        if (!mat.Lives() || paintedFrame == Time.Frame) return;
        paintedFrame = Time.Frame;
        if (dryness.Read == null || dryness.Biome != Biomes.Current)
            dryness = (Biomes.Current, BiomeAttribute.Reader<GameConfig.TreeCfg>("grassDry", Biomes.Current));
        mat.Values.Set("_Dry", STRAW.WithAlpha(Maths.Clamp01(dryness.Read(GameConfig.I.tree))));
    }

    static bool Make()
    {
        if (missed) return false;
        if (Assets.Load<Material>("Materials/SpriteDry") is { } source)
            (mat, paintedFrame) = (new(source, "SpriteDry grass"), -1);
        else
        {
            missed = true;
            Log.Error("Жухлая трава: нет материала Materials/SpriteDry — трава своим цветом");
        }
        return !missed;
    }
}
