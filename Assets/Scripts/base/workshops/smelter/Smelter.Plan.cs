using static Tarnwel.SmelterHallData;

namespace Tarnwel;

public sealed partial class Smelter
{
    /// <summary>How stiffly an arm follows its target. Quick: while it works with a tool, or reaches for a drone's rope.</summary>
    internal enum Grip { Free, Hold, Quick }

    /// <summary>
    /// Where some arms are to be from T0 to T1: Fn returns the point for a time and an arm. Of several jobs at once, an arm does
    /// the one with the highest Prio, and of equal ones the one added last. Kind is PRINT, WELD or null.
    /// </summary>
    internal sealed record Job(float T0, float T1, int[] Arms, Func<float, int, Vector2> Fn, Grip Grip, string Kind, int Prio);

    /// <summary>Pixels between the hook and the top of what hangs from it.</summary>
    const int MINER_HANG = 3, PIECE_HANG = 6;

    /// <summary>Pixels per second at which a melting robot sinks.</summary>
    const float MELT_SPEED = 20 / 3f;

    /// <summary>Seconds for which the hook waits once a robot has melted, and seconds in which it then rises.</summary>
    const float MELT_REST = 0.2f, MELT_LIFT = 1.8f;

    /// <summary>
    /// Kinds of jobs that are done with a tool. PRINT lets the arms throw sparks; those of a weld come from Touches and Sweeps.
    /// </summary>
    const string PRINT = "print", WELD = "weld";

    /// <summary>
    /// The timetable of a whole run, in seconds from its start. Only the heights of the two robots make one run differ from
    /// another.
    /// </summary>
    internal sealed partial class Plan
    {
        /// <summary>What the hook's fingers do: take a robot, lift a piece off the dock, or set it down there.</summary>
        public enum Grasp { Miner, Lift, Set }

        /// <summary>The fingers close or open from T0 to T1.</summary>
        public readonly record struct Grab(float T0, float T1, Grasp Kind, Piece Piece = null);

        /// <summary>The piece hangs on the hook from T0 to T1.</summary>
        public readonly record struct Load(float T0, float T1, Piece Piece);

        /// <summary>The arms print the piece from T0 to T1: as solid metal, or as a frame for casting.</summary>
        public readonly record struct Print(float T0, float T1, Piece Piece, bool Solid)
        {
            /// <summary>Rows per second.</summary>
            public float Speed => (Piece.H + 2) / (T1 - T0);
        }

        /// <summary>The hook starts down at T0. From T1 to T2 the piece draws up lava, or the robot melts.</summary>
        public readonly record struct Dip(float T0, float T1, float T2, Piece Piece);
        public readonly record struct MinerDip(float T0, float T1, float T2, int Bay);

        /// <summary>A spot at which an arm tacks a seam.</summary>
        public readonly record struct Touch(float T, int Arm, Vector2 At, Piece Piece);

        /// <summary>The run of two arms along a seam that they have tacked.</summary>
        public readonly record struct Sweep(float T0, float T1, Piece Piece);

        /// <summary>When the burner lights, and when it goes out.</summary>
        public const float FireOn = 0.6f;
        public float FireOff;

        /// <summary>When the crane has folded up, and when the run is over.</summary>
        public float FoldedAt, End;

        /// <summary>Tel: x of the trolley, from which the hook hangs. Hook: the hook's height.</summary>
        public readonly Track Tel = new(PARK), Hook = new(HOOK_TOP);

        /// <summary>How far the gate is open, from 0 to 1.</summary>
        public readonly Track Gate = new(0);

        /// <summary>
        /// Boom: its angle in degrees. Ext, Hang: how far the boom's sections are run out, and its rail is let down, 0 to 1.
        /// </summary>
        public readonly Track Boom = new(BOOM_UP), Ext = new(0), Hang = new(0);

        /// <summary>X and y of each bay's robot while the arms hold it.</summary>
        public readonly Track[] Mx = [new(PAD[0]), new(PAD[1])], My = [new(PED_H), new(PED_H)];

        /// <summary>
        /// MinerTel: second from which each bay's robot hangs on the hook. MinerGone: second by which it should have melted.
        /// </summary>
        public readonly float[] MinerTel = new float[2], MinerGone = new float[2];

        public readonly List<Job> Jobs = [];
        public readonly List<Grab> Grabs = [];
        public readonly List<Load> Loads = [];
        public readonly List<Print> Prints = [];
        public readonly List<Dip> Dips = [];
        public readonly List<MinerDip> MinerDips = [];
        public readonly List<Touch> Touches = [];
        public readonly List<Sweep> Sweeps = [];

        /// <summary>
        /// Height in pixels of each bay's robot, by which all times are reckoned, and of its picture, which another player may see
        /// in another look.
        /// </summary>
        readonly float[] Rbh, Shown;

        public Plan(Smelter s, float[] rbh, float[] shown = null)
        {
            (Rbh, Shown) = (rbh, shown ?? rbh);
            Build(s.noz, s.p1, s.p2, s.top);
        }

        /// <summary>The job that an arm follows at time t; null for none.</summary>
        public Job JobOf(float t, int arm)
        {
            Job best = null;
            foreach (var job in Jobs)
                if (Within(t, job.T0, job.T1) && job.Arms.AsSpan().Contains(arm) && job.Prio >= (best?.Prio ?? 0)) best = job;
            return best;
        }

        /// <summary>The piece that hangs on the hook at time t; null for none.</summary>
        public Piece Held(float t)
        {
            foreach (var load in Loads)
                if (Within(t, load.T0, load.T1)) return load.Piece;
            return null;
        }

        /// <summary>From when to when a piece that is to be cast is away from the dock.</summary>
        public Load LoadOf(Piece piece) => Loads[0].Piece == piece ? Loads[0] : Loads[1];
    }

    static bool Within(float t, float from, float to) => from <= t && t < to;

    /// <summary>Height of the hook: as planned, but it sinks with a melting robot until that is gone or the hook meets the lava.</summary>
    float HookAt(float time)
    {
        foreach (var dip in pl.MinerDips)
        {
            float live = bays[dip.Bay].Hook;
            if (!float.IsNaN(live) && Within(time, dip.T1, dip.T2 + MELT_REST + MELT_LIFT))
                return Maths.Smooth(live, HOOK_TOP, (time - dip.T2 - MELT_REST) / MELT_LIFT);
        }
        return pl.Hook.At(time);
    }
}
