namespace Tarnwel;

/// <summary>Walks to and fro under a caption, to show how tall people are.</summary>
[NotSaved("меряет масштаб")]
public sealed class Stroller : Component
{
    /// <summary>Sorting orders of the figure, and of the canvas with the captions.</summary>
    const int ORDER = 7210, CANVAS_ORDER = 10;

    /// <summary>Pixels from the figure's top to its caption.</summary>
    const float LABEL_GAP = 40;

    /// <summary>Height in pixels of a figure without pictures.</summary>
    const float BARE = 10;

    /// <summary>Pixels that a caption may leave the screen before it is hidden.</summary>
    const float OUTSIDE = 50;

    static readonly Color INK = new(1, 0.93f, 0.62f);

    /// <summary>Canvas with the captions of all such figures.</summary>
    [Party] static UiObject canvas;

    Sprite[] frames;
    SpriteRenderer sr;

    /// <summary>Ends of the walk.</summary>
    float left, right;

    /// <summary>Pixels per second.</summary>
    float speed;
    float x;

    /// <summary>Pixels from the ground to the caption.</summary>
    float labelUp;
    int dir = 1;

    /// <summary>Pixels walked so far; each shows the next frame.</summary>
    float path;
    Label label;

    public void Init(string sheet, float from, float to, float startX, float speed, Material material, string caption)
    {
        frames = Tex.Frames(sheet);
        (left, right, this.speed) = (Math.Min(from, to), Math.Max(from, to), speed);
        x = Math.Clamp(startX, left, right);
        sr = Object.Add<SpriteRenderer>();
        (sr.Material, sr.Order) = (material, ORDER);
        Place();
        if (!string.IsNullOrEmpty(caption)) AddCaption(caption);
    }

    protected override void OnFrame()
    {
        if (frames is not { Length: > 0 }) return;
        float step = speed * Time.Delta;
        path += step;
        x += step * dir;
        if (x >= right) (x, dir) = (right, -1);
        else if (x <= left) (x, dir) = (left, 1);
        Place();
    }

    /// <summary>A picture of an odd width is moved by half a pixel, so that its pixels lie on those of the world.</summary>
    void Place()
    {
        if (frames is not { Length: > 0 }) return;
        sr.Sprite = frames[(int)path % frames.Length];
        sr.FlipX = dir < 0;
        Object.Position = new(Maths.Round(x) + sr.Sprite.Rect.W % 2 / 2, 0);
    }

    void AddCaption(string text)
    {
        if (!canvas.Lives())
        {
            var made = Canvas.Make("StrollerLabels", CANVAS_ORDER);
            (made.Scaling, made.Match) = (CanvasScaling.WithScreen, 0.5f);
            canvas = (UiObject)made.Object;
        }
        label = SettingsMenu.Pixel(canvas, text, 14, INK, TextAlign.BottomCenter);
        SettingsMenu.At(label, new(0.5f), new(0.5f, 0), Vector2.Zero, new(120, 20));
        labelUp = (frames is [var first, ..] ? first.Rect.H : BARE) + LABEL_GAP;
    }

    protected override void OnLate()
    {
        if (!label.Lives() || World.I.Alive()?.ViewCamera(0).Alive() is not { } eye) return;
        var at = eye.ToScreen(Object.Position + new Vector2(0, labelUp));
        label.Object.Active = at.X > -OUTSIDE && at.X < Display.Width + OUTSIDE;
        if (label.Object.Active && canvas.TryLocal(new(at.X, at.Y), out var place)) label.Box.Place = place;
    }

    protected override void OnGone()
    {
        if (label.Lives()) label.Object.Discard();
    }
}
