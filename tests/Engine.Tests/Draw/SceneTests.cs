namespace Tarnwel.Engine.Tests;

/// <summary>What the cameras make of a scene, against reference pictures.</summary>
public class SceneTests
{
    const int WIDTH = 240, HEIGHT = 160;

    static readonly Color red = new(0.85f, 0.25f, 0.2f), green = new(0.3f, 0.7f, 0.35f);
    static readonly Color blue = new(0.25f, 0.4f, 0.85f), pale = new(0.9f, 0.85f, 0.7f);

    static readonly Sprite square = new(Texture.White, new(0, 0, 4, 4), new(0.5f, 0.5f), pixelsPerUnit: 4);

    static Camera Eye(float x = 0, float y = 0)
    {
        var camera = new SceneObject("camera") { Position = new(x, y), Z = -10, Tag = "MainCamera" }.Add<Camera>();
        camera.ClearColor = new(0.1f, 0.1f, 0.14f);
        return camera;
    }

    static SpriteRenderer Box(
        float x, float y, float size, Color color, int order = 0, SceneObject parent = null, string material = "SpriteUnlit")
    {
        var box = new SceneObject("box", parent) { LocalPosition = new(x, y), Scale = new(size) }.Add<SpriteRenderer>();
        (box.Sprite, box.Color, box.Order) = (square, color, order);
        box.Material = Assets.Load<Material>("Materials/" + material);
        return box;
    }

    [Fact]
    public void Order() => Pictures.Compare("order", WIDTH, HEIGHT, () =>
    {
        Eye();
        // What was made later covers its equals. Depth beats age, order beats depth, and the layer beats them all.
        Box(-90, 40, 40, red);
        Box(-75, 25, 40, green);
        Box(-30, 40, 40, red).Object.Z = -1;
        Box(-15, 25, 40, green);
        Box(30, 40, 40, red, order: 1);
        Box(45, 25, 40, green).Object.Z = -5;
        Box(90, 40, 40, red).SortingLayer = "Haze";
        Box(100, 25, 40, green, order: 32000);

        // A group is one thing to the others, whatever its members' orders.
        var low = new SceneObject("group").Add<SortingGroup>();
        low.Order = 3;
        Box(-70, -40, 50, blue, order: 900, low.Object);
        Box(-55, -50, 40, pale, order: 901, low.Object);
        Box(-40, -40, 40, red, order: 4);
        // A group inside a group sorts within it. A disabled group no longer holds anything together.
        var outer = new SceneObject("group").Add<SortingGroup>();
        outer.Order = 5;
        var inner = new SceneObject("group", outer.Object).Add<SortingGroup>();
        inner.Order = -1;
        Box(20, -40, 50, pale, order: 50, inner.Object);
        Box(30, -50, 40, blue, order: 0, outer.Object);
        var off = new SceneObject("group").Add<SortingGroup>();
        (off.Order, off.Enabled) = (99, false);
        Box(80, -40, 50, pale, order: 0, off.Object);
        Box(95, -50, 40, green, order: 1);
    });

    static SpriteMask Mask(float x, float y, float size)
    {
        var mask = new SceneObject("mask") { Position = new(x, y), Scale = new(size) }.Add<SpriteMask>();
        mask.Sprite = square;
        return mask;
    }

