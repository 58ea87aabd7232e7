using System.Globalization;

namespace Tarnwel;

// Where everything on the cards stands, in menu pixels from the middle of the page or of a card.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// Heights of the cards and of the Back button, from the page's middle; of a card's picture and its row of marks, from the
    /// card's middle.
    /// </summary>
    const int CARDS_Y = 27, SLOT_BACK_Y = -65, SHOT_Y = 23, ROW_Y = -15;

    /// <summary>Width of the sun's sign, the gap after it, and the gap after the number of sols.</summary>
    const int SUN_W = 8, SUN_GAP = 2, NUM_GAP = 5;

    /// <summary>Distance from achievement to achievement, and the size of one, if there is room.</summary>
    const int ACH_STEP = 10, ACH_SIZE = 8;

    /// <summary>
    /// Size of the outline that stands for an achievement that a party lacks, as a multiple of a filled mark's. Its picture is
    /// larger by about as much: 16 pixels to 14.
    /// </summary>
    const float LINE_SCALE = 18 / 16f;

    /// <summary>Menu pixels that the cards need side by side, with their glow.</summary>
    const int CARDS_W = SaveGame.SLOTS * (CARD_W + CARD_GAP) - CARD_GAP + 2 * GLOW;

    /// <summary>
    /// Pixels of the screen per menu pixel on this page. In a narrow window there are fewer than on other pages, so that all
    /// cards are seen.
    /// </summary>
    internal static int SlotPixelOf(int width, int height) => Math.Clamp(width / CARDS_W, 1, PixelOf(height));

    void LayoutSlots()
    {
        Place(savePage, 0, 0);
        for (int i = 0; i < cards.Length; i++)
        {
            // Card 1 is the middle one of three.
            Box(cards[i].Item.Rect, (CARD_W + CARD_GAP) * (i - 1), CARDS_Y, CARD_W, CARD_W);
            LayoutCard(cards[i]);
        }
        Box(slotBack.Rect, 0, SLOT_BACK_Y, BACK_W, ROW_H);
        Dress(slotBack);
        Place(slotBack.Icon.Box, 0, 0);
    }

    void LayoutCard(SlotCard card)
    {
        Box(card.Item.Plate.Box, 0, 0, CARD_W + 2 * GLOW, CARD_W + 2 * GLOW);
        Box(card.Shade.Box, 0, 0, CARD_W + 2 * GLOW, CARD_W + 2 * GLOW);
        Box(card.Shot.Box, 0, SHOT_Y, SHOT_W, SHOT_H);
        Box(card.Ring.Box, 0, 0, CARD_W, CARD_W);
        LayoutRow(card);
    }

    /// <summary>Places the sun, the number of sols and the achievements in a row, centred together.</summary>
    void LayoutRow(SlotCard card)
    {
        if (!card.Filled) return;
        if (card.SolsShown != card.Sols) card.Sol.Text = (card.SolsShown = card.Sols).ToString(CultureInfo.InvariantCulture);
        (card.Sol.FontSize, card.Sun.FontSize) = (16 * px, 10 * px);
        float number = MathF.Ceiling(card.Sol.PreferredWidth / px), before = SUN_W + SUN_GAP, block = before + number + NUM_GAP;
        var (step, size) = AchFit(SHOT_W - block);
        float left = Maths.Round(-(block + step * (ACH_N - 1) + size) / 2);

        Box(card.Sun.Box, left + SUN_W / 2f, ROW_Y, 12, 12);
        Box(card.Sol.Box, left + before, ROW_Y, number + 4, 12);
        card.Sol.Box.Pivot = new(0, 0.5f);
        for (int i = 0; i < ACH_N; i++)
        {
            float side = card.Got[i] ? size : size * LINE_SCALE;
            Box(card.Ach[i].Box, left + block + step * i + size / 2, ROW_Y, side, side);
        }
    }

    /// <summary>
    /// Returns the distance and size of the achievements that fit into a width: they move together first, and then shrink.
    /// </summary>
    internal static (float Step, float Size) AchFit(float room)
    {
        int gaps = Math.Max(ACH_N, 1) - 1;
        if (ACH_SIZE + ACH_STEP * gaps <= room) return (ACH_STEP, ACH_SIZE);
        float step = gaps > 0 ? Math.Max(ACH_SIZE, (room - ACH_SIZE) / gaps) : ACH_STEP;
        if (gaps > 0 && step * gaps + ACH_SIZE <= room) return (step, ACH_SIZE);
        float least = Math.Max(1, room / (gaps + 1));
        return (least, least);
    }
}
