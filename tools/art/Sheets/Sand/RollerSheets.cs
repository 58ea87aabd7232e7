using static Tarnwel.Art.CreatureRamps;
using static Tarnwel.Art.Form;
using static Tarnwel.Art.Mass;
using static Tarnwel.Art.NightKit;
using static Tarnwel.Art.Timing;

namespace Tarnwel.Art;

/// <summary>
/// A horned beetle, and the ball that it pushes to the right with its hind legs. Its head is on the left, and that way it runs.
/// The larger the ball, the steeper it stands.
/// </summary>
static class RollerSheets
{
    const int Frames = Roller.FRAMES;

    /// <summary>Radius of a new ball, which hits can make smaller still.</summary>
    const int NewRadius = Roller.R0;

    /// <summary>Radius of a full ball.</summary>
    const int FullRadius = Roller.R;

    /// <summary>Pixels between ball and beetle.</summary>
    const int Gap = Roller.BALL_GAP;

    static readonly Skin Shell = SkinOf(Scarab).Lightened(.3f), Shin = SkinOf(Rust).Lightened(.3f), FarShin = SkinOf(Plum).Far();

    /// <summary>Both gaits: the game goes through all frames once on each stride, however fast the beetle is.</summary>
    static readonly Tread Pushing = new(Speed: Roller.ROLL_STRIDE, Fps: Frames, Frames, Planted: 8, Lift: 3),
        Running = Pushing with { Speed = Roller.RUN_STRIDE, Lift = 5 };

    /// <param name="Neck">The point around which the trunk is tilted.</param>
    /// <param name="Tilt">Radians by which its rear is raised.</param>
    /// <param name="Feet">Fore, middle and hind: first the far three, then the near.</param>
    /// <param name="Lid">Share of its eye that the lid covers.</param>
    sealed record Stance(Vector2 Neck, float Tilt, Vector2[] Feet, float Lid = .1f)
    {
        public Stance Toward(Stance to, float k) => new(Vector2.Lerp(Neck, to.Neck, k), float.Lerp(Tilt, to.Tilt, k),
            [.. Feet.Zip(to.Feet, (a, b) => Vector2.Lerp(a, b, k))], float.Lerp(Lid, to.Lid, k));
    }

    public static readonly Sheet[] All =
    [
        .. Enumerable.Range(NewRadius, FullRadius - NewRadius + 1).SelectMany(r => new Sheet[]
        {
            new($"roller_roll_{r}", 78, 54, Frames, foot: (50, 2), (c, frame) => Beetle(c, Push(r, frame, thrust: 0))),
            new($"roller_ram_{r}", 82, 54, Frames, foot: (51, 2),
                (c, frame) => Beetle(c, Push(r, frame: 0, Roller.RAM_DX[frame]) with { Lid = .25f })),
        }),
        .. Enumerable.Range(1, FullRadius)
            .Select(r => new Sheet($"roller_ball_{r}", 2 * r + 6, 2 * r + 5, TurnFrames(r), foot: (r + 3, 2),
            (c, frame) => SandBall(c, r, -MathF.Tau * frame / TurnFrames(r)))),
        new("roller_run", 72, 44, Frames, foot: (36, 2), (c, frame) => Beetle(c, Run(frame))),
        new("roller_tumble", 92, 70, Frames, foot: (50, 2), Tumble),
        // From the run to the push, as it begins a new ball.
        new("roller_mount", 82, 50, Frames, foot: (50, 2),
            (c, frame) => Beetle(c, Run(0).Toward(Push(NewRadius, frame: 0, thrust: 0), Eased(frame, from: 0, to: 13)))),
    ];

    /// <summary>Number of frames in which a ball of this radius turns round once.</summary>
    static int TurnFrames(int radius) => Math.Min(2 * radius + 2, 32);

    static void SandBall(Canvas c, int r, float turn)
    {
        if (r < 3)
        {
            // One dark grain shows that it rolls.
            c.Paint(Ball(V(0, r), r + .2f), DesertRamps.Sand);
            c.Dot(r * .7f * MathF.Cos(turn), r + r * .7f * MathF.Sin(turn), DesertRamps.Clay, Tone.Base);
            return;
        }
        bool small = r < 7;
        var sand = small ? SkinOf(DesertRamps.Sand) : SkinOf(DesertRamps.Sand).Veins(step: 13);
        c.Grow(Egg(0, r, r, r, turn), sand.Spots(small ? 5 : 9, radius: 1.5f, DesertRamps.Clay));
    }

