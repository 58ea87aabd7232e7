namespace Tarnwel;

/// <summary>
/// A sheet of graph paper on the ground at the camera, on which sizes can be read off in pixels of the world. Things of the game
/// stand on it as faint pictures.
/// </summary>
public static partial class ScaleSheet
{
    /// <summary>The sheet's width and height, in pixels of the world.</summary>
    const int W = 1000, H = 350;

    /// <summary>Pixels of the paper for each pixel of the world.</summary>
    const int K = 4;
    const int ORDER = 4;

    /// <summary>Opacity of the things on the sheet.</summary>
    const float GHOST = 0.2f;

    /// <summary>
    /// Things on the sheet: a launch tower, a titan and a hero's walker. Each has the pictures that are drawn over each other,
    /// and its distance from the sheet's left edge.
    /// </summary>
    static readonly (string[] Pictures, float Left)[] GHOSTS =
    [
        (["scale_g"], 100),
        (["titan"], 450),
        (["hero_walker_legs_idle", "hero_walker_idle"], 750),
    ];

    [Party] static SceneObject sheet;

    /// <summary>Whether the sheet is shown at half strength.</summary>
    [Party] static bool faded;

    [Lasting(Because.ASSET)] static Sprite paper;

    public static bool Shown => sheet.Lives();

    /// <summary>Switches from fully shown to half strength, to hidden, and back to fully shown.</summary>
    public static void Toggle()
    {
        if (!Shown) Lay();
        else if (!faded) Fade();
        else
        {
            sheet.Discard();
            sheet = null;
        }
    }

    static void Fade()
    {
        faded = true;
        foreach (var layer in sheet.GetAll<SpriteRenderer>(inactiveToo: true))
            layer.Color = layer.Color.WithAlpha(layer.Color.A / 2);
    }

    static void Lay()
    {
        faded = false;
        if (World.I.Alive() is not { BiomeRoot: var ground } || !ground.Lives() || Camera.Main is not { } eye) return;
        float left = eye.Object.Position.X - W / 2;
        sheet = new("ScaleSheet", ground) { Position = new(left, 0) };
        var material = World.UnlitMaterial;
        var picture = sheet.Add<SpriteRenderer>();
        (picture.Sprite, picture.Material, picture.Order) = (Paper, material, ORDER);
        foreach (var (pictures, at) in GHOSTS) Ghost(pictures, left + at, material);
    }

    /// <summary>Adds a thing that stands on the ground, with its left edge at this x of the world.</summary>
    static void Ghost(string[] pictures, float left, Material material)
    {
        var ghost = new SceneObject("ghost", sheet) { Position = Vector2.Zero };
        float x = float.PositiveInfinity, y = float.PositiveInfinity;
        int order = ORDER;
        foreach (string name in pictures)
        {
            if (Tex.One(name) is not { } sprite) continue;
            var layer = ghost.AddSprite(name, material, ++order, sprite);
            layer.Color = Color.White.WithAlpha(GHOST);
            if (Tex.InkRect(layer) is { } ink) (x, y) = (Math.Min(x, ink.X), Math.Min(y, ink.Y));
        }
        if (float.IsFinite(x)) ghost.Position = new(left - x, -y);
        else ghost.Discard();
    }
}
