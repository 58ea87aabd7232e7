namespace Tarnwel;

// The five arms of a bay: they hold the robot, shuttle its atoms to the frame, and weld the newest row of the rocket's nose.
public partial class Hive
{
    /// <summary>Height of the rail under the roof.</summary>
    const float RAIL_Y = 90;

    /// <summary>Pixels from the middle to each of a rail's two carriages at rest.</summary>
    const float CAR_A = 58, CAR_B = 76;

    /// <summary>Rates of the springs, per second: of an arm, of an arm that shuttles, and of a carriage.</summary>
    const float ARM_W = 6, SHUTTLE_W = 9, CAR_W = 3;

    /// <summary>Seconds in which a shuttling arm picks up atoms and throws them.</summary>
    const float CYCLE = 1.6f;

    /// <summary>Shares of the cycle at which the arm stops picking, and throws.</summary>
    const float PICK_END = 0.42f, THROW_AT = 0.9f;

    /// <summary>Seconds of printing after which the top arms have reached the nose and weld.</summary>
    const float WELD_AFTER = 1.2f;

    /// <summary>Seconds after which an idle arm has come to rest and needs no more steps.</summary>
    const float SETTLED = 6;

    internal partial class Bay
    {
        /// <summary>
        /// The arms: two on the floor (In: the one nearer the hive's middle), one on the wall, two on the rail.
        /// </summary>
        public Arm LowIn, LowOut, Mid, TopA, TopB;

        /// <summary>All arms, and those that carry atoms to the frame.</summary>
        public Arm[] Arms, Shuttles;

        /// <summary>Pixels from the middle to the carriages of the two top arms, and their speeds.</summary>
        public float CarA = CAR_A, CarAV, CarB = CAR_B, CarBV;

        /// <summary>Seconds since the arms last had something to do.</summary>
        public float IdleT;

        /// <summary>Turns a point of the right bay into the same point of this one.</summary>
        public Vector2 Mirrored(float x, float y) => new(x * S, y);

        /// <summary>Aims all arms at their places of rest; with "snap" they are there at once.</summary>
        public void Rest(bool snap = false)
        {
            LowIn.Aim(Mirrored(59, 16), snap);
            LowOut.Aim(Mirrored(72, 16), snap);
            Mid.Aim(Mirrored(79, 29), snap);
            TopA.Aim(Mirrored(CarA + 5, 80), snap);
            TopB.Aim(Mirrored(CarB - 5, 80), snap);
        }

        void MakeArms(Hive hive)
        {
            // Lengths of upper bone and forearm, mount, place of the shoulder, point toward which the elbow bends.
            LowIn  = new(hive, 13, 13, "hive_mount_floor", Mirrored(53, 16),        Mirrored(40, 34));
            LowOut = new(hive, 13, 13, "hive_mount_floor", Mirrored(78, 16),        Mirrored(92, 34));
            Mid    = new(hive, 9,  8,  "hive_mount_wall",  Mirrored(80, 40),        Mirrored(90, 46));
            TopA   = new(hive, 15, 15, "hive_mount_rail",  Mirrored(CAR_A, RAIL_Y), Mirrored(40, 104));
            TopB   = new(hive, 15, 15, "hive_mount_rail",  Mirrored(CAR_B, RAIL_Y), Mirrored(96, 104));
            (Arms, Shuttles) = ([LowIn, LowOut, Mid, TopA, TopB], [TopA, TopB, Mid]);
            Rest(snap: true);
        }
    }

    bool Welding => stage == Stage.Print && stageT > WELD_AFTER;

    void ArmsTick(Bay b, float dt)
    {
        b.IdleT = b.Holds || stage is Stage.Atoms or Stage.Print ? 0 : b.IdleT + dt;
        if (b.IdleT > SETTLED) return;
        bool shuttling = b.Melt != null;
        // Pixels from the middle: over the nose that is being printed, beside the growing frame, or at rest.
        var (carA, carB) = stage == Stage.Print ? (40, 20) : shuttling ? (46, 30) : (CAR_A, CAR_B);
        Spring(ref b.CarA, ref b.CarAV, carA, CAR_W, dt);
        Spring(ref b.CarB, ref b.CarBV, carB, CAR_W, dt);
        (b.TopA.Base, b.TopB.Base) = (b.Mirrored(b.CarA, RAIL_Y), b.Mirrored(b.CarB, RAIL_Y));
        b.TopA.W = b.TopB.W = b.Mid.W = shuttling ? SHUTTLE_W : ARM_W;

        b.Rest();
        if (b.Holds) HoldRobot(b, withAll: b.In && !shuttling);
        if (shuttling) Shuttle(b, dt);
        if (stage == Stage.Print) TraceRow(b);
        // Until the robot is inside the building, the two arms that hold it are drawn in front of the hive's wall.
        b.LowIn.Outside(b.Holds && !b.In);
        b.LowOut.Outside(b.Holds && !b.In);
        foreach (var arm in b.Arms)
        {
            arm.Tick(dt);
            arm.Draw(Welding && (arm == b.TopA || arm == b.TopB), stageT, dt);
        }
    }