    [Fact]
    public void Masks() => Pictures.Compare("masks", WIDTH, HEIGHT, () =>
    {
        Eye();
        // Two masks act as one shape: one bar inside it, one outside, one that doesn't care.
        Mask(-80, 30, 50);
        Mask(-50, 40, 40).Object.LocalAngle = 45;
        Bar(-65, 50, Masking.Inside, order: 0);
        Bar(-65, 35, Masking.Outside, order: 0);
        Bar(-65, 20, Masking.None, order: 0);

        // A range leaves out its back and takes in its front, also where a group sorts the renderers.
        var ranged = Mask(60, 30, 50);
        (ranged.CustomRange, ranged.BackOrder, ranged.FrontOrder) = (true, 7, 9);
        var group = new SceneObject("group").Add<SortingGroup>();
        Bar(60, 50, Masking.Outside, order: 7);
        Bar(60, 40, Masking.Outside, order: 8);
        Bar(60, 30, Masking.Outside, order: 9, group.Object);
        Bar(60, 20, Masking.Outside, order: 10);

        // Only the solid texels of a picture cut; a mirrored and stretched mask is mirrored and stretched.
        var picture = new Texture(3, 2);
        Color32 solid = new(0, 0, 0), weak = new(0, 0, 0, 120), none = default;
        ((Color32[])[solid, weak, none, solid, solid, solid]).CopyTo(picture.Pixels);
        picture.Apply();
        var steps = Mask(-50, -40, 20);
        steps.Sprite = new(picture, new(0, 0, 3, 2), new(0.5f, 0.5f));
        steps.Object.Scale = new(-30, 20);
        Box(-50, -40, 80, blue).Masking = Masking.Inside;
        steps.CustomRange = true;
        (steps.BackOrder, steps.FrontOrder) = (-1, 0);

        static SpriteRenderer Bar(float x, float y, Masking masking, int order, SceneObject parent = null)
        {
            var bar = Box(x, y, 1, masking == Masking.None ? pale : masking == Masking.Inside ? red : green, order, parent);
            bar.Object.Scale = new(90, 8);
            bar.Masking = masking;
            return bar;
        }
    });

    /// <summary>Makes a tile whose corner and two of whose sides tell where it begins.</summary>
    static Texture Tile()
    {
        var tile = new Texture(8, 8);
        Color dark = new(0.4f, 0.36f, 0.3f);
        for (int x = 0; x < 8; x++)
            for (int y = 0; y < 8; y++)
                tile[x, y] = (x, y) == (0, 0) ? red : x == 0 ? blue : y == 0 ? green : (x + y) % 2 == 0 ? pale : dark;
        tile.Apply();
        return tile;
    }

    [Fact]
    public void Tiles() => Pictures.Compare("tiles", WIDTH, HEIGHT, () =>
    {
        Eye();
        var picture = Tile();
        // Whole tiles begin at the side of the pivot; the far edge cuts them. The white dots are the pivots.
        Vector2[] pivots = [new(0, 0), new(1, 0), new(0, 1), new(1, 1), new(0.5f, 0.5f)];
        for (int i = 0; i < pivots.Length; i++)
        {
            float x = -110 + i * 45 + pivots[i].X * 36, y = 40 + pivots[i].Y * 28;
            var box = Tiled(new(picture, new(0, 0, 8, 8), pivots[i]), x, y, 36, 28);
            Box(box.Object.Position.X, box.Object.Position.Y, 2, Color.White, order: 1);
        }
        // Mirrored, turned, and at another scale.
        Tiled(new(picture, new(0, 0, 8, 8), new(0, 0)), -70, 0, 36, 28).FlipX = true;
        Tiled(new(picture, new(0, 0, 8, 8), new(0, 0)), -30, 0, 36, 28).Object.LocalAngle = 30;
        Tiled(new(picture, new(0, 0, 8, 8), new(0, 0), pixelsPerUnit: 4), 10, 0, 9, 7).Object.Scale = new(4, 4);
        // A row of texels and a single column, as long as the world and still without a seam.
        Tiled(new(picture, new(0, 0, 8, 1), new(0.5f, 0)), 0, -30, 100000, 1).Object.Scale = new(1, 10);
        Tiled(new(picture, new(2, 0, 1, 8), new(0, 0.5f)), -50000, -60, 100000, 20);

        static SpriteRenderer Tiled(Sprite sprite, float x, float y, float width, float height)
        {
            var box = Box(x, y, 1, Color.White);
            (box.Sprite, box.TiledSize) = (sprite, new(width, height));
            return box;
        }
    });

    static Light2D Light(LightKind kind, float x = 0, float y = 0, float intensity = 1, Color? color = null)
    {
        var light = new SceneObject("light") { Position = new(x, y) }.Add<Light2D>();
        (light.Kind, light.Intensity, light.Color) = (kind, intensity, color ?? Color.White);
        return light;
    }

