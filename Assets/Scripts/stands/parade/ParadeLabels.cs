namespace Tarnwel;

/// <summary>Captions that hang from points of the world.</summary>
public sealed class ParadeLabels : Component
{
    const int FONT = 15, ORDER = 9;

    /// <summary>Pixels outside the screen up to which a caption still shows.</summary>
    const float BESIDE = 200;

    static readonly Color INK = new(0.72f, 0.95f, 1, 0.95f), SHADOW = new(0, 0, 0, 0.8f);

    readonly List<(Vector2 At, Label Text)> items = [];
    Canvas canvas;

    public static ParadeLabels Make(string name, SceneObject parent)
    {
        var canvas = Canvas.Make(name, ORDER, parent);
        (canvas.Scaling, canvas.Match) = (CanvasScaling.WithScreen, 0.5f);
        var labels = canvas.Object.Add<ParadeLabels>();
        labels.canvas = canvas;
        return labels;
    }

    /// <summary>Adds a caption. "at" is the place in the world where the middle of its upper edge lies.</summary>
    public void Add(Vector2 at, string text)
    {
        var label = SettingsMenu.PlainText((UiObject)Object, text, FONT, INK, TextAlign.TopCenter);
        SettingsMenu.At(label, Vector2.Zero, new(0.5f, 1), Vector2.Zero, new(200, 16));
        var shadow = label.Object.Add<Shadow>();
        (shadow.Color, shadow.Offset) = (SHADOW, new(1, -1));
        items.Add((at, label));
    }

    protected override void OnLate()
    {
        if (Camera.Main is not { } eye) return;
        foreach (var (at, label) in items)
        {
            var spot = eye.ToScreen(at);
            label.Object.Active = spot.Z >= 0 && spot.X > -BESIDE && spot.X < Display.Width + BESIDE;
            if (label.Object.Active) label.Box.Place = spot.AsVector2() / canvas.ScaleFactor;
        }
    }
}
