namespace Bench;

/// <summary>A screen full of small sprites that move about, from many sheets and in thousands of sorting orders.</summary>
static class Crowd
{
    const int COUNT = 10_000, SHEETS = 300, ORDERS = 8_000, LAMPS = 200;

    /// <summary>Pixels along the side of a sprite, and of a sheet.</summary>
    const int SIZE = 16, SHEET = 64;

    /// <summary>Sprites in a row of a sheet, and on the whole sheet.</summary>
    const int ROW = SHEET / SIZE, CUTS = ROW * ROW;

    /// <summary>Farthest place of a sprite: a window of 1280 × 720 shows it whole.</summary>
    const int RIGHT = 632, TOP = 352;

    static readonly Random random = new(5);
    static readonly SpriteRenderer[] sprites = new SpriteRenderer[COUNT];

    /// <summary>For each sprite its place, and the pixels that it moves in a frame.</summary>
    static readonly Vector2[] places = new Vector2[COUNT], speeds = new Vector2[COUNT];

    /// <summary>Returns the milliseconds of a frame under plain light, and under many lamps.</summary>
    public static double[] Play()
    {
        const int FRAMES = 300;
        Scenes.Define(0, Build);
        if (!App.Begin([])) throw new InvalidOperationException("No window can be opened.");
        (Display.VSync, Display.TargetRate) = (0, -1);
        double plain = Measure.Frame(FRAMES, Move);
        AddLamps();
        return [plain, Measure.Frame(FRAMES, Move)];
    }

    static void Build()
    {
        new SceneObject("camera") { Z = -10 }.Add<Camera>();
        new SceneObject("light").Add<Light2D>().Kind = LightKind.Global;
        Material lit = Assets.Load<Material>("Materials/SpriteLit")!, unlit = Assets.Load<Material>("Materials/SpriteUnlit")!;
        var frames = new Sprite[SHEETS][];
        for (int i = 0; i < SHEETS; i++) frames[i] = Sheet();
        for (int i = 0; i < COUNT; i++)
        {
            var sprite = sprites[i] = new SceneObject("sprite").Add<SpriteRenderer>();
            (sprite.Sprite, sprite.Order) = (frames[i % SHEETS][i % CUTS], random.Next(ORDERS));
            sprite.Material = i % 2 == 0 ? lit : unlit;
            places[i] = new(random.Next(-RIGHT, RIGHT), random.Next(-TOP, TOP));
            speeds[i] = new(random.NextSingle() * 4 - 2, random.NextSingle() * 4 - 2);
        }
    }

    static Sprite[] Sheet()
    {
        var texture = new Texture(SHEET, SHEET);
        for (int i = 0; i < SHEET * SHEET; i++)
            // Every third row of a sprite stays clear.
            if ((i / SIZE + i / SHEET / SIZE) % 3 != 0)
                texture.Pixels[i] = new((byte)random.Next(256), (byte)random.Next(256), (byte)random.Next(256));
        texture.Apply();
        var cut = new Sprite[CUTS];
        for (int i = 0; i < CUTS; i++) cut[i] = new(texture, new(i % ROW * SIZE, i / ROW * SIZE, SIZE, SIZE), new(0.5f, 0.5f));
        return cut;
    }

    static void AddLamps()
    {
        for (int i = 0; i < LAMPS; i++)
        {
            var lamp = new SceneObject("lamp") { Position = new(random.Next(-600, 600), random.Next(-340, 340)) }.Add<Light2D>();
            (lamp.OuterRadius, lamp.Intensity) = (96, 0.2f);
        }
    }

    static void Move()
    {
        for (int i = 0; i < COUNT; i++)
        {
            places[i] += speeds[i];
            if (Math.Abs(places[i].X) > RIGHT) speeds[i].X = -speeds[i].X;
            if (Math.Abs(places[i].Y) > TOP) speeds[i].Y = -speeds[i].Y;
            sprites[i].Object.Position = places[i];
        }
    }
}
