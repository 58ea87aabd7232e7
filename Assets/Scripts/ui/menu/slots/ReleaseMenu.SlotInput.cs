namespace Tarnwel;

// How the choice moves over the cards. A first press picks a card, a second one plays it; the row below is held to wipe it.
public sealed partial class ReleaseMenu
{
    /// <summary>
    /// Upper edge of a card's wipe row (disk, arrow and bin), in menu pixels from the card's middle; negative is below.
    /// </summary>
    const float TRIO_TOP = -19;

    /// <summary>Frame in which SlotClick played its last note, so that several changes in one frame play only one.</summary>
    int slotClickFrame = -1;

    /// <summary>Whether the game is leaving for a chosen slot, or one has just been wiped: nothing may interrupt that.</summary>
    bool SlotsBusy => page == Page.Save && (slotGo || slotErased);

    SlotCard Selected => cards[slotSel];

    void UpdateSlots(bool back)
    {
        if (slotGo) SlotGoTick(Time.RealDelta);
        else if (slotErased) ErasedTick(Time.RealDelta);
        else if (!back) ReadSlots();
        else if (focus == SlotFocus.Play) SlotFocusTo(SlotFocus.Card);
        else Back();
    }

    void ReadSlots()
    {
        bool pressed = GameInput.MenuEnter(held: false) || GameInput.MenuPressed(GameInput.Command.Action, firm: true);
        var at = MousePos();
        int hovered = RowAt(saves, at);
        bool overBack = hovered == cards.Length, moved = (at - mouseWas).LengthSquared() > 0.25f;
        mouseWas = at;
        cursorHot |= hovered >= 0;
        if (moved && overBack) SlotFocusTo(SlotFocus.Back);
        else if (moved && hovered >= 0) PointCard(hovered, at);

        var mouse = Pointer;
        if (mouse is { Left.Down: true })
        {
            if (overBack)
            {
                Back();
                return;
            }
            if (hovered >= 0) pressed |= ClickCard(hovered, at);
        }
        StepSlots(pressed, mouse, at);
    }

    void PointCard(int i, Vector2 at)
    {
        PickPointed(i);
        if (Selected.Filled && OverTrio(Selected, at)) SlotFocusTo(SlotFocus.Wipe);
        else if (focus == SlotFocus.Wipe) SlotFocusTo(SlotFocus.Card);
    }

    void PickPointed(int i)
    {
        if (i != slotSel || focus == SlotFocus.Back) SlotPick(i);
    }

    /// <summary>Handles a click on a card; returns true if it means the card itself and not its wipe row.</summary>
    bool ClickCard(int i, Vector2 at)
    {
        PickPointed(i);
        if (Selected.Filled && OverTrio(Selected, at))
        {
            SlotFocusTo(SlotFocus.Wipe);
            wipeArmed = true;
            return false;
        }
        if (focus == SlotFocus.Wipe) SlotFocusTo(SlotFocus.Card);
        return true;
    }

    void StepSlots(bool pressed, Mouse mouse, Vector2 at)
    {
        bool left = GameInput.MenuPressed(GameInput.Command.Left), right = GameInput.MenuPressed(GameInput.Command.Right);
        bool up = GameInput.MenuPressed(GameInput.Command.Up), down = GameInput.MenuPressed(GameInput.Command.Down);
        if (focus == SlotFocus.Back)
        {
            if (up) SlotFocusTo(SlotFocus.Card);
            else if (left || pressed) Back();
        }
        else if (left) PickBeside(-1);
        // On the wipe row the right arrow is held to wipe, like the action key.
        else if (right && focus != SlotFocus.Wipe) PickBeside(1);
        else if (down) SlotFocusTo(focus != SlotFocus.Wipe && Selected.Filled ? SlotFocus.Wipe : SlotFocus.Back);
        else if (focus == SlotFocus.Wipe)
        {
            if (up) SlotFocusTo(SlotFocus.Card);
            else SlotWipeHold(mouse, Selected.Item.Rect.Contains(at) && OverTrio(Selected, at));
        }
        else if (up || pressed) PressCard();
    }

    void PickBeside(int step)
    {
        int to = Math.Clamp(slotSel + step, 0, cards.Length - 1);
        if (to != slotSel) SlotPick(to);
    }

    void PressCard()
    {
        if (focus == SlotFocus.Play) PlaySlot(activeSel + 1);
        else
        {
            activeSel = slotSel;
            SlotFocusTo(SlotFocus.Play);
        }
    }

    void SlotFocusTo(SlotFocus f)
    {
        if (f == focus) return;
        focus = f;
        WipeReset();
        SlotClick();
    }

    void SlotPick(int i)
    {
        if (i != slotSel && focus == SlotFocus.Card) SlotClick();
        slotSel = i;
        SlotFocusTo(SlotFocus.Card);
    }

    /// <summary>Plays the next note of the menu's melody when the choice moves. It handles no click.</summary>
    void SlotClick()
    {
        if (slotClickFrame == Time.Frame) return;
        slotClickFrame = Time.Frame;
        MenuMelody.Next();
    }

    /// <summary>Whether a point lies on a card's wipe row.</summary>
    bool OverTrio(SlotCard card, Vector2 point) => card.Item.Rect.TryLocal(point, out var at) && at.Y / px < TRIO_TOP;

    /// <summary>Returns, as bits, the sides whose arrow keys choose another card, play this one or wipe it.</summary>
    int SlotSides(Item item)
    {
        int i = saves.IndexOf(item), left = i > 0 ? LEFT : 0;
        if (focus == SlotFocus.Wipe) return RIGHT | left;
        return UP | left | (i < cards.Length - 1 ? RIGHT : 0);
    }
}
