namespace Tarnwel;

// Choosing one of a few options: side by side, or from a list that drops down.
public sealed partial class SettingsMenu
{
    /// <summary>Height of a line in a list or menu that opens over the window, and the margin around all lines.</summary>
    const float MENU_ROW = 25, MENU_PADY = 4;

    static readonly Color
        LIST_PLATE  = new(0.1f, 0.12f, 0.15f, 0.99f),
        SEGMENT_INK = new(0.02f, 0.08f, 0.1f);

    /// <summary>The unseen shade behind the list or picker that is open; null while none is.</summary>
    UiObject optShade;

    /// <summary>Lights the chosen button: the value is its index.</summary>
    static void MarkSegments(List<Button> segments, float value)
    {
        int chosen = Maths.RoundInt(value);
        for (int i = 0; i < segments.Count; i++)
        {
            if (!segments[i].Lives()) continue;
            segments[i].TintedGraphic.Color = i == chosen ? ACCENT : PANEL2;
            Caption(segments[i].Box).Color = i == chosen ? SEGMENT_INK : TEXT;
        }
    }

    public void CloseOptionList()
    {
        optShade.Discard();
        optShade = null;
    }

    /// <summary>Opens a list below a control. "pick" gets the chosen option's index.</summary>
    public void OptionList(UiObject under, string[] options, int current, Action<int> pick)
    {
        const float LEAST_WIDTH = 160, GAP = 2;
        CloseOptionList();
        optShade = PopupShade("optShade", CloseOptionList);
        Vector2 corner = root.ToLocal(under.ToWorld(under.Rect.Min));
        var size = new Vector2(Math.Max(under.Rect.W, LEAST_WIDTH), MENU_ROW * options.Length + 2 * MENU_PADY);
        var list = PopupPlate(optShade, "list", corner - new Vector2(0, GAP), size);
        for (int i = 0; i < options.Length; i++)
        {
            int option = i;
            var line = SmallButton(list, options[i], () =>
            {
                CloseOptionList();
                pick(option);
            });
            PutMenuLine(line, i, size.X, textLeft: 10, i == current);
        }
    }

    /// <summary>Adds an unseen shade over the whole screen; a click on it closes what stands on it.</summary>
    UiObject PopupShade(string name, Action close)
    {
        var shade = PointerArea(root, name);
        shade.Stretch();
        shade.Add<ShadeClose>().Init(close);
        return shade;
    }

    /// <summary>Adds a plate with its upper left corner at a point of the root, or as near to that as it fits in.</summary>
    UiObject PopupPlate(UiObject shade, string name, Vector2 corner, Vector2 size)
    {
        var plate = Panel(shade, name, LIST_PLATE);
        Rect room = root.Rect;
        corner.X = Math.Max(room.X, Math.Min(corner.X, room.Right - size.X));
        corner.Y = Math.Min(room.Top, Math.Max(corner.Y, room.Y + size.Y));
        At(plate, root.Pivot, TOP_LEFT, corner, size);
        plate.Add<EatClicks>();
        plate.Add<Outline>().Color = LINE;
        return plate;
    }

    static void PutMenuLine(UiObject line, int index, float menuWidth, float textLeft, bool chosen)
    {
        const float LINE_GAP = 2;
        var size = new Vector2(menuWidth - 2 * MENU_PADY, MENU_ROW - LINE_GAP);
        At(line, TOP_LEFT, TOP_LEFT, new(MENU_PADY, -MENU_ROW * index - MENU_PADY), size);
        var caption = Caption(line);
        (caption.Align, caption.Color) = (TextAlign.Left, chosen ? ACCENT : TEXT);
        caption.Box.OffsetMin = new(textLeft, 0);
    }
}