    [Fact]
    public void Lights() => Pictures.Compare("lights", WIDTH, HEIGHT, () =>
    {
        Eye();
        var wall = Box(0, 0, 1, pale, order: -1, material: "SpriteLit");
        wall.Object.Scale = new(240, 150);
        Light(LightKind.Global, intensity: 0.5f, color: new(0.45f, 0.5f, 0.8f));

        var round = Light(LightKind.Point, -85, 40);
        round.OuterRadius = 32;
        var core = Light(LightKind.Point, -25, 40, color: new(1, 0.7f, 0.3f));
        (core.InnerRadius, core.OuterRadius, core.Falloff) = (18, 30, 0.5f);
        // A cone points along its local up; below a mirrored parent it looks to the other side.
        var mirrored = new SceneObject("mirrored") { Position = new(45, 25), Scale = new(-1, 1) };
        foreach (var parent in new[] { null, mirrored })
        {
            var cone = Light(LightKind.Point, parent == null ? 60 : 0, parent == null ? 25 : 0);
            if (parent != null) cone.Object.SetParent(parent, keepWorld: false);
            (cone.OuterRadius, cone.InnerAngle, cone.OuterAngle, cone.Falloff) = (45, 20, 60, 0.5f);
            cone.Object.LocalAngle = -60;
        }
        var cookie = new Texture(4, 2);
        for (int i = 0; i < 8; i++)
        {
            byte grey = (byte)(i % 4 == 0 ? 255 : i * 25);
            cookie.Pixels[i] = new(grey, grey, grey);
        }
        cookie.Apply();
        var shaped = Light(LightKind.Sprite, -70, -60, intensity: 0.8f, new(0.5f, 1, 0.5f));
        (shaped.Cookie, shaped.Object.Scale) = (new(cookie, new(0, 0, 4, 2), new(0.5f, 0)), new(-16, 20));
        var free = Light(LightKind.Freeform, 20, -40, color: new(1, 0.4f, 0.4f));
        free.Shape = [new(-20, -8), new(0, -14), new(20, -8), new(20, 8), new(0, 4), new(-20, 8)];
        (free.ShapeFade, free.Falloff) = (14, 0.5f);

        // Unlit among lit ones; too bright a lamp ends at full colour; switched off and unseen lights do nothing.
        Box(95, -40, 40, pale, order: 0, material: "SpriteLit");
        Box(95, -40, 20, pale, order: 1);
        Light(LightKind.Point, 95, -40, intensity: 20).OuterRadius = 16;
        Light(LightKind.Point, intensity: 9).Enabled = false;
        Light(LightKind.Global, intensity: 5).Object.Layer = 3;
        Camera.Main.Mask = ~(1 << 3);
    });

    [Fact]
    public void Blending() => Pictures.Compare("blending", WIDTH, HEIGHT, () =>
    {
        Eye();
        Box(0, 0, 1, new(0, 1, 0), order: -1).Object.Scale = new(240, 60);
        // Red over green passes through a bright yellow, not through mud, and many faint layers add up evenly.
        for (int i = 0; i <= 10; i++) Box(-100 + i * 20, 15, 20, new Color(1, 0, 0, i / 10f));
        for (int i = 0; i < 10; i++)
            for (int k = 0; k <= i; k++) Box(-90 + i * 20, -15, 20, new Color(1, 1, 1, 0.05f), order: k);
        // Added glow over black and over grey.
        var glow = new Material(Assets.Load<Material>("Materials/SpriteSoft"));
        glow.Values.Set("_Add", 1);
        for (int i = 0; i < 6; i++) Box(-100 + i * 40, -55, 30, new(0.5f, 0.5f, 0.5f, 0.5f), order: i).Material = glow;
        Box(60, -55, 50, new(0.5f, 0.5f, 0.5f), order: -1);
    });

