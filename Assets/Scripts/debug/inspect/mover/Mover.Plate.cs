namespace Tarnwel;

// The frame around what is moved, and the plate with its coordinates.
public sealed partial class Mover
{
    /// <summary>Font size of the plate.</summary>
    const int FONT = 32;

    /// <summary>Sorting orders of the frame, and of the canvas with the plate.</summary>
    const int ORDER = 7600, CANVAS_ORDER = 8;

    // Lengths on the plate are pixels of its canvas, which is scaled to the screen.

    /// <summary>Distance from the frame to the plate, and the margin around its text.</summary>
    const float GAP = 8, PAD = 6;

    /// <summary>Side of an axis's icon, the gap after it, and the gap before the next axis.</summary>
    const float PIP = 22, PIP_GAP = 5, AXIS_GAP = 18;

    /// <summary>Minimum distance of the plate from the screen's edges, and from the upper one.</summary>
    const float EDGE = 8, TOP = 56;

    /// <summary>Length in the world's pixels of the two strokes, to the right and up, that mark where something was.</summary>
    const float STROKE = 7;

    static readonly Color
        BACK  = new(0.04f, 0.06f, 0.1f, 0.85f),
        FRAME = new(1, 0.72f, 0.35f, 0.9f),
        MARK  = new(1, 0.85f, 0.5f, 0.95f);

    Canvas canvas;
    UiObject plate, shiftRow, arrowX, arrowY;
    Label label, shiftWord, shiftX, shiftY;

    /// <summary>What the plate tells now, so that its texts are only written again after a change.</summary>
    (object What, bool Mast, Vector2 From, Vector2 To) told;

    void BuildPlate()
    {
        canvas = Canvas.Make("mover", CANVAS_ORDER, Object);
        canvas.PixelPerfect = true;
        plate = CheatIcons.Rect((UiObject)canvas.Object, "plate", BACK);
        SettingsMenu.At(plate, Vector2.Zero, Vector2.Zero, Vector2.Zero, Vector2.Zero);
        label = Line(plate, TextAlign.TopLeft);
        SettingsMenu.At(label, new(0, 1), new(0, 1), new(PAD, -PAD), Vector2.Zero);
        shiftRow = new("shift", plate);
        SettingsMenu.At(shiftRow, Vector2.Zero, Vector2.Zero, new(PAD), Vector2.Zero);
        shiftWord = Line(shiftRow, TextAlign.Left);
        shiftWord.Text = "сдвиг";
        arrowX = Axis(CheatIcons.MoveX);
        shiftX = Line(shiftRow, TextAlign.Left);
        arrowY = Axis(CheatIcons.MoveY);
        shiftY = Line(shiftRow, TextAlign.Left);
        plate.Active = false;
    }

    static Label Line(UiObject parent, TextAlign align)
    {
        var line = SettingsMenu.Pixel(parent, "", FONT, MARK, align);
        line.Object.Name = "line";
        return line;
    }

    UiObject Axis(Action<UiObject, Color> icon)
    {
        var axis = new UiObject("axis", shiftRow) { Size = new(PIP) };
        icon(axis, MARK);
        return axis;
    }

    /// <summary>Shows the frame and the plate for a whole thing, or for its mast.</summary>
    void ShowThing(Camera cam)
    {
        if (mast)
        {
            var foot = shown.MastBase();
            float height = Math.Max(shown.AntennaExtent(), 2) + 3;
            MarkStart(MastHome(shown));
            ShowBox(cam, new(foot.X, foot.Y + height / 2 - 1), new(2, (height + 1) / 2), default, shown.MastNudge);
            return;
        }
        // A thing without a picture gets a frame of a usual size.
        if (!Inspector.Bounds(shown, out var box)) box = new(shown.X - 12, 0, 24, 32);
        bool moved = home.TryGetValue(shown, out var from);
        if (moved) MarkStart(from);
        else from = shown.Pos;
        ShowBox(cam, box.Center, box.Size / 2, from, shown.Pos);
    }

