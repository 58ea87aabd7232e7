namespace Tarnwel;

// The samples: sprites with and without masks, meshes of each layout, lights, and pictures of the interface.
public static partial class GpuWarm
{
    enum Tints { None, Bytes, Floats }

    /// <summary>Materials of the game's meshes: how many numbers each uv channel has, and the corners' colours.</summary>
    [Lasting(Because.CATALOG)]
    static readonly (string Material, int[] Uv, Tints Tints)[] MESHES =
    [
        ("SpriteUnlit",  [2],             Tints.Bytes),
        ("SpriteUnlit",  [],              Tints.Bytes),
        ("Flamethrower", [],              Tints.None),
        ("Demise",       [2, 4, 4, 4, 2], Tints.Bytes),
        ("OracleGrains", [2, 4, 4],       Tints.Floats),
        ("PortalMorph",  [2, 4, 4],       Tints.Floats),
        ("Blast",        [2, 4, 4],       Tints.None),
    ];

    /// <summary>How the names of those materials begin that are ever drawn inside or outside of a mask.</summary>
    static readonly string[] MASKED = ["Sprite", "Haze"];

    /// <summary>The scale at which a sample takes up a good part of the view.</summary>
    const float LARGE = 30;

    static Material Named(string name) => Array.Find(materials, material => material.Name == name);

    static T Sample<T>(string name) where T : Component, new()
    {
        samples++;
        return new SceneObject(name, stage).Add<T>();
    }

    static void SpriteSamples()
    {
        var white = new Sprite(Texture.White, new(0, 0, 4, 4), new(0.5f, 0.5f));
        junk.Add(white);
        foreach (var material in materials)
        {
            Add(material, Masking.None, 1);
            // Large ones are painted in another way.
            Add(material, Masking.None, LARGE);
            if (!Array.Exists(MASKED, start => material.Name.StartsWith(start, StringComparison.Ordinal))) continue;
            Add(material, Masking.Inside, 1);
            Add(material, Masking.Outside, 1);
        }
        Sample<SpriteMask>("mask").Sprite = white;

        void Add(Material material, Masking masking, float scale)
        {
            var sprite = Sample<SpriteRenderer>("sprite");
            (sprite.Sprite, sprite.Material, sprite.Masking, sprite.Object.Scale) = (white, material, masking, new(scale));
        }
    }

    static void MeshSamples()
    {
        foreach (var (name, uv, tints) in MESHES)
        {
            if (Named(name) is not { } material) continue;
            var drawn = Sample<MeshRenderer>("mesh");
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

    static void LightSamples()
    {
        const float FAINT = 0.01f, SMALL = 0.05f;
        World.MakeLight(stage, default, FAINT, Color.White, SMALL, managed: false);
        var cone = World.MakeLight(stage, default, FAINT, Color.White, SMALL, managed: false);
        (cone.InnerAngle, cone.OuterAngle) = (36, 90);
        samples += 2;
    }

    static void UiSamples()
    {
        var canvas = Canvas.Make("ui", 1, stage).Object;
        Material[] own = [Named("UiLiveGlow"), Named("UiOpaque"), Named("UiStars")];
        foreach (var material in own.Where(material => material != null).Prepend(null))
        {
            var image = new UiObject("image", canvas) { Size = new(2, 2) }.Add<Image>();
            (image.Material, image.CatchesPointer) = (material, false);
            samples++;
        }
    }
}
