namespace Tarnwel;

public partial class Satellite
{
    /// <summary>Places of the embers, in pixels from the middle of the wreck's foot. The art tool paints them there.</summary>
    public static readonly Vector2[] EMBERS =
        [new(-11.5f, 9.5f), new(-10.5f, 5.5f), new(14.5f, 29.5f), new(13.5f, 6.5f), new(-20.5f, 4.5f), new(9.5f, 15.5f)];
}
