namespace Tarnwel;

// The rows' labels, arrows and dots, and the button that finishes. Places are units of the interface from the middle of its upper
// edge.
public partial class AssemblyScreen
{
    /// <summary>Height of a row.</summary>
    const float ROW_H = 78;

    /// <summary>Y of the heading and of the first row.</summary>
    const float CAPTION_Y = -120, FIRST_ROW = -168;

    /// <summary>Units from a row's title down to the chosen part's name, and to its dots.</summary>
    const float VALUE_DROP = 22, DOTS_DROP = 42;

    /// <summary>Units by which a wordless screen's arrows stand further out and lower than ArrowX, ArrowY and DoneY.</summary>
    const float NUDGE_X = 2, NUDGE_Y = 6;

    /// <summary>Units for one texel of a picture.</summary>
    const float TEXEL = 2;

    /// <summary>Side of a dot, and the gap between two.</summary>
    const float DOT = 6, DOT_GAP = 5;

    const string EDGE = "edge", WEDGE = "wedge";

    static readonly Color
        MUTED = new(0.54f, 0.57f, 0.66f),
        ACCENT = new(0.35f, 0.95f, 1),
        TICK = new(0.325f, 0.965f, 0.42f);

    static readonly Tints
        PLATE_TINTS = Tones(new(0.086f, 0.106f, 0.157f, 0.92f), new(0.114f, 0.231f, 0.275f), new(0.169f, 0.42f, 0.49f)),
        BARE_TINTS = Tones(Color.White, Color.White, new(0.6f, 0.6f, 0.6f));

    /// <summary>An arrow that steps a row. Each row has two: the one with direction −1 comes first.</summary>
    sealed class Arrow
    {
        public UiObject Box;
        public UiGroup Group;

        /// <summary>Pictures that are tinted when the row is selected.</summary>
        public Image[] Parts;

        /// <summary>Whether the arrow has no plate. Only the light on it is tinted then.</summary>
        public bool Bare;

        /// <summary>Place at rest.</summary>
        public Vector2 Home;

        /// <summary>Side of the middle on which the arrow stands, −1 or 1.</summary>
        public int Side;

        /// <summary>Whether the row can be stepped that way.</summary>
        public bool Wanted = true;

        /// <summary>How far the arrow has appeared, from 0 to 1; −1 before it is first drawn.</summary>
        public float Shown = -1;

        /// <summary>Seconds left of its blink.</summary>
        public float Blink;

        /// <summary>Sets the place where the arrow rests, and with it the side from which it flies in.</summary>
        public void Rest(float x, float y) => (Home, Side) = (new(x, y), Maths.Side(x));
    }

    /// <summary>
    /// For each row: its title, the chosen part's name below that (lines), and the parent of its dots. A wordless screen has
    /// none.
    /// </summary>
    readonly List<Label> titles = [], lines = [];
    readonly List<UiObject> dots = [];

    /// <summary>Two for each row, from the first row on.</summary>
    readonly List<Arrow> arrows = [];

    /// <summary>The button that finishes, with the tick and the padlock under it.</summary>
    Arrow doneArrow;
    Image doneTag, doneLock;

    /// <summary>The value of Inverted when the arrows were last placed.</summary>
    bool laidInverted;

    static Tints Tones(Color normal, Color hot, Color hit) =>
        Tints.Standard with { Normal = normal, Highlighted = hot, Pressed = hit, Selected = normal, FadeSeconds = 0.08f };

    /// <summary>Turns the direction of a key or an arrow into that of its row's step, and back.</summary>
    protected int Turn(int dir) => Inverted ? -dir : dir;

    void BuildRows()
    {
        if (!Wordless)
        {
            MakeLabel(Caption, size: 22, ACCENT, CAPTION_Y).Bold = true;
            for (int row = 0; row < RowCount; row++) BuildWorded(row, FIRST_ROW - ROW_H * row);
            return;
        }
        for (int row = 0; row < RowCount; row++)
            for (int dir = -1; dir <= 1; dir += 2) arrows.Add(MakeArrow(x: 0, ArrowY(row) - NUDGE_Y, dir, row, BareArrows));
        LayArrows();
        BuildDone();
    }

    void BuildWorded(int row, float y)
    {
        titles.Add(MakeLabel("", size: 13, MUTED, y));
        lines.Add(MakeLabel("", size: 22, ACCENT, y - VALUE_DROP));
        for (int dir = -1; dir <= 1; dir += 2) arrows.Add(MakeArrow(dir * ArrowX(row), y - VALUE_DROP, dir, row, bare: false));
        dots.Add(Put("dots", root, new(0, y - DOTS_DROP), new(240, 10)));
    }

    static UiObject Put(string name, UiObject parent, Vector2 at, Vector2 size) =>
        new(name, parent) { AnchorMin = TOP, AnchorMax = TOP, Pivot = TOP, Place = at, Size = size };

    Label MakeLabel(string text, float size, Color color, float y)
    {
        var box = new UiObject("line", root) { AnchorMin = new(0, 1), AnchorMax = Vector2.One };
        var label = box.Add<Label>();
        (box.Place, box.Size) = (new(0, y), new(0, Fonts.Dress(label, size) + 12));
        (label.Text, label.Color, label.Align) = (text, color, TextAlign.Center);
        label.Wraps = label.CatchesPointer = false;
        return label;
    }

