namespace Tarnwel;

/// <summary>
/// Places of the root of the doctor pet's needle in each of its frames. The art tool paints its pictures from these numbers.
/// </summary>
public static class PetDoctorData
{
    /// <summary>Pixels by which the pet is drawn ahead of its place; below 0 behind it.</summary>
    public const float BodyShift = -3;

    /// <summary>The needle's length in pixels, and its degrees below level at rest.</summary>
    public const float NeedleLen = 8, NeedleRest = 63.4f;

    /// <summary>Frames of the needle's own sheets, from level to straight down.</summary>
    public const int NeedleFrames = 20;

    /// <summary>Height of the needle's root in its own sheets.</summary>
    public const float NeedleRoot = 10.5f;

    /// <summary>Frames of the sheet "pet_doctor_ecg" in which a heartbeat is heard.</summary>
    public static readonly int[] EcgBeats = [8, 13, 19];

    /// <summary>Frame of the sheet "pet_doctor_bubble" in which the bubble pops, which is heard too.</summary>
    public const int BubblePop = 19;

    /// <summary>The root at rest.</summary>
    const float ROOT_X = 11.5f, ROOT_Y = 19.5f;

    /// <summary>For each frame: pixels that the root is higher, and that the needle is farther out, than at rest.</summary>
    static readonly (string Sheet, int[] Up, float[] Out)[] roots =
    [
        ("pet_doctor_idle",   [0], [0]),
        ("pet_doctor_breath", [0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0], All(16, 0f)),
        ("pet_doctor_walk",   [0, 0, -1, -1, -1, -1, -1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0], All(17, 0f)),
        ("pet_doctor_run",    All(16, -2), All(16, 0f)),
        ("pet_doctor_heal",   All(16, -1), All(16, 2f)),
        ("pet_doctor_ecg",    [0, -1, -1, -1, 0, -1, -2, 1, 4, -3, -1, -2, 1, 4, -3, -1, -1, -2, 3, 7, -4, 0, 0, 0],
                              [0, 1, .. All(18, 2f), 1.5f, 0.5f, 0, 0]),
        ("pet_doctor_bubble", [0, 0, -1, .. All(10, -2), -1, -1, 0, 0, 1, 1, 2, 1, 1, 1, 0],
                              [0, 0.5f, 1.5f, .. All(10, 2f), 1.9f, 1.5f, 1, 0.5f, 0.1f, .. All(6, 0f)]),
        ("pet_doctor_joy",    [0, 1, 2, 3, 3, 3, 2, 1, 0, 1, 2, 3, 3, 3, 2, 1], All(16, 0f)),
        ("pet_doctor_stuck",  All(16, -8), All(16, 0f)),
    ];

    /// <summary>
    /// Returns the needle's root, x and y from the picture's foot, and how much farther than at rest the needle is out. An unknown
    /// frame has the values at rest.
    /// </summary>
    public static Vector3 Root(string sheet, int frame)
    {
        var rows = Array.Find(roots, row => row.Sheet == sheet);
        if (frame >= 0 && frame < rows.Up?.Length) return new(ROOT_X, ROOT_Y + rows.Up[frame], rows.Out[frame]);
        return new(ROOT_X, ROOT_Y, 0);
    }

    static T[] All<T>(int frames, T value) => [.. Enumerable.Repeat(value, frames)];
}
