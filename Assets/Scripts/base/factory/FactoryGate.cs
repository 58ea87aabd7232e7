using static Tarnwel.World;

namespace Tarnwel;

/// <summary>The way into the factory's shop.</summary>
sealed class FactoryGate(World w)
{
    /// <summary>Opens the factory's shop when a player clicks on the arrow over its door, or presses up in front of it.</summary>
    public void TickGate()
    {
        // While input is shared, the door must open on all machines alike, whatever covers this one's screen.
        bool covered = w.SettingsOpen || w.GaitOpen || w.Veiled || Cheats.Move || Cheats.Inspect;
        bool open = !w.InScreen && !w.GameOver && w.Factory.Lives() && (GameInput.Feeding ? !GameInput.FedPause : !covered);
        bool clicked = PointAtGate(open && !covered && !Cheats.Kill);
        if (clicked && GameInput.Feeding) ScreenWishes.Ask(OwnSeat, ScreenWish.Enter);
        // While input comes from the network or a tape, the click counts once it returns as a wish, which UpPressed finds.
        clicked &= !GameInput.Feeding;
        if (!open || !GateUp(clicked, out int seat)) return;
        if (!w.Factory.Ready)
        {
            w.Factory.Knock();
            return;
        }
        Seat.All[seat].Input.EatEnter();
        w.shop.Open(seat);
    }

    /// <summary>
    /// Tells the other controls whether the pointer is on the arrow over the door; returns whether this machine's player has
    /// clicked there.
    /// </summary>
    bool PointAtGate(bool open)
    {
        // Height of the arrow's lower end for clicks: 2 pixels below the painted one.
        const float ARROW_FOOT = 63;
        var (own, eye) = (Seat.All[OwnSeat].Hero, OwnSeat == 0 ? w.cam : w.views[1].Cam);
        GameInput.PointerOnHotspot =
            open && eye.Lives() && w.Factory.Beckons(own) && InArrow(GameInput.MouseWorld(eye), w.Factory.X, ARROW_FOOT);
        return GameInput.PointerOnHotspot && GameInput.ClickPressed();
    }

    /// <summary>Finds the player at the door who clicks or presses up to enter. If both do, the first player does.</summary>
    bool GateUp(bool clicked, out int seat)
    {
        seat = 0;
        if (!w.FirstGone && InWorld(seat: 0) && w.Factory.AtDoor(w.Protagonist) && (clicked || UpPressed(seat))) return true;
        seat = 1;
        return InWorld(seat: 1) && w.Factory.AtDoor(w.SecondWalker) && UpPressed(seat);
    }

    static bool UpPressed(int seat) =>
        Seat.All[seat].Input.Pressed(GameInput.Command.Up) || ScreenWishes.Of(seat) == ScreenWish.Enter;
}
