namespace Tarnwel;

// The samples: sprites with and without masks, meshes of each layout, lights, and pictures of the interface.
public static partial class GpuWarm
{
    enum Tints { None, Bytes, Floats }

    /// <summary>Materials drawn on meshes. Uv: numbers per corner in each channel. Tints: how corners store colours.</summary>
    [Lasting(Because.CATALOG)]
    static readonly (string Material, int[] Uv, Tints Tints)[] MESHES =
    [
        ("SpriteUnlit",  [2],             Tints.Bytes),
        ("SpriteUnlit",  [],              Tints.Bytes),
        ("Flamethrower", [],              Tints.None),
        ("OracleGrains", [2, 4, 4],       Tints.Floats),
        ("PortalMorph",  [2, 4, 4],       Tints.Floats),
        ("Blast",        [2, 4, 4],       Tints.None),
    ];

    /// <summary>
    /// Materials for which a sprite would teach the driver nothing: they are only drawn into pictures or on meshes, or the world
    /// has drawn them before the samples are made, as it has the sky's.
    /// </summary>
    [Lasting(Because.CATALOG)]
    static readonly HashSet<string> NO_SPRITES =
    [
        "Flamethrower", "Demise", "OracleGrains", "PortalMorph", "Blast", "Stars",
        "JetField", "PixelSmoke", "SkyAir", "SkyBanks", "SkyReal", "SunShafts",
    ];

    /// <summary>Materials that are ever drawn inside or outside of a mask.</summary>
    [Lasting(Because.CATALOG)]
    static readonly HashSet<string> MASKED = ["SpriteLit", "SpriteUnlit", "SpriteSoft", "SpritePale", "Haze"];

    /// <summary>Materials of the interface; the first is its usual one.</summary>
    static readonly string[] UI = ["", "UiLiveGlow", "UiOpaque", "UiStars"];

    /// <summary>The scale at which a sample takes up a good part of the view.</summary>
    const float LARGE = 30;

    static T AddSample<T>(string name) where T : Component, new()
    {
        samples++;
        return new SceneObject(name, stage).Add<T>();
    }

    static Sprite White()
    {
        var white = new Sprite(Texture.White, new(0, 0, 4, 4), new(0.5f, 0.5f));
        junk.Add(white);
        return white;
    }

    /// <summary>Makes a sample for each way in which a material is drawn.</summary>
    static void MakeSamples(Material material)
    {
        // Reading this compiles all passes of the shader. A sample reaches only the first, and not what is drawn into pictures.
        _ = material.Supported;
        MeshSamples(material);
        if (NO_SPRITES.Contains(material.Name)) return;
        var white = White();
        Add(Masking.None, 1);
        // The engine draws large sprites in another way: without blending, or painted small and then enlarged.
        Add(Masking.None, LARGE);
        if (!MASKED.Contains(material.Name)) return;
        Add(Masking.Inside, 1);
        Add(Masking.Outside, 1);

        void Add(Masking masking, float scale)
        {
            var sprite = AddSample<SpriteRenderer>("sprite");
            (sprite.Sprite, sprite.Material, sprite.Masking, sprite.Object.Scale) = (white, material, masking, new(scale));
        }
    }

    static void MeshSamples(Material material)
    {
        foreach (var (name, uv, tints) in MESHES)
        {
            if (name != material.Name) continue;
            var drawn = AddSample<MeshRenderer>("mesh");
            (drawn.Material, drawn.Mesh) = (material, Quad(uv, tints));
            junk.Add(drawn.Mesh);
        }
    }

    static Mesh Quad(int[] uv, Tints tints)
    {
        var quad = new Mesh { Name = "warm quad" };
        quad.SetPositions([new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0)]);
        for (int channel = 0; channel < uv.Length; channel++)
            if (uv[channel] == 2) quad.SetUv(channel, [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY]);
            else quad.SetUv(channel, new Vector4[4]);
        Color32 white = Color.White;
        if (tints == Tints.Bytes) quad.SetColors([white, white, white, white]);
        if (tints == Tints.Floats) quad.SetColors([Vector4.One, Vector4.One, Vector4.One, Vector4.One]);
        quad.SetIndices((ReadOnlySpan<ushort>)[0, 2, 1, 0, 3, 2]);
        quad.MeasureBounds();
        return quad;
    }

    static void MakeLightSamples()
    {
        const float FAINT = 0.01f, SMALL = 0.05f;
        World.MakeLight(stage, default, FAINT, Color.White, SMALL, managed: false);
        var cone = World.MakeLight(stage, default, FAINT, Color.White, SMALL, managed: false);
        (cone.InnerAngle, cone.OuterAngle) = (36, 90);
        // The first robot's headlight has the shape of a picture, which takes another shader.
        var shaped = World.MakeLight(stage, default, FAINT, Color.White, SMALL, managed: false);
        (shaped.Kind, shaped.Cookie) = (LightKind.Sprite, Robot.BeamCookie());
        samples += 3;
    }

    static void MakeUiSamples()
    {
        var canvas = Canvas.Make("ui", order: 1, stage).Object;
        foreach (string name in UI)
        {
            var image = new UiObject("image", canvas) { Size = new(2, 2) }.Add<Image>();
            (image.Material, image.CatchesPointer) = (name == "" ? null : Assets.Load<Material>("Materials/" + name), false);
            samples++;
        }
    }
}
