namespace Tarnwel;

// How the fire's particles move and look.
public sealed partial class LawnFire
{
    /// <summary>Sorting order: in front of all that stands on the ground.</summary>
    const int ORDER = 7203;

    /// <summary>Downward pull on a spark, in pixels per second squared.</summary>
    const float SPARK_FALL = 18;

    /// <summary>Colours of a tongue, from the hottest to the coldest. Sparks fade through the last three.</summary>
    static readonly Color32[] FIRE = [new(255, 238, 248), new(255, 156, 208), new(236, 74, 162), new(168, 32, 122)];

    /// <summary>Colours of young and of old smoke.</summary>
    static readonly Color SMOKE0 = new Color32(246, 190, 222), SMOKE1 = new Color32(168, 136, 166);

    [Lasting(Because.ASSET)] static Sprite dot;

    /// <summary>Pictures of the tongues, indexed by their height in pixels.</summary>
    [Lasting(Because.ASSET)] static Sprite[] tongues;
    [Lasting(Because.ASSET)] static Material unlit;

    readonly SceneObject root;
    readonly List<SpriteRenderer> pool = [];

    /// <summary>Number of pictures that were shown in the last frame.</summary>
    int shown;

    public LawnFire(SceneObject parent)
    {
        root = new("lawn_fire", parent);
        if (!dot.Lives()) Build();
    }

    public void Tick(float dt)
    {
        for (int i = 0; i < count;)
        {
            ref var part = ref parts[i];
            part.Age += dt;
            if (part.Age >= part.Life) part = parts[--count];
            else if (part.Kind == Kind.Spark) Spark(ref part, Take(i++), dt);
            else if (part.Kind == Kind.Smoke) Smoke(ref part, Take(i++), dt);
            else Show(Take(i++), tongues[part.H], unlit, Color.White, part.X, part.Y);
        }
        for (int i = count; i < shown; i++) pool[i].Object.Active = false;
        shown = count;
    }

    static void Spark(ref Part p, SpriteRenderer sr, float dt)
    {
        (p.X, p.Y, p.Vy) = (p.X + p.Vx * dt, p.Y + p.Vy * dt, p.Vy - SPARK_FALL * dt);
        Show(sr, dot, unlit, FIRE[(p.Age / p.Life) switch { < 0.4f => 1, < 0.75f => 2, _ => 3 }], p.X, p.Y);
    }

    /// <summary>Moves a puff of smoke: it wavers, slows down, swells to three pixels and fades.</summary>
    static void Smoke(ref Part p, SpriteRenderer sr, float dt)
    {
        float t = p.Age / p.Life, size = MathF.Floor(2.6f * t) + 1;
        p.X += (p.Vx + 1.5f * Maths.Sin(3 * p.Age + p.Y)) * dt;
        p.Y += (1 - 0.3f * t) * p.Vy * dt;
        var color = Color.Lerp(SMOKE0, SMOKE1, t).WithAlpha(Maths.Pow(1 - t, 1.3f) * 0.85f);
        Show(sr, dot, World.LitMaterial, color, p.X, p.Y - size / 2, size);
    }

    static void Show(SpriteRenderer sr, Sprite sprite, Material material, Color color, float x, float y, float size = 1)
    {
        (sr.Sprite, sr.Material, sr.Color) = (sprite, material, color);
        (sr.Object.Position, sr.Object.Scale) = (new(x, y), new(size, size));
    }

    /// <summary>Returns the picture with this index and shows it; makes it if there are fewer.</summary>
    SpriteRenderer Take(int index)
    {
        if (index == pool.Count) pool.Add(root.AddSprite("fire", unlit, ORDER));
        if (index >= shown) pool[index].Object.Active = true;
        return pool[index];
    }

    /// <summary>Paints the tongues: each is one pixel wide, white at its foot and violet at its tip.</summary>
    static void Build()
    {
        Vector2 foot = new(0.5f, 0);
        dot = Sprite.Painted("lawn_spark", 1, 1, foot, [Color.White]);
        var texture = Texture.Painted("lawn_tongues", TALLEST - SHORTEST + 1, TALLEST,
            static (x, y) => y < x + SHORTEST ? FIRE[FIRE.Length * y / (x + SHORTEST)] : default);
        tongues = new Sprite[TALLEST + 1];
        for (int h = SHORTEST; h <= TALLEST; h++) tongues[h] = new(texture, new(h - SHORTEST, 0, 1, h), foot);
        unlit = World.UnlitMaterial;
    }
}
