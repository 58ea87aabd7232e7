namespace Tarnwel;

/// <summary>The wreck of a colony ship that still smoulders, in a field of its own debris, with a cabin in its head.</summary>
public sealed partial class Derelict : Location
{
    const int ORDER = 1;

    /// <summary>Width and height in pixels of the soft textures.</summary>
    const int SOFT_SIZE = 64;

    /// <summary>Pixels by which the gloom ends before the wreck does.</summary>
    const float GLOOM_INSET = 60;

    [Lasting(Because.ASSET)] static Sprite softBand, softBall;

    SpriteRenderer embers, glow;

    protected override string Sheet => "derelict";

    /// <summary>Returns the wreck's outline for the planner, a new one each time.</summary>
    public static Layout.Bulk Silhouette()
    {
        var outline = Layout.Bulk.OfSprites("остов", (Tex.Maybe("derelict", frame: 0), x: 0));
        outline.Building = true;
        return outline;
    }

    public void Init(float at)
    {
        X = Maths.Round(at);
        AddLayer(Tex.Maybe("derelict", 0), Pallor.Big, z: 0);
        new SceneObject("SecretCabin").Add<SecretCabin>().Init(this);
        glow = AddLayer(Tex.Maybe("derelict_glow", 0), World.UnlitMaterial, z: -0.01f);
        embers = AddLayer(Tex.Maybe("derelict_embers", 0), World.UnlitMaterial, z: -0.02f);
        MakeLayers();
        MakeSmoke();
        const float DARK_HALF = DerelictKit.Width / 2 - GLOOM_INSET;
        Gloom.Add(this, X - DARK_HALF, X + DARK_HALF, () => GameConfig.I.light.derelictGloom);
        MakeApron();
        Place(X);
    }

    void MakeLayers()
    {
        MakeFog(ASH);
        foreach (var piece in DerelictKit.Pieces)
        {
            if (Tex.Maybe(piece.Sheet, piece.Frame) is not { } picture) continue;
            var mask = piece.Plane == LocationLayers.MID ? Tex.Maybe("derelict_junk_fog", piece.Frame) : null;
            layers.Add(picture, mask, piece.Plane, anchor: 0, piece.Off, piece.Width, piece.Flip, Pallor.Big);
        }
    }

    SpriteRenderer AddLayer(Sprite sprite, Material material, float z)
    {
        var layer = Make(sprite, ORDER, material);
        (layer.Object.Position, layer.Object.Z) = (new(X, 0), z);
        return layer;
    }

    protected override void OnFrame()
    {
        // The smoke drifts beyond the wreck, so REACH is the wreck's whole width and not half of it.
        const float REACH = DerelictKit.Width;
        if (layers == null || Painter.I == null || Painter.I.Unseen(X - REACH, 0, X + REACH, FogHeight)) return;
        float now = WorldTime.Now;
        embers.Color = Color.White.WithAlpha(0.6f + 0.4f * Maths.Perlin(now * 2.3f, 0.37f));
        glow.Color = Color.White.WithAlpha(0.7f + 0.3f * Maths.Perlin(now * 0.6f, 3.1f));
        Smoke(Time.Delta);
    }

    /// <summary>A white band of fog that stands on its lower edge and thins upwards, or a soft white ball of 32 pixels.</summary>
    public static Sprite SoftSprite(bool band) => band
        ? softBand = softBand.Alive() ?? Soft("soft_band", new(0.5f, 0), 1, Band)
        : softBall = softBall.Alive() ?? Soft("soft_ball", new(0.5f, 0.5f), 2, Ball);

    /// <summary>Returns the opacity of the band at a share of its width and height; both its ends are soft.</summary>
    static float Band(float u, float v) =>
        Maths.Pow(Maths.Clamp01((0.96f - v) / 0.96f), 1.4f) * Ease.Smooth(Math.Min(u, 1 - u) / 0.18f);

    static float Ball(float u, float v) => Ease.InQuad(1 - new Vector2(2 * u - 1, 2 * v - 1).Length());

    static Sprite Soft(string name, Vector2 pivot, float pixelsPerUnit, Func<float, float, float> alpha) => Sprite.Whole(
        Texture.Painted(name, SOFT_SIZE, SOFT_SIZE,
            (i, j) => Color.White.WithAlpha(alpha((i + 0.5f) / SOFT_SIZE, (j + 0.5f) / SOFT_SIZE)), Filtering.Smooth),
        pivot, pixelsPerUnit);
}