    [Fact]
    public void SplitViews() => Pictures.Compare("views", WIDTH, HEIGHT, () =>
    {
        // Two halves of the screen: one of a far place, turned, with its own light from the hook; and a picture in the picture.
        const float FAR = 120000;
        var left = Eye();
        (left.Viewport, left.HalfHeight) = (new(0, 0, 0.5f, 1), 180);
        var right = Eye(0, FAR);
        (right.Viewport, right.HalfHeight, right.Depth) = (new(0.5f, 0, 0.5f, 1), 360, 1);
        right.ClearColor = new(0.3f, 0.1f, 0.1f);
        right.Object.LocalAngle = 10;
        var sun = Light(LightKind.Global);
        for (int i = 0; i < 12; i++)
        {
            Box(120 + i * 5, 0, 4, i % 2 == 0 ? pale : blue, material: "SpriteLit");
            Box(-300 + i * 10, FAR, 9, i % 2 == 0 ? pale : blue, material: "SpriteLit").Object.LocalAngle = i * 10;
        }
        var target = new RenderTexture(60, 40);
        var small = Eye(0, -5000);
        (small.Target, small.HalfHeight, small.Depth, small.ClearColor) = (target, 20, -50, new(0.1f, 0.3f, 0.1f));
        Box(0, -5000, 20, red).Object.LocalAngle = 45;
        var shown = Box(140, 22, 1, Color.White);
        shown.Sprite = new(target, new(0, 0, 60, 40), new(0.5f, 0.5f), pixelsPerUnit: 2);

        Camera.Before += Dim;
        Camera.After += Restore;
        App.Quitting += Unhook;
        void Dim(Camera camera) => sun.Intensity = camera == right ? 0.2f : 1;
        void Restore(Camera camera) => sun.Intensity = 1;
        void Unhook()
        {
            Camera.Before -= Dim;
            Camera.After -= Restore;
            App.Quitting -= Unhook;
        }
    });

    static Material Made(string text) => new("trial", new("trial", text, _ => null));

    [Fact]
    public void Materials() => Pictures.Compare("materials", WIDTH, HEIGHT, () =>
    {
        Eye();
        // A mesh between two sprites, turned with its object; corners of their own colours.
        var mesh = new Mesh();
        mesh.SetPositions([new(-20, -20, 0), new(20, -20, 5), new(0, 25, -5)]);
        mesh.SetColors([new Color32(255, 0, 0), new(0, 255, 0), new(0, 0, 255)]);
        mesh.SetIndices((ReadOnlySpan<ushort>)[0, 2, 1]);
        mesh.MeasureBounds();
        Box(-90, 40, 30, pale);
        var drawn = new SceneObject("mesh") { Position = new(-80, 40), LocalAngle = 20 }.Add<MeshRenderer>();
        (drawn.Mesh, drawn.Order, drawn.Material) = (mesh, 1, Assets.Load<Material>("Materials/SpriteUnlit"));
        Box(-65, 35, 15, pale, order: 2);

        // A renderer's own value wins over the material's; one without takes the shared one.
        var striped = Made("""
            uniform float _Gap = 8;
            uniform vec4 _Stripe;
            vec4 paint() { return mod(spot.x, _Gap) < 3.0 ? _Stripe : picture() * tint; }
            """);
        Shaders.Values.Set("_Stripe", new Vector4(1, 1, 1, 1));
        Box(-15, 40, 40, red).Material = striped;
        var own = Box(35, 40, 40, red);
        own.Material = striped;
        own.Values.Set("_Gap", 5);
        own.Values.Set("_Stripe", new Color(0, 0, 0));

        // A second picture on the sprite, and a sprite with a shape of its own, mirrored.
        var snowy = new Sprite(Tile(), new(0, 0, 8, 8), new(0.5f, 0.5f));
        var snow = new Texture(1, 2);
        snow.Pixels[1] = new(255, 255, 255);
        snow.Apply();
        snowy.SetExtraTexture("_Snow", snow);
        var covered = Box(90, 40, 5, Color.White);
        covered.Sprite = new(snowy, new(0, 0, 8, 8), new(0.5f, 0.5f));
        covered.Material = Made("uniform sampler2D _Snow;\nvec4 paint() { return max(picture(), texture(_Snow, uv)); }");
        var cut = Box(-60, -60, 6, Color.White);
        cut.Sprite = new(Tile(), new(0, 0, 8, 8), new(0, 0));
        cut.Sprite.SetShape([new(0, 0), new(8, 0), new(8, 4), new(0, 8)], [0, 1, 2, 0, 2, 3]);
        cut.FlipX = true;

        // A material in the layer "Haze" can read what was drawn below that layer, but nothing of the haze itself.
        for (int i = 0; i < 8; i++) Box(-40 + i * 10, -40, 8, i % 2 == 0 ? green : blue);
        var first = Box(-20, -40, 30, red);
        first.SortingLayer = "Haze";
        first.Object.Scale = new(10, 4);
        var bent = Box(20, -40, 30, Color.White, order: 1);
        bent.SortingLayer = "Haze";
        bent.Material = Made("""
            #include Behind
            vec4 paint() { return vec4(1.0 - behind(onScreen() + vec2(-40.0, 3.0) * size.zw), 1.0); }
            """);
        // Last of all whatever its order, first of all whatever its order.
        var late = new Material(Assets.Load<Material>("Materials/SpriteWhite")) { Queue = 3001 };
        var early = new Material(late) { Queue = 1001 };
        Box(85, -40, 40, green);
        Box(75, -30, 20, green, order: -5).Material = late;
        Box(105, -50, 20, green, order: 5).Material = early;
    });

