namespace Tarnwel;

// The pieces that other panels show creatures with.
public static partial class CreaturePicker
{
    /// <summary>
    /// Pictures by the creature's number; null for a creature without one. Flip: it faces left, so it is shown mirrored.
    /// </summary>
    [Lasting(Because.CACHE)]
    static readonly Dictionary<int, (Sprite Sprite, bool Flip)> pics = [];

    public static (Sprite Sprite, bool Flip) Sprite(Bestiary.Card card)
    {
        if (card == null) return default;
        bool known = pics.TryGetValue(card.Number, out var pic);
        // The sheets of giants are discarded with their world, so their pictures have to be found again.
        bool discarded = known && pic.Sprite != null && !pic.Sprite.Lives();
        if (!known || discarded) pics[card.Number] = pic = Find(card);
        return pic;
    }

    static (Sprite, bool) Find(Bestiary.Card card)
    {
        foreach (var kit in UnitFit.Kits)
            if (kit.Group == "Твари" && kit.Title == card.Title) return (SettingsMenu.CreaturePicture(kit, out bool flip), flip);
        return default;
    }

    /// <summary>Adds an empty picture that leaves the pointer to what is behind it.</summary>
    public static Image Picture(UiObject parent, string name)
    {
        var image = new UiObject(name, parent).Add<Image>();
        (image.CatchesPointer, image.KeepAspect) = (false, true);
        return image;
    }

    /// <summary>Fits a creature's portrait into a square box, which crops it.</summary>
    /// <param name="box">Side of the box in canvas units.</param>
    public static void FitPicture(Image pic, Bestiary.Card card, float box, Vector2 anchor, Vector2 pos) =>
        CreatureAvatar.Fit(pic, card, box, anchor, pos);

    /// <summary>Adds a letter of the icon font.</summary>
    public static Label Glyph(UiObject parent, string icon, int size)
    {
        var glyph = SettingsMenu.NewText(parent, icon, SettingsMenu.MUTED, TextAlign.Center);
        (glyph.Font, glyph.FontSize) = (Fonts.Icons, size);
        return glyph;
    }
}
