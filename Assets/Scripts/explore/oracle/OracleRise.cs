using static Tarnwel.SandOracleKit;

namespace Tarnwel;

/// <summary>
/// The mound of sand that the oracle lifts as it rises. The mound shrinks to a thin drape and wears away; a shader draws it.
/// </summary>
public sealed partial class OracleRise : Component
{
    /// <summary>Slopes of the mound and of the drape: pixels down for each pixel aside.</summary>
    const float MOUND_SLOPE = 0.85f, DRAPE_SLOPE = 1.4f;

    /// <summary>Pixels by which the mound and the drape lie over the stone.</summary>
    const float MOUND_OVER = 18, DRAPE_OVER = 3;

    /// <summary>Pixels over which the tops of the mound and of the drape are rounded.</summary>
    const float MOUND_ROUND = 10, DRAPE_ROUND = 2;

    /// <summary>Pixels of sand that lie at least on each column of the stone.</summary>
    const float MOUND_MIN = 6;

    /// <summary>Height in pixels of the highest lump on the mound.</summary>
    const float LUMP_HIGH = 16;

    /// <summary>Pixels in which the mound runs out at its ends, and spare room beyond.</summary>
    const float EDGE_FADE = 40, SPARE = 30;

    /// <summary>Share of its erosion at which a column has shrunk to the drape.</summary>
    const float DRAPED = 0.6f;

    const int LUMPS = 7;

    float oracleX;

    /// <summary>Number of columns of sand, and of those on each side of the oracle.</summary>
    int cols, margin;

    /// <summary>Height of the mound and of the drape in each column.</summary>
    float[] mound, drape;

    /// <summary>How late each column erodes, from 0 to 1.</summary>
    float[] noise;
    SpriteRenderer hill;
    MeshRenderer grains;

    /// <summary>Height in pixels of the mound's picture, which ends <see cref="MOUND_MIN"/> above the highest column.</summary>
    public float Height { get; private set; }

    /// <param name="body">The object that rises.</param>
    public void Init(SceneObject body, float x, int order)
    {
        oracleX = x;
        BuildProfile();
        hill = body.AddSprite("sand hill", Copy("OracleSand"), order, PixelDots.Pixel(), new(-cols / 2, 0), shown: false);
        hill.Object.Scale = new(cols, Height);
        hill.Material?.Values.Set("_Profile", Profile());
        hill.Material?.Values.Set("_Size", new Vector4(cols, Height, 0, 0));

        grains = new SceneObject("sand grains", Object) { Position = default }.Add<MeshRenderer>();
        (grains.Mesh, grains.Material) = (new() { Name = "oracle grains" }, Copy("OracleGrains"));
        (grains.Order, grains.Enabled) = (order + 1, false);
        OwnedAssets.Hold(Object, grains.Mesh);
    }

    Material Copy(string name)
    {
        if (Assets.Load<Material>("Materials/" + name) is not { } shared)
        {
            Log.Error("Песочный оракул: нет материала Materials/" + name);
            return null;
        }
        var copy = new Material(shared);
        OwnedAssets.Hold(Object, copy);
        return copy;
    }

    /// <param name="t">Seconds since the oracle woke.</param>
    /// <param name="erode">How far the mound has worn away, from 0 to 1.</param>
    /// <param name="apron">How much of the heap at its foot is seen, from 0 to 1.</param>
    /// <param name="crumble">How strongly sand trickles down it, from 0 to 1.</param>
    public void Show(bool on, float t, float erode, float apron, float crumble)
    {
        (hill.Enabled, grains.Enabled) = (on && hill.Material != null, on && grains.Material != null);
        if (grains.Enabled) grains.Material.Values.Set("_T", t);
        if (!hill.Enabled) return;
        hill.Material.Values.Set("_Erode", erode);
        hill.Material.Values.Set("_Apron", apron);
        hill.Material.Values.Set("_Crumble", crumble);
    }

    /// <summary>World x of a column's middle.</summary>
    float ColX(int c) => oracleX - cols / 2 + c + 0.5f;