    /// <summary>Paints each pixel of the art unlike its neighbours, so that a slip by one shows.</summary>
    const string SPECKS = """
        vec4 paint() { vec2 at = floor(spot); return vec4(fract(at * 0.37), fract(dot(at, vec2(0.71, 0.13))), 0.6) * tint; }
        """;

    [Theory]
    [InlineData("world", SPECKS)]
    [InlineData("world", "#pass sum\n" + SPECKS)]
    [InlineData("world", "#include Behind\nvec4 paint() { return vec4(onScreen(), behind(vec2(0.6, 0.5)).r, 1.0); }")]
    [InlineData("world", "vec4 paint() { if (mod(floor(spot.x), 3.0) == 0.0) discard; return tint; }")]
    [InlineData("picture", "vec4 paint() { return picture() * tint; }")]
    public void LargeSpritesLookTheSameWhenEachCellOfThemIsPaintedOnce(string cells, string paint)
    {
        Assert.True(Pictures.Matches(Draw($"#cells {cells}\n{paint}"), Draw(paint)));

        static Color32[] Draw(string text) => Pictures.Draw(WIDTH, HEIGHT, () =>
        {
            var eye = Eye(10.25f, -3.5f);
            (eye.HalfHeight, eye.Viewport) = (Display.Height / 8f, new(0.25f, 0, 0.75f, 1));
            var material = Made(text);
            var sheet = Sprite.Painted(
                "specks", 13, 7, pivot: new(1, 0), (x, y) => new((byte)(x * 19), (byte)(y * 36), (byte)((x ^ y) * 15), 200));
            Box(0, 0, 60, pale);
            Large(order: -1, 7.3f, -20, scale: 1).TiledSize = new(75.5f, 30);
            Large(order: 0, 35.6f, 10, scale: 2.5f).FlipX = true;
            Large(order: 1, 50, 5, scale: 4).Object.LocalAngle = 20;

            // Ground fills the lower part of the view, and hides what is behind it.
            var ground = Large(order: 2, -300, -22, scale: 1);
            var soil = Sprite.Painted("soil", 9, 5, pivot: new(0, 1), (x, y) => new(90, (byte)(x * 25), (byte)(y * 40)));
            (ground.Sprite, ground.TiledSize, ground.Color) = (soil, new(600, 300), Color.White);

            SpriteRenderer Large(int order, float x, float y, float scale)
            {
                var thing = new SceneObject("large") { Position = new(x, y), Scale = new(scale) }.Add<SpriteRenderer>();
                (thing.Sprite, thing.Material, thing.Order, thing.Color) = (sheet, material, order, new(0.9f, 0.8f, 1, 0.7f));
                return thing;
            }
        });
    }

