namespace Tarnwel;

public static partial class GameInput
{
    // Which devices belong to the seat, and which of them the player used last.
    public sealed partial class Controls
    {
        /// <summary>Push of a stick from which the pad counts as being used.</summary>
        const float STICK_USED = 0.3f;

        /// <summary>Whether the last input came from a pad.</summary>
        public bool PadLast;

        /// <summary>The pad that was used last, also after input from elsewhere; null before any was.</summary>
        public Gamepad LastPad;

        /// <summary>
        /// The pad that the player uses now, also while menus keep it from the game. Others may use it too, unlike Seat.OwnPad.
        /// </summary>
        public Gamepad PadOwn
        {
            get
            {
                if (AnyPad) return Gamepad.Current;
                return Pad is { Connected: true } ? Pad : null;
            }
        }

        /// <summary>A keyboard that only this player uses; null while he uses the one on which a key was pressed last.</summary>
        public Keyboard OwnKeyboard;

        public bool HasDevice => PadOwn != null || Keys != KeyPart.None && Keyboard.Current != null;

        // The devices that can be read at this moment. MenuShut: an open menu keeps them from the game. menuRead: the menu itself
        // is reading; it gets the whole pad even if the seat has only half of it, but no fingers. Keys is the seat's part of the
        // keyboard, and GameInput.Keys the keyboard itself.
        Keyboard Kb => Keys == KeyPart.None || GameInput.Keys is not { } usual ? null : OwnKeyboard ?? usual;
        Gamepad PadNow => MenuShut ? null : PadOwn;
        Mouse MouseNow => HasPointers ? GameMouse : null;
        bool TouchNow => HasPointers && !menuRead;
        KeyPart PadPart => menuRead ? KeyPart.All : PadHalf;

        public bool Owns(Key key) => Keys switch
        {
            KeyPart.All => true,
            KeyPart.Left => key is Key.W or Key.A or Key.S or Key.D or Key.Space or Key.LeftShift,
            KeyPart.Right => key is Key.Left or Key.Right or Key.Up or Key.Down or Key.RightShift,
            _ => false,
        };

        bool OwnsOnPad(in Bind bind) => PadPart switch
        {
            KeyPart.Left when bind.Kind == Source.PadButton => bind.Pad is >= PadButton.DpadUp and <= PadButton.DpadRight,
            KeyPart.Left => bind.Hand == 0,
            KeyPart.Right => bind.Kind != Source.PadButton && bind.Hand == 1,
            _ => true,
        };

        /// <summary>Returns the button that stands in for a command that half a pad lacks, or null.</summary>
        PadButton? StandIn(Command c) => (PadPart, c) switch
        {
            (KeyPart.Left, Command.Action) => PadButton.LeftShoulder,
            (KeyPart.Right, Command.Left) => PadButton.West,
            (KeyPart.Right, Command.Right) => PadButton.East,
            (KeyPart.Right, Command.Up) => PadButton.North,
            (KeyPart.Right, Command.Down) => PadButton.South,
            (KeyPart.Right, Command.Action) => PadButton.RightShoulder,
            _ => null,
        };

        void RememberPad(Gamepad pad) => (PadLast, LastPad) = (true, pad);

        void FindLastDevice()
        {
            if (PadOwn is { } pad && InUse(pad)) RememberPad(pad);
            else if (Keys != KeyPart.None && (KeyInUse() || MouseInUse())) PadLast = false;
        }

        static bool InUse(Gamepad pad)
        {
            const float USED = STICK_USED * STICK_USED;
            if (pad.LeftStick.LengthSquared() > USED || pad.RightStick.LengthSquared() > USED) return true;
            var buttons = pad.Buttons;
            for (int i = 0; i < buttons.Count; i++)
                if (buttons[i].Held) return true;
            return false;
        }

        bool KeyInUse()
        {
            if (Kb is not { } keys) return false;
            for (var key = Key.None + 1; key <= Key.Menu; key++)
                if (keys[key].Held && Owns(key)) return true;
            return false;
        }

        static bool MouseInUse() => Mouse.Current is { } mouse &&
            (mouse.Delta != default || mouse.Wheel != default || mouse.Left.Held || mouse.Right.Held || mouse.Middle.Held);
    }
}
