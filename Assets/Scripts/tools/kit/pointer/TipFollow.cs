namespace Tarnwel;

/// <summary>
/// Keeps a tip just below the pointer and within its canvas. Its anchor is the canvas's middle, its pivot the middle of its top
/// edge.
/// </summary>
public sealed class TipFollow : Component
{
    /// <summary>Units beside the text, below the pointer, and up to the canvas's edge.</summary>
    const float PAD = 10, DROP = 14, EDGE = 6;

    /// <summary>Greatest height of the tip, from the canvas's middle, so that it doesn't cover the buttons there.</summary>
    public float Top = float.PositiveInfinity;

    UiObject tip, area;
    Label text;

    protected override void OnWake()
    {
        tip = (UiObject)Object;
        area = tip.Canvas?.Object as UiObject;
        text = tip.GetAll<Label>(inactiveToo: true).FirstOrDefault();
    }

    protected override void OnLate()
    {
        if (!area.Lives() || Mouse.Current is not { } mouse) return;
        if (text.Lives()) tip.Size = tip.Size with { X = text.PreferredWidth + 2 * PAD };
        if (!area.TryLocal(mouse.Position, out Vector2 at)) return;
        Vector2 size = tip.Rect.Size, room = area.Rect.Size / 2;
        float side = Math.Max(0, room.X - size.X / 2 - EDGE), low = Math.Min(size.Y - room.Y + EDGE, room.Y - EDGE);
        tip.Place = new(Math.Clamp(at.X, -side, side), Math.Clamp(Math.Min(at.Y - DROP, Top), low, room.Y - EDGE));
    }
}
