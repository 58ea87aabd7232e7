namespace Tarnwel;

// The steps of the show on the loader's screen. The art tool paints its frames by them, and the game sounds them.
public partial class ShuttleLoader
{
    /// <summary>Frames at which the screen comes on, and at which white noise flickers on it.</summary>
    public const int ON = 9, SNOW = 10;

    /// <summary>Frames at which the progress begins, and at which it is complete and a tick appears.</summary>
    public const int OPEN = 23, DONE = 63;

    /// <summary>Frames at which the screen goes off, and at which the plates in front of it begin to shut.</summary>
    public const int OFF = 66, SHUT = 70;

    /// <summary>Number of all frames.</summary>
    public const int ALL = 77;
}
