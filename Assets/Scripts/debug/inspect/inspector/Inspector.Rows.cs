namespace Tarnwel;

// Columns of rows, which are used again from one refresh to the next.
public static partial class Inspector
{
    /// <summary>Pixels: what a row leaves free beside its text, and width of one icon.</summary>
    const float ROW_MARGIN = 40, ICON_W = 22;

    /// <summary>Pixels: least heights of a plain row and of a heading.</summary>
    const float ROW_H = 20, HEADING_H = 26;

    static Tints RowTints => new(ROW_LINK, ROW_HOVER, ROW_PRESSED, Selected: ROW_LINK, Disabled: ROW_LINK, FadeSeconds: 0.05f);

    /// <summary>A column that scrolls.</summary>
    sealed class Pane
    {
        public UiObject Body;
        public SmoothScroll Scroll;
        public readonly List<RowView> Rows = [];

        /// <summary>Number of rows that are shown.</summary>
        public int Used;
    }

    sealed class RowView
    {
        public UiObject Box;
        public StackItem Item;
        public Image Plate;
        public Button Button;
        public RightClick Right;
        public Label Text, Icon, Tag;

        /// <summary>The thing that a click selects, unless the row has an action of its own.</summary>
        public Component Link;
        public Action Click, RightAct;
    }

    /// <summary>The column that is being filled.</summary>
    [Party] static Pane cur;

    static Pane MakePane(int place)
    {
        var frame = AddColumn("pane", place);
        var pane = new Pane { Scroll = MakeScroll(frame, out var body), Body = body };
        body.Add<VerticalStack>().Spacing = 2;
        body.Add<FitToContent>();
        return pane;
    }

    /// <summary>Makes a column that scrolls. The caller sees to the height of its body.</summary>
    static SmoothScroll MakeScroll(UiObject frame, out UiObject body)
    {
        const float BAR_W = 5;
        var viewport = Catcher(frame, "viewport");
        viewport.Stretch();
        viewport.Add<ClipMask>();
        body = SettingsMenu.Column(viewport, "body", 0, 0);

        var rail = SettingsMenu.Panel(frame, "bar", ROW_LINK);
        SettingsMenu.Fill(rail, new(1, 0), Vector2.One, new(-BAR_W, 0), Vector2.Zero);
        var thumb = SettingsMenu.Panel(rail, "thumb", THUMB);
        thumb.Stretch();
        var bar = rail.Add<Scrollbar>();
        (bar.Handle, bar.TintedGraphic, bar.HidesWhenAllFits) = (thumb, thumb.Get<Image>(), true);

        var scroll = frame.Add<SmoothScroll>();
        (scroll.Viewport, scroll.Content, scroll.Bar) = (viewport, body, bar);
        return scroll;
    }

    /// <summary>Puts the next row into the column; returns its text, and its icon or null.</summary>
    /// <param name="head">Whether it is a heading. The text of all other rows is added to what can be copied (dump).</param>
    /// <param name="right">What a right click does on a row that can be clicked at all.</param>
    /// <param name="tag">A second icon beside the first, with a colour of its own.</param>
    static (Label text, Label icon) Row(string text, Component link = null, bool head = false, string icon = null,
        Action click = null, Action right = null, Color? tint = null, (string glyph, Color color)? tag = null)
    {
        if (!head) dump.Add(text);
        if (cur.Used == cur.Rows.Count) cur.Rows.Add(NewRow());
        var row = cur.Rows[cur.Used++];
        bool active = link != null || click != null;
        (row.Link, row.Click, row.RightAct) = (link, click, right);
        row.Plate.Color = active ? Color.White : SettingsMenu.CLEAR;
        row.Plate.CatchesPointer = row.Button.Enabled = active;
        row.Right.Enabled = active && right != null;

        var label = row.Text;
        Fonts.Plain(label, head ? 16 : 15, bold: head);
        label.Color = tint ?? (head ? HEAD : active ? LINK : INK);
        label.Text = text;
        float left = (icon == null ? 0 : ICON_W) + (tag == null ? 0 : ICON_W), width = ColumnW - ROW_MARGIN - left;
        float height = Math.Max(head ? HEADING_H : ROW_H, label.HeightOf(text, width) + 4);
        row.Item.PreferredHeight = height;
        label.Box.Place = new(left, 0);
        label.Box.Size = new(width, height);

        ShowGlyph(row.Icon, icon, label.Color, 0, head);
        if (tag != null) row.Tag ??= NewGlyph(row.Box, "tag");
        if (row.Tag != null) ShowGlyph(row.Tag, tag?.glyph, tag?.color ?? label.Color, ICON_W, head);
        row.Box.Active = true;
        return (label, icon == null ? null : row.Icon);
    }

    static void ShowGlyph(Label glyph, string icon, Color color, float x, bool head)
    {
        glyph.Object.Active = icon != null;
        if (icon == null) return;
        (glyph.Text, glyph.Color, glyph.FontSize) = (icon, color, head ? 17 : 15);
        glyph.Box.Place = new(x, head ? -3 : -2);
    }

    static RowView NewRow()
    {
        var box = new UiObject("row", cur.Body);
        var row = new RowView { Box = box, Item = box.Add<StackItem>(), Plate = box.Add<Image>(), Button = box.Add<Button>() };
        row.Button.Tints = RowTints;
        row.Button.Clicked += () =>
        {
            if (row.Click != null) row.Click();
            else Look(row.Link);
        };
        row.Right = box.Add<RightClick>();
        row.Right.Init(() => row.RightAct?.Invoke());
        row.Text = Text(box, "", 15, INK, TextAlign.TopLeft);
        row.Text.Wraps = true;
        SettingsMenu.At(row.Text, TOP_LEFT, TOP_LEFT, Vector2.Zero, Vector2.Zero);
        row.Icon = NewGlyph(box, "icon");
        return row;
    }

    static Label NewGlyph(UiObject row, string name)
    {
        var glyph = SettingsMenu.Glyph(row, "", 15, INK);
        (glyph.Object.Name, glyph.Align) = (name, TextAlign.TopCenter);
        SettingsMenu.At(glyph, TOP_LEFT, TOP_LEFT, Vector2.Zero, new(18, 20));
        return glyph;
    }

    static void HideSpareRows()
    {
        for (int i = cur.Used; i < cur.Rows.Count; i++) cur.Rows[i].Box.Active = false;
    }

    /// <summary>Adds a heading that folds the rows below it.</summary>
    static void Section(string title, bool open, Action fold) =>
        Row(title, head: true, icon: open ? I_CHEV_D : I_CHEV_R, click: fold);
}
