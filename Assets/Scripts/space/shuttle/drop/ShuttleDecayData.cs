namespace Tarnwel;

/// <summary>
/// When the frames of a pod's wreck are shown, in seconds since its decay began. tools/art paints them to these times.
/// </summary>
public static class ShuttleDecayData
{
    /// <summary>
    /// A piece that hits the ground or the wreck: T is the second of the decay, X and Y are pixels from the landing place, and
    /// Power is the strength of the blow, 0 to 1.
    /// </summary>
    public readonly record struct Hit(float T, float X, float Y, float Power);

    /// <summary>Number of sheets that hold the frames.</summary>
    public const int SHEETS = 4;

    /// <summary>Pixels to the right from the landing place to the middle of the frames.</summary>
    public const float SHIFT = -5;

    /// <summary>The second at which the cabin's lamp goes out.</summary>
    public const float LAMP_OUT = 29;

    /// <summary>The seconds between which the rest of the wreck crumbles.</summary>
    public const float CRUMBLE = 76, END = 89;

    /// <summary>The wreck decays in fits with pauses: each plays a number of frames, from second First to second Last.</summary>
    static readonly (int Frames, float First, float Last)[] FITS =
    [
        ( 1,  0,      0),
        ( 4,  3.06f,  3.24f),
        (13,  3.70f,  4.53f),
        ( 6, 10.07f, 10.42f),
        ( 6, 11.20f, 11.54f),
        ( 9, 12.32f, 12.90f),
        ( 4, 18.09f, 18.35f),
        ( 4, 19.34f, 19.60f),
        (18, 20.58f, 21.71f),
        ( 7, 29.05f, 29.45f),
        (14, 30.62f, 31.54f),
        (19, 39.05f, 40.21f),
        ( 2, 48.08f, 48.16f),
        (15, 48.73f, 49.70f),
        ( 3, 57.05f, 57.15f),
        ( 1, 57.65f, 57.65f),
        ( 5, 58.33f, 58.65f),
        ( 8, 59.62f, 60.15f),
        ( 7, 66.09f, 66.60f),
        (11, 67.89f, 68.78f),
        (66, 76.20f, END),
    ];

    /// <summary>The second at which each frame begins.</summary>
    public static readonly float[] AT =
    [
        .. FITS.SelectMany(fit =>
            Enumerable.Range(0, fit.Frames).Select(i => Maths.Lerp(fit.First, fit.Last, Maths.Share(0, fit.Frames - 1, i)))),
    ];

    /// <summary>The pieces that fall off.</summary>
    public static readonly Hit[] HITS =
    [
        new( 4.19f,  -6.5f,  0, 0.5f),
        new(21.40f,  51.5f,  0, 0.7f),
        new(31.30f, -28,     0, 0.7f),
        new(39.90f, -55,     0, 0.7f),
        new(49.46f,  25.5f,  0, 0.7f),
        new(60,      16.5f, 27, 0.5f),
        new(66.60f,   8.5f, 49, 0.6f),
        new(68.50f,  12.5f, 49, 0.9f),
    ];
}
