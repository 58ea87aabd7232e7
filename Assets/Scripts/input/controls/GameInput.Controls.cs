namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>Which part of a keyboard or of a pad a player has.</summary>
    public enum KeyPart { None, All, Left, Right }

    /// <summary>The input of one player: his part of the devices, or the ticks that are fed to him.</summary>
    public sealed partial class Controls(int index)
    {
        public readonly int Index = index;

        /// <summary>Whether the player takes part.</summary>
        public bool On = index == 0;
        public KeyPart Keys = index == 0 ? KeyPart.All : KeyPart.None;

        /// <summary>The player's own pad; null if he has none or may use any.</summary>
        public Gamepad Pad;

        /// <summary>Which part of a pad the player has: All unless two share one.</summary>
        public KeyPart PadHalf = KeyPart.All;
        public bool AnyPad = index == 0;

        /// <summary>Whether the mouse and the touch screen belong to this player.</summary>
        public bool HasPointers = index == 0;

        /// <summary>Input that replaces the devices; null while they are read.</summary>
        public InputTick? Fed;

        /// <summary>For each command whether it is swallowed until it is released or pressed again.</summary>
        readonly bool[] eaten = new bool[COMMANDS];

        /// <summary>For each command the frame in which it was last swallowed.</summary>
        readonly int[] eatenAt = new int[COMMANDS];

        /// <summary>The frame for which the devices were prepared.</summary>
        int frameSeen = -1;

        /// <summary>
        /// Time at which Action last went down, for <see cref="PayDoubleClick"/>: by the world's clock if the press was fed, else
        /// by the real one.
        /// </summary>
        double payAt = NEVER;

        /// <summary>Whether that press was fed.</summary>
        bool payFed;

        /// <summary>Whether a halt keeps the player's input, fed or not, from the walker.</summary>
        bool Halted => Halt.SeatInputBlocked(Index);

        /// <summary>Whether a command is held. A halt stops Axis, Boost and Beam, but not single commands.</summary>
        public bool Held(Command c) => Open(c) && RawHeld(c);

        /// <summary>
        /// Whether a command was pressed in this frame. No press counts while a friend on another machine pauses the game: doors
        /// would open in a world that stands still.
        /// </summary>
        /// <param name="firm">Whether a push of a stick or a turn of the wheel isn't enough.</param>
        public bool Pressed(Command c, bool firm = false) => !(Fed != null && FedPause) && Open(c) && RawPressed(c, firm);

        /// <summary>Like Pressed, but for the factory's screen, where a player can choose while his friend pauses.</summary>
        public bool ScreenPressed(Command c) => Open(c) && RawPressed(c, firm: false);

        bool Swallowed(Command c)
        {
            Frame();
            return eaten[(int)c];
        }

        /// <summary>Whether the player may give this command now.</summary>
        bool Open(Command c) => !Swallowed(c) && On && !Quiet && (Fed != null || !MenuTakesInput);

        /// <summary>Whether Up, Down or Action was pressed, by which players enter and leave places. Not the Enter key.</summary>
        public bool EnterPressed() => Pressed(Command.Up) || Pressed(Command.Down) || Pressed(Command.Action);

        /// <summary>Whether Up or Down was pressed, by which players enter and leave secret rooms.</summary>
        public bool SecretPressed() => Pressed(Command.Up) || Pressed(Command.Down);

        /// <summary>Returns the direction of the walk, from −1 (left) to 1.</summary>
        /// <param name="withMouse">Whether a held mouse button steers too.</param>
        /// <param name="through">Whether input counts even during a halt, which keeps it from the walker.</param>
        public float Axis(bool withMouse = true, bool through = false)
        {
            if (!On || Quiet || Halted && !through) return 0;
            if (Fed is { } tick) return Swallowed(tick.Axis < 0 ? Command.Left : Command.Right) ? 0 : tick.Axis / 127f;
            if (Index == 0 && ForcedAxis is { } forced) return forced;
            float mouse = withMouse && MouseSteers ? MouseAxis() : 0;
            return Math.Clamp(Drive(Command.Right) - Drive(Command.Left) + mouse, -1, 1);
        }

        bool MouseSteers => Index == 0 && !DragsHero && !ToolTakesDrags;

        public bool Boost(bool through = false)
        {
            if (!On || Quiet || Halted && !through) return false;
            if (Fed is { } tick) return tick.Boost;
            if (Index == 0 && ForcedBoost is { } forced) return forced;
            return Held(Command.Boost) || DoubleTap(through);
        }

        /// <summary>Whether the player asks for the energy beam: he holds Action or Down.</summary>
        public bool Beam()
        {
            Frame();
            if (!On || Halted) return false;
            if (Fed == null && Index == 0 && ForcedBeam is { } forced) return forced;
            return Held(Command.Action) || Held(Command.Down);
        }

        /// <summary>
        /// Whether Action went down twice in short order, by which a developer pays a whole price at once. Fed input is timed by
        /// the world's clock, so all machines agree.
        /// </summary>
        public bool PayDoubleClick()
        {
            if (Halted || !Pressed(Command.Action)) return false;
            bool fed = Fed != null;
            double now = fed ? WorldTime.Now : Time.RealNow;
            bool again = fed == payFed && now - payAt <= TAP_WINDOW;
            (payAt, payFed) = (again ? NEVER : now, fed);
            return again;
        }

        /// <summary>Whether a menu sees the command held: it reads the devices even while the game may not.</summary>
        public bool MenuHeld(Command c)
        {
            Frame();
            menuRead = true;
            bool held = RawHeld(c);
            menuRead = false;
            return held;
        }

        /// <summary>Like MenuHeld, but for a command that was pressed in this frame.</summary>
        /// <param name="firm">Whether a push of a stick or a turn of the wheel isn't enough.</param>
        public bool MenuPressed(Command c, bool firm = false)
        {
            Frame();
            menuRead = true;
            bool pressed = RawPressed(c, firm);
            menuRead = false;
            return pressed;
        }

        /// <summary>
        /// Whether a menu or the game would take this frame's presses for the command. They may differ on a shared pad: the east
        /// button leaves a menu, and is a direction in the game.
        /// </summary>
        public bool PressedInMenuOrGame(Command c) =>
            MenuPressed(c) || StandInOf(c, new(Keys: null, Mouse: null, PadOwn)) is { Down: true };

        /// <summary>Swallows the command until it is released, so that what closed a screen does nothing behind it.</summary>
        public void Eat(Command c) => (eaten[(int)c], eatenAt[(int)c]) = (true, Time.Frame);

        /// <summary>Swallows Up, Down and Action until they are released.</summary>
        public void EatEnter()
        {
            Eat(Command.Up);
            Eat(Command.Down);
            Eat(Command.Action);
        }

        /// <summary>
        /// Sets the input for the coming tick. Commands that it releases or presses again are no longer swallowed, whether or not
        /// anybody asks in that tick.
        /// </summary>
        public void Feed(InputTick tick)
        {
            Fed = tick;
            for (int c = 0; c < COMMANDS; c++) eaten[c] &= HeldOn((Command)c);
        }

        /// <summary>Whether a command is held since an earlier frame, not by a new press.</summary>
        bool HeldOn(Command c) => RawHeld(c) && !RawPressed(c, firm: false);

        /// <summary>Gives a lone player the whole keyboard and every pad. The mouse and the touch screen are his already.</summary>
        public void Solo() => (Pad, Keys, AnyPad, PadHalf) = (null, KeyPart.All, true, KeyPart.All);

        public void Forget()
        {
            ForgetTaps();
            ForgetFan();
            payAt = NEVER;
            Array.Clear(eaten);
            Array.Clear(eatenAt);
        }

        /// <summary>Notes in every frame what is pushed, swallowed and tapped twice.</summary>
        public void Follow()
        {
            Frame();
            DoubleTap(through: true);
        }

        /// <summary>Prepares the devices' state. Only the first call in a frame does anything.</summary>
        void Frame()
        {
            if (frameSeen == Time.Frame) return;
            frameSeen = Time.Frame;
            FindLastDevice();
            ReadSticks();
            for (int c = 0; c < COMMANDS; c++)
                if (eaten[c] && eatenAt[c] != frameSeen) eaten[c] = HeldOn((Command)c);
        }
    }
}
