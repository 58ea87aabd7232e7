namespace Tarnwel;

// The steps of the show on the loader's screen. The art tool paints its frames by them, and the game sounds them.
public partial class ShuttleLoader
{
    /// <summary>
    /// Frames at which the screen comes on, snow flickers, the progress begins, it is done, the screen goes off, and its plates
    /// shut; and the number of all frames.
    /// </summary>
    public const int ON = 9, SNOW = 10, OPEN = 23, DONE = 63, OFF = 66, SHUT = 70, ALL = 77;
}
