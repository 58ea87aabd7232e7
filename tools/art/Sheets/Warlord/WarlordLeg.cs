namespace Tarnwel.Art;

/// <summary>One of the warlord's four legs, in pixels from his foot point: a thin steel thigh and a plated shin.</summary>
/// <param name="Way">1 for a leg in front of him, −1 for one behind.</param>
/// <param name="Bow">Pixels by which the shin bends outward.</param>
/// <param name="Girth">1 for the outer legs, less for the inner ones.</param>
readonly record struct WarlordLeg(Vector2 Hip, Vector2 Knee, Vector2 Foot, int Way, float Bow, float Girth)
{
    /// <param name="Hip">The hip, counted from the middle of the cap's rim.</param>
    /// <param name="RestX">The column in which the foot stands.</param>
    public readonly record struct Bones(Vector2 Hip, float RestX, float Thigh, float Shin, float Bow, float Girth)
    {
        public int Way => Math.Sign(RestX);
    }

    /// <summary>Numbers of the legs.</summary>
    public const int Hind = 0, Fore = 1, InnerHind = 2, InnerFore = 3;

    public static bool IsOuter(int leg) => leg is Hind or Fore;

    public static readonly Bones[] All =
    [
        new(new(-6,  -7), -20, 16.5f, 22.5f, 4.2f, 1),
        new(new( 6,  -4),  21, 17,    22,    3.6f, 1),
        new(new(-3,  -9), -12,  8.5f, 12.5f, 1.8f, .8f),
        new(new( 1, -10),  13, 10,    10,    1.6f, .8f),
    ];

    /// <summary>The knee stands up and outward. The bones are telescopes: they grow when the foot is out of reach.</summary>
    /// <param name="grown">The least factor by which they have grown.</param>
    public static WarlordLeg Reaching(Bones bones, Vector2 hip, Vector2 foot, float grown = 1)
    {
        // Share of the bones' length to which a leg stretches before they grow.
        const float straightest = .985f;
        float far = Vector2.Distance(hip, foot), scale = Math.Max(grown, far / (straightest * (bones.Thigh + bones.Shin)));
        float thigh = bones.Thigh * scale, shin = bones.Shin * scale;
        float along = (thigh * thigh - shin * shin + far * far) / (2 * far),
            aside = MathF.Sqrt(Math.Max(0, thigh * thigh - along * along));
        var line = (foot - hip) / far;
        var knee = hip + line * along + new Vector2(-line.Y, line.X) * aside * bones.Way;
        return new(hip, knee, foot, bones.Way, bones.Bow * Math.Min(1, aside / thigh * 1.2f), bones.Girth);
    }

    /// <summary>The shin's direction: radians from hanging down (0), through pointing outward, to pointing up.</summary>
    float Swing
    {
        get
        {
            float turn = MathF.Atan2((Foot.X - Knee.X) * Way, Knee.Y - Foot.Y);
            return turn < -MathF.PI / 2 ? turn + MathF.Tau : turn;
        }
    }

    /// <summary>The leg between this posture and another. The shin swings around the knee.</summary>
    public WarlordLeg Toward(WarlordLeg to, float t)
    {
        var knee = Vector2.Lerp(Knee, to.Knee, t);
        float swing = float.Lerp(Swing, to.Swing, t), shin = float.Lerp((Foot - Knee).Length(), (to.Foot - to.Knee).Length(), t);
        // With both shins spread he would be wider than his frame.
        float reach = Math.Min(MathF.Sin(swing) * shin, WarlordData.FrameW / 2 - 3 - knee.X * Way);
        var foot = knee + new Vector2(reach * Way, -MathF.Cos(swing) * shin);
        return new(Vector2.Lerp(Hip, to.Hip, t), knee, foot, Way, float.Lerp(Bow, to.Bow, t), float.Lerp(Girth, to.Girth, t));
    }

    /// <summary>
    /// The leg with its knee and foot put by hand. X counts outward from the foot point's column, Y up from the ground.
    /// </summary>
    public WarlordLeg Held(float kneeOut, float kneeY, float footOut, float footY, float bow = 1) =>
        this with { Knee = new(kneeOut * Way, kneeY), Foot = new(footOut * Way, footY), Bow = bow };

    public WarlordLeg Raised(float by) => this with { Hip = Hip + V(0, by), Knee = Knee + V(0, by), Foot = Foot + V(0, by) };

    /// <summary>The leg pulled into the hip, wholly at 1.</summary>
    public WarlordLeg DrawnIn(float t) =>
        this with { Knee = Vector2.Lerp(Knee, Hip, t), Foot = Vector2.Lerp(Foot, Hip, t), Bow = Bow * (1 - t) };

    static Vector2 V(float x, float y) => new(x, y);
}
