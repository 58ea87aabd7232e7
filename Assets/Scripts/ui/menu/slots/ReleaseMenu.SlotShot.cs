namespace Tarnwel;

// The picture of a party: in colour for the one in play, in grey for the others.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// Pixels that a picture may have. The game's own pictures have a fortieth of that; a larger file isn't read.
    /// </summary>
    const int SHOT_MOST = 4_000_000;

    static void LoadShot(SlotCard card)
    {
        try
        {
            string path = SaveGame.ShotPath(card.Party);
            if (!File.Exists(path)) return;
            var shot = new Texture(1, 1) { Filter = Filtering.Smooth };
            if (!shot.Decode(File.ReadAllBytes(path), SHOT_MOST))
            {
                shot.Discard();
                return;
            }
            (card.ShotTex, card.GreyTex) = (shot, GreyOf(shot));
            shot.Apply();
        }
        catch (Exception e)
        {
            Log.Warn("Меню: снимок слота не прочесть — " + e.Message);
        }
    }

    /// <summary>Returns a picture in grey, and cuts the corners of both like those of the frame.</summary>
    static Texture GreyOf(Texture shot)
    {
        var grey = new Texture(shot.Width, shot.Height) { Filter = Filtering.Smooth };
        Span<Color32> from = shot.Pixels, to = grey.Pixels;
        for (int i = 0; i < from.Length; i++)
        {
            int x = i % shot.Width * SHOT_W / shot.Width, y = i / shot.Width * SHOT_H / shot.Height;
            if (Cut(x, y)) from[i] = default;
            else
            {
                byte luma = (byte)((299 * from[i].R + 587 * from[i].G + 114 * from[i].B) / 1000);
                to[i] = new(luma, luma, luma);
            }
        }
        grey.Apply();
        return grey;
    }

    static void DropShot(SlotCard card)
    {
        Drop(card.Shot);
        Drop(card.Grey);
        card.ShotTex.Discard();
        card.GreyTex.Discard();
        card.ShotTex = card.GreyTex = null;

        void Drop(Image image)
        {
            if (image.Sprite?.Texture is not { } shown || shown != card.ShotTex && shown != card.GreyTex) return;
            image.Sprite.Discard();
            image.Sprite = null;
        }
    }

    static Sprite ShotSprite(Texture texture) => new(texture, new(0, 0, texture.Width, texture.Height), MIDDLE);

    static void ShowShot(Image image, Texture texture)
    {
        if (image.Sprite?.Texture != texture) image.Sprite = ShotSprite(texture);
    }
}
