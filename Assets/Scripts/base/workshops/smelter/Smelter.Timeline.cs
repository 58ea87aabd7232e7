using static Tarnwel.SmelterHallData;

namespace Tarnwel;

public sealed partial class Smelter
{
    // Lays out a run, step by step. Most steps take the second at which they begin and return the one at which they are over. Tel
    // is the trolley's x, Ext how far the boom's sections are run out, and Hang how far the boom's rail is let down. MinerTel is
    // no x, but the second from which a bay's robot hangs on the trolley's hook.
    internal sealed partial class Plan
    {
        /// <summary>
        /// Seconds in which the gate opens (but for the first time) or shuts, the boom swings, and its sections run out or in.
        /// The sounds of gate and boom are made to last as long, in /tools/sound/Clips/Smelter.cs.
        /// </summary>
        const float GATE_T = 2.4f, BOOM_T = 2.4f, EXT_T = 1.8f;

        /// <summary>
        /// CRUISE: the trolley's speed in pixels per second. RAMP: pixels over which it speeds up and slows down.
        /// </summary>
        const float CRUISE = 72, RAMP = 22;

        /// <summary>X at which the trolley takes over the right bay's robot; it never goes farther.</summary>
        const int HANDOVER = 176;

        /// <summary>Groups of arms, by number from the left.</summary>
        static readonly int[] ALL = [0, 1, 2, 3], LEFT = [0, 1], RIGHT = [2, 3], OUTER = [0, 3];

        /// <summary>The arms that weld.</summary>
        public static readonly int[] INNER = [1, 2];

        /// <summary>Height to which the arms lift each bay's robot.</summary>
        static readonly int[] B_HAND = [36, 44];

        /// <summary>Lays out the run that makes an engine: its nozzles, the rings p1 and p2 on them, and its top.</summary>
        void Build(Piece noz, Piece p1, Piece p2, Piece top)
        {
            // The gate opens, and the boom carries the rail out over the yard.
            Gate.Move(t0: 1, dur: 2.6f, v: 1);
            float lowered = Boom.Move(t0: 1.2f, BOOM_T, v: 0), extended = Ext.Move(lowered, EXT_T, v: 1);
            Hang.Move(extended, dur: 1.2f, v: 1);

            // The two robots are fetched and melted.
            float arrived = Drive(t0: 4.2f, PAD[0]), armsFree = FetchMiner(0, arrived, LEFT, PAD[0]);
            float melted = OpenBy(DipMiner(0, ToBath(TakeMiner(0, arrived)), LavaBath.FIRST_LEVEL));
            arrived = Drive(melted, HANDOVER);
            FetchMiner(1, arrived, RIGHT, HANDOVER);
            float inside = ToBath(TakeMiner(1, arrived));
            melted = OpenBy(DipMiner(1, inside, LavaBath.FIRST_LEVEL + TAKE));

            // The nozzles are printed as solid metal; each ring is printed as a frame, cast in the bath, and welded on.
            PrintJob(armsFree + 0.3f, inside - 1, noz, solid: true, ALL);
            float printed = PrintJob(inside - 0.6f, inside + 8.6f, p1, solid: false, ALL);
            // The trolley sets off a little early, to be there when the frame is finished.
            arrived = Drive(Math.Max(melted, printed - 3.5f), DOCK);
            var (set, hookUp) = CastPiece(Math.Max(arrived, printed + 0.2f), p1);

            float welded = Weld(set, p1, noz);
            printed = PrintJob(set + 0.2f, set + 9.2f, p2, solid: false, OUTER);
            (set, hookUp) = CastPiece(Math.Max(welded, printed) + 0.2f, p2);
            FireOff = Dips[^1].T2 - 0.5f;

            // The top closes the engine, and the crane folds up.
            welded = Weld(set, p2, p1);
            printed = PrintJob(set + 0.2f, set + 6.2f, top, solid: true, OUTER);
            float parked = Drive(hookUp, PARK);
            Gate.Move(parked, GATE_T, v: 0);
            float over = Math.Max(parked, Math.Max(welded, printed)) + 0.2f;
            float raised = Hang.Move(over, dur: 1, v: 0), drawnIn = Ext.Move(raised, EXT_T, v: 0);
            FoldedAt = Boom.Move(drawnIn, BOOM_T, BOOM_UP);
            End = FoldedAt + 4;
        }