    void HoldRobot(Bay b, bool withAll)
    {
        var feet = new Vector2(b.Who.X - X, b.Lift);
        b.LowIn.Aim(feet + b.Mirrored(-9, 13));
        b.LowOut.Aim(feet + b.Mirrored(9, 13));
        if (!withAll) return;
        b.Mid.Aim(feet + b.Mirrored(10, 27));
        b.TopA.Aim(feet + b.Mirrored(-7, 34));
        b.TopB.Aim(feet + b.Mirrored(7, 34));
    }

    /// <summary>
    /// Moves the welding arms: one sweeps the outer half of the newest row, the other the inner half, with a tremble.
    /// </summary>
    void TraceRow(Bay b)
    {
        int row = Math.Clamp(noseRows - 1, 0, NOSE_H - 1);
        float half = part.Half[row], sweep = 0.5f + 0.5f * Maths.Sin((b.S > 0 ? 1.3f : 0) + 3.7f * stageT);
        var tremble = new Vector2(0.8f * Maths.Sin(2 * b.S + 23 * stageT), 0);
        b.TopA.Aim(b.Mirrored(half * (0.55f + 0.45f * sweep), row + TABLE_Y) + tremble);
        b.TopB.Aim(b.Mirrored(half * (0.05f + 0.45f * (1 - sweep)), row + TABLE_Y) - tremble);
    }

    /// <summary>How far shuttle i is through its cycle, from 0 to 1. The three run a third of a cycle apart.</summary>
    float Cycle(int i) => Maths.Repeat(i * CYCLE / 3 + stageT, CYCLE) / CYCLE;

    void Shuttle(Bay b, float dt)
    {
        for (int i = 0; i < b.Shuttles.Length; i++)
        {
            var arm = b.Shuttles[i];
            float phase = Cycle(i);
            bool done = b.MeltK >= 1 && b.Cloud.Count == 0;
            if (!done && phase < PICK_END) Pick(b, i, dt);
            else if (!done) arm.Aim(FrameEdge(b, i));
            if (done || arm.Phase < THROW_AT && phase >= THROW_AT) Release(arm);
            arm.Phase = phase;
        }
    }

    /// <summary>Lets a shuttle pick up atoms, from the melt, and from the cloud once nothing else is left.</summary>
    void Pick(Bay b, int i, float dt)
    {
        var arm = b.Shuttles[i];
        if (b.MeltK < 1) arm.Aim(new(b.S * GATE_X + 6 * Maths.Sin(2.1f * i + 5 * stageT), b.Front - 1));
        else
        {
            // Each shuttle goes for another atom, and for a new one every half second.
            arm.Aim(b.Cloud[(7 * i + (int)(2 * stageT)) % b.Cloud.Count].P);
            Scoop(b, arm, dt);
        }
    }

    /// <summary>Place from which shuttle i throws its atoms: just above the frame's top row, with a tremble.</summary>
    Vector2 FrameEdge(Bay b, int i)
    {
        int row = Math.Min(frameRows, NOSE_H - 1);
        var tremble = new Vector2(1.2f * Maths.Sin(27 * stageT + i), Maths.Cos(23 * stageT + i));
        return b.Mirrored(part.Half[row] * (0.35f + 0.3f * i), row + TABLE_Y + 2) + tremble;
    }

    /// <summary>
    /// The shuttle that gets the next atom: one that is picking, otherwise the one that will be picking soonest.
    /// </summary>
    Arm Catcher(Bay b)
    {
        int best = 0;
        for (int i = 1; i < b.Shuttles.Length; i++)
            if (Wait(i) < Wait(best)) best = i;
        return b.Shuttles[best];

        float Wait(int i) => Cycle(i) < PICK_END ? 0 : 1 - Cycle(i);
    }
}