    /// <summary>How it stands against a ball of this radius.</summary>
    /// <param name="thrust">Pixels by which it shoves the ball ahead.</param>
    static Stance Push(int r, int frame, float thrust)
    {
        float grown = (r - NewRadius) / (float)(FullRadius - NewRadius);
        var neck = V(float.Lerp(-24, -21, grown) + thrust * .7f, 15 + Pushing.Bob(frame));
        // ahead: frames by which a foot is ahead in the gait.
        Vector2 Ground(float x, int ahead) => Pushing[frame + ahead] + V(x, 1);
        // The place of a foot that walks on the ball, around an angle from the ball's middle.
        Vector2 OnBall(float angle, int ahead)
        {
            var step = Pushing[frame + ahead];
            angle += step.X / Math.Max(r, 8);
            return V(r + Gap + thrust, r) + Toward(angle) * (r - .5f + step.Y);
        }
        Vector2[] Side(int ahead) =>
        [
            Ground(-18, ahead), r < 9 ? Ground(-4, ahead + 8) : OnBall(3, ahead + 8),
            OnBall(float.Lerp(1.9f, 2.15f, grown), ahead),
        ];
        return new(neck, float.Lerp(.5f, 1, grown) - thrust * .025f, [.. Side(ahead: 8), .. Side(ahead: 0)]);
    }

    static Stance Run(int frame)
    {
        Vector2 Foot(float x, int ahead) => Running[frame + ahead] * V(-1, 1) + V(x, 1);
        Vector2[] Side(int ahead) => [Foot(-13, ahead), Foot(3, ahead + 8), Foot(22, ahead)];
        return new(V(-10, 20 + Running.Bob(frame)), Tilt: -.04f, [.. Side(ahead: 8), .. Side(ahead: 0)], Lid: 0);
    }

    /// <summary>The roller without its ball: it topples, turns over once with its legs in the air, and lands on them.</summary>
    static void Tumble(Canvas c, int frame)
    {
        float k = frame / (Frames - 1f), flung = MathF.Sin(MathF.PI * Eased(k, from: 0, to: .9f));
        var stance = Push(r: 10, frame: 0, thrust: 0).Toward(Run(0), Eased(k, from: 0, to: .5f));
        var kicking = stance.Feet.Select((foot, i) => foot + V(MathF.Sin(frame * 2 + i * 2) * 4, 3) * flung);
        var pose = ((Pose)c).Moved(0, 15 * flung).Turned(0, 18, -MathF.Tau * Eased(k, from: 0, to: .9f));
        Beetle(pose, stance with { Feet = [.. kicking] });
    }

    static void Beetle(Pose c, Stance stance)
    {
        Pose Trunk(Pose on) => on.Moved(stance.Neck.X, stance.Neck.Y).Turned(0, 0, stance.Tilt);
        Pose trunk = Trunk(c), head = c.Moved(stance.Neck.X - 5 + 2 * stance.Tilt, stance.Neck.Y - 1 - 4 * stance.Tilt);
        var hips = Trunk(c.Canvas);
        void Legs(int first, Skin skin)
        {
            Jointed(c, hips.OnCanvas(3, -4), stance.Feet[first], bone: 8, bend: 1, skin);
            Jointed(c, hips.OnCanvas(11, -6), stance.Feet[first + 1], bone: 10, stance.Feet[first + 1].Y > 8 ? -1 : 1, skin);
            Jointed(c, hips.OnCanvas(19, -5), stance.Feet[first + 2], bone: 13, bend: 1, skin);
        }
        Legs(first: 0, FarShin);
        // Belly, wing case and collar.
        trunk.Grow(Egg(15, -1.5f, 12, 7), SkinOf(DesertRamps.Bone).Lightened(.7f).Rings(step: 3.6f));
        trunk.Grow(Shape((5, 0), (6, 8), (15, 12), (24, 9), (29, 1), (23, 0), (14, 1)), Shell.Pleats(4));
        trunk.Grow(Egg(3, 2.5f, 5.2f, 7.8f), Shell.Wet());
        Legs(first: 3, Shin);
        // The horn, and the head behind it.
        head.Grow(Limb((X: -2, Y: 0, Radius: 3.2f), (-9, 1, 2.7f), (-13, 7, 2), (-11, 16, .5f))
            .Melt(Limb((-13, 7, 1.4f), (-17, 11, .5f)), over: 1), Bone);
        head.Grow(Egg(0, 0, 6.2f, 5.8f), Shell);
        head.Grow(Egg(-1, -.6f, 5, 4.6f), Mask, relief: Relief.Soft);
        head.Eye(-1, 0, 3.2f, ember: 1.7f, stance.Lid, slant: .4f);
    }

    /// <summary>Two bones of one length. On the way from hip to foot, the knee is on the left if bend is 1, on the right if −1.</summary>
    static void Jointed(Pose c, Vector2 hip, Vector2 foot, float bone, int bend, Skin skin)
    {
        var half = (foot - hip) / 2;
        float aside = MathF.Sqrt(Math.Max(1, bone * bone - half.LengthSquared()));
        var knee = hip + half + Vector2.Normalize(V(-half.Y, half.X)) * aside * bend;
        c.Grow(Leg(Knot(hip, 1.5f), Knot(knee, 1.4f), Knot(foot, .8f), Knot(foot + V(2.5f, -.4f), .6f)), skin,
            relief: Relief.Soft);
    }
}
