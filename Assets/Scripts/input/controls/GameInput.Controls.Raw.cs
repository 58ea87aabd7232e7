namespace Tarnwel;

public static partial class GameInput
{
    // The commands as the devices give them, or the tick that is fed in their place. Only Drive always reads the devices, and
    // leaves out swallowed commands.
    public sealed partial class Controls
    {
        /// <summary>The devices that the player may use at this moment. A bind's Hand is a side of the pad instead.</summary>
        readonly record struct Hands(Keyboard Keys, Mouse Mouse, Gamepad Pad);

        Hands HandsNow => new(Kb, MouseNow, PadNow);

        /// <summary>Whether a fed tick is read in place of the devices. Menus read the devices all the same.</summary>
        bool FedNow => Fed != null && !menuRead;

        static bool Has(byte commands, Command c) => (commands >> (int)c & 1) != 0;

        /// <summary>
        /// Whether a button counts as held. One that went down and up again within a long frame counts for that frame: else a
        /// short tap would neither beam nor walk on a slow machine.
        /// </summary>
        static bool HeldOrTapped(ButtonControl button) => button is { Held: true } or { Down: true };

        public bool RawHeld(Command c)
        {
            if (FedNow) return Has(Fed.Value.Held, c);
            var hands = HandsNow;
            foreach (var bind in BINDS[(int)c])
            {
                if (!BindHeld(bind, hands)) continue;
                Note(bind, hands);
                return true;
            }
            if (c == Command.Action && EnterOf(hands) is (var enter, var numpad) && (HeldOrTapped(enter) || HeldOrTapped(numpad)))
                return true;
            return HeldOrTapped(StandInOf(c, hands)) || TouchNow && TouchPad.Held(c);
        }

        /// <param name="firm">Whether a push of a stick or a turn of the wheel isn't enough.</param>
        public bool RawPressed(Command c, bool firm)
        {
            if (FedNow) return Has(firm ? Fed.Value.Firm : Fed.Value.Pressed, c);
            var hands = HandsNow;
            foreach (var bind in BINDS[(int)c])
                if (BindPressed(bind, hands, firm)) return true;
            if (c == Command.Action && EnterOf(hands) is ({ Down: true }, _) or (_, { Down: true })) return true;
            return StandInOf(c, hands) is { Down: true } || TouchNow && TouchPad.Pressed(c);
        }

        public bool AnyRawHeld()
        {
            for (int c = 0; c < COMMANDS; c++)
                if (RawHeld((Command)c)) return true;
            return false;
        }

        /// <summary>
        /// Returns how strongly a direction is given: sticks give parts of 1, all else together adds 1. A swallowed one gives 0.
        /// </summary>
        float Drive(Command c)
        {
            if (Swallowed(c)) return 0;
            var hands = HandsNow;
            float push = 0;
            bool held = HeldOrTapped(StandInOf(c, hands)) || TouchNow && TouchPad.Held(c);
            foreach (var bind in BINDS[(int)c])
            {
                if (bind.Kind == Source.Stick)
                {
                    if (hands.Pad == null || !OwnsOnPad(bind)) continue;
                    float more = StickPush(hands.Pad, bind.Hand, bind.Side);
                    if (more > 0) RememberPad(hands.Pad);
                    push += more;
                }
                else if (BindHeld(bind, hands))
                {
                    held = true;
                    Note(bind, hands);
                }
            }
            return held ? push + 1 : push;
        }

        /// <summary>Notes whether the player last used a pad or the keyboard.</summary>
        void Note(in Bind bind, in Hands hands)
        {
            if (bind.OnPad) RememberPad(hands.Pad);
            else if (bind.Kind == Source.Key) PadLast = false;
        }

        bool BindHeld(in Bind bind, in Hands hands) => bind.Kind switch
        {
            Source.Key => HeldOrTapped(KeyOf(bind, hands)),
            Source.MouseButton => HeldOrTapped(MouseOf(bind, hands)),
            Source.Wheel => false,
            _ when hands.Pad == null || !OwnsOnPad(bind) => false,
            Source.PadButton => HeldOrTapped(hands.Pad[bind.Pad]),
            Source.Stick => stickHeld[bind.Hand * SIDES + bind.Side],
            _ => Trigger(hands.Pad, bind.Hand) is { Value: > 0.5f } or { Down: true },
        };

        bool BindPressed(in Bind bind, in Hands hands, bool firm) => bind.Kind switch
        {
            Source.Key => KeyOf(bind, hands) is { Down: true },
            Source.MouseButton => MouseOf(bind, hands) is { Down: true },
            Source.Wheel => !firm && WheelCommands(hands) && Wheel() * bind.Side > 0,
            _ when hands.Pad == null || !OwnsOnPad(bind) => false,
            Source.PadButton => hands.Pad[bind.Pad].Down,
            Source.Stick => !firm && stickShove[bind.Hand * SIDES + bind.Side],
            _ => Trigger(hands.Pad, bind.Hand).Down,
        };

        /// <summary>Whether a window or a button under the pointer takes the mouse's buttons and its wheel for itself.</summary>
        static bool UiHasMouse => OverUi && !menuRead;

        /// <summary>Whether turns of the wheel are commands now.</summary>
        static bool WheelCommands(in Hands hands) =>
            hands.Mouse != null && !UiHasMouse && !ShiftHeld && (menuRead || !ToolTakesWheel);

        /// <summary>Returns the mouse button that gives a command; null while it belongs to what is under the pointer.</summary>
        ButtonControl MouseOf(in Bind bind, in Hands hands) =>
            hands.Mouse == null || UiHasMouse ? null : MouseButton(hands.Mouse, bind.Mouse);

        ButtonControl KeyOf(in Bind bind, in Hands hands)
        {
            if (hands.Keys == null || !Owns(bind.Key)) return null;
            bool arrow = bind.Key is Key.Left or Key.Right or Key.Up or Key.Down;
            bool toolHasIt = arrow ? BackdropForge.HoldsArrows : BackdropForge.On && CtrlHeld;
            return toolHasIt ? null : hands.Keys[bind.Key];
        }

        /// <summary>
        /// Returns both Enter keys if they stand in for the space bar, which the right half of the keyboard lacks.
        /// </summary>
        (ButtonControl, ButtonControl)? EnterOf(in Hands hands) =>
            Keys == KeyPart.Right && hands.Keys is { } keys ? (keys[Key.Enter], keys[Key.NumpadEnter]) : null;

        /// <summary>Returns the button that stands in for a command while two players share a pad; null for none.</summary>
        ButtonControl StandInOf(Command c, in Hands hands) =>
            hands.Pad is { } pad && StandIn(c) is { } button ? pad[button] : null;
    }
}
