namespace Tarnwel;

// Keys and pointer on the co-op page.
public sealed partial class ReleaseMenu
{
    /// <summary>Menu pixels from the middle of a player's plate beyond which a click steps his device or colour.</summary>
    const float STEP_X = 35;

    /// <param name="back">Whether the player has just pressed the key that leads back.</param>
    void UpdateCoop(bool back)
    {
        if (back)
        {
            if (choosing) BackToPlus();
            else CloseCoop();
            return;
        }
        var mouse = MousePos();
        var hovered = MoveStop(mouse);
        if (Pointer is { Left.Down: true } && hovered is { } clicked)
        {
            stop = clicked;
            // The colours first: over the network their row reaches to the sides of the player's plate.
            if (ClickSwatch(mouse)) return;
            if (ClickStep(mouse) is not 0 and var way) StepCoop(way);
            else ActivateCoop();
            return;
        }
        bool left = GameInput.MenuPressed(GameInput.Command.Left), right = GameInput.MenuPressed(GameInput.Command.Right);
        bool enter = GameInput.MenuEnter(held: false) || GameInput.MenuPressed(GameInput.Command.Action, firm: true);
        if (!left && !right)
        {
            if (enter) ActivateCoop();
        }
        else if (!left && stop is >= Stop.Plus and <= Stop.Leave) ActivateCoop();
        else if (left && stop == Stop.Back) CloseCoop();
        else StepCoop(left ? -1 : 1);
    }

    void BackToPlus()
    {
        MenuMelody.Next();
        (choosing, stop) = (false, Stop.Plus);
    }

    /// <summary>Moves the choice by keys and pointer; returns what the pointer is over, null for nothing.</summary>
    Stop? MoveStop(Vector2 mouse)
    {
        var stops = Stops();
        int now = Math.Max(0, Array.IndexOf(stops, stop)), next = now;
        if (GameInput.MenuPressed(GameInput.Command.Up)) next = Math.Max(next - 1, 0);
        if (GameInput.MenuPressed(GameInput.Command.Down)) next = Math.Min(next + 1, stops.Length - 1);

        bool moved = (mouse - mouseWas).LengthSquared() > 0.25f;
        mouseWas = mouse;
        int over = HoverStop(mouse) is { } at ? Array.IndexOf(stops, at) : -1;
        cursorHot |= over >= 0;
        if (moved && over >= 0) next = over;
        if (next != now) MenuMelody.Next();
        stop = stops[next];
        return over >= 0 ? stops[over] : null;
    }

    static bool Over(Item item, Vector2 point) => item.Rect.ActiveInTree && item.Rect.Contains(point);

    /// <summary>Returns what a point of the screen would choose; null for nothing.</summary>
    Stop? HoverStop(Vector2 point)
    {
        bool alone = !Seat.Two && !NetPair && !NetWait;
        if (choosing && alone && Over(coopHere, point)) return Stop.Here;
        if (choosing && alone && Over(coopNet, point)) return Stop.Net;
        if (Over(coopBack, point)) return Stop.Back;
        if (Over(coopLeave, point)) return Stop.Leave;
        if (NetPair) return Over(OwnSlot(top) ? top.Plate : bottom.Plate, point) ? OwnColor : null;
        if (NetWait) return Over(coopResend, point) ? Stop.Reinvite : null;

        bool upper = Over(top.Plate, point);
        if (!upper && !Over(bottom.Plate, point)) return null;
        if (!Seat.Two) return upper || choosing ? null : Stop.Plus;
        bool colour = SlotY(upper ? top : bottom, point) < SLOT_H / 2;
        return upper ? colour ? Stop.TopColor : Stop.TopDevice : colour ? Stop.BottomColor : Stop.BottomDevice;
    }

    /// <summary>Menu pixels from the upper edge of a player's plate down to a point.</summary>
    float SlotY(CoopSlot slot, Vector2 point) => SLOT_H / 2 - (point.Y - slot.Plate.Rect.Position.Y) / px;

    /// <summary>Menu pixels from the middle of the chosen player's plate to a point, to the right.</summary>
    float SlotX(Vector2 point) => (point.X - SlotOf(stop).Plate.Rect.Position.X) / px;
    CoopSlot SlotOf(Stop at) => SeatOf(at) == Seat.First ? top : bottom;

    /// <summary>Returns the step of a click at a side of a player's plate: −1 left, 1 right, 0 for a click elsewhere.</summary>
    int ClickStep(Vector2 point)
    {
        // The buttons below the plates have no sides.
        if (stop > Stop.BottomColor) return 0;
        float x = SlotX(point);
        return x <= -STEP_X ? -1 : x >= STEP_X ? 1 : 0;
    }

    /// <summary>Chooses the colour at a point; returns false if there is none.</summary>
    bool ClickSwatch(Vector2 point)
    {
        if (stop is not (Stop.TopColor or Stop.BottomColor)) return false;
        // A swatch's field begins 2 menu pixels to the left of it, a dot's 1.5.
        float x = SlotX(point) + SLOT_W / 2, y = SlotY(SlotOf(stop), point);
        int glass = NetPair ? Maths.FloorInt((x - SW_X + 2) / SW_STEP)
            : y is >= DOT_Y - 2 and <= DOT_Y + DOT + 2 ? Maths.FloorInt((x - DOT_X + 1.5f) / DOT_STEP) : -1;
        if (glass < 0 || glass >= Seat.GLASS.Length) return false;
        SetGlass(SeatOf(stop), glass);
        return true;
    }

    /// <summary>Changes the chosen device or colour to the next one, or with −1 to the one before.</summary>
    void StepCoop(int step)
    {
        var seat = SeatOf(stop);
        if (stop is Stop.TopDevice or Stop.BottomDevice)
        {
            if (seat.Next(step) is >= 0 and var next) SetDevice(seat, (Seat.Device)next);
        }
        else if (stop is Stop.TopColor or Stop.BottomColor)
            SetGlass(seat, Math.Clamp(seat.Glass + step, 0, Seat.GLASS.Length - 1));
    }

    /// <summary>The sides whose arrow keys do something, on the players' plates and the buttons for a second player.</summary>
    int CoopSides(Item item)
    {
        if (item == coopResend) return ResendAsleep ? 0 : RIGHT;
        if (item.Kind is Kind.CoopHere or Kind.CoopNet || stop == Stop.Plus) return RIGHT;
        var seat = SeatOf(stop);
        return stop switch
        {
            Stop.TopDevice or Stop.BottomDevice => FreeSides((int)seat.Dev, (int)Seat.Device.GamepadRight),
            Stop.TopColor or Stop.BottomColor => FreeSides(seat.Glass, Seat.GLASS.Length - 1),
            _ => 0,
        };
    }
}
