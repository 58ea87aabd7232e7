namespace Tarnwel;

/// <summary>Keeps a small mark sharp at any size: each of its pixels covers whole pixels of the screen.</summary>
public sealed class PixelMarks : Component
{
    /// <summary>Difference in size that doesn't count.</summary>
    const float HAIR = 1e-5f;

    /// <summary>Scale below which a mark can't be seen, and isn't fitted.</summary>
    const float SMALLEST_SCALE = 1e-4f;

    /// <summary>Number on the one clock that logs its size. All marks of the cheat bar have the same size.</summary>
    const string LOGGED = "20";

    /// <summary>Side of the button on which the mark is, in units of the interface.</summary>
    float button;
    CheatIcons.MarkIcon icon;
    string number;
    Image iconImg, numImg;

    CheatIcons.MarkSet shown;

    /// <summary>Screen pixels for each pixel of the mark.</summary>
    int shownK;

    public void Init(float buttonSize, CheatIcons.MarkIcon icon, string number, Image iconImg, Image numImg)
    {
        (button, this.icon, this.number, this.iconImg, this.numImg) = (buttonSize, icon, number, iconImg, numImg);
        Fit();
    }

    protected override void OnLate() => Fit();

    void Fit()
    {
        float scale = Math.Abs(Object.WorldScale.X);
        if (scale < SMALLEST_SCALE || !iconImg.Lives() || !numImg.Lives()) return;
        var set = CheatIcons.PickMarks(button * scale, out int k);
        if ((set, k) != (shown, shownK))
        {
            (shown, shownK) = (set, k);
            if (icon == CheatIcons.MarkIcon.Clock && number == LOGGED) Tell(scale);
            Show();
        }

        // A pixel of the mark, in units of the interface.
        float dot = k / scale, left = (button - dot * set.Width) / 2, width = numImg.Sprite?.Rect.W ?? 0;
        if (icon == CheatIcons.MarkIcon.None)
        {
            Place(numImg, dot * Maths.Round((button / dot - width) / 2), dot);
            return;
        }
        Place(iconImg, left, dot);
        Place(numImg, left - dot * set.Left + dot * Maths.Round(set.DigitX - width / 2), dot);
    }

    void Tell(float scale) =>
        Log.Info(FormattableString.Invariant(
            $"Панель читов: кнопка {button * scale:0.0} пикс, холст ×{scale:0.000}, набор {shown.Grid} ×{shownK}"));

    void Show()
    {
        long from = FrameProf.Mark();
        iconImg.Sprite = CheatIcons.PixelSprite(shown.Icon(icon));
        numImg.Sprite = CheatIcons.PixelSprite(shown.Number(number));
        iconImg.Enabled = iconImg.Sprite != null;
        numImg.Enabled = numImg.Sprite != null;
        if (from != 0) FreezeTrap.Own("панель читов рисует значки", FrameProf.MsSince(from));
    }

    static void Place(Image image, float left, float dot)
    {
        if (image.Sprite == null) return;
        var size = image.Sprite.Rect.Size * dot;
        if (Vector2.DistanceSquared(size, image.Box.Size) >= HAIR * HAIR) image.Box.Size = size;
        var home = new Vector2(left, 0);
        image.Box.Place = home;
        SharpIcon.LieOnPixels(image, home);
    }
}