    /// <summary>Makes an arrow that steps its row; with row −1, the button below all rows.</summary>
    Arrow MakeArrow(float x, float y, int dir, int row, bool bare)
    {
        var face = bare ? AssemblyArt.PointerLight : AssemblyArt.Plate;
        var box = Put("arrow", root, new(x, y), TEXEL * face.Rect.Size);
        var back = box.Add<Image>();
        (back.Sprite, back.Enabled) = (face, !bare);
        var edge = Face(box, EDGE, bare ? AssemblyArt.Pointer : AssemblyArt.Edge);
        var wedge = Face(box, WEDGE, bare ? AssemblyArt.PointerLight : AssemblyArt.Wedge);
        if (dir < 0) wedge.Object.Scale = new(-1, 1);
        if (dir < 0 && bare) edge.Object.Scale = new(-1, 1);
        wedge.CatchesPointer = bare;

        var button = box.Add<Button>();
        (button.TintedGraphic, button.Tints) = bare ? (wedge, BARE_TINTS) : (back, PLATE_TINTS);
        button.Clicked += () => Clicked(row, dir);
        var arrow = new Arrow { Box = box, Group = box.Add<UiGroup>(), Bare = bare, Parts = bare ? [wedge] : [edge, wedge] };
        arrow.Rest(x, y);
        return arrow;
    }

    static Image Face(UiObject parent, string name, Sprite sprite)
    {
        var box = new UiObject(name, parent);
        box.Stretch();
        var image = box.Add<Image>();
        (image.Sprite, image.CatchesPointer) = (sprite, false);
        return image;
    }

    void Clicked(int row, int dir)
    {
        if (!Touchable) return;
        if (row < 0) Ask(ScreenWish.Finish);
        else Ask(row, dir);
    }

    /// <summary>Builds the button that finishes: an arrow that points down, with a tick or a padlock below it.</summary>
    void BuildDone()
    {
        const float POINTS_DOWN = -90;
        doneArrow = MakeArrow(x: 0, DoneY, dir: 0, row: -1, bare: false);
        var wedge = doneArrow.Parts[1];
        wedge.Object.LocalAngle = POINTS_DOWN;
        doneTag = Mark("done", AssemblyArt.CheckMark);
        doneLock = Mark("locked", AssemblyArt.Padlock);
    }

    Image Mark(string name, Sprite sprite)
    {
        var image = Put(name, root, default, TEXEL * sprite.Rect.Size).Add<Image>();
        (image.Sprite, image.CatchesPointer) = (sprite, false);
        return image;
    }

    /// <summary>Places the arrows of a wordless screen at both sides of the parts to choose from.</summary>
    void LayArrows()
    {
        laidInverted = Inverted;
        if (!Wordless) return;
        bool swapped = ArrowsInward && !laidInverted;
        for (int i = 0; i < arrows.Count; i++)
        {
            int row = i / 2;
            bool onLeft = i % 2 == 0 != swapped;
            float away = laidInverted ? ArrowXOut(row) : ArrowX(row), x = onLeft ? -away : away;
            if (Math.Abs(x) > 0.01f) x += Math.Sign(x) * NUDGE_X;
            arrows[i].Rest(x, arrows[i].Home.Y);
        }
    }

    /// <summary>Shows the current choices. Call this after each change of a row.</summary>
    protected void Refresh()
    {
        for (int row = 0; row < RowCount; row++)
        {
            bool selected = row == Row;
            if (row < lines.Count)
            {
                (titles[row].Text, titles[row].Color) = (RowTitle(row), selected ? ACCENT : MUTED);
                (lines[row].Text, lines[row].Color) = (RowValue(row), selected ? Color.White : MUTED);
                FillDots(dots[row], RowIndex(row), RowTotal(row));
            }
            for (int side = 0; side < 2; side++)
            {
                var arrow = arrows[2 * row + side];
                arrow.Wanted = CanStep(row, Turn(side == 0 ? -1 : 1));
                if (arrow.Wanted) Light(arrow, selected);
            }
        }
    }

    /// <summary>Tints an arrow for its row, which is selected or not.</summary>
    static void Light(Arrow arrow, bool selected)
    {
        if (arrow.Bare)
        {
            arrow.Parts[0].Color = Color.White.WithAlpha(selected ? 1 : DIM);
            return;
        }
        var tone = selected ? ACCENT : MUTED;
        foreach (var part in arrow.Parts)
            part.Color = part.Object.Name == EDGE ? tone.WithAlpha(selected ? 0.85f : 0.4f) : tone;
    }

    /// <summary>Draws a dot for each part of a row, and lights up the chosen one's.</summary>
    static void FillDots(UiObject line, int index, int total)
    {
        foreach (var old in line.Children.ToArray()) old.Discard();
        // A dot's place is that of its middle.
        float left = (DOT - DOT * total - DOT_GAP * (total - 1)) / 2;
        for (int i = 0; i < total; i++)
        {
            var dot = new UiObject("dot", line) { Place = new(left + (DOT + DOT_GAP) * i, 0), Size = new(DOT, DOT) }.Add<Image>();
            (dot.CatchesPointer, dot.Color) = (false, i == index ? ACCENT : MUTED.WithAlpha(0.35f));
        }
    }
}
