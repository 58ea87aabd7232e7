namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>How stiffly an arm goes after its target: reaching, carrying, or working with a tool.</summary>
    internal enum Grip { Free, Hold, Quick }

    /// <summary>Where some arms are to be for a while. Of an arm's jobs the highest priority wins, then the later one.</summary>
    internal sealed record Job(float T0, float T1, int[] Arms, Func<float, int, Vector2> Fn, Grip Grip, string Kind, int Prio);

    /// <summary>Pixels between the hook and the top of what hangs from it.</summary>
    const int MINER_HANG = 3, PIECE_HANG = 6;

    /// <summary>
    /// Pixels per second by which a melting robot sinks; then seconds for which the hook waits, and in which it rises.
    /// </summary>
    const float MELT_SPEED = 20 / 3f, MELT_REST = 0.2f, MELT_LIFT = 1.8f;
    const string PRINT = "print", WELD = "weld";

    /// <summary>
    /// A whole run, laid out on one axis of time. Only the heights of the two robots make one differ from another.
    /// </summary>
    internal sealed partial class Plan
    {
        public enum Grasp { Miner, Lift, Set }

        public readonly record struct Grab(float T0, float T1, Grasp Kind, Piece Piece = null);
        public readonly record struct Load(float T0, float T1, Piece Piece);

        public readonly record struct Print(float T0, float T1, Piece Piece, bool Solid)
        {
            /// <summary>Rows per second.</summary>
            public float Speed => (Piece.H + 2) / (T1 - T0);
        }

        /// <summary>The hook starts down at T0; from T1 to T2 the piece drinks, or the robot melts.</summary>
        public readonly record struct Dip(float T0, float T1, float T2, Piece Piece);
        public readonly record struct MinerDip(float T0, float T1, float T2, int Bay);

        /// <summary>A tap of the welding, and the two arms' last run along the seam.</summary>
        public readonly record struct Touch(float T, int Arm, Vector2 At, Piece Piece);
        public readonly record struct Sweep(float T0, float T1, Piece Piece);

        public const float FireOn = 0.6f;

        /// <summary>The trolley's x and the hook's height; the gate from 0, shut, to 1.</summary>
        public readonly Track Tel = new(PARK), Hook = new(HOOK_TOP), Gate = new(0);

        /// <summary>The boom's angle in degrees; how far it is run out, and its rail let down, from 0 to 1.</summary>
        public readonly Track Boom = new(BOOM_UP), Ext = new(0), Hang = new(0);

        /// <summary>By bay: where its robot is while the arms have it.</summary>
        public readonly Track[] Mx = [new(PAD[0]), new(PAD[1])], My = [new(PED_H), new(PED_H)];

        /// <summary>By bay: when the hook has its robot, and when that should have melted.</summary>
        public readonly float[] MinerTel = new float[2], MinerGone = new float[2];

        public readonly List<Job> Jobs = [];
        public readonly List<Grab> Grabs = [];
        public readonly List<Load> Loads = [];
        public readonly List<Print> Prints = [];
        public readonly List<Dip> Dips = [];
        public readonly List<MinerDip> MinerDips = [];
        public readonly List<Touch> Touches = [];
        public readonly List<Sweep> Sweeps = [];

        public float FireOff, FoldedAt, End;

        /// <summary>By bay: the height of its robot.</summary>
        readonly float[] Rbh;

        public Plan(Smelter s, float[] rbh)
        {
            Rbh = rbh;
            Build(s.noz, s.p1, s.p2, s.top);
        }

        public Job JobOf(float t, int arm)
        {
            Job best = null;
            foreach (var job in Jobs)
                if (Within(t, job.T0, job.T1) && job.Arms.AsSpan().Contains(arm) && job.Prio >= (best?.Prio ?? 0)) best = job;
            return best;
        }

        /// <summary>The piece on the hook, or none.</summary>
        public Piece Held(float t)
        {
            foreach (var load in Loads)
                if (Within(t, load.T0, load.T1)) return load.Piece;
            return null;
        }

        /// <summary>When a piece leaves the dock to be cast, and when it is back.</summary>
        public Load LoadOf(Piece piece) => Loads[0].Piece == piece ? Loads[0] : Loads[1];
    }

    static bool Within(float t, float from, float to) => from <= t && t < to;

    /// <summary>While a robot melts the hook follows the lava, not the plan.</summary>
    float HookAt(float time)
    {
        foreach (var dip in pl.MinerDips)
            if (bays[dip.Bay].Hook is var live && !float.IsNaN(live) && Within(time, dip.T1, dip.T2 + MELT_REST + MELT_LIFT))
                return Maths.Smooth(live, HOOK_TOP, (time - dip.T2 - MELT_REST) / MELT_LIFT);
        return pl.Hook.At(time);
    }
}
