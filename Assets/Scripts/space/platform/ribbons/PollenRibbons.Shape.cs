namespace Tarnwel;

// The line that each ribbon follows, and how thick it is along it.
public sealed partial class PollenRibbons
{
    /// <summary>Pixels: the radius of the circle that the ribbons follow when the view has drawn back.</summary>
    const float BEND_R = 5184;

    /// <summary>
    /// A ribbon: pixels of its depth under the deck, its main wave, and the twist that makes it thin and thick. Height is in pixels,
    /// lengths are in pixels per radian, speeds in radians per second of the waves' clock.
    /// </summary>
    readonly record struct Band(float Depth, float Height, float WaveLength, float WaveSpeed, float WavePhase,
        float TwistLength, float TwistSpeed, float TwistPhase);

    static readonly Band[] BANDS =
    [
        new(22,  9, 53,  0.42f, 0.4f, 41,  0.9f, 0.3f),
        new(32, 11, 71, -0.30f, 2.2f, 57, -0.7f, 1.7f),
        new(42,  8, 43,  0.36f, 4.1f, 36,  1.1f, 3.1f),
        new(52, 10, 61, -0.38f, 5.3f, 49, -0.8f, 4.4f),
    ];

    /// <summary>Pixels by which all ribbons hang above their usual depth; negative for deeper.</summary>
    public float Lift => Cfg.blightLift;

    /// <summary>The greatest height at which a mote is shown, just below the deck.</summary>
    public float Ceiling => platform.DeckY - 1;

    /// <summary>Returns y, mirrored under the deck if it lies above.</summary>
    public float Below(float y) => y <= Ceiling ? y : 2 * Ceiling - y;

    /// <summary>Height of the middle of ribbon k at x, at the waves' present time.</summary>
    public float Center(int k, float x) => CenterAt(k, x, wt);

    /// <summary>Half the thickness of ribbon k at x, at the waves' present time.</summary>
    public float Half(int k, float x) => HalfAt(k, x, wt);
    public float Underside(int k, float x) => Center(k, x) - Half(k, x);

    public float CenterAt(int k, float x, float time)
    {
        var band = BANDS[k];
        float along = Drift + x - Shift;
        float wave = band.Height * Maths.Sin(along / band.WaveLength + band.WaveSpeed * time + band.WavePhase);
        float ripple = 3 * Maths.Sin(1.3f * k + along / 19 - 0.6f * time);
        return platform.DeckY + Lift - band.Depth - wave - ripple - BendAt(x);
    }

    public float HalfAt(int k, float x, float time)
    {
        var band = BANDS[k];
        float along = Drift + x - Shift;
        float lumps = 1 + 0.45f * Maths.Sin(0.3f * time + along / 23) * Maths.Sin(3 * k + along / 38 - 0.5f * time);
        float breath = 0.675f + 0.325f * Maths.Sin(2.3f * k + 0.45f * time + along / 97);
        float twist = Math.Abs(Maths.Sin(along / band.TwistLength - band.TwistSpeed * time + band.TwistPhase));
        return (lumps * breath * 8.5f * twist * (1.2f - 0.2f * twist) + 0.5f) * Cfg.blightThickness;
    }

    /// <summary>Pixels by which the ribbons droop at x while the station flies.</summary>
    public float BendAt(float x)
    {
        if (StationFlight.ViewK <= 0) return 0;
        float off = x - (platform.Left + OrbitalPlatform.W / 2);
        return off * off * StationFlight.ViewK / (2 * BEND_R);
    }
}
