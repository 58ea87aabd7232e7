namespace Tarnwel;

// Marks that consist of an icon and a number, such as "zoom 2". They are drawn pixel by pixel, so that they stay sharp.
public static partial class CheatIcons
{
    public enum MarkIcon { LoupePlus, LoupeMinus, Clock, None }

    /// <summary>Canvas units: side of a button of the developers' bar, for marks that lie on no button.</summary>
    const float BAR_BUTTON = 17;

    /// <summary>Largest factor by which a mark is enlarged.</summary>
    const int MOST_TIMES = 6;

    [Lasting(Because.CACHE)] static readonly Dictionary<string, Sprite> pixelSprites = [];

    /// <summary>Paints a mark over the whole button, its margins included.</summary>
    public static void Marked(UiObject at, Color col, MarkIcon icon, string number)
    {
        var mark = new UiObject("mark", at);
        OverButton(mark, at);
        float size = at.Parent is UiObject button ? button.Rect.W : BAR_BUTTON;
        mark.Add<PixelMarks>().Init(size, icon, number, MarkImage(mark, "pixels", col), MarkImage(mark, "number", col));
    }

    /// <summary>
    /// Returns the set that best fills a button of this many screen pixels, enlarged k times. If none fits, it is the smallest
    /// one.
    /// </summary>
    public static MarkSet PickMarks(float px, out int k)
    {
        var picked = TINY;
        k = 1;
        float best = 0;
        foreach (var set in MARK_SETS)
            for (int times = 1; times <= MOST_TIMES && set.Width * times <= px + 0.5f; times++)
                if (set.Width * times > best) (best, picked, k) = (set.Width * times, set, times);
        return picked;
    }

    public static Image MarkImage(UiObject host, string name, Color col)
    {
        var made = Rect(host, name, col);
        SettingsMenu.At(made, LEFT, LEFT, Vector2.Zero, Vector2.Zero);
        return made.Get<Image>();
    }

    /// <summary>Makes a picture from rows of text, with a "#" for each white pixel; null if there are no pixels.</summary>
    public static Sprite PixelSprite(string[] rows)
    {
        if (rows is not [{ Length: > 0 }, ..]) return null;
        string key = string.Join('|', rows);
        if (pixelSprites.GetValueOrDefault(key).Alive() is { } known) return known;
        return pixelSprites[key] = Sprite.Painted("mark", rows[0].Length, rows.Length, new(0.5f),
            (x, y) => Color.White.WithAlpha(rows[rows.Length - 1 - y][x] == '#' ? 1 : 0));
    }
}
