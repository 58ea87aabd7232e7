using static Tarnwel.GlassworksKit;

namespace Tarnwel;

/// <summary>A ruin whose three mirrors, once they are turned right, melt the glass that plugs its arch.</summary>
public sealed partial class Glassworks : Location
{
    const int ORDER = 1;

    /// <summary>Depths at which the puzzle's parts and the lights are drawn; below 0 is in front of the wall.</summary>
    const float PUZZLE_Z = -0.02f, LIGHTS_Z = -0.01f;

    SpriteRenderer lights;

    protected override string Sheet => "glassworks";

    /// <summary>The room behind the plug.</summary>
    public SecretGlass Secret { get; private set; }

    /// <summary>Returns the ruin's outline for the planner, a new one each time.</summary>
    public static Layout.Bulk Silhouette()
    {
        var outline = Layout.Bulk.OfSprites("стеклодувня", (Tex.Maybe("glassworks", 0), 0));
        outline.Building = true;
        return outline;
    }

    /// <summary>Returns both ends, in world x, of the ground that the puzzle needs, from the cabinets to the lens.</summary>
    /// <param name="at">World x of the ruin.</param>
    public static (float lo, float hi) KeySpan(float at) => (at + KeyLo, at + KeyHi);

    public void Init(float at)
    {
        X = Maths.Round(at);
        BackgroundSounds.Add(this, "glassworks", "bg_glassworks", () => (X - Width / 2, X + Width / 2));
        var ruin = Make(Tex.Maybe("glassworks", 0), ORDER, Pallor.Big);
        lights = Make(Tex.Maybe("glassworks_lights", 0), ORDER, World.UnlitMaterial);
        ruin.Object.Position = lights.Object.Position = new(X, 0);
        lights.Object.Z = LIGHTS_Z;
        LightCore.Attach(ruin, offset: 0, "glassworks");
        MakeLayers();
        MakeApron();
        BuildPuzzle();
        Secret = new SceneObject("SecretGlass").Add<SecretGlass>();
        Secret.Init(this);
        Place(X);
    }

    void MakeLayers()
    {
        MakeFog(SAND);
        foreach (var piece in Pieces)
        {
            bool far = piece.Plane == LocationLayers.FAR;
            if (Tex.Maybe(far ? "glassworks_far" : "glassworks_mid", piece.Frame) is not { } picture) continue;
            var mask = far ? null : Tex.Maybe("glassworks_mid_fog", piece.Frame);
            layers.Add(picture, mask, piece.Plane, anchor: 0, piece.Off, far ? FarWidth : MidWidth, piece.Flip, Pallor.Big);
        }
    }

    /// <summary>Updates the ruin's lights, which are out by day and waver a little at night.</summary>
    void Glow()
    {
        float dark = LightCore.Dark(X);
        lights.Enabled = dark > 0;
        if (lights.Enabled) lights.Color = Color.White.WithAlpha(dark * (0.8f + 0.2f * Maths.Perlin(WorldTime.Now, 0.37f)));
    }

    /// <summary>Adds a part of the puzzle that has several frames, in front of the wall.</summary>
    SpriteRenderer Mount(Sprite[] frames, Vector2 at)
    {
        var part = Make(Tex.Pick(frames, 0), ORDER, World.LitMaterial);
        (part.Object.Position, part.Object.Z) = (at + new Vector2(X, 0), PUZZLE_Z);
        return part;
    }
}
