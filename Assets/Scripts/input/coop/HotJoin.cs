namespace Tarnwel;

/// <summary>
/// Brings a second player in when he presses a button on a second pad, without any menu. Developers have a key for two at one
/// keyboard, which also sends him away.
/// </summary>
sealed class HotJoin(World w)
{
    /// <summary>
    /// The first player's pad; a press on any other one brings a friend in. It is his own pad from when two played, or the last one
    /// that was used while no other was connected. Null stands for the pad that was connected first. It stays his while it sleeps,
    /// and in the next world.
    /// </summary>
    [Lasting(Because.INPUT)] static Gamepad hotFirst;

    /// <summary>
    /// Whether a player may join or leave now. While a tape runs he may not: it holds nothing but commands. A second player who
    /// flies to another biome is brought in there by the flight. A developer's tool that has the world to itself needs the whole
    /// view.
    /// </summary>
    bool HotJoinFree =>
        !GameInput.Feeding && !World.FreshPass && !World.Departing && !FlightCover.Active && w.hero.Lives() && !w.GameOver &&
        !Halt.Paused && !Halt.TimeStopped && !ReleaseMenu.IsOpen && !w.MenuOpen && !w.InScreen && !World.ToolWorld;

    public void HotJoinTick()
    {
        if (Lockstep.On) return;
        bool key = GameInput.JoinKeysPressed() && HotJoinFree;
        if (Seat.Two)
        {
            // Two who met by the menu or by the key have no pads of their own.
            hotFirst = Seat.First.OwnPad ?? hotFirst;
            if (!key) return;
            Log.Info("Второй игрок уходит: клавиша J");
            w.LeaveSecond();
        }
        else if (key)
        {
            Log.Info("Горячее подключение второго игрока: клавиша J — клавиатура пополам");
            w.JoinSecond(keyHalves: true);
        }
        // The bot's pad lies beside that of the developer who watches, and neither asks for a second player.
        else if (!Bot.Requested) WatchPads();
    }

    void WatchPads()
    {
        var pads = Gamepad.All;
        for (int i = 0; i < pads.Count; i++)
        {
            var pad = pads[i];
            if (!AnyButtonPressed(pad)) continue;
            if (pads.Count < 2)
            {
                hotFirst = pad;
                continue;
            }
            hotFirst ??= pads[0];
            var first = hotFirst.Connected ? hotFirst : pads[0];
            if (pad == first || !HotJoinFree) continue;
            Log.Info($"Горячее подключение второго игрока: кнопка на геймпаде «{pad.Name}»");
            w.JoinSecond(first, pad);
            // The button that he has joined by opens no menu, and doesn't beam if he still holds it when he is there.
            GameInput.EatEscape();
            GameInput.Second.EatEnter();
            // HotJoinTick takes it from the first player's seat again.
            hotFirst = null;
            return;
        }
    }

    static bool AnyButtonPressed(Gamepad pad)
    {
        var buttons = pad.Buttons;
        for (int i = 0; i < buttons.Count; i++)
            if (buttons[i].Down) return true;
        return false;
    }
}
