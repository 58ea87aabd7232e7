using System.Globalization;

namespace Tarnwel;

// Samples of signal lamps in several heights, as large as the game shows them, in the colour of those that call builders.
public sealed partial class SettingsMenu
{
    /// <summary>Height of the line on which the lamps stand, relative to the strip's top.</summary>
    const float SIZES_FOOT = -42;

    float BlinkSizes(UiObject parent, float y)
    {
        const float SIZES_H = 64, FIRST_X = 24, GAP = 36;
        var strip = Panel(parent, "blinksizes", CLEAR);
        Fill(strip, TOP_LEFT, TOP_RIGHT, new(0, y - SIZES_H), new(0, y));
        float unit = WorldPixel(strip), x = FIRST_X;
        for (int i = 0; i < Blinker.LEVELS.Length; i++)
        {
            var lamp = Lamp(strip, "blink" + (i + 1), Blinker.LEVELS[i], x, unit);
            var number = Label(strip, (i + 1).ToString(CultureInfo.InvariantCulture), 11, STRIP_CAPTION, TextAlign.TopCenter);
            At(number, TOP_LEFT, new(0.5f, 1), new(x + lamp.Size.X / 2, SIZES_FOOT - 4), new(30, 14));
            x += lamp.Size.X + GAP;
        }
        SteadySample(strip, x + FIRST_X, unit);
        return y - SIZES_H;
    }

    /// <summary>Returns how many interface units a pixel of the world takes.</summary>
    static float WorldPixel(UiObject part)
    {
        // Pixels of the world from the screen's lower edge to its upper one, for want of a camera.
        const float USUAL_HEIGHT = 360;
        var camera = World.I.Alive()?.ViewCamera(0).Alive() ?? Camera.Main;
        float pixels = Display.Height / USUAL_HEIGHT;
        if (camera is { HalfHeight: > 0 }) pixels = camera.PixelHeight / (2 * camera.HalfHeight);
        return pixels / (part.Canvas?.ScaleFactor ?? 1);
    }

    /// <summary>Adds a lamp that doesn't blink, with its breathing glow.</summary>
    static void SteadySample(UiObject row, float x, float unit)
    {
        const int HEIGHT = 4;
        var glow = new UiObject("steadyglow", row).Add<RawImage>();
        var lamp = Lamp(row, "steady", HEIGHT, x, unit);
        (glow.Texture, glow.CatchesPointer) = (BlinkSteadySample.GlowTex(), false);
        At(glow, TOP_LEFT, MIDDLE, lamp.Place + lamp.Size / 2, Vector2.Zero);
        glow.Object.Add<BlinkSteadySample>().Set(glow, HEIGHT, unit, Blinker.BUILDER);
    }

    static UiObject Lamp(UiObject row, string name, int height, float x, float unit)
    {
        var picture = Blinker.Sample(height, Blinker.BUILDER);
        var lamp = new UiObject(name, row).Add<RawImage>();
        (lamp.Texture, lamp.CatchesPointer) = (picture, false);
        At(lamp, TOP_LEFT, Vector2.Zero, new(x, SIZES_FOOT), unit * new Vector2(picture.Width, picture.Height));
        return lamp.Box;
    }
}
