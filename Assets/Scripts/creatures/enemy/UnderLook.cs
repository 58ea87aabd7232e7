namespace Tarnwel;

/// <summary>How creatures look under the ground: all of one dark colour, whatever their own.</summary>
public static class UnderLook
{
    static readonly int DARK = Shaders.Id("_Dark"), ALPHA = Shaders.Id("_Alpha"), GROUND = Shaders.Id("_GroundY");

    [Lasting(Because.ASSET)] static Material material;

    /// <summary>The frame in which it last got its values.</summary>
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

    /// <summary>Once in every frame in which somebody is under the ground.</summary>
    public static void Tick()
    {
        if (stamp == Time.Frame || !material.Lives()) return;
        stamp = Time.Frame;
        var enemies = GameConfig.I.enemies;
        material.Values.Set(DARK, ColorField.ToColor(enemies.underDark));
        material.Values.Set(ALPHA, Maths.Clamp01(enemies.underAlpha));
        material.Values.Set(GROUND, World.I.Lives() && World.I.Stage.Lives() ? World.I.Stage.Position.Y : 0);
    }
}
