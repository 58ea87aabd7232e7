namespace Tarnwel;

/// <summary>
/// Places of the aurora pet's ribbon ends in each of its frames. The art tool paints its pictures from these numbers.
/// </summary>
public static class PetAuroraData
{
    /// <summary>Pixels by which the pet is drawn ahead of its place.</summary>
    public const float BodyShift = 0;

    /// <summary>Frame of the pet's puff in which the cloud leaves its mouth.</summary>
    public const int PuffAt = 7;

    /// <summary>Pixels from the pet's foot to its mouth as the cloud leaves it, for a pet that looks to the right.</summary>
    public static readonly Vector2 PuffFrom = new(0.5f, 18);

    // Six short ribbons from left to right, then the two long ones; each pair is a pixel's lower left corner.
    static readonly int[]
        REST   = [ -7, 16,  -4, 13,  -1, 18,   2, 14,   5, 14,   8, 16,  -11,  8,  11,  8],
        INHALE = [ -8, 17,  -4, 14,  -1, 19,   2, 15,   6, 15,   9, 17,  -13,  9,  13,  9],
        WALK_A = [ -9, 15,  -5, 15,  -2, 17,   1, 13,   4, 13,   7, 17,  -13,  9,   7,  9],
        WALK_B = [ -8, 19,  -6, 13,  -2, 15,   2, 16,   5, 15,   8, 14,  -16,  6,   9,  6],
        RUN_A  = [ -9, 18,  -7, 14,  -2, 18,   0, 15,   2, 14,   6, 16,  -19,  9,   2,  9],
        RUN_B  = [-11, 16,  -8, 16,  -4, 16,  -1, 13,   2, 16,   4, 14,  -19, 13,   0, 11],
        PUFF   = [-10, 14,  -5, 15,  -1, 15,   3, 11,   6, 17,  12, 14,  -17,  9,  17,  9],
        LEFT   = [-11, 17,  -7, 14,  -3, 18,  -1, 15,   2, 15,   5, 16,  -17, 11,   6,  9],
        RIGHT  = [ -4, 16,  -1, 14,   1, 18,   5, 15,   8, 15,  12, 17,   -6,  9,  17, 11],
        YAWN   = [-15, 13,  -8, 15,  -2, 11,   5, 10,   8, 17,  20, 10,  -13, 10,  10, 10],
        JOY    = [ -7, 18,  -4, 19,  -1, 17,   2, 16,   5, 21,   8, 16,  -15, 14,  15, 14];

    static readonly Vector2[] none = [];

    // The walk's last frame is no part of its cycle: the pet rests in it.
    static readonly (string Sheet, Vector2[][] Frames)[] tips =
    [
        ("pet_aurora_idle",   Through((0, REST))),
        ("pet_aurora_breath", Through((0, REST), (8, INHALE), (15, REST))),
        ("pet_aurora_walk",   [.. Through((0, WALK_A), (6, WALK_B), (8, WALK_A))[..8], .. Through((0, REST))]),
        ("pet_aurora_run",    Through((0, RUN_A), (4, RUN_B), (8, RUN_A), (12, RUN_B), (16, RUN_A))[..16]),
        ("pet_aurora_puff",   Through((0, REST), (5, INHALE), (PuffAt, PUFF), (15, REST))),
        ("pet_aurora_shake",  Through((0, REST), (3, LEFT), (5, RIGHT), (7, LEFT), (9, RIGHT), (12, LEFT), (15, REST))),
        ("pet_aurora_yawn",   Through((0, REST), (4, INHALE), (11, YAWN), (19, REST))),
        ("pet_aurora_joy",    Through((0, REST), (3, JOY), (7, REST), (11, JOY), (15, REST))),
    ];

    /// <summary>
    /// Returns the middles of the eight pixels from which the pet drips, relative to its foot; empty for a frame that doesn't
    /// exist.
    /// </summary>
    public static Vector2[] Tips(string sheet, int frame) =>
        Array.Find(tips, row => row.Sheet == sheet).Frames?.ElementAtOrDefault(frame) ?? none;

    /// <summary>Returns the tips of each frame, which change evenly from one of these poses to the next.</summary>
    static Vector2[][] Through(params (int Frame, int[] Pose)[] keys) =>
        [.. Enumerable.Range(0, keys[^1].Frame + 1).Select(frame => Between(keys, frame))];

    static Vector2[] Between((int Frame, int[] Pose)[] keys, int frame)
    {
        var (from, to) = (keys.Last(key => key.Frame <= frame), keys.First(key => key.Frame >= frame));
        float share = (frame - from.Frame) / (float)Math.Max(to.Frame - from.Frame, 1);
        float Middle(int i) => MathF.Round(from.Pose[i] + (to.Pose[i] - from.Pose[i]) * share) + 0.5f;
        return [.. Enumerable.Range(0, from.Pose.Length / 2).Select(tip => new Vector2(Middle(2 * tip), Middle(2 * tip + 1)))];
    }
}