    /// <summary>
    /// The texture in which the cells of large sprites are painted grows only for the next frame; the first must be right, too.
    /// </summary>
    [Fact]
    public void TheFirstFrameWithManyLargeSpritesIsRight()
    {
        Assert.True(Pictures.Matches(Draw("#cells picture\n"), Draw("")));

        static Color32[] Draw(string cells) => Pictures.Draw(WIDTH, HEIGHT, () =>
        {
            Eye().HalfHeight = Display.Height / 4f;
            var material = Made(cells + "vec4 paint() { return picture() * tint; }");
            for (int i = 0; i < 6; i++)
            {
                int seed = i;
                var sheet = Sprite.Painted(
                    "specks", 13, 7 + i, default, (x, y) => new((byte)(x * 19), (byte)(y * 20), (byte)(seed * 50), 120));
                var thing = new SceneObject("large") { Position = new(-400, -200) }.Add<SpriteRenderer>();
                (thing.Sprite, thing.TiledSize, thing.Material, thing.Order) = (sheet, new(800, 400), material, i);
            }
        });
    }

    /// <summary>
    /// Ragged ridges before a sky, of which the nearer ones hide most of the farther ones; a hut with a large gate stands in
    /// front. The picture is the same whether what they hide is skipped or painted.
    /// </summary>
    [Fact]
    public void WhatLooksOutBehindHillsAndThroughGatesIsDrawn()
    {
        Assert.True(Pictures.Matches(Draw(skipHidden: true), Draw(skipHidden: false)));

        static Color32[] Draw(bool skipHidden) => Pictures.Draw(WIDTH, HEIGHT, build: () =>
        {
            var eye = Eye(3.25f, 10);
            eye.HalfHeight = Display.Height / 8f;
            var air = Made((skipHidden ? "#cells sky\n" : "") + """
                uniform sampler2D _SkyTex;
                #pass replace
                vec4 paint() { return vec4(texture(_SkyTex, uv).rgb, 1.0); }
                """);
            air.Values.Set("_SkyTex", Texture.Painted("air", 90, 60, (x, y) => new((byte)(x * 2), (byte)(y * 4), (byte)(x * y))));
            var sky = Box(0, 0, 1, Color.White, order: -9, eye.Object);
            (sky.Material, sky.Object.LocalZ, sky.Object.Scale) = (air, 20, 2 * new Vector2(eye.HalfWidth, eye.HalfHeight));

            var land = Made((skipHidden ? "#cells picture\n" : "") + "vec4 paint() { return picture() * tint; }");
            for (int i = 0; i < 4; i++)
            {
                int high = 118 - 9 * i, step = 7 + i;
                var ridge = Picture(47, 140, i, (x, y) => y < high + x * step % 13 - (x == 20 ? 15 : 0) && (x, y) != (9, high - 10));
                var hills = new SceneObject("hills") { Position = new(-5 * i, -85) }.Add<SpriteRenderer>();
                (hills.Sprite, hills.TiledSize, hills.Material, hills.Order) = (ridge, new(900, 140), land, i);
            }

            var hut = new SceneObject("hut") { Position = new(-30, -25) }.Add<SpriteRenderer>();
            hut.Sprite = Picture(75, 60, 9, (x, y) => x is < 20 or > 52 || y > 41 && (x + y) % 9 > 0);
            (hut.Material, hut.Order) = (land, 20);
        });

        // Only behind loaded pictures does the engine skip what is hidden: it knows no others' silhouettes.
        static Sprite Picture(int wide, int high, int seed, Func<int, int, bool> there)
        {
            var painted = Texture.Painted("", wide, high, (x, y) =>
                there(x, y) ? new((byte)(60 * seed), (byte)(x * 5), (byte)(y * 3)) : default);
            var loaded = Texture.Loaded("ridge", PackedPixels.Read(painted.ToPng())!);
            return Sprite.Whole(loaded, default);
        }
    }

