namespace Tarnwel;

// Small pictures that many tools show, each made when it is first asked for.
public sealed partial class SettingsMenu
{
    [Lasting(Because.ASSET)] static Sprite skullSprite, stripSkull, stripGlass, stripFill, stripRound, stripRing;

    public static Sprite SkullSprite => skullSprite = skullSprite.Alive() ?? IconSprite("Icons/skull_line");

    /// <summary>A second sprite of the skull, for the strip that shows the nights.</summary>
    public static Sprite StripSkullSprite => stripSkull = stripSkull.Alive() ?? IconSprite("Icons/skull_line");

    /// <summary>A thermometer's glass tube; FillSprite is what rises in it.</summary>
    public static Sprite GlassSprite => stripGlass = stripGlass.Alive() ?? IconSprite("Icons/thermo_glass");
    public static Sprite FillSprite => stripFill = stripFill.Alive() ?? IconSprite("Icons/thermo_fill");

    /// <summary>A filled square with round corners; RoundRing is its outline alone.</summary>
    public static Sprite RoundFill => stripRound = stripRound.Alive() ?? RoundSprite(filled: true);
    public static Sprite RoundRing => stripRing = stripRing.Alive() ?? RoundSprite(filled: false);

    /// <summary>Returns a picture as an icon; null if there is no such picture.</summary>
    public static Sprite IconSprite(string path)
    {
        if (Assets.Load<Texture>(path) is not { } picture) return null;
        return new Sprite(picture, new(0, 0, picture.Width, picture.Height), MIDDLE, pixelsPerUnit: 100);
    }

    /// <summary>Makes a white square with round corners, filled or its outline alone, that can be stretched.</summary>
    public static Sprite RoundSprite(bool filled)
    {
        const int SIDE = 24, RADIUS = 7, BORDER = 8;
        var picture = Texture.Painted("round", SIDE, SIDE,
            (x, y) => new Color(1, 1, 1, RoundAlpha(x + 0.5f, y + 0.5f, SIDE, RADIUS, filled)), Filtering.Smooth);
        return Sprite.Whole(picture, MIDDLE, pixelsPerUnit: 100, border: new(BORDER));
    }

    static float RoundAlpha(float x, float y, float side, float radius, bool filled)
    {
        const float LINE_WIDTH = 2.5f;
        float dx = Math.Max(Math.Max(radius - x, 0), x - (side - radius));
        float dy = Math.Max(Math.Max(radius - y, 0), y - (side - radius));
        float depth = radius - MathF.Sqrt(dx * dx + dy * dy), cover = Maths.Clamp01(depth + 0.5f);
        if (filled) return cover;
        float edge = dx > 0 || dy > 0 ? depth : Math.Min(Math.Min(x, side - x), Math.Min(y, side - y));
        return Math.Min(cover, Maths.Clamp01(LINE_WIDTH - edge));
    }
}
