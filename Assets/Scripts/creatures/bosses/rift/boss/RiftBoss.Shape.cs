namespace Tarnwel;

// Where the boss can be hit, and where its arm reaches.
public partial class RiftBoss
{
    /// <summary>The box around <see cref="HIT"/>: from HIT_D0 to HIT_D1 pixels into the rock, and up to HIT_TOP.</summary>
    const float HIT_D0 = 114, HIT_D1 = 211, HIT_TOP = 186;

    /// <summary>Pixels into the rock between which the arm lands; below 0 in front of the rock.</summary>
    const float SLAM_D0 = -16, SLAM_D1 = 165;

    /// <summary>Half the widths of those whom the arm may strike, in pixels.</summary>
    const float TITAN_HALF = 46, HERO_HALF = 18, ROBOT_HALF = 16;

    /// <summary>The point at which shots aim.</summary>
    static readonly Vector2 AIM = new(166, 96);

    /// <summary>The outline of the eye and the sack.</summary>
    static readonly Vector2[] HIT =
    [
        new(114, 0), new(117, 9), new(116, 32), new(126, 50), new(120, 68), new(135, 95), new(133, 101), new(140, 112),
        new(138, 121), new(145, 134), new(143, 145), new(153, 162), new(168, 168), new(174, 181), new(182, 186), new(183, 186),
        new(184, 173), new(191, 162), new(198, 131), new(192, 109), new(194, 103), new(203, 95), new(199, 77), new(211, 60),
        new(206, 46), new(208, 32), new(195, 29), new(190, 22), new(180, 19), new(145, 18), new(141, 9), new(143, 0),
    ];

    /// <summary>Pixels into the rock at which the outline begins.</summary>
    public static float HitNear => HIT_D0;

    // Turn a world x into pixels into the rock, and back.
    float Along(float x) => (x - X) * side;
    float WorldX(float d) => X + side * d;
    Vector2 Local(Vector2 p) => new(Along(p.X), p.Y - Pos.Y);

    /// <summary>Turns an offset whose x counts pixels into the rock into one of the world.</summary>
    Vector2 Mirrored(Vector2 local) => new(local.X * side, local.Y);

    /// <summary>Offset from the boss's object to a pixel of the rock's sheet: column into the rock, row from the top.</summary>
    Vector2 SheetLocal(float col, float row) => Mirrored(new(col - RiftArt.PAD, RiftArt.BH - row));

    /// <summary>Whether a thing at x, with this half width, has come so near that the boss strikes.</summary>
    bool Close(float x, float half) => Along(x) + half > -Cfg.riftStrike;

    /// <summary>Whether the arm hits a thing at x, with this half width, when it lands.</summary>
    bool InSlam(float x, float half) => Along(x) - half < SLAM_D1 && Along(x) + half > SLAM_D0;
    bool InsideHit(Vector2 p) => Contour.Holds(HIT, Local(p));

    float HitDist(Vector2 p)
    {
        if (InsideHit(p)) return 0;
        float nearest = float.MaxValue;
        for (int i = 0, j = HIT.Length - 1; i < HIT.Length; j = i++)
            nearest = Math.Min(nearest, RiftArt.SegmentDistance(HIT[j], HIT[i], Local(p)));
        return nearest;
    }

    /// <summary>World x at which a level shot at height y hits the boss; NaN if it misses.</summary>
    public float EntryX(float y)
    {
        float first = float.NaN;
        for (int i = 0, j = HIT.Length - 1; i < HIT.Length; j = i++)
            first = float.MinNumber(first, Contour.Crossing(HIT[j], HIT[i], y - Pos.Y));
        return WorldX(first);
    }

    /// <summary>Whether shield or flesh stops a shot between two places, and where; "at" is "to" if nothing does.</summary>
    public bool Struck(Vector2 from, Vector2 to, out Vector2 at)
    {
        int steps = Math.Max(1, Maths.CeilInt((to - from).Length()));
        bool shielded = ShieldUp && !InShield(from);
        for (int i = 0; i <= steps; i++)
        {
            at = Maths.Lerp(from, to, i / (float)steps);
            if (shielded && InShield(at) || Along(at.X) >= HIT_D0 && InsideHit(at)) return true;
        }
        at = to;
        return false;
    }
}
