namespace Tarnwel;

public sealed partial class Smelter
{
    // What the four arms do in a run.
    internal sealed partial class Plan
    {
        /// <summary>Spots at which each inner arm tacks a seam before it is welded.</summary>
        const int TAPS = 6;

        /// <summary>Seconds from one tap of an arm to its next.</summary>
        const float TAP_GAP = 0.5f;

        /// <summary>Places of the taps, as shares of the way from the seam's middle to its end.</summary>
        static readonly float[] SPOTS = [0.82f, 0.34f, 0.62f, 0.18f, 0.92f, 0.48f, 0.70f];

        /// <summary>Adds a job. <see cref="Job"/> tells what kind and prio do.</summary>
        void Add(float t0, float t1, int[] arms, Func<float, int, Vector2> fn, Grip grip, string kind = null, int prio = 0) =>
            Jobs.Add(new(t0, t1, arms, fn, grip, kind, prio));

        /// <summary>Lets two arms lift a robot from its pedestal to meet the hook; returns when they let go.</summary>
        /// <param name="i">Number of the robot, 0 or 1.</param>
        /// <param name="tArrive">Second of the run in which the hook arrives, at xTo.</param>
        float FetchMiner(int i, float tArrive, int[] arms, float xTo)
        {
            // Seconds in which the arms reach the robot. They begin to lift it as long before the hook arrives.
            const float REACH = 2.2f;
            float lifts = tArrive - REACH, letsGo = tArrive + 1.7f;
            My[i].Move(lifts, dur: 2, B_HAND[i]);
            Mx[i].Move(lifts + 0.4f, dur: 1.9f, xTo);
            Add(lifts - REACH, lifts, arms, OnRobot, Grip.Free, prio: 1);
            Add(lifts, letsGo, arms, OnRobot, Grip.Hold, prio: 1);
            return letsGo;

            Vector2 OnRobot(float t, int arm) => new Vector2(Mx[i].At(t), My[i].At(t)) + ROBOT_GRIP[arm];
        }

        /// <summary>
        /// Lets the arms print a piece, each moving to and fro over its own share of the row that is growing; returns when it is
        /// done.
        /// </summary>
        /// <param name="solid">True for solid metal, false for a frame into which metal is cast.</param>
        float PrintJob(float t0, float t1, Piece pc, bool solid, int[] arms)
        {
            var print = new Print(t0, t1, pc, solid);
            // Strokes to and fro per second.
            float strokes = arms.Length == 2 ? 0.55f : 0.8f;
            Prints.Add(print);
            Add(t0 - 1.2f, t1, arms, OnRow, Grip.Quick, PRINT);
            return t1;

            Vector2 OnRow(float t, int arm)
            {
                int lane = Array.IndexOf(arms, arm);
                float row = Math.Min((t - t0) * print.Speed, pc.H);
                float stroke = 0.5f - 0.44f * Maths.Cos(1.9f * lane + MathF.Tau * strokes * t);
                return new(DOCK + pc.Half(pc.H - 1 - row) * (2 * (lane + stroke) / arms.Length - 1), pc.Bottom0 + row + 0.5f);
            }
        }

        /// <summary>Lets all arms reach for a piece as it comes down, then hold it by its flanks; returns when they let go.</summary>
        /// <param name="down">Second of the run at which the piece is down.</param>
        float Steady(float down, Piece pc)
        {
            float letGo = down + 1.4f;
            Add(down - 1.3f, down, ALL, OnFlank, Grip.Free);
            Add(down, letGo, ALL, OnFlank, Grip.Hold);
            return letGo;

            Vector2 OnFlank(float t, int arm)
            {
                // The outer arms hold the piece by its third row from below, the inner ones by a higher row.
                var (row, lift) = arm is 0 or 3 ? (2, 0) : (10, 1);
                return new(Tel.At(t) + (pc.Half(pc.H - 1 - row) - 1) * ARM_SIDE[arm], pc.BottomAt(Hook.At(t)) + row + lift);
            }
        }

        /// <summary>
        /// Lets the inner arms tack a piece to the one below, then run along the seam from its ends inwards; returns when it is done.
        /// </summary>
        float Weld(float t, Piece pc, Piece lower)
        {
            // TO_ENDS: seconds until the arms go to the seam's ends; the last tap must be over by then. EARLY, LATE: seconds for
            // which a tip is down before and after its tap. HOVER: pixels that it hovers between two taps.
            const float TO_ENDS = 3.8f, EARLY = 0.22f, LATE = 0.14f, HOVER = 4;
            float half = Math.Min(pc.Half(pc.H - 1), lower.Half(0)) - 2, y = pc.Bottom0 + 1;
            for (int i = 0; i < TAPS; i++)
            {
                float left = DOCK - half * SPOTS[i], right = DOCK + half * SPOTS[(i + 3) % SPOTS.Length];
                Touches.Add(new(t + (i + 1) * TAP_GAP, INNER[0], new(left, pc.Bottom0), pc));
                Touches.Add(new(t + (i + 1.5f) * TAP_GAP, INNER[1], new(right, pc.Bottom0), pc));
            }
            var sweep = new Sweep(t + 4.6f, t + 7.6f, pc);
            Sweeps.Add(sweep);
            Add(t, sweep.T1 + 0.4f, INNER, OnSeam, Grip.Quick, WELD);
            return sweep.T1 + 0.4f;

            Vector2 OnSeam(float now, int arm)
            {
                if (now >= t + TO_ENDS)
                    return new(DOCK + ARM_SIDE[arm] * Maths.Smooth(half, 1, Maths.Share(sweep.T0, sweep.T1, now)), y);
                foreach (var tap in Touches)
                    if (tap.Piece == pc && tap.Arm == arm && now <= tap.T + LATE)
                        return new(tap.At.X, now >= tap.T - EARLY ? y : y + HOVER);
                return new(DOCK + ARM_SIDE[arm] * half, y + HOVER);
            }
        }
    }
}
