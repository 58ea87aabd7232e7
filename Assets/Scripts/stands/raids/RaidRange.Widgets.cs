using System.Globalization;
using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// Builds the parts of the panels.
public sealed partial class RaidRange
{
    /// <summary>Size of a button, and its place below the panel's upper edge.</summary>
    const float BTN_W = 42, BTN_H = 30, BTN_Y = -17;

    /// <summary>Anchors and pivots: shares of a box's width and height, from its lower left corner.</summary>
    static readonly Vector2
        TOP_LEFT = new(0, 1), LOW_RIGHT = new(1, 0), MIDDLE = new(0.5f),
        LEFT = new(0, 0.5f), BOTTOM = new(0.5f, 0), TOP = new(0.5f, 1);

    /// <summary>Makes a panel that can be dragged and remembers its place, measured from a corner of the screen.</summary>
    UiObject Glass(string name, Vector2 corner, Vector2 place, Vector2 size)
    {
        var panel = Panel(root, name, GLASS);
        At(panel, corner, corner, place, size);
        ForgeUi.Draggable(panel, PREFS + name, place);
        return panel;
    }

    static Image Button(UiObject parent, string glyph, float x, Action click)
    {
        var button = Panel(parent, "button", BTN);
        At(button, TOP_LEFT, TOP_LEFT, new(x, BTN_Y), new(BTN_W, BTN_H));
        button.Add<Button>().Clicked += click;
        Glyph(button, glyph, 16, INK).Box.Stretch();
        return button.Get<Image>();
    }

    static Label GlyphOf(Image button) => button.Object.Find("label").Get<Label>();

    /// <summary>Adds a small sign in a button's upper right corner, and moves its glyph aside for it.</summary>
    static void Corner(Image button, string glyph)
    {
        GlyphOf(button).Box.Place += new Vector2(-4, -2);
        var sign = Glyph(button.Box, glyph, 11, INK);
        sign.Align = TextAlign.TopRight;
        Fill(sign, Vector2.Zero, Vector2.One, Vector2.Zero, new(-3, -2));
    }

    /// <summary>Adds a yellow frame to a box.</summary>
    static void AddFrame(UiObject box, float thick)
    {
        ReadOnlySpan<(Vector2 From, Vector2 To)> sides =
            [(Vector2.Zero, LOW_RIGHT), (TOP_LEFT, Vector2.One), (Vector2.Zero, TOP_LEFT), (LOW_RIGHT, Vector2.One)];
        foreach (var (from, to) in sides)
        {
            var edge = Panel(box, "edge", YEL);
            edge.Get<Image>().CatchesPointer = false;
            Fill(edge, from, to, new(-thick / 2), new(thick / 2));
        }
    }

    static void Light(Image button, bool on) => button.Color = on ? BTN_ON : BTN;

    /// <summary>Places a part of the interface at a point of the screen, on whole units.</summary>
    static void Place(UiObject box, Vector2 screen, Vector2 pivot) =>
        At(box, Vector2.Zero, pivot, Maths.Round(screen / Unit), box.Size);

    static void SetText(Label label, string text)
    {
        if (label.Text != text) label.Text = text;
    }

    static string Whole(float value) => Maths.RoundInt(value).ToString(CultureInfo.InvariantCulture);
}