    [Fact]
    public void ASmallerScaleShowsWholeTexels()
    {
        Color32[] drawn = null;
        try
        {
            Display.RenderScale = 0.25f;
            drawn = Pictures.Draw(64, 64, () =>
            {
                Eye();
                Box(0, 0, 33, red).Object.LocalAngle = 30;
                Mask(0, 0, 12);
                Box(0, 0, 20, green, order: 1).Masking = Masking.Inside;
            });
        }
        finally { Display.RenderScale = 1; }
        for (int i = 0; i < drawn.Length; i++) Assert.Equal(drawn[i / 64 / 4 * 4 * 64 + i % 64 / 4 * 4], drawn[i]);
        // Green within the mask, and red beside it.
        Assert.Equal((178, 217), (drawn[32 * 64 + 32].G, drawn[32 * 64 + 44].R));
    }

    [Fact]
    public void CamerasConvertBetweenScreenAndWorld()
    {
        using var stage = new Stage();
        var camera = Eye(120000, 1000);
        Assert.Equal(new Vector3(640, 360, 10), camera.ToScreen(new(120000, 1000)));
        Assert.Equal(-5, camera.ToScreen(default, -15).Z);
        (camera.HalfHeight, camera.Viewport, camera.Object.LocalAngle) = (100, new(0.5f, 0, 0.5f, 1), 90);
        // Up on the screen is to the left in the world.
        Near(new(960, 720), new(119900, 1000));
        Near(new(640, 360), new(120000, 1000 - 100 * 640 / 720f));

        void Near(Vector2 screen, Vector2 world)
        {
            Assert.True(Vector2.Distance(camera.ToWorld(screen), world) < 0.02f, $"{screen} is at {camera.ToWorld(screen)}");
            var back = camera.ToScreen(world);
            Assert.True(Vector2.Distance(new(back.X, back.Y), screen) < 0.1f, $"{world} is seen at {back}");
        }
    }

    [Fact]
    public void ASteadyFrameAllocatesNothing() => Card.Run(() =>
    {
        Pictures.TakeMaterials();
        using var stage = new Stage(() =>
        {
            Eye();
            Mask(0, 0, 50);
            var group = new SceneObject("group").Add<SortingGroup>();
            for (int i = 0; i < 300; i++)
            {
                string material = i % 5 == 0 ? "SpriteWhite" : "SpriteLit";
                var box = Box(i, 0, 9, red, order: i % 7, i % 2 == 0 ? group.Object : null, material);
                box.Masking = (Masking)(i % 3);
                Light(LightKind.Point, i, 0).OuterRadius = 20;
            }
        });
        long least = long.MaxValue;
        for (int i = 0; i < 10; i++)
        {
            stage.Frames();
            long before = GC.GetAllocatedBytesForCurrentThread();
            Graphics.Render();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Assert.Equal(0, least);
    });

    /// <summary>Bullets hit what these bounds hold, with a graphics card and without.</summary>
    [Fact]
    public void BoundsAreRightAtAnyMoment()
    {
        using var stage = new Stage();
        var parent = new SceneObject("parent") { Position = new(100, 50), Scale = new(-2, 1) };
        var box = Box(10, 0, 1, red, order: 0, parent);
        box.Sprite = new(new Texture(8, 4), new(0, 0, 8, 4), new(0.25f, 0));
        Check(68, 50, 16, 4);
        box.FlipX = true;
        Check(76, 50, 16, 4);
        box.Object.LocalAngle = 90;
        Check(80, 44, 8, 8);
        (box.FlipX, box.Object.LocalAngle, box.TiledSize) = (false, 0, new(20, 3));
        Check(50, 50, 40, 3);
        (box.Enabled, parent.Active) = (false, false);
        parent.Position = default;
        Check(-50, 0, 40, 3);
        box.Sprite = null;
        Assert.Equal(Vector2.Zero, box.Bounds.Size);

        void Check(float x, float y, float w, float h) => Assert.Equal(new Rect(x, y, w, h), box.Bounds);
    }
}
