namespace Tarnwel;

// Where everything on the co-op page stands, and the frame that glides to the row that is chosen. The page's top lies
// SCREEN_ROWS / 2 menu pixels above the middle of the screen.
public sealed partial class ReleaseMenu
{
    /// <summary>Menu pixels: size of the frame, distance from its middle to the arrows at its sides, and their size.</summary>
    const int CURSOR_W = 106, CURSOR_H = 38, CHEV_X = 46, CHEV_W = 4, CHEV_H = 8;

    /// <summary>Menu pixels from the upper edge of a player's plate to the rows of his colour and of his device.</summary>
    const int ROW_COLOR = 7, ROW_DEVICE = 51;

    /// <summary>
    /// Menu pixels from the upper edge of the second player's plate to the two ways to bring him in, and to the button that
    /// invites him; and from its lower edge to the buttons below.
    /// </summary>
    const int OFFER_TOP = 5, RESEND_TOP = 44, BELOW_SLOTS = 12;

    /// <summary>
    /// Seconds after which the frame still has 41% of its way to another row to go, and in which it appears or disappears.
    /// </summary>
    const float CURSOR_T = 0.08f, CURSOR_FADE_T = 0.15f;

    /// <summary>Menu pixels from the page's top to the frame, its speed per second, and its opacity.</summary>
    float curY, curV, curA;

    /// <summary>Menu pixels from the page's top to a player's plate.</summary>
    static int SlotTop(bool first) => first ? STACK_TOP : STACK_TOP + SLOT_H + SLOT_GAP;

    void LayoutCoop()
    {
        if (page != Page.Coop) return;
        Place(coopPage, 0, 0);
        bool alone = !Seat.Two && !Lockstep.On && !NetWait;
        int plate = SlotTop(first: false), below = plate + SLOT_H + BELOW_SLOTS, offer = plate + OFFER_TOP;
        PlaceTop(top.Plate, SlotTop(first: true));
        PlaceTop(bottom.Plate, SlotTop(first: false));
        Offer(coopHere, choosing && alone, offer);
        Offer(coopNet, choosing && alone, offer + MAIN_H + BUTTON_GAP);
        Offer(coopResend, NetWait && Invites, plate + RESEND_TOP);
        bool canSendAway = NetPair ? Lockstep.LocalSeat == 0 : NetWait || Seat.Two;
        Offer(coopLeave, canSendAway, below);
        Offer(coopBack, shown: true, canSendAway ? below + MAIN_H + BUTTON_GAP : below);
    }

    /// <summary>Shows a button with its upper edge topY menu pixels below the page's top, or hides it.</summary>
    void Offer(Item item, bool shown, int topY)
    {
        item.Rect.Active = shown;
        if (shown) PlaceTop(item, topY);
    }

    /// <summary>Places an item with its upper edge topY menu pixels below the page's top.</summary>
    void PlaceTop(Item item, float topY)
    {
        Box(item.Rect, 0, SCREEN_ROWS / 2 - (item.Size.H / 2f + topY), item.Size.W, item.Size.H);
        Dress(item);
        Place(item.Icon.Box, 0, 0);
    }

    void PaintCoop()
    {
        LayoutCoop();
        coopShown.Clear();
        foreach (var item in coopPlates)
            if (item.Rect.Active) coopShown.Add(item);
        var chosen = ChosenPlate;
        Trails(coopShown, coopShown.IndexOf(chosen));
        foreach (var item in coopShown)
        {
            item.Plate.Sprite = PlateSprite(item.Size.W, item.Size.H, item == chosen && !(item == coopResend && ResendAsleep));
            item.Icon.Color = item == chosen ? WHITE : DIM;
        }
        PaintCursor();
        PaintSlot(top, Seat.First, chosen == top.Plate);
        PaintSlot(bottom, Seat.Second, chosen == bottom.Plate);
        PaintResend(chosen == coopResend);
    }

    Item ChosenPlate => stop switch
    {
        Stop.TopDevice or Stop.TopColor => top.Plate,
        Stop.Here => coopHere,
        Stop.Net => coopNet,
        Stop.Reinvite => coopResend,
        Stop.Leave => coopLeave,
        Stop.Back => coopBack,
        _ => bottom.Plate,
    };

    /// <summary>Menu pixels from the page's top to a player's row of colours or devices; −1 for other choices.</summary>
    static int RowTop(Stop at) => at switch
    {
        Stop.TopColor => SlotTop(first: true) + ROW_COLOR,
        Stop.TopDevice => SlotTop(first: true) + ROW_DEVICE,
        Stop.BottomColor => SlotTop(first: false) + ROW_COLOR,
        Stop.BottomDevice => SlotTop(first: false) + ROW_DEVICE,
        _ => -1,
    };

    void PaintCursor()
    {
        // Only two players at this machine have rows on their plates.
        bool hasRows = Seat.Two && !NetPair && !NetWait;
        int row = RowTop(stop);
        if (!hasRows) curA = curV = 0;
        else
        {
            GlideTo(row);
            curA = Toward(curA, row >= 0, CURSOR_FADE_T);
        }
        coopCursor.Enabled = coopChevL.Enabled = coopChevR.Enabled = curA > 0;
        if (curA <= 0) return;
        coopCursor.Color = coopChevL.Color = coopChevR.Color = ACCENT.WithAlpha(curA);
        float middle = SCREEN_ROWS / 2 - curY - CURSOR_H / 2;
        Box(coopCursor.Box, 0, middle, CURSOR_W, CURSOR_H);
        Box(coopChevL.Box, -CHEV_X, middle, CHEV_W, CHEV_H);
        Box(coopChevR.Box, CHEV_X, middle, CHEV_W, CHEV_H);
    }

    void GlideTo(int row)
    {
        if (row < 0) curV = 0;
        else if (curA <= 0) (curY, curV) = (row, 0);
        else
        {
            if (Time.RealDelta > 0) curY = Maths.Damp(curY, row, ref curV, CURSOR_T, Time.RealDelta);
            if (Math.Abs(curY - row) < 0.01f && Math.Abs(curV) < 0.1f) (curY, curV) = (row, 0);
        }
    }
}
