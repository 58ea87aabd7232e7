namespace Tarnwel;

/// <summary>How creatures look under the ground: all of one dark colour, whatever their own.</summary>
public static class UnderLook
{
    static readonly int DARK = Shaders.Id("_Dark"), ALPHA = Shaders.Id("_Alpha"), GROUND = Shaders.Id("_GroundY"),
        BACK = Shaders.Id("_Back");

    /// <summary>Colour of the line along a creature's back, and of the earth that falls behind it, by day in the wastes.</summary>
    static readonly Color EDGE = new(0.7f, 0.64f, 0.58f);

    [Lasting(Because.ASSET)] static Material material;

    /// <summary>The frame in which the material last got its values.</summary>
    [Lasting(Because.PROGRAM)] static int stamp = -1;

    public static Material Material
    {
        get
        {
            if (!material.Lives()) (material, stamp) = (Assets.Load<Material>("Materials/SpriteUnder"), -1);
            Tick();
            return material;
        }
    }

    public static void Apply(SpriteRenderer renderer)
    {
        renderer.Material = Material;
        renderer.Masking = Masking.None;
    }

    /// <summary>Lets some earth fall now and then behind a creature that digs.</summary>
    /// <param name="dir">The direction in which the creature digs, −1 or 1.</param>
    public static void Crumble(Vector2 behind, float dir, float dt)
    {
        // Crumbs per second, and their gravity in pixels per second squared.
        const float PER_SECOND = 14, FALL = 70;
        if (SharedRandom.Chance(PER_SECOND * dt))
            Motes.Emit(behind, new(-dir * Vary(4, 22), Vary(0, 18)), life: Vary(0.5f, 1), Biomes.TintSoil(EDGE), size: Vary(1, 2.4f),
                accel: new(0, -FALL), order: Entity.ORDER_UNDERGROUND + 1);
    }

    /// <summary>Lights the line along the backs of creatures under the ground, for one view.</summary>
    public static void Lighten(Color lit) => material.Alive()?.Values.Set(BACK, Biomes.TintSoil(EDGE) * lit);

    /// <summary>Gives the material its values, once in every frame in which a creature is under the ground.</summary>
    public static void Tick()
    {
        if (stamp == Time.Frame || !material.Lives()) return;
        stamp = Time.Frame;
        var enemies = GameConfig.I.enemies;
        material.Values.Set(DARK, ColorField.ToColor(enemies.underDark));
        material.Values.Set(ALPHA, Maths.Clamp01(enemies.underAlpha));
        Lighten(LightCore.Lit);
        material.Values.Set(GROUND, World.I.Lives() && World.I.Stage.Lives() ? World.I.Stage.Position.Y : 0);
    }
}
