namespace Tarnwel;

/// <summary>
/// Colours of the salt den's flesh, salt and sand for what code paints or throws. For shaders, Salt.part repeats SALT and LIGHT.
/// </summary>
static class SaltTones
{
    public static readonly Color SAND = new(0.82f, 0.62f, 0.40f), SAND_DARK = new(0.62f, 0.44f, 0.28f);

    /// <summary>Palettes, from dark to light.</summary>
    public static readonly Color32[]
        SALT = [new(104, 96, 120), new(130, 122, 148), new(158, 152, 176), new(186, 182, 202), new(212, 209, 225),
            new(233, 231, 241), new(249, 248, 253)],
        JELLY = [new(112, 36, 80), new(150, 54, 108), new(188, 84, 140), new(220, 122, 170), new(240, 162, 198),
            new(252, 206, 226)];

    /// <summary>Colours of flying splinters of salt, and of the ooze's drops. The claw has colours of its own for both.</summary>
    public static readonly Color32[] CHIP = SALT[3..], JUICE = [.. JELLY[1..4], new(78, 30, 74)];

    /// <summary>Direction toward the light by which painted things are shaded.</summary>
    public static readonly Vector3 LIGHT = new(-0.5487f, 0.6187f, 0.5587f);

    /// <summary>One of both sands, drawn at random at each call.</summary>
    public static Color AnySand => SharedRandom.Chance(0.5f) ? SAND : SAND_DARK;

    /// <summary>Returns a value between −0.5 and 0.5 for ordered dithering over the world's pixels.</summary>
    public static float Dither(Vector2 p) => Bayer.At((int)Math.Abs(p.X), (int)Math.Abs(p.Y)) + 0.5f / 16 - 0.5f;
}
