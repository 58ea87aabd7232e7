namespace Tarnwel;

/// <summary>A menu of pictures in which a developer chooses something in a few steps.</summary>
public static partial class AssemblyMenu
{
    public sealed record Step(string Title, List<Option> Options);
    public sealed record Option(string Title, Sprite Icon);

    /// <summary>Returns the picture of what the chosen options make, its lowest layer first.</summary>
    public delegate List<(Sprite sprite, Vector2 offset)> Preview(int[] chosen);

    /// <summary>Choice of a step that a double click has skipped: any option will do. Don't use it as an index.</summary>
    public const int ANY = -1;

    static readonly Vector2 MIDDLE = new(0.5f, 0.5f);

    /// <summary>Whether some step leaves a choice.</summary>
    public static bool Any(List<Step> steps) => steps != null && steps.Exists(Chooses);

    /// <summary>
    /// Opens the menu; does nothing if no step leaves a choice. Calls done with the chosen option of each step: 0 if there was
    /// only one, <see cref="ANY"/> if it was skipped. A click beside the menu closes it without calling done.
    /// </summary>
    /// <param name="screen">Place on the screen at which the menu opens.</param>
    public static void Open(UiObject host, Vector2 screen, List<Step> steps, Preview preview, Action<int[]> done)
    {
        if (Any(steps)) new Menu(host, steps, preview, done).Open(screen);
    }

    /// <summary>Puts sprites together into one centred picture. An offset is the place of a sprite's bottom centre.</summary>
    public static UiObject Picture(UiObject parent, List<(Sprite sprite, Vector2 offset)> parts)
    {
        var picture = new UiObject("picture", parent) { Size = default };
        var drawn = parts?.FindAll(static part => part.sprite.Lives());
        if (drawn is not { Count: > 0 }) return picture;
        Vector2 min = new(float.PositiveInfinity), max = -min;
        foreach (var (sprite, offset) in drawn)
        {
            min = Vector2.Min(min, offset - new Vector2(sprite.Rect.W / 2, 0));
            max = Vector2.Max(max, offset + new Vector2(sprite.Rect.W / 2, sprite.Rect.H));
        }
        picture.Size = max - min;
        foreach (var (sprite, offset) in drawn)
        {
            var image = new UiObject("part", picture).Add<Image>();
            (image.Sprite, image.CatchesPointer) = (sprite, false);
            SettingsMenu.At(image, MIDDLE, new(0.5f, 0), offset - (min + max) / 2, sprite.Rect.Size);
        }
        return picture;
    }

    /// <summary>Centres a picture and scales it to fit into a square box; it is only enlarged by whole factors.</summary>
    public static void Fit(UiObject node, float box)
    {
        if (node.Size is not { X: > 0, Y: > 0 } size) return;
        SettingsMenu.At(node, MIDDLE, MIDDLE, default, size);
        float scale = box / Math.Max(size.X, size.Y);
        node.Scale = new(scale >= 1 ? MathF.Floor(scale) : scale);
    }

    /// <summary>The first sprite of a sheet; null if the sheet is missing.</summary>
    public static Sprite First(string sheet) =>
        !string.IsNullOrEmpty(sheet) && Tex.Maybe(sheet) is [var first, ..] ? first : null;

    static bool Chooses(Step step) => step.Options is { Count: > 1 };

    /// <summary>Calls an action with the place of a right click.</summary>
    public sealed class RightPress : Component, IPointerDown
    {
        Action<Vector2> click;

        public void Init(Action<Vector2> click) => this.click = click;

        public void OnPointerDown(PointerEvent e)
        {
            if (e.Button == PointerButton.Right) click?.Invoke(e.Position);
        }
    }
}