    /// <summary>Shows the frame and the plate for a pin, a part of a thing that can be dragged by itself.</summary>
    void ShowPin(Camera cam)
    {
        if (!pin.Orbit)
        {
            MarkStart(pin.At + pin.Size / 2);
            ShowBox(cam, pin.Mid, pin.Size / 2, default, pin.Nudge);
            return;
        }
        using (World.Orbit(pin.Mid.Y))
        {
            MarkStart(pin.At + pin.Size / 2);
            ShowBox(cam, pin.Mid, pin.Size / 2, default, pin.Nudge);
        }
    }

    /// <summary>Marks where something was before it was moved.</summary>
    static void MarkStart(Vector2 at)
    {
        Painter.I?.Rect(at, new(STROKE, 1), FRAME, ORDER, unlit: true);
        Painter.I?.Rect(at, new(1, STROKE), FRAME, ORDER, unlit: true);
    }

    /// <summary>Draws the frame around something, and the plate beside it.</summary>
    /// <param name="from">Place before the move; zero for a mast or a part.</param>
    /// <param name="to">Place now; for a mast or a part the distance by which it was moved.</param>
    void ShowBox(Camera cam, Vector2 middle, Vector2 half, Vector2 from, Vector2 to)
    {
        Vector2 size = 2 * half + new Vector2(4), low = middle - size / 2, high = middle + size / 2;
        Painter.I?.Rect(low, new(size.X, 1), FRAME, ORDER, unlit: true);
        Painter.I?.Rect(new(low.X, high.Y), new(size.X, 1), FRAME, ORDER, unlit: true);
        Painter.I?.Rect(low, new(1, size.Y), FRAME, ORDER, unlit: true);
        Painter.I?.Rect(new(high.X, low.Y), new(1, size.Y), FRAME, ORDER, unlit: true);
        Tell(from, to);
        PlacePlate(cam, high);
    }

    void Tell(Vector2 from, Vector2 to)
    {
        (object, bool, Vector2, Vector2) now = ((object)pin ?? shown, mast, from, to);
        if (plate.Active && now == told) return;
        (told, plate.Active) = (now, true);
        label.Text =
            pin != null ? $"{pin.Name}\nбыло  {pin.Place(default)}\nстало {pin.Place(pin.Nudge)}"
            : mast ? $"мачта · {SandboxKit.NameOf(shown)}\nбыло  {Foot(shown, default)}\nстало {Foot(shown, shown.MastNudge)}"
            : $"{SandboxKit.NameOf(shown)}\nбыло  {Whole(from)}\nстало {Whole(to)}";
        (shiftX.Text, shiftY.Text) = ("x " + Sign(to.X - from.X), "y " + Sign(to.Y - from.Y));
        LayRow();
        label.Box.Size = new(label.PreferredWidth, label.PreferredHeight);
        plate.Size = new(Math.Max(shiftRow.Size.X, label.PreferredWidth) + 2 * PAD, label.PreferredHeight + PIP + 2 * PAD);
    }

    void LayRow()
    {
        float x = 0;
        Put(shiftWord.Box, shiftWord.PreferredWidth, PIP_GAP);
        Put(arrowX, PIP, PIP_GAP);
        Put(shiftX.Box, shiftX.PreferredWidth, AXIS_GAP);
        Put(arrowY, PIP, PIP_GAP);
        Put(shiftY.Box, shiftY.PreferredWidth, 0);
        shiftRow.Size = new(x, PIP);

        void Put(UiObject part, float width, float gap)
        {
            SettingsMenu.At(part, new(0, 0.5f), new(0, 0.5f), new(x, 0), new(width, PIP));
            x += width + gap;
        }
    }

    /// <summary>Places the plate beside the pointer during a drag, or else beside the frame's upper right corner.</summary>
    void PlacePlate(Camera cam, Vector2 corner)
    {
        var at = cam.ToScreen(corner);
        var anchor = held != null || pinHeld ? GameInput.MouseScreen() : new Vector2(at.X, at.Y);
        float scale = canvas.ScaleFactor > 0.01f ? canvas.ScaleFactor : 1;
        var most = Display.Size / scale - plate.Size - new Vector2(EDGE, TOP);
        plate.Place = Vector2.Clamp(anchor / scale + new Vector2(GAP), new(EDGE), Vector2.Max(most, new(EDGE)));
    }
}
