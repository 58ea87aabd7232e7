using static Tarnwel.SettingsMenu;

namespace Tarnwel;

// The card over the creature under the pointer: how far it has to go, when it arrives, counted from now and from nightfall, and
// whether that is before dawn.
public sealed partial class RaidRange
{
    /// <summary>Size of the card, the height of a row in it, and the space above the first one.</summary>
    const float CARD_W = 128, CARD_H = 100, ROW_H = 22, CARD_TOP = 6;

    /// <summary>Left edges and widths of a row's icon and of the value beside it.</summary>
    const float ICON_X = 10, ICON_W = 24, VALUE_X = 38, VALUE_W = 84;

    UiObject card;
    Label cardDistIcon, cardDist, cardTime, cardAt, cardOk;

    void BuildCard()
    {
        card = Panel(root, "card", GLASS.WithAlpha(0.97f));
        card.Size = new(CARD_W, CARD_H);
        card.Get<Image>().CatchesPointer = false;
        AddFrame(card, 1);
        (cardDistIcon, cardDist) = CardRow(0, I_WALL, INK);
        (_, cardTime) = CardRow(1, I_TIMER, BLUE);
        (_, cardAt) = CardRow(2, I_MOON, BLUE);
        cardOk = CardIcon(3, I_CHECK, 16, GREEN);
        card.Active = false;
    }

    (Label Icon, Label Value) CardRow(int row, string icon, Color color)
    {
        var value = PlainText(card, "", 15, color, TextAlign.Left, bold: true);
        At(value, TOP_LEFT, TOP_LEFT, new(VALUE_X, RowY(row)), new(VALUE_W, ROW_H));
        return (CardIcon(row, icon, 15, INK), value);
    }

    Label CardIcon(int row, string icon, int size, Color color)
    {
        var label = Glyph(card, icon, size, color);
        label.Align = TextAlign.Left;
        At(label, TOP_LEFT, TOP_LEFT, new(ICON_X, RowY(row)), new(ICON_W, ROW_H));
        return label;
    }

    static float RowY(int row) => -CARD_TOP - ROW_H * row;

    void ShowCard(in Eta eta, Vector2 at)
    {
        bool comes = float.IsFinite(eta.Time);
        card.Active = true;
        SetText(cardDistIcon, eta.Wall ? I_WALL : I_BASE);
        SetText(cardDist, Whole(eta.Dist));
        SetText(cardTime, comes ? Secs(eta.Time) : "—");
        SetText(cardAt, comes ? Clock(eta.At) : "—");
        SetText(cardOk, eta.Ok ? I_CHECK : I_NO);
        cardOk.Color = eta.Ok ? GREEN : RED;
        Place(card, at, BOTTOM);
    }
}
