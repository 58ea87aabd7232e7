/*
 * Builds interface hearts and switches them between filled and outline: Make creates the image and
 * leaves its first look to Set, which can be called again whenever the state changes.
 */
namespace Tarnwel;

/// <summary>The heart that marks a favourite.</summary>
public static class FavHeart
{
    /// <summary>Width and height of the usual heart, in units of the interface.</summary>
    public const float SIZE = 11;

    static readonly Color ON = new(0.9f, 0.24f, 0.27f);
    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    [Lasting(Because.ASSET)] static Sprite filled, line;

    /// <summary>
    /// Loads the sprite at first use, and again if the cached one has been destroyed.
    /// </summary>
    public static Sprite Filled => filled = filled.Alive() ?? SettingsMenu.IconSprite("Icons/heart_filled");

    /// <summary>The heart's outline, for what isn't a favourite.</summary>
    public static Sprite Line => line = line.Alive() ?? SettingsMenu.IconSprite("Icons/heart_line");

    public static Image Make(SceneObject parent, bool on, float size = SIZE) => Make(parent, on, MIDDLE, Vector2.Zero, size);

    public static Image Make(SceneObject parent, bool on, Vector2 anchor, Vector2 pos, float size = SIZE)
    {
        // With both anchors at one point, the box keeps its size when the parent stretches, and
        // pos shifts its middle from there.
        var box = new UiObject("heart", parent)
        {
            AnchorMin = anchor, AnchorMax = anchor, Pivot = MIDDLE, Size = new(size, size), Place = pos,
        };
        var image = box.Add<Image>();
        // The pointer reaches whatever lies beneath the heart.
        image.CatchesPointer = false;
        image.KeepAspect = true;
        Set(image, on);
        return image;
    }

    public static void Set(Image image, bool on)
    {
        // A heart already destroyed, or null, is left alone.
        if (!image.Lives()) return;
        image.Sprite = on ? Filled : Line;
        image.Color = on ? ON : SettingsMenu.MUTED;
    }
}
