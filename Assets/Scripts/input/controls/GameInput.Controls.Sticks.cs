namespace Tarnwel;

public static partial class GameInput
{
    // Sticks as buttons: a push beyond a threshold presses, and letting it come back further releases.
    public sealed partial class Controls
    {
        /// <summary>Number of a stick's directions: up, down, left, right.</summary>
        const int SIDES = 4;

        /// <summary>
        /// For each stick (0 left, 1 right) and direction, at index stick × 4 + direction. stickHeld: whether the stick is held
        /// that way. stickShove: whether it was pushed that way in this very frame, like a button that is pressed.
        /// </summary>
        readonly bool[] stickHeld = new bool[2 * SIDES], stickShove = new bool[2 * SIDES];

        /// <summary>For each stick whether it has been pushed sideways since it was last let go.</summary>
        readonly bool[] stickSideways = new bool[2];

        void ReadSticks()
        {
            Array.Clear(stickShove);
            if (PadOwn is not { } pad)
            {
                Array.Clear(stickHeld);
                Array.Clear(stickSideways);
                return;
            }
            ReadStick(pad, hand: 0);
            ReadStick(pad, hand: 1);
        }

        void ReadStick(Gamepad pad, int hand)
        {
            var stick = Stick(pad, hand);
            if (MathF.Abs(stick.X) > STICK_ON) stickSideways[hand] = true;
            for (int side = 0; side < SIDES; side++)
            {
                int i = hand * SIDES + side;
                float push = Toward(stick, side);
                if (push > STICK_ON && !stickHeld[i]) stickHeld[i] = stickShove[i] = true;
                else if (push < STICK_OFF) stickHeld[i] = false;
            }
            // A thumb that slips up or down while walking asks for nothing.
            if (stickSideways[hand]) stickShove[hand * SIDES] = stickShove[hand * SIDES + 1] = false;
            if (stick.Length() < STICK_OFF) stickSideways[hand] = false;
        }
    }
}
