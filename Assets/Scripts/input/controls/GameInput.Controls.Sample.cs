namespace Tarnwel;

public static partial class GameInput
{
    public sealed partial class Controls
    {
        /// <summary>
        /// Returns this frame's input as the devices give it, even while other input is fed. While a menu or a window lies over the
        /// game, there are no commands but a forced beam.
        /// </summary>
        public InputTick Sample()
        {
            var fed = Fed;
            Fed = null;
            Frame();
            var tick = MenuTakesInput ? default : SampleCommands();
            if (ReleaseMenu.IsOpen) tick.Held |= InputTick.MENU;
            if (Index == 0 && ForcedBeam is { } beam) Force(ref tick.Held, beam);
            Fed = fed;
            return tick;
        }

        InputTick SampleCommands()
        {
            var tick = new InputTick { Axis = SampleAxis(), Boost = SampleBoost() };
            for (int c = 0; c < COMMANDS; c++)
                if (!eaten[c]) Add(ref tick, (Command)c);
            return tick;
        }

        void Add(ref InputTick tick, Command c)
        {
            byte bit = (byte)(1 << (int)c);
            if (RawHeld(c)) tick.Held |= bit;
            if (RawPressed(c, firm: false)) tick.Pressed |= bit;
            if (RawPressed(c, firm: true)) tick.Firm |= bit;
        }

        /// <summary>Returns how the player walks, from −127 (full speed to the left) to 127. A held mouse button doesn't count.</summary>
        sbyte SampleAxis()
        {
            float axis = Index == 0 && ForcedAxis is { } forced ? forced : Drive(Command.Right) - Drive(Command.Left);
            return (sbyte)Maths.RoundInt(Math.Clamp(axis, -1, 1) * 127);
        }

        bool SampleBoost()
        {
            if (Index == 0 && ForcedBoost is { } forced) return forced;
            return On && (RawHeld(Command.Boost) || DoubleTap(through: true));
        }

        /// <summary>Presses or releases the beam in a set of held commands. Action and Down both hold the beam.</summary>
        static void Force(ref byte held, bool beam)
        {
            const int ACTION = 1 << (int)Command.Action, DOWN = 1 << (int)Command.Down;
            held = (byte)(beam ? held | ACTION : held & ~(ACTION | DOWN));
        }
    }
}
