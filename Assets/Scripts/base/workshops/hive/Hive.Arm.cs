namespace Tarnwel;

public partial class Hive
{
    /// <summary>
    /// An arm of two bones whose tip follows its aim on a spring. If the aim is out of reach, the upper bone is extended.
    /// All its points are in pixels from the middle of the hive's foot.
    /// </summary>
    internal sealed class Arm
    {
        /// <summary>Maximum number of sections by which the upper bone can be extended.</summary>
        const int SECTIONS = 6;

        /// <summary>Frames in a bone's sheet: one for each direction, anticlockwise from the right.</summary>
        const int DIRECTIONS = 64;

        /// <summary>Half the size in pixels of the pictures of mount and joint.</summary>
        const float MOUNT_HALF = 7, JOINT_HALF = 3;

        /// <summary>Frames per second of the glow at the tip.</summary>
        const float GLOW_FPS = 12;

        /// <summary>Pixels by which a bent arm stays shorter than a straight one.</summary>
        const float SLACK = 0.3f;

        /// <summary>Maximum pixels per second of a bent arm's elbow, which swings over when its side changes.</summary>
        const float ELBOW_SPEED = 250;

        /// <summary>Place of the shoulder. It moves with the carriage of an arm that hangs on the rail.</summary>
        public Vector2 Base;

        /// <summary>Place at which the arm's tip is drawn. The atoms that it holds gather there.</summary>
        public Vector2 Grip;

        /// <summary>Rate of the spring, per second: the higher, the faster the arm.</summary>
        public float W = ARM_W;

        /// <summary>
        /// For an arm that carries atoms to and fro: how far through its cycle it was in the previous frame, from 0 to 1.
        /// </summary>
        public float Phase;

        /// <summary>Lengths in pixels of the upper bone and of the forearm.</summary>
        readonly float l1, l2;
        readonly int band;

        /// <summary>Way from the shoulder's first place to a point on the side to which the elbow bends.</summary>
        readonly Vector2 hint;

        /// <summary>Frames of the upper bone, of the forearm, and of the glow at the tip.</summary>
        readonly Sprite[] up, fo, glowF = Tex.Frames("hive_glow");

        /// <summary>
        /// Layers: mount, upper bone, forearm, shoulder joint, elbow joint and glow; and the sections of an extended arm.
        /// </summary>
        readonly SpriteRenderer mount, rUp, rFo, j0, j1, glow;
        readonly SpriteRenderer[] ext = new SpriteRenderer[SECTIONS];

        /// <summary>Where the spring has the tip, its speed, and its aim.</summary>
        Vector2 tip, vel, want;

        /// <summary>Place of the elbow, from the shoulder; null until it is first drawn.</summary>
        Vector2? elbow;

        /// <param name="elbowSide">A point on the side to which the elbow bends.</param>
        public Arm(Hive h, int l1, int l2, string mountSheet, Vector2 at, Vector2 elbowSide)
        {
            (this.l1, this.l2, band, Base, hint) = (l1, l2, h.Band, at, elbowSide - at);
            (up, fo) = (Tex.Frames($"hive_arm_u{l1}"), Tex.Frames($"hive_arm_f{l2}"));
            mount = h.Layer("arm_mount", Tex.One(mountSheet), 0, 0, O_JOINT);
            rUp = h.Layer("arm_upper", sprite: null, 0, 0, O_ARM);
            for (int i = 0; i < SECTIONS; i++) ext[i] = h.Layer("arm_section", sprite: null, 0, 0, O_ARM);
            rFo = h.Layer("arm_fore", sprite: null, 0, 0, O_ARM);
            j0 = h.Layer("arm_joint", Tex.One("hive_joint"), 0, 0, O_JOINT);
            j1 = h.Layer("arm_joint", j0.Sprite, 0, 0, O_JOINT);
            glow = h.Layer("arm_glow", sprite: null, 0, 0, O_JOINT);
            glow.Material = World.UnlitMaterial;
        }

