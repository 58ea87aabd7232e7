namespace Tarnwel;

public static partial class GameInput
{
    public enum KeyPart { None, All, Left, Right }

    /// <summary>The input of one seat: its part of the devices, or the ticks that are fed to it.</summary>
    public sealed partial class Controls(int index)
    {
        public readonly int Index = index;

        /// <summary>The seat plays.</summary>
        public bool On = index == 0;
        public KeyPart Keys = index == 0 ? KeyPart.All : KeyPart.None;

        /// <summary>The seat's own pad, unless it takes any.</summary>
        public Gamepad Pad;
        public KeyPart PadHalf = KeyPart.All;
        public bool AnyPad = index == 0;

        /// <summary>Replaces the devices.</summary>
        public InputTick? Fed;

        /// <summary>The last input came from this pad.</summary>
        public bool PadLast;
        public Gamepad LastPad;

        /// <summary>The fan of emotes is open and takes the seat's commands.</summary>
        public bool FanOpen;
        public int FanPick;

        [Unbuilt] public bool Held(Command c) => false;

        /// <summary>Went down this frame.</summary>
        [Unbuilt] public bool Pressed(Command c, bool firm = false) => false;

        /// <summary>Up, Down or Action went down.</summary>
        [Unbuilt] public bool EnterPressed() => false;

        /// <summary>Up or Down went down.</summary>
        [Unbuilt] public bool SecretPressed() => false;

        /// <param name="withMouse">A held mouse button steers too.</param>
        /// <param name="through">Answers even while input is blocked.</param>
        [Unbuilt] public float Axis(bool withMouse = true, bool through = false) => Fed is { } tick ? tick.Axis / 127f : 0;
        [Unbuilt] public bool Boost(bool through = false) => Fed is { Boost: true };
        [Unbuilt] public bool Beam() => false;
        [Unbuilt] public bool PayDoubleClick() => false;
        [Unbuilt] public bool MenuHeld(Command c) => false;
        [Unbuilt] public bool MenuPressed(Command c, bool firm = false) => false;

        /// <summary>Swallows the command until it is released.</summary>
        [Unbuilt] public void Eat(Command c) { }

        /// <summary>Swallows Up, Down and Action until they are released.</summary>
        [Unbuilt] public void EatEnter() { }
        [Unbuilt] public void Forget() { }
        [Unbuilt] public InputTick Sample() => default;
    }
}
