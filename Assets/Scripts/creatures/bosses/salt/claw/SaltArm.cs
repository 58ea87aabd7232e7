namespace Tarnwel;

/// <summary>
/// The visible part of a claw: a chain of round links from a root under the den to a tip. One shader draws it as a shadow in the
/// soil, another as flesh with a spike of salt above the ground. Its x counts pixels behind the den's front edge, and its heights
/// from the ground: below 0 in the soil.
/// </summary>
public sealed partial class SaltArm
{
    public struct Pose
    {
        /// <summary>Place and height of the tip, and the height to which the arm sags, in pixels.</summary>
        public float Tx, Top, Dip;

        /// <summary>Length in pixels, or <see cref="WHOLE"/>.</summary>
        public float Len;

        /// <summary>
        /// From 0 to 1. Kick: how far the arm's middle is bent up. Blend: how far it lies coiled. Flash: how white it is from a hit.
        /// </summary>
        public float Kick, Blend, Flash;

        /// <summary>Pixels by which the coil sways, a wave swings the arm, and its upper end is jolted.</summary>
        public float Sway, Wave, Jolt;

        /// <summary>Seconds on the clock that moves the wave, the bulge that runs along the arm, and a stump's shreds.</summary>
        public float Clock;

        /// <summary>Pixels of a wave along the arm, and waves per second; 0 for the usual ones.</summary>
        public float WaveLen, WaveHz;

        /// <summary>Whether the arm is a stump: it ends in shreds, and never shows above the ground.</summary>
        public bool Stump;
    }

    /// <summary>Length of an arm that reaches all the way to its tip.</summary>
    public const float WHOLE = -1;

    /// <summary>For each claw: place and height of its root, and the height to which its arm sags.</summary>
    public static readonly Vector3[] Roots = [new(122, -30, -82), new(128, -40, -92), new(118, -52, -100)];

    static readonly int CHAIN = Shaders.Id("_Chain"), CHAIN_N = Shaders.Id("_ChainN"), SPIKE_AT = Shaders.Id("_Spike"),
        FLASH = Shaders.Id("_Flash"), GROUND = Shaders.Id("_GroundY");

    /// <summary>A white pixel, which each layer stretches over its part of the world.</summary>
    [Lasting(Because.ASSET)] static Sprite unit;

    readonly SceneObject rock;
    readonly SpriteRenderer ghost, flesh;
    readonly Vector2 root;
    readonly bool left;
    readonly int index;
    readonly float seed;
    Pose pose;

    public SaltArm(SceneObject rock, bool leftSide, int claw, int order)
    {
        (this.rock, left, index) = (rock, leftSide, claw);
        (seed, root) = (claw * 13.7f + 3.1f, new(Roots[claw].X, Roots[claw].Y));
        if (!unit.Lives()) unit = Sprite.Whole(Texture.White, Vector2.Zero, Texture.White.Width);
        ghost = rock.AddSprite("salt_arm_under", order: SaltBlob.ORDER_UNDER, sprite: unit, shown: false);
        UnderLook.Apply(ghost);
        // With 2 the shader draws the chain instead of the sprite.
        ghost.Values.Set("_Blob", 2);
        flesh = rock.AddSprite("salt_arm", Assets.Load<Material>("Materials/SaltArm"), order, unit, shown: false);
        shreds = Shreds(new(7 * claw + 41));
    }

    /// <summary>Height to which the arm sags; below 0, since that is under the ground.</summary>
    public float Dip => Roots[index].Z;

    float Ground => rock.Position.Y;

    /// <summary>Returns a slow wobble between −1 and 1, another for each seed.</summary>
    public static float Wob(float t, float seed) =>
        0.5f * Maths.Sin(0.71f * t + 1.7f * seed) +
        0.3f * Maths.Sin(1.37f * t + 4.1f * seed) +
        0.2f * Maths.Sin(2.23f * t + 2.9f * seed);

    public void Draw(in Pose now)
    {
        pose = now;
        if (pose.Len is < 0 or >= 1)
        {
            int count = Path(pose.Tx, pose.Top, pose.Kick, pose.Dip);
            if (pose.Len < 0) pose.Len = count - 1;
        }
        if (pose.Len < 1)
        {
            Hide();
            return;
        }
        blendNow = Ease.Smooth(pose.Blend);
        if (blendNow > 0) Coil(pose.Sway, pose.Len);
        LayChain();

        Place(ghost, whole.Lo, new(whole.Hi.X, Math.Min(whole.Hi.Y, Ground + 1)));
        flesh.Enabled = !pose.Stump && above.Hi.Y > Ground;
        if (!flesh.Enabled) return;
        Place(flesh, new(above.Lo.X, Ground), above.Hi);
        flesh.Values.Set(SPIKE_AT, spikeAt);
        flesh.Values.Set(FLASH, pose.Flash);
        flesh.Values.Set(GROUND, Ground);
    }

    /// <summary>Stretches a layer over a box of the world and hands it the chain.</summary>
    void Place(SpriteRenderer layer, Vector2 lo, Vector2 hi)
    {
        lo = new(MathF.Floor(lo.X) - 1, MathF.Floor(lo.Y) - 1);
        hi = new(MathF.Ceiling(hi.X) + 1, MathF.Ceiling(hi.Y) + 1);
        layer.Enabled = hi.X > lo.X && hi.Y > lo.Y;
        if (!layer.Enabled) return;
        (layer.Object.Position, layer.Object.Scale) = (lo, hi - lo);
        layer.Values.Set(CHAIN, chain);
        layer.Values.Set(CHAIN_N, chainN);
    }

    public void Hide() => ghost.Enabled = flesh.Enabled = false;

    public void Destroy()
    {
        ghost.Alive()?.Object.Discard();
        flesh.Alive()?.Object.Discard();
    }
}
