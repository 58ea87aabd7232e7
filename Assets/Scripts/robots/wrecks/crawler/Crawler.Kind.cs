namespace Tarnwel;

public partial class Crawler
{
    /// <summary>The look and gait of one weapon's wreck. Places are pixels from the body's foot.</summary>
    /// <param name="Stride">Pixels that the wreck is to move in one stride. Step is what its arm allows.</param>
    /// <param name="Mast">Foot of the mast that catches energy.</param>
    /// <param name="Need">Place of the dots that show the price.</param>
    /// <param name="PullFrom">How far the hand is ahead of the shoulder when a pull begins.</param>
    /// <param name="PullTo">How far the hand is ahead of the shoulder when a pull ends.</param>
    /// <param name="ArmPivot">The shoulder in the arm's frames, from their lower left corner.</param>
    /// <param name="ArmFront">Whether the arm is drawn in front of the body.</param>
    public sealed record Kind(RobotParts.Weapon Weapon, string Sheet, Vector2 Shoulder, float Stride, Vector2 Mast, Vector2 Need,
        float PullFrom, float PullTo, Vector2 ArmPivot, bool ArmFront)
    {
        public string ArmSheet => Sheet + "_arm";

        /// <summary>How far the resting hand is ahead of the body's foot.</summary>
        public float HandRest => Shoulder.X + PullTo;

        /// <summary>Pixels that the wreck really moves in one stride: Stride, but no more than the arm can pull.</summary>
        public float Step => Math.Clamp(Stride, 1, PullFrom - PullTo + ARM_SLIP);
    }

    const string ARM_FALLBACK = "hero_crawl_arm";

    /// <summary>Values for the arm of the hero's wreck, which stands in for a missing one.</summary>
    const float HERO_PULL_FROM = 33, HERO_PULL_TO = 10.5f, HERO_SHOULDER_Y = 10.5f;
    static readonly Vector2 HERO_ARM_SHOULDER = new(6.5f, 13.5f);

    static readonly Kind[] KINDS =
    [
        new(RobotParts.Weapon.MachineGun, "crawler_mg",
            Shoulder: new(13, 9.5f), Stride: 11, Mast: new(-1, 11), Need: new(4, 5),
            PullFrom: 15, PullTo: 4, ArmPivot: new(5.5f, 9.5f), ArmFront: true),
        new(RobotParts.Weapon.Rockets, "crawler_rocket",
            Shoulder: new(8, 8.5f), Stride: 9, Mast: new(-2.5f, 11), Need: new(2, 5),
            PullFrom: 14, PullTo: 5, ArmPivot: new(5.5f, 8.5f), ArmFront: false),
        new(RobotParts.Weapon.Laser, "crawler_laser",
            Shoulder: new(12, 10.5f), Stride: 14, Mast: new(-3, 11), Need: new(1, 5),
            PullFrom: 18, PullTo: 4, ArmPivot: new(5.5f, 10.5f), ArmFront: true),
    ];

    [Lasting("a missing sheet is told of once in a run")] static readonly HashSet<string> warned = [];

    public static Kind KindOf(RobotParts.Weapon weapon) => Array.Find(KINDS, kind => kind.Weapon == weapon) ?? KINDS[0];

    /// <summary>Writes once into the log that a picture is missing.</summary>
    public static void Missing(string sheet, string instead)
    {
        if (warned.Add(sheet)) Log.Warn($"Ползун: листа «{sheet}» пока нет — вместо него {instead}");
    }

    /// <summary>Returns a kind that crawls with the arm of the hero's wreck, for want of its own.</summary>
    static Kind WithHeroArm(Kind kind) => kind with
    {
        Shoulder = new(kind.Shoulder.X, HERO_SHOULDER_Y), ArmPivot = HERO_ARM_SHOULDER,
        PullFrom = HERO_PULL_FROM, PullTo = HERO_PULL_TO,
    };
}
