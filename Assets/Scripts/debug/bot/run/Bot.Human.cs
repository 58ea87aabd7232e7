namespace Tarnwel;

// A human who watches can take over with any key of the game, and gives control back by letting go for a while. F2 does either at
// once.
public sealed partial class Bot
{
    /// <summary>Real seconds without a touch until the bot drives again.</summary>
    const float IDLE_HANDBACK = 3;

    /// <summary>Minimum deflection of a stick that counts as held, from 0 to 1.</summary>
    const float STICK_HELD = 0.2f;

    /// <summary>Whether a person plays.</summary>
    bool takeover;

    /// <summary>Real time at which a person last touched a device.</summary>
    double humanAt;

    /// <summary>The volume from before the window lost the focus; −1 while the window has the focus.</summary>
    float focusVolume = -1;

    void WatchHuman()
    {
        InputDevice humansDevice = null;
        bool toggle = false;
        for (int i = 0; i < Devices.All.Count; i++)
        {
            var other = Devices.All[i];
            if (other is not (Keyboard or Gamepad) || hands.Owns(other)) continue;
            // A partner on a pad of his own plays beside the bot. Only his pause menu stops it.
            if (other is Gamepad { Start.Down: false } pad && GameInput.IsPartners(pad)) continue;
            if (Touched(other)) humanAt = Time.RealNow;
            if (other is Keyboard keys && keys[Key.F2].Down && GameInput.BotKeyOn) toggle = true;
            else if (GameInput.TouchesCommand(other) || ForMenus(other)) humansDevice = other;
        }
        // Whoever has opened a window may read it or use the mouse. Only the pause menu can also be open by the bot's mistake.
        bool reads = StatsWindow.IsOpen || LauncherMenu.IsOpen || takeover && ReleaseMenu.IsOpen;
        if (reads) humanAt = Time.RealNow;
        if (toggle) SetTakeover(!takeover);
        else if (humansDevice != null && !takeover)
        {
            SetTakeover(true);
            // The game hears only the device that was used last. The bot's counts as used, since its keys have just been let go.
            humansDevice.MakeCurrent();
        }
        else if (reads) SetTakeover(true);
        else if (takeover && Time.RealNow - humanAt > IDLE_HANDBACK) SetTakeover(false);
    }

    /// <summary>Whether a button was pressed that opens the pause menu, or goes back in menus.</summary>
    static bool ForMenus(InputDevice device) =>
        device is Keyboard keys && keys[Key.Escape].Down || device is Gamepad { East.Down: true } or Gamepad { Start.Down: true };

    static bool Touched(InputDevice device)
    {
        if (device is Gamepad pad)
            return pad.LeftStick.Length() > STICK_HELD || pad.RightStick.Length() > STICK_HELD ||
                pad.DpadUp.Held || pad.DpadDown.Held || pad.DpadLeft.Held || pad.DpadRight.Held ||
                pad.South.Held || pad.East.Held || pad.LeftTrigger.Held || pad.RightTrigger.Held;
        if (device is Keyboard keys)
            for (var key = Key.None + 1; key <= Key.Menu; key++)
                if (keys[key].Held && !GameInput.IsPartners(key)) return true;
        return false;
    }

    void SetTakeover(bool on)
    {
        if (takeover == on) return;
        takeover = on;
        if (on)
        {
            (humanAt, Chronicle.R.takeover) = (Time.RealNow, true);
            hands.Release();
            Chronicle.Event("takeover", "руль взял человек", BotChronicle.HeroX);
            return;
        }
        hands.Resume();
        brain.StartOver();
        Chronicle.Event("handback", "руль вернули боту — осматривается заново", BotChronicle.HeroX);
    }

    /// <summary>Mutes the game while another window has the focus. The bot plays on.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!windowed) return;
        if (!focused && focusVolume < 0) (focusVolume, Audio.Volume) = (Audio.Volume, 0);
        else if (focused && focusVolume >= 0) (Audio.Volume, focusVolume) = (focusVolume, -1);
    }
}
