namespace Tarnwel;

/// <summary>A blinking dot in the screen's lower right corner. It marks a game that was started with --check.</summary>
public sealed class CheckMark : Component
{
    const int ORDER = 100;

    /// <summary>Widths of the dot and of the dark disc behind it, and the dot's distance to the screen's edges.</summary>
    const float SIZE = 26, SHADOW = 32, MARGIN = 14;

    /// <summary>Blinks per second, and the dot's opacity between them.</summary>
    const float BLINK_HZ = 1.2f, DIMMEST = 0.35f;

    Image dot;

    public static void Show()
    {
        var canvas = Canvas.Make("CheckMark", ORDER);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        canvas.Object.Add<CheckMark>().Build();
    }

    void Build()
    {
        Dot(SHADOW, Color.Black.WithAlpha(0.55f));
        dot = Dot(SIZE, new(1, 0.15f, 0.15f));
    }

    Image Dot(float size, Color color)
    {
        var corner = new Vector2(1, 0);
        var box = SettingsMenu.Panel((UiObject)Object, "dot", color);
        SettingsMenu.At(box, corner, new(0.5f), new Vector2(-1, 1) * (MARGIN + SIZE / 2), new(size));
        var image = box.Get<Image>();
        (image.Sprite, image.CatchesPointer) = (IconArt.Get("check_mark", ink => ink.Dot(0.5f, 0.5f, 0.46f)), false);
        return image;
    }

    protected override void OnFrame()
    {
        float wave = 0.5f + 0.5f * MathF.Sin(2 * MathF.PI * (float)(BLINK_HZ * Time.RealNow % 1));
        dot.Color = dot.Color.WithAlpha(Maths.Lerp(DIMMEST, 1, wave));
    }
}