        /// <summary>Drives the trolley to x, slower at both ends of the way.</summary>
        float Drive(float t0, float x)
        {
            // STEP: pixels between two points of the way for which a time is worked out. CREEP: least value of fromEnd, so that
            // the trolley doesn't start and stop too slowly.
            const float STEP = 0.25f, CREEP = 0.06f;
            float from = Tel.V, length = Math.Abs(x - from);
            if (length < 0.5f) return t0;
            List<float> ts = [0], xs = [from];
            for (float gone = 0; gone < length;)
            {
                gone = Math.Min(gone + STEP, length);
                // How far the trolley is from the nearer end of its way, as a share of RAMP.
                float fromEnd = Math.Clamp(Math.Min(gone, length - gone + STEP) / RAMP, CREEP, 1);
                ts.Add(ts[^1] + STEP / (CRUISE * Maths.Pow(fromEnd, 0.6f)));
                xs.Add(from + gone * Maths.Side(x - from));
            }
            return Tel.Path(t0, ts, xs);
        }

        /// <summary>Sends the trolley to the bath; the gate shuts behind it.</summary>
        float ToBath(float t)
        {
            float inside = Drive(t, MID);
            Gate.Move(inside, GATE_T, v: 0);
            return inside;
        }

        /// <summary>Opens the gate so that it stands open at time t, which is returned.</summary>
        float OpenBy(float t)
        {
            Gate.Move(t - GATE_T, GATE_T, v: 1);
            return t;
        }

        /// <summary>Lets the hook take a bay's robot from the arms.</summary>
        float TakeMiner(int i, float tArrive)
        {
            float down = Hook.Move(tArrive, dur: 1, B_HAND[i] + Shown[i] + MINER_HANG);
            MinerTel[i] = down + 0.7f;
            Grabs.Add(new(down, MinerTel[i], Grasp.Miner));
            return Hook.Move(MinerTel[i], dur: 1.4f, HOOK_TOP);
        }

        /// <summary>Lowers a bay's robot into the lava until it has melted.</summary>
        /// <param name="level">Level of the bath at that time.</param>
        float DipMiner(int i, float t, float level)
        {
            const float LOWER_SPEED = 26;
            // above, lowest: heights of the hook with the robot's feet just above the lava, and with the robot in it.
            float surface = level + LavaBath.IY0, above = surface + 2 + Rbh[i] + MINER_HANG, lowest = surface + 8;
            float touches = Hook.Move(t, Math.Max(0, Hook.V - above) / LOWER_SPEED + 0.6f, above + Shown[i] - Rbh[i]);
            MinerGone[i] = Hook.Move(touches, (above - lowest) / MELT_SPEED + 2.2f, lowest);
            MinerDips.Add(new(t, touches, MinerGone[i], i));
            return Hook.Move(MinerGone[i] + MELT_REST, MELT_LIFT, HOOK_TOP);
        }

        /// <summary>
        /// Takes a printed frame to the bath, casts it there, and sets it down in the engine. Returns the same as SetPiece.
        /// </summary>
        (float Set, float HookUp) CastPiece(float t, Piece pc)
        {
            float inside = ToBath(LiftPiece(t, pc));
            float cast = OpenBy(DipPiece(inside, pc));
            return SetPiece(Drive(cast, DOCK), pc);
        }

        float LiftPiece(float t, Piece pc)
        {
            float down = Hook.Move(t, dur: 1.1f, pc.Top0 + PIECE_HANG), held = down + 0.8f;
            Grabs.Add(new(down, held, Grasp.Lift, pc));
            Loads.Add(new(held, float.PositiveInfinity, pc));
            return Hook.Move(held, dur: 1.6f, HOOK_TOP);
        }

        /// <summary>Lowers a printed frame into the bath, where it draws up lava.</summary>
        float DipPiece(float t, Piece pc)
        {
            float down = Hook.Move(t, dur: 4.2f, FLOOR + pc.H - 1 + PIECE_HANG), drunk = down + 5.5f;
            Dips.Add(new(t, down, drunk, pc));
            return Hook.Move(drunk, dur: 3.8f, HOOK_TOP);
        }

        /// <summary>Sets a piece down in the engine; returns when the arms let go, and when the hook is up again.</summary>
        (float Set, float HookUp) SetPiece(float t, Piece pc)
        {
            float down = Hook.Move(t, dur: 2.2f, pc.Top0 + PIECE_HANG);
            Grabs.Add(new(down + 0.3f, down + 0.9f, Grasp.Set, pc));
            Loads[^1] = Loads[^1] with { T1 = down + 0.6f };
            return (Steady(down, pc), Hook.Move(down + 0.9f, dur: 1.3f, HOOK_TOP));
        }
    }
}
