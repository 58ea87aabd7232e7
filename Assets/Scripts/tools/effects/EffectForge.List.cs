using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// All effects by their groups. Those with turned knobs stand out.
public sealed partial class EffectForge
{
    /// <summary>Height of a row, the distance to the next, and the height of a group's heading.</summary>
    const float ROW_H = 20, ROW_PITCH = 21, HEAD_H = 22;

    const float BAR_W = 6;

    /// <summary>Parts of both columns' scrollbars, which are repainted when the settings change their colours.</summary>
    readonly List<UiSkin> rails = [], thumbs = [];

    /// <summary>The colours that they were painted with last, as numbers 0xRRGGBB.</summary>
    (float Thumb, float Rail) paintedBars = (float.NaN, float.NaN);

    readonly List<Label> rowLabels = [];
    SmoothScroll listScroll;

    void BuildList()
    {
        var frame = Panel(host, "list", FRAME);
        Fill(frame, Vector2.Zero, new(0, 1), Vector2.Zero, new(LIST_W, 0));
        listScroll = MakeScroll(frame);
    }

    SmoothScroll MakeScroll(UiObject frame)
    {
        var viewport = Panel(frame, "viewport", CLEAR);
        Fill(viewport, Vector2.Zero, Vector2.One, new(4, 4), new(-12, -4));
        viewport.Add<ClipMask>();
        var wheel = Panel(viewport, "wheel", CLEAR);
        wheel.Stretch();
        wheel.Get<Image>().CatchesPointer = true;

        var scroll = frame.Add<SmoothScroll>();
        (scroll.Viewport, scroll.Content, scroll.WheelStep) = (viewport, Column(viewport, "content", top: 0, pad: 0), 30);
        scroll.Bar = ScrollRail(frame, new(-3 - BAR_W, 4), new(-3, -4));
        rails.Add(scroll.Bar.Object.Get<UiSkin>());
        thumbs.Add(scroll.Bar.Handle.Get<UiSkin>());
        return scroll;
    }

    static void SetHeight(SmoothScroll scroll, float height) => scroll.Content.Size = scroll.Content.Size with { Y = height };

    void FillList()
    {
        Clear(listScroll.Content);
        rowLabels.Clear();
        string group = null;
        float y = 0;
        for (int i = 0; i < FxKit.Items.Count; i++)
        {
            var item = FxKit.Items[i];
            if (item.Group != group)
            {
                AddHeading(listScroll.Content, group = item.Group, y, inset: 8);
                y -= HEAD_H;
            }
            AddRow(i, item.Title, y);
            y -= ROW_PITCH;
        }
        SetHeight(listScroll, 6 - y);
        Refresh();
    }

    static void AddHeading(UiObject parent, string title, float y, float inset)
    {
        var head = PlainText(parent, title.ToUpperInvariant(), 10, ACCENT, TextAlign.BottomLeft, bold: true);
        Fill(head, TOP_LEFT, TOP_RIGHT, new(inset, y - HEAD_H), new(-4, y));
    }

    void AddRow(int i, string title, float y)
    {
        var row = Panel(listScroll.Content, "row", i == pick ? LINE : CLEAR);
        Fill(row, TOP_LEFT, TOP_RIGHT, new(2, y - ROW_H), new(-2, y));
        row.Get<Image>().CatchesPointer = true;
        row.Add<Button>().Clicked += () => Pick(i);
        var label = PlainText(row, title, 12, MUTED, TextAlign.Left);
        Fill(label, Vector2.Zero, Vector2.One, new(8, 0), new(-6, 0));
        rowLabels.Add(label);
    }

    /// <summary>Marks the effects with turned knobs, and writes how many knobs were turned.</summary>
    void Refresh()
    {
        for (int i = 0; i < rowLabels.Count; i++)
            rowLabels[i].Color = FxKit.Items[i].Changed ? AMBER : i == pick ? TEXT : MUTED;
        // The window soon saves what it is told of.
        if (dirty) menu.ConfigTouched();
        else menu.MarkEffects();
        int moved = Fx.MovedCount;
        hintLabel.Text = moved == 0
            ? "Числа подбираются ползунками и сразу видны в кадре; подобранное переживает перезапуск."
            : $"Подобрано чисел: {moved}. Скажи «принято» — перенесу их в код.";
    }

    /// <summary>Gives the scrollbars the colours of the config, if those have changed.</summary>
    void PaintBars()
    {
        var game = GameConfig.I.game;
        if (paintedBars == (game.scrollThumbColor, game.scrollRailColor)) return;
        paintedBars = (game.scrollThumbColor, game.scrollRailColor);
        foreach (var rail in rails) rail.Paint(RAIL);
        foreach (var thumb in thumbs) thumb.Paint(THUMB);
    }
}
