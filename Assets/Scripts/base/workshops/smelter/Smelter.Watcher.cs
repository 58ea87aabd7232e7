using static Tarnwel.PixCanvas;

namespace Tarnwel;

public sealed partial class Smelter
{
    // The watcher: an eye on a long neck beside the bath, which peers in turn at the flames below and at the lava above.
    sealed partial class Utensils
    {
        /// <summary>
        /// A pose of the watcher. Seconds: how long it lasts. Look: the point at which the eye looks. Peer: whether it searches
        /// there.
        /// </summary>
        readonly record struct Pose(float Seconds, Vector2 Head, Vector2 Look, bool Peer = false);

        /// <summary>Seconds in which the watcher goes through all its poses: the sum of theirs.</summary>
        const float ROUND = 12;

        /// <summary>Seconds in which the flash of an eye that begins to peer falls to a third.</summary>
        const float FLASH_FADE = 0.45f;

        /// <summary>Seconds from one blink to the next, and seconds that a blink lasts.</summary>
        const float BLINK_EVERY = 3.7f, BLINK_T = 0.14f;

        /// <summary>Foot of the neck.</summary>
        static readonly Vector2 WATCH_BASE = new(27, 10);

        /// <summary>Lowest x and y of the neck's inner joints, which keeps them right of the bath and above the floor.</summary>
        static readonly Vector2 NECK_LEAST = new(20, 13);

        /// <summary>Lengths in pixels of the neck's links.</summary>
        static readonly float[] NECK = [17, 16, 14];
        static readonly SpringSettings HEAD_SPRING = new(W: 4.5f, VMax: 26, AMax: 70);

        static readonly Pose REST = new(0, new(31, 24), new(30, 6));
        static readonly Pose[] POSES =
        [
            new(2,    new(30, 42), new(8, 40)),
            new(3.5f, new(24, 17), new(12, 9),   Peer: true),
            new(1.5f, new(31, 44), new(8, 44)),
            new(3.5f, new(21, 67), new(-12, 50), Peer: true),
            new(1.5f, new(30, 40), new(10, 36)),
        ];

        static readonly Color32[]
            EYE_RED  = [C(150, 30, 26), C(220, 50, 40), C(255, 96, 80), C(255, 170, 150)],
            EYE_DARK = [C(24, 28, 34),  C(34, 40, 48),  C(44, 52, 62),  C(60, 70, 82)];
        static readonly Color32 RED_OFF = C(90, 40, 36), PUPIL_OFF = C(50, 60, 70);

        /// <summary>The neck's joints, from the foot to the head.</summary>
        readonly Vector2[] joints = [WATCH_BASE, new(33, 21), new(30, 29), REST.Head];
        Vector2 headV;

        /// <summary>Direction in which the eye looks, one pixel long.</summary>
        Vector2 gaze = -Vector2.UnitY;
        Pose pose = REST;

        /// <summary>Pixels by which the neck's last link is run out.</summary>
        float telescope;

        /// <summary>When the eye last began to peer, and the seconds for which it has peered; 0 while it doesn't.</summary>
        float flashT = -9, peerT;

        void Watch(float dt, float power)
        {
            pose = power > AWAKE ? PoseAt(tt % ROUND) : REST;
            var head = joints[^1];
            Spring(ref head, ref headV, pose.Head, HEAD_SPRING, dt);
            gaze = Maths.Lerp(gaze, Toward(head, pose.Look), Ease.Approach(6 * dt));
            bool peers = pose.Peer && Vector2.Distance(head, pose.Head) < 2;
            if (peers && peerT == 0) flashT = tt;
            peerT = peers ? peerT + dt : 0;
            Neck(head);
        }

        static Pose PoseAt(float time)
        {
            foreach (var pose in POSES)
                if ((time -= pose.Seconds) < 0) return pose;
            return POSES[0];
        }

        static Vector2 Toward(Vector2 from, Vector2 to) => (to - from) / Math.Max(Vector2.Distance(from, to), 0.001f);

