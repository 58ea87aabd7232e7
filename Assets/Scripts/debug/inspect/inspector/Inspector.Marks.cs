namespace Tarnwel;

// Draws marks over the world.
public static partial class Inspector
{
    const int MARK_ORDER = 7600;

    /// <summary>Screen pixels from a thing's box up to its name.</summary>
    const float NAME_GAP = 4;

    /// <summary>Pixels of the world from the foot of a thing that shows nothing up to its name.</summary>
    const float BARE = 24;

    /// <summary>Draws a frame around a thing, whose lines have a fixed width on the screen at any zoom.</summary>
    static void Box(Component c, Color color)
    {
        if (Painter.I is not { } p || !Bounds(c, out var box)) return;
        float width = Math.Max(Cfg.frame, 1) * upp;
        Vector2 lowRight = new(box.Right, box.Y), highLeft = new(box.X, box.Top);
        p.Line(box.Min, lowRight, width, color, MARK_ORDER, unlit: true);
        p.Line(lowRight, box.Max, width, color, MARK_ORDER, unlit: true);
        p.Line(box.Max, highLeft, width, color, MARK_ORDER, unlit: true);
        p.Line(highLeft, box.Min, width, color, MARK_ORDER, unlit: true);
    }

    static void ShowName(Camera eye, Component hit)
    {
        if (!nameTag.Lives()) return;
        if (!hit.Lives())
        {
            HideName();
            return;
        }
        var top = Bounds(hit, out var box)
            ? new Vector2(box.Center.X, box.Top + NAME_GAP * upp)
            : new Vector2(At(hit), hit.Object.Position.Y + BARE);
        var at = eye.ToScreen(top);
        nameTag.Object.Active = at.Z >= 0;
        nameTag.Text = Name(hit);
        PutName(new(at.X, at.Y));
    }

    /// <summary>
    /// Places the name so that all of it can be read: within the screen, and beside the inspector's window, where the pointer is.
    /// </summary>
    static void PutName(Vector2 at)
    {
        float half = nameTag.PreferredWidth / 2 + NAME_GAP, height = nameTag.PreferredHeight;
        var window = card.ScreenRect();
        var pointer = GameInput.MouseScreen();
        if (at.X + half > window.X && at.X - half < window.Right && at.Y + height > window.Y && at.Y < window.Top)
        {
            if (pointer.X >= window.Right) at.X = window.Right + half;
            else if (pointer.X < window.X) at.X = window.X - half;
            else at.Y = pointer.Y < window.Y ? window.Y - height : window.Top;
        }
        float right = Math.Max(Display.Width - half, half), highest = Math.Max(Display.Height - height, 0);
        nameTag.Box.Place = Maths.Round(Math.Clamp(at.X, half, right), Math.Clamp(at.Y, 0, highest));
    }

    static void HideName()
    {
        if (nameTag.Lives()) nameTag.Object.Active = false;
    }
}
