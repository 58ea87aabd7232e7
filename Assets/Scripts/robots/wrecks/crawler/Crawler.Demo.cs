namespace Tarnwel;

public partial class Crawler
{
    /// <summary>A preview of how a wreck crawls, without a wreck in the world.</summary>
    public sealed class Demo
    {
        readonly Kind kind;
        readonly Sprite[] arm;

        /// <summary>Progress of the stride by which the wreck moves on, up to 1; 0 between two strides.</summary>
        float u;

        /// <summary>Seconds until the next stride, and seconds that the present one lasts.</summary>
        float pause, strideTime;

        /// <summary>Value of Travel at which the stride began, and place of the hand on the same scale.</summary>
        float from, hand;

        public Demo(RobotParts.Weapon weapon)
        {
            kind = KindOf(weapon);
            (Body, arm) = (Tex.Maybe(kind.Sheet)?[0], Tex.Maybe(kind.ArmSheet));
            (pause, hand) = (Vary(COME_TO_MIN, COME_TO_MAX), kind.HandRest);
        }

        public Sprite Body { get; }
        public Sprite Arm { get; private set; }
        public Vector2 ArmAt { get; private set; }
        public Color Tint => ALIVE;

        /// <summary>Whether the arm is drawn in front of the body.</summary>
        public bool ArmFront => kind.ArmFront;

        /// <summary>Travel: pixels crawled so far. Shift: the body's lean in pixels, negative backwards.</summary>
        public float Travel { get; private set; }
        public float Shift { get; private set; }

        /// <param name="crawl">Whether a new stride may begin. One that has begun always ends.</param>
        public void Tick(float dt, bool crawl)
        {
            if (u > 0) Stride(dt);
            else if (crawl && (pause -= dt) <= 0) (from, u, strideTime) = (Travel, JUST_BEGUN, StrideTime(kind));
            if (arm != null) (Arm, ArmAt) = ArmPose(kind, arm, u, hand - Travel, Shift);
        }

        void Stride(float dt)
        {
            u = Math.Min(u + dt / strideTime, 1);
            var pose = StridePose(u, handFrom: kind.HandRest, kind.Step, handRest: kind.HandRest);
            (Travel, hand, Shift) = (from + pose.Along, from + pose.Hand, pose.Shift);
            if (u < 1) return;
            // A preview must not use the game's own random numbers.
            float spread = Math.Max(Cfg.crawlerPauseSpread, 0);
            (u, Shift, pause) = (0, 0, Math.Max(Cfg.crawlerPause + Vary(-spread, spread), 0));
        }
    }
}
