using System.Globalization;

namespace Tarnwel;

// How many creatures come on some nights: the night, and a pill with a skull and the number that comes from each side of the base.
// The thermometer in front doesn't count creatures: it shows how late the night is, and is full for the latest one in the row.
public sealed partial class SettingsMenu
{
    /// <summary>Heights of a night, and of the pill with the number of its creatures, before they are scaled down.</summary>
    const float STRIP_BOX = 46, STRIP_PILL_H = 32;

    /// <summary>Scale at which each night is drawn.</summary>
    const float STRIP_SCALE = 0.5f;

    const int STRIP_FONT = 17;

    void DrawStrip(UiObject row, NightStrip s)
    {
        const float TODAY_GAP = 7, GAP = 6;
        Clear(row);
        if (!string.IsNullOrEmpty(s.Caption))
            Fill(Label(row, s.Caption, 12, STRIP_CAPTION, TextAlign.TopRight),
                Vector2.Zero, Vector2.One, new(TEXT_LEFT, 0), new(-24, -2));
        float x = TEXT_LEFT;
        foreach (var item in s.Items)
        {
            if (item.Today) x += TODAY_GAP;
            x += NightBox(row, item, x) + GAP;
        }
    }

    /// <summary>
    /// Adds a night at x; returns its width. The lengths here are those before the night is scaled down by STRIP_SCALE.
    /// </summary>
    static float NightBox(UiObject row, NightStrip.Item it, float x)
    {
        const float EMPTY_GLASS = 0.25f, NIGHT_X = 26, PILL_GAP = 10, SKULL_X = 8, COUNT_X = 32, PILL_MARGIN = 42, END = 12;
        var night = new UiObject("night", row);
        Sliced(night, RoundRing, STRIP_CRIMSON);
        var mercury = Icon(night, FillSprite, STRIP_RED, new(10, 0), new(12, 24)).Get<Image>();
        (mercury.Kind, mercury.FillFrom) = (ImageKind.Filled, FillFrom.Bottom);
        mercury.Fill = EMPTY_GLASS + (1 - EMPTY_GLASS) * Maths.Clamp01(it.Fill);
        Icon(night, GlassSprite, STRIP_GLASS, new(10, 0), new(12, 24));

        string day = it.Night.ToString(CultureInfo.InvariantCulture) + (it.Today ? " сегодня" : "");
        var number = Label(night, day, STRIP_FONT, STRIP_NIGHT, TextAlign.Left);
        StripPlace(number.Box, new(NIGHT_X, 0), new(number.PreferredWidth + 2, STRIP_BOX));

        float pillX = NIGHT_X + number.PreferredWidth + PILL_GAP;
        var pill = new UiObject("pill", night) { Index = 0 };
        Sliced(pill, RoundFill, STRIP_PILL);
        Icon(night, StripSkullSprite, STRIP_CRIMSON, new(pillX + SKULL_X, 0), new(18));
        var count = Label(night, it.Side.ToString(CultureInfo.InvariantCulture), STRIP_FONT, Color.White, TextAlign.Left);
        StripPlace(count.Box, new(pillX + COUNT_X, 0), new(count.PreferredWidth + 2, STRIP_BOX));
        StripPlace(pill, new(pillX, 0), new(count.PreferredWidth + PILL_MARGIN, STRIP_PILL_H));

        float width = pillX + count.PreferredWidth + PILL_MARGIN + END;
        At(night, TOP_LEFT, LEFT, new(x, -22), new(width, STRIP_BOX));
        night.Scale = new(STRIP_SCALE);
        return STRIP_SCALE * width;
    }

    static void Sliced(UiObject part, Sprite sprite, Color color)
    {
        var image = part.Add<Image>();
        (image.Sprite, image.Kind, image.Color, image.CatchesPointer) = (sprite, ImageKind.Sliced, color, false);
    }

    static void StripPlace(UiObject rt, Vector2 at, Vector2 size) => At(rt, LEFT, LEFT, at, size);
}