        /// <summary>Bends the neck: its chain is pulled to the head and back to its foot, until it fits both.</summary>
        void Neck(Vector2 head)
        {
            const int PASSES = 8;
            telescope = Math.Max(0, Vector2.Distance(head, WATCH_BASE) - (NECK[0] + NECK[1] + NECK[2]) + 0.5f);
            for (int pass = 0; pass < PASSES; pass++)
            {
                joints[3] = head;
                for (int i = 2; i > 0; i--) joints[i] = joints[i + 1] + Length(i) * Toward(joints[i + 1], joints[i]);
                for (int i = 0; i < 3; i++) joints[i + 1] = joints[i] + Length(i) * Toward(joints[i], joints[i + 1]);
                (joints[1], joints[2]) = (Vector2.Max(joints[1], NECK_LEAST), Vector2.Max(joints[2], NECK_LEAST));
            }

            float Length(int link) => NECK[link] + (link == 2 ? telescope : 0);
        }

        /// <summary>Draws the watcher: its neck, its head with an aerial, and the eye, which blinks.</summary>
        void Eye(PixCanvas c, float power, int beat)
        {
            var head = joints[3];
            var sleeveEnd = Maths.Toward(joints[2], head, NECK[2]);
            Bar(c, joints[0], joints[1], ARM, 3);
            Bar(c, joints[1], joints[2], ARM, 2);
            Bar(c, joints[2], sleeveEnd, LIGHT, 2);
            if (telescope > 0.5f) Bar(c, sleeveEnd, head, STEEL, 1);
            for (int i = 0; i < 3; i++) c.Joint(joints[i].X, joints[i].Y, i < 2 ? 2 : 1);
            PaintOval(c, head - gaze, 4.5f, 3.5f, STEEL);
            float aerial = Maths.Round(head.X - 4 * gaze.X);
            c.VLine(aerial, head.Y + 3, head.Y + 6, STEEL_D[2]);
            c.Dot(aerial, head.Y + 7, power > AWAKE && beat % 20 < 10 ? RED : RED_OFF);

            var eye = head + 2.2f * gaze;
            if (power > AWAKE && tt % BLINK_EVERY < BLINK_T && tt - flashT > 0.8f)
                c.HLine(eye.X - 2, eye.X + 2, eye.Y, STEEL_D[0]);
            else Lens(c, eye, power > HUMMING, beat);
        }

        void Lens(PixCanvas c, Vector2 eye, bool lit, int beat)
        {
            float flash = Maths.Exp((flashT - tt) / FLASH_FADE);
            bool red = peerT > 0 || flash > 0.2f;
            PaintOval(c, eye, 2.2f, 2.2f, red ? EYE_RED : lit ? GLASS : EYE_DARK);
            if (!red) Dot(c, eye + gaze, lit ? CYAN : PUPIL_OFF);
            if (flash > 0.5f) Cross(c, eye, 3);
            if (peerT > 0 && pose.Look.Y < LavaBath.IY0) Beam(c, eye + 2.5f * gaze, beat);
            Dot(c, eye + new Vector2(-1, 1), GLASS[3]);
        }

        /// <summary>Draws the red ray with which the eye searches the flames, and a blinking mark at its end.</summary>
        void Beam(PixCanvas c, Vector2 from, int beat)
        {
            var to = pose.Look + new Vector2(3 * Maths.Sin(2.3f * peerT), 1.5f * Maths.Sin(3.7f * peerT));
            int dots = (int)Math.Max(Math.Abs(to.X - from.X), Math.Abs(to.Y - from.Y)) + 1;
            for (int i = 0; i < dots; i++) Dot(c, Maths.Lerp(from, to, (float)i / dots), EYE_RED[(beat + i) % 3 == 0 ? 3 : 1]);
            Dot(c, to, EYE_RED[3]);
            if (beat % 2 == 0) Cross(c, to, 1);
        }

        /// <summary>Draws four red dots around a point: beside it, above and below, each "far" pixels away.</summary>
        static void Cross(PixCanvas c, Vector2 at, int far)
        {
            for (int side = -far; side <= far; side += 2 * far)
            {
                c.Dot(at.X + side, at.Y, EYE_RED[2]);
                c.Dot(at.X, at.Y + side, EYE_RED[2]);
            }
        }
    }
}