        /// <param name="snap">Puts the tip there at once.</param>
        public void Aim(Vector2 at, bool snap = false)
        {
            want = at;
            if (snap) (tip, vel) = (at, default);
        }

        public void Tick(float dt)
        {
            Spring(ref tip.X, ref vel.X, want.X, W, dt);
            Spring(ref tip.Y, ref vel.Y, want.Y, W, dt);
        }

        /// <summary>Sets whether the arm is drawn in front of the hive's wall.</summary>
        public void Outside(bool on)
        {
            rUp.Order = rFo.Order = band + (on ? O_OUT : O_ARM);
            j0.Order = j1.Order = band + (on ? O_OUT : O_JOINT);
            foreach (var section in ext) section.Order = rUp.Order;
        }

        /// <param name="welding">Whether the tip glows.</param>
        /// <param name="t">Seconds since the hive's present stage of work began; they choose the glow's frame.</param>
        public void Draw(bool welding, float t, float dt)
        {
            Vector2 shoulder = Maths.Round(Base), d = tip - shoulder;
            float far = Math.Max(d.Length(), 0.001f), reach = Math.Min(far, (SECTIONS + 1) * l1 + l2 - SLACK);
            var way = d / far;
            Grip = shoulder + way * reach;
            bool straight = reach > l1 + l2 - SLACK;
            var bend = (straight ? Grip - l2 * way : Elbow(shoulder, way, reach)) - shoulder;
            elbow = straight ? bend : Maths.Toward(elbow ?? bend, bend, ELBOW_SPEED * dt);
            var joint = shoulder + elbow.Value;
            Bone(rUp, up, shoulder, straight ? way : joint - shoulder);
            Telescope(shoulder + l1 * way, way, straight ? reach - l1 - l2 : 0);
            Bone(rFo, fo, joint, Grip - joint);
            Put(mount, shoulder, MOUNT_HALF);
            Put(j0, shoulder, JOINT_HALF);
            Put(j1, joint, JOINT_HALF);
            glow.Enabled = welding && glowF is { Length: > 0 };
            if (!glow.Enabled) return;
            glow.Sprite = glowF[(int)(t * GLOW_FPS) % glowF.Length];
            Put(glow, Grip, JOINT_HALF);
        }

        /// <summary>The elbow bends to the side of the hint.</summary>
        Vector2 Elbow(Vector2 shoulder, Vector2 way, float reach) =>
            Maths.Elbow(shoulder, way, reach, l1, l2, Maths.Side(Vector2.Dot(new(-way.Y, way.X), hint)));

        /// <summary>Extends the upper bone by "length" pixels, with sections that slide out of it.</summary>
        void Telescope(Vector2 from, Vector2 way, float length)
        {
            int shown = Maths.CeilInt(length / l1 - 0.05f);
            for (int i = 0; i < SECTIONS; i++)
                if (ext[i].Enabled = i < shown) Bone(ext[i], up, from + way * Math.Min(l1 * i, length - l1), way);
        }

        static void Bone(SpriteRenderer layer, Sprite[] sheet, Vector2 from, Vector2 way)
        {
            if (sheet is not { Length: DIRECTIONS }) return;
            layer.Sprite = sheet[Maths.RoundInt(Maths.Atan2(way.Y, way.X) / (2 * Maths.PI) * DIRECTIONS) & (DIRECTIONS - 1)];
            Put(layer, from, layer.Sprite.Rect.Size.X / 2);
        }

        /// <summary>Centres a square picture, which stands on its lower edge, on a point.</summary>
        static void Put(SpriteRenderer layer, Vector2 at, float half) =>
            layer.Object.LocalPosition = Maths.Round(at) - new Vector2(0, half);
    }

    /// <summary>Moves x towards a target like a spring that doesn't overshoot, in steps short enough to stay stable.</summary>
    static void Spring(ref float x, ref float v, float target, float w, float dt)
    {
        int steps = Maths.CeilInt(dt / 0.02f);
        for (int i = 0; i < steps; i++)
        {
            v += dt / steps * (w * w * (target - x) - 2 * w * v);
            x += dt / steps * v;
        }
    }
}