    /// <summary>Returns the height of a column's sand. The shader has a copy of this formula.</summary>
    float Surface(int c, float erode)
    {
        // How far this column has eroded: some lag behind the mound as a whole.
        float own = Maths.Clamp01(1.25f * erode - 0.25f * noise[c]);
        if (own < DRAPED) return Maths.Smooth(mound[c], drape[c], own / DRAPED);
        return Maths.Smooth(drape[c], 0, Maths.Share(DRAPED, 1, own));
    }

    /// <summary>Works out the shape of the mound and of the drape.</summary>
    void BuildProfile()
    {
        // The longest slope from the stone's middle down to the ground, less half the stone, plus the mound's end.
        margin = Maths.CeilInt((SandOracle.Height + MOUND_OVER + LUMP_HIGH) / MOUND_SLOPE - Top.Length / 2 + SPARE + EDGE_FADE);
        cols = Top.Length + 2 * margin;
        (mound, drape) = (Blur(Heap(MOUND_OVER, MOUND_SLOPE), MOUND_ROUND), Blur(Heap(DRAPE_OVER, DRAPE_SLOPE), DRAPE_ROUND));
        noise = Columns(c => Maths.Clamp01(0.5f + 0.35f * Maths.Sin(0.021f * c + 1.3f) + 0.15f * Maths.Sin(0.047f * c + 4.1f)));
        var lumps = Lumps();
        for (int c = 0; c < cols; c++)
        {
            float fade = Ease.Smooth(Math.Min(c, cols - 1 - c) / EDGE_FADE), stone = Top.ElementAtOrDefault(c - margin);
            mound[c] = (mound[c] + lumps[c] * Math.Min(mound[c] / EDGE_FADE, 1)) * fade;
            if (stone != 0) mound[c] = Math.Max(mound[c], stone + MOUND_MIN);
            drape[c] = Math.Min(drape[c] * fade, mound[c]);
        }
        Height = MathF.Ceiling(mound.Max()) + MOUND_MIN;
    }

    float[] Columns(Func<int, float> height) => [.. Enumerable.Range(0, cols).Select(height)];

    /// <summary>Returns the height of sand that lies over the stone and runs off it at a slope.</summary>
    float[] Heap(float over, float slope) => Columns(c =>
    {
        float high = 0;
        for (int i = 0; i < Top.Length; i++)
            if (Top[i] != 0) high = Math.Max(high, Top[i] + over - slope * Math.Abs(c - margin - i));
        return high;
    });

    /// <summary>Returns the height of some soft lumps, at random places.</summary>
    float[] Lumps()
    {
        var (sum, luck) = (new float[cols], new Random(13 * Maths.RoundInt(oracleX) + 5));
        for (int i = 0; i < LUMPS; i++)
        {
            float middle = margin + luck.Vary(-EDGE_FADE, Top.Length + EDGE_FADE), high = luck.Vary(6, LUMP_HIGH);
            float wide = luck.Vary(12, 30);
            for (int c = 0; c < cols; c++) sum[c] += high * Bell((c - middle) / wide);
        }
        return sum;
    }

    static float Bell(float off) => Maths.Exp(-0.5f * off * off);

    float[] Blur(float[] heights, float sigma)
    {
        int half = Maths.CeilInt(3 * sigma);
        float[] weights = [.. Enumerable.Range(-half, 2 * half + 1).Select(k => Bell(k / sigma))];
        float whole = weights.Sum();
        return Columns(c => weights.Select((weight, k) => weight * heights[Math.Clamp(c + k - half, 0, cols - 1)]).Sum() / whole);
    }

    Texture Profile()
    {
        var profile = new Texture(cols, 1, PixelKind.Half) { Name = "oracle sand profile", Filter = Filtering.Point };
        var texels = profile.Halves;
        for (int c = 0; c < cols; c++)
            (texels[4 * c], texels[4 * c + 1], texels[4 * c + 2]) = ((Half)mound[c], (Half)drape[c], (Half)noise[c]);
        profile.Apply(dropCopy: true);
        OwnedAssets.Hold(Object, profile);
        return profile;
    }
}
