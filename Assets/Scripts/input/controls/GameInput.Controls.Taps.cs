namespace Tarnwel;

public static partial class GameInput
{
    /// <summary>Seconds within which two presses count as a double press.</summary>
    const float TAP_WINDOW = 0.3f;

    /// <summary>Time of a press that has never happened.</summary>
    const float NEVER = -99;

    // Boost without its own key: tap a direction twice and hold it.
    public sealed partial class Controls
    {
        /// <summary>Real time in seconds, direction (−1 left, 1 right) and frame of the last tap.</summary>
        double tapAt = NEVER;
        int tapDir, tapFrame = -1;

        /// <summary>Whether the second tap is still held, and its direction.</summary>
        bool latched;
        int latchDir;

        /// <summary>Whether a direction was tapped twice and has been held since.</summary>
        /// <param name="through">True to count input even during a halt, when the walker doesn't get it.</param>
        bool DoubleTap(bool through)
        {
            int dir = Tap();
            if (dir != 0 && tapFrame != Time.Frame)
            {
                tapFrame = Time.Frame;
                if (dir == tapDir && Time.RealNow - tapAt < TAP_WINDOW) (latched, latchDir) = (true, dir);
                (tapAt, tapDir) = (Time.RealNow, dir);
            }
            if (latched && Axis(withMouse: true, through) * latchDir <= 0) latched = false;
            return latched;
        }

        /// <summary>Returns the direction that was tapped in this frame, or 0.</summary>
        int Tap()
        {
            if (Pressed(Command.Right)) return 1;
            if (Pressed(Command.Left)) return -1;
            if (Index != 0 || PointerOnHotspot || ToolTakesClicks) return 0;
            return GameMouse is { Left.Down: true } mouse && !OverUi ? SideOf(mouse) : 0;
        }

        void ForgetTaps()
        {
            (tapAt, tapDir, tapFrame) = (NEVER, 0, -1);
            (latched, latchDir) = (false, 0);
        }
    }
}
